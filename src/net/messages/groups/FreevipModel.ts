import { list, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const freevipGroup = group({
    group: 287,
    in: {
        // free vip
        287006: rec({ cfgId: vint, exp: vint, freeVipFreeGift: list(vint), freeVipPayGift: list(vint) }),
    },
    out: {
        // activate early
        287001: [],
        // take free gift: level
        287002: [vint],
        // ask free vip
        287003: [],
        // buy gift: level
        287004: [vint],
        // activate
        287005: [],
    },
});
export class FreevipModel extends messageModel(freevipGroup) {}
