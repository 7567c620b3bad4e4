/*
 * Declares message group 21, which only receives: a list of remaining uses per item and a single
 * skill count.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const countGroup = group({
    group: 21,
    in: {
        // uses left
        21004: list(opt(rec({ itemId: vint, surplusCount: vint }))),
        // skill count
        21005: vint,
    },
    out: {},
});
export class CountModel extends messageModel(countGroup) {}
