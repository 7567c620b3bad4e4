import { bool, list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { platformBadge } from '../records/PlatformBadge';

// Assumed: the order and types of the fields.
const entityBuff = rec({ cfgId: vint, bid: long, endTime: vint, param: string });
export type EntityBuff = Value<typeof entityBuff>;

// Assumed: the order and types of the fields.
export const playerBean = rec({
    lid: long,
    rid: long,
    masterId: long,
    name: string,
    sid: vint,
    sex: vint,
    career: vint,
    level: vint,
    x: vint,
    y: vint,
    dir: vint,
    hp: long,
    maxHp: long,
    inner: long,
    innerMax: long,
    shield: long,
    maxShield: long,
    mapOffset: vint,
    attackSpeed: vint,
    unionId: long,
    unionName: string,
    unionPosition: vint,
    allianceId: long,
    juyiLevel: vint,
    groupId: long,
    group: vint,
    zhenYing: vint,
    wing: vint,
    teQuan: vint,
    weiWangLevel: vint,
    jingJieCfgId: vint,
    gzLevel: vint,
    fenghao: vint,
    shenBingVipLevel: vint,
    punishmentNum: vint,
    gray: vint,
    assistState: vint,
    assistTargetId: long,
    spiType: vint,
    invisible: bool,
    isCollect: bool,
    canSearchCorpse: bool,
    foreverBuffer: list(vint),
    bean: opt(platformBadge),
    extraBean: opt(platformBadge),
    fashionList: list(opt(rec({ fashionType: vint, fashionId: vint }))),
    performerEquipBean: list(opt(rec({ equipIndex: vint, itemId: vint }))),
    performerBufferBean: list(opt(entityBuff)),
});
export type PlayerBean = Value<typeof playerBean>;

// Assumed: the order and types of the fields.
export const monsterBean = rec({
    lid: long,
    mid: vint,
    masterId: long,
    x: vint,
    y: vint,
    dir: vint,
    hp: long,
    maxHp: long,
    inner: long,
    innerMax: long,
    shield: long,
    maxShield: long,
    name: string,
    ownerName: string,
    createUnion: long,
    group: vint,
    model: vint,
    titleId: vint,
    nameColor: vint,
    maBiRate: vint,
    xialvguanghuan: vint,
    nextRecoverHpTime: vint,
    canSearchCorpse: bool,
    performerBufferBean: list(opt(entityBuff)),
});
export type MonsterBean = Value<typeof monsterBean>;

// Assumed: the order and types of the fields.
export const npcBean = rec({
    lid: long,
    nid: vint,
    mapNpcId: vint,
    x: vint,
    y: vint,
    dir: vint,
    npcName: string,
    unionName: string,
});
export type NpcBean = Value<typeof npcBean>;

// Assumed: the order and types of the fields.
export const dropBean = rec({
    lid: long,
    itemId: vint,
    count: vint,
    x: vint,
    y: vint,
    dropTime: vint,
    ownerProtectedTime: vint,
    ownerId: long,
    ownerUnionId: long,
    monsterId: vint,
    extraType: list(vint),
    extraValue: list(vint),
});
export type DropBean = Value<typeof dropBean>;

// Assumed: the order and types of the fields.
export const groundBuff = rec({ lid: long, bufferId: vint, x: vint, y: vint });
export type GroundBuff = Value<typeof groundBuff>;

const mapGroup = group({
    group: 67,
    in: {
        // enter map (fields assumed)
        67101: rec({ mapId: vint, x: vint, y: vint }),
        // view (assumed)
        67102: rec({
            exitIdList: list(long),
            addItems: list(opt(dropBean)),
            addNpcs: list(opt(npcBean)),
            addPlayers: list(opt(playerBean)),
            addheros: list(opt(monsterBean)),
            addMonsters: list(opt(monsterBean)),
            addPets: list(opt(monsterBean)),
            addEvents: list(opt(rec({ eventId: vint, lid: long, x: vint, y: vint }))),
            addBuffers: list(opt(groundBuff)),
        }),
        // move (assumed)
        67103: rec({ lid: long, x: vint, y: vint, mode: vint }),
        // position (assumed)
        67104: rec({ lid: long, x: vint, y: vint, moveBack: vint }),
        // revival (assumed)
        67105: rec({ lid: long, hp: long, inner: long, shield: long, x: vint, y: vint }),
        // statues (assumed)
        67106: list(opt(rec({ lid: long, nid: vint, unionName: string, roleName: string }))),
        // tomb (assumed)
        67107: rec({ mid: vint, lid: long, x: vint, y: vint, nextReliveTime: vint }),
        // pick state (assumed)
        67108: rec({ lid: long, canSearchCorpse: bool }),
        // ground buff (assumed)
        67109: groundBuff,
        // drops attracted (assumed)
        67110: list(long),
        // fashion (assumed)
        67111: rec({ lid: long, fashionType: vint, fashionId: vint }),
        // equipment (assumed)
        67112: rec({ lid: long, equip: opt(rec({ equipIndex: vint, itemId: vint })) }),
        // player sex (assumed)
        67113: rec({ rId: long, sex: vint }),
        // entity attributes (assumed)
        67114: rec({ lid: long, updateList: list(opt(rec({ updateType: vint, value: long }))) }),
        // realm badge (assumed)
        67115: rec({ addPlayers: list(opt(rec({ lid: long, jingJieCfgId: vint }))), lid: long, newValue: vint }),
        // official rank badge (assumed)
        67116: rec({ addPlayers: list(opt(rec({ lid: long, gzLevel: vint }))), lid: long, newValue: vint }),
        // prestige badge (assumed)
        67117: rec({ lid: long, weiWangLevel: vint }),
        // privilege aura (assumed)
        67118: rec({ lid: long, teQuan: vint }),
        // player camp (assumed)
        67119: rec({ lid: long, zhenYing: vint }),
        // player guild (assumed)
        67120: rec({ lid: long, unionId: long, position: vint, juyiLevel: vint, unionName: string }),
        // player alliance (assumed)
        67121: rec({ lid: long, allianceId: long, juyiLevel: vint, unionName: string }),
        // invisibility (assumed)
        67122: rec({ rid: long, invisible: bool }),
        // permanent buffs (assumed)
        67123: rec({ lid: long, bufferList: list(vint) }),
        // minion halo (assumed)
        67124: rec({ lid: long, xialvGuanghuan: vint }),
        // floating number (assumed)
        67125: rec({ targetId: long, param: long, piaozi: vint }),
        // fight mode (assumed)
        67126: vint,
        // own death (assumed)
        67127: rec({ killerName: string, dieCount: vint, autoReliveTime: vint, leftFreeReliveCount: vint }),
        // gathering (fields assumed)
        67128: rec({ lid: long, targetId: long, totalTime: vint }),
        // training room end (assumed)
        67129: vint,
        // map skill (assumed)
        67130: rec({ id: vint, level: vint }),
        // guild cart (assumed)
        67131: rec({ monster: opt(monsterBean), robUnionId: long }),
        // boss map state (assumed)
        67132: rec({ mapId: vint, monsterList: list(string), monsterTimeList: list(string) }),
    },
    out: {
        // revive: 1 at home, 2 on the spot for its price (value 2 assumed)
        67025: [vint],
        // change fight mode: mode (assumed)
        67029: [vint],
        // pick up: lid (assumed)
        67031: [long],
        // ask boss entity: lid (assumed)
        67035: [long],
        // gather: always 1, lid (assumed)
        67041: [vint, long],
        // dig
        67044: [],
        // drop item: lid, count (assumed)
        67046: [long, vint],
        // dig treasure
        67047: [],
        // pick up all: lids (assumed)
        67069: [list(long)],
        // ask boss map: mapId
        67079: [vint],
    },
});
export class MapModel extends messageModel(mapGroup) {}
