/*
 * Gives StoreWindow one tab for a single store and keeps the inherited skin.
 */
import { StoreConst } from '#core/contracts/StoreContract';
import { StoreWindow } from '../window/StoreWindow';

/** Sells materials. */
export class StoreCailiaoPop extends StoreWindow {
    protected override readonly tabs = [this.storeTab('材料', StoreConst.Store_Limit)];
}
