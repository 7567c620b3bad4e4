/*
 * Tests the auction through clients that send requests in an open world. `visit` sets the scene
 * for the cases: three players with 5000 talismans and an unbound sabre each, and `sell` to put a
 * sabre up. The first cases follow one course of events each, while the last plays random steps
 * and checks after each that things and coins still add up.
 */
import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../../game/testing/Client';
import { dice } from '../../game/testing/dice';
import { openWorld } from '../../game/testing/openWorld';

const [GOLD, TALISMANS, SABRE] = [1, 2, 101110];
const [WORLD, GUILD] = [1, 2];
const long = Long.createLongFromNumber;

function visit(random = () => 0.5) {
    const server = openWorld({ random });
    const people = ['tester1', 'tester2', 'tester3'].map(name => new Client(server).enter(name));
    for (const { player } of people) {
        player.role.coins[TALISMANS] = 5000;
        player.bag.add({ itemId: SABRE, count: 1, bound: false });
    }
    const [seller, first, second] = people as [Client, Client, Client];
    // Puts an unbound sabre up and returns the number of the sale. Own sales come in the order of
    // putting on, so the newest is the last; before a first list has come, the result is zero.
    const sell = (client: Client, start = 20, atOnce = 90): Long => {
        const lid = client.player.bag.things.find(one => one.itemId === SABRE && !one.bound)?.lid ?? 0;
        client.ask(103014, long(lid), WORLD, TALISMANS, 1, start, atOnce);
        return client.all(103003).at(-1)?.at(-1)?.info?.productId ?? Long.Zero;
    };
    return { server, people, seller, first, second, sell };
}

it('gives back what a bid was passed by, and brings thing and money by letter at the end', () => {
    const { server, seller, first, second, sell } = visit();
    const id = sell(seller);
    // One below the start of 20, so it is refused.
    first.ask(103012, id, long(19));
    expect(first.all(7002)).toEqual(['出价已变动，请重新出价']);
    first.ask(103012, id, long(20));
    second.ask(103012, id, long(21)); // less than the least raise
    second.ask(103012, id, long(30));
    first.server.clock.advance(100);
    // The first bidder is still short of 20, which wait as a refund, and the second has paid 30.
    // The seller gets nothing before the end.
    const coins = () => [seller, first, second].map(({ player }) => player.role.coins[TALISMANS]);
    expect([coins(), first.last(103005)]).toMatchObject([[5000, 4980, 4970], [{ itemId: TALISMANS, count: 20 }]]);
    seller.ask(103016, id);
    expect(seller.all(7002)).toEqual(['已有人出价，不能下架']);
    first.ask(103018, id);
    // Asked twice to show that the refund is paid once: 4980 + 20 = 5000.
    first.ask(103018, id);
    expect(coins()).toEqual([5000, 5000, 4970]);
    // The 600 seconds that a sale lasts, in milliseconds.
    server.clock.advance(600_000);
    const letter = ({ player }: Client) => player.role.mails?.[0]?.items;
    expect([letter(seller), letter(second)]).toEqual([`${TALISMANS}#30`, `${SABRE}#1`]);
    second.ask(103001, 5, 0, 0, 0);
    expect(second.last(103004)).toMatchObject([{ price: 30, type: 1 }]);
});

it('shows a bidder its own list again, and gives things back as they were', () => {
    const { seller, first, sell } = visit();
    const id = sell(seller);
    first.ask(103001, 2, 0, 0, 0);
    // The list of bids was asked for before there was one, so the sale can appear in it only if
    // the bid sends the list again.
    first.ask(103012, id, long(20));
    expect(first.last(103002)).toMatchObject({ kind: 2, products: [{ productId: id }] });
    // Puts a sabre up and takes it down at once; it comes back by letter and must still be
    // unbound.
    first.ask(103016, sell(first));
    first.server.mails.claim(first.player, [first.player.role.mails?.[0]?.id ?? 0]);
    expect(first.player.bag.things.filter(one => one.itemId === SABRE && !one.bound)).toHaveLength(1);
});

