/*
 * Shows a holiday hunt with its prizes, prices, time left and luck, and sends hunts by 1, 10 or
 * 50. refr asks the server and draws the page; later news redraw the luck or open the result. A
 * way is an index from 0 to 2 that picks the buttons, the price group, the row of the cost table
 * and the entry of TIMES, so all of these must keep the same order. The result appears in a panel
 * of this page, which showResult fills and closeResult hides and empties.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { checkCostItems } from '#core/costs/costs';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { UseConsumptionOb } from '#ui/costs/UseConsumptionOb';
import { ActivityPage } from '../../ActivityPage';
import { present } from '../HuntRecords';
import { prizesIn } from './prizes';

/** How many hunts each way is. */
const TIMES = [1, 10, 50] as const;
/** With so many, something precious is certain. */
const LUCK = 500;
const [WORD, COUNT] = [TextStyle.plain, TextStyle.good];
/**
 * These lead to a redraw of the luck alone, which reads gd.xunbao, so the data that comes with
 * them is not used.
 */
const COUNT_NEWS: readonly number[] = [
    Notif.ringHuntCountsChanged,
    Notif.huntCountClaimsChanged,
    Notif.huntWarehouseChanged,
];

/** The hunt of the holidays, up to fifty times at once. */
export class ActivityJiaRiXunBao extends skinned(ActivityPage, 'ActivityJiaRiXunBaoSkin') {
    override myCreated(): void {
        super.myCreated();
        const ways = [
            [this.btn_1, this.btn_again1],
            [this.btn_10, this.btn_again10],
            [this.btn_50, this.btn_again50],
        ];
        // Both buttons of a way start the same hunt, so hunting again from the result goes through
        // the same check of the price.
        for (const [way, buttons] of ways.entries()) this.addAutoEventListener(() => this.hunt(way), ...buttons);
        this.addAutoEventListener(() => uim.show(UIType.XunBaoPopWarehouse), this.btn_ck);
        this.addAutoEventListener(this.closeResult, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xunbao);
        this.asks(this.ask);
        // The lists count from 0 and prizesIn is asked from 1: list_item0 gets the prizes of 1,
        // list_item1 those of 2.
        [this.list_item0, this.list_item1].forEach((list, at) => {
            list.items = prizesIn(this.actMsg.id, at + 1).map(({ itemId }) => {
                const [prize] = readCost(itemId);
                const grid = GridFactory.createItemGridVo(prize?.id ?? 0, null, prize?.count ?? 0);
                return Object.assign(grid, { iconBg: 'common_grid_2' });
            });
        });
        [this.gp_cost0, this.gp_cost1, this.gp_cost2].forEach((group, way) => {
            this.addUseConsumptionDic(new UseConsumptionOb(this.costOf(way)), group, `${way}`);
        });
        this.showTimeLeft(this.txt_time);
        this.showCount();
        // A refreshed page starts with the panel closed, without the prizes of an earlier hunt.
        this.closeResult();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.huntResultShown) this.showResult(data as In<11012>);
        else if (COUNT_NEWS.includes(id)) this.redraw(this.showCount);
    }

    private ask(): void {
        ActivityModel.ins().send211(this.actMsg.id);
        HuntModel.ins().send33(this.actMsg.id);
    }

    private costOf(way: number): string {
        return cm.fortreasureCost[this.actMsg.id]?.[way]?.cost ?? '';
    }

    private showCount(): void {
        // The remainder runs from 0 to 499, so the luck is full at 499/499 and the next hunt
        // brings it back to 0. A count of 1203 shows 203/499.
        this.txt_count.runs = [
            { text: Lang.get('幸运值：'), color: getCol(WORD) },
            { text: `${gd.xunbao.jiaRiXunBaoCount % LUCK}/${LUCK - 1}`, color: getCol(COUNT) },
        ];
    }

    /**
     * The number sent comes from TIMES and not from the price, so a way may cost more or fewer
     * items than it has hunts.
     */
    private hunt(way: number): void {
        if (checkCostItems(this.costOf(way))) HuntModel.ins().send11(this.actMsg.id, TIMES[way] ?? 1);
        else ncm.err(Lang.get('灵符不足！'));
    }

    private showResult({ activityId, item }: In<11012>): void {
        // Results of other activities reach this page through the same notice and must not open
        // its panel.
        if (activityId !== this.actMsg.id) return;
        const won = present(item);
        this.list_getrewards.items = won.map(({ itemId, count }) => GridFactory.createItemGridVo(itemId, null, count));
        // The number of prizes decides which button to hunt again is offered: 1 and 10 have their
        // own, more than 10 counts as the way of fifty, and 2 to 9 show none.
        this.btn_again1.visible = won.length === 1;
        this.btn_again10.visible = won.length === 10;
        this.btn_again50.visible = won.length > 10;
        this.group_tip.visible = true;
    }

    private closeResult(): void {
        this.group_tip.visible = false;
        this.list_getrewards.items = [];
    }
}
