/*
 * Fills the pass page for a single activity that sells both tiers. The first tier is bought with a
 * message to the server at a price from a global text, the second through the recharge product in
 * the activity's own param. The base page calls these overrides whenever it redraws or a buy
 * button is tapped.
 */
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { DayPassPage } from './DayPassPage';
import { PassDayCell } from './PassDayCell';

const [PRICES, FIRST_TIER] = [43396, 2861];

class JiangHuBuyCell extends skinned(PassDayCell, 'JiangHuBuyCellSKin') {
    /**
     * The position in the outer array is the tier, with the free one first; the third tier has
     * room for two things.
     */
    protected override get tiers() {
        return [[this.item_0], [this.item_1], [this.item_2, this.item_3]];
    }
}

/** A wanderer's pass: its first tier costs money of the game. */
export class JiangHuBuyPanel extends skinned(DayPassPage, 'JiangHuBuySkin') {
    protected override readonly cell = JiangHuBuyCell;

    protected override get second(): Row<'activitys'> {
        return this.actMsg;
    }

    protected override days(): Row<'zhanling'>[][] {
        return gd.activity.getZhanLingCfgByactId(this.actMsg.id);
    }

    protected override hasTier(tier: number): boolean {
        const pass = gd.activity.getInfoByactId(this.actMsg.id);
        // One record holds both purchases, each in a field of its own. No record counts as not
        // bought.
        return ((tier === 1 ? pass?.moneyInvestment : pass?.rmbInvestment) ?? 0) > 0;
    }

    protected override showFirst(): boolean {
        // Finds the entry with this id among its fields, then takes the part after ';' in its
        // second field: '52021#2;300' gives '2;300' and then '300'. The id has to match a whole
        // field, and without an entry the count is '0'.
        const price = globalText(PRICES)
            .split('|')
            .map(entry => entry.split('#'))
            .find(fields => fields.includes(String(this.actMsg.id)))?.[1];
        const count = price?.split(';')[1] ?? '0';
        this.txt_l.text = Lang.get(FIRST_TIER, count);
        this.btn_zero.label = Lang.get('{0}灵符', count);
        return gd.activity.canBuy(this.actMsg);
    }

    protected override buyFirst(): void {
        ActivityModel.ins().send268(this.actMsg.id);
    }
}
