import { feature } from '../../game/feature';
import { distance } from '../../game/field/Grid';
import type { Run } from '../../game/instances/Run';
import { INN, TABLES } from './content';

const EVERY = 5;
/** Experience a turn, by the player's level, times what the table multiplies. */
const WORTH = 2;

/** Table -> who sits there: the first one who came near. */
const guests = new WeakMap<Run, Map<number, number>>();

function seat(run: Run): Map<number, number> {
    const taken = guests.get(run) ?? new Map<number, number>();
    guests.set(run, taken);
    for (const { id, pointX: x, pointY: y } of TABLES) {
        const near = run.people.filter(player => distance(player, { x, y }) <= 1);
        if (near.some(({ lid }) => lid === taken.get(id))) continue;
        if (near[0]) taken.set(id, near[0].lid);
        else taken.delete(id);
    }
    return taken;
}

export default feature({
    events: {
        [INN]: {
            whyNot: ({ role }) => (role.level < 4 ? '需要达到4级' : undefined),
            tell: (run, { session }) =>
                session.send(
                    71057,
                    [...seat(run)].map(([table, uid]) => `${table}#${uid}`),
                ),
            everySecond(run) {
                if (run.server.seconds % EVERY) return;
                const taken = seat(run);
                for (const player of run.people) {
                    const table = TABLES.find(({ id }) => taken.get(id) === player.lid);
                    run.server.growth.gain(player, WORTH * player.role.level * (table?.number ?? 1));
                }
            },
        },
    },
});
