/*
 * Builds the arms of a figure on the joints of its skeleton. The outer function prepares the
 * materials once from the outfit and returns a part that adds the shapes to a model for both sides
 * of a body. Each arm gets either a hanging sleeve or a tight one with an optional bracer, then a
 * hand, and a shoulder plate if the armour has a size for it. Paint patterns and shapes depend on
 * each other: the bands are placed by the same v that the grids run along.
 */
import { Frame } from '../render/Frame';
import { type Material, material } from '../render/Material';
import type { Model } from '../render/Model';
import { add, between, clamp, mix, scale, subtract, unit, type Vector } from '../render/vector';
import type { Fabrics } from './fabrics';
import { gold } from './materials';
import type { Outfit } from './Outfit';
import type { Part, Side, Skeleton } from './Skeleton';

const TURN = 2 * Math.PI;

/** Sleeves, hands, bracers and shoulder plates. */
export function arms(outfit: Outfit, fabrics: Fabrics, female: boolean): Part {
    const plain = outfit.sleeveColour ? material(outfit.sleeveColour) : fabrics.cloth;
    const stripe = outfit.skirt?.stripe && material(outfit.skirt.stripe);
    // Here v runs from the shoulder at 0 to the hand at 1: a hem in the last tenth, a darker seam
    // just before it and the optional stripe further up.
    const wide = plain.painted((_u, v, _w, paint) => {
        if (v > 0.9) paint.material = fabrics.trim;
        else if (v > 0.86) paint.light = -0.15;
        else if (stripe && v > 0.76 && v < 0.83) paint.material = stripe;
    });
    const bracer = outfit.bracers && material(outfit.bracers, { gloss: 0.8 });
    const { armour } = outfit;
    // For the plate v is not the way along the grid but the height that shoulderPlate hands over
    // in places, 1 at the top and about -0.28 at the rim. The trim therefore lies on the lowest
    // band.
    const shoulder = fabrics.plate.painted((_u, v, _w, paint) => {
        if (v < -0.12 && v > -0.32) {
            paint.material = fabrics.trim;
            return;
        }
        // Counts rows from the top down, each beginning with a dark line: v = 0.65 gives 1.12,
        // which is dark, and v = 0.5 gives 1.6, which is not.
        const rows = (1 - v) * 3.2;
        paint.light = rows - Math.floor(rows) < 0.2 ? -0.26 : 0.04;
    });
    return (model, body) => {
        for (const side of body.sides) {
            const { elbow, hand } = side;
            if (outfit.sleeves) {
                // The lower arm inside the wide sleeve, which can be seen through its opening.
                model.tube([between(elbow, hand, 0.4), hand], [2.4, 2.3], fabrics.lining, { columns: 8 });
                hangingSleeve(model, body, side, outfit.sleeves, female, wide);
            } else {
                // Four points for the four radii of the next line; both lists must keep the same
                // length.
                const points = [side.shoulder, between(side.shoulder, elbow, 0.5), elbow, between(elbow, hand, 0.9)];
                model.tube(points, female ? [4.2, 3.9, 3.5, 2.9] : [5, 4.7, 3.5, 2.9], plain);
                if (bracer) {
                    model.tube([between(elbow, hand, 0.28), between(elbow, hand, 0.85)], [3.8, 3.4], bracer);
                }
            }
            const knuckles = add(hand, scale(unit(subtract(hand, elbow)), 1.6));
            model.tube([between(elbow, hand, 0.93), knuckles], [2.9, 3.1], fabrics.skin, { columns: 9 });
            if (armour?.shoulders) shoulderPlate(model, body, side, armour.shoulders, shoulder, armour.spikes);
        }
    };
}

/** A sleeve that widens to the hand and hangs from the lower arm. */
function hangingSleeve(
    model: Model,
    { chest }: Skeleton,
    { shoulder, elbow, hand }: Side,
    width: number,
    female: boolean,
    coat: Material,
): void {
    const end = between(elbow, hand, 0.97);
    const forwards = chest.towards(0, 0, 1);
    const [upper, lower] = [unit(subtract(elbow, shoulder)), unit(subtract(end, elbow))];
    model.grid(
        18,
        9,
        (u, v) => {
            const onUpper = v < 0.5;
            // The two halves meet at the elbow, where v = 0.5 ends the upper arm and begins the
            // lower one.
            const middle = onUpper ? between(shoulder, elbow, v * 2) : between(elbow, end, v * 2 - 1);
            const ring = Frame.along(middle, onUpper ? upper : lower, forwards);
            // Stays narrow for long and opens near the hand: half way it has done a third of the
            // widening. Without clamp, a v slightly below 0 would make the power NaN.
            const radius = mix(female ? 4.1 : 4.8, width, clamp(v) ** 1.6);
            const [x, y, z] = ring.at(Math.sin(u * TURN) * radius * 0.62, 0, Math.cos(u * TURN) * radius * 0.62);
            const underside = clamp((middle[1] - y) / radius + 0.15);
            // Only the underside sags, and more so towards the hand. The upper side keeps to the
            // arm because its share is clamped to 0.
            return [x, y - (width - 3) * v * v * underside, z];
        },
        coat,
    );
}

function shoulderPlate(
    model: Model,
    { chest }: Skeleton,
    { sign, shoulder, elbow }: Side,
    size: number,
    coat: Material,
    spikes = false,
): void {
    // The plate's axis points back up the arm, tipped towards the neck and upwards, so it follows
    // a raised arm without standing off from the body.
    const up = add(scale(unit(subtract(elbow, shoulder)), -1), chest.towards(-sign * 0.5, 0.45, 0));
    const at = Frame.along(add(shoulder, chest.towards(sign * 0.8, 0.4, 0)), up, chest.towards(0, 0, 1));
    // An angle in radians from the top, a little more than a quarter turn, so the rim curls in
    // slightly below the widest place.
    const COVER = 1.85;
    model.grid(
        16,
        7,
        (u, v): Vector => {
            const down = v * COVER;
            const radius = Math.sin(down) * size;
            return at.at(Math.sin(u * TURN) * radius * 1.06, Math.cos(down) * size - 1.5, Math.cos(u * TURN) * radius);
        },
        coat,
        { places: (_u, v) => [0, Math.cos(v * COVER), 0] },
    );
    // The spike starts half a unit below the top of the plate, at size - 1.5, so that no gap
    // shows.
    if (spikes) model.tube([at.at(0, size - 2, 0), at.at(-sign * 1.5, size + 4.5, 0)], [2, 0.3], gold, { columns: 8 });
}
