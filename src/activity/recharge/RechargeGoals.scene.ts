import { cm } from '#core/cm';
import { row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { inWindow, windowScene } from '#main/gallery';
import type { ActivityPage } from '../ActivityPage';
import { tellGoals } from '../testGoals';
import { ActivityChaoZhiLeiChong } from './ActivityChaoZhiLeiChong';
import { ActivityLeiChongHaoLi } from './ActivityLeiChongHaoLi';
import { ActivityRechargeReward1 } from './ActivityRechargeReward1';
import { ActivityRechargeReward2 } from './ActivityRechargeReward2';

const RECHARGES = 1103;
const TITLE = 1003;

const open = (Page: new () => ActivityPage, now: number, taken = 0, more: object = {}) =>
    inWindow(
        () => new Page(),
        () => {
            tellGoals({ [RECHARGES]: [now, taken] });
            return new UIData(row('activitys', { ...cm.activitys[RECHARGES], ...more }));
        },
    );

export default windowScene('RechargeGoals', {
    'nothing yet': open(ActivityLeiChongHaoLi, 0),
    'some steps': open(ActivityLeiChongHaoLi, 12_050, 1),
    'with a title': open(ActivityChaoZhiLeiChong, 3000, 0, { param: String(TITLE) }),
    plain: open(ActivityRechargeReward1, 3000, 2),
    festive: open(ActivityRechargeReward2, 20_000, 2, { showType: 17001 }),
});
