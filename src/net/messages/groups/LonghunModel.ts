import { list, long, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const longhunGroup = group({
    group: 247,
    in: {
        // dragon gems
        247004: rec({
            resType: vint,
            index: vint,
            type: vint,
            lid: long,
            longhunGemIdList: list(vint),
            fuHunType: vint,
        }),
        // dragon suit
        247005: rec({ configId: vint, fuHunType: vint }),
        // dragon fusions
        247007: list(opt(rec({ index: vint, bean: list(opt(rec({ type: vint, value: vint }))) }))),
    },
    out: {
        // fuse dragon gems: position, inBag, lid, gemItemIds, kind
        247001: [vint, vint, long, list(vint), vint],
        // split dragon gems: position, inBag, lid, kind
        247002: [vint, vint, long, vint],
        // ask dragon suit: kind
        247003: [vint],
        // ask dragon fusions
        247006: [],
    },
});
export class LonghunModel extends messageModel(longhunGroup) {}
