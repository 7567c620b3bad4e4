import { randomFrom } from '../interface/paint';

/** Samples a second of everything that is made here. */
export const RATE = 22050;
const TURN = Math.PI * 2;

/** A value that may move while a sound lasts: `t` runs from 0 to 1. */
export type Moving = number | ((t: number) => number);
const at = (value: Moving, t: number): number => (typeof value === 'number' ? value : value(t));

/** From one value to another, evenly to the ear. */
export const slide =
    (from: number, to: number): Moving =>
    t =>
        from * (to / from) ** t;

export interface Shape {
    seconds: number;
    /** Seconds until it is at its loudest. */
    attack?: number;
    /** The higher, the sooner it fades; 0 holds until the end. */
    fade?: number;
}

function envelope({ seconds, attack = 0.004, fade = 4 }: Shape, time: number): number {
    const rise = Math.min(1, time / attack);
    const end = Math.min(1, (seconds - time) / Math.min(0.02, seconds * 0.3));
    return rise * end * Math.exp((-fade * Math.max(0, time - attack)) / seconds);
}

function render(shape: Shape, sample: (t: number, time: number) => number): Float32Array {
    const length = Math.ceil(shape.seconds * RATE);
    return Float32Array.from({ length }, (_, i) => {
        const time = i / RATE;
        return sample(i / length, time) * envelope(shape, time);
    });
}

/** An oscillator; `overtones` are the strengths of the second, third … partial. */
export function tone(frequency: Moving, shape: Shape, overtones: readonly number[] = []): Float32Array {
    let phase = 0;
    return render(shape, t => {
        phase += (TURN * at(frequency, t)) / RATE;
        return overtones.reduce((sum, strength, i) => sum + strength * Math.sin(phase * (i + 2)), Math.sin(phase));
    });
}

/** Lets through what lies around a frequency; `narrow` is how strictly. */
export function band(frequency: Moving, narrow: number): (sample: number, t: number) => number {
    let [low, middle] = [0, 0];
    return (sample, t) => {
        const step = 2 * Math.sin((Math.PI * Math.min(at(frequency, t), RATE * 0.16)) / RATE);
        low += step * middle;
        const high = sample - low - middle / narrow;
        middle += step * high;
        return middle;
    };
}

/** Wind, hissing, clashing: noise around a frequency. */
export function noise(frequency: Moving, narrow: number, shape: Shape, seed = 1): Float32Array {
    const [random, filter] = [randomFrom(seed), band(frequency, narrow)];
    return render(shape, t => filter(random() * 2 - 1, t) * 1.6);
}

/** Struck metal: partials that are not in tune with each other. */
export const bell = (frequency: number, seconds: number, brightness = 1): Float32Array =>
    mix(
        [1, 2.76, 5.4, 8.93].map((ratio, i) => ({
            sound: tone(frequency * ratio, { seconds: seconds / (1 + i * 0.7), fade: 5 }),
            gain: brightness ** i / (1 + i * 1.6),
        })),
    );

/** A plucked string: a burst of noise that runs round and round, duller each time. */
export function pluck(frequency: number, seconds: number, softness = 0.5, seed = 3): Float32Array {
    const random = randomFrom(seed + Math.round(frequency));
    const period = RATE / frequency - 0.5; // the softening below takes the rest of a turn
    const whole = Math.floor(period);
    const string = Float32Array.from({ length: whole + 1 }, () => random() * 2 - 1);
    for (let pass = 0; pass < 1 + softness * 5; pass++)
        for (let i = 1; i < string.length; i++) string[i] = ((string[i] ?? 0) + (string[i - 1] ?? 0)) / 2;
    const mean = string.reduce((sum, value) => sum + value, 0) / string.length;
    for (let i = 0; i < string.length; i++) string[i] = (string[i] ?? 0) - mean;
    let [place, last] = [0, 0];
    const keep = 0.5 ** (1 / (frequency * seconds * 0.32));
    return render({ seconds, attack: 0.001, fade: 0.6 }, () => {
        const [now, next] = [string[place] ?? 0, string[(place + 1) % string.length] ?? 0];
        const value = now + (next - now) * (1 - period + whole);
        string[place] = ((value + last) / 2) * keep;
        last = value;
        place = (place + 1) % string.length;
        return value * 1.8;
    });
}

