/*
 * Answers the request to take off a worn artifact, moving it on to a quick cell where one is free,
 * and gives the stone its use.
 */
import { feature } from '../../game/feature';
import { FIRST_HAND_CELL } from '../../game/role/Bag';
import { POSITIONS, STONE } from './content';

const QUICK_CELLS = 4;

export default feature({
    requests: {
        /** Takes an artifact off and lays it into the first free quick cell, or else the bag. */
        13078({ server, player }, place) {
            const position = place.toNumber();
            const piece = player?.role.worn[position];
            if (!player || !piece || !POSITIONS.includes(position)) return;
            server.wardrobe.takeOff(player, position);
            const taken = player.bag.things.find(({ lid }) => lid === piece.lid);
            // Read after the piece has come off, so the cell it has landed in counts as used too.
            const used = player.bag.things.map(({ cell }) => cell);
            const free = Array.from({ length: QUICK_CELLS }, (_, at) => FIRST_HAND_CELL + at).find(
                cell => !used.includes(cell),
            );
            // With the quick cells full, the piece stays where `takeOff` left it.
            if (!taken || free === undefined) return;
            player.bag.put(taken.lid, free);
            player.session.send(10002, player.bag.all());
        },
    },
    uses: { [STONE]: () => 1 },
});
