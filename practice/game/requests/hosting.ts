/*
 * Passes requests about earnings from hosting on to `server.hosting`; a claim counts as doubled
 * only if the client sends exactly 1, and as a plain one otherwise.
 */
import { handlers } from '../handlers';

/** What roles earn while nobody plays them. */
export const hostingRequests = handlers({
    260001({ server, player }) {
        if (player) server.hosting.tell(player);
    },
    260003({ server, player }, doubled) {
        if (player) server.hosting.claim(player, doubled === 1);
    },
    260005({ server, player }) {
        if (player) server.hosting.claimErrands(player);
    },
    260006({ server, player }) {
        if (player) server.hosting.extend(player);
    },
});
