/*
 * Adds a glow that depends on the type to the shared window for powers. It is started again at
 * each refr, since the type can differ from one to the next.
 */
import { skinned } from '#kit/skins/skinned';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { PowerWindow } from './PowerWindow';

const GLOWS: Readonly<Record<number, number>> = { 7: 7502, 8: 7503 };

/** Raises the dark or the bright power. */
export class ShenWeiUpPop extends skinned(PowerWindow, 'ShenWeiUpPopSkin') {
    private readonly glow = new UISceneEffectAnimation();

    override refr(): void {
        // Ends the earlier glow before the window is drawn again.
        this.glow.dispose();
        super.refr();
        this.glow.init1(this.grp_effect, GLOWS[this.type] ?? 0, undefined, undefined, 100, 'add');
    }

    override dispose(): void {
        this.glow.dispose();
        super.dispose();
    }
}
