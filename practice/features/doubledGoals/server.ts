/*
 * Opens a second reward on the goals of two activities for roles that bought the pass. `doubles`
 * hands the goals already taken to the activities, whose `isDoubled` then settles what can be
 * claimed, both for the request and for `due`. Paying sets the flag, confirms it to the client and
 * reports both activities as changed.
 */
import { activityGoals } from '../../../content/tables/activities';
import { feature } from '../../game/feature';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { PRODUCT, TROOPS, WEEKEND } from './content';

/**
 * `taken` maps an activity to the goals whose second reward was claimed; the first rewards are not
 * noted here.
 */
const passOf = kept('doubledGoals', () => ({ isOpen: false, taken: {} as Record<number, number[]> }));
const DOUBLED = [TROOPS, WEEKEND];

export default feature({
    doubles({ role }, activity) {
        const { isOpen, taken } = passOf(role);
        return isOpen && DOUBLED.includes(activity) ? { taken: taken[activity] ?? [] } : undefined;
    },
    due: (server, player) =>
        server.activities.open(player, server).flatMap(activity =>
            (activityGoals[activity.id] ?? [])
                .filter(({ goal = 0 }) => server.activities.isDoubled(player, activity, goal))
                .map(({ goal, extraReward }) => ({
                    name: `doubled ${activity.id} ${goal}`,
                    rewards: shares(extraReward),
                })),
        ),
    owns: ({ role }, product) => product === PRODUCT && passOf(role).isOpen,
    paid(server, player, product) {
        if (product !== PRODUCT) return;
        // Set before `changed` is called, since `doubles` answers undefined until the flag is
        // true.
        passOf(player.role).isOpen = true;
        player.session.send(4238, { result: 1 });
        for (const id of DOUBLED) server.activities.changed(player, id);
    },
    requests: {
        4237({ player }) {
            player?.session.send(4238, { result: Number(passOf(player.role).isOpen) });
        },
        4232({ server, player }, id, _type, goal) {
            const activity = player && server.activities.open(player).find(one => one.id === id);
            const row = activityGoals[id]?.find(one => one.goal === goal);
            if (!player || !activity || !row) return;
            const pass = passOf(player.role);
            const taken = pass.taken[id] ?? [];
            if (!server.activities.isDoubled(player, activity, goal)) return player.session.refuse('尚未达成领取条件');
            // The goal is noted only after the gift went through, so a failed one stays open.
            if (!server.activities.give(player, shares(row.extraReward))) return;
            // Stores a new list, because `taken` may be the empty fallback, which does not belong
            // to the record.
            pass.taken[id] = [...taken, goal];
            server.activities.tellGoal(player, activity, goal);
        },
    },
});
