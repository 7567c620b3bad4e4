/*
 * Declares the message layouts of group 222 and turns them into a model class; an id is the group
 * times 1000 plus a number, so 222 * 1000 + 12 gives 222012.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const shengqiGroup = group({
    group: 222,
    in: {
        // artifact parts
        222012: list(opt(rec({ key: vint, value: vint }))),
        // artifact part
        222013: rec({ subType: vint, cid: vint }),
    },
    out: {
        // ask artifact
        222010: [],
        // unused: value
        222011: [vint],
    },
});
export class ShengqiModel extends messageModel(shengqiGroup) {}
