/*
 * Declares group 276: levels arrive in 276003 as pairs of pos and level, and 276002 strengthens
 * one position without sending a target level.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const lingzhuangqinghuaGroup = group({
    group: 276,
    in: {
        // outfit levels
        276003: list(opt(rec({ pos: vint, level: vint }))),
    },
    out: {
        // ask outfit levels
        276001: [],
        // strengthen outfit: position
        276002: [vint],
    },
});
export class LingzhuangqinghuaModel extends messageModel(lingzhuangqinghuaGroup) {}
