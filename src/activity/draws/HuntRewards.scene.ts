import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { Long } from '#net/messages/Long';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, tellGoals } from '../testGoals';

const [PEARLS, NAMED, WEEKEND, RARITIES, STEPS, GENERALS] = [54011, 54012, 54013, 54014, 54016, 200_193];

/** An activity of the sample world. */
const open = (id: number, after: () => void): SceneState =>
    openActivity(cm.activitys[id]?.showType ?? 0, {
        row: { ...cm.activitys[id], group: 6 },
        before: () => becomeSmith({}),
        after,
    });

const tellPearls = (activityId: number): void => {
    receive(4166, [`${activityId}#1`]);
    receive(11032, { activityId, specialPersonList: [{ treasure: 'HUNT_TOTAL_RATE_NUM', count: 16 }] });
};
const tellSteps = (activityId: number, times: number, ...taken: number[]): void =>
    receive(4203, { activityId, times, params: taken.map(count => `${activityId}#${count}`) });

export default windowScene('HuntRewards', {
    pearls: open(PEARLS, () => tellPearls(PEARLS)),
    'named pearls': open(NAMED, () => tellPearls(NAMED)),
    'what pearls bring': () => {
        tellGoals({});
        gd.xunbao.xunbaoWaAct = cm.activitys[PEARLS] ?? null;
        tellPearls(PEARLS);
        uim.show(UIType.ActLongZhuReward, new UIData({ id: PEARLS }));
    },
    weekend: open(WEEKEND, () => {
        receive(11032, { activityId: WEEKEND, specialPersonList: [{ treasure: '0', count: 210 }] });
        receive(11031, { specialList: [], summaryCount: 64, roleId: Long.Zero });
    }),
    rarities: open(RARITIES, () => {}),
    'number of hunts': open(STEPS, () => tellSteps(STEPS, 260, 1, 50)),
    'number of generals': open(GENERALS, () => tellSteps(GENERALS, 6, 1)),
    'all generals of a group': open(GENERALS, () => tellSteps(GENERALS, 12, 1, 3, 5, 10)),
});
