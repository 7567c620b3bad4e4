/*
 * Draws four-legged animals from a table of measures and colours. An action's frame first becomes
 * a motion of a few plain numbers; the animal's function then sets up three nested frames from it,
 * ground, trunk and skull, and hangs the parts on them. Feet are placed in the ground frame while
 * hips and head follow the trunk, so limbs and neck stretch between frames as the body moves.
 * Measures stay unscaled until a point or radius is handed to the model, and each must be
 * multiplied by the size exactly once.
 */
import { Frame } from '../render/Frame';
import { type Material, material } from '../render/Material';
import type { Model } from '../render/Model';
import { add, between, mix, scale, type Vector } from '../render/vector';
import type { ActionName, Direction } from './actions';
import { bone } from './materials';

/** An animal's shape in numbers: one rig serves all of its kind. */
export interface Beast {
    size?: number;
    /** Half the length of the trunk, its height over the ground and its thickness. */
    length: number;
    height: number;
    girth: number;
    /**
     * Radius of the skull; eyes, brows, ears and jaw are placed in multiples of it, so changing it
     * moves the whole face.
     */
    head: number;
    /** How high the head is carried over the trunk, and how far it hangs in degrees. */
    carriage: number;
    droop?: number;
    /**
     * How far the muzzle reaches beyond the skull. It also sets how wide the jaw opens.
     */
    snout: number;
    snoutWidth: number;
    leg: number;
    /**
     * Ear length as a factor: the tip is at head * (0.9 + 0.62 * ears), so 0 gives 0.9 and 1 gives
     * 1.52 head radii.
     */
    ears: number;
    /**
     * Rise is the climb per unit of length, so a negative one lets the tail hang.
     */
    tail?: { length: number; width: number; rise: number; bushy?: boolean };
    hooves?: boolean;
    /**
     * Tusks replace the fangs, which are drawn otherwise.
     */
    tusks?: boolean;
    /** Rise of the back towards the shoulders. */
    hump?: number;
    ruff?: number;
    mane?: number;
    /**
     * A larger `every` puts the stripes closer together, as it multiplies the position along the
     * trunk inside a sine.
     */
    stripes?: { colour: string; every: number };
    fur: string;
    limbs: string;
    belly: string;
    muzzle?: string;
    ruffColour?: string;
    maneColour?: string;
    eyes?: string;
}

/** What a creature does at one moment; all from 0 to 1 except `strike`, which is below 0 while it draws back. */
export interface Motion {
    /**
     * Phase of the cycle in radians: motionOf gives one full circle over the frames, so sines of
     * it loop without a jump.
     */
    turn: number;
    moving: boolean;
    standing: boolean;
    strike: number;
    /** How far it has fallen. */
    fallen: number;
    /** How far it looks at the viewer, who then sees its head from above: it lifts it. */
    faced: number;
}

/** An animal, built in its motion. */
export type Creature = (model: Model, motion: Motion) => void;

/**
 * Key values of a blow: negative draws back, 1 is the hit, then it eases off. Must be as long as
 * FALL, because one index computed from this length reads both.
 */
const STRIKE = [0, -0.5, -0.9, 1, 0.7, 0.2];
const FALL = [0.1, 0.35, 0.7, 0.95, 1, 1];

/**
 * Looked up by direction; one without an entry counts as 0.
 */
const FACED = [0, 0, 0.15, 0.6, 1];

/**
 * Stretches the six keys over however many frames there are. With 8 frames, index 3 gives
 * floor(2.25) = 2 and a strike of -0.9, and index 4 gives 3 and the hit. Index 7 gives 5, so a
 * dying animal ends fully fallen.
 */
export function motionOf(action: ActionName, index: number, frames: number, direction: Direction): Motion {
    const at = Math.floor((index / frames) * STRIKE.length);
    const strikes = action === 'attack' || action === 'cast';
    return {
        turn: (index / frames) * 2 * Math.PI,
        moving: action === 'move',
        standing: action === 'stand' || action === 'preview',
        strike: strikes ? (STRIKE[at] ?? 0) : 0,
        fallen: action === 'die' ? (FALL[at] ?? 1) : 0,
        faced: FACED[direction] ?? 0,
    };
}

