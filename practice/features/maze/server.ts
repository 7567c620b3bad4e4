import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import type { Monster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { Run } from '../../game/instances/Run';
import type { Seat } from '../../game/instances/Seat';
import { shares } from '../../sample/items';
import { COMFORT, MAZE, PRIZE, WAVES } from './content';

const [SEATS, PAUSE, OVER] = [6, 15, WAVES + 1];
const PLACE = { x: 22, y: 22 };
const EVERYBODY = 4;

/** One game: who carries the clue, and who has taken it. */
interface Hunt {
    /** The wave of which one carries the clue. */
    wave: number;
    carrier: Monster | null;
    holder: Seat | null;
    /** When the next wave comes, in seconds since 1970; 0: one is there. */
    nextAt: number;
}

const hunts = new WeakMap<Run, Hunt>();
function huntOf(run: Run): Hunt {
    const hunt = hunts.get(run) ?? { wave: 0, carrier: null, holder: null, nextAt: 0 };
    hunts.set(run, hunt);
    return hunt;
}

function tell(run: Run, { session }: Player): void {
    const { holder, nextAt } = huntOf(run);
    session.send(71064, {
        wave: run.isOver ? OVER : run.wave,
        nextWaveTime: nextAt,
        skillOwner: holder?.name ?? '',
        buffOwner: holder ? Long.createLongFromNumber(holder.uid) : Long.Zero,
    });
}

/** One of each wave carries the clue. */
function hideClue(run: Run, phantoms: readonly Monster[]): void {
    const hunt = huntOf(run);
    if (hunt.wave === run.wave || !phantoms.length) return;
    hunt.wave = run.wave;
    hunt.carrier = phantoms[Math.floor(run.server.random() * phantoms.length)] ?? null;
}

export default feature({
    runs: {
        [MAZE]: {
            sides: [{ seats: SEATS, bots: true }],
            isLawless: true,
            called: true,
            wavesFrom: PLACE,
            welcomes: () => true,
            leads: run => huntOf(run).holder?.player ?? PLACE,
            tell,
            everySecond(run) {
                for (const { player, isBot } of run.seats.values()) if (isBot && player) player.fightMode = EVERYBODY;
                const hunt = huntOf(run);
                if (run.foes.size) return hideClue(run, [...run.foes]);
                if (!hunt.nextAt) {
                    hunt.nextAt = run.server.seconds + PAUSE;
                    run.changed();
                }
                if (run.server.seconds < hunt.nextAt) return;
                hunt.nextAt = 0;
                run.begin();
            },
            fell(run, fallen, by) {
                const hunt = huntOf(run);
                if (fallen.kind === 'monster') {
                    hideClue(run, [fallen, ...run.foes]);
                    if (fallen === hunt.carrier) hunt.holder = by ?? hunt.holder;
                } else if (fallen === hunt.holder?.player) hunt.holder = by ?? null;
            },
            left(player) {
                const run = player.session.server.instances.of(player);
                if (run && huntOf(run).holder?.uid === player.lid) huntOf(run).holder = null;
            },
            ended(run, player) {
                run.server.instances.pay(player, shares(huntOf(run).holder?.uid === player.lid ? PRIZE : COMFORT));
                tell(run, player);
            },
        },
    },
    requests: {
        71063({ server, player }) {
            const run = player && server.instances.of(player);
            const holder = run && huntOf(run).holder?.player;
            if (!player || !run || !holder || holder === player || player.hp <= 0) return;
            server.world.moveTo(player, run.field.id, holder.x, holder.y);
        },
    },
});
