/*
 * Connects the client's requests to the stone functions, which check the rules of play and send
 * the answers. The handlers themselves drop requests without a player, check fixed arguments and
 * turn long ids into numbers. Besides requests, the feature hands over what worn stones give and
 * what comes back for a stone that is gone.
 */
import { feature } from '../../game/feature';
import {
    collectStones,
    fuseStones,
    gainsOf,
    hunt,
    spentOn,
    strengthenStone,
    summon,
    takeOffStone,
    tellChart,
    tellHunt,
    wearStone,
} from './stones';

export default feature({
    gains: gainsOf,
    returned: spentOn,
    requests: {
        280001({ player }) {
            if (player) tellHunt(player);
        },
        280003({ server, player }, tier) {
            if (player) hunt(server, player, tier);
        },
        // The one tier that can be bought is the fifth, so any other number is not accepted.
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
    },
});
