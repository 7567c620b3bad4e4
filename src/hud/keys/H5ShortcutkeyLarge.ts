import { gd } from '#core/gd';
import { H5Shortcutkey } from './H5Shortcutkey';

/**
 * The large key in the corner: the attack. While it is held, blow follows blow; a finger that is drawn over it picks the next
 * target, see `KeyPad`.
 */
export class H5ShortcutkeyLarge extends H5Shortcutkey {
    override readonly WIDTH = 108;
    override readonly HEIGHT = 108;
    override readonly iconW = 92;
    override readonly iconH = 92;

    /** It is still held. */
    strikeOn(): void {
        if (this.mdata && !this.txt_null) gd.player.usehandyKey(this.mdata.index);
    }
}
