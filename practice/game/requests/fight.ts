import { handlers } from '../handlers';

const AT_HOME = 1;

export const fightRequests = handlers({
    69001({ server, player }, skillId, targetId, x, y) {
        if (player) server.world.fights.cast(player, skillId, targetId.toNumber(), x, y);
    },
    67025({ server, player }, where) {
        if (player) server.world.fights.deaths.revive(player, where === AT_HOME);
    },
    67029({ server, player }, mode) {
        if (!player) return;
        player.fightMode = mode;
        server.world.send(player, 67126, mode);
    },
});
