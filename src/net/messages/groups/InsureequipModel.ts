/*
 * Declares group 116, where insuring and ending insurance each send one uniqueId as a long. The
 * notice that insurance ended, 116004, is a bare long, while 116002 is a record with a flag and a
 * list.
 */
import { bool, list, long, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const insureequipGroup = group({
    group: 116,
    in: {
        // insured
        116002: rec({ isInsure: bool, equipBean: list(opt(rec({ count: vint, iId: long }))) }),
        // insurance ended
        116004: long,
    },
    out: {
        // insure: uniqueId
        116001: [long],
        // end insurance: uniqueId
        116003: [long],
    },
});
export class InsureequipModel extends messageModel(insureequipGroup) {}
