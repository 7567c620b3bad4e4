import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { taskInfo } from '../records/TaskInfo';

const peakGroup = group({
    group: 284,
    in: {
        // peak pass
        284005: rec({
            levelId: vint,
            exp: vint,
            bigPrize: vint,
            buyExpCount: vint,
            rewardList: list(vint),
            taskInfoList: list(opt(taskInfo)),
        }),
    },
    out: {
        // buy peak experience
        284001: [],
        // claim peak task: taskId
        284002: [vint],
        // ask peak pass
        284003: [],
        // claim peak levels: levelIds
        284004: [list(vint)],
    },
});
export class PeakModel extends messageModel(peakGroup) {}
