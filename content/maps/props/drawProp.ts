import { draw, groundShadow, type Picture } from '../../art/render/draw';
import { randomFrom } from '../paint/noise';
import { PROPS, type Prop, type PropName } from './props';
import { Site } from './Site';

/** Degrees the viewer looks down on a map. */
const PITCH = 38;

/** One thing as it is drawn; equal looks are drawn once. */
export interface Look {
    name: PropName;
    /** Another number, another tree. */
    seed: number;
    /** Times its usual size. */
    size: number;
}

export interface DrawnProp extends Picture {
    /** Triangles of its shadow on the ground: six numbers each, in pixels from its foot. */
    shadow: Float32Array;
}

export function drawProp({ name, seed, size }: Look): DrawnProp {
    const prop: Prop = PROPS[name];
    const site = new Site(randomFrom(seed));
    prop.build(site);
    const view = { yaw: prop.yaw ?? 0, pitch: PITCH, scale: prop.scale * size };
    const lines = prop.leafy ? { outline: 0.55, innerLines: 0.1, corners: 0.5 } : { outline: 0.8, innerLines: 0.45 };
    return { ...draw(site.model, { ...view, ...lines, samples: 2 }), shadow: groundShadow(site.model, view) };
}

/** The outline of a thing on the picture, `grain` pixels a dot. */
export function silhouette({ name, seed, size }: Look, grain: number): Picture {
    const prop: Prop = PROPS[name];
    const site = new Site(randomFrom(seed));
    prop.build(site);
    const scale = (prop.scale * size) / grain;
    return draw(site.model, { yaw: prop.yaw ?? 0, pitch: PITCH, scale, samples: 1, outline: 0, innerLines: 0 });
}
