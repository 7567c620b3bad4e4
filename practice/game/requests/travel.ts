import { distance } from '../field/Grid';
import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import type { Session } from '../Session';

/** Bears its rider to any cell, and is spent by it. */
const FLYING_SWALLOW = 24;
/** The teleport that clients ask for to leave a map. */
const WAY_OUT = 123140;
/** Cells that somebody may have gone since he came. */
const NEAR = 2;

/** Teleports, flights over the map, and which bosses are worth a trip. */
export const travelRequests = handlers({
    67079({ server, player }, mapId) {
        if (player) server.bosses.showMap(player, mapId);
    },
    72001({ server, player }, id) {
        if (!player || player.hp <= 0) return;
        if (id === WAY_OUT && server.instances.of(player)) return server.instances.leave(player);
        const goal = server.data.teleport(id);
        if (!goal) return player.session.refuse('无法传送');
        if (goal.level > player.role.level) return player.session.refuse(`需要达到${goal.level}级`);
        if (server.world.holds(player, goal.map)) return;
        if (!isThere(player, goal.map, goal) && !server.chargeAll(player, goal.price)) return;
        server.world.moveTo(player, goal.map, goal.x, goal.y);
    },
    72004(session, x, y, isPaid) {
        const { player } = session;
        if (!player || !session.understands(isPaid === 1 || (isPaid === 0 && player.freeFlights > 0))) return;
        if (!isPaid) player.freeFlights--;
        fly(session, player, player.role.map, x, y, isPaid);
    },
    72005(session, x, y, map) {
        if (session.player) fly(session, session.player, map, x, y);
    },
});

/** Whether the player has just come there: the second of two taps costs nothing. */
const isThere = ({ role }: Player, map: number, goal: { x: number; y: number }): boolean =>
    role.map === map && distance(role, goal) <= NEAR;

function fly({ server }: Session, player: Player, map: number, x: number, y: number, price = 1): void {
    const grid = server.mapData(map)?.grid;
    if (player.hp <= 0 || !grid) return;
    if (!grid.stands(x, y)) return player.session.refuse('无法到达该处');
    if (server.world.holds(player, map)) return;
    if (price && !isThere(player, map, { x, y }) && !server.charge(player, FLYING_SWALLOW, price)) return;
    server.world.moveTo(player, map, x, y);
}
