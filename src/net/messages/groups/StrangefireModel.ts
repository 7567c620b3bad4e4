/*
 * Declares group 273 with one incoming record and five requests, four of them marked unused. Rows
 * of `fireBeanList` are wrapped in `opt`, so a reader has to allow for a missing row.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const strangefireGroup = group({
    group: 273,
    in: {
        // strange fires
        273004: rec({
            fireBeanList: list(opt(rec({ type: vint, upCfgId: vint, shengJieId: vint }))),
            count: vint,
            buyCount: vint,
        }),
    },
    out: {
        // ask strange fires
        273001: [],
        // unused: value
        273002: [vint],
        // unused: value
        273003: [vint],
        // unused
        273005: [],
        // unused
        273006: [],
    },
});
export class StrangefireModel extends messageModel(strangefireGroup) {}