/** The trunk from tail to neck: where along its half length, and how thick. */
const TRUNK = [
    [-1, 0.55],
    [-0.8, 0.86],
    [-0.4, 0.92],
    [0, 0.9],
    [0.45, 1.08],
    [0.8, 1],
    [1.02, 0.6],
] as const;
const TURN = 2 * Math.PI;

interface Coats {
    fur: Material;
    limbs: Material;
    belly: Material;
    muzzle: Material;
    dark: Material;
    eyes: Material;
}

/**
 * The fur pattern reads the coordinates that body() passes as places: side and up are the sine and
 * cosine around the trunk, along runs from 0 at the tail to 6 at the neck. Changing one means
 * changing the other.
 */
function coatsOf(beast: Beast): Coats {
    const belly = material(beast.belly);
    const stripe = beast.stripes && material(beast.stripes.colour, { lift: -0.05 });
    const every = beast.stripes?.every ?? 0;
    return {
        fur: material(beast.fur).painted((side, up, along, paint) => {
            // Stripes stop at -0.45, where the belly colour starts, so they cover the upper two
            // thirds or so of the girth. The inner sine bends them so that they are not straight
            // hoops.
            if (stripe && up > -0.45 && Math.sin(along * every + Math.sin(up * 3 + side * 2) * 0.9) > 0.45) {
                paint.material = stripe;
            } else if (up < -0.45) paint.material = belly;
            else
                paint.light =
                    Math.sin(along * 13 + side * 7) * Math.sin(up * 11 + along * 5) * 0.05 - (up > 0.75 ? 0.1 : 0);
        }),
        limbs: material(beast.limbs),
        belly,
        muzzle: material(beast.muzzle ?? beast.belly),
        dark: material('#2a2026'),
        eyes: material(beast.eyes ?? '#ffd23a', { glow: true }),
    };
}

/** A four-legged animal. */
export function beast(entry: Beast): Creature {
    // Made once per animal, outside the returned function, so that its moments share the same
    // materials.
    const coats = coatsOf(entry);
    return (model, motion) => new Carcass(entry, coats, model, motion).build();
}

/** An animal's frames in one moment. Lengths are the entry's, before its size. */
class Carcass {
    /**
     * Tips over with the fall and carries the trunk and the feet.
     */
    private readonly ground: Frame;
    private readonly trunk: Frame;
    /**
     * Child of the trunk, so the head follows each bounce and lunge before its own nod and pitch
     * are added.
     */
    private readonly skull: Frame;
    private readonly size: number;

    constructor(
        private readonly beast: Beast,
        private readonly coats: Coats,
        private readonly model: Model,
        private readonly motion: Motion,
    ) {
        const { moving, standing, strike, fallen, turn, faced } = motion;
        const { length, height, girth, carriage, droop = 8 } = beast;
        const { size = 1 } = beast;
        this.size = size;
        // Raises the animal as it falls. Rolled onto its side, the trunk's axis comes down close
        // to the floor, and without this lift its lower flank would sink well into it.
        const sideways = Frame.at([0, Math.sin((fallen * Math.PI) / 2) * girth * 0.62 * size, 0]);
        this.ground = sideways.child([fallen * height * 0.55 * size, 0, 0], 0, 0, fallen * 86);
        const bounce = moving ? Math.sin(turn) * 2.2 : standing ? Math.sin(turn) * 0.5 : strike < 0 ? -2 : 0;
        // Drawing back tilts more strongly than the blow: a strike of -0.9 gives -12.15 degrees, a
        // strike of 1 gives 8.1 the other way.
        const rearing = (moving ? Math.sin(turn + 0.8) * 7 : strike * (strike < 0 ? 15 : 9)) * 0.9;
        this.trunk = this.ground.child([0, (height + bounce) * size, strike * 7 * size], 0, -rearing);
        const nod = standing ? Math.sin(turn) * 0.8 : moving ? Math.sin(turn + 1) * 1.5 : strike * -3;
        // Smaller values lift the nose. With the default droop, a standing animal goes from 8 to
        // -12 when it fully faces the viewer.
        const pitch = droop - strike * 16 - (moving ? 4 : 0) - rearing * 0.33 - faced * 20;
        const lifted = carriage + nod + faced * girth * 0.5;
        this.skull = this.trunk.child([0, lifted * size, (length + girth * 0.55) * size], 0, pitch);
    }

