import { cm } from '#core/cm';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { GoalVipGoalItem } from './GoalVipGoalItem';
import { GoalVipRadioItem } from './GoalVipRadioItem';
import { GoalVipStarItem } from './GoalVipStarItem';

const FIRST = 1861;
/** To kill a chief. */
const GOAL = 1501;

/** `level`: what is unlocked; `shown`: the level that is looked at. */
const artifacts =
    (level: number, isTaken: boolean, tokens: readonly number[], shown = 0): SceneState =>
    () => {
        becomeSmith(Object.fromEntries(tokens.map(token => [FIRST - 1 + token, 1])));
        receive(121002, {
            dayReward: Number(!isTaken),
            fakeVipList: Array.from({ length: 8 }, (_, at) => ({
                level: at + 1,
                fakeVipGoalBean: [],
                isReceivePrize: at < level ? 2 : 0,
                dayReward: Number(isTaken && at < level),
            })),
        });
        uim.show(UIType.GoalVipPop, new UIData(undefined, 0, shown));
    };

export default windowScene('GoalVipPop', {
    'a token at hand': artifacts(2, true, [3]),
    'a reward to claim': artifacts(2, false, []),
    'claimed today': artifacts(8, true, [], 8),
    'not yet its turn': artifacts(0, false, [], 4),
    'cells of lists': place => {
        const goal = (isDone: number) => ({ level: 1, fakeVipGoalBean: { goalId: GOAL, curCount: 1, isDone } });
        receive(121002, { dayReward: 0, fakeVipList: [] });
        receive(121005, goal(0));
        const cells = [new GoalVipGoalItem(), new GoalVipRadioItem(), new GoalVipStarItem()] as const;
        cells[0].data = { level: 1, goalId: GOAL };
        cells[1].data = { drawing: Number(cm.killVip[1]?.verticalDrawing) };
        cells[2].data = { source: 'ph_icon_stars_1' };
        for (const [at, cell] of cells.entries()) place.addChild(Object.assign(cell, { x: 420, y: 200 + 90 * at }));
    },
});
