import { blank } from '#net/messages/codecs';
import {
    type DropBean,
    dropBean as dropCodec,
    type MonsterBean,
    monsterBean as monsterCodec,
    type NpcBean,
    npcBean as npcCodec,
    type PlayerBean,
    playerBean as playerCodec,
} from '#net/messages/groups/MapModel';
import { Long } from '#net/messages/Long';
import { type BagItem, bagItem as bagItemCodec } from '#net/messages/records/BagItem';
import { type WornEquip, wornEquip as wornCodec } from '#net/messages/records/WornEquip';
import type { Monster } from './field/Monster';
import type { Player } from './field/Player';
import type { Drop, Fighter, Gate, Npc, Tomb } from './field/things';
import type { Belonging } from './Role';
import { levelsOf } from './role/ascents';
import { guiltOf } from './role/guilt';
import { PLAIN, spiritOf } from './role/standing';
import { rules } from './rules';

/** How the world's things look on the wire. */

/** Positions whose piece everybody sees: weapon, clothes, headgear, shield and riding clothes. */
export const SEEN_POSITIONS: readonly number[] = [1, 5, 401, 402, 407];
/** The kind of look by which everybody sees the fighting spirit. */
const SPIRIT = 203;
const long = Long.createLongFromNumber;

export const bagItem = ({ lid, itemId, count, bound, cell, refined }: Belonging): BagItem => ({
    ...(blank(bagItemCodec) as BagItem),
    ...refined,
    lid: long(lid),
    itemId,
    count,
    bind: Number(bound),
    gridIndex: cell,
});

/** Pieces that lie in lists of their own. */
export const specialItem = ({ lid, itemId, count }: Belonging) => ({ uniqueId: long(lid), configId: itemId, count });
export const beastArt = ({ lid, itemId, count, piece }: Belonging) => ({
    uniqueId: long(lid),
    itemId,
    count,
    level: piece?.level ?? 1,
});
export const piece = (thing: Belonging) => ({
    ...specialItem(thing),
    level: thing.piece?.level ?? 0,
    birthChartLevel: thing.refined?.birthChartLevel ?? 0,
    data: thing.piece?.data ?? [],
});

export const wornEquip = (index: number, { lid, itemId, bound, refined }: Belonging): WornEquip => ({
    ...(blank(wornCodec) as WornEquip),
    ...refined,
    index,
    lid: long(lid),
    itemId,
    bind: Number(bound),
});

const buffs = ({ buffs }: Fighter) =>
    buffs.map(({ id, bid, endsAt }) => ({ cfgId: id, bid: long(bid), endTime: endsAt, param: '' }));

/** To which guild somebody belongs, and with whom it is allied. */
export function belonging({ role, session }: Player) {
    const { guilds, relations } = session.server;
    const guild = guilds.of(role);
    return {
        unionId: long(guild?.id ?? 0),
        unionName: guild?.name ?? '',
        unionPosition: guild ? guilds.postOf(role) : 0,
        juyiLevel: guild?.level ?? 0,
        allianceId: long(relations.allianceOf(guild)),
    };
}

export const playerBean = (player: Player): PlayerBean => ({
    ...(blank(playerCodec) as PlayerBean),
    ...belonging(player),
    lid: long(player.lid),
    rid: long(player.lid),
    name: player.name,
    sid: 1,
    group: player.side,
    zhenYing: player.side,
    groupId: long(player.teamId),
    sex: player.role.sex,
    career: player.role.career,
    level: player.role.level,
    x: player.x,
    y: player.y,
    dir: player.dir,
    hp: long(player.hp),
    maxHp: long(player.maxHp),
    inner: long(player.role.mp),
    innerMax: long(player.maxMp),
    attackSpeed: rules.attackSpeed,
    performerEquipBean: SEEN_POSITIONS.flatMap(equipIndex => {
        const thing = player.role.worn[equipIndex];
        return thing ? [{ equipIndex, itemId: thing.itemId }] : [];
    }),
    fashionList: Object.entries({ ...player.role.wornLooks, [SPIRIT]: spiritOf(player.role) }).map(
        ([kind, fashionId]) => ({ fashionType: Number(kind), fashionId }),
    ),
    punishmentNum: guiltOf(player.role),
    gzLevel: levelsOf(player.role, 'rank')[PLAIN] ?? 0,
    jingJieCfgId: levelsOf(player.role, 'realm')[PLAIN] ?? 0,
    performerBufferBean: buffs(player),
});

/** `side`: the one of whoever sees it. */
export const monsterBean = (monster: Monster, side: number): MonsterBean => ({
    ...(blank(monsterCodec) as MonsterBean),
    lid: long(monster.lid),
    mid: monster.breed.id,
    masterId: long(monster.master),
    group: Number(side > 0 && monster.side === side),
    x: monster.x,
    y: monster.y,
    dir: monster.dir,
    hp: long(monster.hp),
    maxHp: long(monster.maxHp),
    name: monster.name,
    ownerName: monster.owner?.name ?? '',
    createUnion: long(monster.guild),
    performerBufferBean: buffs(monster),
});

export const npcBean = (npc: Npc): NpcBean => ({
    ...(blank(npcCodec) as NpcBean),
    lid: long(npc.lid),
    nid: npc.npcId,
    mapNpcId: npc.mapNpcId,
    x: npc.x,
    y: npc.y,
    dir: 4,
    npcName: npc.name,
});

/** `startedAt`: the date at which the world's clock stood at 0. */
export const dropBean = (drop: Drop, startedAt: number): DropBean => ({
    ...(blank(dropCodec) as DropBean),
    lid: long(drop.lid),
    itemId: drop.itemId,
    count: drop.count,
    x: drop.x,
    y: drop.y,
    dropTime: Math.floor((startedAt + drop.fallenAt) / 1000),
    ownerProtectedTime: drop.ownedUntil - drop.fallenAt,
    ownerId: long(drop.ownerId),
    monsterId: drop.monsterId,
});

export const eventBean = (gate: Gate) => ({ eventId: gate.eventId, lid: long(gate.lid), x: gate.x, y: gate.y });

export const tombBean = ({ lid, monsterId, x, y, returnsAt }: Tomb) => ({
    mid: monsterId,
    lid: long(lid),
    x,
    y,
    nextReliveTime: returnsAt,
});
