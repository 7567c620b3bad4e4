import { type Canvas, createCanvas, ImageData, type SKRSContext2D } from '@napi-rs/canvas';
import type { CraftResult } from '../workshop/crafts';
import { keyOf, Layout } from './Layout';
import { growOne } from './paint/growth';
import { randomFrom } from './paint/noise';
import type { MapPlan } from './plan';
import type { DrawnProp, Look } from './props/drawProp';

const SHADE = 0.4;

interface Stamp {
    picture: Canvas;
    shadow: Canvas;
    /** Where the upper left corners lie from the thing's foot. */
    at: readonly [x: number, y: number];
    shadowAt: readonly [x: number, y: number];
}

/** A thing's picture and its soft shadow, ready to be put down many times. */
function stampOf({ pixels, width, height, x, y, shadow }: DrawnProp): Stamp {
    const picture = createCanvas(width, height);
    picture.getContext('2d').putImageData(new ImageData(pixels, width, height), 0, 0);
    let [left, top, right, bottom] = [0, 0, 0, 0];
    for (let i = 0; i < shadow.length; i += 2) {
        const [across = 0, down = 0] = shadow.subarray(i, i + 2);
        [left, right] = [Math.min(left, across), Math.max(right, across)];
        [top, bottom] = [Math.min(top, down), Math.max(bottom, down)];
    }
    const MARGIN = 14;
    const sharp = createCanvas(Math.ceil(right - left) + 2 * MARGIN, Math.ceil(bottom - top) + 2 * MARGIN);
    const g = sharp.getContext('2d');
    g.translate(MARGIN - left, MARGIN - top);
    g.beginPath();
    for (let i = 0; i < shadow.length; i += 6) {
        const [ax = 0, ay = 0, bx = 0, by = 0, cx = 0, cy = 0] = shadow.subarray(i, i + 6);
        const area = (bx - ax) * (cy - ay) - (by - ay) * (cx - ax);
        if (Math.abs(area) < 0.3) continue;
        g.moveTo(ax, ay); // all of them turn the same way, so that they add up to one area
        g.lineTo(area > 0 ? bx : cx, area > 0 ? by : cy);
        g.lineTo(area > 0 ? cx : bx, area > 0 ? cy : by);
    }
    g.fill('nonzero');
    const soft = createCanvas(sharp.width, sharp.height);
    const blurred = soft.getContext('2d');
    blurred.filter = 'blur(3px)';
    blurred.drawImage(sharp, 0, 0);
    return { picture, shadow: soft, at: [-x, -y], shadowAt: [left - MARGIN, top - MARGIN] };
}

/** Small plants and stones, one or two on each cell of grass. */
function grow(g: SKRSContext2D, layout: Layout): void {
    const { terrain, plan } = layout;
    const random = randomFrom(plan.seed + 9);
    for (let i = plan.columns * plan.rows * 1.3; i > 0; i--) {
        const [x, y] = [random() * terrain.width, random() * terrain.height];
        if (!layout.isMeadow(x, y)) continue;
        g.save();
        g.translate(x, y - terrain.heightAt(x, y));
        growOne(g, random);
        g.restore();
    }
}

/** What threads have painted side by side for one map. */
export interface MapPieces {
    /** The ground from left to right, in strips of equal width. */
    ground: readonly Awaited<CraftResult<'ground'>>[];
    /** What stands on it. */
    props: readonly { look: Look; drawn: DrawnProp }[];
}

/** Puts the pieces together: the picture of a whole map. */
export function compose(plan: MapPlan, { ground, props }: MapPieces): Canvas {
    const layout = new Layout(plan);
    const { terrain, placed } = layout;
    const canvas = createCanvas(terrain.width, terrain.height);
    const g = canvas.getContext('2d');
    const strip = terrain.width / ground.length;
    for (const [i, pixels] of ground.entries())
        g.putImageData(new ImageData(pixels, strip, terrain.height), i * strip, 0);
    const stamps = new Map(props.map(({ look, drawn }) => [keyOf(look), stampOf(drawn)]));
    grow(g, layout);
    const put = (draw: (stamp: Stamp, x: number, y: number) => void): void => {
        for (const { look, x, y } of placed) {
            const stamp = stamps.get(keyOf(look));
            if (stamp) draw(stamp, x, y);
        }
    };
    g.globalAlpha = SHADE;
    put(({ shadow, shadowAt: [left, top] }, x, y) => g.drawImage(shadow, x + left, y + top));
    g.globalAlpha = 1;
    put(({ picture, at: [left, top] }, x, y) => g.drawImage(picture, x + left, y + top));
    return canvas;
}
