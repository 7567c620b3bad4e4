import { beforeEach, expect, it } from 'vitest';
import { log } from '#platform/log';
import { stage } from '#platform/stage';
import { openScreen } from '../../../tests/harness/screen';
import { Group } from '../Group';
import { Label } from '../Label';
import { type Layout, ring, vertical } from '../layouts';
import { ArrayCollection } from './ArrayCollection';
import { ItemRenderer } from './ItemRenderer';
import { List } from './List';
import { columns, type EvenLayout, grid, rows } from './layouts';
import { Scroller } from './Scroller';

interface Item {
    name: string;
    height?: number;
}

/** 400 wide, 40 high unless its item says otherwise; notes what it was given. */
class Row extends ItemRenderer<Item> {
    static bound: string[] = [];
    readonly label = new Label();

    override createChildren(): void {
        this.width = 400;
        this.addChild(this.label);
    }

    protected override dataChanged(): void {
        if (this.data?.name === 'broken') throw new Error('no such row');
        this.height = this.data?.height ?? 40;
        this.label.text = this.data?.name ?? '';
        Row.bound.push(`${this.itemIndex} ${this.data?.name}${this.selected ? ' selected' : ''}`);
    }
}

const names = (count: number): Item[] => Array.from({ length: count }, (_, at) => ({ name: `n${at}` }));

let screen: Awaited<ReturnType<typeof openScreen>>;
beforeEach(async () => {
    screen = await openScreen();
    Row.bound = [];
});

/** At 100, 100; 200 high: without other items five rows of 40 with gaps of 10, the last one just out of view. */
function openList(
    items: readonly Item[],
    layout: Layout = rows({ gap: 10 }),
): { list: List<Item>; scroller: Scroller } {
    const scroller = new Scroller();
    const list = new List<Item>();
    list.itemRenderer = Row;
    list.layout = layout;
    list.items = items;
    Object.assign(scroller, { x: 100, y: 100, width: 400, height: 200, viewport: list });
    screen.root.addChild(scroller.view);
    screen.frame();
    return { list, scroller };
}

it('makes only the cells in view and uses them again', () => {
    const { list, scroller } = openList(names(5000));
    expect([list.cells.length, scroller.contentHeight, scroller.endY]).toEqual([5, 249_990, 249_790]);
    expect(Row.bound).toEqual(['0 n0', '1 n1', '2 n2', '3 n3', '4 n4']);
    const cells = new Set(list.cells);
    Row.bound = [];
    scroller.scrollY = 120;
    screen.frame();
    expect(Row.bound).toEqual(['5 n5', '6 n6']);
    scroller.scrollY = 1e9;
    screen.frame();
    expect(list.cells.map(cell => cell.itemIndex)).toEqual([4995, 4996, 4997, 4998, 4999]);
    expect(list.cells.every(cell => cells.has(cell))).toBe(true);
    expect(list.getCell(4999)?.toStage().y).toBe(260);
});

it('brings cells into view that are used again and look the same', () => {
    const { list, scroller } = openList(Array.from({ length: 100 }, () => ({ name: 'empty' })));
    scroller.scrollY = 2000;
    screen.frame();
    screen.frame();
    expect(list.cells.map(cell => cell.toStage().y)).toEqual([100, 150, 200, 250, 300]);
});

it('shows a cell that is used again from its start, wherever the player has scrolled it to', () => {
    class Page extends Row {
        readonly scroller = new Scroller();
        override createChildren(): void {
            super.createChildren();
            Object.assign(this.label, { width: 100 });
            this.addChild(Object.assign(this.scroller, { width: 100, height: 20, viewport: this.label }));
        }
    }
    const { list, scroller } = openList(names(100).map(({ name }) => ({ name: name.repeat(40) })));
    list.itemRenderer = Page;
    screen.frame();
    const places = (): number[] => list.cells.map(cell => (cell as Page).scroller.scrollY);
    for (const cell of list.cells) (cell as Page).scroller.scrollY = 30;
    list.items = list.items.source.map(({ name }) => ({ name: `${name}!` }));
    screen.frame();
    expect(places()).toEqual([30, 30, 30, 30, 30]); // the same place: he may be reading
    scroller.scrollY = 2000;
    screen.frame();
    expect(places()).toEqual([0, 0, 0, 0, 0]);
});

it('leaves the first frame to the window around many new cells, and makes them bit by bit', () => {
    const list = new List<Item>();
    list.itemRenderer = Row;
    list.items = names(60);
    screen.root.addChild(list.view);
    const made = Array.from({ length: 4 }, () => {
        screen.frame();
        return list.cells.length;
    });
    expect(made).toEqual([1, 25, 49, 60]); // the first one tells the size of all
    list.items = names(50);
    screen.frame();
    expect([list.cells.length, Row.bound.length]).toEqual([50, 110]); // used again at once
});

