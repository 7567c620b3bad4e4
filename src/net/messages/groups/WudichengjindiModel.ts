/*
 * Ties group 255 to its model: send1 asks without arguments, and 255002 brings bossCount and then
 * monsterCount.
 */
import { rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const wudichengjindiGroup = group({
    group: 255,
    in: {
        // forbidden land
        255002: rec({ bossCount: vint, monsterCount: vint }),
    },
    out: {
        // enter forbidden land
        255001: [],
    },
});
export class WudichengjindiModel extends messageModel(wudichengjindiGroup) {}
