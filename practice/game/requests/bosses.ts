import { handlers } from '../handlers';
import { follow } from '../people/calls';

/** Lists of bosses, their maps and instances, and bounties. */
export const bossRequests = handlers({
    30017({ server, player }, group) {
        if (player) server.bosses.allowances.buy(player, group);
    },
    30018({ server, player }) {
        if (player) server.bosses.allowances.show(player);
    },
    30021(session) {
        session.send(30022, []);
    },
    71002({ server, player }, id) {
        if (player) server.instances.enter(player, id);
    },
    71003({ server, player }) {
        if (player) server.instances.leave(player);
    },
    71044({ server, player }, id) {
        if (player) server.instances.tellEntries(player, id);
    },
    73003({ server, player }, mapId) {
        if (!player || follow(server, player, mapId) || server.instances.visit(player, mapId)) return;
        server.bosses.maps.enter(player, mapId);
    },
    73009({ server, player }, mapType) {
        if (player) server.bosses.maps.show(player, mapType);
    },
    73014({ server, player }, mapId, isOn) {
        if (player) server.bosses.maps.set(player, 'reminded', mapId, isOn === 1);
    },
    73024({ server, player }) {
        if (player && server.instances.of(player)) server.instances.leave(player);
        else if (player) server.bosses.maps.leave(player);
    },
    73027({ server, player }, mapId, isOn) {
        if (player) server.bosses.maps.set(player, 'doubled', mapId, isOn === 1);
    },
    73045({ server, player }, row, isOn) {
        if (player) server.bosses.announce(player, row, isOn === 1);
    },
    290001({ server, player }) {
        if (player) server.challenge.show(player);
    },
    290003({ server, player }) {
        if (player) server.challenge.enter(player);
    },
    290004({ server, player }) {
        if (player) server.challenge.skip(player);
    },
    290005({ server, player }) {
        if (player) server.challenge.buy(player);
    },
    290007({ server, player }, type) {
        if (player) server.challenge.showRanking(player, type);
    },
    108002({ server, player }, id) {
        if (player) server.bounties.claim(player, id);
    },
    108003({ server, player }, row) {
        if (player) server.bosses.showRow(player, row);
    },
    108006({ server, player }) {
        if (player) server.bosses.show(player);
    },
    108008({ server, player }, row, isOn) {
        if (player) server.bosses.pin(player, row, isOn);
    },
});
