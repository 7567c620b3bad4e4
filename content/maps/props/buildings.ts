/*
 * Builds the houses, gates, towers and walls of a map by adding blocks, posts, roofs and ornaments
 * to the site it is given. The exported functions return nothing; what they make is in the site's
 * model. Each works around the middle of its ground at height 0, with the front to the south,
 * where z is positive. Small helpers make the parts that recur, such as rows of posts, name boards
 * and tower floors. Heights are mostly plain numbers that build on one another, so whoever raises
 * a wall must also move the beam, roof and lanterns above it.
 */
import { type Material, material } from '../../art/render/Material';
import type { Vector } from '../../art/render/vector';
import type { Site } from './Site';
import { SURFACE } from './surfaces';

const { stone, darkStone, red, teal, plaster, gold, blue, lattice, darkWood, planks } = SURFACE;

/**
 * The seam at u = 14 is the middle of a door 28 wide, like that of `house`. The pattern reads
 * `doorPaper`, declared below, so it must not run before this module has loaded.
 */
const door = material('#6a2c20', {
    pattern: (u, v, _, paint) => {
        if (Math.abs(u - 14) < 0.7) paint.light = -0.3;
        else if (v > 20 && (u % 4 < 0.9 || v % 4 < 0.9)) paint.material = doorPaper;
    },
});
const doorPaper = material('#d8a860');

/** A board with a gilt frame and three golden strokes that stand for its name. */
function nameBoard(site: Site, y: number, z: number, width: number, height: number): void {
    // The board's front lies at z + 1.5, the strokes reach z + 2.6 and the frame z + 3, so the
    // writing stands out from the board yet stays within its frame.
    site.block(0, y, z, width, height, 1.5, blue);
    for (const edge of [y - 1, y + height - 1]) site.block(0, edge, z + 1, width + 1.5, 2, 2, gold);
    for (const side of [-1, 1]) site.block(side * (width + 1), y - 1, z + 1, 1.4, height + 2, 2, gold);
    for (const x of [-0.58, 0, 0.58]) {
        site.block(x * width, y + height * 0.22, z + 2, width * 0.17, 1.2, 0.6, gold);
        site.block(x * width, y + height * 0.56, z + 2, width * 0.18, 1.2, 0.6, gold);
        site.block(x * width, y + height * 0.14, z + 2, 0.8, height * 0.7, 0.6, gold);
    }
}

/**
 * The places are distances from the middle of the site, and all posts of a row share one foot
 * height and one depth.
 */
function pillars(site: Site, places: readonly number[], y: number, z: number, height: number, radius = 2.8): void {
    for (const x of places) site.post(x, y, z, height, radius, red);
}

/**
 * Even steps from -width to width, both ends included: 5 over 58 gives -58, -29, 0, 29 and 58. The
 * count must be at least 2, as 1 would divide 0 by 0.
 */
const spread = (count: number, width: number): number[] =>
    Array.from({ length: count }, (_, i) => (i / (count - 1) - 0.5) * 2 * width);

/** A family house: stone base, white walls between red posts, a hipped roof, two lanterns. */
export function house(site: Site, tiles: Material): void {
    site.block(0, 0, 0, 60, 5, 32, darkStone);
    site.block(0, 5, 0, 52, 48, 22, plaster);
    pillars(site, [-52, -20, 20, 52], 5, 26, 48);
    for (const side of [-1, 1]) {
        // Windows and doors are thin blocks that stick out of the wall a little. The wall ends at
        // z = 22 and the window at 23.3; faces in the same plane would compete for the same
        // pixels.
        site.block(side * 36, 17, 22.5, 11, 24, 0.8, lattice);
        site.block(side * 36, 13, 23.5, 13, 2, 2, darkWood);
    }
    site.block(0, 5, 22.8, 14, 40, 0.8, door);
    // The beam fills 53 to 57, from the top of the wall to the foot of the roof on the next line.
    site.block(0, 53, 0, 56, 4, 27, teal, red);
    site.roof(0, 57, 0, { width: 70, depth: 42, height: 30, tiles, ridge: 0.62 });
    for (const side of [-1, 1]) site.lantern(side * 20, 44, 31);
    // The upper step is 4 high around z = 33, the lower one 2 high around z = 37. They overlap, so
    // no gap opens between them.
    for (const step of [0, 1]) site.block(0, 0, 33 + step * 4, 16, 4 - step * 2, 3, stone);
}

