/*
 * Plays requests through a client against an opened world and checks both the answers and the
 * state of the bag. The tests cover stacking and sorting, quick slots, use of items, worn gear,
 * recycling, dropping, the warehouse, the store and the gear of pets. Each test starts with a new
 * world and the newcomer's own belongings, which several expected numbers include: 10 potions and
 * 500 bound gold. Things are handed over by a helper that clears the messages heard, so
 * expectations see only what the request under test brought about.
 */
import { beforeEach, expect, it } from 'vitest';
import { Long } from '#net/messages/Long';
import type { GameServer } from '../GameServer';
import { Client } from '../testing/Client';
import { openWorld } from '../testing/openWorld';

const [TOWN, FIELD] = [10010, 103];
const [POTION, RETURN_SCROLL, KEY, BOX, PELT] = [2001, 407, 20008067, 3001, 1002];
const [BOUND_GOLD, GOLD] = [499, 1];
/** Of warriors and of mages, of the first and the second tier. */
const [SABRE, STAFF, GLAIVE, RING] = [101110, 101210, 101120, 104010];
const [WEAPON, HAND] = [1, 2];
const OF_ANOTHER_STORE = 3100002;
const long = Long.createLongFromNumber;

let server: GameServer;
let owner: Client;

beforeEach(() => {
    server = openWorld();
    owner = new Client(server).enter('tester1');
});

/**
 * Puts things into the bag and answers the id of the first stack of that kind, or zero if there is
 * none.
 */
function give(itemId: number, count = 1, bound = false): Long {
    owner.player.bag.give(itemId, count, bound);
    // The change is told and the clock moved on before the messages are cleared; otherwise it
    // could show up among the answers to the next request.
    server.bagChanged(owner.player, 1);
    server.clock.advance(1);
    const thing = owner.player.bag.things.find(one => one.itemId === itemId && one.bound === bound);
    owner.heard.length = 0;
    return long(thing?.lid ?? 0);
}

/**
 * Uses an item by its kind unless an id is given; what `param` means depends on the item.
 */
const use = (itemId: number, { count = 1, lid = Long.Zero, param = 0 } = {}) =>
    owner.ask(10004, count, itemId, lid, param);

it('fills up stacks first, keeps bound things apart, and sorts all into the first cells', () => {
    const stacks = () => owner.player.bag.things.map(({ itemId, count, bound, cell }) => [itemId, count, bound, cell]);
    // The newcomer's things would otherwise fill cells and spoil the expected numbers.
    owner.player.bag.things.length = 0;
    give(PELT, 60);
    give(PELT, 60);
    give(PELT, 1, true);
    // A stack holds 99 at most: 60 + 60 makes 99 and 21, while the single bound pelt opens a stack
    // of its own.
    expect(stacks()).toEqual([
        [PELT, 99, false, 0],
        [PELT, 21, false, 1],
        [PELT, 1, true, 2],
    ]);
    give(POTION);
    const first = owner.player.bag.things[0];
    // Taking 90 of 99 leaves 9. Sorting joins them with the other 21 to 30 and puts the bound pelt
    // in front.
    if (first) owner.player.bag.remove(first, 90);
    owner.ask(10034);
    expect(owner.last(10002).itemList.map(item => [item?.itemId, item?.count, item?.bind, item?.gridIndex])).toEqual([
        [PELT, 1, 1, 0],
        [PELT, 30, 0, 1],
        [POTION, 1, 0, 2],
    ]);
});

it('keeps things in quick slots, which take no room in the bag and are passed over by sorting', () => {
    const cells = () => owner.last(10002).itemList.map(item => [item?.itemId, item?.gridIndex]);
    owner.player.bag.things.length = 0;
    const pelt = give(PELT);
    const potion = give(POTION);
    // Read while the potion still lies in an ordinary cell; its move to a quick slot then frees
    // one, hence `free + 1`.
    const { free } = owner.player.bag;
    owner.ask(10033, potion, 10001);
    owner.ask(10034);
    expect([cells(), owner.last(10002).emptyFastGridCount]).toEqual([
        [
            [PELT, 0],
            [POTION, 10001],
        ],
        free + 1,
    ]);
    // The slot is taken, so the two things change places and the potion lands in the cell that the
    // pelt left.
    owner.ask(10033, pelt, 10001);
    expect(cells()).toEqual([
        [PELT, 10001],
        [POTION, 0],
    ]);
    owner.heard.length = 0;
    for (const cell of [10006, 48, -1]) owner.ask(10033, pelt, cell);
    expect(owner.heard).toEqual([]);
});

