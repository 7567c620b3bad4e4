import { signIcon } from '../../icons/icons';
import { flatSign } from '../../icons/relief';
import { type ButtonColour, type ButtonState, buttonPlate } from '../kit/buttons';
import { slot, star } from '../kit/items';
import { kit } from '../kit/kit';
import { gold, goldEdge, INK, lacquer } from '../materials';
import { type KitPicture, kitPictures, type PictureSize } from '../names';
import { apart, circlePath, type Draw, fill, linear, polygonPath, radial, roundPath, shadowed, stroke } from '../paint';
import { GOLD_LETTERS, letters, textWidth } from '../text';

/** One picture: its size, its nine-slice edges if it may be stretched, and how it is drawn. */
export interface Recipe extends PictureSize {
    draw: Draw;
}
export type Pictures = Record<string, Recipe>;

/** Colours of lettering, from top to bottom, and of its edge. */
const INKS = {
    gold: [GOLD_LETTERS, '#3a1208'],
    red: [['#ffe8d0', '#ff8a6a', '#d8302a', '#ff9a70'], '#3a0608'],
    jade: [['#f0fff4', '#a0f0c8', '#3aa888', '#a0f0d0'], '#062a24'],
    blue: [['#f4fcff', '#a8dcff', '#3a8ae0', '#a8e0ff'], '#08183a'],
    purple: [['#fff0ff', '#e0a8ff', '#9a4ae0', '#e0b0ff'], '#20083a'],
    white: [['#ffffff', '#f4ecdc', '#d8ccb8', '#f4ecdc'], '#1c1012'],
    grey: [['#dcd6cc', '#a8a098', '#807870', '#a8a098'], '#1c1818'],
    green: [['#f4ffd8', '#b0f070', '#4aa838', '#a8e870'], '#0c2a10'],
} as const;
export type Ink = keyof typeof INKS;
export const inkOf = (ink: Ink) => INKS[ink];

/** Repeats a row of pictures: `many('rank_', [1, 2, 3], medal)` gives rank_1, rank_2 and rank_3. */
export function many<T extends string | number>(
    prefix: string,
    keys: readonly T[],
    make: (key: T, index: number) => Recipe,
): Pictures {
    return Object.fromEntries(keys.map((key, i) => [prefix + key, make(key, i)]));
}
export const upTo = (last: number, first = 1): number[] =>
    Array.from({ length: last - first + 1 }, (_, i) => first + i);
/** The same picture under several names. */
export const same = (names: readonly string[], recipe: Recipe): Pictures =>
    Object.fromEntries(names.map(name => [name, recipe]));

/** A common picture of the kit drawn at another size; it stretches as long as its edges leave room. */
export function fromKit(name: KitPicture, w?: number, h?: number): Recipe {
    const own: PictureSize = kitPictures[name];
    const size = { w: w ?? own.w, h: h ?? own.h };
    const [left, top, right, bottom] = own.grid ?? [size.w, 0, 0, 0];
    const stretches = left + right < size.w && top + bottom < size.h;
    return { ...size, ...(stretches ? { grid: own.grid } : {}), draw: kit[name] };
}

/** The same in the shade, as for what is not chosen. */
export function dimmed(name: KitPicture, w?: number, h?: number): Recipe {
    const bright = fromKit(name, w, h);
    return {
        ...bright,
        draw(g, width, height) {
            bright.draw(g, width, height);
            apart(g, () => {
                g.globalCompositeOperation = 'source-atop';
                g.fillStyle = 'rgba(24, 8, 8, 0.42)';
                g.fillRect(0, 0, width, height);
            });
        },
    };
}

/** Smaller words would be hard to read in brush letters. */
const BRUSH_FROM = 26;