/** A low farmhouse with a thatched roof, a rain barrel and a bundle of straw. */
export function cottage(site: Site): void {
    const clayWall = material('#c8a878', { shadow: '#4a3450' });
    site.block(0, 0, 0, 44, 34, 20, clayWall);
    for (const x of [-44, -14, 14, 44]) site.post(x, 0, 21, 34, 2, darkWood);
    site.block(0, 0, 20.8, 10, 28, 0.8, planks);
    for (const side of [-1, 1]) site.block(side * 28, 12, 20.8, 7, 12, 0.8, lattice);
    // The roof starts 2 below the top of the wall, which closes the joint, and the small lift
    // keeps the thatch almost straight at its corners.
    site.roof(0, 32, 0, { width: 58, depth: 36, height: 34, tiles: SURFACE.thatch, ridge: 0.5, lift: 1 });
    site.post(52, 0, 24, 16, 7, SURFACE.wood);
    // With its middle at 6 and a half height of 8, the bundle sinks 2 into the ground and so lies
    // flat on it.
    site.ball(-54, 6, 22, [11, 8, 8], SURFACE.straw);
}

/** A shop open to the street, with goods on its counter and a sign beside it. */
export function shop(site: Site, tiles: Material, colour: string): void {
    site.block(0, 0, -4, 50, 4, 30, darkStone);
    // The closed part ends at z = -4. From there to the posts at z = 20 the shop is open, with
    // only the side walls and the counter in between.
    site.block(0, 4, -16, 46, 46, 12, plaster);
    for (const side of [-1, 1]) site.block(side * 44, 4, 0, 2, 46, 18, planks);
    pillars(site, [-46, 46], 4, 20, 46);
    site.block(0, 4, 14, 40, 15, 6, planks);
    const goods = ['#d8402a', '#e8a03a', '#7aa84a', '#6a8ac8', '#c87a9a'].map(tone => material(tone, { gloss: 0.4 }));
    for (let i = 0; i < 14; i++) {
        // One random number is used for each of the 14 goods. The index stays within the list, so
        // `red` only satisfies the type.
        const look = goods[Math.floor(site.random() * goods.length)] ?? red;
        // Every third piece, from the first on, is an upright jar on the counter's top at 19. The
        // others are balls that sink 1 into it, in two rows by turns.
        if (i % 3) site.ball(-36 + i * 5.5, 21, 13 + (i % 2) * 4, 3, look, 8);
        else site.post(-36 + i * 5.5, 19, 14, 8, 2.6, look, 8);
    }
    for (const x of [-28, -10, 8, 26]) site.block(x, 22, -3.6, 7, 16, 0.6, lattice);
    // Twelve stripes across, the odd ones in plain cloth, and a darker hem along the front edge.
    const awning = material(colour, {
        pattern: (u, v, _, paint) => {
            if (Math.floor(u * 12) & 1) paint.material = SURFACE.cloth;
            if (v > 0.86) paint.light = -0.1;
        },
    });
    // Falls from 50 at the wall side to 38 at the street and sags by 2 halfway: v = 0.5 gives 50 -
    // 6 - 2 = 42.
    const slope = (u: number, v: number): Vector => [
        (u - 0.5) * 100,
        50 - v * 12 - Math.sin(v * 3.14) * 2,
        16 + v * 20,
    ];
    site.model.grid(24, 6, slope, awning, { open: true });
    site.block(0, 50, -4, 50, 4, 26, teal, red);
    site.roof(0, 54, -4, { width: 62, depth: 36, height: 26, tiles, ridge: 0.62 });
    site.flag(62, 0, 26, 66, colour, 14, 32, true);
    site.lantern(-38, 40, 27);
    site.lantern(38, 40, 27);
}

