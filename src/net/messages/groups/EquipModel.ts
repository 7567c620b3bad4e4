import { bool, list, long, nothing, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { equipChange } from '../records/EquipChange';
import { wornEquip } from '../records/WornEquip';

const equipGroup = group({
    group: 13,
    in: {
        // worn equipment (assumed)
        13001: rec({ equipList: list(opt(wornEquip)), fightPower: vint }),
        // worn equipment changed (assumed)
        13005: rec({ equipChange: list(opt(equipChange)), fightPower: vint }),
        // show item tip (assumed)
        13015: rec({ itemId: vint }),
        // activation flag (assumed)
        13019: vint,
        // god equipment changed (assumed)
        13023: rec({ type: vint, equipChange: list(opt(equipChange)) }),
        // god equipment (assumed)
        13024: rec({ equipList: list(opt(wornEquip)) }),
        // stars (assumed)
        13026: rec({ type: vint, index: vint, itemStarBean: opt(rec({ lid: long, level: vint, lockStar: vint })) }),
        // stone hp mp (fields assumed)
        13030: rec({ hp: long, mp: long }),
        // refining level (assumed)
        13032: rec({ index: vint, lid: long, level: vint }),
        // artifacts changed (assumed)
        13037: rec({ equipChange: list(opt(equipChange)), fightPower: vint }),
        // artifacts (assumed)
        13038: rec({ equipList: list(opt(wornEquip)), fightPower: vint }),
        // soul gem (assumed)
        13043: rec({ type: vint, lid: long, gemId: vint }),
        // identified (assumed)
        13046: rec({
            type: vint,
            lid: long,
            identifyBean: list(opt(rec({ index: vint, attributeType: vint, attributeValue: long }))),
        }),
        // equipment done (assumed)
        13048: nothing,
        // strengthened (assumed)
        13050: rec({ index: vint, level: vint, blessing: vint, success: bool }),
        // strengthenings (assumed)
        13051: list(opt(rec({ index: vint, level: vint, blessing: vint }))),
        // weapon souls (fields assumed)
        13056: list(opt(rec({ index: vint, level: vint }))),
        // refined slots (assumed)
        13059: list(opt(rec({ type: vint, level: vint }))),
        // refining result (assumed)
        13060: vint,
        // king equipment (assumed)
        13062: list(opt(rec({ type: vint, subTypeInfo: list(string) }))),
        // divine stone (assumed)
        13073: rec({ type: vint, lid: long, tiTanGemId: vint }),
        // ring tempering (assumed)
        13076: list(opt(rec({ subType: vint, level: vint, rate: vint, result: vint }))),
        // chaos gem (assumed)
        13081: rec({ uniqueId: long, hunDunGemId: vint }),
        // spirit level (assumed)
        13083: rec({ equipId: long, chaoticPowerLevel: vint }),
    },
    out: {
        // take off: always 1, roleId, position (assumed)
        13003: [vint, long, vint],
        // ask linked item: uniqueId, position (assumed)
        13016: [long, vint],
        // wear: always 1, roleId, position, uniqueId (assumed)
        13017: [vint, long, vint, long],
        // attach soul: position, gemItemId
        13042: [vint, vint],
        // detach soul: uniqueId, source, index (assumed)
        13044: [long, vint, vint],
        // strengthen: position, substitutes, lock
        13049: [vint, bool, bool],
        // refine: position, count
        13057: [vint, vint],
        // ask refined slots
        13058: [],
        // raise king equipment: position, level
        13061: [vint, vint],
        // ask king equipment
        13063: [],
        // inlay divine stone: uniqueId, source, index, stoneItemId
        13072: [long, vint, vint, long],
        // remove divine stone: uniqueId, source, index (assumed)
        13074: [long, vint, vint],
        // temper ring: position (assumed)
        13075: [vint],
        // ask ring tempering
        13077: [],
        // take off special: position
        13078: [long],
        // inlay chaos gem: uniqueId, gemItemId, source, index
        13079: [long, vint, vint, vint],
        // remove chaos gem: uniqueId, source, index (assumed)
        13080: [long, vint, vint],
        // raise spirit level: uniqueId, position, source (assumed)
        13082: [long, vint, vint],
        // unused: first, second
        13087: [long, long],
        // unused: first, second, third
        13089: [long, vint, list(vint)],
        // wear special: position, uniqueId, always 1000
        13091: [vint, long, vint],
    },
});
export class EquipModel extends messageModel(equipGroup) {}
