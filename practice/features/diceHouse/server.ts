/*
 * Moves a role along the ring, gives the prize of the cell it lands on and pays for laps. `roll`
 * works out the landing cell first, lets `draw` take the price and hand out the prize, and changes
 * the board only when that succeeded. The board is one record kept for each role; prices, claims,
 * `due` and the state sent to the client are all derived from it.
 */
import { ITEM } from '../../../content/tables/items/ids';
import { stepsDue } from '../../game/activities/due';
import { draw } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { CELLS, DIE, GOLDEN, HOUSE, laps, PRICES } from './content';

const [PLAIN, CHOSEN] = [1, 2];
const FACES = 6;
const State = { none: 0, ready: 1, taken: 2 } as const;

/**
 * `cell` is 0 until the first throw and 1 to 28 after it. `taken` holds the `index` of each lap
 * reward claimed.
 */
const boardOf = kept('diceHouse', () => ({ cell: 0, laps: 0, golden: 0, taken: [] as number[] }));

function tell({ role, session }: Player): void {
    const { cell: index, laps: count, golden: usedCount, taken } = boardOf(role);
    const stateOf = (lap: (typeof laps)[number]): number => {
        // Has to be asked first, as a claimed lap still meets its count.
        if (taken.includes(lap.index)) return State.taken;
        return count >= lap.counts ? State.ready : State.none;
    };
    const rewardInfo = laps.map(lap => ({ rewardIndex: lap.index, state: stateOf(lap) }));
    session.send(4177, { activityId: HOUSE, index, count, rewardInfo, usedCount });
}

/** A die, or what it costs by now. */
function costOf({ role, bag }: Player, kind: number) {
    const { laps: count, golden } = boardOf(role);
    // The plain die gets dearer by laps completed, the golden one by golden throws made. After 5
    // laps a plain die costs 10 + floor(5 / 2) * 5 = 20.
    const [die, used, { cost, every, more }] = kind === PLAIN ? [DIE, count, PRICES[0]] : [GOLDEN, golden, PRICES[1]];
    if (bag.total(die) > 0) return [{ itemId: die, count: 1 }];
    return [{ itemId: ITEM.lingfu, count: cost + Math.floor(used / every) * more }];
}

function roll(server: GameServer, player: Player, kind: number, chosen: number): void {
    const board = boardOf(player.role);
    const steps = kind === CHOSEN ? chosen : 1 + Math.floor(server.random() * FACES);
    // Shifts to a count from 0 for the remainder and back again, so the result is never 0: 4 steps
    // from cell 26 give 29 % 28 + 1 = 2.
    const cell = ((board.cell + steps - 1) % CELLS.length) + 1;
    const [itemId, count] = CELLS[cell - 1] ?? [0, 0];
    // With a single lot the draw has nothing left to choose; the throw has already settled the
    // prize.
    const lots = [{ itemId, count, weight: 1 }];
    if (!draw(server, player, { id: HOUSE, lots, isStored: true, cost: () => costOf(player, kind) }, 1)) return;
    // Needs the old cell, so it must come before `cell` is set. Landing on cell 28 itself does not
    // complete a lap yet; the next throw does.
    if (board.cell + steps > CELLS.length) board.laps++;
    if (kind === CHOSEN) board.golden++;
    board.cell = cell;
    tell(player);
}

export default feature({
    welcome: (_, player) => tell(player),
    due(_, { role }) {
        const { laps: done, taken } = boardOf(role);
        const reached = laps.filter(({ counts }) => counts <= done);
        return stepsDue(
            'laps',
            taken,
            reached.map(({ index: id, item: reward }) => ({ id, reward })),
        );
    },
    requests: {
        4179({ player }, id) {
            if (player && id === HOUSE) tell(player);
        },
        4176({ server, player }, id, kind, chosen) {
            // A golden throw must name a face from 1 to 6, a plain one must send 0.
            const isFace = kind === CHOSEN ? chosen >= 1 && chosen <= FACES : kind === PLAIN && chosen === 0;
            if (player?.session.understands(id === HOUSE && isFace)) roll(server, player, kind, chosen);
        },
        4178({ server, player }, id, index) {
            const lap = laps.find(one => one.index === index);
            if (!player?.session.understands(id === HOUSE && lap !== undefined) || !lap) return;
            const { laps: done, taken } = boardOf(player.role);
            if (done < lap.counts || taken.includes(index)) return player.session.refuse('尚未达成领取条件');
            // The claim is noted only after the gift went through, so a failed one can be asked
            // for again.
            if (!server.activities.give(player, shares(lap.item))) return;
            taken.push(index);
            tell(player);
        },
    },
});