it('heals, tells how long all potions rest, and takes no second one until then', () => {
    owner.player.hp = 50;
    // The potion heals 60, from 50 to 110, and leaves 9 of the newcomer's 10.
    use(POTION);
    expect(owner.last(69004)).toMatchObject({ hp: long(110) });
    expect(owner.last(67125)).toMatchObject({ param: long(60) });
    expect(owner.last(10003).itemList).toMatchObject([{ itemId: POTION, count: 9 }]);
    expect(owner.last(10005)).toBe(POTION);
    const { date } = server;
    expect(owner.last(8068)).toEqual([{ type: 7, key: long(1), endTime: long(date - 200 + 3000) }]);
    // The second use brings only the time of rest once more, with neither healing nor a change of
    // the bag.
    use(POTION);
    expect(owner.heard.map(({ id }) => id)).toEqual([8068]);
    server.clock.advance(2600);
    use(POTION);
    // Another 60 would make 170, but the healing stops at 125.
    expect(owner.last(69004)).toMatchObject({ hp: long(125) });
});

it.each([
    { career: 1, sex: 1, outfit: [101110, 102111] },
    { career: 2, sex: 2, outfit: [101210, 102212] },
])('boxes give what fits career $career and sex $sex', ({ career, sex, outfit }) => {
    // Replaces the owner of the setup; the helpers read the variable anew and so serve this role
    // too.
    owner = new Client(server).enter('tester2', { career, sex });
    give(BOX, 2);
    use(BOX, { count: 2 });
    // Potions join one stack, while each piece of gear gets an entry of its own, so two boxes list
    // every piece twice.
    const gained = owner.last(10003).itemList.map(item => [item?.itemId, item?.count]);
    expect(gained).toEqual([
        [POTION, 30], // 10 of the newcomer and 20 of the boxes
        ...outfit.flatMap(id => [
            [id, 1],
            [id, 1],
        ]),
    ]);
});

it('carries home by scroll, and opens new cells by key', () => {
    owner.stand(FIELD, 40, 22);
    use(RETURN_SCROLL);
    expect(owner.last(67101)).toMatchObject({ mapId: TOWN });
    // Makes room for exactly four keys; the next two are then refused because the bag is at its
    // full size again.
    owner.player.role.bagCells -= 4;
    use(KEY, { count: 4, param: 1 });
    expect(owner.last(10008)).toEqual({ addGridCount: 4, emptyGridCount: 137, maxGridCount: 149 });
    give(KEY, 2);
    use(KEY, { count: 2, param: 1 });
    expect(owner.last(7002)).toBe('没有可以开启的格子');
    // With 2 as parameter the key opens a cell of the warehouse, which starts with 60.
    use(KEY, { count: 1, param: 2 });
    expect(owner.last(10027)).toBe(61);
});

it('puts gear on: the worn record, the bag, the attributes, and what others see', () => {
    // A second player has to be there, as the look of gear is told to others.
    const watcher = new Client(server).enter('tester2');
    const { uid } = { uid: long(owner.player.lid) };
    owner.ask(13017, 1, uid, WEAPON, give(SABRE));
    expect(owner.last(13005).equipChange).toMatchObject([{ equipIndex: WEAPON, changeEquip: { itemId: SABRE } }]);
    expect(owner.last(10003)).toMatchObject({ itemList: [], removedIdList: [expect.anything()] });
    const { attr } = owner.last(8001);
    // Types and values come as two lists of the same order, so the place of an id in one finds its
    // value in the other.
    const value = (id: number) => attr?.attributeValue[attr.attributeType.indexOf(id)]?.toNumber();
    // The warrior's own least and greatest attack, 13 and 15, plus the 5 and 8 of the sabre.
    expect([value(4), value(5)]).toEqual([13 + 5, 15 + 8]);
    expect(watcher.last(67112)).toEqual({ lid: uid, equip: { equipIndex: WEAPON, itemId: SABRE } });

    // Taking off names the position alone; the owner is told an empty place and the watcher item
    // 0.
    owner.ask(13003, 1, uid, WEAPON);
    expect(owner.last(13005).equipChange).toEqual([{ equipIndex: WEAPON, changeEquip: null }]);
    expect(watcher.last(67112)).toEqual({ lid: uid, equip: { equipIndex: WEAPON, itemId: 0 } });
    expect(owner.last(10003).itemList).toMatchObject([{ itemId: SABRE }]);
});

// Position, career, sex and level are checked in that order, so each case passes the checks before
// its own and fails just there.
it.each([
    { what: 'of another career', itemId: STAFF, at: WEAPON, why: '职业不符合！' },
    { what: 'of a higher level', itemId: GLAIVE, at: WEAPON, why: '角色等级不足' },
    { what: 'for women', itemId: 102112, at: 5, why: '角色性别不符' },
    { what: 'on the wrong place', itemId: SABRE, at: HAND, why: '不能穿戴在该部位' },
])('refuses gear $what', ({ itemId, at, why }) => {
    expect(owner.ask(13017, 1, Long.Zero, at, give(itemId))).toEqual([{ id: 7002, data: why }]);
});

it('wears a ring on either hand', () => {
    // The ring belongs to slot 2, whose twin is 9. A new ring is given each time, as the first has
    // left the bag.
    for (const at of [2, 9]) owner.ask(13017, 1, Long.Zero, at, give(RING));
    expect(Object.keys(owner.player.role.worn)).toEqual(['2', '9']);
});

