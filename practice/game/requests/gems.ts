import { handlers } from '../handlers';
import { inlayGem, splitGem } from '../role/chaosGems';

/** Gems that are set into gear. */
export const gemRequests = handlers({
    13079({ server, player }, lid, gemId, source, slot) {
        if (player) inlayGem(server, player, lid.toNumber(), gemId, source, slot);
    },
    13080({ server, player }, lid, source, slot) {
        if (player) splitGem(server, player, lid.toNumber(), source, slot);
    },
});
