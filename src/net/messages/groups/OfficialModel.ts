import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const officialGroup = group({
    group: 56,
    in: {
        // daily points (assumed)
        56001: rec({
            dailyPoint: vint,
            dailyTaskInfoList: list(opt(rec({ id: vint, progress: vint, target: vint, hasDrawCount: vint }))),
            dailyRewardDrawList: list(vint),
        }),
        // rewards taken (assumed)
        56003: rec({ rewardDrawList: list(vint) }),
        // pendant row (assumed)
        56009: vint,
    },
    out: {
        // claim points: rewardId (assumed)
        56002: [vint],
        // finish task: taskId (assumed)
        56005: [vint],
        // ask pendant
        56007: [],
        // raise pendant
        56008: [],
    },
});
export class OfficialModel extends messageModel(officialGroup) {}
