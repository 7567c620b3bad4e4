import { list, opt, rec, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

// Assumed: the order and types of the fields.
export const taskDataBean = rec({
    taskId: vint,
    state: vint,
    goalDataList: list(opt(rec({ goalId: vint, curCount: vint }))),
});
export type TaskDataBean = Value<typeof taskDataBean>;

const taskGroup = group({
    group: 102,
    in: {
        // task progress (assumed)
        102001: taskDataBean,
        // tasks (assumed)
        102003: rec({
            mainTaskData: opt(taskDataBean),
            otherTaskDataList: list(opt(rec({ taskType: vint, taskDataBean: opt(taskDataBean) }))),
        }),
        // task kind changed (assumed)
        102005: rec({ taskType: vint, state: vint }),
        // boss tasks (assumed)
        102007: rec({ leftFreeRefreshCount: vint, leftAcceptCount: vint, taskList: list(opt(taskDataBean)) }),
        // demon hunt (assumed)
        102016: rec({ taskBean: opt(taskDataBean), leftAcceptCount: vint }),
        // recovery count (assumed)
        102018: vint,
        // task kind removed (assumed)
        102027: vint,
    },
    out: {
        // claim task: taskId, count (assumed)
        102002: [vint, vint],
        // go to task: id, kind, taskId (assumed)
        102004: [vint, vint, vint],
        // ask tasks: taskType (assumed)
        102006: [vint],
        // accept task: taskId (assumed)
        102008: [vint],
        // refresh tasks: always 1, taskType (assumed)
        102010: [vint, vint],
        // complete task: taskId (assumed)
        102011: [vint],
    },
});
export class TaskModel extends messageModel(taskGroup) {}