/** A line of words as wide as they need; large ones are written with the brush. */
export function word(text: string, size = 26, ink: Ink = 'gold'): Recipe {
    const [colours, edge] = INKS[ink];
    const weight = size < BRUSH_FROM ? 900 : 'brush';
    const large = weight === 'brush' ? size * 1.12 : size; // its letters are small
    const w = Math.ceil(textWidth(text, large, weight) + size * 0.36);
    const h = Math.ceil(size * 1.34);
    return { w, h, draw: g => letters(g, text, w / 2, h / 2, { size: large, weight, colours, edge }) };
}

/** Words below each other. */
export function column(text: string, size = 24, ink: Ink = 'gold'): Recipe {
    const [colours, edge] = INKS[ink];
    const [w, h] = [Math.ceil(size * 1.36), Math.ceil([...text].length * size * 1.12 + size * 0.3)];
    return {
        w,
        h,
        draw: g =>
            [...text].forEach((letter, i) => {
                letters(g, letter, w / 2, size * (0.72 + i * 1.12), { size, colours, edge });
            }),
    };
}

/** A page's title: large words between two ornaments. */
export function title(text: string, size = 38, ink: Ink = 'gold'): Recipe {
    const plain = word(text, size, ink);
    const [w, h] = [plain.w + size * 3, Math.ceil(size * 1.7)];
    return {
        w,
        h,
        draw(g) {
            for (const side of [-1, 1])
                apart(g, () => {
                    g.translate(w / 2 + side * (plain.w / 2 + size * 0.3), h / 2);
                    g.scale(side, 1);
                    g.beginPath();
                    g.moveTo(0, 0);
                    g.bezierCurveTo(size * 0.3, -size * 0.34, size * 0.74, -size * 0.2, size * 0.6, size * 0.06);
                    g.bezierCurveTo(size * 0.5, size * 0.22, size * 0.28, size * 0.1, size * 0.4, -size * 0.02);
                    g.moveTo(0, 0);
                    g.quadraticCurveTo(size * 0.5, size * 0.34, size * 1.1, 0);
                    g.lineCap = 'round';
                    stroke(g, INK, size * 0.15);
                    stroke(g, gold(g, 0, -size * 0.3, size, size * 0.6), size * 0.075);
                });
            g.translate((w - plain.w) / 2, (h - plain.h) / 2);
            plain.draw(g, plain.w, plain.h);
        },
    };
}

/** A slanting seal such as "已领取". */
export function seal(text: string, ink: 'red' | 'green' | 'grey' = 'red', size = 18): Recipe {
    const colour = { red: '#d8322a', green: '#2f9a4a', grey: '#8a8078' }[ink];
    const w = Math.ceil(textWidth(text, size) + size * 1.5);
    const h = Math.ceil(size * 2.3);
    return {
        w,
        h,
        draw(g) {
            g.translate(w / 2, h / 2);
            g.rotate(-0.16);
            const [half, tall] = [w / 2 - size * 0.42, size * 0.78];
            roundPath(g, -half, -tall, half * 2, tall * 2, 4);
            fill(g, 'rgba(255, 244, 226, 0.88)');
            stroke(g, colour, 2.4);
            roundPath(g, -half + 3.4, -tall + 3.4, half * 2 - 6.8, tall * 2 - 6.8, 2);
            stroke(g, colour, 1);
            letters(g, text, 0, 0, { size, colours: [colour], edgeWidth: 0 });
        },
    };
}

const TAGS = {
    red: ['#f06a4a', '#9a1a1c'],
    green: ['#7ac85a', '#23682a'],
    blue: ['#6aa8f0', '#1f4a9a'],
    purple: ['#b07af0', '#4a1f8a'],
    gold: ['#ffd068', '#a8641a'],
    grey: ['#a8a098', '#57504a'],
} as const;
type Tag = keyof typeof TAGS;

