/*
 * Checks the sounds by their samples: that strings and flute hold the pitch they are asked for,
 * that no effect is silent or broken, and that wav writes the expected bytes.
 */
import { expect, it } from 'vitest';
import { effects, note } from './effects';
import { flute, pluck, RATE } from './synth';
import { wav } from './wav';

/** How far eight turns of the sound are from eight turns of the frequency, as a part of them. */
function mistuning(sound: Float32Array, frequency: number): number {
    // Eight turns make whole samples fine enough: at 880 Hz one turn is only 25 samples, so a
    // shift of one would be 4%, but eight turns are 200.
    const expected = (8 * RATE) / frequency;
    const likeness = (shift: number): number => {
        let sum = 0;
        for (let i = 2000; i < 8000; i++) sum += (sound[i] ?? 0) * (sound[i + shift] ?? 0);
        return sum;
    };
    // Searches 4% to either side, less than one turn in eight, so a neighbouring turn cannot win.
    const shifts = Array.from({ length: 41 }, (_, i) => Math.round(expected * (0.96 + i * 0.002)));
    const best = shifts.reduce((best, shift) => (likeness(shift) > likeness(best) ? shift : best));
    return Math.abs(best / expected - 1);
}

it('plays strings and flute in tune with each other', () => {
    for (const step of [0, 3, 5, 8])
        for (const sound of [pluck(note(step), 1), flute(note(step), 1)])
            expect(mistuning(sound, note(step))).toBeLessThan(0.005);
});

it('makes every effect audible and finite', () => {
    const wrong = Object.entries(effects).filter(([, make]) => {
        const sound = make();
        return !sound.every(Number.isFinite) || !sound.some(sample => Math.abs(sample) > 0.1);
    });
    expect(wrong.map(([key]) => key)).toEqual([]);
});

it('writes samples as 16 bits, or as 8 logarithmic ones', () => {
    const sound = Float32Array.of(0, 0.5, -1);
    expect([...wav(sound).subarray(40)]).toEqual([6, 0, 0, 0, 0x00, 0x00, 0x00, 0x40, 0x01, 0x80]);
    expect([...wav(sound, true).subarray(40)]).toEqual([3, 0, 0, 0, 0xff, 0x8f, 0x00]);
});
