/*
 * Adds up what a player pays during a round of 30 days and hands out the reward of each goal
 * reached, once per round. The sum and the goals taken are kept with the role, and `current`
 * starts them afresh when the round changes. All reading and writing goes through `current`, so no
 * handler works with the sums of an earlier round.
 */
import { dayNumber } from '../../game/activities/calendar';
import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { ACTIVITY, GOALS } from './content';

/** One round follows the other. */
const DAYS = 30;
const A_DAY = 86_400;

/**
 * Round -1 matches no real one, so the first use sets up the present round.
 */
const roundOf = kept('platformRecharge', () => ({ round: -1, yuan: 0, taken: [] as number[] }));

function current(server: GameServer, player: Player) {
    const own = roundOf(player.role);
    // Rounds follow the calendar and are the same for all players: day 95 is in round 3, which
    // began on day 90.
    const round = Math.floor(dayNumber(server.date) / DAYS);
    if (own.round !== round) Object.assign(own, { round, yuan: 0, taken: [] });
    return own;
}

function tell(server: GameServer, player: Player): void {
    const { yuan, taken } = current(server, player);
    // From 30 on the first day down to 1 on the last. Day 95 leaves 30 - 5 = 25, and counted from
    // today's midnight this gives the moment at which the next round begins.
    const daysLeft = DAYS - (dayNumber(server.date) % DAYS);
    // Works on a new Date, so the server's own is not moved. The result is in seconds, like A_DAY.
    const midnight = new Date(server.date).setHours(0, 0, 0, 0) / 1000;
    player.session.send(4253, {
        activityId: ACTIVITY,
        rechargeCount: yuan,
        time: midnight + daysLeft * A_DAY,
        pexaReward: GOALS.map(({ yuan: goal }) => ({ goal, rewardState: Number(taken.includes(goal)) })),
    });
}

export default feature({
    welcome: tell,
    due(server, player) {
        const { round, yuan, taken } = current(server, player);
        // The amount serves as id here, just as it does in `taken`.
        const reached = GOALS.flatMap(({ yuan: id, reward }) => (id <= yuan ? { id, reward } : []));
        return stepsDue(`round ${round}`, taken, reached, Number.POSITIVE_INFINITY);
    },
    newDay: tell, // it may be the first one of a round
    paid(server, player, _product, yuan) {
        // Going through `current` first puts a payment into the new round if it is the first thing
        // to happen there.
        current(server, player).yuan += yuan;
        tell(server, player);
    },
    requests: {
        4252({ server, player }, activity) {
            if (player?.session.understands(activity === ACTIVITY)) tell(server, player);
        },
        4254({ server, player }, activity, wanted) {
            // The client names a goal by its amount, not by its index.
            const goal = GOALS.find(({ yuan }) => yuan === wanted);
            if (!player?.session.understands(activity === ACTIVITY && goal !== undefined) || !goal) return;
            const own = current(server, player);
            if (own.yuan < wanted || own.taken.includes(wanted)) return player.session.refuse('无法领取');
            // Marked as taken only once the reward was given; if that fails, the player can ask
            // again.
            if (!server.activities.give(player, shares(goal.reward))) return;
            own.taken.push(wanted);
            tell(server, player);
        },
    },
});
