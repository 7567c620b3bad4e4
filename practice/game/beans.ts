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
import type { Monster } from './field/Monster';
import type { Player } from './field/Player';
import type { Drop, Gate, Npc } from './field/things';

/** How the world's things look on the wire. */

const WEAPON = 1;
const CLOTHES = 5;
const long = Long.createLongFromNumber;

export const playerBean = (player: Player): PlayerBean => ({
    ...(blank(playerCodec) as PlayerBean),
    lid: long(player.lid),
    rid: long(player.lid),
    name: player.name,
    sid: 1,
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
    performerEquipBean: [WEAPON, CLOTHES, 401].flatMap(equipIndex => {
        const thing = player.role.worn[equipIndex];
        return thing ? [{ equipIndex, itemId: thing.itemId }] : [];
    }),
});

export const monsterBean = (monster: Monster): MonsterBean => ({
    ...(blank(monsterCodec) as MonsterBean),
    lid: long(monster.lid),
    mid: monster.breed.id,
    x: monster.x,
    y: monster.y,
    dir: monster.dir,
    hp: long(monster.hp),
    maxHp: long(monster.maxHp),
    name: monster.name,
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
