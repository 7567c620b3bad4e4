/*
 * Hangs hair, tassels and strips of cloth on a skeleton. Both functions add sway from the phase
 * and drift from `trail`, which grow from nothing at the fixed end, so the strand stays attached
 * while its tip moves. The sway makes a whole turn per phase and therefore loops.
 */
import type { Material } from '../render/Material';
import type { Model } from '../render/Model';
import { add, scale, unit, type Vector } from '../render/vector';
import type { Skeleton } from './Skeleton';

/** A lock of hair or a tassel that hangs from a place of the head and trails behind. */
export function lock(
    model: Model,
    { head, chest, root, pose }: Skeleton,
    from: Vector,
    { length, radius, spread = 0, back = 0 }: { length: number; radius: number; spread?: number; back?: number },
    material: Material,
): void {
    const PIECES = 6;
    // `from` is a place in the frame of the head, but the lock falls along the chest, so nodding
    // moves its root without tipping the whole lock.
    const start = head.at(...from);
    const points: Vector[] = [start];
    const radii = [radius * 0.6];
    for (let i = 1; i <= PIECES; i++) {
        const t = i / PIECES;
        // The drift grows with the square of `t`: a `trail` of 5 adds 7.5 at the tip but under 2
        // halfway.
        const behind = back * Math.sin(t * 1.6) + pose.trail * t * t * 1.5;
        const swing = Math.sin(t * 4 + pose.phase * 2 * Math.PI) * 0.9 * t;
        const hang = add(chest.towards(from[0] * spread * t, -length * t, -behind), root.towards(swing, 0, 0));
        points.push(add(start, hang));
        radii.push(radius * (t < 0.45 ? 1 : 1 - (t - 0.45) * 1.45));
    }
    model.tube(points, radii, material, { columns: 9, flatten: 0.75 });
}

/** A strip of cloth from a place in a direction of the chest. */
export function ribbon(
    model: Model,
    { chest, pose }: Skeleton,
    from: Vector,
    direction: Vector,
    { length, width = 1.5 }: { length: number; width?: number },
    material: Material,
): void {
    // Only the direction counts, not its length. Unlike in `lock`, `from` is used as it is and
    // must already be a place in the model.
    const along = unit(chest.towards(...direction));
    model.grid(
        2,
        7,
        (u, v) => {
            const side = (u - 0.5) * 2 * width * (1 - v * 0.15);
            const wave = Math.sin(v * 6 + pose.phase * 2 * Math.PI) * 1.4 * v;
            const drift = chest.towards(side, wave * 0.3 - v * v * length * 0.25, wave - pose.trail * v * v * 1.6);
            return add(add(from, scale(along, v * length)), drift);
        },
        material,
        { open: true },
    );
}
