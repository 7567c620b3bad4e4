/*
 * Turns the description of a weapon into a Part that adds its shapes to a model. The `weapon`
 * function makes the materials once; the Part it returns then finds the direction of the weapon
 * for the pose at hand, lays a frame through the right hand and passes both to the builder of that
 * kind in `FORGE`. The builders work purely in that frame, so their numbers are distances from the
 * hand: y along the weapon, z towards the cutting edge. What should hang, such as tassels and
 * hairs, also uses the root of the body, so that it falls down however the weapon points.
 */
import { Frame } from '../render/Frame';
import { type Material, material } from '../render/Material';
import type { Model } from '../render/Model';
import { add, mix, type Vector } from '../render/vector';
import { metalTrim } from './materials';
import type { Part, Skeleton } from './Skeleton';

type WeaponKind = 'sabre' | 'sword' | 'glaive' | 'spear' | 'staff' | 'whisk' | 'fan' | 'axe' | 'hammer';

export interface Weapon {
    kind: WeaponKind;
    /**
     * Counts as 1 when left out. It moves the far end of a blade and scales the stone of a staff
     * or the head of a hammer; the builders of axe, whisk and fan don't read it, and shafts keep
     * their length.
     */
    size?: number;
    /** Colours of the blade and its shade, of the grip, the fittings and the tassel. */
    blade?: string;
    bladeShadow?: string;
    grip?: string;
    trim?: string;
    tassel?: string;
    /** Runes on the blade, or the stone of a staff, and the stone's shade. */
    gem?: string;
    gemShadow?: string;
    runes?: boolean;
    twoSided?: boolean;
}

/**
 * Directions relative to the chest, as out, up and ahead. `weapon` negates the first number, so a
 * positive one points to the negative x of the chest.
 */
type Carried = readonly [standing: Vector, running: Vector];

/** Where weapons point while nobody strikes: a blade that points at the viewer disappears. */
const DOWN: Carried = [
    [0.55, -0.55, 0.62],
    [0.45, -0.2, -0.87],
];
const UPRIGHT: Carried = [
    [0.22, 0.96, 0.1],
    [0.15, 0.5, 0.85],
];
const LIGHT: Carried = [
    [0.2, 0.9, 0.4],
    [0.2, 0.8, 0.5],
];
/**
 * The Record type asks for an entry for each kind, here as in `FORGE`, so a new kind doesn't
 * compile until both have one.
 */
const CARRIED: Readonly<Record<WeaponKind, Carried>> = {
    sabre: DOWN,
    sword: DOWN,
    hammer: UPRIGHT,
    glaive: UPRIGHT,
    spear: UPRIGHT,
    staff: UPRIGHT,
    axe: UPRIGHT,
    whisk: LIGHT,
    fan: LIGHT,
};

/** A blade's edges at each part of its length: back and front, across it. */
type Outline = (v: number) => readonly [back: number, front: number];
/** Narrows towards a tip that begins at `from`. */
const tip = (v: number, from: number, power: number): number =>
    v > from ? 1 - ((v - from) / (1 - from)) ** power * 0.98 : 1;

interface Smithy {
    model: Model;
    body: Skeleton;
    /** Its y axis runs along the weapon, z to the edge; the hand is the origin. */
    grip: Frame;
    size: number;
    coats: Coats;
}

interface Coats {
    steel: Material;
    blade: Material;
    handle: Material;
    trim: Material;
    gem: Material;
    tassel: Material;
}

