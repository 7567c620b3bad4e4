/*
 * Describes group 232, which covers pills and talents. Requests ask for either state, take pills
 * or reset a page, and incoming messages carry the pill totals, the talents and the outcome of
 * raising one.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * 232008 ends with the same three talent fields as 232007, so a raise also delivers the resulting
 * talent values.
 */
const cuitiGroup = group({
    group: 232,
    in: {
        // pills
        232002: rec({ usageCount: vint, remainingPoints: vint, bean: list(opt(rec({ type: vint, count: vint }))) }),
        // talents
        232007: rec({ tf1: vint, tf2: vint, perceptionConfigId: vint }),
        // talent raised
        232008: rec({
            idx: vint,
            upSuccess: vint,
            upFailed: vint,
            count: vint,
            tf1: vint,
            tf2: vint,
            perceptionConfigId: vint,
        }),
    },
    out: {
        // take pills: pills, page
        232001: [list(opt(rec({ type: vint, count: vint }))), vint],
        // reset page: page
        232003: [vint],
        // ask pills
        232004: [],
        // ask talents
        232005: [],
        // unused: first, second
        232006: [vint, vint],
    },
});
export class CuitiModel extends messageModel(cuitiGroup) {}
