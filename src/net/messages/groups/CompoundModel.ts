import { list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const compoundGroup = group({
    group: 31,
    in: {
        // rune compounded
        31002: rec({ configId: vint, itemIdList: list(vint) }),
        // compounded
        31004: rec({ itemId: vint, succedCound: vint, configId: vint }),
        // random compounded
        31011: list(string),
        // blessing
        31015: rec({ configId: vint, blessProgress: vint }),
        // blessings
        31016: list(string),
        // extra rates
        31021: list(opt(rec({ key: vint, value: vint }))),
        // spirit treasure result
        31023: list(opt(rec({ key: vint, value: vint }))),
        // second extra rate
        31025: vint,
    },
    out: {
        // compound: configId, count, certain
        31003: [vint, vint, vint],
        // compound random: configId, lids
        31010: [vint, list(long)],
        // compound quick: configId
        31012: [vint],
        // claim guaranteed box: configId
        31013: [vint],
        // ask blessing: configId
        31014: [vint],
        // ask blessings
        31017: [],
        // forge: configId, costChoice
        31019: [vint, vint],
        // ask extra rates
        31020: [],
        // unused: first, second, third
        31022: [vint, vint, vint],
        // unused: value
        31024: [vint],
    },
});
export class CompoundModel extends messageModel(compoundGroup) {}