/** A small label for the upper left corner of a slot or button. */
export function tag(text: string, colour: Tag = 'red', size = 13): Recipe {
    const w = Math.ceil(textWidth(text, size) + size * 1.05);
    const h = Math.ceil(size * 1.52);
    return {
        w,
        h,
        draw(g) {
            polygonPath(g, [
                [0.5, 0.5],
                [w - 0.5, 0.5],
                [w - size * 0.42, h / 2],
                [w - 0.5, h - 0.5],
                [0.5, h - 0.5],
            ]);
            fill(g, linear(g, 0, 0, 0, h, ...TAGS[colour]));
            stroke(g, 'rgba(255, 236, 180, 0.8)', 1);
            letters(g, text, w / 2 - size * 0.16, h / 2, {
                size,
                colours: ['#fffbe8'],
                edge: 'rgba(40, 10, 8, 0.8)',
                edgeWidth: 2,
            });
        },
    };
}

/** A dark label with a coloured edge, for numbers in any colour: at the upper left corner, or hanging from it. */
export const numberTag = (w: number, h: number, colour: Tag): Recipe => ({
    w,
    h,
    draw(g) {
        const hangs = h > w;
        polygonPath(g, [
            [0.5, 0.5],
            [w - 0.5, 0.5],
            hangs ? [w - 0.5, h - 0.5] : [w - 5, h / 2],
            hangs ? [w / 2, h - 5] : [w - 0.5, h - 0.5],
            [0.5, h - 0.5],
        ]);
        fill(g, linear(g, 0, 0, 0, h, '#4a3830e8', '#1a100ee8'));
        stroke(g, TAGS[colour][0], 1);
    },
});

/** A band of words on a lacquer plate, for headings and captions inside a window. */
export function plate(text: string, size = 20, colour: Tag = 'red', w = 0): Recipe {
    const wide = Math.max(w, Math.ceil(textWidth(text, size) + size * 2.6));
    const h = Math.ceil(size * 1.7);
    return {
        w: wide,
        h,
        draw(g) {
            const [light, dark] = TAGS[colour];
            roundPath(g, 0, 0, wide, h, h / 2);
            fill(g, INK);
            roundPath(g, 1, 1, wide - 2, h - 2, h / 2);
            fill(g, gold(g, 0, 0, wide, h));
            roundPath(g, 3, 3, wide - 6, h - 6, h / 2);
            fill(g, linear(g, 0, 0, 0, h, light, dark, dark));
            letters(g, text, wide / 2, h / 2, { size });
        },
    };
}

const MEDALS = [
    ['#fff4b0', '#f0b830', '#9a5a10'],
    ['#ffffff', '#b8c4d0', '#5a6a7c'],
    ['#ffd8a8', '#d0803c', '#7a3c14'],
    ['#e8d8c0', '#a88a68', '#5c4530'],
] as const;

/** A medal for a place in a ranking. */
export const medal =
    (size = 44) =>
    (place: number): Recipe => ({
        w: size,
        h: size,
        draw(g) {
            const colours = MEDALS[place - 1] ?? MEDALS[3];
            const [x, y, r] = [size / 2, size * 0.54, size * 0.36];
            for (const side of [-1, 1]) {
                polygonPath(g, [
                    [x + side * r * 0.2, 1],
                    [x + side * r * 1.05, 1],
                    [x + side * r * 0.5, y - r * 0.4],
                    [x, y - r * 0.5],
                ]);
                fill(g, linear(g, 0, 0, 0, y, '#f0604a', '#8a1a1c'));
                stroke(g, INK, 1);
            }
            circlePath(g, x, y, r + 1.4);
            fill(g, INK);
            circlePath(g, x, y, r);
            fill(g, linear(g, x - r, y - r, x + r, y + r, ...colours, colours[0]));
            circlePath(g, x, y, r * 0.74);
            fill(g, linear(g, 0, y - r, 0, y + r, colours[2], colours[1]));
            letters(g, String(place), x, y, { size: size * 0.4, colours: ['#fffdf0', colours[0]], edge: colours[2] });
        },
    });

