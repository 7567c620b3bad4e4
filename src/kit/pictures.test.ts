import { expect, it } from 'vitest';
import { filters } from '#platform/filters';
import { loader } from '#platform/loader';
import { stage } from '#platform/stage';
import { files } from '../../tests/harness/files';
import { openScreen } from '../../tests/harness/screen';
import { BitmapLabel } from './BitmapLabel';
import { Button } from './Button';
import { Group } from './Group';
import { Image } from './Image';
import { ProgressBar } from './ProgressBar';
import { Rect } from './Rect';
import { ScrollingLabel } from './ScrollingLabel';

const screen = await openScreen(200, 100);

/** A sheet of plain colours side by side: name -> colour and width; all are 20 high. */
async function loadSheet(
    name: string,
    frames: Record<string, [color: string, width: number, grid?: number[]]>,
): Promise<void> {
    const canvas = document.createElement('canvas') as HTMLCanvasElement & { toBuffer(type: string): Buffer };
    canvas.width = 200;
    canvas.height = 20;
    const pen = canvas.getContext('2d');
    const boxes: Record<string, object> = {};
    let x = 0;
    for (const [frame, [color, w, grid]] of Object.entries(frames)) {
        if (pen) pen.fillStyle = color;
        pen?.fillRect(x, 0, w, 20);
        boxes[frame] = { x, y: 0, w, h: 20, grid };
        x += w;
    }
    files.set(`ui/${name}.png`, canvas.toBuffer('image/png'));
    files.set(`ui/${name}.json`, JSON.stringify({ image: `${name}.png`, frames: boxes }));
    loader.addConfig({ groups: {}, resources: { [`${name}_json`]: { type: 'sheet', url: `ui/${name}.json` } } });
}

it('is as large as its picture, stretches to what it is told, and clears at once', async () => {
    await loadSheet('a', { red: ['#f00', 40], framed: ['#0f0', 30, [4, 4, 4, 4]] });
    const row = new Group();
    stage.root.addChild(row.view);
    const image = row.addChild(new Image('a_json.red'));
    const sizes = [image.width];
    image.onLoaded(texture => sizes.push(texture?.width ?? -1));
    await screen.loaded();
    sizes.push(image.width);
    image.maxHeight = 10;
    sizes.push(image.width);
    image.maxHeight = Number.POSITIVE_INFINITY;
    image.width = 80;
    screen.frame();
    expect([sizes, screen.pixel(70, 5), screen.pixel(81, 5)]).toEqual([
        [0, 40, 40, 20],
        [255, 0, 0],
        [0, 0, 0],
    ]);
    image.source = 'framed';
    screen.frame();
    expect([image.height, screen.pixel(70, 5), image.grid]).toEqual([20, [0, 255, 0], [4, 4, 4, 4]]);
    image.source = '';
    screen.frame();
    expect(screen.pixel(5, 5)).toEqual([0, 0, 0]);
    row.dispose();
});

it('writes numbers with pictures, the point with the one named "d"', async () => {
    await loadSheet('b', { num_0: ['#fff', 10], num_1: ['#fff', 6], num_d: ['#fff', 4] });
    const label = new BitmapLabel('', '10.1');
    Object.assign(label, { prefix: 'b_json.num_', letterSpacing: -2 });
    await screen.loaded();
    expect([label.width, label.height, label.widthOf('.')]).toEqual([20, 20, 4]);
    label.text = '1?';
    expect(label.width).toBe(4);
    label.dispose();
});

it('shows the picture of a state, or makes do without one', async () => {
    await loadSheet('c', { go: ['#00f', 30], go_down: ['#0ff', 30], go_on: ['#ff0', 30] });
    const button = new Button('c_json.go');
    await screen.loaded();
    const look = (): string => `${button.background.source} ${button.filters !== null}`;
    const looks = [look()];
    for (const change of [
        { state: 'down' },
        { state: null, selected: true },
        { selected: false, enabled: false },
    ] as const) {
        Object.assign(button, change);
        looks.push(look());
    }
    expect(looks).toEqual(['c_json.go false', 'c_json.go_down false', 'c_json.go_on false', 'c_json.go true']);
    button.dispose();
});

it('stays grey for its owner while it is pressed and chosen', () => {
    const button = Object.assign(new Button('red'), { width: 100, height: 40, filters: [filters.gray] });
    stage.root.addChild(button.view);
    screen.tap(50, 20);
    button.selected = true;
    expect(button.filters).toEqual([filters.gray]);
    button.dispose();
});

it('fills a bar as far as its value goes', () => {
    const bar = Object.assign(new ProgressBar({ back: 'red', fill: 'red' }), { width: 104, height: 12, maximum: 40 });
    const fills = [10, 60, -1].map(value => Object.assign(bar, { value }).fill.width);
    expect(fills).toEqual([25, 100, 0]);
    bar.dispose();
});

it('moves a name only where it is too long, and again and again', () => {
    const name = Object.assign(new ScrollingLabel('方天画戟'), { width: 50 });
    stage.root.addChild(name.view);
    screen.frame();
    const places = [400, 200, 1500, 1600, 500].map(ms => {
        screen.frame(ms);
        return Math.round(name.label.x);
    });
    name.text = '戟';
    screen.frame(2000);
    screen.frame(2000);
    expect([places, name.label.x]).toEqual([[0, -1, -16, -30, 0], 0]);
    Object.assign(name, { text: '方天画戟', width: 76 });
    screen.frame(2000);
    expect([name.label.x, name.label.scaleX]).toEqual([0, 0.95]); // a little narrower, and at rest
    name.dispose();
});

it('hides everything behind a mask that has no width or no height', () => {
    const red = Object.assign(new Rect(0xff0000), { width: 100, height: 100 });
    const mask = new Rect();
    screen.root.addChild(red.view, mask.view);
    red.mask = mask;
    const seen = [0, 100].map(width => {
        Object.assign(mask, { width, height: 100 - width });
        screen.frame();
        return screen.pixel(20, 50)[0];
    });
    for (const part of [red, mask]) part.dispose();
    expect(seen).toEqual([0, 0]);
});
