/*
 * Counts, for each activity, the days on which the recharged sum reached its goal, and offers that
 * count as progress.
 */
import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import { kept } from '../../game/role/kept';
import { daySums } from './content';

const CENTS = 100;

/** Activity -> days on which enough was recharged, and the last of them. */
const daysOf = kept<Record<number, { count: number; last: number }>>('daySums', () => ({}));

export default feature({
    progress: (_server, { role }, activity) => (activity in daySums ? (daysOf(role)[activity]?.count ?? 0) : undefined),
    paid(server, player) {
        const { paid } = player.role;
        const today = dayNumber(server.date);
        // Goals are in cents, so 6 yuan become 600; a record of another day counts as 0.
        const cents = paid?.day === today ? CENTS * (paid.today + paid.coinsToday) : 0;
        const days = daysOf(player.role);
        const reached = Object.keys(daySums)
            .map(Number)
            .filter(id => cents >= (daySums[id] ?? 0) && days[id]?.last !== today);
        // Days need not follow one another; a gap does not reset the count.
        for (const id of reached) days[id] = { count: (days[id]?.count ?? 0) + 1, last: today };
        if (!reached[0]) return;
        server.activities.changed(player, reached[0]); // tells of the whole group
    },
});
