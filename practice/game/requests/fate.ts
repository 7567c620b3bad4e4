/*
 * Connects the requests about fate stars and fortune sticks with the role code. Stick requests are
 * passed straight on, while star levels are read from the role and sent from here. A star that
 * rises has the whole list sent again; if `ascend` reports no success, nothing is sent from here.
 */
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { handlers } from '../handlers';
import { ascend, levelsOf } from '../role/ascents';
import { buyStick, drawStick, exchangeStick, takeStick, tellSticks } from '../role/sticks';

function tellFate({ data }: GameServer, { role, session }: Player): void {
    const levels = levelsOf(role, 'fate');
    session.send(259008, {
        suitConfigId: data.ascents.fate.total?.(levels).id ?? 0,
        fateBeanList: Object.entries(levels).map(([type, level]) => ({ type: Number(type), level })),
    });
}

/** The stars of fate, and fortune sticks. */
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
});
