/*
 * Defines group 237: send3 carries one position, 237002 brings type and level pairs, and 237004
 * has no body, so its id alone tells the outcome.
 */
import { list, nothing, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const zhulingGroup = group({
    group: 237,
    in: {
        // infusions
        237002: list(opt(rec({ type: vint, level: vint }))),
        // infusion failed
        237004: nothing,
    },
    out: {
        // ask infusions
        237001: [],
        // infuse: position
        237003: [vint],
    },
});
export class ZhulingModel extends messageModel(zhulingGroup) {}
