/*
 * Declares group 277: the request 277001, which has no arguments, and the record of three vint
 * values it asks for, 277002.
 */
import { rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const jiuzizhenyanequipGroup = group({
    group: 277,
    in: {
        // mantra truths
        277002: rec({ tianMing: vint, kuangBao: vint, shouHu: vint }),
    },
    out: {
        // ask mantra truths
        277001: [],
    },
});
export class JiuzizhenyanequipModel extends messageModel(jiuzizhenyanequipGroup) {}
