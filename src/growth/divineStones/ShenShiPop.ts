import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { EquipShenShiPanel } from './EquipShenShiPanel';
import { EquipShenShiSplitPanel } from './EquipShenShiSplitPanel';

/** Divine stones in equipment: set in, and taken out again. */
export class ShenShiPop extends PopCommon {
    protected override readonly tabs = [
        { title: '神石', page: EquipShenShiPanel, hint: () => gd.angler.equip_shenshi_fuhun },
        { title: '拆分', page: EquipShenShiSplitPanel },
    ];

    /** It always opens on its first tab. */
    protected override chooseTab(): number {
        return 0;
    }
}
