/*
 * Trades hammers, earned by paying, for draws that break eggs. A role's record keeps the yuan paid
 * and the broken places, while the draw book keeps what was won. Both lists are matched by
 * position, so each successful draw must add exactly one place, in the same order.
 */
import { bookOf, type DrawRule, draw, drawsDue } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { COUNT, EGGS, PRIZES, SUMS } from './content';

/** `smashed`: the places of the broken eggs, in the order of what they held. */
const eggsOf = kept('goldenEggs', () => ({ yuan: 0, smashed: [] as number[] }));
/**
 * The first hammer is free: 40 yuan reach 6 and 30, so 1 + 2 = 3.
 */
const earned = ({ role }: Player): number => 1 + SUMS.filter(sum => sum <= eggsOf(role).yuan).length;

const ruleOf = (player: Player): DrawRule => ({
    id: EGGS,
    lots: PRIZES,
    isOnce: true,
    reason: REASON.plain,
    // A draw takes nothing from the bag; earned sets the limit instead.
    cost: () => [],
    earned: () => earned(player),
});

function tell(server: GameServer, player: Player): void {
    const { yuan, smashed } = eggsOf(player.role);
    const { won } = bookOf(server, player.role, EGGS);
    player.session.send(4247, {
        activityId: EGGS,
        count: earned(player) - smashed.length,
        rechargeCount: yuan,
        zaJinDanRewardBean: smashed.map((index, at) => {
            const prize = PRIZES[won[at] ?? 0];
            return { index, reward: prize ? [{ itemId: prize.itemId, itemCount: prize.count }] : [] };
        }),
    });
}

export default feature({
    welcome: tell,
    due: (server, player) => drawsDue(server, player, ruleOf(player)),
    paid(server, player, _product, yuan) {
        eggsOf(player.role).yuan += yuan;
        tell(server, player);
    },
    requests: {
        4245({ server, player }, id) {
            if (player && id === EGGS) tell(server, player);
        },
        4246({ server, player }, id, row, place) {
            if (!player?.session.understands(id === EGGS && row > 0 && row <= COUNT && place < COUNT)) return;
            const { smashed } = eggsOf(player.role);
            // A broken place must not be drawn again, or it would cost a second hammer.
            if (smashed.includes(place)) return tell(server, player);
            // A refused draw adds no place, which keeps smashed in step with won.
            if (draw(server, player, ruleOf(player), 1)) smashed.push(place);
            tell(server, player); // also after a refusal: the client shows a broken egg by then
        },
    },
});
