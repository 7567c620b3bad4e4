/*
 * Paints seamless square ground pictures and hands them out as raw RGBA arrays. `textureOf` looks
 * a name up among the finished pictures and runs its painter only on first use. Each painter goes
 * through `texture`, which fills a canvas with a base colour and lends out a seeded random source
 * and a `dab` function that repeats marks across the tile's edges. Marks take their values from
 * that shared source before `dab` is called, since `dab` may run the drawing several times and the
 * copies have to match.
 */
import { createCanvas, type SKRSContext2D } from '@napi-rs/canvas';
import { pick, type Random, randomFrom, TILE } from './noise';

/** One seamless ground picture, `TILE` pixels square, RGBA. */
export type Texture = Uint8ClampedArray;

type Colours = readonly [string, ...string[]];

/** Paints around the origin; what reaches over an edge of the tile appears again on the other side. */
type Dab = (x: number, y: number, reach: number, paint: () => void) => void;

/**
 * The order of calls to `random` is part of the picture: one more or one fewer call in a painter
 * changes everything painted after it, even with the same seed.
 */
function texture(base: string, seed: number, paint: (g: SKRSContext2D, random: Random, dab: Dab) => void): Texture {
    const g = createCanvas(TILE, TILE).getContext('2d');
    g.fillStyle = base;
    g.fillRect(0, 0, TILE, TILE);
    g.lineCap = 'round';
    g.lineJoin = 'round';
    // `reach` must be at least the distance that the mark extends from its origin. If it is too
    // small, the copy beyond the edge is skipped and a seam shows; if it is too large, the only
    // cost is drawing outside the canvas.
    const inside = (at: number, reach: number): boolean => at > -reach && at < TILE + reach;
    paint(g, randomFrom(seed), (x, y, reach, draw) => {
        // Tries nine positions and keeps those that touch the tile. With x = 5 and a reach of 14,
        // the copies at 5 and 517 are drawn and the one at -507 is skipped. A mark near a corner
        // is drawn four times.
        for (const left of [x - TILE, x, x + TILE]) {
            for (const top of [y - TILE, y, y + TILE]) {
                if (!inside(left, reach) || !inside(top, reach)) continue;
                // Restoring after each copy also undoes the alpha, scaling and clipping set by
                // `draw`, so painters needn't reset them.
                g.save();
                g.translate(left, top);
                draw();
                g.restore();
            }
        }
    });
    return new Uint8ClampedArray(g.getImageData(0, 0, TILE, TILE).data);
}

/** A soft round spot; `colour` without its alpha: "40,80,40". */
function spot(g: SKRSContext2D, radius: number, colour: string, alpha: number): void {
    // The colour has faded to nothing at `radius`, so the corners of the square filled below stay
    // invisible.
    const fill = g.createRadialGradient(0, 0, 0, 0, 0, radius);
    fill.addColorStop(0, `rgba(${colour},${alpha})`);
    fill.addColorStop(1, `rgba(${colour},0)`);
    g.fillStyle = fill;
    g.fillRect(-radius, -radius, 2 * radius, 2 * radius);
}

function ellipse(g: SKRSContext2D, x: number, y: number, wide: number, high: number, colour: string): void {
    g.fillStyle = colour;
    g.beginPath();
    g.ellipse(x, y, wide, high, 0, 0, 7);
    g.fill();
}

/** Thousands of short blades, the lower ones in front; `colours` from dark and frequent to light and rare. */
function grass(base: string, colours: Colours, seed: number, blades: number): Texture {
    return texture(base, seed, (g, random, dab) => {
        for (let i = 0; i < 110; i++) {
            const colour = pick(random, ['40,80,40', '170,180,80', '60,110,50']);
            const radius = 30 + random() * 60;
            dab(random() * TILE, random() * TILE, radius, () => spot(g, radius, colour, 0.13));
        }
        // All places are drawn first, because sorting them by y is what lets lower blades be
        // painted over upper ones.
        const places = Array.from({ length: blades }, () => ({ x: random() * TILE, y: random() * TILE }));
        for (const { x, y } of places.sort((a, b) => a.y - b.y)) {
            const length = 5 + random() * 7;
            const bend = (random() - 0.5) * 6;
            // Squaring favours low indexes. With five colours the first is taken when the random
            // number is below about 0.45, the last only from about 0.89 on.
            const colour = colours[Math.floor(random() ** 2 * colours.length)] ?? colours[0];
            const width = 1 + random() * 1.3;
            dab(x, y, 14, () => {
                g.strokeStyle = colour;
                g.globalAlpha = 0.34;
                g.lineWidth = width;
                g.beginPath();
                g.moveTo(0, 0);
                g.quadraticCurveTo(bend * 0.2, -length * 0.6, bend, -length);
                g.stroke();
            });
        }
    });
}

