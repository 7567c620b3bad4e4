import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';

const boss = { taskId: 15, state: 2, goalDataList: [{ goalId: 1501, curCount: 0 }] };

export default windowScene('TaskWindows', {
    boss: () => {
        receive(102001, boss);
        uim.show(
            UIType.TaskBossTipCtrl,
            new UIData({ id: boss.taskId, type: 1, state: 2, goalDataList: boss.goalDataList }),
        );
    },
    list: () => {
        receive(102001, boss);
        receive(102001, { taskId: 202001, state: 3, goalDataList: [{ goalId: 20201, curCount: 10 }] });
        uim.show(UIType.TaskNewDialog);
    },
});
