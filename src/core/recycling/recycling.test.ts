import { beforeEach, describe, expect, it } from 'vitest';
import type { BagItem } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Control } from '#kit/Control';
import type { List } from '#kit/lists/List';
import { receive } from '#main/gallery';
import { blankAnswer } from '#net/messages/catalogue';
import { blank } from '#net/messages/codecs';
import { Long } from '#net/messages/Long';
import { bagItem } from '#net/messages/records/BagItem';
import { GameObjectCreator } from '#world/entities/GameObjectCreator';
import { watchScene } from '../../../tests/harness/scene';

const scene = await watchScene('DesktopHud');
/** A warrior's sabre, a better one, and a robe for women of another career. */
const [SABRE, BETTER, ROBE] = [101110, 101120, 102212];
/** Armour for women of the warrior's career; he wears none. */
const ARMOUR = 102112;
const [EXCELLENT, OWN_CAREER, AUTOMATIC] = [1241, 1242, -1];
/** The pieces that are marked: one that the player comes to keep, and one that he does not want. A third one comes later. */
const [KEPT, UNWANTED, LATER] = [1, 2, 3];
/** The privilege to recycle automatically. */
const MAY_RECYCLE = 2;
const A_SECOND = 1000;

const part = (window: number, name: string): Control =>
    (uim.getUI(window)?.getChildByName(name) as Control | null) ?? expect.fail(`No ${name} in ${window}`);
const tapPiece = (window: number, list: string, lid: number): void => {
    scene.settle();
    const cells = part(window, list) as List<GridData>;
    const at = cells.items.source.findIndex(cell => cell.lid?.toNumber() === lid);
    scene.tap(cells.getCell(at) ?? expect.fail(`No piece ${lid}`));
};
const tick = (...equipLevelIds: number[]): void => receive(10037, { equipLevelIds });
const piece = (lid: number, itemId: number): BagItem => ({
    ...(blank(bagItem) as BagItem),
    lid: Long.from(lid),
    itemId,
    count: 1,
    gridIndex: lid,
    jiPinBean: lid === KEPT ? { power: 0, attributeType: [1], attributeValue: [Long.from(9)] } : null,
});
const pieces = (): BagItem[] => [piece(KEPT, SABRE), piece(UNWANTED, ROBE)];
const change = (itemList: BagItem[], emptyFastGridCount: number): void =>
    receive(10003, { ...blankAnswer(10003), itemList, emptyFastGridCount });

const pickUp = (found: BagItem[], emptyFastGridCount: number): void => {
    for (const { itemId } of found)
        gd.bag.reachFor(GameObjectCreator.createDrop({ itemId, lid: Long.from(itemId), count: 1, monsterId: 1 }));
    change(found, emptyFastGridCount);
};

const inBag = {
    fill: () => {
        receive(10002, { ...blankAnswer(10002), maxGridCount: 50, emptyFastGridCount: 32 });
        pickUp(pieces(), 30);
    },
    window: UIType.RecyclePop,
    tap: (lid: number) => tapPiece(UIType.BagPop, 'itemContainer', lid),
    comeIn: () => change([piece(LATER, ROBE)], 29),
};
const find = (all: BagItem[]): void =>
    receive(11005, {
        warehouseType: 1,
        item: all.map(({ lid, itemId, jiPinBean }) => ({ uniqueId: lid, itemId, count: 1, jiPinBean })),
    });
const amongFinds = {
    fill: () => {
        uim.show(UIType.XunBaoPopWarehouse);
        find(pieces());
    },
    window: UIType.XunBaoRecyclePop,
    tap: (lid: number) => tapPiece(UIType.XunBaoPopWarehouse, 'listObj', lid),
    comeIn: () => {
        change([piece(LATER, ROBE)], 29);
        find([...pieces(), piece(LATER, ROBE)]);
    },
};
const tickBoth = (): void => tick(AUTOMATIC, SABRE, ROBE);

