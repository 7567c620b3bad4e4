/*
 * Gives the pose of a person for a phase of an action. Standing and running are computed from sine
 * waves and so close into a loop, while attack, cast and death pick from lists of fixed poses.
 * These lists hold only what differs from `REST`, which fills in the remainder. `body` in the
 * painter looks up a function in `POSES`, calls it with the frame index divided by the frame
 * count, and hands the result to a `Skeleton`.
 */
import type { Vector } from '../render/vector';

/** How a person holds itself. Hands count from their own shoulder, feet from the ground below the hips. */
export interface Pose {
    /** The hips above their usual height, and before their usual place. */
    rise: number;
    advance: number;
    /** Degrees: the chest forwards, the chest to the left, the hips to one side, the chin up. */
    lean: number;
    /**
     * Negative values turn the chest to the right: the attack winds up to -34 and follows through
     * to 38.
     */
    twist: number;
    tilt: number;
    nod: number;
    /** Outwards, up, forwards. */
    rightHand: Vector;
    leftHand: Vector;
    rightFoot: Vector;
    leftFoot: Vector;
    /** Where the weapon points, from the chest: outwards, up, forwards. `null`: as each weapon is carried. */
    weapon: Vector | null;
    /** How far cloth and hair trail behind, how far cloth is lifted, and how far the body has fallen in degrees. */
    trail: number;
    lift: number;
    /**
     * 0 is upright; the death poses end at 88, almost flat.
     */
    fall: number;
    /** Where in the action this is, from 0 to 1: what swings by itself follows it. */
    phase: number;
    /**
     * Set by `run` alone; the other poses keep `false` from `REST`.
     */
    running: boolean;
}

/**
 * Must give every field, since the fixed poses are partial and get their missing values from here,
 * not from the pose before. The fourth death pose, for example, names no `rise`, so the hips go
 * from -15 back to 0 while `fall` takes over with 72.
 */
const REST: Pose = {
    rise: 0,
    advance: 0,
    lean: 3,
    twist: 0,
    tilt: 0,
    nod: 0,
    rightHand: [5, -19, 8],
    leftHand: [5, -21, 4],
    rightFoot: [6, 0, 2],
    leftFoot: [6, 0, -2],
    weapon: null,
    trail: 0,
    lift: 0,
    fall: 0,
    phase: 0,
    running: false,
};

/**
 * One breath per cycle: the sine is 0 at both ends of the phase, so the last frame leads back into
 * the first. At phase 0.25 `breath` is 1, which gives a `rise` of 0 and a `lean` of 3.6; at 0.75
 * they are -1 and 2.4. The result keeps phase 0 from `REST`, and `body` writes the real phase over
 * it.
 */
function stand(phase: number): Pose {
    const breath = Math.sin(phase * 2 * Math.PI);
    return {
        ...REST,
        rise: -0.5 + breath * 0.5,
        rightHand: [5, -19 + breath * 0.6, 8],
        leftHand: [5.5, -20.5 + breath * 0.6, 4],
        nod: breath * 1.2,
        lean: 3 + breath * 0.6,
        trail: breath * 0.5,
    };
}

/**
 * One cycle is two steps. `Math.abs(s)` peaks twice in it, so the hips bob once per step, between
 * -2 and 0.6.
 */
function run(phase: number): Pose {
    const turn = phase * 2 * Math.PI;
    const [c, s] = [Math.cos(turn), Math.sin(turn)];
    // `ahead` and `up` are the cosine and sine of the same turn. `Math.max` keeps a foot from
    // going below the ground, and one that is well behind stays raised by 2.5. At phase 0 the
    // right foot is 15 ahead at height 0, and the left one 15 behind at height 2.5.
    const foot = (ahead: number, up: number): Vector => [
        4.6,
        Math.max(0, up) * 9.5 + (ahead < -0.3 ? 2.5 : 0),
        ahead * 15,
    ];
    // The left foot gets both values negated, which puts it half a cycle after the right. The
    // hands swing against the feet: at phase 0 the right foot is ahead, the right hand is at -4
    // and the left hand at 14.
    return {
        ...REST,
        rise: Math.abs(s) * 2.6 - 2,
        lean: 14,
        twist: c * 9,
        tilt: s * 2,
        nod: -6,
        rightFoot: foot(c, s),
        leftFoot: foot(-c, -s),
        rightHand: [6, -16 + Math.abs(c) * 2, 5 - c * 9],
        leftHand: [6, -16 + Math.abs(c) * 2, 3 + c * 11],
        trail: 5,
        running: true,
    };
}

