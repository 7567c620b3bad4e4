/*
 * Reduces RGBA pixels to a palette and writes them as an indexed PNG. Pixels become coarse colour
 * keys, the keys are counted, and the colours are split into boxes until there are 255 or nothing
 * is left to split. A box then gives one palette entry, its mean colour, and the rows store the
 * entry's number for each pixel. Entry 0 is kept for transparent pixels.
 */
import { promisify } from 'node:util';
import { deflate } from 'node:zlib';

const pack = promisify(deflate);

/** A colour of a picture (red, green, blue, alpha) and how many pixels have it. */
type Colour = readonly [r: number, g: number, b: number, a: number, count: number];
interface Box {
    colours: Colour[];
    /** The channel in which the colours differ most, and how much it is worth to split there. */
    channel: number;
    gain: number;
}

/** How much the eye notices a difference in each channel. */
const WEIGHTS = [1, 1.25, 0.8, 1.1] as const;
const CHANNELS = [0, 1, 2, 3] as const;
/** Pixels fainter than this are dropped. */
const FAINT = 4;

/**
 * Six bits for each of red, green and blue and five for alpha make 23 bits, so a key is never
 * negative and -1 is free to mean transparent. Red 201 becomes 50, which is later read back as 200
 * and gives the same key again.
 */
const keyOf = (r: number, g: number, b: number, a: number): number =>
    (r >> 2) | ((g >> 2) << 6) | ((b >> 2) << 12) | ((a >> 3) << 18);

function measure(colours: Colour[]): Box {
    let [channel, widest, pixels] = [0, -1, 0];
    for (const c of CHANNELS) {
        let [low, high] = [255, 0];
        for (const colour of colours) {
            low = Math.min(low, colour[c]);
            high = Math.max(high, colour[c]);
        }
        const spread = (high - low) * WEIGHTS[c];
        if (spread > widest) [channel, widest] = [c, spread];
    }
    for (const colour of colours) pixels += colour[4];
    // The root lets large areas count for more without taking the whole palette. A single colour
    // has gain 0, which ends its splitting.
    return { colours, channel, gain: colours.length > 1 ? widest * Math.sqrt(pixels) : 0 };
}

/** Halves a box where half of its pixels lie on either side. */
function split({ colours, channel }: Box): [Box, Box] {
    const by = channel as (typeof CHANNELS)[number];
    colours.sort((a, b) => a[by] - b[by]);
    const half = colours.reduce((sum, colour) => sum + colour[4], 0) / 2;
    let [at, pixels] = [0, 0];
    // Stops before the last colour so that the right half isn't empty. Counts 5, 1, 1, 1 have a
    // half of 4, so the first colour stands alone against the other three.
    while (at < colours.length - 1 && pixels < half) pixels += colours[at++]?.[4] ?? 0;
    at = Math.max(1, at);
    return [measure(colours.slice(0, at)), measure(colours.slice(at))];
}

function chunk(type: string, data: Buffer): Buffer {
    const out = Buffer.alloc(data.length + 12);
    out.writeUInt32BE(data.length, 0);
    out.write(type, 4, 'latin1');
    data.copy(out, 8);
    // Covers the type and the data but not the length. The sum is a signed number, which an
    // unsigned write would refuse when negative.
    out.writeInt32BE(checksum(out.subarray(4, 8 + data.length)), 8 + data.length);
    return out;
}

const TABLE = Int32Array.from({ length: 256 }, (_, n) => {
    let value = n;
    for (let bit = 0; bit < 8; bit++) value = value & 1 ? (value >>> 1) ^ 0xedb88320 : value >>> 1;
    return value;
});
const checksum = (data: Buffer): number => {
    let sum = -1;
    for (const byte of data) sum = (TABLE[(sum ^ byte) & 255] ?? 0) ^ (sum >>> 8);
    return sum ^ -1;
};

/** A PNG of at most 255 colours, each with its own transparency, and a quarter of the usual size. */
export async function palettePng(pixels: Uint8ClampedArray, w: number, h: number): Promise<Buffer> {
    const keys = new Int32Array(w * h).fill(-1);
    for (let i = 0, at = 0; at < keys.length; i += 4, at++) {
        const alpha = pixels[i + 3] ?? 0;
        if (alpha >= FAINT) keys[at] = keyOf(pixels[i] ?? 0, pixels[i + 1] ?? 0, pixels[i + 2] ?? 0, alpha);
    }
    const counts = new Map<number, number>();
    // Counts runs of equal neighbours at once, which spares the map a visit for each pixel.
    for (let at = 0; at < keys.length; ) {
        const [key = -1, first] = [keys[at], at];
        while (keys[at] === key) at++;
        if (key >= 0) counts.set(key, (counts.get(key) ?? 0) + at - first);
    }
    const colours = [...counts].map(
        ([key, count]): Colour => [
            (key & 63) << 2,
            ((key >> 6) & 63) << 2,
            ((key >> 12) & 63) << 2,
            (key >> 18) << 3,
            count,
        ],
    );
    const boxes = colours.length ? [measure(colours)] : [];
    while (boxes.length < 255) {
        const next = boxes.reduce((best, box, i) => (box.gain > (boxes[best]?.gain ?? 0) ? i : best), 0);
        const box = boxes[next];
        if (!box?.gain) break;
        boxes.splice(next, 1, ...split(box));
    }
    // One entry more than there are boxes: the zeros at 0 are the transparent one, and 255 boxes
    // still fit a byte.
    const palette = Buffer.alloc((boxes.length + 1) * 3);
    const alphas = Buffer.alloc(boxes.length + 1);
    const places = new Map<number, number>();
    boxes.forEach((box, i) => {
        const pixelCount = box.colours.reduce((sum, colour) => sum + colour[4], 0);
        const mean = (c: (typeof CHANNELS)[number]): number =>
            box.colours.reduce((sum, colour) => sum + colour[c] * colour[4], 0) / pixelCount;
        // Keys hold the lower end of a step of 4, so 2 brings the mean back to the middle; alpha
        // has steps of 8 and gets 4. Full alpha comes back as 248 and has to become 255 again, or
        // solid areas would turn slightly transparent.
        for (const c of [0, 1, 2] as const) palette[(i + 1) * 3 + c] = Math.min(255, mean(c) + 2);
        alphas[i + 1] = mean(3) > 246 ? 255 : Math.min(255, mean(3) + 4);
        for (const [r, g, b, a] of box.colours) places.set(keyOf(r, g, b, a), i + 1);
    });
    const rows = Buffer.alloc((w + 1) * h);
    let [last, place] = [-1, 0];
    for (let y = 0, from = 0, to = 0; y < h; y++) {
        // Leaves the row's first byte at 0, which tells PNG that the row is unfiltered.
        to++;
        for (let x = 0; x < w; x++) {
            const key = keys[from++] ?? -1;
            if (key !== last) [last, place] = [key, places.get(key) ?? 0];
            rows[to++] = place;
        }
    }
    const header = Buffer.alloc(13);
    header.writeUInt32BE(w, 0);
    header.writeUInt32BE(h, 4);
    header[8] = 8;
    header[9] = 3;
    return Buffer.concat([
        Buffer.from([137, 80, 78, 71, 13, 10, 26, 10]),
        chunk('IHDR', header),
        chunk('PLTE', palette),
        chunk('tRNS', alphas),
        chunk('IDAT', await pack(rows, { level: 8 })),
        chunk('IEND', Buffer.alloc(0)),
    ]);
}
