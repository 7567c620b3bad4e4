import { expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import { Client } from './testing/Client';
import { openWorld } from './testing/openWorld';

const [TOWN, FIELD] = [10010, 103];
const [WALK, RUN] = [68001, 68002] as const;
const [HORSE, BOOK, PERSONAL_BOSS] = [24, 4620, 28201];

it.each([
    { what: 'one cell', id: WALK, x: 26, y: 32, mode: 1 },
    { what: 'one cell slantwise', id: WALK, x: 26, y: 31, mode: 1 },
    { what: 'two cells in a line', id: RUN, x: 25, y: 34, mode: 2 },
    { what: 'two cells as a walk', id: WALK, x: 27, y: 32, mode: 0 },
    { what: 'around a corner', id: RUN, x: 27, y: 33, mode: 0 },
    { what: 'nowhere', id: WALK, x: 25, y: 32, mode: 0 },
] as const)('a step $what (mode 0: refused)', ({ id, x, y, mode }) => {
    const server = openWorld();
    const watcher = new Client(server).enter('tester2');
    const walker = new Client(server).enter('tester1');
    walker.stand(TOWN, 25, 32);
    watcher.heard.length = 0;
    const answer = walker.ask(id, x, y, 1);
    const lid = walker.player.lid;
    expect(answer.length).toBe(mode ? 0 : 1); // the walker hears of refusals only
    if (!mode) expect(walker.last(67104)).toMatchObject({ x: 25, y: 32, moveBack: 1 });
    expect(watcher.all(67103).map(move => ({ ...move, lid: move.lid.toNumber() }))).toEqual(
        mode ? [{ lid, x, y, mode }] : [],
    );
});

it.each([
    { pace: 'late steps that come together', waits: [235, 470, 0, 235, 235, 600, 0, 0, 235], refused: 0 },
    { pace: 'steps of a figure that is too fast', waits: Array.from({ length: 20 }, () => 100), refused: 7 },
])('takes $pace, but for $refused of them', ({ waits, refused }) => {
    const walker = new Client(openWorld()).enter('tester1');
    walker.stand(TOWN, 25, 32);
    waits.forEach((wait, at) => {
        walker.send(WALK, walker.player.x === 25 ? 26 : 25, 32, at); // 235 ms each
        walker.server.clock.advance(wait);
    });
    walker.server.clock.advance(10);
    expect(walker.all(67104).length).toBe(refused);
});

it('lets nobody step on townsfolk or walls, but through others', () => {
    const server = openWorld();
    const walker = new Client(server).enter('tester1');
    const other = new Client(server).enter('tester2');
    const { grid } = server.mapData(TOWN) ?? {};
    const wall = Array.from({ length: 60 }, (_, x) => x).find(x => grid?.stands(x, 40) && !grid.stands(x + 1, 40)) ?? 0;
    other.stand(TOWN, 26, 32);
    for (const [from, to, isGranted] of [
        [[34, 31], [35, 31], false], // the colonel
        [[wall, 40], [wall + 1, 40], false],
        [[25, 32], [26, 32], true],
    ] as const) {
        walker.stand(TOWN, from[0] ?? 0, from[1] ?? 0);
        expect(walker.ask(WALK, to[0] ?? 0, to[1] ?? 0, 1).length === 0).toBe(isGranted);
    }
});

it('takes whoever steps into a gate to the other map', () => {
    const walker = new Client(openWorld()).enter('tester1');
    walker.stand(TOWN, 32, 62);
    walker.ask(WALK, 32, 63, 1);
    const [, entry, view] = walker.heard;
    expect(entry).toMatchObject({ id: 67101, data: { mapId: FIELD, x: 32, y: 14 } });
    expect(view).toMatchObject({ id: 67102, data: { addPlayers: [{ x: 32, y: 14 }], exitIdList: [] } });
});

it.each([
    { way: 'a flight', go: (client: Client) => client.ask(72005, 40, 22, FIELD), horses: 1 },
    { way: 'a teleport with a price', go: (client: Client) => client.ask(72001, 311), horses: 1 },
    { way: 'a challenge on a boss map', go: (client: Client) => client.ask(73003, 160001), challenges: 1 },
    { way: 'an entry into an instance', go: (client: Client) => client.ask(71002, PERSONAL_BOSS), entries: 1 },
    { way: 'a book that leads to a vault', go: (client: Client) => client.ask(10004, 1, BOOK, Long.Zero, 0), books: 1 },
])('pays once for $way, whoever taps twice', ({ go, horses = 0, challenges = 0, entries = 0, books = 0 }) => {
    const server = openWorld();
    const client = new Client(server).enter('tester1');
    const { player } = client;
    player.role.level = 30;
    player.bag.give(BOOK, 3, true);
    const left = (): number[] => {
        client.ask(73009, 1);
        const { curNum } = client.last(73010);
        const { bag } = player;
        return [bag.total(HORSE), curNum, server.instances.entriesLeft(player, PERSONAL_BOSS), bag.total(BOOK)];
    };
    const before = left();
    go(client);
    go(client);
    const after = left();
    expect(before.map((count, at) => count - (after[at] ?? 0))).toEqual([horses, challenges, entries, books]);
});

it('carries players by teleport, and by horse as long as they have any', () => {
    const traveller = new Client(openWorld()).enter('tester1');
    traveller.ask(72001, 1);
    expect(traveller.last(67101).mapId).toBe(FIELD);
    expect(traveller.ask(72001, 126084)).toMatchObject([{ id: 7002 }]); // it belongs to a closed feature
    traveller.ask(72004, 40, 22, 1);
    expect(traveller.last(67104)).toMatchObject({ x: 40, y: 22, moveBack: 0 });
    expect(traveller.last(10003).itemList).toMatchObject([{ itemId: 24, count: 9 }]);
    expect(traveller.ask(72004, 0, 0, 1)).toEqual([{ id: 7002, data: '无法到达该处' }]);
    traveller.player.bag.pay(24, 9);
    expect(traveller.ask(72005, 25, 32, TOWN)).toEqual([{ id: 7002, data: '马踏飞燕不足' }]);
});

it('shows what is within 36 x 30 cells around the player, and forgets it 2 cells further out', () => {
    const server = openWorld();
    const watcher = new Client(server).enter('tester1');
    const other = new Client(server).enter('tester2');
    watcher.stand(FIELD, 32, 30);
    other.stand(TOWN, 25, 32);
    const field = server.world.fieldOf(watcher.player);
    const seesAt = (x: number): 'comes' | 'goes' | '' => {
        watcher.heard.length = 0;
        server.world.moveTo(other.player, FIELD, 0, 0);
        field.place(other.player, x, 30);
        server.clock.advance(50);
        const { lid } = other.player;
        if (watcher.all(67102).some(view => view.addPlayers.some(one => one?.lid.equals(lid)))) return 'comes';
        return watcher.all(67102).some(view => view.exitIdList.some(one => one.equals(lid))) ? 'goes' : '';
    };
    // from 14 to 49
    expect([50, 49, 50, 51, 52, 51].map(seesAt)).toEqual(['', 'comes', '', '', 'goes', '']);
});

it('hands on messages late, but in their order', () => {
    const delays: number[] = [];
    const server = openWorld({ latency: () => delays.shift() ?? 0 });
    const client = new Client(server).enter('tester1');
    client.heard.length = 0;
    delays.push(300, 100, 200);
    for (const text of ['一', '二', '三']) client.player.session.refuse(text);
    server.clock.advance(299);
    expect(client.all(7002)).toEqual([]);
    server.clock.advance(1);
    expect(client.all(7002)).toEqual(['一', '二', '三']);
});