/** The blade strikes in the fifth pose; the first one is also held after a blow. */
const ATTACK: readonly Partial<Pose>[] = [
    {
        lean: 7,
        twist: -10,
        rightHand: [4, -14, 13],
        leftHand: [5, -16, 10],
        weapon: [0.25, 0.85, 0.35],
        rightFoot: [6, 0, -3],
        leftFoot: [5, 0, 4],
        rise: -1.5,
    },
    {
        lean: 0,
        twist: -22,
        rightHand: [6, 3, -4],
        leftHand: [3, -14, 12],
        weapon: [0.15, 0.75, -0.65],
        rightFoot: [6, 0, -5],
        leftFoot: [5, 0, 6],
        nod: 2,
    },
    {
        lean: -5,
        twist: -34,
        rightHand: [6, 15, -7],
        leftHand: [4, -9, 15],
        weapon: [0.15, 0.35, -0.95],
        rightFoot: [6, 0, -7],
        leftFoot: [5, 0, 7],
        nod: 4,
        rise: 1,
    },
    {
        lean: 10,
        twist: 6,
        rightHand: [2, 14, 13],
        leftHand: [6, -14, 4],
        weapon: [-0.05, 0.85, 0.6],
        rightFoot: [5, 0, 2],
        leftFoot: [6, 0, 4],
        advance: 3,
        trail: 3,
    },
    {
        lean: 21,
        twist: 32,
        rightHand: [-5, -6, 20],
        leftHand: [9, -14, -6],
        weapon: [0.2, -0.35, 0.85],
        rightFoot: [5, 0, 11],
        leftFoot: [6, 0, -8],
        rise: -4,
        advance: 6,
        nod: -10,
        trail: 5,
    },
    {
        lean: 20,
        twist: 38,
        rightHand: [-9, -14, 16],
        leftHand: [9, -14, -7],
        weapon: [-0.15, -0.5, 0.75],
        rightFoot: [5, 0, 11],
        leftFoot: [6, 0, -8],
        rise: -4,
        advance: 6,
        nod: -9,
        trail: 2,
    },
    {
        lean: 8,
        twist: 12,
        rightHand: [2, -18, 11],
        leftHand: [6, -19, 0],
        weapon: [-0.1, 0.35, 0.95],
        rightFoot: [6, 0, 5],
        leftFoot: [6, 0, -4],
        rise: -1,
        advance: 2,
    },
];

