/*
 * Gallery states of the demon hunt window: answer 102016 comes first with a task in the wanted
 * state, then the window opens and draws it from gd.task.
 */
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { receive, windowScene } from '#main/gallery';
import { TaskState } from '../model/taskTypes';

/**
 * Serves as the id of both the task and its goal.
 */
const HUNT = 5003;

const open =
    (state: number, curCount = 0, leftAcceptCount = 3) =>
    () => {
        const goalDataList = [{ goalId: HUNT, curCount }];
        receive(102016, { taskBean: { taskId: HUNT, state, goalDataList }, leftAcceptCount });
        uim.show(UIType.ChuMoNewTaskView);
    };

export default windowScene('ChuMoNewTaskView', {
    offer: open(TaskState.NotAccepted),
    'under way': open(TaskState.Accepted, 5),
    'reward waits': open(TaskState.Finish, 8),
    'all done': open(TaskState.Committed, 8, 0),
    unknown: () => void uim.show(UIType.ChuMoNewTaskView),
});
