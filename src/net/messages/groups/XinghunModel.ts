/*
 * Defines group 283, where send3 carries nothing, send2 carries one number, and 283001 brings a
 * list of type and level pairs.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const xinghunGroup = group({
    group: 283,
    in: {
        // star souls
        283001: list(opt(rec({ type: vint, level: vint }))),
    },
    out: {
        // unused: value
        283002: [vint],
        // ask star souls
        283003: [],
    },
});
export class XinghunModel extends messageModel(xinghunGroup) {}