function pebble(g: SKRSContext2D, size: number, colour: string): void {
    g.globalAlpha = 0.5;
    ellipse(g, size * 0.25, size * 0.35, size * 1.15, size * 0.75, '#5f4638');
    g.globalAlpha = 1;
    ellipse(g, 0, 0, size, size * 0.66, colour);
    g.globalAlpha = 0.55;
    ellipse(g, -size * 0.25, -size * 0.2, size * 0.5, size * 0.26, '#e0d4ba');
}

/** Trodden earth: soft blotches, scratches along the way, a few pebbles. */
function earth(base: string, blotches: Colours, scratches: Colours, stones: number, seed: number): Texture {
    return texture(base, seed, (g, random, dab) => {
        for (let i = 0; i < 420; i++) {
            const radius = 10 + random() * 46;
            const colour = pick(random, blotches);
            dab(random() * TILE, random() * TILE, radius, () => {
                // Flattens the round spot to 0.55 of its height, as the ground is seen at a slant.
                // The reach stays the full radius, which the width still needs.
                g.scale(1, 0.55);
                spot(g, radius, colour, 0.2);
            });
        }
        for (let i = 0; i < 2600; i++) {
            const colour = pick(random, scratches);
            const length = 4 + random() * 9;
            const [width, sag, end] = [1 + random(), (random() - 0.5) * 4, (random() - 0.5) * 3];
            // Half a scratch is shorter than 13 pixels and its round cap adds less than 1, so a
            // reach of 14 just holds it.
            dab(random() * TILE, random() * TILE, 14, () => {
                g.globalAlpha = 0.22;
                g.strokeStyle = colour;
                g.lineWidth = width;
                g.beginPath();
                g.moveTo(-length, 0);
                g.quadraticCurveTo(0, sag, length, end);
                g.stroke();
            });
        }
        for (let i = 0; i < stones; i++) {
            // Between 1.4 and 6.4, mostly small. The largest pebble's shadow ends about 9 pixels
            // to the right (6.4 * 0.25 + 6.4 * 1.15), within the reach of 10 used below.
            const size = 1.4 + random() ** 2 * 5;
            const colour = pick(random, ['#a89a86', '#b8a88e', '#948474']);
            dab(random() * TILE, random() * TILE, 10, () => pebble(g, size, colour));
        }
    });
}

interface Masonry {
    joint: string;
    faces: Colours;
    /** Stones across and down a tile. */
    columns: number;
    /**
     * Has to be even: every second course is shifted by half a stone, so an odd number would put
     * two courses of equal shift together where tiles meet.
     */
    rows: number;
    /**
     * Chance from 0 to 1 that a stone gets a crack.
     */
    cracks: number;
}

