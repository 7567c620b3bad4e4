import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { stonePage } from '../records/StonePage';
import { stoneSlot } from '../records/StoneSlot';

const xinfaGroup = group({
    group: 217,
    in: {
        // stone changed
        217002: rec({ mijiIndex: vint, lingShi: opt(stoneSlot), type: vint }),
        // stones
        217003: rec({
            hunShiList: list(opt(stonePage)),
            baoShiList: list(opt(stonePage)),
            wenYuList: list(opt(stonePage)),
        }),
    },
    out: {
        // unused: first, second
        217001: [vint, vint],
        // inlay: position, slot, itemId, kind
        217004: [vint, vint, vint, vint],
        // take out: position, slot, kind
        217005: [vint, vint, vint],
        // compound jade: position, slot, itemId, kind (for gems, kind 0: assumed)
        217006: [vint, vint, vint, vint],
        // inlay all: kind
        217007: [vint],
        // take out all: always 0
        217008: [vint],
    },
});
export class XinfaModel extends messageModel(xinfaGroup) {}
