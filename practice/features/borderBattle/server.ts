import { Long } from '#net/messages/Long';
import { MONSTER } from '../../../content/tables/monsters';
import { feature } from '../../game/feature';
import { EAST, WEST } from '../../game/instances/camps';
import type { Run } from '../../game/instances/Run';
import type { Seat } from '../../game/instances/Seat';
import { shares } from '../../sample/items';
import { BATTLE, BY_PLACE, BY_SCORE, prizes } from './content';

const BOSS_EVERY = 120;
/** Both camps stand ready for so many seconds before they fight. */
const READY = 10;
const MIDDLE = { x: 28, y: 20 };

/** All fighters, the best first. */
const ranked = ({ seats }: Run): Seat[] => [...seats.values()].sort((a, b) => b.points - a.points || b.kills - a.kills);

/** From so many in a row on everybody hears of it. */
const PRAISED = 3;
/** Whom somebody has felled since he fell himself. */
const inARow = new WeakMap<Seat, number>();

/** How many seconds are left until the next boss comes. */
const nextBoss = ({ server, startedAt }: Run): number => BOSS_EVERY - ((server.seconds - startedAt) % BOSS_EVERY);

export default feature({
    runs: {
        [BATTLE]: {
            sides: [
                { seats: 5, start: WEST, bots: true },
                { seats: 5, start: EAST, bots: true },
            ],
            points: { kill: 10, boss: 50 },
            waits: true,
            everySecond(run) {
                if (!run.hasBegun && run.server.seconds >= run.startedAt + READY) run.begin();
                if ((run.server.seconds - run.startedAt) % BOSS_EVERY === 0)
                    run.place({ breed: MONSTER.boss, at: MIDDLE });
            },
            fell(run, fallen, by) {
                const seat = run.seats.get(fallen.lid);
                if (!seat) return;
                inARow.delete(seat);
                if (!by) return;
                const killCount = (inARow.get(by) ?? 0) + 1;
                inARow.set(by, killCount);
                if (killCount < PRAISED) return;
                for (const { session } of run.people) session.send(79015, { killCount, name: by.name });
            },
            tell(run, { lid, side, session }) {
                const all = ranked(run);
                const own = run.seats.get(lid);
                if (!run.hasBegun) session.send(79010, Long.createLongFromNumber((run.startedAt + READY) * 1000));
                session.send(79011, side);
                session.send(
                    79004,
                    all.map(({ uid, name, points, kills }, at) => ({
                        rank: at + 1,
                        name,
                        score: points,
                        killCount: kills,
                        self: Number(uid === lid),
                    })),
                );
                session.send(79007, { rank: 1 + all.findIndex(({ uid }) => uid === lid), score: own?.points ?? 0 });
                session.send(79013, own?.kills ?? 0);
                session.send(79014, { bossref: nextBoss(run), buffref: Long.Zero });
            },
            ended(run, player) {
                const place = 1 + ranked(run).findIndex(({ uid }) => uid === player.lid);
                const score = run.seats.get(player.lid)?.points ?? 0;
                const rows = Object.values(prizes);
                const byScore = rows.filter(({ type, needPoints = 0 }) => type === BY_SCORE && needPoints <= score);
                const byPlace = rows.find(({ type, needPoints = 0 }) => type === BY_PLACE && needPoints >= place);
                run.server.instances.pay(player, [...shares(byScore.at(-1)?.reward), ...shares(byPlace?.reward)]);
                run.tellResult(player, 79012);
            },
        },
    },
});
