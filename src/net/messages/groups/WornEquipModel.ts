/*
 * Receives group 50 only: 50019 as a list of wornEquip records, and 50017 as a list of changes
 * that pair an equipIndex with an optional wornEquip.
 */
import { list, opt } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { equipChange } from '../records/EquipChange';
import { wornEquip } from '../records/WornEquip';

const wornEquipGroup = group({
    group: 50,
    in: {
        // equipment changed (assumed)
        50017: list(opt(equipChange)),
        // equipment (assumed)
        50019: list(opt(wornEquip)),
    },
    out: {},
});
export class WornEquipModel extends messageModel(wornEquipGroup) {}
