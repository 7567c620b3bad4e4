import { GOAL } from '../activities/Activities';
import { features } from '../features';
import { handlers } from '../handlers';

/** Groups of activities, and the rewards of their goals. */
export const activityRequests = handlers({
    4001({ server, player }, activityId, type, goal, always) {
        const known = server.data.activities.find(({ id }) => id === activityId)?.goals.find(one => one.goal === goal);
        if (!player?.session.understands(type === (known?.type ?? GOAL) && always === 1)) return;
        if (!features().some(one => one.claims?.(server, player, activityId, goal)))
            server.activities.claim(player, activityId, goal);
    },
    4003({ server, player }, group) {
        if (player) server.activities.showGroup(player, group);
    },
    4067({ server, player }, activityId) {
        if (player) server.funds.buy(player, activityId);
    },
    4233({ player }, activityId) {
        player?.session.send(4234, { activityId, time: player.role.activities.takenAt?.[activityId] ?? 0 });
    },
    39005({ server, player }, gift) {
        if (player) server.dailyGifts.claim(player, gift);
    },
    4151({ server, player }, gift) {
        if (player) server.onlineTime.claim(player, gift);
    },
    4152({ server, player }, activityId) {
        if (player) server.onlineTime.show(player, activityId);
    },
});
