import { Long } from '#net/messages/Long';
import type { AuctionTerms } from '../../game/data';
import { feature } from '../../game/feature';
import type { GameServer } from '../../game/GameServer';
import { House, INGOTS, KIND } from './House';

const A_SECOND = 1000;
/** Pieces of the first two tiers that neighbours have put on. */
const WARES = [101110, 102111, 103110, 104010, 105010, 106010, 101120, 102121, 103120, 104020, 105020, 106020];
/** Better ones, which they sell for ingots: so many talismans are worth one. */
const [PRECIOUS, WORTH] = [[101130, 104030, 105030, 106030, 107030, 108030], 6];
/** A neighbour bids on every second thing, so many seconds after it was put on, or after a person bid on it. */
const BIDS_AFTER = 30;

const houses = new WeakMap<GameServer, House>();

function houseOf(server: GameServer): House {
    const house = houses.get(server) ?? new House(server);
    houses.set(server, house);
    return house;
}

function forIngots({ kind, start, raise, atOnce }: AuctionTerms): AuctionTerms {
    const [first = 0, more = 0, most = 0] = [start, raise, atOnce].map(price => Math.ceil(price / WORTH));
    return { kind, start: first, raise: more, atOnce: most, currency: INGOTS };
}

/** Neighbours keep the house filled: what was sold or has ended is there again for whoever looks next. */
function restock(server: GameServer): void {
    const house = houseOf(server);
    for (const itemId of [...WARES, ...PRECIOUS]) {
        const terms = server.data.item(itemId)?.auctions.find(({ kind }) => kind === KIND.world);
        if (terms && !house.stocks(itemId))
            house.stock({ itemId, count: 1 }, PRECIOUS.includes(itemId) ? forIngots(terms) : terms);
    }
}

function neighboursBid(server: GameServer): void {
    const house = houseOf(server);
    for (const { id, least } of [...house.waiting(BIDS_AFTER)]) {
        const neighbour = id % 2 ? undefined : server.neighbours?.any();
        if (!neighbour) continue;
        const currency = house.currencyOf(id);
        neighbour.role.coins[currency] = Math.max(neighbour.role.coins[currency] ?? 0, least);
        neighbour.session.request(103012, Long.createLongFromNumber(id), Long.createLongFromNumber(least));
    }
}

export default feature({
    start(server) {
        server.clock.every(A_SECOND, () => {
            if (!server.isWatched) return;
            houseOf(server).look();
            neighboursBid(server);
        });
    },
    welcome(server, player) {
        houseOf(server).showRefunds(player);
    },
    requests: {
        103001({ server, player }, kind, category, rank, page) {
            if (!player) return;
            restock(server);
            houseOf(server).show(player, kind, category, rank, Math.max(0, page));
        },
        103012({ server, player }, id, price) {
            if (player) houseOf(server).bid(player, id.toNumber(), price.toNumber());
        },
        103013({ server, player }, id) {
            if (player) houseOf(server).buy(player, id.toNumber());
        },
        103014({ server, player }, lid, kind, currency, count, start, atOnce) {
            if (player) houseOf(server).putOn(player, lid.toNumber(), kind, currency, count, start, atOnce);
        },
        103016({ server, player }, id) {
            if (player) houseOf(server).takeDown(player, id.toNumber());
        },
        103018({ server, player }, id) {
            if (player) houseOf(server).collect(player, id.toNumber());
        },
    },
});
