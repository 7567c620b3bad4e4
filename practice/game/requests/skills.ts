import { handlers } from '../handlers';

/** Awakenings and inscriptions. */
export const skillRequests = handlers({
    9008({ server, player }) {
        if (player) server.skillGrowth.tellAwakenings(player);
    },
    9010({ server, player }, skill, always) {
        if (player?.session.understands(always === 1)) server.skillGrowth.awaken(player, skill);
    },
    9011({ server, player }, type) {
        if (player) server.skillGrowth.inscribe(player, type);
    },
    9012({ server, player }) {
        if (player) server.skillGrowth.tellInscriptions(player);
    },
});
