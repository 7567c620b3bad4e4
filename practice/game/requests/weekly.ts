import { handlers } from '../handlers';

/** The board of weekly tasks and its rewards. */
export const weeklyRequests = handlers({
    288001({ server, player }) {
        if (player) server.weekly.show(player);
    },
    288002({ server, player }, type, id) {
        if (player) server.weekly.claim(player, type, id);
    },
});
