/*
 * Reports the day's recharged sum as progress for the gifts and lets the player choose one thing
 * for each threshold the sum has passed. The count of choices made is the only state kept here; it
 * doubles as the index of the next threshold and goes back to 0 on a new day.
 */
import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { CHOICE, choices, DAYS, oneGift, steps } from './content';

const CENTS = 100;
const gifts = Object.keys(oneGift).map(Number);

/** Things that were chosen today. */
const chosenOf = kept('todayChoices', () => ({ count: 0 }));

function today({ date }: GameServer, { role: { paid } }: Player): number {
    // The stored sums may date from an earlier day and then count as 0.
    return paid?.day === dayNumber(date) ? CENTS * (paid.today + paid.coinsToday) : 0;
}

const tell = ({ role, session }: Player): void => session.send(4205, chosenOf(role).count);

export default feature({
    welcome: (_server, player) => tell(player),
    progress: (server, player, activity) => (gifts.includes(activity) ? today(server, player) : undefined),
    paid: (server, player) => server.activities.changed(player, gifts[0] ?? 0),
    /** Whoever has not chosen gets the first one. */
    due(server, player) {
        const [[itemId, count]] = choices;
        const { count: chosen } = chosenOf(player.role);
        // The first `chosen` thresholds are used up. With 6000 cents and one choice made, only
        // 3000 is left over; 9800 is not reached.
        const reached = steps.filter((step, at) => at >= chosen && step <= today(server, player));
        return reached.map(step => ({ name: `choice ${step}`, rewards: [{ itemId, count }], until: DAYS }));
    },
    newDay(_server, player) {
        // Without this a gift claimed once would stay claimed on the following days.
        for (const id of gifts) delete player.role.activities.taken[id];
        chosenOf(player.role).count = 0;
        tell(player);
    },
    requests: {
        4206({ server, player }, activity, id) {
            const [itemId, count] = choices[id - 1] ?? [];
            if (!player?.session.understands(activity === CHOICE && itemId !== undefined) || !itemId || !count) return;
            const chosen = chosenOf(player.role);
            // After the last threshold there is no next sum, and infinity makes the request fail.
            if (today(server, player) < (steps[chosen.count] ?? Number.POSITIVE_INFINITY))
                return player.session.refuse('当前不能领取');
            if (!server.activities.give(player, [{ itemId, count }])) return;
            // Counts only after the thing was given, so a failed attempt costs no choice.
            chosen.count++;
            tell(player);
        },
    },
});
