/*
 * Trades goods by the offers table and keeps for each role how often an offer was taken. The
 * client gets the whole list of counts on entering and again after each trade.
 */
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { offers } from './content';

/** Offer -> how often it was taken. */
const countsOf = kept('exchanges', (): Record<number, number> => ({}));

function tell({ role, session }: Player): void {
    const beanList = Object.keys(offers).map(id => ({
        cfgId: Number(id),
        changeCount: countsOf(role)[Number(id)] ?? 0,
    }));
    session.send(4126, { beanList });
}

export default feature({
    welcome: (_server, player) => tell(player),
    requests: {
        4127({ server, player }, id) {
            const offer = offers[id];
            if (!player?.session.understands(offer !== undefined) || !offer) return;
            const counts = countsOf(player.role);
            const count = counts[id] ?? 0;
            // With a limit of 1, the first trade finds 0 and passes, and the second finds 1 and is
            // refused.
            if (count >= (offer.limit ?? 0)) return player.session.refuse('兑换次数已用完');
            const reward = shares(offer.reward);
            if (!player.bag.takes(reward, true)) return player.session.refuse('背包空间不足');
            // The charge comes last of the checks, so a refusal for the limit or for lack of room
            // costs nothing.
            if (!server.chargeAll(player, shares(offer.costid))) return;
            for (const share of reward) player.bag.give(share.itemId, share.count, true);
            counts[id] = count + 1;
            server.bagChanged(player, REASON.plain);
            tell(player);
        },
    },
});
