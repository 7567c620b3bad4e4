/*
 * Defines group 288: 288003 brings a list of numbers and then a list of optional taskInfo records.
 * send1 asks without arguments; send2 takes the type before the id.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { taskInfo } from '../records/TaskInfo';

const zhouchangGroup = group({
    group: 288,
    in: {
        // weekly tasks
        288003: rec({
            rewardList: list(vint),
            taskInfoList: list(opt(taskInfo)),
        }),
    },
    out: {
        // ask weekly tasks
        288001: [],
        // claim weekly task: type, id
        288002: [vint, vint],
    },
});
export class ZhouchangModel extends messageModel(zhouchangGroup) {}