/** An inn of two storeys with a gallery. */
export function inn(site: Site, tiles: Material): void {
    site.block(0, 0, 0, 66, 5, 34, darkStone);
    site.block(0, 5, 0, 58, 44, 24, plaster);
    pillars(site, spread(5, 58), 5, 28, 44);
    for (const x of [-43, -15, 15, 43]) site.block(x, 12, 24.5, 9, 28, 0.8, lattice);
    site.block(0, 5, 25, 9, 34, 0.8, door);
    site.roof(0, 46, 0, { width: 76, depth: 42, height: 14, tiles, ridge: 0.78, lift: 7 });
    // The upper storey starts at 58, while the lower roof ends at 46 + 14 = 60, so the two overlap
    // instead of leaving a gap.
    site.block(0, 58, 0, 48, 34, 18, plaster);
    pillars(site, spread(5, 48), 58, 20, 34, 2.3);
    site.block(0, 58, 22, 50, 3, 1.4, red);
    site.block(0, 67, 22, 50, 1.6, 1.2, red);
    for (const x of [-36, -12, 12, 36]) site.block(x, 66, 18.6, 8, 20, 0.7, lattice);
    site.block(0, 92, 0, 52, 4, 22, teal, red);
    site.roof(0, 96, 0, { width: 66, depth: 38, height: 28, tiles, ridge: 0.6, lift: 9 });
    // At z = 44 the board hangs in front of the lower eaves, which reach 42, and is not hidden
    // beneath them.
    nameBoard(site, 44, 44, 17, 9);
    for (const x of [-52, -34, 34, 52]) site.lantern(x, 38, 42, 1.1);
}

/** The governor's hall: seven bays, a double roof, a name board. */
export function hall(site: Site): void {
    site.block(0, 0, 0, 104, 8, 42, stone, darkStone);
    site.block(0, 8, -4, 90, 50, 26, plaster);
    // Eight posts make the seven bays; the windows and the two door leaves below are placed by
    // hand to suit them.
    pillars(site, spread(8, 92), 8, 28, 50, 3.3);
    for (const x of [-78, -52, -26, 26, 52, 78]) site.block(x, 15, 22.6, 9.5, 32, 0.8, lattice);
    for (const x of [-9, 9]) site.block(x, 8, 22.8, 8.6, 42, 0.8, red);
    for (let i = 0; i < 18; i++) {
        // Studs in three rows of six, left and right by turns. For i = 9 the side is right, the
        // column 1 and the row 1, which gives x = 8.5 and y = 27.
        const x = (i % 2 ? 1 : -1) * (3.5 + Math.floor((i % 6) / 2) * 5);
        site.ball(x, 16 + Math.floor(i / 6) * 11, 24, 1.1, gold, 6);
    }
    site.block(0, 56, 0, 96, 5, 32, teal, red);
    site.roof(0, 60, 0, { width: 116, depth: 52, height: 22, tiles: SURFACE.greenTiles, ridge: 0.76, lift: 11 });
    site.block(0, 76, -2, 66, 16, 16, plaster);
    pillars(site, spread(7, 66), 76, 15, 16, 2.4);
    site.block(0, 90, -2, 70, 4, 20, teal, red);
    site.roof(0, 93, -2, { width: 88, depth: 40, height: 32, tiles: SURFACE.greenTiles, ridge: 0.62, lift: 12 });
    nameBoard(site, 74, 38, 24, 13);
    for (const x of [-66, -40, 40, 66]) site.lantern(x, 48, 44, 1.2);
    // Each step is 2.6 lower and 5 farther south than the one before; the first is level with the
    // base at 8.
    for (let step = 0; step < 3; step++) site.block(0, 0, 44 + step * 5, 30, 8 - step * 2.6, 4, stone);
}

