import { expect, it } from 'vitest';
import { Clock } from '#platform/clock';
import { tables } from '../../content/tables/tables';
import { takeOrder } from '../web/cashier';
import { Client } from './testing/Client';
import { openWorld } from './testing/openWorld';

const [TALISMANS, INGOTS, COIN] = [2, 20, 62];
/** 30 yuan, and the same again as coins. */
const [PRODUCT, COINS] = [2, 102];
/** Sold twice a day. */
const PACK = 12012;
/** Rows of the mystery store, and what the second one is sold as, and holds. */
const [FOR_INGOTS, FOR_MONEY, BARGAIN, OFFICER_BOX] = [1, 12, 201, 3003];

it('hands over what an order was paid for, once, with a gift for the first one of its size', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    const held = (): number[] => [TALISMANS, INGOTS].map(id => player.role.coins[id] ?? 0);
    const pay = (order: string, page = 0): unknown =>
        takeOrder(server.payments, 'http://127.0.0.1:8080', new URLSearchParams({ order, page: `${page}` }));

    client.ask(44009, PRODUCT);
    const { order_id: order } = client.last(44010);
    expect(held()).toEqual([0, 0]);
    expect(pay(order, 2)).toMatchObject({ type: 2 }); // a page to pay on
    expect(held()).toEqual([0, 0]);
    for (let times = 0; times < 2; times++) pay(order);
    pay('made up');
    server.clock.advance(100);
    expect([held(), client.last(39002), client.last(39108)]).toMatchObject([
        [300, 300],
        [PRODUCT],
        { dayTotalRecharge: 3000, lifeTotalRecharge: 30 },
    ]);

    client.ask(44009, PRODUCT);
    pay(client.last(44010).order_id);
    expect(held()).toEqual([600, 300]);
});

it('takes coins in place of money, but not for coins', () => {
    const client = new Client(openWorld()).enter('tester1');
    const { bag, role } = client.player;
    bag.give(COIN, 40, false);
    client.ask(39104, COINS);
    client.ask(39104, PRODUCT);
    expect(client.last(39108)).toMatchObject({ lifeTotalRecharge: 30, lifeRealTotalRecharge: 0 });
    client.ask(39104, PRODUCT);
    expect([role.coins[TALISMANS], bag.total(COIN)]).toEqual([300, 10]);
});

it('sells each bargain of the mystery store once a day, also for money', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 10;
    client.ask(106006);
    const { randomCfgId } = client.last(106007);
    expect([randomCfgId.length, client.last(106007).buyItem]).toEqual([6, []]);
    player.role.mystery = { ...(player.role.mystery ?? { day: 0, bought: [] }), offers: [FOR_INGOTS, FOR_MONEY] };
    player.bag.give(INGOTS, 100, false);
    client.ask(106005, FOR_INGOTS);
    expect(client.last(106007).buyItem).toEqual([FOR_INGOTS]);
    client.ask(106005, FOR_INGOTS);
    expect(player.role.coins[INGOTS]).toBe(60);

    client.pay(BARGAIN);
    expect(player.bag.total(OFFICER_BOX)).toBe(1);
    expect(client.ask(44009, BARGAIN).at(-1)).toEqual({ id: 7002, data: '该商品已下架' });
});

it('sells a pack as often as its activity says, anew each day', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const buy = (): unknown => {
        const answer = client.ask(44009, PACK).at(-1);
        if (answer?.id === 44010) server.payments.paid(answer.data.order_id);
        return answer?.id === 7002 ? answer.data : client.player.role.paid?.packs?.[PACK];
    };
    expect([buy(), buy(), buy()]).toEqual([1, 2, '已达到购买上限']);
    server.clock.advanceTo(server.clock.now + 86_400_000, true);
    expect(buy()).toBe(1);
});

it('keeps what was paid for while the player was away, and sends by letter what the bag has no room for', () => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    client.ask(44009, PACK);
    const { order_id: order } = client.last(44010);
    const { player } = client;
    while (player.bag.free > 0) player.bag.add({ itemId: 101110, count: 1, bound: false });
    client.leave();
    expect([server.payments.paid(order), server.payments.paid(order)]).toEqual([true, false]);
    const again = new Client(server).enter('tester1');
    expect([again.all(39007).length, again.last(39011)]).toMatchObject([1, [{ cfgId: PACK, count: 1 }]]);
    expect(again.player.role.mails?.[0]?.items).toMatch(/^\d+#\d+/);
    again.leave();
    expect(new Client(server).enter('tester1').all(39007)).toEqual([]);
});

it.each([
    { what: 'a fund', product: 300 },
    { what: 'a pass for days', product: 310 },
    { what: 'a pass for tokens', product: 320 },
    { what: 'a pass that doubles goals', product: 340 },
    { what: 'a fund for floors', product: 2_001_941 },
    { what: 'the way on in the tower', product: 150 },
    { what: 'the sweep of the pavilion', product: 151 },
    { what: 'the privilege of challenges', product: 152 },
])('sells $what once, and gives talismans for a second order that was open by then', ({ product }) => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const orders = [0, 1].map(() => client.ask(44009, product) && client.last(44010).order_id);
    const talismans = orders.map(order => {
        const before = client.player.bag.total(TALISMANS);
        server.payments.paid(order);
        return client.player.bag.total(TALISMANS) - before;
    });
    expect(talismans).toEqual([0, 10 * (server.data.product(product)?.price ?? 0)]);
    expect(client.ask(44009, product).at(-1)).toEqual({ id: 7002, data: '您已购买，无需重复购买' });
});

it('brings something for whatever is ordered on the last evening of its sale, and paid for after midnight', () => {
    const [DAY, MINUTE] = [86_400_000, 60_000];
    const { data } = openWorld();
    const products = Object.keys(tables.recharge).flatMap(id => data.product(Number(id)) ?? []);
    const lost: number[] = [];
    for (const until of new Set(products.map(product => product.until).filter(Number.isFinite))) {
        const server = openWorld({ clock: new Clock(new Date(2023, 10, 6, 23, 50).getTime()) });
        new Client(server).enter('tester1').leave();
        server.clock.startedAt += (until - 1) * DAY;
        const client = new Client(server).enter('tester1');
        const { bag, coins, mails } = client.player.role;
        const orders = products
            .filter(product => product.until === until && !data.fundOf(product.id)) // funds pay later
            .map(({ id }) => ({ id, order: client.ask(44009, id) && client.last(44010).order_id }));
        server.clock.advance(15 * MINUTE);
        for (const { id, order } of orders) {
            const held = (): string => JSON.stringify([bag, coins, mails?.length]);
            const before = held();
            server.payments.paid(order);
            if (held() === before) lost.push(id);
        }
    }
    expect(lost).toEqual([]);
});
