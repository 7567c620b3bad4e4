import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from '../../game/testing/Client';
import { dice } from '../../game/testing/dice';
import { openWorld } from '../../game/testing/openWorld';

const [GOLD, POTION, SABRE, STONE] = [1, 2002, 101110, 1231];
const long = Long.createLongFromNumber;

function meet(random = () => 0.5) {
    const server = openWorld({ random });
    const enter = (name: string) => new Client(server).enter(name);
    const sides = [enter('tester1'), enter('tester2')] as const;
    for (const { player } of sides) {
        player.role.coins[GOLD] = 1000;
        player.bag.add({ itemId: SABRE, count: 1, bound: false });
        player.bag.add({ itemId: POTION, count: 20, bound: false });
    }
    const begin = (one: Client, two: Client): void => {
        one.ask(104001, long(two.player.lid));
        two.ask(104003, long(one.player.lid), true);
    };
    return { server, enter, sides, begin };
}

const lidOf = ({ player }: Client, itemId: number): Long =>
    long(player.bag.things.find(one => one.itemId === itemId && !one.bound)?.lid ?? 0);

it('swaps what lies on the table once both have confirmed the same; a change takes both words back', () => {
    const { server, sides, begin } = meet();
    const [one, two] = sides;
    begin(one, two);
    expect([one.last(104004).name, two.last(104004).name]).toEqual([two.player.name, one.player.name]);
    const sabre = lidOf(one, SABRE);
    one.ask(10029, sabre, SABRE, 1);
    two.ask(10029, Long.Zero, GOLD, 300);
    server.clock.advance(1000);
    one.ask(104005);
    two.ask(10029, Long.Zero, GOLD, 3);
    one.ask(104005); // he means the price that he has seen
    server.clock.advance(1000);
    two.ask(104005);
    expect(one.all(104007).filter(({ state }) => state >= 4)).toEqual([]);
    two.ask(10029, Long.Zero, GOLD, 300);
    server.clock.advance(1000);
    one.ask(104005);
    two.ask(104005);
    expect(two.last(104007).state).toBe(4);
    expect([one.player.role.coins[GOLD], two.player.role.coins[GOLD]]).toEqual([1300, 700]);
    expect(two.player.bag.find(sabre.toNumber())?.itemId).toBe(SABRE);
    expect(one.player.bag.find(sabre.toNumber())).toBeUndefined();
});

it('ends when a stone is taken out of a piece for which the other one has already given his word', () => {
    const { server, sides, begin } = meet();
    const [one, two] = sides;
    begin(one, two);
    const sabre = lidOf(one, SABRE);
    Object.assign(one.player.bag.find(sabre.toNumber()) ?? {}, { refined: { tiTanGemId: STONE } });
    one.player.role.coins[499] = 1000;
    one.ask(10029, sabre, SABRE, 1);
    two.ask(10029, Long.Zero, GOLD, 900);
    server.clock.advance(1000);
    two.ask(104005);
    one.ask(13074, sabre, 1, 0);
    expect(one.player.bag.total(STONE)).toBe(1);
    one.ask(104005);
    expect([two.last(104007).state, two.player.role.coins[GOLD]]).toEqual([5, 1000]);
});

it('loses and doubles nothing in fifty trades that are cut, left and changed at any moment', () => {
    const random = dice(11);
    const { server, enter, sides, begin } = meet(random);
    const held = () =>
        [GOLD, POTION, SABRE].map(id =>
            sides.reduce((sum, _, at) => {
                const role = server.saves.roles()[at];
                const things = role?.bag.filter(one => one.itemId === id) ?? [];
                return sum + (role?.coins[id] ?? 0) + things.reduce((all, { count }) => all + count, 0);
            }, 0),
        );
    const before = held();
    let clients: [Client, Client] = [...sides];
    for (let trade = 0; trade < 50; trade++) {
        const [one, two] = random() < 0.5 ? clients : ([clients[1], clients[0]] as const);
        begin(one, two);
        const acts: (() => unknown)[] = [
            () => one.ask(10029, lidOf(one, SABRE), SABRE, 1),
            () => two.ask(10029, lidOf(two, POTION), POTION, 1 + Math.floor(5 * random())),
            () => two.ask(10029, Long.Zero, GOLD, Math.floor(400 * random())),
            () => server.clock.advance(1000),
            () => one.ask(104005),
            () => two.ask(104005),
        ];
        const cut = Math.floor(13 * random());
        for (const [at, act] of acts.entries()) {
            if (at === cut) {
                one.leave();
                server.clock.advance(1000);
                clients = [enter('tester1'), enter('tester2')];
                break;
            }
            act();
        }
        for (const client of clients) client.ask(104006);
        expect(held()).toEqual(before);
    }
});

it('keeps what lies on the table from being recycled, until the trade is over', () => {
    const { sides, begin } = meet();
    const [one, two] = sides;
    begin(one, two);
    const sabre = lidOf(one, SABRE);
    one.ask(10029, sabre, SABRE, 1);
    const isThere = (): boolean => one.player.bag.find(sabre.toNumber()) !== undefined;
    one.ask(10007, [sabre]);
    expect(isThere()).toBe(true);
    two.ask(104006);
    one.ask(10007, [sabre]);
    expect(isThere()).toBe(false);
});
