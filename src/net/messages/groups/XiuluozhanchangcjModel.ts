/*
 * Defines group 257: 257002 brings a level, a count and a list of numbers, while send1 goes out
 * empty and send3 carries a level.
 */
import { list, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const xiuluozhanchangcjGroup = group({
    group: 257,
    in: {
        // achievements
        257002: rec({ level: vint, count: vint, receiveRec: list(vint) }),
    },
    out: {
        // ask achievements
        257001: [],
        // claim achievement: level
        257003: [vint],
    },
});
export class XiuluozhanchangcjModel extends messageModel(xiuluozhanchangcjGroup) {}
