/*
 * Lays a frame behind the skin's content, stretches it over the full size on a resize and centres
 * the text a quarter of the way down.
 */
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { RedFrame } from '../main/RedFrame';

/** Warns that the player is about to fall. */
export class LowHpTips extends skinned(UIBase, 'LowHpTipsSkin') {
    private readonly frame = new RedFrame();

    override myCreated(): void {
        super.myCreated();
        this.touchEnabled = false;
        // Index 0 keeps the frame behind the skin's other children.
        this.addChildAt(this.frame, 0);
    }

    override refr(): void {
        super.refr();
        this.setRemindHuXi(this.frame);
    }

    override onResize(width: number, height: number): void {
        Object.assign(this.frame, { width, height });
        Object.assign(this.grp_text, {
            x: Math.floor((width - this.grp_text.width) / 2),
            y: Math.floor(height / 4),
        });
    }
}