it('draws once a frame, and only the cells whose items changed', () => {
    const { list } = openList(names(5));
    let drawn = 0;
    list.onDrawn(() => drawn++);
    const { items } = list;
    const change = (...changes: (() => void)[]): string[] => {
        Row.bound = [];
        for (const one of changes) one();
        expect(Row.bound).toEqual([]);
        screen.frame();
        return Row.bound;
    };
    const [first] = items.source;
    expect(
        change(
            () => items.replaceItemAt({ name: 'x' }, 1),
            () => items.replaceItemAt({ name: 'y' }, 1),
            () => first && items.itemUpdated(first),
        ),
    ).toEqual(['0 n0', '1 y']);
    expect(change(() => items.removeItemAt(0))).toEqual(['0 y', '1 n2', '2 n3', '3 n4']);
    expect(change(() => items.addItem({ name: 'z' }))).toEqual(['4 z']);
    expect(change(() => items.refresh())).toHaveLength(5);
    expect(drawn).toBe(4);
    expect(change(() => items.removeAll())).toEqual([]);
    expect([list.cells.length, list.height]).toEqual([0, 200]);
});

it('makes all cells where their heights differ', () => {
    const items = names(12);
    items[1] = { name: 'high', height: 100 };
    const { list, scroller } = openList(items);
    expect(list.cells.map(cell => cell.y).slice(0, 4)).toEqual([0, 50, 160, 210]);
    expect([list.cells.length, scroller.contentHeight]).toEqual([12, 12 * 50 - 10 + 60]);
    const [opened] = list.cells;
    if (opened) opened.height = 80; // a row that unfolds pushes the others at once
    screen.frame();
    expect(list.getCell(1)?.y).toBe(90);
});

it.each([
    ['rows', rows({ gap: 10 })],
    ['a layout that needs all cells', vertical({ gap: 10 })],
])('brings an item into the middle, but nothing beyond its ends: %s', (_, layout) => {
    const { list, scroller } = openList(names(50), layout);
    const at = (index: number): number => {
        list.center(index);
        return scroller.scrollY;
    };
    expect([at(20), at(1), at(49)]).toEqual([20 * 50 - (scroller.height - 40) / 2, 0, scroller.endY]);
});

it('notices while scrolling that heights differ', () => {
    const items = names(50);
    items[30] = { name: 'high', height: 100 };
    const { list, scroller } = openList(items);
    expect(list.cells).toHaveLength(5);
    list.reveal(30);
    screen.frame();
    expect([scroller.contentHeight, list.getCell(31)?.y]).toEqual([50 * 50 - 10 + 60, 31 * 50 + 60]);
});

it.each<[string, EvenLayout, number[][]]>([
    [
        'overlapping rows',
        rows({ gap: -18 }),
        [
            [0, 0],
            [0, 22],
            [0, 44],
        ],
    ],
    [
        'those in view side by side, with a margin',
        columns({ gap: 5, left: 7 }),
        [
            [7, 0],
            [412, 0],
        ],
    ],
    [
        'two columns',
        grid({ columns: 2, gapX: 1, gapY: 2 }),
        [
            [0, 0],
            [401, 0],
            [0, 42],
        ],
    ],
    [
        'two rows, column by column',
        grid({ rows: 2, gapX: 1, gapY: 2 }),
        [
            [0, 0],
            [0, 42],
            [401, 0],
        ],
    ],
    [
        'as many as fit',
        grid({ tileWidth: 190, gapX: 20, gapY: 0 }),
        [
            [0, 0],
            [210, 0],
            [0, 40],
        ],
    ],
])('places %s', (_, layout, places) => {
    const { list } = openList(names(3), layout);
    expect(list.cells.map(cell => [cell.x, cell.y])).toEqual(places);
});

it('follows any other layout with all its cells', () => {
    const { list, scroller } = openList(names(8));
    list.layout = ring({ radius: 300 });
    screen.frame();
    expect(list.cells).toHaveLength(8);
    expect(scroller.contentHeight).toBe(640);
});

