/*
 * Declares group 269. The payload of 269003 is the list itself, not a record around it, so there
 * is no named field to read the rows from.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const strengthenlingbaoGroup = group({
    group: 269,
    in: {
        // spirit treasures
        269003: list(opt(rec({ pos: vint, level: vint }))),
    },
    out: {
        // ask spirit treasures
        269001: [],
        // strengthen spirit treasure: position
        269002: [vint],
    },
});
export class StrengthenlingbaoModel extends messageModel(strengthenlingbaoGroup) {}
