import { Frame } from '../render/Frame';
import type { Model } from '../render/Model';
import { add, between, clamp, dot, length, mix, scale, subtract, unit, type Vector } from '../render/vector';
import type { Pose } from './pose';

/** Lengths of a body. People are 3.4 heads high. */
export interface Build {
    hipHeight: number;
    chest: number;
    /** Half the width of the shoulders and of the hips. */
    shoulders: number;
    hips: number;
    upperArm: number;
    lowerArm: number;
    thigh: number;
    shin: number;
    neck: number;
    head: number;
}

export const MALE: Build = {
    hipHeight: 36,
    chest: 20,
    shoulders: 13,
    hips: 5,
    upperArm: 13,
    lowerArm: 12.4,
    thigh: 17.5,
    shin: 16.5,
    neck: 17.5,
    head: 13.8,
};
export const FEMALE: Build = { ...MALE, shoulders: 10, hips: 4.3, upperArm: 12, lowerArm: 11.5 };

/** An arm and the leg of the same side. */
export interface Side {
    /** -1 the right one, 1 the left one: the sign of its x. */
    sign: -1 | 1;
    shoulder: Vector;
    elbow: Vector;
    hand: Vector;
    hip: Vector;
    knee: Vector;
    ankle: Vector;
}

/** Where the middle joint and the end of a limb come to lie when its end reaches for `goal`; it bends towards `bend`. */
function reach(from: Vector, goal: Vector, upper: number, lower: number, bend: Vector): [joint: Vector, end: Vector] {
    const path = subtract(goal, from);
    const far = Math.min(length(path), upper + lower - 0.3);
    const ahead = unit(path);
    const along = (upper * upper - lower * lower + far * far) / (2 * far);
    const aside = Math.sqrt(Math.max(0, upper * upper - along * along));
    const outwards = unit(subtract(bend, scale(ahead, dot(bend, ahead))));
    return [add(add(from, scale(ahead, along)), scale(outwards, aside)), add(from, scale(ahead, far))];
}

/** The head is turned a little to the viewer, or one would see hair only: degrees by direction. */
const HEAD_UP = [2, 5, 16, 22, 24];
const HEAD_TURN = [0, 10, -30, -16, 0];

/** A body in a pose: the frames and joints that clothes, hair and weapons hang on. */
export class Skeleton {
    readonly root: Frame;
    readonly hips: Frame;
    readonly chest: Frame;
    readonly neck: Frame;
    readonly head: Frame;
    readonly right: Side;
    readonly left: Side;

    constructor(
        readonly pose: Pose,
        readonly build: Build,
        direction: number,
    ) {
        const { fall, twist, lean } = pose;
        const upright = 1 - clamp(fall / 50);
        this.root = fall
            ? Frame.at([0, Math.min(1, fall / 60) * 6, fall * 0.42]).child([0, 0, 0], 0, -fall)
            : Frame.world;
        this.hips = this.root.child([0, build.hipHeight + pose.rise, pose.advance], twist * 0.3, 0, pose.tilt);
        this.chest = this.hips.child([0, 0, 0], twist * 0.7, lean);
        this.neck = this.chest.child([0, build.chest + 8, 0], -twist * 0.7, -lean * 0.7);
        const up = pose.nod + (HEAD_UP[direction] ?? 0) * upright;
        this.head = this.neck.child([0, build.neck - 1.5, 1.2], HEAD_TURN[direction], -up);
        this.right = this.side(-1, pose.rightHand, pose.rightFoot);
        this.left = this.side(1, pose.leftHand, pose.leftFoot);
    }

    get sides(): readonly [right: Side, left: Side] {
        return [this.right, this.left];
    }

    private side(sign: -1 | 1, handAt: Vector, footAt: Vector): Side {
        const { build, chest, hips, root, pose } = this;
        const shoulder = chest.at(sign * build.shoulders, build.chest + 4.5, 0);
        const grip = add(shoulder, chest.towards(sign * handAt[0], handAt[1], handAt[2]));
        const outwards = chest.towards(sign * 0.75, -0.45, -0.75);
        const [elbow, hand] = reach(shoulder, grip, build.upperArm, build.lowerArm, outwards);
        const hip = hips.at(sign * build.hips, 0, 0);
        const step = root.at(sign * footAt[0], 4.5 + footAt[1], footAt[2] + pose.advance * 0.5);
        const [knee, ankle] = reach(hip, step, build.thigh, build.shin, root.towards(sign * 0.25, 0, 1));
        return { sign, shoulder, elbow, hand, hip, knee, ankle };
    }
}

/** A place on a skirt: `u` around the body from its front, `y` from the hips, and the garment's own radii there. */
export type Drape = (u: number, y: number, rx: number, rz: number, wider?: number, fold?: number) => Vector;

/** Cloth around the legs: it is pushed out wherever a leg would come through. */
export function drape({ hips, pose, sides }: Skeleton): Drape {
    const fromHips = (point: Vector): Vector => {
        const away = subtract(point, hips.origin);
        return [dot(away, hips.x), dot(away, hips.y), dot(away, hips.z)];
    };
    const legs = sides.map(({ hip, knee, ankle }) => ({
        hip: fromHips(hip),
        knee: fromHips(knee),
        ankle: fromHips(ankle),
    }));
    const legAt = ({ hip, knee, ankle }: (typeof legs)[number], y: number): Vector => {
        if (y >= hip[1]) return hip;
        if (y >= knee[1]) return between(hip, knee, (hip[1] - y) / (hip[1] - knee[1] || 1));
        return between(knee, ankle, clamp((knee[1] - y) / (knee[1] - ankle[1] || 1)));
    };
    return (u, y, rx, rz, wider = 0, fold = 0) => {
        const [x, z] = [Math.sin(u * 2 * Math.PI), Math.cos(u * 2 * Math.PI)];
        const depth = clamp(-y / 34);
        let radius = 1 / Math.hypot(x / rx, z / rz);
        for (const leg of legs) {
            // a little above and below as well: a shin that is drawn up lies nearly flat
            for (const near of [-4, 0, 4]) {
                const at = legAt(leg, y + near);
                const needed = at[0] * x + at[2] * z + mix(6.3, 5.2, clamp(-y / 12));
                radius = Math.max(radius, radius * 0.25 + needed * 0.75, needed);
            }
        }
        const lifted = pose.lift * depth * 5;
        const out = radius + wider + fold * depth + lifted;
        const back = pose.trail * depth * depth * 1.1 * (z < 0.2 ? 1 : 0.25);
        return hips.at(x * out, y + lifted * 0.8, z * out - back);
    };
}

/** Something that is built on a body: its clothes, its hair, what it holds. */
export type Part = (model: Model, body: Skeleton) => void;