/** Four posts, a curled roof and a bench between them. */
export function pavilion(site: Site): void {
    site.block(0, 0, 0, 34, 5, 28, stone, darkStone);
    for (const x of [-27, 27]) for (const z of [-21, 21]) site.post(x, 5, z, 42, 2.6, red);
    for (const side of [-1, 1]) {
        site.block(side * 27, 13, 0, 3, 2, 20, planks);
        site.block(side * 29, 18, 0, 0.8, 5, 20, red);
    }
    // Benches stand on three sides only, so the south stays open as the way in.
    site.block(0, 13, -21, 26, 2, 3, planks);
    site.post(0, 5, 0, 9, 2.4, stone);
    site.post(0, 14, 0, 2, 8, stone, 14);
    site.block(0, 45, 0, 32, 4, 26, teal, red);
    // So short a ridge makes the roof look almost pointed, and the golden ball sits on its middle.
    site.roof(0, 49, 0, { width: 46, depth: 40, height: 30, tiles: SURFACE.greenTiles, ridge: 0.12, lift: 11 });
    site.ball(0, 82, 0, 3.4, gold);
}

/** A pagoda of five storeys. */
export function pagoda(site: Site): void {
    site.block(0, 0, 0, 42, 8, 38, stone, darkStone);
    // The running height of the next floor. A storey adds its walls and then 8 for the roof: the
    // first goes from 8 to 35, and the second begins at 43.
    let y = 8;
    for (let storey = 0; storey < 5; storey++) {
        const width = 30 - storey * 4.2;
        const height = 27 - storey * 2;
        site.block(0, y, 0, width, height, width * 0.9, plaster);
        pillars(site, [-width, width], y, width * 0.9, height, 2.2);
        site.block(0, y + 3, width * 0.9 + 0.6, width * 0.28, height - 6, 0.7, storey ? lattice : door);
        for (const side of [-1, 1])
            site.block(side * width * 0.64, y + 8, width * 0.9 + 0.5, width * 0.16, height - 14, 0.6, lattice);
        y += height;
        const eaves = width + 15;
        // Starts 2 below the top of the walls and rises 12, so its ridge ends 2 above the foot of
        // the next storey. Only the last roof is higher and comes nearly to a point.
        site.roof(0, y - 2, 0, {
            width: eaves,
            depth: eaves * 0.92,
            height: storey === 4 ? 24 : 12,
            tiles: SURFACE.blueTiles,
            ridge: storey === 4 ? 0.06 : 0.6,
            lift: 8,
        });
        y += 8;
    }
    // After the loop y is 163 and the last roof ends at 177, so the spire starts inside it at 175
    // and shows no gap.
    site.post(0, y + 12, 0, 26, 1.6, gold);
    for (let i = 0; i < 4; i++) site.ball(0, y + 20 + i * 5, 0, [4.4 - i, 1.6, 4.4 - i], gold, 9);
}

/** A memorial arch over a street: four posts and three roofs. */
export function archway(site: Site): void {
    for (const x of [-74, -32, 32, 74]) {
        site.block(x, 0, 0, 6, 10, 9, stone);
        // The inner posts end at 84 and the outer ones at 64, to carry the higher middle roof and
        // the two lower ones. All begin 2 inside their stone feet.
        site.post(x, 8, 0, Math.abs(x) < 40 ? 76 : 56, 3.6, red);
    }
    site.block(0, 70, 0, 38, 8, 3, blue);
    site.block(0, 58, 0, 36, 4, 2.6, red);
    nameBoard(site, 62, 3, 18, 10);
    for (const side of [-1, 1]) {
        site.block(side * 53, 50, 0, 24, 6, 2.6, blue);
        site.block(side * 53, 40, 0, 22, 3, 2.2, red);
        site.roof(side * 56, 58, 0, {
            width: 30,
            depth: 15,
            height: 11,
            tiles: SURFACE.blueTiles,
            ridge: 0.7,
            lift: 7,
        });
    }
    site.roof(0, 80, 0, { width: 50, depth: 18, height: 14, tiles: SURFACE.blueTiles, ridge: 0.7, lift: 9 });
}

