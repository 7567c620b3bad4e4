import type { PropName } from './props/props';

/** A place on a map in cells of 48 x 32 pixels, counted from the upper left corner; fractions are allowed. */
export type Spot = readonly [x: number, y: number];

export type Box = readonly [x: number, y: number, width: number, height: number];

/** Where something lies. Lines and areas are rounded through their points; `box` has straight edges. */
export type Shape =
    | { line: readonly Spot[]; width: number }
    | { area: readonly Spot[] }
    | { box: Box }
    /** Its middle, width and height. */
    | { round: Box };

/** What covers the grass, each over the ones before it. */
export type Cover = 'meadow' | 'litter' | 'earth' | 'crops' | 'bricks' | 'slabs';

/** Raised or sunken ground with cliffs or, where `walled`, with straight masonry. */
interface Relief {
    shapes: readonly Shape[];
    /** Pixels up the screen; below 0 it is filled with water. */
    height: number;
    walled?: boolean;
}

/** A way up a hill: from its foot to its head, as high as the hill. */
export interface Ramp {
    foot: Spot;
    head: Spot;
    width: number;
    height: number;
    /** Cut into steps of so many pixels. */
    step?: number;
}

/** The lie of the land. */
export interface Land {
    columns: number;
    rows: number;
    seed: number;
    covers: Partial<Record<Cover, readonly Shape[]>>;
    reliefs: readonly Relief[];
    ramps: readonly Ramp[];
}

/** Plants strewn over a place, never on roads, water, cliffs or clearings. */
export interface Forest {
    round: Box;
    count: number;
    kinds: readonly [PropName, ...PropName[]];
    /** Least distance between trunks in pixels. */
    gap?: number;
}

/** A map as it is written down: its picture and its walking cells are both made from this. */
export interface MapPlan extends Land {
    id: number;
    /** The cell from which every other open cell can be reached. */
    start: Spot;
    /** Things by name: the place of each one's foot and, where it differs, its size. */
    props: Partial<Record<PropName, readonly (readonly [x: number, y: number, size?: number])[]>>;
    forests: readonly Forest[];
    /** Where no forest grows: camps, resting places, the homes of monsters. */
    clearings: readonly Shape[];
    /** Cells that are open although something covers them, such as bridges and gateways. */
    open: readonly Box[];
    /** Where nobody can be hurt. */
    safe: readonly Box[];
}