it('recycles gear for what it is worth, and nothing else', () => {
    const sabre = give(SABRE);
    const pelt = give(PELT);
    owner.ask(10007, [sabre, pelt]);
    const change = owner.last(10003);
    // The sabre is worth 20 on top of the 500 bound gold already there. The pelt stays, so its id
    // is not among the removed.
    expect(change).toMatchObject({
        action: 140,
        removedIdList: [sabre],
        coinList: [{ itemId: BOUND_GOLD, count: long(520) }],
    });

    // This choice takes in the sabre of the first tier but not the glaive of the second; the next
    // request takes the sabre out again by its own id.
    owner.ask(10036, 0, 1, true);
    expect(owner.last(10037).equipLevelIds).toContain(SABRE);
    expect(owner.last(10037).equipLevelIds).not.toContain(GLAIVE);
    owner.ask(10036, SABRE, 0, false);
    const { equipLevelIds } = owner.last(10037);
    expect(equipLevelIds).not.toContain(SABRE);
    // The choice outlasts the visit and is told again on entering.
    owner.leave();
    expect(new Client(server).enter('tester1').last(10037)).toEqual({ equipLevelIds });
});

it('lays free things down for everybody, while bound ones are gone', () => {
    owner.ask(67046, give(PELT, 5), 3);
    expect(owner.last(67102).addItems).toMatchObject([{ itemId: PELT, count: 3, ownerId: Long.Zero }]);
    // The whole bound stack leaves the bag, yet nothing appears on the ground.
    owner.ask(67046, give(PELT, 5, true), 5);
    expect(owner.last(10003).removedIdList.length).toBe(1);
    expect(owner.all(67102)).toEqual([]);
});

it('moves things into the warehouse and back', () => {
    const lid = give(PELT, 5);
    owner.ask(10024, lid, 2);
    expect(owner.last(10023).itemList).toMatchObject([{ itemId: PELT, count: 2, gridIndex: 0 }]);
    expect(owner.last(10003).itemList).toMatchObject([{ lid, count: 3 }]);
    // The bag's stack keeps its id while 3 of 5 remain, and is reported as removed once those have
    // gone too. The warehouse joins 2 and 3 into one stack of 5.
    owner.ask(10024, lid, 3);
    expect(owner.last(10003).removedIdList).toEqual([lid]);
    owner.ask(10021);
    const { maxGridCount, itemList } = owner.last(10022);
    expect([maxGridCount, itemList.map(item => item?.count)]).toEqual([60, [5]]);
    // The way back needs the id that the warehouse list gives.
    owner.ask(10025, itemList[0]?.lid ?? Long.Zero, 5);
    expect(owner.last(10003).itemList).toMatchObject([{ itemId: PELT, count: 5 }]);
    expect(owner.last(10023)).toMatchObject({ itemList: [], removedIdList: [itemList[0]?.lid] });
});

it('sells for bound money first, and says what lacks', () => {
    owner.ask(16002, 1);
    const rows = owner.last(16003).storeInfo.map(record => record?.storeId);
    expect([rows.includes(1), rows.includes(OF_ANOTHER_STORE)]).toEqual([true, false]);
    give(GOLD, 50);
    // 27 potions cost 540: all 500 bound gold goes first, then 40 of the 50 gold, which leaves 10.
    // The potions join the newcomer's 10 to make 37.
    owner.ask(16001, 1, 27, 0); // 20 each
    expect(owner.all(10003)).toMatchObject([
        {
            coinList: [
                { itemId: BOUND_GOLD, count: long(0) },
                { itemId: GOLD, count: long(10) },
            ],
        },
        { itemList: [{ itemId: POTION, count: 37, bind: 1 }] },
    ]);
    expect(owner.last(16004)).toMatchObject({ storeId: 1, dayBuyNum: 27, lifeBuyNum: 27 });
    // One more costs 20, but only 10 is left.
    expect(owner.ask(16001, 1, 1, 0)).toEqual([{ id: 7002, data: '绑定金币不足' }]);
    expect(owner.ask(16001, 5, 11, 0)).toEqual([{ id: 10031, data: 2 }]); // 5 of the 50 talismans each
    // A day later the count of the day is back at 0, while that of a lifetime stays at 27.
    server.clock.advanceTo(server.clock.now + 86_400_000, true);
    owner.ask(16002, 1);
    expect(owner.last(16003).storeInfo[0]).toMatchObject({ dayBuyNum: 0, lifeBuyNum: 27 });
});

it('keeps the gear of pets in a list of its own, which takes no cells', () => {
    const COLLAR = 120_190;
    // Read before the collar is given, to show that it takes up no cell.
    const free = owner.player.bag.free;
    give(COLLAR);
    expect(owner.player.bag.free).toBe(free);
    owner.ask(10034);
    const { itemList, otherbagList } = owner.last(10002);
    expect(itemList.some(item => item?.itemId === COLLAR)).toBe(false);
    expect(otherbagList.map(one => [one?.typeID, one?.itemsList[0]?.configId])).toEqual([[10, COLLAR]]);
});