/** Cut stones in courses: lit upper and left edges, dark lower and right ones, blotched faces. */
function masonry({ joint, faces, columns, rows, cracks }: Masonry, seed: number): Texture {
    const width = TILE / columns;
    const height = TILE / rows;
    return texture(joint, seed, (g, random, dab) => {
        const wobble = (): number => (random() - 0.5) * width * 0.035;
        const line = (...points: (readonly [number, number])[]): void => {
            // On an empty path the first `lineTo` only sets the starting point, so no `moveTo` is
            // needed.
            g.beginPath();
            for (const [x, y] of points) g.lineTo(x, y);
        };
        for (let stone = 0; stone < columns * rows; stone++) {
            const row = Math.floor(stone / columns);
            // Slabs are 64 pixels wide and get the full 2; bricks are 32 wide and get 1.12. The
            // base colour shows through as the joint.
            const gap = Math.min(2, width * 0.035);
            const corner = (x: number, y: number) =>
                [(x ? width - gap : gap) + wobble(), (y ? height - gap : gap) + wobble()] as const;
            const corners = [corner(0, 0), corner(1, 0), corner(1, 1), corner(0, 1)] as const;
            const face = pick(random, faces);
            const seed = Math.floor(random() * 1e6);
            // The last slab of a shifted course starts at 7.5 * 64 = 480 and ends at 544; its copy
            // at -32 supplies the missing half on the left.
            dab(((stone % columns) + (row % 2) / 2) * width + 0.01, row * height + 0.01, width + 6, () => {
                const own = randomFrom(seed); // the same face on both sides of an edge
                line(...corners);
                g.closePath();
                g.fillStyle = face;
                g.strokeStyle = face;
                g.lineWidth = gap;
                g.fill();
                g.stroke();
                // Keeps blotches and cracks on this stone. The edge lines below are clipped too,
                // so only their inner half shows.
                g.clip();
                // Scales with the area: 26 blotches on a slab, 5 on a brick.
                for (let i = 0; i < width * height * 0.0095; i++) {
                    g.globalAlpha = 0.13;
                    const colour = own() < 0.5 ? '#e8dcc0' : '#6a5c50';
                    ellipse(g, own() * width, own() * height, 4 + own() * 14, 2 + own() * 5, colour);
                }
                g.globalAlpha = 0.5;
                g.lineWidth = gap * 1.1;
                g.strokeStyle = '#e8dcc2';
                // Corners run clockwise from the upper left, so 3, 0, 1 follows the left and upper
                // edges.
                line(corners[3], corners[0], corners[1]);
                g.stroke();
                g.strokeStyle = '#5c5048';
                line(corners[1], corners[2], corners[3]);
                g.stroke();
                if (own() < cracks) {
                    g.lineWidth = 1;
                    line([own() * width, 0], [own() * width, height * 0.5], [own() * width, height]);
                    g.stroke();
                }
            });
        }
    });
}

/** A tilled field: ridges of earth with young plants in rows. */
function crops(seed: number): Texture {
    const ROWS = 16;
    return texture('#8a6844', seed, (g, random, dab) => {
        for (let row = 0; row < ROWS; row++) {
            const y = (row * TILE) / ROWS;
            for (const [top, high, colour] of [
                [0, 9, '#5c4330'],
                [9, 5, '#74553a'],
                [20, 8, '#a88258'],
            ] as const) {
                g.fillStyle = colour;
                // The bands span the whole tile and the last one ends at 480 + 28 = 508, so they
                // repeat without `dab`.
                g.fillRect(0, y + top, TILE, high);
            }
        }
        for (let i = 0; i < 2400; i++) {
            const colour = pick(random, ['#4a3626', '#b8946a', '#6a4e36', '#96744c']);
            const [wide, high] = [2 + random() * 5, 1 + random() * 2];
            dab(random() * TILE, random() * TILE, 12, () => {
                g.globalAlpha = 0.4;
                ellipse(g, 0, 0, wide, high, colour);
            });
        }
        for (let plant = 0; plant < ROWS * 24; plant++) {
            const [column, row] = [plant % 24, Math.floor(plant / 24)];
            const leaves = Array.from({ length: 7 }, () => [(random() - 0.5) * 15, 5 + random() * 8] as const);
            // The shift of 0.3 to 0.7 keeps each plant's foot inside its own column of about 21
            // pixels.
            const x = (column + 0.3 + random() * 0.4) * (TILE / 24);
            // 23 to 25 pixels down a 32 pixel row lies on the light band painted from 20 to 28.
            dab(x, (row * TILE) / ROWS + 23 + random() * 2, 20, () => {
                g.globalAlpha = 0.35;
                ellipse(g, 2, 1, 8, 3, '#2c2418');
                g.globalAlpha = 1;
                g.lineWidth = 2.2;
                leaves.forEach(([lean, high], i) => {
                    g.strokeStyle = ['#3f6e30', '#5c9038', '#84b04a'][i % 3] ?? '#5c9038';
                    g.beginPath();
                    g.moveTo(0, 0);
                    g.quadraticCurveTo(lean * 0.4, -high, lean, -high * 0.8);
                    g.stroke();
                });
            });
        }
    });
}

