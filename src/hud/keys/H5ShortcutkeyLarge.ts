import { H5Shortcutkey } from './H5Shortcutkey';

/** The large key in the corner: the attack. A finger that is drawn over it picks the next target, see `TargetSwipe`. */
export class H5ShortcutkeyLarge extends H5Shortcutkey {
    override readonly WIDTH = 108;
    override readonly HEIGHT = 108;
    override readonly iconW = 92;
    override readonly iconH = 92;
}