/** The hands are thrown forwards in the fourth pose. */
const CAST: readonly Partial<Pose>[] = [
    {
        lean: 4,
        rightHand: [2, -14, 12],
        leftHand: [1, -12, 13],
        weapon: [0, 0.95, 0.3],
        nod: -8,
        rightFoot: [7, 0, 0],
        leftFoot: [7, 0, 0],
    },
    {
        lean: -3,
        rightHand: [8, 0, 8],
        leftHand: [8, 0, 8],
        weapon: [0.2, 0.95, 0.1],
        nod: 4,
        rise: 1,
        rightFoot: [7, 0, 0],
        leftFoot: [7, 0, 0],
        lift: 0.4,
    },
    {
        lean: -7,
        rightHand: [7, 17, 5],
        leftHand: [7, 16, 5],
        weapon: [0.2, 0.95, 0.05],
        nod: 13,
        rise: 2.5,
        rightFoot: [7, 0, 0],
        leftFoot: [7, 0, 0],
        lift: 1,
    },
    {
        lean: 13,
        rightHand: [4, 2, 20],
        leftHand: [0, 1, 21],
        weapon: [0.1, 0.85, 0.5],
        nod: -4,
        rise: -2,
        advance: 3,
        rightFoot: [7, 0, -5],
        leftFoot: [5, 0, 7],
        lift: 0.7,
    },
    {
        lean: 14,
        rightHand: [4, -3, 20],
        leftHand: [0, -4, 21],
        weapon: [0.1, 0.87, 0.47],
        nod: -5,
        rise: -2.4,
        advance: 3,
        rightFoot: [7, 0, -5],
        leftFoot: [5, 0, 7],
        lift: 0.45,
        trail: 2,
    },
    {
        lean: 8,
        rightHand: [4, -9, 16],
        leftHand: [2, -10, 16],
        weapon: [0.1, 0.92, 0.4],
        nod: -2,
        rise: -1,
        rightFoot: [7, 0, -2],
        leftFoot: [6, 0, 3],
        lift: 0.2,
    },
];

/**
 * `fall` grows 0, 12, 38, 72, 88, 88. The hips sink by `rise` only up to the third pose; from then
 * on the tilt of the whole body brings it down. The last two poses differ by small shifts of the
 * limbs, so that the body settles.
 */
const DIE: readonly Partial<Pose>[] = [
    {
        lean: -10,
        nod: 14,
        rightHand: [10, -14, 2],
        leftHand: [10, -14, 4],
        weapon: [0.5, 0.6, 0.4],
        rightFoot: [6, 0, 4],
        leftFoot: [6, 0, -4],
    },
    {
        lean: -16,
        nod: 10,
        rise: -7,
        rightHand: [11, -10, 2],
        leftHand: [12, -8, 4],
        weapon: [0.8, 0.2, 0.4],
        rightFoot: [7, 0, 7],
        leftFoot: [6, 0, -5],
        fall: 12,
    },
    {
        lean: -10,
        nod: 6,
        rise: -15,
        rightHand: [12, -9, 0],
        leftHand: [13, -7, 3],
        weapon: [0.9, -0.1, 0.3],
        rightFoot: [8, 0, 10],
        leftFoot: [7, 0, 2],
        fall: 38,
    },
    {
        lean: 0,
        nod: -4,
        rightHand: [15, -8, 1],
        leftHand: [15, -7, 2],
        weapon: [0.8, -0.5, 0.1],
        rightFoot: [8, 1, 2],
        leftFoot: [7, 3, 2],
        fall: 72,
    },
    {
        lean: 0,
        nod: 4,
        rightHand: [16, -6, 0],
        leftHand: [17, -4, 0],
        weapon: [0.75, -0.65, 0],
        rightFoot: [9, 0, 0],
        leftFoot: [7, 2, 1],
        fall: 88,
    },
    {
        lean: 0,
        nod: 2,
        rightHand: [16, -7, 0],
        leftHand: [17, -5, 0],
        weapon: [0.75, -0.65, 0],
        rightFoot: [9, 0, 0],
        leftFoot: [7, 1, 0],
        fall: 88,
    },
];

/**
 * Takes the nearest pose without blending. With as many frames as poses, `phase * poses.length` is
 * the frame index again, and rounding removes the error of the division: frame 3 of 6 has phase
 * 0.5 and gets pose 3. A phase that rounds to the length finds no pose, and spreading `undefined`
 * leaves plain `REST`. `phase` comes last so that the 0 in `REST` does not win.
 */
const keyed =
    (poses: readonly Partial<Pose>[]) =>
    (phase: number): Pose => ({ ...REST, ...poses[Math.round(phase * poses.length)], phase });

/** What a person does, by phase from 0 to 1. */
export const POSES = {
    stand,
    move: run,
    attack: keyed(ATTACK),
    cast: keyed(CAST),
    die: keyed(DIE),
} as const;
