/*
 * Renders the animation sheets of mounts and of riders and writes each one as a JSON with its PNG.
 * `mount` and `rider` prepare materials and parts once and hand back a `Build`. `makeRiding` calls
 * that for every frame of an action and a direction, draws the filled model and packs the
 * pictures. Both builders take the place of the back from `framesOf`, so at the same `Motion` a
 * rider rises and sinks exactly as the horse does.
 */
import { mkdir, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { MOUNTS, type Mount, RIDING } from './data/mounts';
import { ACTIONS, DIRECTIONS, type Direction, DOWN } from './figures/actions';
import { type Beast, beast, type Motion, motionOf } from './figures/beast';
import { gold } from './figures/materials';
import { buildOf, type Person, person } from './figures/person';
import { POSES } from './figures/pose';
import { Skeleton } from './figures/Skeleton';
import { draw, type Picture, type View } from './render/draw';
import { Frame } from './render/Frame';
import { material } from './render/Material';
import { Model } from './render/Model';
import { add, between, mix, scale } from './render/vector';
import { encode, pack } from './sheet';

const SCALE = 1.08;
/** Windows show mounts from their side. */
const PREVIEW: View = { yaw: -48, pitch: 18, scale: 2.5, samples: 2 };

/**
 * Adds the shapes of one frame to a model that the caller has emptied. It runs once a frame, so
 * what stays the same belongs before the returned function.
 */
type Build = (model: Model, motion: Motion, side: Direction) => void;

/** Draws all sheets of a mount, or of somebody who sits on one. */
export async function makeRiding(id: number, build: Build, out: string): Promise<void> {
    const folder = path.join(out, 'assets/anim', String(id));
    await mkdir(folder, { recursive: true });
    const model = new Model();
    // A preview has a fixed view and so needs one direction. Elsewhere the yaw is 0 for `DOWN` and
    // changes by 45 degrees with each step of `side`.
    for (const action of RIDING)
        for (const side of action === 'preview' ? [DOWN as Direction] : DIRECTIONS) {
            const { frames, rate } = ACTIONS[action];
            const pictures = Array.from({ length: frames }, (_, frame): Picture => {
                // One model serves all frames; without this the shapes of earlier frames would
                // stay in the picture.
                model.clear();
                build(model, motionOf(action, frame, frames, side), side);
                return draw(
                    model,
                    action === 'preview' ? PREVIEW : { yaw: (DOWN - side) * 45, scale: SCALE, samples: 2 },
                );
            });
            const { sheet, picture } = pack(pictures, rate);
            const file = path.join(folder, `${id}_${ACTIONS[action].id}_${side}`);
            await writeFile(`${file}.json`, JSON.stringify(sheet));
            await writeFile(`${file}.png`, await encode(picture));
        }
}

/** The frames of a beast's trunk and skull while it stands or runs: saddle, rider and mane move with them. */
function framesOf({ height, girth, length, carriage, droop = 8, size = 1 }: Beast, { moving, turn, faced }: Motion) {
    const bounce = moving ? Math.sin(turn) * 2.2 : Math.sin(turn) * 0.5;
    // Runs 0.8 radians ahead of the bounce, so the trunk tips before it reaches its highest point.
    const rearing = moving ? Math.sin(turn + 0.8) * 6.3 : 0;
    const trunk = Frame.at([0, (height + bounce) * size, 0]).child([0, 0, 0], 0, -rearing);
    const nod = moving ? Math.sin(turn + 1) * 1.5 : Math.sin(turn) * 0.8;
    const lifted = carriage + nod + faced * girth * 0.5;
    // A running beast stretches its head forward. With droop 8, rearing 6.3 and `faced` 0 this
    // gives 8 - 4 - 2.08 = 1.92.
    const pitch = droop - (moving ? 4 : 0) - rearing * 0.33 - faced * 20;
    // A child of the trunk, so the head takes part in bounce and rearing before its own nod is
    // added.
    const skull = trunk.child([0, lifted * size, (length + girth * 0.55) * size], 0, pitch);
    return { back: trunk.child([0, girth * size, 0]), skull };
}

export function mount({ beast: look, cloth, mane }: Pick<Mount, 'beast' | 'cloth' | 'mane'>): Build {
    const creature = beast(look);
    const fabric = material(cloth);
    const leather = material('#5a3424', { gloss: 0.5 });
    const hair = mane ? material(mane) : null;
    const muzzle = material(look.muzzle ?? look.belly);
    const { girth, size = 1, head, snout, snoutWidth, length } = look;
    const wide = girth * size;
    return (model, motion) => {
        creature(model, motion);
        const { back, skull } = framesOf(look, motion);
        // The gold is longer than the cloth (11 against 9.6) but narrower and lower, so it shows
        // only as a border in front of the cloth and behind it.
        model.ball(back, [0, -wide * 0.78, -1], [wide * 0.98, wide * 0.92, 11], gold);
        model.ball(back, [0, -wide * 0.76, -1], [wide * 1.02, wide * 0.94, 9.6], fabric);
        model.ball(back, [0, -0.6, -1], [5.4, 2.6, 8], leather);
        model.ball(back, [0, 1.6, -8], [5, 3.4, 2], leather);
        // Without a mane the work ends at the saddle: neither lips nor crest are added.
        if (!hair) return;
        // horses have no fangs, but the lips that hide them
        const lips = scale([0, -head * 0.66, head * 0.6 + snout * 0.86], size);
        model.ball(skull, lips, scale([snoutWidth * 0.98, head * 0.42, snout * 0.3], size), muzzle);
        const [root, top] = [
            back.at(0, -0.85 * girth * size, 0.72 * length * size),
            skull.at(0, -0.15 * head * size, -0.3 * head * size),
        ];
        // The crest follows the line from the withers to the skull and, at 1.1, goes a little past
        // its end. `mix` goes on beyond 1 too: with girth 10, head 6 and size 1 the thickness
        // there is 8 - 2.84 * 1.1 = 4.88.
        const crest = [0.1, 0.45, 0.8, 1.1].map(along => {
            const thick = mix(0.8 * girth, 0.86 * head, along) * size;
            return add(between(root, top, along), back.towards(0, 0.68 * thick, -0.74 * thick));
        });
        // One radius for each of the four points of the crest; both lists must keep the same
        // length.
        model.tube(
            crest,
            [1, 2.4, 2.8, 2].map(radius => radius * size),
            hair,
            { columns: 8 },
        );
    };
}

/** How somebody sits: hands at the reins, feet at both sides of the horse. */
export function rider(entry: Person): Build {
    const part = person(entry);
    const build = buildOf(entry.face);
    const horse = mount(MOUNTS.horse);
    return (model, motion, side) => {
        // Only the place of the back is used, not its tilt: the rider's lean is set in the pose.
        const back = framesOf(MOUNTS.horse.beast, motion).back.origin;
        // From radians to a part of the cycle: a turn of π is phase 0.5.
        const phase = motion.turn / (2 * Math.PI);
        const foot: [number, number, number] = [14.5, back[1] - 27, 7];
        // What follows the spread replaces the standing pose. `rise` brings the hips 3.4 above the
        // back whatever the build: a back at 60 and hips at 48 give 15.4.
        const pose = {
            ...POSES.stand(phase),
            phase,
            rise: back[1] + 3.4 - build.hipHeight,
            lean: motion.moving ? 12 : 4,
            trail: motion.moving ? 4 : 0,
            rightHand: [-1, -13, 16] as const,
            leftHand: [-1, -13, 16] as const,
            rightFoot: foot,
            leftFoot: foot,
        };
        // The horse only hides here: it cuts away what it covers of the rider and does not appear
        // itself, so the sheet can lie over that of the horse.
        model.holdOut(() => horse(model, motion, side));
        part(model, new Skeleton(pose, build, side));
    };
}
