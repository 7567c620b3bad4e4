import { readFileSync } from 'node:fs';
import { createRequire } from 'node:module';
import { type Canvas, createCanvas, ImageData, Path2D, type SKRSContext2D } from '@napi-rs/canvas';
import { ramp, STEPS } from './colours';

export interface ReliefStyle {
    /** Width and height in pixels. */
    size?: number;
    /** How much of the picture the sign fills. */
    fill?: number;
    /** Direction in which the colours follow each other, in degrees; 90 is downwards. */
    angle?: number;
    turn?: number;
    flip?: boolean;
    gloss?: number;
    /** Fills holes inside the sign with a dark plate, so that a line drawing becomes a solid thing. */
    solid?: boolean;
}

const require = createRequire(import.meta.url);
let signs: Record<string, { body: string } | undefined> | null = null;

/** The outlines of a sign of the game-icons collection, in a square of 512. */
function outlines(name: string): Path2D[] {
    signs ??= JSON.parse(readFileSync(require.resolve('@iconify-json/game-icons/icons.json'), 'utf8')).icons;
    const body = signs?.[name]?.body;
    if (!body) throw new Error(`No sign ${name}`);
    return [...body.matchAll(/ d="([^"]+)"/g)].map(([, path]) => new Path2D(path));
}

/** Fills a sign in one colour, its fine gaps closed, its square of `size` centred at x, y. */
export function flatSign(g: SKRSContext2D, name: string, x: number, y: number, size: number, flip = false): void {
    g.save();
    g.translate(x, y);
    g.scale(((flip ? -1 : 1) * size) / 512, size / 512);
    g.translate(-256, -256);
    g.strokeStyle = g.fillStyle;
    g.lineWidth = 14;
    for (const path of outlines(name)) {
        g.fill(path);
        g.stroke(path);
    }
    g.restore();
}

const clamp = (value: number, low = 0, high = 1): number => (value < low ? low : Math.min(value, high));

/** Two box blurs of a square, close to a soft round one. */
function blur(source: Float32Array, n: number, radius: number): Float32Array {
    const across = new Float32Array(n * n);
    let from = source;
    for (let pass = 0; pass < 2; pass++) {
        const down = new Float32Array(n * n);
        const share = 1 / (2 * radius + 1);
        boxRows(from, across, n, radius, share, 1, n);
        boxRows(across, down, n, radius, share, n, 1);
        from = down;
    }
    return from;
}

/** Blurs along lines: `step` leads to the next pixel of a line, `line` to the next line. */
function boxRows(
    from: Float32Array,
    to: Float32Array,
    n: number,
    radius: number,
    share: number,
    step: number,
    line: number,
): void {
    for (let y = 0; y < n; y++) {
        let sum = 0;
        for (let x = -radius; x < n; x++) {
            if (x + radius < n) sum += from[y * line + (x + radius) * step] ?? 0;
            if (x - radius - 1 >= 0) sum -= from[y * line + (x - radius - 1) * step] ?? 0;
            if (x >= 0) to[y * line + x * step] = sum * share;
        }
    }
}

/** Which pixels lie outside the sign, reached from the upper left corner. */
function outside(alpha: Float32Array, n: number): Uint8Array {
    const seen = new Uint8Array(n * n);
    const open = [0];
    seen[0] = 1;
    for (let at = open.pop(); at !== undefined; at = open.pop()) {
        const x = at % n;
        for (const next of [x > 0 ? at - 1 : -1, x < n - 1 ? at + 1 : -1, at - n, at + n])
            if (next >= 0 && next < n * n && !seen[next] && (alpha[next] ?? 0) < 0.4) {
                seen[next] = 1;
                open.push(next);
            }
    }
    return seen;
}

function silhouette(name: string, n: number, { fill = 0.8, turn = 0, flip = false }: ReliefStyle): Float32Array {
    const g = createCanvas(n, n).getContext('2d');
    g.translate(n / 2, n / 2);
    g.rotate((turn * Math.PI) / 180);
    const scale = (n * fill) / 512;
    g.scale(flip ? -scale : scale, scale);
    g.translate(-256, -256);
    g.fillStyle = '#fff';
    for (const path of outlines(name)) g.fill(path);
    const { data } = g.getImageData(0, 0, n, n);
    return Float32Array.from({ length: n * n }, (_, i) => (data[i * 4 + 3] ?? 0) / 255);
}

