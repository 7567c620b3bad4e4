import { bool, list, long, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { chongWuEquipItem } from '../records/ChongWuEquipItem';

const chongWuEquipGroup = group({
    group: 258,
    in: {
        // pet strengthening
        258002: rec({ success: bool, pos: list(opt(rec({ pos: vint, cfgId: vint }))) }),
        // pet item appraised
        258005: opt(chongWuEquipItem),
        // pet equipment
        258008: list(opt(rec({ pos: vint, equipItem: opt(chongWuEquipItem) }))),
    },
    out: {
        // strengthen pet equipment: position
        258001: [vint],
        // appraise: uniqueId
        258003: [long],
        // refresh skill: uniqueId
        258004: [long],
        // refresh: uniqueId
        258006: [long],
        // ask pet equipment
        258007: [],
    },
});
export class ChongWuEquipModel extends messageModel(chongWuEquipGroup) {}
