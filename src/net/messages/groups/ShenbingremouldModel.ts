/*
 * Declares message group 267, which asks for the remoulds and remoulds one position at a time.
 */
import { bool, list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

/**
 * 267004 gives only a position and a flag; levels and extraProbability come in 267001.
 */
const shenbingremouldGroup = group({
    group: 267,
    in: {
        // remoulds
        267001: rec({
            remouldBeanList: list(opt(rec({ pos: vint, level: vint, extraProbability: vint }))),
            totalLevel: vint,
        }),
        // remoulded
        267004: rec({ pos: vint, flag: bool }),
    },
    out: {
        // ask remoulds
        267002: [],
        // remould: position
        267003: [vint],
    },
});
export class ShenbingremouldModel extends messageModel(shenbingremouldGroup) {}
