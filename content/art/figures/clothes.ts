/*
 * Dresses a posed skeleton from an outfit. The fabrics, chest rings, skirt and sleeves are
 * prepared once; the returned part then draws them for whichever body it receives, with one drape
 * of that body shared by the skirt and the sash. Armour, robe folds and trim on the chest are
 * painted patterns on a single loft, chosen by the outfit, while belt, collar, pelt and cape are
 * separate shapes laid over it.
 */
import { type Material, material } from '../render/Material';
import type { Model, Ring } from '../render/Model';
import { add, between, clamp, dot, mix, scale, subtract, unit, type Vector } from '../render/vector';
import { arms } from './arms';
import { brocade, type Fabrics, scales } from './fabrics';
import { gold, jade, skinOf, steel } from './materials';
import type { Outfit } from './Outfit';
import { type Drape, drape, type Part, type Skeleton } from './Skeleton';
import { skirt } from './skirt';

/**
 * Each ring holds height, half width, half depth and an optional shift in x and z, with heights
 * rising from hips to neck.
 */
const MALE_CHEST: readonly Ring[] = [
    [-4, 10.4, 7.8],
    [2, 9.8, 7.2],
    [8, 9.6, 7],
    [14, 11.6, 8, 0, 0.4],
    [19, 12.8, 8.1, 0, 0.2],
    [23, 12.2, 7],
    [26, 8.4, 5.6],
    [28.5, 4.4, 4.2],
];
const FEMALE_CHEST: readonly Ring[] = [
    [-4, 10, 7.6],
    [2, 8.3, 6.4],
    [7, 7.5, 5.9],
    [13, 9.3, 7.5, 0, 1],
    [17.5, 10.1, 7.9, 0, 1.1],
    [22, 9.8, 6.2],
    [25.5, 6.8, 4.8],
    [28.5, 3.6, 3.6],
];

export interface Wearer {
    female: boolean;
    skin?: string;
}

/** Everything from the neck to the boots, without the head. */
export function clothes(outfit: Outfit, { female, skin }: Wearer): Part {
    const fabrics: Fabrics = {
        cloth: material(outfit.cloth, outfit.clothShadow ? { shadow: outfit.clothShadow } : {}),
        trim: material(outfit.trim ?? '#d9a441', { gloss: 0.5, shadow: '#4a1d1a' }),
        lining: material(outfit.lining ?? '#f3ead8'),
        skin: skinOf(skin),
        plate: plateOf(outfit),
    };
    const rings = female ? FEMALE_CHEST : MALE_CHEST;
    // Body armour stands further out than cloth. Armour for the shoulders alone leaves a cloth
    // chest, so it gets the small margin.
    const wider = outfit.armour && !outfit.armour.shouldersOnly ? 0.7 : 0.2;
    // Widens both radii and leaves height and shift alone: under body armour [14, 11.6, 8, 0, 0.4]
    // becomes [14, 12.3, 8.7, 0, 0.4]. A ring without a depth is as deep as it is wide.
    const torso = rings.map(([y, rx, rz = rx, x = 0, z = 0]): Ring => [y, rx + wider, rz + wider, x, z]);
    const chest = chestOf(outfit, fabrics);
    const trousers = material(outfit.trousers ?? '#4a4250');
    const boots = material(outfit.boots ?? '#3a2a2a', { gloss: 0.3 });
    const below = skirt(outfit, fabrics, female);
    const sleeves = arms(outfit, fabrics, female);
    return (model, body) => {
        const cloth = drape(body);
        legs(model, body, trousers, boots);
        // Takes the skirt's cloth when there is a skirt, so that no trousers show through at the
        // hips.
        model.ball(body.hips, [0, 0, 0], [female ? 9.2 : 9.9, 6.5, 7.3], outfit.skirt ? below.cloth : trousers);
        below.build(model, cloth);
        model.loft(body.chest, torso, chest, { columns: 26, square: 2.3 });
        // Joins the chest's frame to the head's, so the neck follows when either one turns.
        model.tube([body.chest.at(0, 26, 0), body.head.at(0, -body.build.head * 0.7, -1)], [3.6, 3.6], fabrics.skin);
        accessories(model, body, cloth, outfit, female);
        sleeves(model, body);
        if (outfit.cape) cape(model, body, material(outfit.cape), fabrics.trim, female);
    };
}