/** A thing of the sign collection as a painted relief. */
export const sign = (name: string, colours: readonly string[], size = 32, angle = 90): Recipe => ({
    w: size,
    h: size,
    draw: g => void g.drawImage(signIcon({ sign: name, colours, angle }, size), 0, 0),
});

/** A flat sign in one colour with a dark edge: small marks on maps and buttons. */
export const mark = (name: string, colour: string, w = 24, h = w): Recipe => ({
    w,
    h,
    draw(g) {
        const size = Math.min(w, h) * 0.94;
        g.fillStyle = INK;
        for (const [x, y] of [
            [-1, 0],
            [1, 0],
            [0, -1],
            [0, 1.4],
        ] as const)
            flatSign(g, name, w / 2 + x, h / 2 + y, size);
        g.fillStyle = colour;
        flatSign(g, name, w / 2, h / 2, size);
    },
});

/** An empty slot with the engraved outline of what belongs there. */
export const slotFor = (name: string, size = 60): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        slot(g, size, size);
        g.fillStyle = 'rgba(0, 0, 0, 0.5)';
        flatSign(g, name, size / 2, size / 2 - 1, size * 0.62);
        g.fillStyle = 'rgba(214, 170, 110, 0.34)';
        flatSign(g, name, size / 2, size / 2 + 0.6, size * 0.62);
    },
});

/** Another look of the empty slot. */
export const slotIn = (light: string, dark: string, size = 60): Recipe => ({
    w: size,
    h: size,
    grid: [16, 16, 16, 16],
    draw(g) {
        roundPath(g, 0, 0, size, size, 7);
        fill(g, INK);
        roundPath(g, 1.2, 1.2, size - 2.4, size - 2.4, 6);
        fill(g, gold(g, 0, 0, size, size));
        roundPath(g, 3.6, 3.6, size - 7.2, size - 7.2, 4);
        fill(g, radial(g, size / 2, size / 2, size * 0.7, [light, dark, dark]));
        roundPath(g, 3.6, 3.6, size - 7.2, size - 7.2, 4);
        stroke(g, 'rgba(0, 0, 0, 0.5)', 1.6);
    },
});

/** Light, middle and dark colour of the star tiers, from unlit upwards. */
const TIERS = [
    ['#6a5a52', '#453834', '#2c2222'],
    ['#ffffff', '#d8dce0', '#8a949e'],
    ['#e8ffd0', '#7ad84a', '#2a8a28'],
    ['#d8f4ff', '#4ab0f0', '#1c5ab0'],
    ['#f8e0ff', '#b868f0', '#5c24a8'],
    ['#fffbd0', '#ffd24a', '#e07a1e'],
    ['#ffe0d0', '#ff7a4a', '#b81e1c'],
    ['#ffe0f4', '#ff6ab8', '#a81c6a'],
    ['#e0fff8', '#3ad8c0', '#0f7a70'],
    ['#fff4c0', '#ff9a3a', '#c83a0a'],
    ['#fffdf0', '#ffe88a', '#d84aa0'],
] as const;
/** A star of a tier; tier 0 is unlit. */
export const tierStar = (tier: number, size = 26): Recipe => ({
    w: size,
    h: size,
    draw: g => star(g, size / 2, size / 2 + 1, size / 2 - 3, TIERS[Math.min(tier, TIERS.length - 1)] ?? TIERS[0]),
});

