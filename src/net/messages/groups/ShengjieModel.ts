/*
 * Declares message group 253: raising a rank sends its type, and the incoming rows pair a type
 * with a cfgId.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const shengjieGroup = group({
    group: 253,
    in: {
        // rank rows
        253003: list(opt(rec({ type: vint, cfgId: vint }))),
    },
    out: {
        // raise rank: type
        253001: [vint],
        // ask rank rows
        253002: [],
    },
});
export class ShengjieModel extends messageModel(shengjieGroup) {}
