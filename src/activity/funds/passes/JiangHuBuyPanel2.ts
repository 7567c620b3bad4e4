/*
 * Fills the pass page for two tiers that are each paid through a recharge product. The first tier
 * is this activity itself and the second is the first activity named in its showGroup, so each
 * tier has its own record of purchase. The cell gives both paid tiers two slots and moves the
 * first one when it stands alone.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { DayPassPage } from './DayPassPage';
import { PassDayCell } from './PassDayCell';

const FIRST_TIER = 2875;
/** Where the first tier's slots stand, alone and as a pair. */
const [ALONE, PAIR] = [320, 276];

class JiangHuBuyCell2 extends skinned(PassDayCell, 'JiangHuBuyCellSKin2') {
    /**
     * Tiers by position: one free slot, then two for each paid tier.
     */
    protected override get tiers() {
        return [[this.item_0], [this.item_1, this.item_2], [this.item_3, this.item_4]];
    }

    protected override toInitDataBase(): void {
        super.toInitDataBase();
        // The base method decides whether item_2 shows, so this has to follow it. One thing puts
        // item_1 at 320, two put it at 276.
        this.item_1.x = this.item_2.visible ? PAIR : ALONE;
    }
}

/** A wanderer's pass whose tiers both cost money: the second one is that of another activity. */
export class JiangHuBuyPanel2 extends skinned(DayPassPage, 'JiangHuBuySkin2') {
    protected override readonly cell = JiangHuBuyCell2;

    protected override get second(): Row<'activitys'> | undefined {
        // Only the first id counts. If that id has no row, second is undefined, hasTier(2) is
        // false and the price shows as 0.
        return cm.activitys[readNumbers(this.actMsg.showGroup)[0] ?? 0];
    }

    protected override days(): Row<'zhanling'>[][] {
        return gd.activity.getZhanLingCfgByactId2(this.actMsg.id);
    }

    protected override hasTier(tier: number): boolean {
        const row = tier === 1 ? this.actMsg : this.second;
        return row !== undefined && (gd.activity.getInfoByactId(row.id)?.rmbInvestment ?? 0) > 0;
    }

    protected override showFirst(): boolean {
        const price = this.productOf(this.actMsg)?.rmb ?? 0;
        this.txt_l.text = Lang.get(FIRST_TIER, '', price);
        this.btn_zero.label = `￥${price}`;
        // This first tier puts no hint on the buy buttons.
        return false;
    }

    protected override buyFirst(): void {
        this.pay(this.actMsg);
    }
}
