import { feature } from '../../game/feature';
import { matches, matchingsOf } from './Matching';

/** Requests that all kinds of matched battles share. */
export default feature({
    did(server, player, deed) {
        if (deed === 'enterMap' && player.field) for (const matching of matchingsOf(server)) matching.giveUp(player);
    },
    requests: {
        126001({ server, player }, type) {
            if (player?.session.understands(type in matches)) matches[type]?.search(server, player);
        },
        126003({ server, player }) {
            if (player) for (const match of Object.values(matches)) match.cancel(server, player);
        },
        126004({ server, player }, type) {
            if (player?.session.understands(type in matches)) matches[type]?.show?.(server, player);
        },
        126006({ server, player }, type) {
            if (player?.session.understands(type in matches)) matches[type]?.buy?.(server, player);
        },
    },
});
