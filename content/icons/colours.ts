type Rgb = [red: number, green: number, blue: number];

const parse = (hex: string): Rgb => {
    const value = Number.parseInt(hex.slice(1), 16);
    return [(value >> 16) & 255, (value >> 8) & 255, value & 255];
};
const mix = (a: Rgb, b: Rgb, part: number): Rgb => [
    a[0] + (b[0] - a[0]) * part,
    a[1] + (b[1] - a[1]) * part,
    a[2] + (b[2] - a[2]) * part,
];

/** More than 1 makes a colour stronger, less makes it greyer. */
function saturate([r, g, b]: Rgb, by: number): Rgb {
    const grey = r * 0.3 + g * 0.59 + b * 0.11;
    return [grey + (r - grey) * by, grey + (g - grey) * by, grey + (b - grey) * by];
}

const SHADOW = parse('#1d1638');
const LIGHT = parse('#fff3cf');
/** Colours of a ramp. */
export const STEPS = 6;

/** Six colours from violet shadow to warm light, three numbers each: what makes flat colours look painted. */
export function ramp(hex: string): Float64Array {
    const base = parse(hex);
    const colours = [
        saturate(mix(base, SHADOW, 0.78), 1.15),
        saturate(mix(base, SHADOW, 0.52), 1.25),
        saturate(mix(base, SHADOW, 0.22), 1.12),
        base,
        mix(base, LIGHT, 0.3),
        mix(base, LIGHT, 0.68),
    ];
    return Float64Array.from(colours.flat(), value => Math.max(0, Math.min(255, value)));
}