/**
 * Turns a flat sign into a painted relief: its blurred outline is the height, the height gives the slope,
 * the slope the light, and the light picks from a ramp. One to four colours follow each other along `angle`.
 */
export function relief(name: string, colours: readonly string[], style: ReliefStyle = {}): Canvas {
    const { size: n = 128, angle = 90, gloss = 0.8, solid = true } = style;
    const alpha = silhouette(name, n, style);
    const k = n / 128;
    const soft = [1.3, 3, 7].map(radius => blur(alpha, n, Math.max(1, Math.round(radius * k))));
    const height = Float32Array.from(
        alpha,
        (_, i) => ((soft[0]?.[i] ?? 0) * 1.5 + (soft[1]?.[i] ?? 0) * 5 + (soft[2]?.[i] ?? 0) * 9) * k,
    );
    const rim = blur(alpha, n, Math.max(1, Math.round(1.6 * k)));
    const free = solid ? outside(alpha, n) : null;
    const ramps = colours.map(ramp);
    const [along, down] = [Math.cos((angle * Math.PI) / 180), Math.sin((angle * Math.PI) / 180)];
    let [low, high] = [Number.POSITIVE_INFINITY, Number.NEGATIVE_INFINITY];
    for (let i = 0; i < alpha.length; i++)
        if ((alpha[i] ?? 0) > 0.5) {
            const place = (i % n) * along + Math.floor(i / n) * down;
            low = Math.min(low, place);
            high = Math.max(high, place);
        }
    const pixels = new Uint8ClampedArray(n * n * 4);
    for (let y = 1; y < n - 1; y++)
        for (let x = 1; x < n - 1; x++) {
            const at = y * n + x;
            const cover = alpha[at] ?? 0;
            const plate = free && !free[at] ? 1 : 0;
            const shown = Math.max(plate, clamp((rim[at] ?? 0) * 3.4));
            if (shown <= 0) continue;
            const dx = (height[at + 1] ?? 0) - (height[at - 1] ?? 0);
            const dy = (height[at + n] ?? 0) - (height[at - n] ?? 0);
            const length = Math.hypot(dx, dy, 1.5);
            const [nx, ny, nz] = [-dx / length, -dy / length, 1.5 / length];
            const shine = Math.max(0, nx * -0.25 + ny * -0.42 + nz * 0.87) ** 22;
            const grain = Math.sin((x * 0.21) / k + Math.sin((y * 0.13) / k) * 2) * 0.018;
            const toLight = nx * -0.42 + ny * -0.66 + nz * 0.62;
            const light = clamp(0.2 + 0.62 * toLight + gloss * shine * 0.42 + (1 - y / n) * 0.1 + grain, 0, 0.999);
            const place = clamp((x * along + y * down - low) / (high - low + 1e-6), 0, 0.999) * (ramps.length - 1);
            const first = Math.floor(place);
            const blend = ramps.length > 1 ? clamp((place - first - 0.5) * 2.2 + 0.5) : 0;
            const step = Math.floor(light * (STEPS - 1));
            const part = light * (STEPS - 1) - step;
            const shade = (index: number, channel: number): number => {
                const colour = ramps[index] ?? ramps[0];
                const dark = colour?.[step * 3 + channel] ?? 0;
                return dark + ((colour?.[(step + 1) * 3 + channel] ?? 0) - dark) * part;
            };
            for (let c = 0; c < 3; c++) {
                const own = shade(first, c);
                const lit = blend > 0 ? own + (shade(first + 1, c) - own) * blend : own;
                const base = ramps[first];
                const below = plate
                    ? (base?.[c] ?? 0) * 0.55 + (base?.[6 + c] ?? 0) * (0.3 + 0.25 * (1 - y / n))
                    : ([26, 14, 20][c] ?? 0);
                pixels[at * 4 + c] = lit * cover + below * (1 - cover);
            }
            pixels[at * 4 + 3] = 255 * Math.max(cover, shown);
        }
    const canvas = createCanvas(n, n);
    canvas.getContext('2d').putImageData(new ImageData(pixels, n, n), 0, 0);
    return canvas;
}

/** Scales a square picture down in halves, which keeps it sharp and calm. */
export function shrink(picture: Canvas, size: number): Canvas {
    let from = picture;
    while (from.width > size) {
        const next = Math.max(size, Math.ceil(from.width / 2));
        const canvas = createCanvas(next, next);
        const g = canvas.getContext('2d');
        g.imageSmoothingQuality = 'high';
        g.drawImage(from, 0, 0, next, next);
        from = canvas;
    }
    return from;
}
