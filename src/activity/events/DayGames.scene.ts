import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { SceneState } from '#kit/gallery/scene';
import { receive, windowScene } from '#main/gallery';
import { becomeSmith } from '../../../tests/harness/smith';
import { openActivity, tellGoals } from '../testGoals';

const [ROAD, GATHERING] = [1601, 108];

const tellRoad = (totalPoint: number, step: number): void =>
    receive(4186, {
        dailyPoint: 2,
        totalPoint,
        rewardDrawList: Array.from({ length: step }, (_, at) => at + 1),
        dailyTaskInfoList: [1, 2, 3, 4, 5].map(id => ({ id, progress: id === 1 ? 1 : 0, target: id === 2 ? 50 : 1 })),
    });

const open =
    (window: number, data?: unknown): SceneState =>
    () => {
        becomeSmith({ 2: 300, 499: 5000, 3541: 2, 3543: 1 });
        tellGoals({});
        receive(4190, { receiveRec: [1], count: 100, level: 2 });
        const task = (type: number, curCount: number, state: number): void => {
            const id = 100 * type + 1;
            gd.task.dailyTaskDic[type] = { id, type, state, goalDataList: [{ goalId: id, curCount }] };
        };
        task(521, 20, 3);
        task(522, 8, 2);
        task(523, 20, 4);
        uim.show(window, new UIData(data));
        if (window === UIType.HaocheduihuanPop)
            receive(4273, { maxDuiHuanCount: 5, curDuiHuanCount: 2, getedCount: 70 });
    };

export default windowScene('DayGames', {
    gathering: open(UIType.XiakePop),
    levels: open(UIType.XiakeReward, GATHERING),
    road: openActivity(ROAD, { row: { name: '进阶之路' }, after: () => tellRoad(9, 6) }),
    'tasks of the road': place => {
        open(UIType.JinJieTaskPop)(place);
        tellRoad(9, 6);
    },
    carriages: open(UIType.HaocheduihuanPop),
    'wealth dice': place => {
        gd.activity.caishenyeInfo = null;
        return open(UIType.QianghuashiCanshenye)(place);
    },
    won: open(UIType.QianghuashiCanshenyeResultPop, '1151#3'),
});
