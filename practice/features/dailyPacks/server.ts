/*
 * Connects the daily packs to the game's events: payments are recorded, claims are passed on, and
 * each new day empties the purchases while the count of days stays.
 */
import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import { DAILY, DAYS, steps } from './content';
import { buyDaily, claimDaily, stateOf, tellDaily } from './daily';

export default feature({
    welcome: (_server, player) => tellDaily(player),
    paid(server, player, product) {
        buyDaily(server, player, product);
        // Sent after any payment, not only for a pack, because records of other activities would
        // otherwise empty this one.
        tellDaily(player);
    },
    claims(server, player, activity, days) {
        // False leaves the claim to others; once the activity matches, the answer is true even if
        // the claim is refused.
        if (activity !== DAILY) return false;
        claimDaily(server, player, days);
        return true;
    },
    due(_server, { role }) {
        const { days, taken } = stateOf(role);
        const reached = steps.flatMap(({ days: id, reward }) => (id <= days ? { id, reward } : []));
        return stepsDue('days of packs', taken, reached, DAYS);
    },
    newDay(_server, player) {
        stateOf(player.role).today = [];
        tellDaily(player);
    },
});
