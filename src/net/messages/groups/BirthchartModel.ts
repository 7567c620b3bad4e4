import { list, long, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { equipItemBean } from '../records/EquipItemBean';

const birthchartGroup = group({
    group: 280,
    in: {
        // fate chart
        280002: rec({ rewardList: list(opt(rec({ key: vint, value: vint }))), eventList: list(vint), progress: vint }),
        // unused
        280004: list(opt(rec({ key: vint, value: vint }))),
        // fate compounded
        280010: rec({ configId: vint, rewardId: vint }),
        // fate equipment
        280011: list(opt(rec({ equipList: list(opt(equipItemBean)), index: vint }))),
        // fate equipment changed
        280013: rec({ index: vint, itemId: vint }),
        // fate strengthened
        280016: rec({ level: vint, itemId: vint }),
    },
    out: {
        // ask fate chart
        280001: [],
        // draw fate: kind
        280003: [vint],
        // confirm fate: always 5
        280005: [vint],
        // upgrade fate
        280006: [],
        // unused: first, second, third, fourth, fifth
        280007: [vint, vint, vint, vint, vint],
        // strengthen fate: position
        280008: [long],
        // compound fate: uniqueIds, configId
        280009: [list(long), vint],
        // ask fate equipment
        280012: [],
        // unused: first, second
        280014: [vint, long],
        // unused: value
        280015: [vint],
    },
});
export class BirthchartModel extends messageModel(birthchartGroup) {}