/** The city gate: an arch with open wings in a stone wall, a tower of two storeys above. */
export function gate(site: Site): void {
    const { model } = site;
    const [width, height, depth, arch] = [118, 78, 30, 27];
    const plain = material('#b8ad9c', { shadow: '#3a3450', lift: 0.13, rim: 0.3 });
    const vault = [material('#c2bab0', { shadow: '#2a2844' }), material('#b0a89e', { shadow: '#2a2844' })] as const;
    // The front is left open between -27 and 27; the strips of the arch below fill what lies above
    // the opening.
    for (const [from, to] of [
        [-width, -arch],
        [arch, width],
    ] as const) {
        model.quad([from, 0, depth], [to, 0, depth], [to, height, depth], [from, height, depth], stone);
    }
    const STONES = 14;
    // Half an ellipse from the left foot at (-27, 34) over the crown at (0, 58) to the right foot
    // at (27, 34).
    const onArch = (i: number): readonly [number, number] => {
        const turn = (Math.PI * i) / STONES;
        return [-Math.cos(turn) * arch, 34 + Math.sin(turn) * 24];
    };
    for (let i = 0; i < STONES; i++) {
        const [[x0, y0], [x1, y1]] = [onArch(i), onArch(i + 1)];
        const outer = (x: number, y: number): Vector => [x * 1.16, y + (y - 34) * 0.18 + 1.5, depth + 1];
        // For each piece of the arch: the wall from the curve up to the top, the underside from
        // front to back, and a vault stone set 1 before the wall.
        model.quad([x0, y0, depth], [x1, y1, depth], [x1, height, depth], [x0, height, depth], plain, [0, 0, 1]);
        model.quad([x0, y0, depth], [x1, y1, depth], [x1, y1, -depth], [x0, y0, -depth], SURFACE.dark);
        model.quad([x0, y0, depth + 1], [x1, y1, depth + 1], outer(x1, y1), outer(x0, y0), vault[i % 2 ? 0 : 1]);
    }
    // A stud in the middle of each cell of 6 by 7, with a radius of about 1.26, the root of 1.6.
    const wing = red.painted((u, v, _, paint) => {
        const [x, y] = [(u % 6) - 3, (v % 7) - 3.5];
        if (x * x + y * y < 1.6) paint.material = gold;
    });
    for (const side of [-1, 1]) {
        const [outer, inner] = [side * arch, side * (arch - 17)];
        model.quad([outer, 0, depth], [outer, 34, depth], [outer, 34, -depth], [outer, 0, -depth], darkStone);
        // The wing hangs at x = 27 and its free edge stands at 10, 12 farther south, so the leaves
        // look half open and leave 20 between them.
        model.quad([outer, 0, depth - 6], [inner, 0, depth + 6], [inner, 48, depth + 6], [outer, 40, depth - 6], wing);
        site.block(side * (arch + 4.5), 0, depth + 2, 3.5, 30, 3, darkStone);
        model.quad(
            [side * width, 0, depth],
            [side * width, 0, -depth],
            [side * width, height, -depth],
            [side * width, height, depth],
            stone,
        );
        site.lantern(side * 40, 56, depth + 7, 1.25);
        site.flag(side * 104, height, depth - 10, 58, '#b8322a', 20, 34, true);
    }
    const behind = material('#3a2c30', { rim: 0, lift: -0.2 });
    // Closes the passage 4 before its northern end. It reaches 60, just above the crown at 58, so
    // nothing shows through the arch.
    model.quad([-arch, 0, 4 - depth], [arch, 0, 4 - depth], [arch, 60, 4 - depth], [-arch, 60, 4 - depth], behind);
    model.quad(
        [-width, height, depth],
        [width, height, depth],
        [width, height, -depth],
        [-width, height, -depth],
        darkStone,
    );
    // From -110 in steps of 15.7 to about 110, which keeps the outermost blocks within the wall's
    // half width of 118.
    for (let i = 0; i < 15; i++) site.block(8 - width + i * 15.7, height, depth - 3, 5, 10, 3, stone, darkStone);
    nameBoard(site, 62, depth + 1, 24, 13);
    // A floor ends 5 above its y plus its height: 78 + 32 + 5 = 115, which is where the roof on
    // the next line starts.
    storey(site, height, 62, 14, 32, 7);
    site.roof(0, height + 37, -2, { width: 90, depth: 38, height: 24, tiles: SURFACE.blueTiles, ridge: 0.62, lift: 9 });
    storey(site, height + 46, 46, 9, 26, 5);
    site.roof(0, height + 75, -2, {
        width: 66,
        depth: 30,
        height: 26,
        tiles: SURFACE.blueTiles,
        ridge: 0.55,
        lift: 10,
    });
}

