import type { Effect, ItemData } from '../data';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from './Bag';

/** Cells from which a spot can be dug. */
const REACH = 10;

type Dig = Extract<Effect, { does: 'dig' }>;

/** Tells where a treasure map leads; it is used up by the dig, and leads to the same spot until then. */
export function showSpot(server: GameServer, { role, session }: Player, itemId: number, { spots }: Dig): void {
    role.treasure ??= chooseSpot(server, itemId, spots);
    if (role.treasure) session.send(106002, role.treasure);
}

function chooseSpot(server: GameServer, itemId: number, spots: Dig['spots']): Player['role']['treasure'] {
    const spot = pick(server, spots);
    const grid = spot && server.mapData(server.data.teleport(spot.deliverId)?.map ?? 0)?.grid;
    return grid && { itemId, deliverId: spot.deliverId, ...grid.nearest(spot.x, spot.y, () => false) };
}

/** Hands over what lies buried, to whoever stands there with the map. */
export function digUp(server: GameServer, player: Player): void {
    const { role, bag, session } = player;
    const { treasure } = role;
    const map: ItemData | undefined = treasure && server.data.item(treasure.itemId);
    if (!treasure || map?.effect?.does !== 'dig' || player.hp <= 0) return;
    const distance = Math.max(Math.abs(role.x - treasure.x), Math.abs(role.y - treasure.y));
    if (role.map !== server.data.teleport(treasure.deliverId)?.map || distance > REACH)
        return session.refuse('不在挖宝范围内');
    const found = map.effect.groups.flatMap(group => pick(server, group) ?? []);
    if (!bag.takes(found, true)) return session.refuse('背包空间不足');
    if (!bag.pay(map.id, 1)) return session.refuse('道具不足');
    role.treasure = undefined;
    for (const { itemId, count } of found) bag.give(itemId, count, true);
    server.bagChanged(player, REASON.plain);
    session.send(106003, found);
    server.tasks.count(player, 'use', map.id, 1);
}

const pick = <T>({ random }: GameServer, from: readonly T[]): T | undefined => from[Math.floor(random() * from.length)];
