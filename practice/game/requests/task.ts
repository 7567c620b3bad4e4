import { handlers } from '../handlers';

export const taskRequests = handlers({
    102002({ server, player }, id, times) {
        if (player && !server.hunts.claim(player, id, times)) server.tasks.handIn(player, id);
    },
    102004({ server, player }, id, to, taskId) {
        if (!player || player.hp <= 0) return;
        const place = server.tasks.placeOf(player, id, to, taskId);
        if (place) server.world.moveTo(player, place.map, place.x, place.y);
    },
    102008({ server, player }, id) {
        if (player && !server.hunts.accept(player, id)) server.tasks.accept(player, id);
    },
});
