import { list, long, opt, rec, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const magicweaponGroup = group({
    group: 244,
    in: {
        // weapon forged
        244002: rec({ itemConfigId: vint, magicWeaponAttributeRate: vint, magicWeaponBuffId: vint }),
        // weapon slots
        244005: rec({
            configIdList: list(vint),
            weaponList: list(
                opt(rec({ slotConfigId: vint, itemConfigId: vint, magicWeaponRate: vint, magicWeaponBuffId: vint })),
            ),
        }),
    },
    out: {
        // forge weapon: configId
        244001: [vint],
        // unlock slot: slotConfigId
        244003: [vint],
        // ask weapon slots
        244004: [],
        // set weapons: weapons
        244005: [list(opt(rec({ weaponId: long, slotConfigId: vint })))],
        // take off weapons: slotConfigIds
        244006: [list(vint)],
    },
});
export class MagicweaponModel extends messageModel(magicweaponGroup) {}
