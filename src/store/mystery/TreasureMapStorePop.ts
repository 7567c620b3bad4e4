import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { TreasureMapStorePanel } from './TreasureMapStorePanel';

/** The two ways into the mystery store, which look the same. */
export const TreasureMapStoreRadio = { shenmi1: 1, shenmi2: 2 } as const;

/** Sells what was drawn by chance, each once. */
export class TreasureMapStorePop extends PopCommon {
    static override readonly skin: string = 'StorePopSkin';
    protected override readonly tabs: Tabs = [
        null,
        ...Object.values(TreasureMapStoreRadio).map(tab => ({
            title: '神秘商店',
            page: TreasureMapStorePanel,
            data: () => new UIData(tab, ...this.opd.args),
        })),
    ];

    override showRadio(): void {}
}
