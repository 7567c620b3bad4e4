import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const fateGroup = group({
    group: 259,
    in: {
        // fortune stick
        259007: rec({ configId: vint, surplusCount: vint, surplusBuyCount: vint }),
        // fate
        259008: rec({ suitConfigId: vint, fateBeanList: list(opt(rec({ type: vint, level: vint }))) }),
    },
    out: {
        // ask fortune stick
        259001: [],
        // second stick button
        259002: [],
        // draw stick
        259003: [],
        // first stick button
        259004: [],
        // ask fate
        259005: [],
        // raise fate: type
        259006: [vint],
        // buy stick draw
        259009: [],
    },
});
export class FateModel extends messageModel(fateGroup) {}
