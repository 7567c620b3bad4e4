/*
 * Builds the head of a figure: a grid shaped into skull and jaw with the face painted on it, two
 * ears, and a beard if one is asked for. The outer call prepares the materials and patterns from
 * the description; the function it returns draws them with whatever model and skeleton it is
 * given, reading the pose at that moment. Eyes, brows and mouth have no geometry: a pattern is
 * asked, point by point, what lies in a direction from the head's middle, and the first feature
 * that matches wins. Hanging beards are meshes rooted on the head that fall along the chest's
 * axes.
 */
import { type Material, material, type Paint, type Pattern } from '../render/Material';
import type { Model } from '../render/Model';
import { add, clamp, scale, type Vector } from '../render/vector';
import { skinOf } from './materials';
import type { Part, Skeleton } from './Skeleton';

type Mood = 'calm' | 'fierce' | 'gentle' | 'merry' | 'stern';

/** A head without its hair. */
export interface Face {
    female?: boolean;
    skin?: string;
    /** Of the brows, the beard and the short hair below the cap or helmet. */
    hair?: string;
    eyes?: string;
    mood?: Mood;
    beard?: Beard;
    blush?: boolean;
    scar?: boolean;
    /** Lines below the eyes and beside the mouth. */
    old?: boolean;
}

interface Beard {
    /** `stubble` is painted; the others hang from the chin. */
    shape: 'stubble' | 'moustache' | 'goatee' | 'full' | 'long';
    colour?: string;
}

const DARK = material('#2a1c1c', { rim: 0, lift: -0.25, light: '#5a3a3a' });
const WHITE = material('#ffffff', { rim: 0, lift: 0.3 });
const LIPS = material('#b4483c', { rim: 0 });
const BLUSH = material('#f3a085', { rim: 0, lift: 0.2, shadow: '#b0504a' });

interface Features {
    /** Height of the brow's middle over the eye; how it rises outwards; how thick it is. */
    brow: number;
    slant: number;
    thick: number;
    /** How far the mouth's corners are drawn up, and its half width. */
    smile: number;
    mouth: number;
    /** Eyes pressed together from above. */
    narrow: number;
}

/**
 * Brow, thickness and mouth width are measured on the unit sphere of directions, while `narrow` is
 * a share of the eye's half height. A negative slant lowers the outer ends of the brows, and a
 * negative smile draws the corners of the mouth down.
 */
const MOODS: Readonly<Record<Mood, Features>> = {
    calm: { brow: 0.1, slant: 0.1, thick: 0.075, smile: 0.6, mouth: 0.12, narrow: 0.05 },
    fierce: { brow: 0.06, slant: 0.62, thick: 0.1, smile: -1.8, mouth: 0.14, narrow: 0.2 },
    gentle: { brow: 0.14, slant: -0.12, thick: 0.05, smile: 1.8, mouth: 0.1, narrow: 0 },
    merry: { brow: 0.17, slant: -0.1, thick: 0.07, smile: 2.6, mouth: 0.17, narrow: 0.1 },
    stern: { brow: 0.07, slant: 0.35, thick: 0.085, smile: -0.8, mouth: 0.11, narrow: 0.15 },
};

