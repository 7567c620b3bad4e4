import type { Field } from '../field/Field';
import { distance } from '../field/Grid';
import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import { directionOf, rules, stepTime } from '../rules';
import type { Session } from '../Session';

/** Steps of one cell and of two in a line. */
export const walkRequests = handlers({
    68001: (session, x, y) => step(session, x, y, 1),
    68002: (session, x, y) => step(session, x, y, 2),
});

function step({ server, player }: Session, x: number, y: number, mode: 1 | 2): void {
    if (!player) return;
    const { world } = server;
    const field = world.fieldOf(player);
    const isGranted =
        mayStep(player, world.now, x, y, mode) &&
        isWayFree(field, player, x, y, mode) &&
        !server.isFaulty('refuseStep');
    if (!isGranted) {
        world.send(player, 67104, { lid: player.lid, x: player.x, y: player.y, moveBack: 1 });
        return;
    }
    const [dx, dy] = [x - player.x, y - player.y];
    const speed = mode === 1 ? rules.walkSpeed : rules.runSpeed;
    player.nextStepAt = Math.max(player.nextStepAt, world.now) + stepTime(dx, dy, speed) * rules.stepGrace;
    player.dir = directionOf(dx, dy);
    field.place(player, x, y);
    field.tell(player, other => world.send(other, 67103, { lid: player.lid, x, y, mode }), player);
    const gate = field.gateAt(x, y);
    if (gate) world.moveTo(player, gate.to.map, gate.to.x, gate.to.y);
}

function mayStep(player: Player, now: number, x: number, y: number, mode: 1 | 2): boolean {
    const [dx, dy] = [Math.abs(x - player.x), Math.abs(y - player.y)];
    const isStraight = dx === dy || dx === 0 || dy === 0;
    const isInTime = now >= player.nextStepAt - rules.stepJitter;
    return player.hp > 0 && isInTime && distance(player, { x, y }) === mode && isStraight;
}

function isWayFree(field: Field, from: Player, x: number, y: number, mode: 1 | 2): boolean {
    const [dx, dy] = [Math.sign(x - from.x), Math.sign(y - from.y)];
    return field.isFree(x, y) && (mode === 1 || field.isFree(from.x + dx, from.y + dy));
}