/** How things are marked, and what makes them go. */
const WAYS = [
    {
        way: 'by hand from the bag',
        ...inBag,
        mark: tickBoth,
        go: () => void scene.tap(part(inBag.window, 'btn_oneKey')),
    },
    { way: 'by itself from the bag', ...inBag, mark: tickBoth, go: () => change([], 5) },
    {
        way: 'by itself from the main screen',
        ...inBag,
        mark: () => {
            tick(AUTOMATIC);
            for (const lid of [KEPT, UNWANTED]) inBag.tap(lid);
        },
        go: () => change([], 2),
    },
    {
        way: 'by hand among finds',
        ...amongFinds,
        mark: tickBoth,
        go: () => void scene.tap(part(amongFinds.window, 'btn_oneKey')),
    },
    {
        way: 'by itself among finds',
        ...amongFinds,
        mark: tickBoth,
        go: () => receive(11012, { activityId: 0, item: [], count: 1, huntCount: 1 }),
    },
];

const set = (id: number): void => receive(8024, { id, state: false, state1: false, value: 0, value2: 0 });
const insure = (): void => receive(116002, { isInsure: true, equipBean: [{ count: 1, iId: Long.from(KEPT) }] });
const offer = (): void => receive(10030, { uid: gd.player.uid, itemList: [piece(KEPT, SABRE)] });

beforeEach(async () => {
    await scene.show('quiet');
    Object.assign(gd.player, { career: 1, sex: 1, equipInfo: { 1: { itemId: BETTER } } });
    gd.bag.myTradeItemByLid = {};
    receive(10064, { type: MAY_RECYCLE, isOpen: 1, endTime: 0, params: [] });
});

const recycled = (): number[] =>
    scene.sent.flatMap(([id, ...fields]) =>
        id === 10007 || id === 11029 ? (fields.at(-1) as Long[]).map(Number) : [],
    );

describe.each(WAYS)('Recycling $way', ({ fill, window, tap, comeIn, mark, go }) => {
    it.each<{ what: string; keep: (on: { tap: (lid: number) => void; comeIn: () => void }) => void }>([
        { what: 'what was unmarked by hand', keep: on => on.tap(KEPT) },
        {
            what: 'what was unmarked by hand before other things came',
            keep: on => {
                on.tap(KEPT);
                on.comeIn();
            },
        },
        { what: 'excellent pieces, protected since they were marked', keep: () => set(EXCELLENT) },
        { what: 'the own career’s pieces, protected since they were marked', keep: () => set(OWN_CAREER) },
        { what: 'what was insured since it was marked', keep: insure },
        { what: 'what lies on the table of a trade', keep: offer },
        {
            what: 'what is better than the worn piece by now',
            keep: () => {
                gd.player.equipInfo = {};
            },
        },
    ])('leaves $what', ({ keep }) => {
        fill();
        uim.show(window);
        mark();
        scene.frame();
        keep({ tap, comeIn });
        scene.frame();
        scene.sent.length = 0;
        go();
        scene.frame(A_SECOND);
        expect(recycled().filter(lid => lid !== LATER)).toEqual([UNWANTED]);
    });
});

it('leaves better armour of the own career in a full bag, even if only the other sex can wear it, until it is marked by hand', () => {
    inBag.fill();
    uim.show(inBag.window);
    pickUp([piece(LATER, ARMOUR)], 29);
    tick(AUTOMATIC, ROBE, ARMOUR);
    scene.frame();
    scene.sent.length = 0;
    change([], 2);
    scene.frame(A_SECOND);
    expect(recycled()).toEqual([UNWANTED]);
    for (const _ of ['off', 'on']) inBag.tap(LATER);
    change([], 1);
    scene.frame(A_SECOND);
    expect(recycled()).toEqual([LATER]);
});

it('recycles what was picked up by itself, but nothing that the player has made, bought, fetched or taken off', () => {
    tick(AUTOMATIC, ROBE);
    scene.sent.length = 0;
    pickUp([piece(UNWANTED, ROBE)], 4);
    change([piece(LATER, ROBE)], 2);
    const itemList = [piece(UNWANTED, ROBE), piece(LATER, ROBE)];
    receive(10002, { ...blankAnswer(10002), maxGridCount: 50, emptyFastGridCount: 2, itemList }); // the bag was put in order
    uim.show(inBag.window); // marks it, too
    change([], 2);
    scene.frame(A_SECOND);
    expect(recycled()).toEqual([UNWANTED]);
    scene.tap(part(inBag.window, 'btn_oneKey'));
    expect(recycled()).toContain(LATER);
});
