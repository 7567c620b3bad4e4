import { handlers } from '../handlers';
import { REASON } from '../role/Bag';

/** Whether the gift for players of phones can be taken. */
export const PHONE_GIFT = { ready: 1, taken: 2 } as const;

/** What is paid with money, or with the coins that replace it, and what the operator gives. */
export const rechargeRequests = handlers({
    1020({ server, player }) {
        if (!player || player.role.hasPhoneGift) return;
        const gift = server.data.phoneGift;
        if (!player.bag.takes(gift, true)) return player.session.refuse('背包空间不足');
        for (const { itemId, count } of gift) player.bag.give(itemId, count, true);
        player.role.hasPhoneGift = true;
        server.bagChanged(player, REASON.plain);
        player.session.send(1021, PHONE_GIFT.taken);
    },
    39001({ server, player }) {
        if (player) server.payments.tell(player);
    },
    39104({ server, player }, id) {
        if (player) server.payments.payWithCoins(player, id);
    },
    44009({ server, player }, id) {
        if (player) server.payments.order(player, id);
    },
});
