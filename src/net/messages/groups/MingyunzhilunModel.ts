import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const mingyunzhilunGroup = group({
    group: 263,
    in: {
        // wheel of fate
        263001: rec({ totalCount: vint, usedCount: vint, rewardList: list(vint) }),
        // wheel prizes
        263003: list(opt(rec({ itemId: vint, count: vint }))),
    },
    out: {
        // spin wheel of fate: activityId, count
        263002: [vint, vint],
        // claim guaranteed: configId
        263004: [vint],
    },
});
export class MingyunzhilunModel extends messageModel(mingyunzhilunGroup) {}
