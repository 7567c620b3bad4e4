/*
 * Shows a lap prize with the number of laps it needs, and marks whether it can be claimed or is
 * already taken.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/**
 * States of a lap prize; `LuckyBaoKu` claims only those that are `ready`, and other values show no
 * mark.
 */
export const LAP = { ready: 1, taken: 2 } as const;

/** What so many laps bring. */
export class baokuReward extends skinned(ItemRendererBase<Row<'actLuckyhouseCfgs'>>, 'baokuRewardSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { item, counts, activityid, index } = this.data;
        const state = gd.activity.getBaokuRewardState(activityid, index);
        this.item.data = BoxUtil.getOne(item);
        this.txt_count.text = counts + Lang.get('圈');
        this.img_over.visible = state === LAP.taken;
        this.click_rect.visible = this.img_red.visible = state === LAP.ready;
        // The effect is removed explicitly, since the same cell is drawn again after its prize has
        // been claimed.
        if (state === LAP.ready) this.item.addReceiveEff();
        else this.item.clearReceiveEff();
    }
}
