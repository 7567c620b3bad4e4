import { StoreWindow } from '../window/StoreWindow';

/** Tabs of the store for rebirths, and the stores that they show. */
export const StoreReinRadio = { begin: -1, cl: 1, zs: 6, cl_32: 32 } as const;

/** Sells what rebirths need; nothing brings experience yet. */
export class StoreReinPop extends StoreWindow {
    protected override readonly tabs = [{ title: '经验' }, this.storeTab('材料', StoreReinRadio.zs)];
}