    build(): void {
        this.body();
        this.head();
        for (const sign of [-1, 1]) {
            this.face(sign);
            this.leg(sign, true);
            this.leg(sign, false);
        }
        this.hair();
        this.tail();
    }

    /**
     * Takes unscaled measures and applies the size itself; an already scaled value would be scaled
     * twice.
     */
    private onTrunk(x: number, y: number, z: number): Vector {
        return this.trunk.at(x * this.size, y * this.size, z * this.size);
    }

    private onSkull(x: number, y: number, z: number): Vector {
        return this.skull.at(x * this.size, y * this.size, z * this.size);
    }

    /**
     * Scales the radii but not the points, which must come finished from onTrunk, onSkull or a
     * frame.
     */
    private tube(points: readonly Vector[], radii: readonly number[], coat: Material, columns = 8): void {
        this.model.tube(
            points,
            radii.map(radius => radius * this.size),
            coat,
            { columns },
        );
    }

    /**
     * Works in the skull's frame alone, and scales both middle and radii.
     */
    private ball(middle: Vector, radii: Vector, coat: Material, columns = 8): void {
        const rows = Math.round(columns * 0.7);
        this.model.ball(this.skull, scale(middle, this.size), scale(radii, this.size), coat, { columns, rows });
    }

    private body(): void {
        const { length, girth, hump = 0 } = this.beast;
        const rows = TRUNK.length + 1;
        this.model.grid(
            18,
            rows,
            (u, v) => {
                // TRUNK has 7 rings and the grid 8 steps, so ring runs from -1 to 7. The two
                // values outside the table get radius 0 and close the trunk at tail and neck.
                const ring = Math.round(v * rows) - 1;
                const [along, thick] = TRUNK[ring] ?? (ring < 0 ? [-1.03, 0] : [1.05, 0]);
                const radius = thick * girth;
                // Shifts the rings upward from the middle forward; the hind half stays level.
                const rise = hump * Math.max(0, along);
                return this.onTrunk(
                    Math.sin(u * TURN) * radius * 0.82,
                    Math.cos(u * TURN) * radius + rise,
                    along * length,
                );
            },
            this.coats.fur,
            { places: (u, v) => [Math.sin(u * TURN), Math.cos(u * TURN), v * 6] },
        );
    }

    private head(): void {
        const { head, girth, length, snout, snoutWidth } = this.beast;
        const { fur, muzzle, belly, dark } = this.coats;
        // One end lies in the trunk and the other in the skull, which keeps the neck joined
        // however the head moves.
        const neck = [this.onTrunk(0, girth * 0.15, length * 0.72), this.onSkull(0, -head * 0.15, -head * 0.3)];
        this.tube(neck, [girth * 0.8, head * 0.86], fur, 12);
        this.ball([0, 0, 0], [head, head * 0.94, head], fur, 16);
        // The mouth is open while drawing back and at the hit, but nearly shut at the later 0.7
        // and 0.2. For a snout of 10 the jaw tip drops by 4 instead of 0.96.
        const gape = this.motion.strike < 0 || this.motion.strike > 0.9 ? 0.5 : 0.12;
        const tip = head * 0.6 + snout;
        const upper = [this.onSkull(0, -head * 0.18, head * 0.5), this.onSkull(0, -head * 0.3, tip)];
        this.tube(upper, [snoutWidth * 1.25, snoutWidth * 0.82], muzzle, 12);
        const jaw = [
            this.onSkull(0, -head * 0.55, head * 0.4),
            this.onSkull(0, -head * 0.55 - gape * snout * 0.8, head * 0.5 + snout * 0.82),
        ];
        this.tube(jaw, [snoutWidth * 0.9, snoutWidth * 0.55], belly, 10);
        const nose: Vector = [0, -head * 0.16, tip + snoutWidth * 0.6];
        this.ball(nose, [snoutWidth * 0.55, snoutWidth * 0.42, snoutWidth * 0.4], dark);
    }