/** A bamboo flute: nearly pure, with breath, and a vibrato that comes late. */
export function flute(frequency: number, seconds: number, from = frequency): Float32Array {
    const breath = noise(frequency * 2, 3, { seconds, attack: 0.05, fade: 0.6 }, 5);
    let phase = 0;
    const shape = { seconds, attack: Math.min(0.09, seconds * 0.3), fade: 0.5 };
    const pure = render(shape, (_, time) => {
        const start = Math.exp(-time * 26);
        const tremble = Math.sin(time * TURN * 5.2) * 0.006 * Math.min(1, Math.max(0, time - 0.35) * 2.4);
        phase += (TURN * (frequency + (from - frequency) * start) * (1 + tremble)) / RATE;
        return Math.sin(phase) + 0.24 * Math.sin(phase * 2) + 0.1 * Math.sin(phase * 3);
    });
    return mix([
        { sound: pure, gain: 0.8 },
        { sound: breath, gain: 0.09 },
    ]);
}

/** A skin that is struck: a low tone that drops, and the stick. */
export const drum = (frequency: number, seconds: number): Float32Array =>
    mix([
        { sound: tone(slide(frequency * 1.9, frequency * 0.8), { seconds, fade: 6 }), gain: 1 },
        { sound: noise(900, 0.8, { seconds: 0.05, fade: 5 }), gain: 0.4 },
    ]);

/** A throat: a buzzing source through the resonances of a mouth. */
export function throat(
    pitch: Moving,
    shape: Shape,
    mouth: readonly (readonly [frequency: Moving, strength: number])[],
    roughness = 0.2,
    seed = 9,
): Float32Array {
    const random = randomFrom(seed);
    const filters = mouth.map(([frequency, strength]) => ({ pass: band(frequency, 7), strength }));
    let [phase, shake] = [0, 0];
    return render(shape, t => {
        shake += (random() - 0.5 - shake) * 0.05;
        phase += (at(pitch, t) * (1 + shake * roughness * 6)) / RATE;
        const source = (phase % 1) * 2 - 1 + (random() - 0.5) * roughness * 3;
        return filters.reduce((sum, { pass, strength }) => sum + pass(source, t) * strength, 0) * 0.6;
    });
}

export interface Part {
    sound: Float32Array;
    gain?: number;
    /** Seconds after the beginning. */
    start?: number;
}

/** Lays sounds over each other. */
export function mix(parts: readonly Part[]): Float32Array {
    const length = Math.max(0, ...parts.map(({ sound, start = 0 }) => Math.round(start * RATE) + sound.length));
    const out = new Float32Array(length);
    for (const { sound, gain = 1, start = 0 } of parts) {
        const first = Math.round(start * RATE);
        for (let i = 0; i < sound.length; i++) out[first + i] = (out[first + i] ?? 0) + (sound[i] ?? 0) * gain;
    }
    return out;
}

/** The same sound in a hall; `tail` more seconds let it ring out. */
export function hall(sound: Float32Array, wet = 0.3, tail = 0.8): Float32Array {
    const length = sound.length + Math.round(tail * RATE);
    const out = new Float32Array(length);
    for (const [seconds, back] of [
        [0.0297, 0.77],
        [0.0371, 0.75],
        [0.0411, 0.73],
        [0.0437, 0.71],
    ] as const) {
        const line = new Float32Array(Math.round(seconds * RATE));
        let dull = 0;
        for (let i = 0; i < length; i++) {
            const place = i % line.length;
            const echo = line[place] ?? 0;
            dull += (echo - dull) * 0.55;
            line[place] = (sound[i] ?? 0) + dull * back;
            out[i] = (out[i] ?? 0) + echo * wet * 0.25;
        }
    }
    for (let i = 0; i < sound.length; i++) out[i] = (out[i] ?? 0) + (sound[i] ?? 0);
    return out;
}

/** The highest sample becomes `peak`; the silence at the end goes. */
export function loud(sound: Float32Array, peak: number): Float32Array {
    const highest = sound.reduce((most, sample) => Math.max(most, Math.abs(sample)), 1e-6);
    let end = sound.length;
    while (end > 1 && Math.abs(sound[end - 1] ?? 0) < highest * 0.004) end--;
    return sound.subarray(0, end).map(sample => (sample * peak) / highest);
}
