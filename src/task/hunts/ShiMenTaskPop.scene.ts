import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { TaskState } from '../model/taskTypes';

const LESSON = 3005;

const open =
    (state: number, { curCount = 0, free = 0, left = 6 } = {}) =>
    () => {
        uim.show(UIType.ShiMenTaskPop);
        const taskList = [{ taskId: LESSON, state, goalDataList: [{ goalId: LESSON, curCount }] }];
        receive(102007, { leftFreeRefreshCount: free, leftAcceptCount: left, taskList });
    };

export default windowScene('ShiMenTaskPop', {
    offer: open(TaskState.NotAccepted, { free: 2, left: 10 }),
    'under way': open(TaskState.Accepted, { curCount: 4 }),
    'reward waits': open(TaskState.Finish, { curCount: 10 }),
    'all done': open(TaskState.Committed, { curCount: 10, left: 0 }),
    'not answered yet': () => void uim.show(UIType.ShiMenTaskPop),
});
