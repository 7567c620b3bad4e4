import { handlers } from '../handlers';
import { drawFrom, takePrize } from '../role/draws';

/** Boxes whose prize the client reveals before it is taken. */
export const boxRequests = handlers({
    207001(session, lid) {
        const { server, player } = session;
        const thing = player?.bag.find(lid.toNumber());
        const draw = player && thing && drawFrom(server, player, server.data.item(thing.itemId));
        if (draw) session.send(207002, { openBoxBean: [...draw.prizes], index: draw.index });
    },
    207003({ server, player }) {
        if (player) takePrize(server, player);
    },
    10046({ server, player }) {
        if (player) takePrize(server, player);
    },
});