function coatsOf(weapon: Weapon): Coats {
    const steel = material(weapon.blade ?? '#a9bccd', {
        gloss: 1.1,
        shadow: weapon.bladeShadow ?? '#25305c',
        light: '#eaf6ff',
    });
    const edge = material('#ffffff', { lift: 0.25, gloss: 0.4 });
    const rune = material(weapon.gem ?? '#d8362a', { gloss: 1, lift: 0.15 });
    return {
        steel,
        blade: steel.painted((u, v, _w, paint) => {
            // `blade` passes the cosine of the way around as u: 1 is the front edge, -1 the back,
            // and 0 the middle of either face. Beyond 0.8 both edges turn white.
            const across = Math.abs(u);
            if (across > 0.8) {
                paint.material = edge;
                paint.light = -0.06;
                return;
            }
            paint.light = -0.27 + u * 0.12 - v * 0.05;
            // The sine makes bands along the blade: the first from v = 0.02 to 0.10, the next ones
            // 0.24 further on each time. The limit on `across` keeps them in the middle of the
            // face.
            if (weapon.runes && Math.sin(v * 26) > 0.55 && across < 0.35) {
                paint.material = rune;
                paint.light = 0.2;
            }
        }),
        handle: material(weapon.grip ?? '#5a2a22'),
        trim: metalTrim(weapon.trim),
        gem: material(weapon.gem ?? '#ff7a2a', {
            glow: true,
            shadow: weapon.gemShadow ?? '#a01818',
            light: '#fff6c8',
        }),
        tassel: material(weapon.tassel ?? '#c8281e'),
    };
}

function shaft({ model, grip, coats }: Smithy, from: number, to: number, radius = 1.05): void {
    model.rod(grip.at(0, from, 0), grip.at(0, to, 0), radius, coats.handle);
}

function knob({ model, grip, coats }: Smithy, y: number, radius: number | Vector): void {
    model.ball(grip, [0, y, 0], radius, coats.trim, { columns: 9, rows: 7 });
}

function blade({ model, grip, coats }: Smithy, from: number, to: number, outline: Outline, thick = 0.8): void {
    // An ellipse around the blade at each v: x takes the thickness, z swings between the two
    // edges. With back -2 and front 4 the middle is 1 and the half width 3, so u = 0 gives 4 and u
    // = 0.5 gives -2. Near the tip the thickness falls to a fifth.
    const surface = (u: number, v: number): Vector => {
        const [back, front] = outline(v);
        const around = u * 2 * Math.PI;
        return grip.at(
            Math.sin(around) * thick * (v > 0.97 ? 0.2 : 1),
            mix(from, to, v),
            (back + front) / 2 + (Math.cos(around) * (front - back)) / 2,
        );
    };
    model.grid(12, 14, surface, coats.blade, { places: (u, v) => [Math.cos(u * 2 * Math.PI), v, 0] });
}

function tassel({ model, body, grip, coats }: Smithy, y: number): void {
    const from = grip.at(0, y, 0);
    // The end is taken from the root of the body and not from the grip, so the tassel hangs down
    // from a slanting weapon too; `trail` draws it further back.
    const end = add(from, body.root.towards(0, -7, -1 - body.pose.trail * 0.4));
    model.tube([from, add(from, [0, -3, 0]), end], [1.3, 1.7, 0.8], coats.tassel, { columns: 7 });
}

