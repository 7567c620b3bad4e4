import { beforeEach, expect, it } from 'vitest';
import { openScreen } from '../../../tests/harness/screen';
import { Button } from '../Button';
import { Label } from '../Label';
import { Component } from '../skins/Component';
import { ItemRenderer } from './ItemRenderer';
import { List } from './List';
import { columns } from './layouts';
import { Scroller } from './Scroller';

class Row extends ItemRenderer<{ name: string }> {
    readonly label = this.addChild(new Label());

    override createChildren(): void {
        Object.assign(this, { width: 300, height: 50 });
    }

    protected override dataChanged(): void {
        this.label.text = this.data?.name ?? '';
    }
}

const rows = (kind: string, count = 20): { name: string }[] =>
    Array.from({ length: count }, (_, at) => ({ name: `${kind}${at}` }));

let screen: Awaited<ReturnType<typeof openScreen>>;
beforeEach(async () => {
    screen = await openScreen();
});

/** Choices at 0, a button at 400, and at 600 a list that is scrolled, with a text that is scrolled below it. */
function openWindow() {
    const window = new Component();
    const [choices, list] = [new List<{ name: string }>(), new List<{ name: string }>()];
    choices.itemRenderer = list.itemRenderer = Row;
    choices.items = rows('choice', 4);
    list.items = rows('a');
    const button = Object.assign(new Button(), { x: 400, width: 100, height: 50 });
    const scroller = Object.assign(new Scroller(), { x: 600, width: 300, height: 200, viewport: list });
    const label = new Label('一'.repeat(400));
    const text = Object.assign(new Scroller(), { x: 600, y: 300, width: 300, height: 100, viewport: label });
    for (const part of [choices, button, scroller, text]) window.addChild(part);
    screen.root.addChild(window.view);
    screen.frame();
    scroller.scrollTo({ y: 300 });
    text.scrollTo({ y: 200 });
    screen.frame();
    return { window, choices, list, button, scroller, text, label };
}
type Window = ReturnType<typeof openWindow>;

const wait = (ms: number): void => {
    for (let at = 0; at < ms; at += 20) screen.frame(20);
};
const CHOICE: [number, number] = [20, 70];
const BUTTON: [number, number] = [420, 20];
const ROW: [number, number] = [620, 20];

it.each<{ what: string; tap?: [number, number]; late?: number; change(window: Window): void; at: number }>([
    { what: 'another list', tap: CHOICE, change: ({ list }) => (list.items = rows('b')), at: 0 },
    {
        what: 'another list that the server sends',
        tap: CHOICE,
        late: 300,
        change: ({ list }) => (list.items = rows('b')),
        at: 0,
    },
    { what: 'the same list, made anew', tap: CHOICE, change: ({ list }) => (list.items = rows('a')), at: 300 },
    {
        what: 'one more in the same list',
        tap: CHOICE,
        change: ({ list }) => (list.items = [{ name: 'new' }, ...rows('a')]),
        at: 300,
    },
    {
        what: 'another list, and code has found the place in it',
        tap: CHOICE,
        change({ list }) {
            list.items = rows('b');
            list.reveal(14);
        },
        at: 634,
    },
    { what: 'what a button does with the list', tap: BUTTON, change: ({ list }) => (list.items = rows('b')), at: 300 },
    { what: 'what a row does with its own list', tap: ROW, change: ({ list }) => (list.items = rows('b')), at: 300 },
    { what: 'news', change: ({ list }) => (list.items = rows('b')), at: 300 },
    {
        what: 'news long after a choice',
        tap: CHOICE,
        late: 5000,
        change: ({ list }) => (list.items = rows('b')),
        at: 300,
    },
])('$what: a scrolled list then stands at $at', ({ tap, late = 0, change, at }) => {
    const window = openWindow();
    if (tap) screen.tap(...tap);
    wait(late);
    change(window);
    screen.frame();
    expect(window.scroller.scrollY).toBe(at);
    expect(window.list.getCell(Math.ceil(at / 56))).not.toBeNull();
});

it('leaves a list where a finger brings it after a choice, and stops one that still runs on', () => {
    const { scroller } = openWindow();
    const drag = (): void => {
        screen.press(700, 180, { id: 2 });
        for (let y = 170; y >= 20; y -= 10) {
            screen.move(700, y, { id: 2 });
            screen.frame(16);
        }
        screen.release(700, 20, { id: 2 });
    };
    screen.tap(...CHOICE);
    drag();
    expect(scroller.scrollY).toBe(440);
    screen.tap(...CHOICE);
    const at = scroller.scrollY;
    wait(500);
    expect([at >= 440, scroller.scrollY]).toEqual([true, at]);
});

it('begins texts and rows of prizes anew, too, but not those of other windows', () => {
    const [own, other] = [openWindow(), openWindow()];
    other.window.y = 500;
    const prizes = own.window.addChild(new List<{ name: string }>());
    Object.assign(prizes, { y: 420, layout: columns(), maxWidth: 500, itemRenderer: Row, items: rows('a', 6) });
    const placeOfPrizes = (): number | undefined => prizes.getCell(0)?.x;
    screen.frame();
    screen.press(200, 440, { id: 2 });
    for (const x of [180, 100]) screen.move(x, 440, { id: 2 });
    screen.frame(200);
    screen.release(100, 440, { id: 2 });
    wait(500);
    const places = (): unknown[] => [own.text.scrollY, placeOfPrizes(), other.text.scrollY];
    const show = (text: string): void => {
        for (const { label } of [own, other]) label.text = text.repeat(400);
        prizes.items = rows(text, 6);
        screen.frame();
    };
    show('二');
    expect(places()).toEqual([200, -80, 200]);
    screen.tap(...CHOICE);
    show('三');
    expect(places()).toEqual([0, 0, 200]);
});
