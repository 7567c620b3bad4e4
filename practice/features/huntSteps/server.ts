/*
 * Pays rewards for how many hunts a player has made, over all hunts and over those for generals.
 * The totals aren't stored here: each is summed from the draw books when needed, and only the
 * counts already paid are kept with the role. Totals and paid counts go out together, on entering,
 * on request and after a claim.
 */
import { stepsDue } from '../../game/activities/due';
import { bookOf } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { HUNTS } from '../hunts/content';
import { ALL_HUNTS, GENERALS, steps } from './content';

/** Activity -> the counts whose rewards were taken. */
const takenBy = kept('huntSteps', (): Record<number, number[]> => ({}));

const SHOWS_GENERALS = 102;
/**
 * ALL_HUNTS adds up every hunt; any other activity adds only those with showType 102. So 50 ring
 * hunts and 1 for generals give 51 and 1.
 */
const countOf = (server: GameServer, { role }: Player, activity: number): number =>
    HUNTS.filter(({ showType }) => activity === ALL_HUNTS || showType === SHOWS_GENERALS).reduce(
        (sum, { id }) => sum + bookOf(server, role, id).total,
        0,
    );

function tell(server: GameServer, player: Player, activityId: number): void {
    const params = (takenBy(player.role)[activityId] ?? []).map(times => `${activityId}#${times}`);
    player.session.send(4203, { activityId, times: countOf(server, player, activityId), params });
}

/** How far the player is with all rewards for hunts. */
export function tellSteps(server: GameServer, player: Player): void {
    for (const activity of [GENERALS, ALL_HUNTS]) tell(server, player, activity);
}

export default feature({
    welcome: tellSteps,
    due: (server, player) =>
        [GENERALS, ALL_HUNTS].flatMap(activity => {
            const count = countOf(server, player, activity);
            const own = steps.filter(({ actType, times }) => actType === activity && times <= count);
            // The list is made before it is passed on, so that stepsDue gets the kept one and not
            // a passing empty array.
            takenBy(player.role)[activity] ??= [];
            return stepsDue(
                `hunts ${activity}`,
                takenBy(player.role)[activity] ?? [],
                own.map(({ times: id, items: reward }) => ({ id, reward })),
            );
        }),
    requests: {
        4204({ server, player }, activityId) {
            if (player?.session.understands([GENERALS, ALL_HUNTS].includes(activityId)))
                tell(server, player, activityId);
        },
        4202({ server, player }, activityId, times) {
            // Both activities have a step at 50, so the count alone doesn't tell which is meant.
            const step = steps.find(one => one.actType === activityId && one.times === times);
            if (!player?.session.understands(step !== undefined) || !step) return;
            const taken = takenBy(player.role);
            if (countOf(server, player, activityId) < times) return player.session.refuse('尚未达成领取条件');
            if (taken[activityId]?.includes(times)) return player.session.refuse('奖励已经领取');
            // A reward that can't be given leaves the step open, as it is marked as taken only
            // after this.
            if (!server.activities.give(player, shares(step.items))) return;
            taken[activityId] = [...(taken[activityId] ?? []), times];
            tell(server, player, activityId);
        },
    },
});
