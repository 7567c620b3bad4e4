/*
 * Chooses the tabs when the window is made: the manual unless js_gameVars.banshu is set, then the
 * ways to become stronger, and the goals if checkOpenLevel() allows YuPeiWindowPop. A level gained
 * later shows in the tabs of the next window.
 */
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { UIType } from '#core/registries/UIType';
import { js_gameVars } from '#core/settings';
import { PopCommon } from '#ui/PopCommon';
import { DailyStronger } from './DailyStronger';
import { GuidePanel } from './GuidePanel';

/** The manual, ways to become stronger, and goals. */
export class GuidePop extends PopCommon {
    protected override readonly tabs = [
        ...(js_gameVars.banshu ? [] : [{ title: '指南', page: GuidePanel, hint: () => gd.yupeiData.checkZnHint() }]),
        { title: '变强', page: DailyStronger },
        ...(Logic.checkOpenLevel(UIType.YuPeiWindowPop)
            ? [{ title: '目标', page: 'YuPeiPop', hint: () => gd.yupeiData.checkHint() }]
            : []),
    ];
}
