import { bookOf, type DrawRule, draw, drawsDue } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { CARDS, LOTS, SUMS } from './content';

const [NONE, CENTS] = [-1, 100];

/** `cards`: the places that were turned over, in the order of what they held. */
const stateOf = kept('flipCards', () => ({ paid: 0, cards: [] as number[] }));
const earned = ({ role }: Player): number => 1 + SUMS.filter(sum => sum <= stateOf(role).paid).length;

const RULE: DrawRule = {
    id: CARDS,
    lots: LOTS,
    isOnce: true,
    cost: () => [],
    earned: (_, player) => earned(player),
};

function tellChances(server: GameServer, player: Player): void {
    const { total } = bookOf(server, player.role, CARDS);
    const { paid } = stateOf(player.role);
    const next = SUMS.find(sum => sum > paid);
    player.session.send(4087, {
        activityId: CARDS,
        thisIndex: NONE,
        alreadyExtractIndex: [],
        roundTimes: total,
        totalRound: 0,
        canDrawCount: Math.max(0, earned(player) - total),
        extraRechargeCount: next ? Math.round((next - paid) * CENTS) : 0,
        reward: [],
        preReward: [],
        beans: [],
    });
}

export default feature({
    welcome(server, player) {
        const { won } = bookOf(server, player.role, CARDS);
        const { cards } = stateOf(player.role);
        const FanPaiInfoBean = won.map((rewardIndex, at) => ({ index: cards[at] ?? 0, rewardIndex }));
        player.session.send(4169, { activityId: CARDS, FanPaiInfoBean });
        tellChances(server, player);
    },
    due: (server, player) => drawsDue(server, player, RULE),
    paid(server, player, _product, yuan) {
        stateOf(player.role).paid += yuan;
        tellChances(server, player);
    },
    requests: {
        4168({ server, player }, activityId, index) {
            if (!player?.session.understands(activityId === CARDS && index in LOTS)) return;
            const { cards } = stateOf(player.role);
            if (cards.includes(index)) return player.session.refuse('这张牌已经翻开');
            const [won] = draw(server, player, RULE, 1) ?? [];
            if (!won) return;
            cards.push(index);
            player.session.send(4175, {
                activityId: CARDS,
                FanPaiInfoBean: { index, rewardIndex: LOTS.indexOf(won) },
            });
            tellChances(server, player);
        },
    },
});
