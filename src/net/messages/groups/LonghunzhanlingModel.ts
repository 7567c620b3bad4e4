/*
 * Declares group 249: the pass state arrives with three separate reward lists. The claim 249003
 * sends just the activityId, so it names neither a reward nor a list.
 */
import { list, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const longhunzhanlingGroup = group({
    group: 249,
    in: {
        // dragon pass
        249001: rec({
            activityId: vint,
            zlCount: vint,
            recharge: vint,
            reward1: list(vint),
            reward2: list(vint),
            reward3: list(vint),
        }),
    },
    out: {
        // claim dragon pass: activityId
        249003: [vint],
    },
});
export class LonghunzhanlingModel extends messageModel(longhunzhanlingGroup) {}
