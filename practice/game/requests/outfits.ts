/*
 * Passes requests about outfit gems on to the role code. An outfit is named by position, source,
 * lid and kind together; the gems to fuse travel beside it as a separate argument, and the two
 * telling requests change nothing here.
 */
import { handlers } from '../handlers';
import { fuseGems, splitGems, tellOutfits, tellSuit } from '../role/outfits';

/** Gems in the outfits of war souls and of the zodiac. */
export const outfitRequests = handlers({
    247001({ server, player }, position, source, lid, gems, kind) {
        if (player) fuseGems(server, player, { position, source, lid: lid.toNumber(), kind }, gems);
    },
    247002({ server, player }, position, source, lid, kind) {
        if (player) splitGems(server, player, { position, source, lid: lid.toNumber(), kind });
    },
    247003({ server, player }, kind) {
        if (player) tellSuit(server, player, kind);
    },
    247006({ player }) {
        if (player) tellOutfits(player);
    },
});
