/*
 * Makes the chat's pictures: faces put together from parts, and things that are just a coloured
 * sign. A face is a choice of eyes, mouth and an optional extra; `face` turns it into a recipe
 * that paints the parts on a large canvas and shrinks the result. The part functions share one
 * coordinate system of about 100 by 100 with the face's middle at 50, 50, so their numbers only
 * fit together there. They also rely on the round line ends that `face` sets beforehand. The last
 * step walks through the known names and pairs each with its recipe.
 */
import { type Emoji, emojis } from '../names';
import { type Context, circlePath, fill, linear, paint, radial, stroke } from '../paint';
import { type Pictures, type Recipe, sign } from './recipes';

type Eyes = 'open' | 'glad' | 'shut' | 'hearts' | 'glasses' | 'wide' | 'angry' | 'crosses' | 'wink' | 'sad';
type Mouth = 'smile' | 'laugh' | 'smirk' | 'kiss' | 'tongue' | 'round' | 'flat' | 'sad' | 'cry' | 'sleep';
interface Face {
    eyes: Eyes;
    mouth: Mouth;
    extra?: 'blush' | 'sweat' | 'tears' | 'question' | 'zzz' | 'rage';
}

/**
 * The finished size. Faces are painted on 112, four times as much, so a line of 5 ends up 1.25
 * wide.
 */
const SIZE = 28;
/**
 * Partial, because other names are found in the table of things. A name in both would become a
 * face.
 */
const FACES: Partial<Record<Emoji, Face>> = {
    微笑: { eyes: 'open', mouth: 'smile' },
    大笑: { eyes: 'glad', mouth: 'laugh' },
    坏笑: { eyes: 'wink', mouth: 'smirk' },
    得意: { eyes: 'glad', mouth: 'smirk', extra: 'blush' },
    酷: { eyes: 'glasses', mouth: 'smirk' },
    爱慕: { eyes: 'hearts', mouth: 'laugh' },
    亲亲: { eyes: 'glad', mouth: 'kiss', extra: 'blush' },
    害羞: { eyes: 'shut', mouth: 'smile', extra: 'blush' },
    吐舌: { eyes: 'wink', mouth: 'tongue' },
    惊讶: { eyes: 'wide', mouth: 'round' },
    疑问: { eyes: 'open', mouth: 'flat', extra: 'question' },
    流汗: { eyes: 'open', mouth: 'flat', extra: 'sweat' },
    难过: { eyes: 'sad', mouth: 'sad' },
    大哭: { eyes: 'shut', mouth: 'cry', extra: 'tears' },
    发怒: { eyes: 'angry', mouth: 'sad', extra: 'rage' },
    晕: { eyes: 'crosses', mouth: 'round' },
    睡觉: { eyes: 'shut', mouth: 'sleep', extra: 'zzz' },
};
const THINGS: Partial<Record<Emoji, Recipe>> = {
    再见: sign('hand', ['#ffe8b0', '#e8a860'], SIZE),
    赞: sign('thumb-up', ['#ffe8b0', '#e8a860'], SIZE),
    抱拳: sign('shaking-hands', ['#ffe8b0', '#e8a860'], SIZE),
    爱心: sign('hearts', ['#ffb0b8', '#e02a3a'], SIZE),
    鲜花: sign('rose', ['#ff7a8a', '#d8283a', '#3f9a4a'], SIZE),
    干杯: sign('beer-stein', ['#fff8e0', '#f0b040'], SIZE),
    宝剑: sign('broadsword', ['#e0ecf8', '#b8c8d8', '#e0a840'], SIZE, 135),
};

const DARK = '#4a2208';

function line(g: Context, points: readonly (readonly [number, number])[], width = 5): void {
    g.beginPath();
    // On an empty path the first lineTo acts as a moveTo, so no special case is needed for the
    // first point.
    for (const [x, y] of points) g.lineTo(x, y);
    stroke(g, DARK, width);
}

/**
 * Angles are given in half turns and run clockwise, with 0 at the right and 0.5 at the bottom. So
 * 0.15 to 0.85 is a bowl, as in a smile, and 1.2 to 1.8 an arch.
 */
