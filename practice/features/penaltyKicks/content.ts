import { content } from '../../../content/feature';
import { sales } from '../../../content/tables/selling';

export const KICKS = 100_024;
/** Yuan of a day that earn each kick. */
export const GOALS = [0, 6, 30, 98, 198];
/** Bound talismans for each point of a kick. */
export const POINT = 10;
/** The minute of the day at which the points are paid. */
export const SETTLED = 22 * 60;

/** Penalty kicks: the zone that the ball finds is what it counts. */
export default content(() => ({
    tables: {
        activitys: sales(100, { id: KICKS, name: '点球大战', showType: 20_010, param: String(SETTLED) }),
        dianqiu: { [KICKS]: GOALS.map((goal, at) => ({ id: 10 * KICKS + at, index: at + 1, goal })) },
        lang: {
            2810: `每日首次点球免费，当日充值可得更多机会。<br>球入几号区得几分，射失不得分。<br>每日22点结算，每分兑换绑定灵符×${POINT}，通过邮件发放。`,
        },
    },
}));
