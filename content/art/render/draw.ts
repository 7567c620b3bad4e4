import { Canvas } from './Canvas';
import type { Model } from './Model';

/** How a model is looked at. */
export interface View {
    /** Degrees the viewer has gone round the model to its right; 0 looks it in the face. */
    yaw?: number;
    /** Degrees the viewer looks down. */
    pitch?: number;
    /** Pixels a unit. */
    scale?: number;
    /** Points along each edge of a pixel: 2 is rougher and quicker than 3. */
    samples?: number;
    /** Strength of the dark line around the model, and of the lines where one solid stands before another. */
    outline?: number;
    innerLines?: number;
    /** Strength of the shade in corners. */
    corners?: number;
    /** Brings what only hides nearer to the viewer by so many units, so that it always wins. */
    hiderLead?: number;
}

/** A drawn picture, cut to what is on it. Colours are not multiplied with alpha. */
export interface Picture {
    pixels: Uint8ClampedArray<ArrayBuffer>;
    width: number;
    height: number;
    /** Where the model's origin lies, counted from the upper left corner; always whole pixels. */
    x: number;
    y: number;
}

export interface Camera {
    /** To the right and towards the viewer, for each unit of x and z. */
    cosYaw: number;
    sinYaw: number;
    cosPitch: number;
    sinPitch: number;
    scale: number;
}

/** A box on the picture, in pixels from the model's origin. */
export interface Bounds {
    left: number;
    top: number;
    right: number;
    bottom: number;
}

function cameraOf({ yaw = 0, pitch = 33, scale = 1 }: View): Camera {
    const [a, p] = [(yaw * Math.PI) / 180, (pitch * Math.PI) / 180];
    return { cosYaw: Math.cos(a), sinYaw: Math.sin(a), cosPitch: Math.cos(p), sinPitch: Math.sin(p), scale };
}

/** The room a model takes on the picture; what only hides does not count. */
export function bounds(model: Model, view: View = {}): Bounds {
    const { cosYaw, sinYaw, cosPitch, sinPitch, scale } = cameraOf(view);
    const { points, corners, coatOf, coats, triangleCount } = model;
    let [left, top, right, bottom] = [1e9, 1e9, -1e9, -1e9];
    for (let t = 0; t < triangleCount; t++) {
        if (coats[coatOf[t] ?? 0]?.hides) continue;
        for (let corner = t * 3; corner < t * 3 + 3; corner++) {
            const at = (corners[corner] ?? 0) * 3;
            const [x, y, z] = [points[at] ?? 0, points[at + 1] ?? 0, points[at + 2] ?? 0];
            const across = (x * cosYaw + z * sinYaw) * scale;
            const down = ((z * cosYaw - x * sinYaw) * sinPitch - y * cosPitch) * scale;
            if (across < left) left = across;
            if (across > right) right = across;
            if (down < top) top = down;
            if (down > bottom) bottom = down;
        }
    }
    return left > right ? { left: 0, top: 0, right: 1, bottom: 1 } : { left, top, right, bottom };
}

/** The model's triangles thrown on the ground by the sun: six numbers each, in pixels from the model's origin. */
export function groundShadow(model: Model, view: View = {}, slant = { x: 0.55, z: 0.3 }): Float32Array {
    const { cosYaw, sinYaw, sinPitch, scale } = cameraOf(view);
    const { points, corners, triangleCount } = model;
    const shadow = new Float32Array(triangleCount * 6);
    for (let corner = 0; corner < triangleCount * 3; corner++) {
        const at = (corners[corner] ?? 0) * 3;
        const [x, y, z] = [points[at] ?? 0, Math.max(0, points[at + 1] ?? 0), points[at + 2] ?? 0];
        shadow[corner * 2] = (x * cosYaw + z * sinYaw + y * slant.x) * scale;
        shadow[corner * 2 + 1] = (z * cosYaw - x * sinYaw + y * slant.z) * sinPitch * scale;
    }
    return shadow;
}

const canvas = new Canvas();

/** Draws a model: depth, light, ink, and then down to the picture's size. */
export function draw(model: Model, view: View = {}): Picture {
    return canvas.draw(model, view, cameraOf(view), bounds(model, view));
}
