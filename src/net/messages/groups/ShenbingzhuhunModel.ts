/*
 * Declares message group 275: infusing names one position, while levels come in as a list of
 * position and level rows.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const shenbingzhuhunGroup = group({
    group: 275,
    in: {
        // weapon infusions
        275001: list(opt(rec({ pos: vint, level: vint }))),
    },
    out: {
        // ask weapon infusions
        275002: [],
        // infuse weapon: position
        275003: [vint],
    },
});
export class ShenbingzhuhunModel extends messageModel(shenbingzhuhunGroup) {}
