/*
 * Declares group 238: 238001 raises one inheritance by type, 238002 asks for them, and 238003
 * brings a type and level per entry under one lineageUnionId.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const lineageGroup = group({
    group: 238,
    in: {
        // inheritances
        238003: rec({ lineageUnionId: vint, lineageRoleBeanList: list(opt(rec({ type: vint, level: vint }))) }),
    },
    out: {
        // raise inheritance: type
        238001: [vint],
        // ask inheritances
        238002: [],
    },
});
export class LineageModel extends messageModel(lineageGroup) {}
