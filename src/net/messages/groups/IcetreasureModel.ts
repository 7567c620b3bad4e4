/*
 * Declares group 220: two incoming records with counts, and three requests that carry one vint
 * each. In 220005 the outer count belongs to the message, while count and cfgCount inside beanList
 * belong to a single entry.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const icetreasureGroup = group({
    group: 220,
    in: {
        // flights
        220004: rec({ count: vint, buyCount: vint }),
        // treasures
        220005: rec({
            count: vint,
            beanList: list(opt(rec({ cfgId: vint, itemId: vint, count: vint, cfgCount: vint }))),
        }),
    },
    out: {
        // enter event: value
        220002: [vint],
        // fly randomly: count
        220006: [vint],
        // buy flights: count
        220007: [vint],
    },
});
export class IcetreasureModel extends messageModel(icetreasureGroup) {}
