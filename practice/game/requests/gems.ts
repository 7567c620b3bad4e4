/*
 * Passes the setting and splitting of stones and gems on to the role code. Stones get the piece as
 * one object of lid, source and slot; gems get the same three as separate arguments, in an order
 * that differs from the message.
 */
import { handlers } from '../handlers';
import { inlayGem, splitGem } from '../role/chaosGems';
import { setStone, splitStone } from '../role/divineStones';

/** Gems that are set into gear. */
export const gemRequests = handlers({
    13072({ server, player }, lid, source, slot, stone) {
        if (player) setStone(server, player, { lid: lid.toNumber(), source, slot }, stone.toNumber());
    },
    13074({ server, player }, lid, source, slot) {
        if (player) splitStone(server, player, { lid: lid.toNumber(), source, slot });
    },
    13079({ server, player }, lid, gemId, source, slot) {
        if (player) inlayGem(server, player, lid.toNumber(), gemId, source, slot);
    },
    13080({ server, player }, lid, source, slot) {
        if (player) splitGem(server, player, lid.toNumber(), source, slot);
    },
});
