import { bool, list, long, opt, rec, string, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { buffAdded } from '../records/BuffAdded';

const fightGroup = group({
    group: 69, // assumed for the requests
    in: {
        // cast (assumed)
        69002: rec({
            skillId: vint,
            attackerId: long,
            skillLevel: vint,
            targetId: long,
            x: vint,
            y: vint,
            dir: vint,
            hurtList: list(opt(rec({ id: long, plus: vint, effectValue: long, hurt: long }))),
            bufferList: list(opt(buffAdded)),
        }),
        // charge (fields assumed)
        69003: rec({
            attackerId: long,
            x: vint,
            y: vint,
            dir: vint,
            targets: list(opt(rec({ lid: long, x: vint, y: vint }))),
        }),
        // hit points (fields assumed)
        69004: rec({ lid: long, hp: long, maxHp: long, mp: long, maxMp: long }),
        // skill cooldown (fields assumed)
        69005: rec({ skillId: vint, endTime: long }),
        // death (fields assumed)
        69006: rec({ lid: long, killerId: long, killerName: string }),
        // resisted (fields assumed)
        69007: rec({ lid: long, attackerId: long }),
        // inner force (fields assumed)
        69009: rec({ lid: long, inner: long, innerMax: long }),
        // displaced (fields assumed)
        69013: rec({ lid: long, x: vint, y: vint }),
        // next skill (assumed)
        69015: vint,
        // shield (assumed)
        69016: rec({ targetId: long, shield: long }),
    },
    out: {
        // cast: skillId, targetId, x, y (assumed)
        69001: [vint, long, vint, vint],
        // auto fight: on (assumed)
        69014: [bool],
    },
});
export class FightModel extends messageModel(fightGroup) {}
