import { bool, list, long, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { beastSkill } from '../records/BeastSkill';

const shoujueGroup = group({
    group: 241,
    in: {
        // taken and ignored
        241002: vint,
        // lock changed
        241004: rec({ ret: vint, locked: list(vint) }),
        // locks
        241006: rec({ locked: list(vint), totalCount: vint }),
        // beast skill worn
        241008: rec({ success: bool, pos: vint, info: opt(beastSkill) }),
        // beast skills
        241009: list(opt(beastSkill)),
    },
    out: {
        // learn beast skill: uniqueId
        241001: [long],
        // lock slot: operation, slot
        241003: [vint, vint],
        // ask beast skills
        241005: [],
        // strengthen beast skill: uniqueId
        241007: [long],
    },
});
export class ShoujueModel extends messageModel(shoujueGroup) {}
