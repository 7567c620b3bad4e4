import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import type { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { CrossunionoccupyModel } from '#net/messages/groups/CrossunionoccupyModel';
import { Long } from '#net/messages/Long';
import { UIBase } from '#ui/UIBase';

const TIME = 42801;
const FULL = 216;
const TAKEN = 0;
/** Below the bar and the buffs of whom the player has selected. */
const TOP = 210;

/** Fills while the player stands on a flag of another guild; then the flag changes hands. */
export class DuoQiProgressCtrl extends skinned(UIBase, 'DuoQiProgressCtrlSkin') {
    override refr(): void {
        super.refr();
        this.img_progress.width = 0;
        this.tween<Image>(this.img_progress)
            .to({ width: FULL }, globalNumber(TIME))
            .call(() => this.take());
    }

    override onResize(width: number): void {
        Object.assign(this, { x: Math.floor((width - this.width) / 2), y: TOP });
    }

    private take(): void {
        const { crossunionoccupy, player } = gd;
        CrossunionoccupyModel.ins().send3(String(crossunionoccupy.curNpcId), player.unionid ?? Long.Zero, TAKEN);
    }
}
