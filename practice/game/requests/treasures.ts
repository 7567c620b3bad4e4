import { handlers } from '../handlers';
import { digUp } from '../role/treasure';

/** Digging for what treasure maps promise, and the mystery store. */
export const treasureRequests = handlers({
    106005({ server, player }, id) {
        if (player) server.mystery.buy(player, id);
    },
    106006({ server, player }) {
        if (player) server.mystery.show(player);
    },
    67047({ server, player }) {
        if (player) digUp(server, player);
    },
});
