/*
 * Lists the score rewards of the siege and lets the player claim them. The dialog listens to
 * `gd.inst` and rebuilds the whole list when the score changes; each cell then works out its own
 * state from the shared `sbkScore`. A tap only sends the claim, and the cell doesn't mark itself
 * as taken.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ShobakModel } from '#net/messages/groups/ShobakModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { PopUpBase } from '#ui/PopUpBase';

class SbkRewardCell extends skinned(ItemRendererBase<Row<'sbkRewardpoint'>>, 'SbkRewardDialogSkin.list_item') {
    protected override toInitUIInfo(): void {
        // The row is read at the moment of the tap, so the claim names whatever the cell shows
        // then.
        this.btn_get.onTap(() => this.data && ShobakModel.ins().send8(this.data.id));
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, point, reward } = this.data;
        // Before the score is known it counts as 0 with nothing claimed, so a row that asks for
        // more than 0 points shows a disabled button.
        const { personScore = 0, hasReward = [] } = gd.inst.sbkScore ?? {};
        this.txt_point.text = Lang.get('个人积分达到{0}', point);
        this.list_reward.items = BoxUtil.getItemOrBox(reward);
        const isTaken = hasReward.includes(id);
        this.img_ylq.visible = isTaken;
        this.btn_get.visible = !isTaken;
        // Reaching the number exactly is enough: 300 points open a row of 300, 299 do not.
        this.btn_get.enabled = personScore >= point;
        this.btn_get.label = Lang.get(personScore >= point ? '领取' : '未达成');
    }
}

/** What the player's own score in the siege brings. */
export class SbkRewardDialog extends skinned(PopUpBase, 'SbkRewardDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = SbkRewardCell;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.inst);
        this.showRewards();
    }

    override update(id: number): void {
        if (id === Notif.siegeScoreChanged) this.redraw(this.showRewards);
    }

    private showRewards(): void {
        this.txt_score.text = Lang.get('我的积分：{0}', gd.inst.sbkScore?.personScore ?? 0);
        this.list_item.items = Object.values(cm.sbkRewardpoint);
    }
}
