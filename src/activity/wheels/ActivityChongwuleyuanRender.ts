import { BoxUtil } from '#core/BoxUtil';
import { CommonUtils } from '#core/CommonUtils';
import { skinned } from '#kit/skins/skinned';
import { removeTweens, tween } from '#platform/tween';
import { ItemRendererBase } from '#ui/ItemRendererBase';

export interface PetEgg {
    /** Its place, from 0. */
    index: number;
    isOpen: boolean;
    /** "item#count" of what was in it. */
    itemStr: string;
}

const EFFECT = { path: 'resource/assets/eff/activity/chongwuleyuan_2', x: -118, y: -105 };
const [TILT, SWING, BACK, REST] = [15, 150, 75, 1000];

/** An egg that wobbles until somebody opens it. */
export class ActivityChongwuleyuanRender extends skinned(ItemRendererBase<PetEgg>, 'ActivityChongwuleyuanRenderSkin') {
    protected override toInitUIInfo(): void {
        this.onDispose(() => removeTweens(this.img_state));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { isOpen, itemStr } = this.data;
        this.item.data = isOpen ? BoxUtil.getOne(itemStr) : null;
        this.item.visible = isOpen;
        this.showShell(isOpen);
    }

    /** `opened` runs when the shell is off. */
    crack(opened: () => void): void {
        this.showShell(true);
        CommonUtils.showonceEffect(EFFECT.path, this.grp_all, EFFECT.x, EFFECT.y, 1, opened);
    }

    private showShell(isOpen: boolean): void {
        this.img_state.source = isOpen ? 'pp_bg_eggs_2' : 'pp_bg_eggs_1';
        removeTweens(this.img_state);
        this.img_state.rotation = 0;
        if (isOpen) return;
        const wobble = tween(this.img_state).wait(REST);
        for (let turn = 0; turn < 7; turn++) wobble.to({ rotation: turn % 2 ? TILT : -TILT }, SWING);
        wobble.to({ rotation: 0 }, BACK).loop();
    }
}
