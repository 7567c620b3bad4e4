/*
 * Draws one pack of a list, with its price, how often it can still be bought and the extra reward
 * that was picked. All of it is derived from data on each redraw, and the cell never changes the
 * choice itself: a tap on the reward slot sends chosenPackAsked with that data while the pack can
 * be bought. Paying goes to Logic.toPay, but is refused with a message while index is NONE.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** Nothing is chosen. */
export const NONE = -1;

export interface ChosenPack {
    libaozixuanCfg: Row<'libaozixuan'>;
    buyCount: number;
    /** Which of its further rewards is chosen, from 0 on. */
    index: number;
}

const [SOME, SOLD] = [TextStyle.good, TextStyle.bad];

/** A pack for money with one thing that the player chooses. */
export class ActivityLibaozixuanRender extends skinned(ItemRendererBase<ChosenPack>, 'ActivityLibaozixuanRenderSkin') {
    protected override toInitUIInfo(): void {
        for (const part of [this.item2, this.grp_add]) part.onTap(() => this.onClickItem());
        this.btn_buy.onTap(() => this.onClickBuy());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { libaozixuanCfg: row, buyCount, index } = this.data;
        const { canBuy } = this;
        this.btn_buy.visible = canBuy;
        this.img_ysq.visible = !canBuy;
        this.txt_num.text = row.money;
        const left = Html.str(`${row.count - buyCount}/${row.count}`, getCol(canBuy ? SOME : SOLD));
        this.txt_desc.runs = Html.toEle(`${Lang.get('可购买次数：')}${left}`);
        this.list_reward.items = BoxUtil.getItemOrBox(row.reward);
        // The choices are split by "|", so index 1 of "2#100|3022812#5" gives "3022812#5". NONE,
        // or an index past the end, gives undefined, and then grp_add shows in place of a reward.
        const chosen = row.extraReward.split('|')[index];
        this.item2.data = BoxUtil.getOne(chosen ?? '');
        // Until the pack is sold out, a tap here asks for the choice, so tips are left off.
        this.item2.isShowTips = !canBuy;
        this.grp_add.visible = !chosen;
    }

    private get canBuy(): boolean {
        return this.data !== null && this.data.buyCount < this.data.libaozixuanCfg.count;
    }

    private onClickItem(): void {
        if (this.canBuy) gd.activity.sendNotif(Notif.chosenPackAsked, this.data);
    }

    private onClickBuy(): void {
        if (!this.data) return;
        if (this.data.index === NONE) ncm.err(Lang.get('请先选择一个奖励'));
        else Logic.toPay(this.data.libaozixuanCfg.recharge);
    }
}