/** An upright card with a coloured ground and a golden edge. */
export const card = (w: number, h: number, colours: readonly string[], signName?: string): Recipe => ({
    w,
    h,
    draw(g) {
        lacquer(g, 2, 2, w - 4, h - 4, 8, colours);
        if (signName) {
            g.fillStyle = 'rgba(255, 226, 160, 0.16)';
            flatSign(g, signName, w / 2, h / 2, Math.min(w, h) * 0.74);
        }
        goldEdge(g, 0, 0, w, h, 8, 3.2);
    },
});
/** A card that points to the right, into the notch of the next one. */
export const pennant = (w: number, h: number, notch: number, colours: readonly string[], point = 22): Recipe => ({
    w,
    h,
    draw(g) {
        const edge = 3;
        polygonPath(g, [
            [edge, edge],
            [w - point, edge],
            [w - edge, h / 2],
            [w - point, h - edge],
            [edge, h - edge],
            [edge + notch, h / 2],
        ]);
        g.lineJoin = 'round';
        fill(g, linear(g, 0, 0, 0, h, ...colours));
        stroke(g, INK, 5);
        stroke(g, gold(g, 0, 0, w, h), 3);
    },
});
export const CARD = {
    grey: ['#7a746c', '#3c3834', '#242220'],
    green: ['#4f8a4a', '#1f4a28', '#102616'],
    blue: ['#3f6ab0', '#1a3264', '#0e1a38'],
    purple: ['#7a4ab0', '#3a1c64', '#1e0e38'],
    orange: ['#c87a30', '#6a3410', '#38180a'],
    red: ['#b03a34', '#5c1418', '#30090e'],
    gold: ['#e0b450', '#80541a', '#40280c'],
    jade: ['#3f9a84', '#164a42', '#0a2824'],
} as const;

/** A button with words that belong to it. */
export function textButton(
    text: string,
    colour: ButtonColour = 'red',
    w = 0,
    h = 40,
    state: ButtonState = 'normal',
): Recipe {
    const size = Math.round(h * 0.44);
    const wide = Math.max(w, Math.ceil(textWidth(text, size) + h));
    return {
        w: wide,
        h,
        draw(g) {
            buttonPlate(g, wide, h, colour, state);
            letters(g, text, wide / 2, h / 2 - 1, { size, colours: ['#fffbe4', '#ffe0a0'] });
        },
    };
}

/** A round button with a sign. */
export const roundButton = (name: string, colours: readonly [string, string], size = 56, lit = false): Recipe => ({
    w: size,
    h: size,
    draw(g) {
        const r = size / 2;
        circlePath(g, r, r, r - 0.5);
        fill(g, INK);
        circlePath(g, r, r, r - 1.5);
        fill(g, gold(g, 0, 0, size, size));
        circlePath(g, r, r, r - 4.5);
        fill(g, radial(g, r, r, r, [colours[0], colours[1], '#160a0c'], -size * 0.06, -size * 0.14));
        if (lit)
            shadowed(g, '#ffe890', size * 0.2, 0, () => {
                g.fillStyle = '#fff0b0';
                flatSign(g, name, r, r, size * 0.56);
            });
        g.drawImage(
            signIcon({ sign: name, colours: ['#ffe8a0', '#d89a3e'], solid: false }, Math.round(size * 0.6)),
            r - size * 0.3,
            r - size * 0.3,
        );
    },
});

/** A picture of a number's digits and signs, each as narrow as it is. */
export function glyphs(prefix: string, letterNames: Record<string, string>, size: number, ink: Ink): Pictures {
    const [colours, edge] = INKS[ink];
    const margin = Math.max(1, Math.round(size * 0.07));
    const h = Math.ceil(size * 1.02);
    return Object.fromEntries(
        Object.entries(letterNames).map(([name, letter]): [string, Recipe] => {
            const w = Math.ceil(textWidth(letter, size)) + 2 * margin;
            const style = { size, colours, edge, edgeWidth: Math.max(2, size * 0.14) };
            return [prefix + name, { w, h, draw: g => letters(g, letter, w / 2, h / 2, style) }];
        }),
    );
}
export const DIGITS = Object.fromEntries([...'0123456789'].map(digit => [digit, digit]));

/** Measures before drawing: an empty picture for "nothing here". */
export const nothing = (w = 2, h = 2): Recipe => ({ w, h, draw: () => {} });
