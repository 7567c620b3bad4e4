/*
 * Lists every milestone of one hunt with its rewards and lets the player claim those reached. The
 * opener passes the activity's id in `opd.data`; the rows come from `cm.activityLongZhu`, and
 * their state is asked of `gd.activity` on each drawing. A claim goes out through `claimPearl`,
 * and the list is redrawn when rewards or hunt counts change.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';
import { claimPearl, pearlOf } from './ActivityLongZhuCell';

class ActLzRewardRender extends skinned(ItemRendererBase<Row<'activityLongZhu'>>, 'ActLzRewardRenderSkin') {
    protected override toInitUIInfo(): void {
        // Wired once for each renderer, so it reads the row at the time of the tap; `claimPearl`
        // checks the state again before sending.
        this.btn_get.onTap(() => this.data && claimPearl(this.data));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, num, itemid } = this.data;
        // 0 is not reached yet, 1 can be claimed, 2 has been taken; exactly one of the three signs
        // shows for each.
        const state = gd.activity.isLongZhuReward(id, num);
        this.img_zhu.source = pearlOf(this.data);
        this.txt_num.text = Lang.get('寻宝{0}次', num);
        // Each entry is opened as a box and the contents are joined into one list; the entry's own
        // count is not used.
        this.item_list.items = readCost(itemid).flatMap(box => BoxUtil.getAllBox(box.id));
        this.txt_wdc.visible = state === 0;
        this.btn_get.visible = state === 1;
        this.img_ylq.visible = state === 2;
        this.updateHint(this.btn_get, state === 1);
    }
}

/** What each pearl of a hunt brings. */
export class ActLongZhuReward extends skinned(PopUpBase, 'ActLongZhuRewardSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = ActLzRewardRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.xunbao);
        this.showRewards();
    }

    override update(id: number): void {
        if (id === Notif.pearlRewardsChanged || id === Notif.pearlCountsChanged) this.redraw(this.showRewards);
    }

    private showRewards(): void {
        const { id = 0 } = (this.opd.data ?? {}) as { id?: number };
        this.list_item.items = cm.activityLongZhu[id] ?? [];
    }
}