/** Upright splinters of stone with a lit and a dark side. */
function cliff(seed: number): Texture {
    return texture('#8a7a6c', seed, (g, random, dab) => {
        for (let i = 0; i < 900; i++) {
            const width = 8 + random() * 22;
            const height = 18 + random() * 46;
            const colour = pick(random, ['#a8947e', '#6f6058', '#94826e', '#5c4e4c', '#bba88e', '#7d6e64']);
            const slant = random() * 8;
            dab(random() * TILE, random() * TILE, 70, () => {
                g.globalAlpha = 0.4;
                g.fillStyle = colour;
                g.beginPath();
                // `slant` lowers the upper left corner by up to 8 pixels, so the tops don't line
                // up.
                g.moveTo(-width * 0.5, -height * 0.5 + slant);
                g.lineTo(width * 0.3, -height * 0.5);
                g.lineTo(width * 0.5, height * 0.3);
                g.lineTo(width * 0.05, height * 0.5);
                g.lineTo(-width * 0.42, height * 0.34);
                g.fill();
                g.globalAlpha = 0.42;
                g.strokeStyle = '#d6c4a4';
                g.lineWidth = 1.4;
                g.beginPath();
                g.moveTo(-width * 0.42, height * 0.3);
                g.lineTo(-width * 0.5, -height * 0.4);
                g.lineTo(width * 0.28, -height * 0.5);
                g.stroke();
                g.strokeStyle = '#3a2e36';
                g.beginPath();
                g.moveTo(width * 0.3, -height * 0.5);
                g.lineTo(width * 0.5, height * 0.3);
                g.lineTo(width * 0.05, height * 0.5);
                g.stroke();
            });
        }
    });
}

const SLABS = ['#b0a592', '#a89c8a', '#bbb09c', '#9f9484', '#b4a68e'] as const;
const BRICKS = ['#a39684', '#968a7a', '#ada08c', '#8c8072', '#a08e78'] as const;

/** The grounds that maps are painted from. */
const PAINTERS = {
    // Entries are functions, so nothing is painted until it is asked for. Fixed seeds give the
    // same picture wherever it is painted, which strips of one map painted separately need to fit
    // together.
    grass: () => grass('#6b8c3c', ['#4a7033', '#5d8438', '#7ea044', '#94b04e', '#b4c464'], 3, 15000),
    meadow: () => grass('#8f9a48', ['#6f8440', '#8a9848', '#a8ac54', '#c4bc68', '#d8cc80'], 4, 12000),
    earth: () =>
        earth(
            '#b08f62',
            ['120,88,60', '205,172,120', '150,112,78'],
            ['#8a6a48', '#cdb080', '#7a5a42', '#d8be90'],
            150,
            5,
        ),
    litter: () =>
        earth('#5f6a38', ['60,52,34', '110,120,60', '84,70,44'], ['#4a4a2c', '#8a7a44', '#6a8040', '#a88a50'], 30, 8),
    // `columns` and `rows` here must agree with `stone` in Ground.ts: 512 / 8 = 64 wide and `TILE`
    // / 12 high. Otherwise covers would end in the middle of stones. The same holds for bricks,
    // with 32 by 16.
    slabs: () => masonry({ joint: '#6f685f', faces: SLABS, columns: 8, rows: 12, cracks: 0.3 }, 6),
    bricks: () => masonry({ joint: '#686056', faces: BRICKS, columns: 16, rows: 32, cracks: 0.05 }, 9),
    crops: () => crops(8),
    cliff: () => cliff(7),
} satisfies Record<string, () => Texture>;

export type TextureName = keyof typeof PAINTERS;

/**
 * Kept as long as the module lives, at 512 * 512 * 4 bytes each. Callers receive the stored array
 * itself, so writing to it would alter the texture for everyone.
 */
const painted = new Map<TextureName, Texture>();

/** A texture; it is painted once. */
export function textureOf(name: TextureName): Texture {
    const texture = painted.get(name) ?? PAINTERS[name]();
    painted.set(name, texture);
    return texture;
}
