/*
 * Opens the common popup with a single tab, a Store page whose data names the betting store by its
 * StoreConst.
 */
import { StoreConst } from '#core/contracts/StoreContract';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';

/** Sells for what bets have won. */
export class jingcaiStorePop extends PopCommon {
    static override readonly skin: string = 'StorePopSkin';
    protected override readonly tabs = [
        { title: '竞猜商店', page: 'Store', data: () => new UIData(StoreConst.Store_JingCai) },
    ];
}
