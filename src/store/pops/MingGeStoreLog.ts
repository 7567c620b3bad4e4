/*
 * Gives StoreWindow one tab, bound to a single store, and a skin; it adds no logic.
 */
import { StoreConst } from '#core/contracts/StoreContract';
import { StoreWindow } from '../window/StoreWindow';

/** Sells what fate stones need. */
export class MingGeStoreLog extends StoreWindow {
    static override readonly skin: string = 'StorePopSkin';
    protected override readonly tabs = [this.storeTab('命格商店', StoreConst.MingGe_ShangDian)];
}
