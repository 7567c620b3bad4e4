import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { gifts, RECHARGE_GROUP, THREE_DAYS } from './content';

/** Cents that begin the three days. */
const NEEDED = 600;

/** `since`: when enough was recharged, 0 before that. */
const stateOf = kept('threeDays', () => ({ recharged: 0, since: 0, taken: [] as number[] }));

function tell({ role, session }: Player): void {
    const { recharged, since, taken } = stateOf(role);
    const cfgId = since ? Math.min(taken.length + 1, gifts.length) : 0;
    session.send(4195, {
        activityId: THREE_DAYS,
        rewardList: taken,
        rechargeTime: since,
        cfgId,
        rechargeCount: recharged,
    });
}

export default feature({
    welcome(server, player) {
        tell(player);
        server.activities.showGroup(player, RECHARGE_GROUP);
    },
    paid(server, player, _product, yuan) {
        const state = stateOf(player.role);
        state.recharged += 100 * yuan;
        if (!state.since && state.recharged >= NEEDED) state.since = server.date;
        tell(player);
    },
    requests: {
        4196({ server, player }, activity, id) {
            const gift = gifts.find(one => one.id === id);
            if (!player?.session.understands(activity === THREE_DAYS && gift !== undefined) || !gift) return;
            const { since, taken } = stateOf(player.role);
            const day = since && dayNumber(server.date) - dayNumber(since) + 1;
            if (taken.length !== id - 1 || day < gift.day) return player.session.refuse('当前不能领取');
            const reward = shares(gift.reward);
            if (!player.bag.takes(reward, true)) return player.session.refuse('背包空间不足');
            for (const { itemId, count } of reward) player.bag.give(itemId, count, true);
            taken.push(id);
            server.bagChanged(player, REASON.plain);
            tell(player);
        },
    },
});
