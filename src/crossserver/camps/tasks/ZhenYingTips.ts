/*
 * Shows the thing the player holds and asks whether to start over. Confirming opens
 * ZhenYingLoading with gd.zhenying.bzCfg, which ZhenYingTaskPop sets when it fills itself, so that
 * has to happen first; cancelling just closes. The window's data is the id of the thing.
 */
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** The player already holds what a camp task has given; another one would replace it. */
export class ZhenYingTips extends skinned(PopUpBase, 'ZhenYingTipsSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_cancel);
        this.addAutoEventListener(this.replace, this.btn_confirm);
    }

    override refr(): void {
        super.refr();
        this.grop.items = [GridFactory.createItemGridVo(Number(this.opd.data), null, 1)];
    }

    private replace(): void {
        if (!uim.getUI(UIType.ZhenYingLoading)) uim.show(UIType.ZhenYingLoading, new UIData(gd.zhenying.bzCfg));
        this.closeUI();
    }
}
