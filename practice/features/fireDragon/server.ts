import { payOf } from '../../../content/tables/instanceBoxes';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { RunKind } from '../../game/instances/RunKind';
import type { Role } from '../../game/Role';
import { shares } from '../../sample/items';
import { CAVE, FLOORS } from './content';

const PLACE = { x: 22, y: 22 };
const WAITING = 1;
/** Roles whose floor is cleared and its reward not taken. */
const waiting = new WeakMap<Role, number>();

function claim(player: Player, id = waiting.get(player.role)): void {
    if (!id || waiting.get(player.role) !== id) return;
    waiting.delete(player.role);
    player.session.server.instances.pay(player, shares(payOf(FLOORS[id - CAVE]?.box ?? 0)));
}

const floor = (at: number): RunKind => ({
    wavesFrom: PLACE,
    whyNot: ({ field }) => (at > 0 && field?.run?.id !== CAVE + at - 1 ? '请从第一层开始' : undefined),
    ended(run, player, hasWon) {
        if (!hasWon) return run.tellOutcome(player, hasWon);
        waiting.set(player.role, run.id);
        run.tellResult(player, 208003, { duplicateId: run.id, rewardState: WAITING });
    },
    left: player => claim(player), // who goes without a word, too
});

export default feature({
    runs: Object.fromEntries(FLOORS.map((_, at) => [CAVE + at, floor(at)])),
    requests: {
        208001({ server, player }) {
            const run = player && server.instances.of(player);
            const at = (run?.id ?? 0) - CAVE;
            if (!player || !run?.isOver || !FLOORS[at]) return;
            if (FLOORS[at + 1]) server.instances.enter(player, run.id + 1);
            else server.instances.leave(player);
        },
        208002({ player }, id) {
            if (player) claim(player, id);
        },
    },
});
