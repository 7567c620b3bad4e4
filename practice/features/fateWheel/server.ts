import { stepsDue } from '../../game/activities/due';
import { bookOf, claimStep, type DrawRule, draw, drawsDue } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { FATE, MOST, PRIZES, steps, YUAN } from './content';

const TIMES: readonly number[] = [1, 10];

const paidBy = kept('fateWheel', () => ({ yuan: 0 }));
/** The first draw is a gift. */
const earned = ({ role }: Player): number => Math.min(MOST, 1 + Math.floor(paidBy(role).yuan / YUAN));

const RULE: DrawRule = {
    id: FATE,
    lots: PRIZES,
    isStored: true,
    cost: () => [],
    earned: (_, player) => earned(player),
};

function tell(server: GameServer, player: Player): void {
    const { total, taken } = bookOf(server, player.role, FATE);
    player.session.send(263001, { totalCount: earned(player), usedCount: total, rewardList: taken });
}

export default feature({
    welcome: tell,
    due(server, player) {
        const { total, taken } = bookOf(server, player.role, FATE);
        const reached = steps.flatMap(({ id, times, item: reward }) => (times <= total ? { id, reward } : []));
        return [...drawsDue(server, player, RULE), ...stepsDue('fate', taken, reached)];
    },
    newDay: tell,
    paid(server, player, _product, yuan) {
        paidBy(player.role).yuan += yuan;
        tell(server, player);
    },
    requests: {
        263002({ server, player }, id, times) {
            if (!player?.session.understands(id === FATE && TIMES.includes(times))) return;
            const won = draw(server, player, RULE, times);
            if (!won) return;
            tell(server, player);
            player.session.send(
                263003,
                won.map(({ itemId, count }) => ({ itemId, count })),
            );
        },
        263004({ server, player }, id) {
            const step = steps.find(one => one.id === id);
            if (!player?.session.understands(Boolean(step)) || !step) return;
            const reward = { id, count: step.times, rewards: shares(step.item) };
            if (claimStep(server, player, FATE, reward)) tell(server, player);
        },
    },
});
