import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { handlers } from '../handlers';
import { ascend, levelsOf } from '../role/ascents';
import {
    collectStones,
    fuseStones,
    hunt,
    strengthenStone,
    summon,
    takeOffStone,
    tellChart,
    tellHunt,
    wearStone,
} from '../role/fateStones';
import { buyStick, drawStick, exchangeStick, takeStick, tellSticks } from '../role/sticks';

function tellFate({ data }: GameServer, { role, session }: Player): void {
    const levels = levelsOf(role, 'fate');
    session.send(259008, {
        suitConfigId: data.ascents.fate.total?.(levels).id ?? 0,
        fateBeanList: Object.entries(levels).map(([type, level]) => ({ type: Number(type), level })),
    });
}

/** The stars of fate, fortune sticks, and fate stones. */
export const fateRequests = handlers({
    259001({ server, player }) {
        if (player) tellSticks(server, player);
    },
    259002({ server, player }) {
        if (player) exchangeStick(server, player);
    },
    259003({ server, player }) {
        if (player) drawStick(server, player);
    },
    259004({ server, player }) {
        if (player) takeStick(server, player);
    },
    259005({ server, player }) {
        if (player) tellFate(server, player);
    },
    259006({ server, player }, star) {
        if (player && ascend(server, player, 'fate', star)) tellFate(server, player);
    },
    259009({ server, player }) {
        if (player) buyStick(server, player);
    },
    280001({ player }) {
        if (player) tellHunt(player);
    },
    280003({ server, player }, tier) {
        if (player) hunt(server, player, tier);
    },
    280005({ server, player }, always) {
        if (player?.session.understands(always === 5)) summon(server, player);
    },
    280006({ server, player }) {
        if (player) collectStones(server, player);
    },
    280008({ server, player }, slot) {
        if (player) strengthenStone(server, player, slot.toNumber());
    },
    280009({ server, player }, lids, recipe) {
        if (player?.session.understands(recipe === 1))
            fuseStones(
                server,
                player,
                lids.map(lid => lid.toNumber()),
            );
    },
    280014({ server, player }, slot, lid) {
        if (player) wearStone(server, player, slot, lid.toNumber());
    },
    280015({ server, player }, slot) {
        if (player) takeOffStone(server, player, slot);
    },
    280012({ player }) {
        if (player) tellChart(player);
    },
});
