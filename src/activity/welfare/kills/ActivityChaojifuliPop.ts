import { checkOpenLevel } from '#core/gating/openLevel';
import { gd } from '#core/gd';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { ActivityMeirihuoyue } from './ActivityMeirihuoyue';

/** Tabs of the window. `qinnengbuzhuo` is reached by none of them. */
export const chaojifuliType = { meirihuoyue: 0, lieshashangcheng: 1, tongtianzhilu: 2, qinnengbuzhuo: 3 } as const;

/** The activity that counts each day's kills, and the fund of the road to heaven. */
const [DAILY_KILLS, FUND] = [200188, 740];

/** Gifts for the day's kills, and the road to heaven. */
export class ActivityChaojifuliPop extends PopCommon {
    protected override readonly tabs = [
        {
            title: '勤能补拙',
            page: ActivityMeirihuoyue,
            data: () => new UIData(DAILY_KILLS),
            hint: () => gd.activity.checkMeirihuoyueHint(DAILY_KILLS),
        },
        null, // the store for hunters has nothing to sell
        {
            title: '通天之路',
            page: 'TongTianLuUI',
            hint: () =>
                gd.tongtianroad.checkDailyRewardsHint() || (checkOpenLevel(FUND) && gd.activity.tongTianFundRed()),
        },
    ];
}
