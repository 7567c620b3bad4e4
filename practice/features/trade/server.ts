import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { Trades } from './Trades';

const A_SECOND = 1000;
const ANSWERS_AFTER = 2000;
const POTION = 2002;

const all = new WeakMap<GameServer, Trades>();

function tradesOf(server: GameServer): Trades {
    const trades = all.get(server) ?? new Trades(server);
    all.set(server, trades);
    return trades;
}

/** Neighbours are fond of trading: one accepts, offers a potion, and confirms after the player has. */
function neighbourTrades(server: GameServer, neighbour: Player, player: Player): void {
    const trades = tradesOf(server);
    server.clock.after(ANSWERS_AFTER, () => {
        neighbour.session.request(104003, Long.createLongFromNumber(player.lid), true);
        neighbour.bag.give(POTION, 1, false);
        const potion = neighbour.bag.things.find(({ itemId, bound }) => itemId === POTION && !bound);
        if (potion) neighbour.session.request(10029, Long.createLongFromNumber(potion.lid), POTION, 1);
        const timer = server.clock.every(A_SECOND, () => {
            if (!trades.isTrading(neighbour)) server.clock.cancel(timer);
            else if (trades.partnerHasConfirmed(neighbour)) neighbour.session.request(104005);
        });
    });
}

export default feature({
    start(server) {
        server.clock.every(A_SECOND, () => tradesOf(server).look());
    },
    requests: {
        104001({ server, player }, uid) {
            if (!player) return;
            tradesOf(server).ask(player, uid.toNumber());
            const other = server.find(uid.toNumber());
            if (other && !other.session.isPerson) neighbourTrades(server, other, player);
        },
        104003({ server, player }, inviter, agrees) {
            if (player) tradesOf(server).answer(player, inviter.toNumber(), agrees);
        },
        10029({ server, player }, lid, itemId, count) {
            if (player) tradesOf(server).offer(player, lid.toNumber(), itemId, count);
        },
        104005({ server, player }) {
            if (player) tradesOf(server).confirm(player);
        },
        104006({ server, player }) {
            if (player) tradesOf(server).cancel(player);
        },
    },
});