/** Paints a face by the direction from the head's middle: u to its left, v up, w forwards. */
function paintFace(face: Face, hair: Material, shut: boolean): Pattern {
    const { female = false, blush = female, old = false, scar = false } = face;
    const mood = MOODS[face.mood ?? (female ? 'gentle' : 'calm')];
    const iris = material(face.eyes ?? '#4a2c20', { rim: 0 });
    const [eyeX, eyeY] = [0.36, female ? -0.13 : -0.1];
    const [wide, high] = female ? [0.14, 0.23] : [0.13, 0.19];
    const browY = eyeY + high + mood.brow + (female ? 0.02 : 0);
    const thick = mood.thick * (female ? 0.68 : 1);
    // True for every beard but a moustache, so a goatee, full or long beard also gets the painted
    // shadow, which darkens the skin around the root of the hanging mesh.
    const stubble = face.beard && face.beard.shape !== 'moustache';
    return (u, v, w, paint) => {
        const scalp = 0.74 - 0.5 * clamp((0.25 - w) * 2.2);
        if (v > scalp || (w < -0.25 && v > -0.45)) {
            paint.material = hair;
            return;
        }
        // The features below are found from u and v, which would match behind the head too;
        // stopping here keeps the mouth and jaw shading off the nape.
        if (w < 0.05) return;
        const across = Math.abs(u);
        // Using the distance from the middle line serves both eyes with one test. In x and y the
        // eye is a unit circle, with x growing outwards on either side.
        const x = (across - eyeX) / wide;
        const y = (v - eyeY) / high;
        // A closed eye is an arc, y = 0.3x² - 0.1, lowest in its middle. The early return leaves
        // out brows, blush, scar and stubble, so a sleeping face shows just these arcs and a small
        // mouth.
        if (shut) {
            if (Math.abs(y + 0.1 - x * x * 0.3) < 0.2 && Math.abs(x) < 1.2) paint.material = DARK;
            else if (across < 0.1 && Math.abs(v + 0.5) < 0.03) paint.material = LIPS;
            return;
        }
        const lid = 1 - mood.narrow;
        if (x * x + y * y < 1 && y < lid) {
            // Multiplying by the sign of u undoes the mirroring, so x runs to the head's left in
            // both eyes and the highlight lands on the same side of each.
            paintEye(x * Math.sign(u || 1), y, lid, iris, paint);
            return;
        }
        const lashes = female ? 1.5 : 1.2;
        // The eye itself has already returned, so what remains of this range is the dark line over
        // the lid. It reaches further out than in, and further still on a woman: x up to 1.5
        // instead of 1.2.
        if (y > lid * 0.55 && y < lid + 0.28 - 0.12 * x * x && x > -1.1 && x < lashes) {
            paint.material = DARK;
            return;
        }
        const away = across - eyeX;
        // Brows with a slant over 0.3, fierce and stern, stay straight; the others bend down at
        // both ends. For a fierce man `browY` is 0.15, so the brow is at 0.026 near the nose
        // (across 0.16) and at 0.274 outside (across 0.56).
        const brow = browY + mood.slant * away - (mood.slant > 0.3 ? 0 : away * away * 1.4);
        if (Math.abs(v - brow) < thick * (1.1 - Math.abs(away) * 1.6) && across > 0.14 && across < 0.6) {
            paint.material = hair;
            return;
        }
        // A parabola through the mouth: for a merry face the middle lies at about -0.521 and the
        // corners, at 0.17, at about -0.446. Taking off 0.008 makes the middle sink as the corners
        // rise, so the mouth stays near -0.5.
        const mouth = -0.5 + (across * across - 0.008) * mood.smile;
        if (across < mood.mouth && Math.abs(v - mouth) < 0.038) {
            paint.material = LIPS;
            return;
        }
        // One chain, so a point gets a single effect: blush hides the lines of age and the scar
        // where they cross it. The scar tests u rather than `across` and so stays on the left
        // cheek.
        if (across < 0.05 && v > -0.36 && v < -0.29) paint.light = -0.12;
        else if (blush && ((across - 0.56) / 0.17) ** 2 + ((v + 0.34) / 0.11) ** 2 < 1) {
            paint.material = BLUSH;
            paint.light = 0.04;
        } else if (old && Math.abs(v - eyeY + high * 1.35 + (across - eyeX) ** 2 * 2) < 0.025 && across < 0.55) {
            paint.light = -0.13;
        } else if (scar && u > 0.2 && Math.abs(v + 0.1 + (u - 0.55) * 2.4) < 0.07 && across < 0.72) {
            paint.material = LIPS;
            paint.light = 0.12;
        } else if (stubble && v < -0.42 && across < 0.62 && v < -0.62 + across * 0.3) paint.light = -0.16;
        else if (v > 0.4) paint.light = -0.1;
    };
}

/** One eye: x and y from -1 to 1 in it; the light falls on both from the same side. */
function paintEye(x: number, y: number, lid: number, iris: Material, paint: Paint): void {
    const pupil = (x / 0.66) ** 2 + ((y + 0.04) / 0.98) ** 2;
    // The order layers the eye: the lid's shadow covers the highlight, and the highlight covers
    // pupil and white. The iris colour is left with the lower part, y at most -0.15, and brightens
    // downwards from about 0.13 to 0.21 at y = -0.5.
    if (y > lid * 0.62) paint.material = DARK;
    else if ((x + 0.26) ** 2 + (y - 0.2) ** 2 < 0.1) {
        paint.material = WHITE;
        paint.light = 0.5;
    } else if (pupil > 1) {
        paint.material = WHITE;
        paint.light = 0.05;
    } else if (y > -0.15 || pupil > 0.82) paint.material = DARK;
    else {
        paint.material = iris;
        paint.light = 0.1 - y * 0.22;
    }
}