function arc(g: Context, x: number, y: number, radius: number, from: number, to: number, width = 5): void {
    g.beginPath();
    g.arc(x, y, radius, from * Math.PI, to * Math.PI);
    stroke(g, DARK, width);
}

function dot(g: Context, x: number, y: number, radius: number, colour = DARK): void {
    circlePath(g, x, y, radius);
    fill(g, colour);
}

/**
 * The tip is at the top, `size` above y. Two curves swing out to the sides and meet at the bottom,
 * `size` below y.
 */
function drop(g: Context, x: number, y: number, size: number): void {
    g.beginPath();
    g.moveTo(x, y - size);
    g.quadraticCurveTo(x + size * 1.1, y + size * 0.6, x, y + size);
    g.quadraticCurveTo(x - size * 1.1, y + size * 0.6, x, y - size);
    fill(g, linear(g, 0, y - size, 0, y + size, '#e8fbff', '#3aa8f0'));
}

function eye(g: Context, kind: Eyes, side: -1 | 1): void {
    // `side` is -1 for the left eye and 1 for the right one in the picture, which puts them at 32
    // and 68.
    const [x, y] = [50 + side * 18, 42];
    if (kind === 'glad') arc(g, x, y + 4, 8, 1.1, 1.9);
    else if (kind === 'shut' || (kind === 'wink' && side === 1)) arc(g, x, y - 4, 8, 0.15, 0.85);
    else if (kind === 'crosses') {
        line(g, [
            [x - 7, y - 7],
            [x + 7, y + 7],
        ]);
        line(g, [
            [x + 7, y - 7],
            [x - 7, y + 7],
        ]);
    } else if (kind === 'hearts') {
        // Two discs make the lobes of the heart, and a triangle below them makes its point.
        dot(g, x - 4.5, y - 3, 6, '#e82a3a');
        dot(g, x + 4.5, y - 3, 6, '#e82a3a');
        g.beginPath();
        g.moveTo(x - 10, y);
        g.lineTo(x, y + 12);
        g.lineTo(x + 10, y);
        fill(g, '#e82a3a');
    } else if (kind === 'wide') {
        dot(g, x, y, 10, '#ffffff');
        dot(g, x, y, 4.5);
    } else if (kind !== 'glasses') {
        // Open, angry and sad eyes share this pupil with its light spot. Glasses draw nothing
        // here, because `face` puts the lenses on afterwards.
        dot(g, x, y, 6.5);
        dot(g, x - 2, y - 2.5, 2, '#ffffff');
        // Multiplying by `side` mirrors the brow. Its inner end is the lower one: for the right
        // eye it goes from 57, 34 up to 77, 25.
        if (kind === 'angry')
            line(g, [
                [x - side * 11, y - 8],
                [x + side * 9, y - 17],
            ]);
        // Here the inner end is the higher one, at 25 against 31 outside, which gives the worried
        // look.
        if (kind === 'sad')
            line(g, [
                [x - side * 9, y - 17],
                [x + side * 9, y - 11],
            ]);
    }
}

function mouth(g: Context, kind: Mouth): void {
    if (kind === 'smile') arc(g, 50, 56, 17, 0.15, 0.85);
    else if (kind === 'flat')
        line(g, [
            [38, 70],
            [62, 70],
        ]);
    else if (kind === 'sad') arc(g, 50, 82, 15, 1.2, 1.8);
    else if (kind === 'smirk') {
        g.beginPath();
        g.moveTo(36, 67);
        g.quadraticCurveTo(56, 78, 68, 60);
        stroke(g, DARK, 5);
    } else if (kind === 'kiss') {
        // Two arcs open to the left, one above the other, look like a 3.
        arc(g, 49, 65, 5, 1.4, 2.6);
        arc(g, 49, 75, 5, 1.4, 2.6);
    } else if (kind === 'round' || kind === 'sleep') dot(g, 50, 71, kind === 'round' ? 9 : 6);
    else {
        g.beginPath();
        // The end angle of 7 is more than a full turn in radians, which a canvas draws as one
        // whole ellipse. Laughing and tongue use the lower half of a circle instead, and closePath
        // gives it the straight upper edge.
        if (kind === 'cry') g.ellipse(50, 74, 15, 10, 0, 0, 7);
        else g.arc(50, 60, 20, 0, Math.PI);
        g.closePath();
        fill(g, '#7a1a14');
        if (kind === 'tongue') {
            g.beginPath();
            g.ellipse(52, 80, 9, 13, 0, 0, 7);
            fill(g, '#ff6a6a');
        } else if (kind === 'laugh') {
            g.fillStyle = '#ffffff';
            // The teeth reach 17 to either side of the middle. At their lower edge, 6 below the
            // circle's centre, the mouth is still about 19 wide on each side, so they stay within
            // it.
            g.fillRect(33, 60, 34, 6);
        }
    }
}

