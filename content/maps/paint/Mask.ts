import { createCanvas, ImageData, type SKRSContext2D } from '@napi-rs/canvas';
import type { Shape, Spot } from '../plan';
import { clamp, mix } from './noise';

export const CELL_WIDTH = 48;
export const CELL_HEIGHT = 32;

/** Masks are drawn at a quarter of the size: their edges are soft anyway, noise makes them ragged. */
const SCALE = 4;
/** Drawn beyond the map's edges, so that blurring doesn't fade what goes on there. */
const BORDER = 24;

/** A smooth line through all points (and back to the first one when `closed`). */
export function curve(points: readonly Spot[], closed = false): Spot[] {
    const count = points.length;
    const at = (index: number): Spot => {
        const wrapped = closed ? (index + count) % count : clamp(index, 0, count - 1);
        return points[wrapped] ?? [0, 0];
    };
    const STEPS = 14;
    const line: Spot[] = [];
    for (let i = 0; i < (closed ? count : count - 1); i++) {
        const [a, b, c, d] = [at(i - 1), at(i), at(i + 1), at(i + 2)];
        const along = (axis: 0 | 1, t: number): number =>
            0.5 *
            (2 * b[axis] +
                (c[axis] - a[axis]) * t +
                (2 * a[axis] - 5 * b[axis] + 4 * c[axis] - d[axis]) * t * t +
                (3 * b[axis] - a[axis] - 3 * c[axis] + d[axis]) * t * t * t);
        for (let step = 0; step < STEPS; step++) line.push([along(0, step / STEPS), along(1, step / STEPS)]);
    }
    return closed ? line : [...line, at(count - 1)];
}

function drawShape(g: SKRSContext2D, shape: Shape): void {
    g.beginPath();
    if ('line' in shape) {
        for (const [x, y] of curve(shape.line)) g.lineTo(x, y);
        g.lineWidth = shape.width;
        g.stroke();
        return;
    }
    if ('box' in shape) g.rect(...shape.box);
    else if ('area' in shape) for (const [x, y] of curve(shape.area, true)) g.lineTo(x, y);
    else {
        const [x, y, width, height] = shape.round;
        g.ellipse(x, y, width / 2, height / 2, 0, 0, 7);
    }
    g.fill();
}

function sheet(columns: number, rows: number): SKRSContext2D {
    const width = (columns * CELL_WIDTH) / SCALE + 2 * BORDER;
    return createCanvas(width, (rows * CELL_HEIGHT) / SCALE + 2 * BORDER).getContext('2d');
}

/** How much of each place shapes cover, from 0 to 1, with blurred edges. Places are pixels of the map. */
export class Mask {
    private readonly height: number;

    private constructor(
        private readonly width: number,
        private readonly values: Float32Array,
    ) {
        this.height = values.length / width;
    }

    /** `blur`: softness of the edges in pixels of the map. */
    static of(shapes: readonly Shape[], columns: number, rows: number, blur: number): Mask {
        const g = sheet(columns, rows);
        g.fillStyle = '#fff';
        g.strokeStyle = '#fff';
        g.lineCap = 'round';
        g.lineJoin = 'round';
        g.translate(BORDER, BORDER);
        g.scale(CELL_WIDTH / SCALE, CELL_HEIGHT / SCALE);
        for (const shape of shapes) drawShape(g, shape);
        return Mask.blurred(g, blur);
    }

    /** A mask from a value for each place, asked for every eighth pixel of the map. */
    static from(columns: number, rows: number, blur: number, value: (x: number, y: number) => number): Mask {
        const g = sheet(columns, rows);
        const width = g.canvas.width / 2;
        const height = g.canvas.height / 2;
        const coarse = createCanvas(width, height);
        const image = new ImageData(width, height);
        for (let i = 0; i < width * height; i++) {
            const x = ((i % width) * 2 - BORDER) * SCALE;
            image.data[i * 4 + 3] = 255 * value(x, (Math.floor(i / width) * 2 - BORDER) * SCALE);
        }
        coarse.getContext('2d').putImageData(image, 0, 0);
        g.drawImage(coarse, 0, 0, width * 2, height * 2);
        return Mask.blurred(g, blur);
    }

    private static blurred(g: SKRSContext2D, blur: number): Mask {
        const { width, height } = g.canvas;
        const soft = createCanvas(width, height).getContext('2d');
        if (blur) soft.filter = `blur(${blur / SCALE}px)`;
        soft.drawImage(g.canvas, 0, 0);
        const { data } = soft.getImageData(0, 0, width, height);
        return new Mask(
            width,
            Float32Array.from({ length: width * height }, (_, i) => (data[i * 4 + 3] ?? 0) / 255),
        );
    }

    at(x: number, y: number): number {
        const { width, values } = this;
        const column = clamp(x / SCALE + BORDER - 0.5, 0, width - 1.001);
        const row = clamp(y / SCALE + BORDER - 0.5, 0, this.height - 1.001);
        const left = Math.floor(column);
        const top = Math.floor(row);
        const i = top * width + left;
        const upper = mix(values[i] ?? 0, values[i + 1] ?? 0, column - left);
        const lower = mix(values[i + width] ?? 0, values[i + width + 1] ?? 0, column - left);
        return mix(upper, lower, row - top);
    }
}
