/*
 * Declares group 292. The three arguments of 292001 are positional and share one codec, so the
 * types cannot reveal a swapped pair.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const totemGroup = group({
    group: 292,
    in: {
        // totems
        292003: rec({ totemList: list(opt(rec({ type: vint, level: vint, exp: vint }))), count: vint }),
    },
    out: {
        // feed totem: type, itemId, count
        292001: [vint, vint, vint],
        // ask totems
        292002: [],
    },
});
export class TotemModel extends messageModel(totemGroup) {}