it('selects what is tapped and keeps the place through a refill', () => {
    const { list } = openList(names(5));
    const told: unknown[] = [];
    list.onSelect(index => told.push(index));
    list.onItemTap((item, { index, cell }) => told.push([item.name, index, cell.selected]));
    screen.tap(150, 170);
    screen.tap(150, 170);
    screen.tap(150, 145); // between two rows
    expect(told).toEqual([1, ['n1', 1, true], ['n1', 1, true]]);
    Row.bound = [];
    list.items.removeAll();
    list.items = names(3);
    screen.frame();
    expect(Row.bound).toEqual(['0 n0', '1 n1 selected', '2 n2']);
    list.multiple = true;
    screen.tap(150, 110);
    screen.tap(150, 210);
    screen.tap(150, 170);
    expect([...list.selectedIndices]).toEqual([0, 2]);
    expect(list.cells.map(cell => cell.selected)).toEqual([true, false, true]);
});

it('waits with its cells until the page that holds it is shown', () => {
    const { list, scroller } = openList(names(5));
    scroller.removeFromParent();
    const page = new Group();
    page.addChild(scroller);
    page.visible = false;
    const window = new Group();
    window.addChild(page);
    screen.root.addChild(window.view);
    list.items = names(5000);
    screen.frame();
    expect(list.cells.length).toBeLessThan(10);
    page.visible = true;
    screen.frame();
    expect([list.cells.length, scroller.contentHeight]).toEqual([5, 249_990]);
    list.dispose();
    expect(scroller.viewport).toBe(null);
});

it('shows the other rows when one is broken', () => {
    openList([{ name: 'a' }, { name: 'broken' }, { name: 'c' }]);
    expect(Row.bound).toEqual(['0 a', '2 c']);
    expect(log.lines.at(-1)).toContain('no such row');
});

it('leaves the list alone that a collection was filled from', () => {
    const own = [1, 2];
    const items = new ArrayCollection(own);
    items.addItem(3);
    items.source = own;
    items.removeItemAt(0);
    expect([own, items.source]).toEqual([[1, 2], [2]]);
});

it('makes the cells of a row smaller that would leave its widest, and rolls them by where nobody could read them', () => {
    const list = new List<Item>();
    list.itemRenderer = Row;
    Object.assign(list, { layout: columns({ gap: 0 }), maxWidth: 800, height: 40, items: names(2) });
    const page = new Scroller();
    const group = new Group();
    group.addChild(list);
    group.addChild(Object.assign(new Group(), { y: 40, height: 1000 }));
    Object.assign(page, { width: 1280, height: 200, viewport: group });
    screen.root.addChild(page.view);
    const places = (): number[][] => {
        screen.frame();
        return list.cells.map(({ x, y, scaleX }) => [x, y, scaleX]);
    };
    const full = [
        [0, 0, 1],
        [400, 0, 1],
    ];
    expect(places()).toEqual(full);
    list.maxWidth = 960;
    list.items = names(3);
    expect(places()).toEqual([0, 320, 640].map(x => [x, 4, 0.8]));
    const told: number[] = [];
    list.onItemTap((_item, { index }) => told.push(index));
    for (const x of [10, 330, 950]) screen.tap(x, 20);
    expect(told).toEqual([0, 1, 2]);

    list.maxWidth = 1000;
    list.items = names(5);
    expect(places()).toEqual([0, 1, 2, 3, 4].map(at => [at * 400, 0, 1]));
    const drag = (...way: [number, number][]): void => {
        for (const [at, [x, y]] of way.entries()) {
            if (at) screen.move(x, y, { id: 2 });
            else screen.press(x, y, { id: 2 });
            screen.frame(200);
        }
        const [x, y] = way.at(-1) ?? [0, 0];
        screen.release(x, y, { id: 2 });
        for (let frames = 0; frames < 60; frames++) screen.frame();
    };
    drag([500, 20], [480, 20], [80, 20]);
    screen.tap(100, 20);
    screen.tap(990, 20);
    screen.tap(1010, 20); // cut off
    expect([told.slice(3), page.scrollY]).toEqual([[1, 3], 0]);
    drag([500, 30], [500, 10], [500, 0]);
    expect([places()[0]?.[0], page.scrollY]).toEqual([-400, 10]);

    page.scrollY = 0;
    list.items = names(5); // the same, with news
    expect(places()[0]?.[0]).toBe(-400);
    const turn = (deltaX: number, deltaY: number): void => {
        const event = { clientX: 500, clientY: 20, deltaX, deltaY, deltaMode: 0 };
        stage.renderer?.canvas.dispatchEvent(Object.assign(new Event('wheel'), event));
        for (let frames = 0; frames < 200; frames++) screen.frame();
    };
    turn(120, 2);
    turn(0, 30);
    expect([Math.round(places()[0]?.[0] ?? 0), page.scrollY]).toEqual([-520, 30]);
    page.scrollY = 0;
    list.items = names(2);
    expect(places()).toEqual(full);
});
