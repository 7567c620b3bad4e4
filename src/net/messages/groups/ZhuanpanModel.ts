/*
 * Defines group 207: send1 carries a long lid, 207002 brings a list of boxes and an index, and
 * send3 goes out empty.
 */
import { list, long, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const zhuanpanGroup = group({
    group: 207,
    in: {
        // wheel box
        207002: rec({ openBoxBean: list(opt(rec({ boxId: vint, itemId: vint, count: vint }))), index: vint }),
    },
    out: {
        // open wheel box: lid
        207001: [long],
        // take prize
        207003: [],
    },
});
export class ZhuanpanModel extends messageModel(zhuanpanGroup) {}
