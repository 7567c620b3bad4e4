import { list, long, nothing, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

// Assumed: the order and types of the fields.
const fieldBoss = rec({
    mapId: vint,
    hp: long,
    hpTotal: long,
    dieState: vint,
    reliveTime: vint,
    ownerName: string,
    num: vint,
    forgeryId: vint,
});
export type FieldBoss = Value<typeof fieldBoss>;

const playGroup = group({
    group: 73,
    in: {
        // field bosses (assumed)
        73010: rec({ mapType: vint, curNum: vint, maxNum: vint, restoreTime: vint, bosses: list(opt(fieldBoss)) }),
        // boss settings (fields assumed)
        73015: list(opt(rec({ mapId: vint, remind: vint, doubleReward: vint }))),
        // boss revived (assumed)
        73016: vint,
        // boss died (assumed)
        73019: vint,
        // challenge counts (fields assumed)
        73021: list(opt(rec({ mapType: vint, curNum: vint, maxNum: vint, restoreTime: vint }))),
        // guild summons (fields assumed)
        73022: rec({ rid: long, roleName: string, mapId: vint, x: vint, y: vint }),
        // boss hit points (assumed)
        73025: rec({ mapId: vint, hp: long, totalHp: long }),
        // ruins notice (assumed)
        73026: nothing,
        // team summons (fields assumed)
        73038: rec({ rid: long, roleName: string, mapId: vint, x: vint, y: vint }),
        // revive reminders (assumed)
        73046: list(vint),
        // boss reminder (fields assumed)
        73047: rec({ mapId: vint, monsterId: vint }),
    },
    out: {
        // enter map: mapId (assumed)
        73003: [vint],
        // ask field bosses: mapType (assumed)
        73009: [vint],
        // remind boss: mapId, on (assumed)
        73014: [vint, vint],
        // leave map
        73024: [],
        // double boss reward: mapId, on (assumed)
        73027: [vint, vint],
        // remind revival: bossType, on
        73045: [vint, vint],
        // call guild for help
        73048: [],
    },
});
export class PlayModel extends messageModel(playGroup) {}
