import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';
import { tellDaily } from '../dailyPacks/daily';
import { COUNTED, products, STEPS } from './content';

/** Packs that were bought, and the milestones that were claimed. */
const boughtOf = kept('countedPacks', () => ({ count: 0, taken: [] as number[] }));

function tell(player: Player): void {
    const { role, session } = player;
    const { count, taken } = boughtOf(role);
    const nothing = { totalCount: 0, giftBean: [], tokenBean: [] };
    session.send(4114, { activityId: COUNTED, ...nothing, count, rewardList: taken });
    tellDaily(player);
}

export default feature({
    welcome: (_server, player) => tell(player),
    due(_server, { role }) {
        const { count, taken } = boughtOf(role);
        const steps = STEPS.map(([needs, item], at) => ({ id: at + 1, needs, reward: `${item}#1` }));
        return stepsDue(
            'counted pack',
            taken,
            steps.filter(({ needs }) => needs <= count),
        );
    },
    paid(_server, player, product) {
        if (!products.includes(product)) return;
        boughtOf(player.role).count++;
        tell(player);
    },
    requests: {
        4170({ server, player }, activityId, milestone) {
            const [count, itemId] = STEPS[milestone - 1] ?? [];
            if (!player || activityId !== COUNTED || !count || !itemId) return;
            const bought = boughtOf(player.role);
            if (bought.count < count) return player.session.refuse('尚未达成领取条件');
            if (bought.taken.includes(milestone)) return player.session.refuse('奖励已经领取');
            if (!server.activities.give(player, [{ itemId, count: 1 }])) return;
            bought.taken.push(milestone);
            tell(player);
        },
    },
});
