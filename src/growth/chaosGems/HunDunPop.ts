import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { EquipHunDun } from './EquipHunDun';
import { EquipHunDunSplit } from './EquipHunDunSplit';

/** Chaos gems in equipment: set in, and taken out again. */
export class HunDunPop extends PopCommon {
    protected override readonly tabs = [
        { title: '镶嵌', page: EquipHunDun, hint: () => gd.angler.equip_hundun_xiangqian },
        { title: '拆分', page: EquipHunDunSplit },
    ];

    /** It always opens on its first tab. */
    protected override chooseTab(): number {
        return 0;
    }
}
