/*
 * Takes casts, revivals and the choice of fight mode from the client, and checks the last two
 * against the values known here before the world hears of them.
 */
import { handlers } from '../handlers';

const [AT_HOME, HERE] = [1, 2];
const FIGHT_MODES = [0, 1, 2, 3, 4, 7, 8];

export const fightRequests = handlers({
    69001({ server, player }, skillId, targetId, x, y) {
        if (player) server.world.fights.cast(player, skillId, targetId.toNumber(), x, y);
    },
    67025({ server, player }, where) {
        if (player?.session.understands(where === AT_HOME || where === HERE))
            server.world.fights.deaths.revive(player, where === AT_HOME);
    },
    67029({ server, player }, mode) {
        if (!player?.session.understands(FIGHT_MODES.includes(mode))) return;
        // Stored before it is sent, so the mode announced is already the player's own.
        player.fightMode = mode;
        server.world.send(player, 67126, mode);
    },
});
