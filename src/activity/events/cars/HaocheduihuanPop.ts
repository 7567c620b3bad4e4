import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { HaocheduihuanPanel } from './HaocheduihuanPanel';

/** Splendid carriages against rewards, and the player's guardians of destiny. */
export class HaocheduihuanPop extends PopCommon {
    protected override readonly tabs = [
        { title: '豪车兑换', page: HaocheduihuanPanel, hint: () => gd.activity.checkHaocheduihuanHint() },
        { title: '生肖守护', page: 'LinggenLifeShow' },
    ];
}