    /** Eye, brow, ear and tooth of one side. */
    private face(sign: number): void {
        const { head, snout, snoutWidth, ears, tusks } = this.beast;
        const { eyes, dark, limbs } = this.coats;
        const tip = head * 0.5 + snout;
        // The eyes go out halfway through the fall: with FALL they show at 0.1 and 0.35 and are
        // gone from 0.7 on.
        if (this.motion.fallen < 0.5) {
            this.ball([sign * head * 0.52, head * 0.22, head * 0.8], [head * 0.18, head * 0.18, head * 0.14], eyes);
            this.ball([sign * head * 0.5, head * 0.2, head * 0.93], [head * 0.07, head * 0.13, head * 0.07], dark, 6);
        }
        const brow = [
            this.onSkull(sign * head * 0.2, head * 0.36, head * 0.93),
            this.onSkull(sign * head * 0.74, head * 0.62, head * 0.62),
        ];
        this.tube(brow, [0.9, 0.7], limbs, 6);
        const ear = [
            this.onSkull(sign * head * 0.58, head * 0.62, -head * 0.1),
            this.onSkull(sign * head * (0.74 + 0.1 * ears), head * (0.9 + 0.62 * ears), -head * 0.25),
        ];
        const size = this.size;
        // Calls the model directly because the helper cannot pass `flatten`, so the radii are
        // scaled here.
        this.model.tube(ear, [head * 0.3 * size, 0.5 * size], limbs, { columns: 8, flatten: 0.5 });
        if (tusks) {
            const tusk = [
                this.onSkull(sign * snoutWidth * 0.9, -head * 0.5, tip - snout * 0.3),
                this.onSkull(sign * snoutWidth * 1.7, -head * 0.35, tip + head * 0.1),
                this.onSkull(sign * snoutWidth * 1.7, head * 0.25, tip + head * 0.12),
            ];
            this.tube(tusk, [1.4, 1.2, 0.2], bone, 7);
        } else {
            const fang = [
                this.onSkull(sign * snoutWidth * 0.6, -head * 0.55, tip - snout * 0.15),
                this.onSkull(sign * snoutWidth * 0.6, -head * 0.98, tip - snout * 0.1),
            ];
            this.tube(fang, [0.8, 0.15], bone, 5);
        }
    }

    private leg(sign: number, front: boolean): void {
        const { girth, length, leg, hooves } = this.beast;
        const { turn, moving, strike } = this.motion;
        const { limbs, dark } = this.coats;
        const size = this.size;
        // Hind legs run half a cycle apart from the front ones and one side is shifted by 0.7, so
        // no two feet move in step.
        const stride = turn + (front ? 0 : Math.PI) + (sign > 0 ? 0.7 : 0);
        const at = (front ? 0.72 : -0.72) * length;
        // Negative sines are cut off, so a walking foot stays down for half the cycle. The front
        // feet also rise while the animal draws back, by 9 at a strike of -0.9.
        const lifted = (moving ? Math.max(0, Math.sin(stride)) * 6 : 0) + (front && strike < 0 ? -strike * 10 : 0);
        const ahead =
            (moving ? Math.cos(stride) * 9 : 0) +
            (front ? 2 : -1) +
            strike * (front ? 9 : 3) +
            (front && strike < 0 ? 5 : 0);
        const hip = this.onTrunk(sign * girth * 0.55, -girth * 0.25, at);
        // Placed from the ground and not from the trunk, so the feet stay put while the body
        // bounces or rears above them.
        const foot = this.ground.at(sign * girth * 0.62 * size, (2 + lifted) * size, (at + ahead) * size);
        // Pushes the middle of the leg slightly forward in front and further back behind, which
        // gives the hind legs their bend.
        const knee = add(between(hip, foot, 0.5), this.trunk.towards(0, 0, (front ? 1.2 : -3.2) * size));
        const hock = add(foot, this.ground.towards(0, size, 0));
        this.tube([hip, knee, hock], [leg * (front ? 1.25 : 1.6), leg * 0.85, leg * 0.72], limbs, 9);
        const toes = add(foot, this.ground.towards(0, -0.3 * size, leg * 0.9 * size));
        this.tube([foot, toes], [leg * 0.85, leg * 0.75], hooves ? dark : limbs);
    }

