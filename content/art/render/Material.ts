/** What a pattern may change at one point of a surface. */
export interface Paint {
    material: Material;
    /** Added to the light: -0.3 is a dark line, 0.15 a highlight. */
    light: number;
}

/**
 * Paints a surface. What `u`, `v` and `w` mean is up to the solid: places on the surface from 0 to 1,
 * lengths, or a direction.
 */
export type Pattern = (u: number, v: number, w: number, paint: Paint) => void;

export interface MaterialOptions {
    /** Metal and lacquer: strength of the highlights. */
    gloss?: number;
    /** Strength of the cool light along the edge that is turned away from the sun. */
    rim?: number;
    /** Makes it lighter everywhere. */
    lift?: number;
    /** 1: full light and shade, 0: lit evenly, as faces nearly are. */
    relief?: number;
    /** It shines by itself. */
    glow?: boolean;
    /** It gets no dark outline. */
    bare?: boolean;
    alpha?: number;
    /** The colour that shade tends to, and the one that light tends to. */
    shadow?: string;
    light?: string;
    pattern?: Pattern | null;
}

type Colour = readonly [r: number, g: number, b: number];

const SHADOW = '#1d1638';
const LIGHT = '#fff3cf';
/** Steps from darkest to lightest: towards shadow or light, how far, and how much the colours deepen. */
const STEPS = [
    { to: 'shadow', by: 0.78, deepen: 1.15 },
    { to: 'shadow', by: 0.52, deepen: 1.25 },
    { to: 'shadow', by: 0.22, deepen: 1.12 },
    { to: 'light', by: 0, deepen: 1 },
    { to: 'light', by: 0.3, deepen: 1 },
    { to: 'light', by: 0.68, deepen: 1 },
] as const;

function parse(colour: string): Colour {
    const value = Number.parseInt(colour.slice(1), 16);
    return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
}

/** Six tones of one colour, as red, green and blue in a row: violet in the shade, warm in the light. */
export function ramp(colour: string, shadow = SHADOW, light = LIGHT): Float64Array {
    const base = parse(colour);
    const ends = { shadow: parse(shadow), light: parse(light) };
    const tones = new Float64Array(STEPS.length * 3);
    STEPS.forEach(({ to, by, deepen }, step) => {
        const tone = base.map((value, channel) => value + ((ends[to][channel] ?? 0) - value) * by);
        const [r = 0, g = 0, b = 0] = tone;
        const grey = r * 0.3 + g * 0.59 + b * 0.11;
        tone.forEach((value, channel) => {
            tones[step * 3 + channel] = Math.max(0, Math.min(255, grey + (value - grey) * deepen));
        });
    });
    return tones;
}

/** The look of a surface. All materials have all fields: the renderer reads them for every pixel. */
export class Material {
    readonly gloss: number;
    readonly rim: number;
    readonly lift: number;
    readonly relief: number;
    readonly glow: boolean;
    readonly bare: boolean;
    readonly alpha: number;
    readonly pattern: Pattern | null;

    constructor(
        readonly tones: Float64Array,
        options: MaterialOptions,
    ) {
        this.gloss = options.gloss ?? 0;
        this.rim = options.rim ?? 1;
        this.lift = options.lift ?? 0;
        this.relief = options.relief ?? 1;
        this.glow = options.glow ?? false;
        this.bare = options.bare ?? false;
        this.alpha = options.alpha ?? 1;
        this.pattern = options.pattern ?? null;
    }

    /** The same colours with other qualities. */
    with(options: Omit<MaterialOptions, 'shadow' | 'light'>): Material {
        return new Material(this.tones, { ...this, ...options });
    }

    painted(pattern: Pattern): Material {
        return this.with({ pattern });
    }
}

const known = new Map<string, Material>();

/** A material of one colour ("#rrggbb"). Equal ones without a pattern are the same object. */
export function material(colour: string, options: MaterialOptions = {}): Material {
    const make = (): Material => new Material(ramp(colour, options.shadow, options.light), options);
    if (options.pattern) return make();
    const key = colour + JSON.stringify(options);
    const found = known.get(key) ?? make();
    known.set(key, found);
    return found;
}