/** One floor of a tower: white walls, red posts, lattice windows, a painted beam. */
function storey(site: Site, y: number, width: number, depth: number, height: number, posts: number): void {
    site.block(0, y, -2, width + 12, 4, depth + 8, darkStone);
    site.block(0, y + 4, -2, width, height, depth, plaster);
    const places = spread(posts, width + 4);
    pillars(site, places, y + 4, depth + 3, height, 2.5);
    // The distance between neighbouring posts. Each window is set half a bay before its post, from
    // the second post on, so 7 posts get 6 windows.
    const bay = (places[1] ?? 0) - (places[0] ?? 0);
    for (const x of places.slice(1)) site.block(x - bay / 2, y + 8, depth - 1.4, bay * 0.34, height - 12, 0.8, lattice);
    site.block(0, y + height + 1, -2, width + 10, 4, depth + 7, teal, red);
}

/** One of the pair of towers beside a gateway. */
export function gateTower(site: Site): void {
    site.block(0, 0, 0, 32, 84, 28, stone, darkStone);
    site.block(0, 0, 0, 35, 10, 31, darkStone);
    for (const y of [30, 58]) site.block(0, y, 28.5, 5, 12, 0.8, SURFACE.dark);
    storey(site, 84, 24, 20, 26, 4);
    site.roof(0, 114, -2, { width: 46, depth: 40, height: 28, tiles: SURFACE.blueTiles, ridge: 0.35, lift: 11 });
    site.flag(-34, 0, 34, 80, '#b8322a', 20, 36, true);
    site.lantern(0, 74, 34, 1.3);
}

/** Battlements along a wall that runs from west to east, or from north to south. */
export function battlement(site: Site, length: number, southwards = false): void {
    const half = length / 2;
    // Starts 6 from one end and goes on in steps of 14: a length of 56 gives blocks at -22, -8, 6
    // and 20. The low strip below joins them.
    for (let at = 6 - half; at < half; at += 14) {
        if (southwards) site.block(0, 0, at, 2.6, 9, 4, stone, SURFACE.plainStone);
        else site.block(at, 0, 0, 4.4, 9, 2.6, stone, SURFACE.plainStone);
    }
    if (southwards) site.block(0, 0, 0, 2.2, 3, half, stone, SURFACE.plainStone);
    else site.block(0, 0, 0, half, 3, 2.2, stone, SURFACE.plainStone);
}

/** A watchtower of logs with a ladder. */
export function watchtower(site: Site): void {
    for (const x of [-17, 17]) {
        // The legs lean inwards: their feet stand a quarter farther out than their heads, which
        // end inside the platform at 76 to 79.
        for (const z of [-13, 13]) site.rod([x * 1.25, 0, z * 1.25], [x, 78, z], 2.6, darkWood);
    }
    for (const y of [24, 50]) {
        site.rod([-21, y, 15], [21, y + 16, 15], 1.6, SURFACE.wood);
        site.rod([21, y, 15], [-21, y + 16, 15], 1.6, SURFACE.wood);
    }
    site.block(0, 76, 0, 25, 3, 21, planks);
    for (const side of [-1, 1]) site.block(side * 24, 79, 0, 1, 11, 20, SURFACE.wood);
    site.block(0, 79, 20, 24, 11, 1, SURFACE.wood);
    for (const x of [-21, 21]) for (const z of [-17, 17]) site.post(x, 79, z, 30, 1.7, darkWood);
    site.roof(0, 107, 0, { width: 33, depth: 28, height: 18, tiles: SURFACE.thatch, ridge: 0.25, lift: 1 });
    for (const x of [-4, 4]) site.rod([x, 0, 27], [x, 80, 19], 1, SURFACE.wood);
    // The rungs keep to the slant of the rails, which lean 0.1 northwards for each 1 upwards: the
    // fifth is at y = 40 and z = 23.
    for (let rung = 1; rung < 10; rung++)
        site.rod([-4, rung * 8, 27 - rung * 0.8], [4, rung * 8, 27 - rung * 0.8], 0.8, SURFACE.wood);
    site.flag(21, 105, 17, 34, '#c8962a', 18, 12);
}
