import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { inWindow, receive, windowScene } from '#main/gallery';
import type { ActivityPage } from '../ActivityPage';
import { tellGoals } from '../testGoals';
import { ActivityEveryDayGiftNew } from './ActivityEveryDayGiftNew';
import { ActivityEveryDayPay } from './ActivityEveryDayPay';

const [TODAY, REBATE, LOGINS] = [1107, 970, 3001];
const SUMS = { lifeTotalRecharge: 0, dayRealTotalRecharge: 0, lifeRealTotalRecharge: 0 };

const open = (Page: new () => ActivityPage, dayTotalRecharge: number, days: number) =>
    inWindow(
        () => new Page(),
        () => {
            const goals = [1, 3, 5, 7, 10, 14, 18, 21, 25, 30].map((goal, at) => {
                const reward = cm.activitygoals[LOGINS]?.[at % 7]?.showReward ?? '';
                return row('activitygoals', { id: REBATE, type: 1, goal, showReward: reward });
            });
            cm.activitygoals[REBATE] = goals;
            cm.activitys[REBATE] = row('activitys', { id: REBATE, group: 1, showType: 39 });
            cm.everydaypay = Object.fromEntries(
                Object.values(cm.dailypay).map(({ id, money, reward }) => [
                    id,
                    row('everydaypay', { id, money, reward }),
                ]),
            );
            if (days) tellGoals({ [REBATE]: [days, 2] });
            else tellGoals({});
            gd.activity.dailyRebateDays[REBATE] = days;
            const infos = Object.values(cm.dailypay).map(({ id, sequence, money }, at) => ({
                cfgId: id,
                sequence,
                state: at === 0 ? 2 : Number(dayTotalRecharge >= money),
            }));
            receive(39106, { ...SUMS, infos, dayTotalRecharge });
            receive(39108, { ...SUMS, infos, dayTotalRecharge });
            return new UIData(cm.activitys[TODAY]);
        },
    );

export default windowScene('DailyGifts', {
    today: open(ActivityEveryDayGiftNew, 600, 0),
    'with a rebate': open(ActivityEveryDayGiftNew, 3200, 8),
    plain: open(ActivityEveryDayPay, 3200, 0),
});
