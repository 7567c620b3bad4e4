/*
 * Describes group 248 in both directions and derives the model class from it. The argument lists
 * in `out` are positional: 248003 takes a vint first and a bool second, and 248001 takes nothing.
 */
import { bool, list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const shenmoGroup = group({
    group: 248,
    in: {
        // body tempering
        248002: rec({
            shenMoSuitConfigId: vint,
            shenMoDuanTiBeanList: list(opt(rec({ configId: vint, type: vint, level: vint }))),
        }),
        // body tempered
        248004: rec({ configId: vint, flag: bool }),
    },
    out: {
        // ask body tempering
        248001: [],
        // temper body: type, protect
        248003: [vint, bool],
    },
});
export class ShenmoModel extends messageModel(shenmoGroup) {}
