/*
 * Shows the current round of the fund, with the floors passed, the goals and the button that buys
 * it. A refresh asks the server for fresh data but draws at once from what is known; later news
 * draws it again. The round decides the goals, and the goals decide which recharge the button pays
 * for.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { TongtianroadModel } from '#net/messages/groups/TongtianroadModel';
import { PopUpBase } from '#ui/PopUpBase';
import { TongTianFundItem } from './TongTianFundItem';

const FUND = 200194;
const NEWS: readonly number[] = [
    Notif.goalChanged,
    Notif.dailyRechargeChanged,
    Notif.heavenRoadFundChanged,
    Notif.heavenRoadChanged,
];
/** What can be taken stands first, what was taken last. */
const ORDER: Readonly<Record<number, number>> = { 2: 0, 3: 2 };

/** A fund that pays for floors of the road to heaven, round by round. */
export class TongTianFundView extends skinned(PopUpBase, 'TongTianFundSkin') {
    /**
     * Set while drawing and used by the button; 0 when no goal of the round names a recharge.
     */
    private rechargeId = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = TongTianFundItem;
        this.addAutoEventListener(this.buy, this.btn_recharge);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.activity, gd.recharge, gd.tongtianroad);
        TongtianroadModel.ins().send1();
        ActivityModel.ins().send271(FUND);
        this.updateInfo();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.updateInfo);
    }

    updateInfo(): void {
        const floor = cm.tongtian[gd.tongtianroad.cfgId]?.num ?? 0;
        this.txt_floor.text = `${Lang.get('当前已通过层数：')}${floor}${Lang.get('层')}`;
        const { tongTianFundInfo: fund, maxRound } = gd.activity;
        // Until the fund's data is there, only the floor can be shown.
        if (!fund) return;
        // A round above the last one closes the window: with maxRound 3, round 4 has nothing left
        // to show.
        if (fund.round > maxRound) return this.closeUI();
        // The copy is needed because sort works in place and would reorder the shared table.
        const rows = [...(cm.tongtianjijin[fund.round] ?? [])];
        // States 3, 1 and 2 on ids 1, 2 and 3 become 2, 1 and 0, so the list reads 3, 2, 1. Equal
        // states go by id.
        const order = ({ id }: Row<'tongtianjijin'>): number => ORDER[gd.activity.tongTianFundStateDic[id] ?? 0] ?? 1;
        this.list_item.items = rows.sort((a, b) => order(a) - order(b) || a.id - b.id);
        this.rechargeId = rows.find(({ recharge }) => recharge)?.recharge ?? 0;
        this.btn_recharge.enabled = !fund.senior;
        const price = cm.recharge[this.rechargeId]?.rmb ?? 0;
        this.btn_recharge.label = fund.senior ? Lang.get('已激活') : `${price}${Lang.get('元激活')}`;
        this.txt_round.text = `${Lang.get('第')}${fund.round}${Lang.get('轮')}`;
    }

    private buy(): void {
        if (gd.activity.updatetongjianjijin(true)) Logic.toPay(this.rechargeId);
    }
}