/** The head with a painted face, ears and beard. */
export function head(face: Face): Part {
    const skin = skinOf(face.skin);
    const hair = material(face.hair ?? '#2b2226', { gloss: 0.25 });
    const flesh = skin.with({ rim: 0.6, lift: 0.17, relief: 0.35 });
    const awake = flesh.painted(paintFace(face, hair, false));
    const asleep = flesh.painted(paintFace(face, hair, true));
    const jaw = face.female ? 0.42 : 0.3;
    const beard = face.beard && beardOf(face.beard, face.hair);
    return (model, body) => {
        const { head, build, pose } = body;
        const size = build.head;
        // A unit vector: v runs from the crown to the chin and u once around, starting at the
        // front. It also goes to the pattern as `places`, so the features keep their positions
        // however the jaw or the head size stretches the surface.
        const direction = (u: number, v: number): Vector => {
            const [around, down] = [u * 2 * Math.PI, v * Math.PI];
            return [Math.sin(around) * Math.sin(down), Math.cos(down), Math.cos(around) * Math.sin(down)];
        };
        model.grid(
            24,
            18,
            (u, v) => {
                const [x, y, z] = direction(u, v);
                // Zero on the upper half and growing to 1 at the bottom, so the narrowing starts
                // smoothly below the middle. At 0.5 a woman's jaw keeps about 0.86 of its width
                // and a man's about 0.90.
                const chin = clamp(-y);
                return head.at(
                    x * size * 0.97 * (1 - jaw * chin ** 1.6),
                    y * size * (y < 0 ? 1.02 : 1),
                    z * size * (0.96 - 0.1 * chin) + chin * size * 0.1,
                );
            },
            pose.fall > 30 ? asleep : awake,
            { places: direction },
        );
        for (const sign of [-1, 1]) {
            model.ball(head, [sign * size * 0.97, -size * 0.12, -0.6], [1.7, 3, 2.2], skin, { columns: 8, rows: 6 });
        }
        beard?.(model, body);
    };
}

/**
 * A length of 0 means that nothing hangs from the chin; `lip` adds the two strands beside the
 * mouth.
 */
const BEARDS = {
    goatee: { length: 6, width: 0.3, lip: true },
    full: { length: 7, width: 0.74, lip: true },
    long: { length: 19, width: 0.6, lip: true },
    moustache: { length: 0, width: 0, lip: true },
    stubble: { length: 0, width: 0, lip: false },
} as const;

/** Hangs down along the chest from the chin, however the head is turned. */
function beardOf({ shape, colour }: Beard, hair = '#2b2226'): Part {
    const { length, width, lip } = BEARDS[shape];
    const material1 = material(colour ?? hair, { gloss: 0.2 });
    const strands = material1.painted((u, v, _w, paint) => {
        paint.light = Math.sin(u * 26 + Math.sin(v * 4)) * 0.1 - v * 0.05;
    });
    return (model, body) => {
        const { head, build } = body;
        const size = build.head;
        if (length) hangBeard(model, body, strands, length, width);
        if (!lip) return;
        for (const sign of [-1, 1]) {
            const tip = shape === 'moustache' || shape === 'long' ? 0.72 : 0.6;
            model.tube(
                [
                    head.at(sign * 0.7, -size * 0.4, size * 0.93),
                    head.at(sign * size * 0.24, -size * 0.43, size * 0.9),
                    head.at(sign * size * 0.4, -size * tip, size * 0.78),
                ],
                [0.5, 0.7, 0.2],
                material1.with({ bare: true }),
                { columns: 6 },
            );
        }
    };
}

function hangBeard(
    model: Model,
    { head, chest, build, pose }: Skeleton,
    strands: Material,
    length: number,
    width: number,
): void {
    const size = build.head;
    // Taken from the chest and not the head, so the beard keeps falling along the body when the
    // head turns or nods; its root still follows the head.
    const down = chest.towards(0, -1, 0.06);
    model.grid(
        16,
        8,
        (u, v) => {
            const side = (u - 0.5) * 2;
            const around = side * 1.35 * Math.min(1, width * 1.3);
            const narrow = 1 - v * v * 0.85;
            // along the jaw at its root, then straight down in front of the chest
            const root = head.at(
                Math.sin(around) * size * 0.66 * narrow,
                -size * (0.52 + 0.28 * Math.cos(around)),
                size * (0.2 + 0.56 * Math.cos(around)),
            );
            // Longest in the middle: there it falls the full `length`, and at the edge of a full
            // beard about 0.67 of it.
            const fall = length * v * (0.55 + 0.45 * Math.cos(around));
            // Grows with the square of v, so the root stays fixed and the tip lags most. A long
            // beard, 19, takes the full sway and a goatee 6/19 of it.
            const sway = chest.towards(0, 0, -pose.trail * v * v * 0.35 * (length / 19));
            return add(add(root, scale(down, fall)), sway);
        },
        strands,
        { open: true },
    );
}
