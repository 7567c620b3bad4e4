import { StoreConst } from '#core/contracts/StoreContract';
import { StoreWindow } from '../window/StoreWindow';

/** Sells for the coins of the camps. */
export class ZhenYingStorePop extends StoreWindow {
    static override readonly skin: string = 'StorePopSkin';
    protected override readonly tabs = [this.storeTab('阵营商店', StoreConst.Store_ZhenYing)];
}
