import { StoreConst } from '#core/contracts/StoreContract';
import { StoreWindow } from '../window/StoreWindow';

/** Sells for the coins of divine weapons. */
export class ShenBingBiStorePop extends StoreWindow {
    static override readonly skin: string = 'StorePopSkin';
    protected override readonly tabs = [this.storeTab('神兵币商店', StoreConst.Store_ShenBingBi)];
}
