/*
 * Receives group 111 only. 111001 carries a list of equipItemBean, while 111002 pairs each
 * equipIndex with an optional one, so an index can come without an item. Both end with fightPower.
 */
import { list, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { equipItemBean } from '../records/EquipItemBean';

const zhuxianequipGroup = group({
    group: 111,
    in: {
        // zhuxian equipment
        111001: rec({ equipList: list(opt(equipItemBean)), fightPower: vint }),
        // zhuxian equipment changed
        111002: rec({
            equipChange: list(opt(rec({ equipIndex: vint, changeEquip: opt(equipItemBean) }))),
            fightPower: vint,
        }),
    },
    out: {},
});
export class ZhuxianequipModel extends messageModel(zhuxianequipGroup) {}
