/*
 * Sets up the four tabs of the cross-server window. Two bring their page as a class, two name it,
 * and those two get their data from a function.
 */
import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { KuafuYijiePanel } from './KuafuYijiePanel';
import { KuafuZhanchangPanel } from './KuafuZhanchangPanel';

/**
 * The numbers are the places in `tabs`: 2 is the store, the third entry. Whoever moves a tab must
 * change both.
 */
export const KuafuRadioType = { zhanchang: 0, yijie: 1, shangdian: 2, KingEquip: 3 } as const;
const KINGS = 1;

/** Everything on maps that several servers share. */
export class KuafuPop extends PopCommon {
    protected override readonly tabs = [
        { title: '战场', page: KuafuZhanchangPanel, hint: () => gd.angler.kuafuHint },
        { title: '异界', page: KuafuYijiePanel },
        { title: '商店', page: 'Store', data: () => new UIData(StoreConst.Store_kuafu) },
        {
            title: '炎帝',
            page: 'KingEquipPanel',
            data: () => new UIData(KINGS),
            hint: () => gd.kingEquipData.chechHitByType(KINGS),
        },
    ];
}
