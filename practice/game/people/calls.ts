import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';

/** Where somebody waits for others, and until when. */
interface Call {
    x: number;
    y: number;
    until: number;
}

/** After a minute nobody waits any more. */
const LASTS = 60_000;
/** How long a neighbour thinks. */
const THINKS = 3000;

/** What somebody has heard: map -> the last call to it. He may lose his line before he answers. */
const heard = new WeakMap<Role, Map<number, Call>>();

/** Asks others to come to where the player stands; answers whether there is anybody who could. */
export function call(server: GameServer, player: Player, others: readonly Player[], kind: 73022 | 73038): boolean {
    const { map, x, y } = player.role;
    const guests = others.filter(other => other !== player);
    if (server.world.fieldOf(player).run) player.session.refuse('此处无法召集');
    else if (!guests.length) player.session.refuse('没有可以召集的成员');
    else {
        for (const guest of guests) {
            const calls = heard.get(guest.role) ?? new Map<number, Call>();
            heard.set(guest.role, calls.set(map, { x, y, until: server.clock.now + LASTS }));
            guest.session.send(kind, { rid: player.lid, roleName: player.name, mapId: map, x, y });
            if (!guest.session.isPerson) server.clock.after(THINKS, () => follow(server, guest, map));
        }
        return true;
    }
    return false;
}

/** Takes a player where it was called; false: nobody waits for it on that map. */
export function follow({ world, clock }: GameServer, player: Player, map: number): boolean {
    const calls = heard.get(player.role);
    const to = calls?.get(map);
    if (!to || clock.now > to.until) return false;
    calls?.delete(map);
    if (player.hp <= 0) player.session.refuse('无法前往该地图');
    else world.moveTo(player, map, to.x, to.y);
    return true;
}
