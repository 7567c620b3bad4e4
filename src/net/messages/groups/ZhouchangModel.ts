import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const zhouchangGroup = group({
    group: 288,
    in: {
        // weekly tasks
        288003: rec({
            rewardList: list(vint),
            taskInfoList: list(
                opt(
                    rec({
                        id: vint,
                        completedNum: vint,
                        hasDrawCount: vint,
                        status: vint,
                        progress: vint,
                        target: vint,
                    }),
                ),
            ),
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
