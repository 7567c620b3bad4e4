/*
 * Passes workshop requests on to `server.crafts`, with lids turned from Long into numbers. Only
 * the raising of a spirit looks at the piece here first.
 */
import { handlers } from '../handlers';

const WORN = 0;

/** What workshops do with gear. */
export const craftRequests = handlers({
    31019({ server, player }, id, choice) {
        if (player) server.crafts.forge(player, id, choice);
    },
    13042({ server, player }, slot, soulId) {
        if (player) server.crafts.attachSoul(player, slot, soulId);
    },
    13044({ server, player }, lid, source, slot) {
        if (player) server.crafts.splitSoul(player, lid.toNumber(), source, slot);
    },
    13082({ server, player }, lid, slot, source) {
        // The client names both a place and a lid. Worn gear is looked up by slot, other sources
        // in the bag by lid, and the piece found must carry that very lid. An empty slot gives
        // undefined, which equals no number, so `raiseSpirit` isn't reached.
        const piece = player && (source === WORN ? player.role.worn[slot] : player.bag.find(lid.toNumber()));
        if (player?.session.understands(piece?.lid === lid.toNumber()))
            server.crafts.raiseSpirit(player, lid.toNumber());
    },
    116001({ server, player }, lid) {
        if (player) server.crafts.insure(player, lid.toNumber());
    },
    116003({ server, player }, lid) {
        if (player) server.crafts.giveUpInsurance(player, lid.toNumber());
    },
    275002({ server, player }) {
        if (player) server.crafts.tellInfusions(player);
    },
    275003({ server, player }, slot) {
        if (player) server.crafts.infuse(player, slot);
    },
});
