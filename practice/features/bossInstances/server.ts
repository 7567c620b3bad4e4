import { bossInstances, bossLists, DENS, waysToBosses } from '../../../content/tables/bosses';
import { feature } from '../../game/feature';
import type { RunKind } from '../../game/instances/RunKind';

const PER_DAY = 3;

/** Whoever enters meets the chief alone. */
function kindOf(id: number): RunKind | undefined {
    const row = Object.values(bossLists).find(({ duplicateid }) => duplicateid === id);
    const den = DENS.find(([map, monster]) => map === bossInstances[id]?.mapId && String(monster) === row?.showid);
    const { x = 0, y = 0 } = waysToBosses[row?.deliver ?? ''] ?? {};
    return (
        den && {
            perDay: PER_DAY,
            sides: [{ seats: 1, start: { x, y } }],
            // as his map says when it asks: in town, or for a price where one fell
            revival: { at: 'home' },
            // 1: he has fallen
            tell: (run, { session }) => session.send(71060, Number(run.foes.size === 0)),
            stands: [{ breed: den[1], at: { x: den[2], y: den[3] } }],
        }
    );
}

/** Instances in which a chief waits for one player. */
export default feature({
    runs: Object.fromEntries(
        Object.keys(bossInstances).flatMap(id => {
            const kind = kindOf(Number(id));
            return kind ? [[id, kind]] : [];
        }),
    ),
});
