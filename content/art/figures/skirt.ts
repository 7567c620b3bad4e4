/*
 * Builds the cloth below the waist and the scaled armour flaps that hang over it. `skirt` prepares
 * materials and measures once and returns a `build` function, which places every point through the
 * `drape` it is given, so that the surfaces follow the body of that frame. Cloth and flaps are
 * independent: either can be absent.
 */
import { type Material, material } from '../render/Material';
import type { Model } from '../render/Model';
import { mix, type Vector } from '../render/vector';
import { brocade, type Fabrics } from './fabrics';
import type { Outfit } from './Outfit';
import type { Drape } from './Skeleton';

const FOLDS = 9;
const TURN = 2 * Math.PI;

/** Where scaled flaps hang, in turns from the front, and how wide they are. */
const MALE_FLAPS = [
    [0, 0.1],
    [0.235, 0.2],
    [-0.235, 0.2],
    [0.5, 0.17],
] as const;
const FEMALE_FLAPS = [
    [-0.21, 0.16],
    [0.21, 0.16],
    [0.5, 0.16],
] as const;

/** The skirt or the lower half of a robe, and the armour over it. */
export function skirt(
    outfit: Outfit,
    fabrics: Fabrics,
    female: boolean,
): { cloth: Material; build: (model: Model, drape: Drape) => void } {
    // Without a length there is no cloth surface, but flaps are still built.
    const { skirt, armour } = outfit;
    const plain = skirt?.colour ? material(skirt.colour) : fabrics.cloth;
    const length = skirt?.length ?? 0;
    const flare = skirt?.flare ?? 5;
    const stripe = skirt?.stripe && material(skirt.stripe);
    const dots = brocade(fabrics.trim);
    // `v` is a height here and not a share, because `places` below passes `height(v)`. `over` is
    // thus the distance above the hem, and the bands keep their width on skirts of any length:
    // with a length of 20, height -18 gives 2 and lies in the trim.
    const cloth = plain.painted((u, v, w, paint) => {
        const over = v + length;
        if (over > 0.5 && over < 2.6) paint.material = fabrics.trim;
        else if (over > 2.6 && over < 3.4) paint.light = -0.16;
        else if (stripe && over > 4.2 && over < 7) paint.material = stripe;
        else if (outfit.brocade) dots(u, v, w, paint);
    });
    const height = (v: number): number => mix(3, -length, v);
    const waist = female ? 9.4 : 9.9;
    const flaps = armour?.flaps ? flapsOf(armour.flaps, fabrics, female) : null;
    // The plain cloth is handed out, since the painted one has bands that fit only this length.
    return {
        cloth: plain,
        build(model, drape) {
            if (length) {
                const surface = (u: number, v: number): Vector => {
                    const wide = v ** 1.2 * flare;
                    // Folds and flare both start at zero at the waist and grow downwards, so the
                    // cloth fits closely at the top. The 36 columns below give each of the 9 folds
                    // four points, at 0, 1, 0 and -1 of the wave; with 18 columns all points would
                    // fall on zeros and the folds would vanish.
                    const fold = Math.sin(u * TURN * FOLDS) * 1.5 * v ** 1.2;
                    return drape(u, height(v), waist + wide, 7.4 + wide * 0.9, 0, fold);
                };
                model.grid(36, 9, surface, cloth, {
                    places: (u, v) => [Math.sin(u * TURN), height(v), Math.cos(u * TURN)],
                });
            }
            flaps?.(model, drape);
        },
    };
}

/**
 * `long` is the length of a flap below the waist.
 */
function flapsOf(long: number, { plate, trim }: Fabrics, female: boolean): (model: Model, drape: Drape) => void {
    const scaled = plate.painted((u, v, _w, paint) => {
        // The trim frames both sides and the lower edge, and leaves out the scales.
        if (u < 0.07 || u > 0.93 || v > 0.92) {
            paint.material = trim;
            return;
        }
        // A row of scales is about 2.9 high whatever the length, and every other row is shifted by
        // half a scale. With `long` 14.5, `v` 0.5 gives 2.5: the middle of row 2, where `u` 0.4
        // meets a seam and 0.5 the middle of a scale.
        const rows = (v * long) / 2.9;
        const row = Math.floor(rows);
        const place = u * 5 + (row & 1 ? 0.5 : 0);
        const [down, side] = [rows - row, Math.abs(place - Math.floor(place) - 0.5)];
        paint.light = (down < 0.2 ? -0.28 : down > 0.75 ? 0.14 : 0) + (side > 0.38 ? -0.16 : 0);
    });
    return (model, drape) => {
        for (const [middle, width] of female ? FEMALE_FLAPS : MALE_FLAPS) {
            // The front flap, which only the male list has, hangs 12% lower.
            const bottom = -long * (middle === 0 ? 1.12 : 1);
            const surface = (u: number, v: number): Vector =>
                drape(
                    middle + (u - 0.5) * width * (1 + v * 0.25),
                    mix(2, bottom, v),
                    mix(10, 12.5, v),
                    mix(7.7, 10.5, v),
                    1.5 + v * 0.6,
                );
            model.grid(7, 6, surface, scaled, { open: true });
        }
    };
}
