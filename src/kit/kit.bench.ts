import { clock } from '#platform/clock';
import { Texture } from '#platform/display';
import { frame } from '#platform/frame';
import { stage } from '#platform/stage';
import { median } from '../../tests/harness/median';
import { Group } from './Group';
import { Image } from './Image';
import { Label } from './Label';
import { vertical } from './layouts';

export interface KitFigure {
    name: string;
    /** Script time that it adds to a frame, in the middle of many. */
    ms: number;
    most: number;
}

export const ROUNDS = 15;
export const FRAMES = 20;

/** Measures the kit on the open stage. */
export function benchKit(): KitFigure[] {
    const { window, labels } = makeWindow();
    stage.root.addChild(window.view);
    let count = 0;
    const change = (): void => {
        const label = labels[++count % labels.length];
        if (label) label.text = `战力 ${count}`;
    };
    const added = Array.from({ length: ROUNDS }, () => {
        const idle = someFrames(() => {});
        return someFrames(change) - idle;
    });
    window.dispose();
    return [{ name: 'one changed label in a window of 300 nodes', most: 0.5, ms: Math.max(0, median(added)) }];
}

/** 60 rows of a group with a picture, a frame and two texts: 301 controls. */
function makeWindow(): { window: Group; labels: Label[] } {
    const window = new Group();
    const labels: Label[] = [];
    window.isRenderGroup = true;
    window.layout = vertical({ gap: 2 });
    for (let row = 0; row < 60; row++) {
        const line = window.addChild(new Group());
        for (const width of [40, 44])
            line.addChild(Object.assign(new Image(), { texture: Texture.WHITE, width, height: 10 }));
        for (const x of [50, 200]) {
            const label = line.addChild(Object.assign(new Label(`战力 ${row}`), { x, size: 16 }));
            labels.push(label);
        }
    }
    return { window, labels };
}

/** Script time of a frame, picture included, after `change`: the clocks of browsers are too coarse for a single one. */
export const frameTime = (change: () => void): number =>
    median(Array.from({ length: ROUNDS }, () => someFrames(change)));

function someFrames(change: () => void): number {
    const start = performance.now();
    for (let each = 0; each < FRAMES; each++) {
        change();
        frame.run(clock.now + 16);
    }
    return (performance.now() - start) / FRAMES;
}