/**
 * Gives a default plate even without armour, because the fabrics need one in any case.
 */
function plateOf({ armour }: Outfit): Material {
    const { plate = '#8a5a3a', gloss = 0.8, shadow } = armour ?? {};
    return material(plate, shadow ? { gloss, shadow } : { gloss });
}

/** Armour with a lined neck, or a robe whose left side closes over the right one. */
function chestOf({ armour, brocade: woven, collar }: Outfit, { cloth, trim, lining, skin, plate }: Fabrics): Material {
    const dots = brocade(trim);
    if (armour && !armour.shouldersOnly) {
        const neck = material(collar ?? '#e8d9bc');
        const mirror = armour.mirrors === 'gold' ? gold : steel;
        return plate.painted((u, v, w, paint) => {
            const x = Math.abs(u * 11);
            // Neckline height, lowest near the middle and climbing to the sides: 22.2 at x = 0,
            // 22.7 at 5 and 25.7 at 10. The first unit above it is trim, the rest is the lined
            // neck.
            const edge = 22.2 - x * 0.15 + x * x * 0.05;
            if (w > 0 && v > edge) {
                paint.material = v < edge + 1 ? trim : neck;
                return;
            }
            // Distance from a mirror's centre; x is already absolute, so one test yields the pair.
            // The ring from 2.9 to 3.6 is darkened as a rim.
            const away = Math.hypot(x - 4.3, v - 16);
            if (armour.mirrors && w > 0 && away < 3.6) {
                paint.material = mirror;
                paint.light = away > 2.9 ? -0.3 : 0.09;
                return;
            }
            scales(u, v, w, paint);
        });
    }
    return cloth.painted((u, v, w, paint) => {
        if (w > 0) {
            const x = u * 11;
            // Two slanted edges, each zero on its line and negative towards the neck opening. At
            // height 25 the opening runs from about x = -4.9 to 2.3; at 15 it has closed.
            const upper = x + 6.5 - (v - 6) * 0.52;
            const lower = -x - 1.2 - (v - 15) * 0.48;
            if (upper < -1.1 && lower < -1.1 && v > 15) {
                // Bare skin shows at the very top, with lining below it.
                paint.material = v > 25 ? skin : lining;
                return;
            }
            // The lower edge gets its trim only where upper is negative; elsewhere the closing
            // panel covers it.
            if ((Math.abs(upper) < 1.15 && v > 6) || (Math.abs(lower) < 1.15 && v > 14.5 && upper < 0)) {
                paint.material = trim;
                return;
            }
        } else if (v > 25.8) {
            paint.material = trim;
            return;
        }
        // Reached by plain cloth alone, since the trim, lining and skin above have returned, so
        // the woven dots never run over them.
        if (woven) dots(u, v, w, paint);
    });
}

function legs(model: Model, { root, sides }: Skeleton, trousers: Material, boots: Material): void {
    for (const { sign, hip, knee, ankle } of sides) {
        model.tube([hip, knee, ankle], [5.6, 4.3, 3.3], trousers);
        const up = unit(subtract(knee, ankle));
        // a foot on the ground lies flat, a lifted one hangs from its leg
        const lifted = clamp((dot(subtract(ankle, root.origin), root.y) - 5) / 6);
        // Blends the foot's upright from the ground's to the shin's: an ankle 5 above the root or
        // lower gives a flat foot, 8 is halfway, and from 11 the foot hangs from the leg.
        const sole = unit(between(root.y, up, lifted));
        // Removes the part of forward that runs along the sole's upright, so the foot stays at a
        // right angle to it at each tilt.
        const ahead = unit(subtract(root.z, scale(sole, dot(root.z, sole))));
        const from = (x: number, y: number, z: number): Vector =>
            add(add(ankle, root.towards(x, 0, 0)), add(scale(sole, y), scale(ahead, z)));
        model.tube([add(ankle, scale(up, 5.5)), add(ankle, scale(up, -0.5))], [4, 3.5], boots);
        model.tube([from(0, -2, -1.6), from(sign * 0.6, -2.2, 3), from(sign, -1.7, 6.4)], [2.7, 2.9, 2.1], boots, {
            columns: 9,
        });
    }
}

