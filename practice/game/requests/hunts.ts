import { handlers } from '../handlers';

/** Daily tasks: what is dealt, another deal, and doing one at once. */
export const huntRequests = handlers({
    102006({ server, player }, type) {
        if (player) server.hunts.show(player, type);
    },
    102010({ server, player }, always, type) {
        if (player?.session.understands(always === 1)) server.hunts.dealAnew(player, type);
    },
    102011({ server, player }, id) {
        if (player) server.hunts.finish(player, id);
    },
});
