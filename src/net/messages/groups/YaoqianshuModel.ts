/*
 * Defines group 254. 254002 brings the state in one record: total and used counts, each also in a
 * Free form, then endTime, level, point and two reward lists. 254005 has no body, and only send4
 * takes arguments.
 */
import { list, nothing, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const yaoqianshuGroup = group({
    group: 254,
    in: {
        // money tree
        254002: rec({
            totalCount: vint,
            totalFreeCount: vint,
            usedCount: vint,
            usedFreeCount: vint,
            endTime: vint,
            level: vint,
            point: vint,
            reward1: list(vint),
            reward2: list(vint),
        }),
        // money tree shaken
        254005: nothing,
    },
    out: {
        // ask money tree
        254001: [],
        // unused
        254003: [],
        // unused: first, second
        254004: [vint, vint],
    },
});
export class YaoqianshuModel extends messageModel(yaoqianshuGroup) {}
