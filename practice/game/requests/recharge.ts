import { handlers } from '../handlers';

/** What is paid with money, or with the coins that replace it. */
export const rechargeRequests = handlers({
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
