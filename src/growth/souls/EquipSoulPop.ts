import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { EquipFuHunPop } from './EquipFuHunPop';
import { EquipSplitPop } from './EquipSplitPop';

/** Souls in equipment: set in, and taken out again. */
export class EquipSoulPop extends PopCommon {
    protected override readonly tabs = [
        { title: '附魂', page: EquipFuHunPop, hint: () => gd.angler.equip_fuhun === 1 },
        { title: '拆分', page: EquipSplitPop },
    ];
}
