/*
 * Passes what a player says, and the places they announce, on to `server.chat`, turning Long ids
 * into plain numbers; sessions without a player are ignored.
 */
import { handlers } from '../handlers';

export const chatRequests = handlers({
    6003({ server, player }, to, channel, text, things, positions) {
        if (!player) return;
        const lids = things.map(lid => lid.toNumber());
        server.chat.say(player, to.toNumber(), channel, text, lids, positions);
    },
    6011({ server, player }, announcement, channel, to) {
        if (player) server.chat.tellPlace(player, announcement, channel, to.toNumber());
    },
});
