import { expect, it } from 'vitest';
import type { Box } from './Box';
import { Control } from './Control';
import { Group } from './Group';
import { Label } from './Label';
import { fixedPlaces, horizontal, type Layout, ring, tiles, vertical } from './layouts';

const box = (width: number, height: number, rest: Partial<Control> = {}): Control =>
    Object.assign(new Control(), { width, height }, rest);
const group = (rest: Partial<Group> = {}, ...children: Control[]): Group => {
    const made = Object.assign(new Group(), rest);
    for (const child of children) made.addChild(child);
    return made;
};
const placeOf = ({ x, y, width, height }: Box): number[] => [x, y, width, height];

it.each([
    { rule: 'x and y', given: { x: 7, y: 8 }, place: [7, 8, 40, 20] },
    { rule: 'left beats x', given: { x: 7, left: 5, y: 8 }, place: [5, 8, 40, 20] },
    { rule: 'right and bottom', given: { right: 10, bottom: 6 }, place: [150, 74, 40, 20] },
    { rule: 'both edges stretch', given: { left: 5, right: 10, top: 1, bottom: 2 }, place: [5, 1, 185, 97] },
    { rule: 'centres with offsets', given: { horizontalCenter: 10, verticalCenter: -5 }, place: [90, 35, 40, 20] },
    { rule: 'percent', given: { percentWidth: 50, percentHeight: 25, right: 0 }, place: [100, 0, 100, 25] },
    { rule: 'limits beat edges', given: { left: 0, right: 0, maxWidth: 120, minHeight: 30 }, place: [0, 0, 120, 30] },
    {
        rule: 'x is where the anchor stands',
        given: { left: 10, anchorX: 0.5, y: 50, pivotY: 4 },
        place: [30, 50, 40, 20],
    },
    { rule: 'scale changes nothing', given: { right: 10, scaleX: 0.5 }, place: [150, 0, 40, 20] },
])('places a control: $rule', ({ given, place }) => {
    const child = box(40, 20, given);
    group({ width: 200, height: 100 }, child);
    expect(placeOf(child)).toEqual(place);
});

const three = (): Control[] => [box(30, 10), box(50, 20), box(20, 30)];

it.each<{ layout: string; make: Layout; size: number[]; places: number[][] }>([
    {
        layout: 'row',
        make: horizontal({ gap: 5, left: 2 }),
        size: [112, 30],
        places: [
            [2, 0],
            [37, 0],
            [92, 0],
        ],
    },
    {
        layout: 'overlapping row',
        make: horizontal({ gap: -10 }),
        size: [80, 30],
        places: [
            [0, 0],
            [20, 0],
            [60, 0],
        ],
    },
    {
        layout: 'column',
        make: vertical({ gap: 5, align: 'center' }),
        size: [50, 70],
        places: [
            [10, 0],
            [0, 15],
            [15, 40],
        ],
    },
    {
        layout: 'tiles',
        make: tiles({ columns: 2, gapX: 4, gapY: 1 }),
        size: [104, 61],
        places: [
            [0, 0],
            [54, 0],
            [0, 31],
        ],
    },
    {
        layout: 'places',
        make: fixedPlaces([
            [9, 8],
            [70, 0],
        ]),
        size: [120, 30],
        places: [
            [9, 8],
            [70, 0],
            [0, 0],
        ],
    },
    {
        layout: 'ring',
        make: ring({ radius: 100, step: 90 }),
        size: [250, 230],
        places: [
            [110, 10],
            [200, 105],
            [115, 200],
        ],
    },
])('lays out as $layout', ({ make, size, places }) => {
    const made = group({ layout: make }, ...three());
    expect([made.width, made.height]).toEqual(size);
    expect(made.children.map(({ x, y }) => [Math.round(x), Math.round(y)])).toEqual(places);
});

it('gives what a row leaves to children with a percentage, and nothing to hidden ones', () => {
    const [first, second] = [box(0, 10, { percentWidth: 100 }), box(0, 10, { percentWidth: 300 })];
    const row = group({ width: 200, layout: horizontal({ gap: 10 }) }, box(40, 10), first, second);
    expect([first.width, second.width, second.x]).toEqual([35, 105, 95]);
    second.visible = false;
    expect(first.width).toBe(150);
    expect(row.height).toBe(10);
});

it('wraps a text whose width comes from its surroundings, and moves what stands below', () => {
    const text = Object.assign(new Label('桃园三结义'), { left: 5, right: 5, size: 20, lineSpacing: 4 });
    const below = box(10, 10);
    const window = group(
        { width: 200 },
        group({ left: 0, right: 0, layout: vertical({ gap: 6 }) }, group({ percentWidth: 100 }, text), below),
    );
    expect([text.height, below.y]).toEqual([20, 26]);
    window.width = 70;
    expect([text.layout.lines.length, text.height, below.y]).toEqual([2, 44, 50]);
    window.width = Number.NaN;
    expect([text.height, window.width]).toEqual([20, 110]);
});

it('wraps a text at its greatest width, or makes it smaller', () => {
    const text = Object.assign(new Label('桃园三结义'), { size: 20, lineSpacing: 4, maxWidth: 70 });
    expect([text.width, text.height]).toEqual([60, 44]);
    Object.assign(text, { autoShrink: true, width: 70 });
    expect([text.textWidth, text.height]).toEqual([70, 14]);
    const lines = (): number[] => text.layout.lines.map(line => line.height);
    Object.assign(text, { autoShrink: false, text: '桃园三结义，不求同日生', maxWidth: 84, width: 84, maxLines: 2 });
    expect([text.size, lines()]).toEqual([20, [14, 14]]);
    Object.assign(text, { maxLines: Number.POSITIVE_INFINITY, maxWidth: 100, width: 100, height: 40 });
    expect([text.size, lines()]).toEqual([20, [16, 16]]);
    Object.assign(text, { wrap: false, width: 77, height: Number.NaN }); // readable at least: then it wraps after all
    expect(lines()).toEqual([14, 14, 14]);
});

it('knows sizes and places at once, also of what is hidden or has moved to another parent', () => {
    const label = new Label('一二三');
    const first = group({ width: 300, height: 50 }, label);
    label.right = 0;
    expect(label.x).toBe(240);
    label.visible = false;
    label.text = '一二三四';
    expect(label.width).toBe(80);
    const second = group({ width: 100, height: 50 }, label);
    label.visible = true;
    expect([label.x, first.children.length, second.children.length]).toEqual([20, 0, 1]);
});

it('keeps its children in order, on the stage as well', () => {
    const [a, b, c] = [box(1, 1), box(2, 2), box(3, 3)];
    const made = group({}, a, b, c);
    a.raise();
    made.addChildBelow(c, b);
    made.addChildAt(a, 1);
    expect(made.children).toEqual([c, a, b]);
    expect(made.view.children).toEqual([c.view, a.view, b.view]);
});
