/*
 * Sets up StoreWindow with a single tab for one store and names the skin; all behaviour is
 * inherited.
 */
import { StoreConst } from '#core/contracts/StoreContract';
import { StoreWindow } from '../window/StoreWindow';

/** Gives fate stones for their essence. */
export class MingGeDuiHuanStorePop extends StoreWindow {
    static override readonly skin: string = 'StorePopSkin';
    protected override readonly tabs = [this.storeTab('命格兑换', StoreConst.MingGe_Store)];
}