function accessories(model: Model, { chest }: Skeleton, cloth: Drape, outfit: Outfit, female: boolean): void {
    const [height, radius] = female ? [5, 8.5] : [4, 10.3];
    const belt = material(outfit.belt ?? '#6b2a22', { gloss: 0.4 });
    const rings: Ring[] = [
        [-2.1, radius + 0.3, radius * 0.77],
        [0, radius + 0.5, radius * 0.78],
        [2.1, radius + 0.1, radius * 0.76],
    ];
    model.loft(chest.child([0, height, 0]), rings, belt, { columns: 20, square: 2.3 });
    const clasp = outfit.jadeClasp ? jade : gold;
    // Set just in front of the belt: for a radius of 10.3 its middle is at 8.34, while the belt's
    // widest ring is 8.03 deep.
    model.ball(chest, [0, height, radius * 0.79 + 0.2], [2.6, 2.3, 1.1], clasp, { columns: 10, rows: 7 });
    if (outfit.collar) {
        const at = chest.child([0, 25.2, 0.2]);
        model.loft(
            at,
            [
                [0, 6.6, 5.6],
                [2.6, 5.4, 5],
            ],
            material(outfit.collar, { gloss: 0.3 }),
        );
    }
    if (outfit.sash && outfit.skirt) {
        const ends = material(outfit.sash);
        // The longer end stops at 82 percent of the skirt's length, and the other hangs 4 units
        // shorter.
        const long = outfit.skirt.length * 0.82;
        for (const [at, shorter] of [
            [-0.022, 0],
            [0.03, 4],
        ] as const) {
            const surface = (u: number, v: number): Vector =>
                cloth(
                    at + (u - 0.5) * 0.055,
                    mix(3, shorter - long, v),
                    mix(10, 14, v),
                    mix(7.5, 12, v),
                    1.9 + Math.sin(v * 5 + at * 30) * 0.4,
                );
            model.grid(3, 6, surface, ends, { open: true });
        }
    }
    if (outfit.pelt) {
        const fur: Ring[] = female
            ? [
                  [-2, 11, 8.6],
                  [0.5, 12, 9.6],
                  [3.4, 9, 7.4],
              ]
            : [
                  [-2, 13.6, 8.6],
                  [0.5, 14.8, 9.6],
                  [3.4, 11, 7.4],
              ];
        model.loft(chest.child([0, 24.5, 0]), fur, material(outfit.pelt), {
            columns: 30,
            // The number of waves must be whole, or the fur would show a step where the ring
            // closes.
            ripple: u => 1 + 0.05 * Math.sin(u * 2 * Math.PI * 11),
        });
    }
}

function cape(model: Model, body: Skeleton, colour: Material, trim: Material, female: boolean): void {
    const { chest, root, hips, pose } = body;
    const LENGTH = 46;
    const coat = colour.painted((u, v, _w, paint) => {
        // Trim runs along the hem and both sides, but not along the top, which lies on the
        // shoulders.
        if (v > 0.94 || u < 0.05 || u > 0.95) paint.material = trim;
    });
    model.grid(
        16,
        9,
        (u, v) => {
            const x = (u - 0.5) * 2;
            const width = female ? mix(8.5, 13, v) : mix(11, 16, v);
            // The upper edge bows around the back: its middle lies 2.6 further behind than the
            // corners, and the corners drop by 1.5.
            const top = chest.at(x * width, 24.5 - x * x * 1.5, -5.4 - (1 - x * x) * 2.6 - v * 4.5);
            // Both waves grow with v, so the cloth is smooth at the shoulders and moves most at
            // the hem. The phase enters as a full circle, which lets the motion loop.
            const folds = Math.sin(u * 15 + 1) * 1.5 * v + Math.sin(v * 5 + pose.phase * 2 * Math.PI) * v;
            // Squared, so the wind of a movement hardly touches the upper part and cannot pull the
            // cape off the shoulders.
            const blown = (pose.trail * 3.4 + pose.lift * 6) * v * v;
            const drift = hips.towards(x * width * 0.28 * v, pose.lift * 8 * v * v, -v * 6 - blown + folds + x * x * 2);
            // The length falls along the root's down and not the chest's, so the cape still hangs
            // straight when the chest leans.
            return add(add(top, root.towards(0, -LENGTH * v, 0)), drift);
        },
        coat,
        { open: true },
    );
}