    /** Ruff around the neck and mane along the back. */
    private hair(): void {
        const { ruff, mane, girth, length, carriage, hump = 0 } = this.beast;
        const size = this.size;
        if (ruff) {
            const coat = material(this.beast.ruffColour ?? this.beast.limbs);
            const middle = this.onTrunk(0, girth * 0.35 + carriage * 0.45, length * 0.98);
            // Tufts alternate between full and 0.6 length. The count must stay even, or two equal
            // ones would meet where the ring closes.
            for (let i = 0; i < 22; i++) {
                const around = (i / 22) * TURN;
                const out = this.trunk.towards(Math.sin(around), Math.cos(around) * 0.95, 0.1);
                const root = add(middle, scale(out, girth * 0.43 * size));
                const back = this.trunk.towards(0, -size, -size * ruff * (i & 1 ? 1 : 0.6));
                this.tube(
                    [root, add(add(middle, scale(out, girth * 0.78 * size)), back)],
                    [girth * 0.34, 0.5],
                    coat,
                    7,
                );
            }
        }
        if (mane) {
            const coat = material(this.beast.maneColour ?? this.beast.limbs);
            for (let i = 0; i < 9; i++) {
                // Runs from the neck to behind the middle of the back: 1.15, 0.94, 0.74 and so on.
                // The first two tufts lie above 0.8 and are raised with the neck.
                const along = mix(1.15, -0.5, i / 8);
                const neck = along > 0.8 ? carriage * 0.6 : 0;
                // Uses the same hump term as body(), so the roots follow the back. At 0.7 of the
                // girth they start beneath the fur and show no gap.
                const root = this.onTrunk(0, girth * 0.7 + neck + hump * Math.max(0, along), along * length);
                const tip = add(root, this.trunk.towards(0, mane * size, -mane * 0.9 * size));
                this.tube([root, tip], [girth * 0.24, 0.3], coat, 6);
            }
        }
    }

    private tail(): void {
        const { tail, girth, length } = this.beast;
        if (!tail) return;
        const wag = Math.sin(this.motion.turn) * 0.35;
        const [points, radii]: [Vector[], number[]] = [[], []];
        for (let i = 0; i <= 6; i++) {
            const t = i / 6;
            const up = girth * 0.35 + tail.length * tail.rise * t + Math.sin(t * 3) * 2;
            // The sideways swing is multiplied by t, so the root stays fixed to the trunk and the
            // tip moves most.
            points.push(this.onTrunk(Math.sin(wag + t * 2) * t * 4, up, -length - t * tail.length));
            // A bushy tail starts at 0.48 of its width, is fullest near t = 0.43 and ends at 0.14;
            // a plain one narrows evenly to 0.4. The added 0.2 keeps the tip from vanishing.
            radii.push(tail.width * (tail.bushy ? Math.sin(0.5 + t * 2.5) : 1 - t * 0.6) + 0.2);
        }
        this.tube(points, radii, this.coats.limbs);
    }
}