/**
 * Without an extra `kind` is undefined, no test matches and nothing is drawn.
 */
function extra(g: Context, kind: Face['extra']): void {
    if (kind === 'blush') for (const x of [22, 78]) dot(g, x, 58, 9, 'rgba(255, 90, 70, 0.45)');
    if (kind === 'sweat') drop(g, 82, 26, 13);
    if (kind === 'tears') for (const x of [28, 72]) drop(g, x, 64, 14);
    if (kind === 'question') {
        // The hook of the question mark, with a short stem and a dot below it. It sits at the
        // upper right, partly over the rim of the face.
        arc(g, 82, 20, 9, 1.05, 2.45, 6);
        line(
            g,
            [
                [83, 28],
                [82, 35],
            ],
            6,
        );
        dot(g, 82, 45, 3.6);
    }
    if (kind === 'zzz')
        for (const [x, y, size] of [
            [68, 18, 9],
            [84, 6, 6],
        ] as const)
            line(
                g,
                [
                    [x, y],
                    [x + size, y],
                    [x, y + size],
                    [x + size, y + size],
                ],
                4,
            );
    if (kind === 'rage') {
        // The flush is strongest at the top and has faded to nothing at 50, exactly where the half
        // disc ends, so no edge is visible.
        g.fillStyle = linear(g, 0, 4, 0, 50, 'rgba(230, 30, 20, 0.55)', 'rgba(230, 30, 20, 0)');
        g.beginPath();
        g.arc(50, 50, 45, Math.PI, 0);
        g.fill();
    }
}

const face = (look: Face): Recipe => ({
    w: SIZE,
    h: SIZE,
    draw(g) {
        const large = paint(112, 112, big => {
            // Moves the 100 by 100 system into the middle of the canvas. The margin of 6 gives
            // room to marks that stick out over the face.
            big.translate(6, 6);
            big.lineCap = 'round';
            big.lineJoin = 'round';
            dot(big, 50, 50, 49, '#7a3c08');
            circlePath(big, 50, 50, 45.5);
            fill(big, radial(big, 50, 50, 50, ['#fffbc0', '#ffd840', '#f0981c'], -12, -18));
            // The flush goes under the eyes and mouth so that it does not tint them. The other
            // extras come last, so that tears and sweat lie on top.
            if (look.extra === 'rage') extra(big, look.extra);
            for (const side of [-1, 1] as const) eye(big, look.eyes, side);
            // The glasses are drawn once for both eyes: a bar at 38, then two lenses that hang
            // from it.
            if (look.eyes === 'glasses') {
                line(
                    big,
                    [
                        [18, 38],
                        [82, 38],
                    ],
                    7,
                );
                for (const x of [33, 67]) {
                    big.beginPath();
                    big.ellipse(x, 44, 14, 10, 0, 0, 7);
                    fill(big, '#241410');
                }
            }
            mouth(big, look.mouth);
            if (look.extra !== 'rage') extra(big, look.extra);
        });
        // Has to be set before the image is drawn, since it decides how the four to one reduction
        // is smoothed.
        g.imageSmoothingQuality = 'high';
        g.drawImage(large, 0, 0, SIZE, SIZE);
    },
});

/** The faces and things of the chat. */
export const emojiPictures: Pictures = Object.fromEntries(
    emojis.flatMap((name): [string, Recipe][] => {
        // A name found in neither table yields an empty list, which flatMap drops. The result then
        // has no entry for it, rather than one with an undefined recipe.
        const look = FACES[name];
        const recipe = look ? face(look) : THINGS[name];
        return recipe ? [[`emoji_${name}`, recipe]] : [];
    }),
);
