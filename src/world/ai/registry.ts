import type { Dict } from '#core/Dict';
import { emIns } from '#core/late';
import type { DropEntity } from '../entities/DropEntity';
import type { Entity } from '../entities/Entity';
import type { Minion } from '../entities/Minion';
import type { Monster } from '../entities/Monster';
import type { Npc } from '../entities/Npc';
import type { GameObject } from '../entities/objects/GameObject';
import type { Player } from '../entities/Player';

/** Who is on the map, by their own classes: lower folders know the registry by its contract only. */
export const registry = {
    get own(): Player | undefined {
        return emIns.firstPlayer as Player | undefined;
    },
    find: (uid: string | null | undefined): Entity | undefined =>
        uid ? (emIns.getEntity(uid) as Entity | undefined) : undefined,
    /** Makes the entity of a record and files it. */
    create: (object: GameObject): Entity | undefined =>
        emIns.createEntity(object.type, object.id, object) as Entity | undefined,
    players: () => emIns.getAllPlayer() as Dict<Player>,
    monsters: () => emIns.getAllMonster() as Dict<Monster>,
    minions: () => emIns.getAllMinion() as Dict<Minion>,
    npcs: () => emIns.getAllNpc() as Dict<Npc>,
    drops: () => emIns.getAllDrop() as Dict<DropEntity>,
};