it('tells the others of a guild what is sold among them', () => {
    const { server, seller, first, second } = visit();
    seller.player.bag.give(GOLD, 2000, false);
    server.guilds.found(seller.player, '桃园', true, 1);
    server.guilds.apply(first.player, server.guilds.of(seller.player.role)?.id ?? 0);
    server.clock.advance(100);
    const lid = seller.player.bag.things.find(one => one.itemId === SABRE && !one.bound)?.lid ?? 0;
    seller.ask(103014, long(lid), GUILD, TALISMANS, 1, 20, 90);
    // The seller isn't told of its own sale, and the second player hasn't joined the guild.
    expect([seller, first, second].map(client => client.all(103006))).toEqual([[], [true], []]);
});

it('is as full for who looks late as for who has just come', () => {
    const { server, first } = visit();
    const [ALL, FOR_INGOTS] = [0, 4];
    const offered = (): number[] =>
        [ALL, FOR_INGOTS].map(list => {
            first.ask(103001, list, 0, 0, 0);
            return first.last(103002).products.length;
        });
    const before = offered();
    // One second more than a sale lasts, so those open at the start are over, and equal numbers
    // mean that others have taken their place.
    server.clock.advance(601_000);
    expect([before, offered()]).toEqual([
        [18, 6],
        [18, 6],
    ]);
});

it('keeps every thing and coin in one place through many sales, whoever comes and goes', () => {
    // The same dice drive the world and the choice of steps.
    const random = dice(5);
    const { server, people, sell } = visit(random);
    // Counts sabres and talismans wherever they can lie: on sale, in leading bids, in refunds,
    // with the roles and in letters.
    const total = () => {
        const { sales = [], refunds = {} } = server.saves.shared('auction', () => ({})) as {
            sales?: { thing: { count: number }; seller: number; bidders: number[]; price: number }[];
            refunds?: Record<number, { count: number }[]>;
        };
        // The thing of a sale without a seller came from no player and isn't counted, but a
        // leading bid on it is.
        const own = sales.filter(({ seller }) => seller);
        let [things, coins] = [own.length, 0];
        for (const { bidders, price } of sales) if (bidders.length) coins += price;
        for (const list of Object.values(refunds)) for (const { count } of list) coins += count;
        for (const role of server.saves.roles()) {
            things += role.bag.filter(({ itemId }) => itemId === SABRE).length;
            coins += role.coins[TALISMANS] ?? 0;
            for (const { items, state } of role.mails ?? []) {
                const [id, count] = items.split('#').map(Number);
                // Letters in state 2 are left out, so that a claimed thing isn't counted both here
                // and in the bag.
                if (state !== 2 && id === SABRE) things += count ?? 0;
                if (state !== 2 && id === TALISMANS && !items.includes('&')) coins += count ?? 0;
            }
        }
        return [things, coins];
    };
    const before = total();
    for (let step = 0; step < 150; step++) {
        const at = Math.floor(3 * random());
        const client = people[at] as Client;
        client.ask(103001, 0, 0, 0, 0);
        const products = client.last(103002).products.filter(one => one?.banPrice === 90); // not those of neighbours
        // With no such sale `one` is undefined, and the steps that need it let time pass instead.
        const one = products[Math.floor(products.length * random())];
        // Gives 0 to 6, where 6 lets time pass. A bid of 2 over the current price can fall short
        // of the raise, and a refusal has to leave the totals alone too.
        const act = Math.floor(7 * random());
        if (act === 0) sell(client);
        else if (act === 1 && one) client.ask(103012, one.productId, long(one.curBiddingPrice + 2));
        else if (act === 2 && one) client.ask(103013, one.productId, 1);
        else if (act === 3 && one) client.ask(103016, one.productId);
        else if (act === 5)
            server.mails.claim(
                client.player,
                (client.player.role.mails ?? []).map(({ id }) => id),
            );
        else if (act === 4) {
            client.leave();
            people[at] = new Client(server).enter(`tester${at + 1}`);
        } else server.clock.advance(100_000 * random());
        expect(total()).toEqual(before);
    }
});