const FORGE: Readonly<Record<WeaponKind, (smithy: Smithy, weapon: Weapon) => void>> = {
    sabre(smithy) {
        const { size } = smithy;
        shaft(smithy, -4.5, 3);
        knob(smithy, -5.4, 1.8);
        guard(smithy, 3.6, [
            [-0.5, 1.6, 3.6],
            [0.5, 1.6, 3.6],
        ]);
        blade(smithy, 4, 35 * size, v => {
            // Pushes both edges forward with the square of v, which bends the blade. At size 1 the
            // tip lies between 2.45 and about 4.58 in z, ahead of the line of the grip.
            const curve = v * v * 4.5;
            return [-1.6 + curve * 0.9, (2.4 + 2.6 * Math.sin(v * 2.5)) * size * tip(v, 0.8, 1.6) + curve];
        });
        tassel(smithy, -6);
    },
    sword(smithy) {
        const { size } = smithy;
        shaft(smithy, -4.5, 3, 1);
        knob(smithy, -5.3, 1.6);
        guard(smithy, 3.4, [
            [-0.8, 1.3, 4],
            [0.2, 1.5, 3.2],
            [0.9, 1.1, 2],
        ]);
        blade(
            smithy,
            4,
            36 * size,
            v => {
                // Even width up to v = 0.86, then straight to the point: at v = 0.93 `tip` gives
                // 0.51, so the half width is 1.02 at size 1. It ends at 0.02 of the width, not at
                // zero.
                const half = 2 * size * tip(v, 0.86, 1);
                return [-half, half];
            },
            0.75,
        );
        tassel(smithy, -6);
    },
    glaive(smithy) {
        shaft(smithy, -30, 26, 1.15);
        knob(smithy, -31, [1.6, 3, 1.6]);
        knob(smithy, 26.5, [2.1, 2.4, 2.6]);
        // Only the far end is scaled, measured from the hand: at size 1.2 the blade runs from 27
        // to 62.4, so it grows by more than a fifth.
        blade(
            smithy,
            27,
            52 * smithy.size,
            v => {
                const curve = v * v * 5;
                // Negative values widen the back here: a spur that stands out by 1.8 at v = 0.175
                // and is gone at 0.35.
                const notch = v < 0.35 ? -Math.sin((v / 0.35) * Math.PI) * 1.8 : 0;
                return [-1.8 + curve + notch, (2.2 + 4.6 * Math.sin(v * 2.55)) * tip(v, 0.8, 1.5) + curve];
            },
            0.9,
        );
        tassel(smithy, 25);
    },
    spear(smithy) {
        shaft(smithy, -30, 30, 1);
        knob(smithy, 30, [1.7, 2, 1.7]);
        blade(
            smithy,
            31,
            46 * smithy.size,
            v => {
                // Half width 1.5 at the foot, 3.1 near v = 0.3 and 0.2 from v = 0.73 on. Without
                // the `Math.min` the sine would turn negative near the tip and the two edges would
                // change places.
                const half = 3 * Math.sin(Math.min(1, v * 1.15 + 0.16) * 3.1) + 0.1;
                return [-half, half];
            },
            0.9,
        );
        tassel(smithy, 29);
    },
    staff(smithy) {
        const { model, grip, coats } = smithy;
        shaft(smithy, -26, 24, 1.2);
        knob(smithy, -27, 1.6);
        for (let claw = 0; claw < 4; claw++) {
            const [c, s] = [Math.cos((claw * Math.PI) / 2), Math.sin((claw * Math.PI) / 2)];
            const [points, radii]: [Vector[], number[]] = [[], []];
            for (let i = 0; i <= 6; i++) {
                const t = i / 6;
                // The claws leave the shaft at 0.5 from its axis, stand 5.2 away halfway up, at y
                // = 29 where the stone sits, and nearly meet again above it. They don't grow with
                // the size, but the stone does.
                const away = 5.2 * Math.sin(t * 3 + 0.1);
                points.push(grip.at(c * away, 23 + t * 12, s * away));
                radii.push(1.05 - 0.5 * t);
            }
            model.tube(points, radii, coats.trim, { columns: 6 });
        }
        model.ball(grip, [0, 29, 0], 3.6 * smithy.size, coats.gem);
        tassel(smithy, 22);
    },
    whisk(smithy) {
        const { model, body, grip } = smithy;
        shaft(smithy, -7, 9, 1);
        knob(smithy, 9.5, [1.8, 1.6, 1.8]);
        const hairs = material('#eef2f4', { lift: 0.1, shadow: '#5a6a9a' });
        const from = grip.at(0, 10, 0);
        for (let strand = 0; strand < 5; strand++) {
            const [c, s] = [Math.cos(strand * 1.257), Math.sin(strand * 1.257)];
            const [points, radii]: [Vector[], number[]] = [[from], [1.1]];
            for (let i = 1; i <= 6; i++) {
                const t = i / 6;
                // The hairs first follow the weapon and then fall: this part rises along the grip,
                // while the next sum takes t * t * 25 off straight down. With an upright grip they
                // are 5.9 above their root at t = 0.5 and 10.8 below it at the end.
                const up = grip.towards(0, 15 * Math.sin(t * 1.9), 0);
                const hang = body.root.towards(c * 2.2 * t, 0, s * 2.2 * t - body.pose.trail * t * 1.3 + 3 * t);
                points.push(add(add(add(from, up), [0, -t * t * 25, 0]), hang));
                radii.push(2.3 * (1 - t * 0.72));
            }
            model.tube(points, radii, hairs, { columns: 6 });
        }
    },
    fan(smithy, { blade: colour = '#f3f3ee' }) {
        const { model, grip } = smithy;
        shaft(smithy, -5, 3, 1);
        const feather = material(colour, { shadow: '#3a4a8a' });
        for (let i = -3; i <= 3; i++) {
            const [c, s] = [Math.cos(i * 0.27), Math.sin(i * 0.27)];
            const long = 22 - Math.abs(i) * 1.2;
            // Seven feathers spread by 0.27 radians each, 46 degrees to either side. The shift of
            // 0.2 * i across the fan keeps neighbours from lying in the same plane where they
            // overlap.
            const at = (part: number): Vector => grip.at(0.2 * i, 2 + c * long * part, s * long * part);
            model.tube([grip.at(0, 2, 0), at(0.55), at(1)], [0.8, 3.4, 1], feather, {
                columns: 7,
                flatten: 0.4,
                hint: grip.z,
            });
        }
        knob(smithy, 3, [1.4, 2, 2.6]);
    },
    axe(smithy, { twoSided }) {
        const { model, grip, coats } = smithy;
        const edge = material('#ffffff', { lift: 0.25, gloss: 0.4 });
        const head = coats.steel.painted((_u, v, _w, paint) => {
            if (v > 0.84) paint.material = edge;
        });
        shaft(smithy, -12, 26, 1.3);
        // The second head is the first with z mirrored. That reverses the turn of its triangles,
        // which `Canvas` allows: it fills both kinds and turns normals towards the viewer.
        for (const sign of twoSided ? [1, -1] : [1]) {
            const surface = (u: number, v: number): Vector => {
                const [c, s] = [Math.cos(u * 2 * Math.PI), Math.sin(u * 2 * Math.PI)];
                // The head grows from 3.4 to 9 either way along the shaft. Its edge is curved: at
                // v = 1 the middle lies at z = 10, the two corners at 7.8.
                const high = mix(3.4, 9, v ** 1.4);
                return grip.at(s * 1.2 * (1 - v * 0.85), 20 + c * high, sign * (1 + v * 9 - c * c * 2.2 * v));
            };
            model.grid(8, 8, surface, head);
        }
        knob(smithy, 26.5, [1.7, 2.4, 1.7]);
    },
    hammer(smithy) {
        const { model, grip, coats, size } = smithy;
        shaft(smithy, -5, 17, 1.2);
        model.box(grip, [0, 17, 0.6], [2.9 * size, 3 * size, 5.6 * size], coats.steel);
    },
};

function guard({ model, grip, coats }: Smithy, y: number, rings: Parameters<Model['loft']>[1]): void {
    model.loft(grip.child([0, y, 0]), rings, coats.trim, { columns: 12 });
}

/** A weapon in the right hand. */
export function weapon(entry: Weapon): Part {
    const coats = coatsOf(entry);
    const [standing, running] = CARRIED[entry.kind];
    return (model, body) => {
        const { chest, right, pose } = body;
        // A direction given by the pose goes before the table, which is how a strike or a picture
        // of the weapon alone steers it.
        const [out, up, ahead] = pose.weapon ?? (pose.running ? running : standing);
        const grip = Frame.along(right.hand, chest.towards(-out, up, ahead), chest.towards(0.9, 0, 0.2));
        FORGE[entry.kind]({ model, body, grip, size: entry.size ?? 1, coats }, entry);
    };
}
