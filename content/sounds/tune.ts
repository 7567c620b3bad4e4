/*
 * Composes the music as a list of parts, each with a start in seconds, and mixes them into a ring
 * so that it repeats without a seam. Every bar gets a bass string, a broken chord above it and its
 * piece of the flute melody. Strings are placed by the number of the bar, the flute by a running
 * count of beats, and the two agree only while every bar holds four beats.
 */
import { note } from './effects';
import { flute, hall, type Part, pluck, RATE } from './synth';

/** Seconds a beat; four beats a bar. */
const BEAT = 60 / 69;
/**
 * Must match the number of bars in MELODY, as it sets the length of the ring: 64 beats of 60 / 69
 * seconds, about 55.7 seconds.
 */
const BARS = 16;

/** The flute's melody bar by bar: steps of the pentatonic scale with their beats; `null` is a breath. */
const MELODY: readonly (readonly (readonly [step: number | null, beats: number])[])[] = [
    [
        [8, 2],
        [7, 1],
        [6, 1],
    ],
    [
        [5, 3],
        [null, 1],
    ],
    [
        [6, 1],
        [7, 1],
        [8, 1],
        [6, 1],
    ],
    [
        [7, 3],
        [null, 1],
    ],
    [
        [9, 1.5],
        [8, 0.5],
        [7, 1],
        [8, 1],
    ],
    [
        [6, 2],
        [5, 1],
        [4, 1],
    ],
    [
        [5, 1],
        [6, 1],
        [3, 1],
        [4, 1],
    ],
    [
        [5, 3],
        [null, 1],
    ],
    [
        [10, 2],
        [9, 1],
        [8, 1],
    ],
    [
        [9, 1],
        [8, 1],
        [7, 2],
    ],
    [
        [8, 1.5],
        [7, 0.5],
        [6, 1],
        [5, 1],
    ],
    [
        [6, 3],
        [null, 1],
    ],
    [
        [8, 1],
        [9, 1],
        [10, 2],
    ],
    [
        [9, 1],
        [8, 1],
        [7, 1],
        [6, 1],
    ],
    [
        [5, 1],
        [7, 1],
        [6, 1],
        [4, 1],
    ],
    [
        [5, 3],
        [null, 1],
    ],
];
/** The lowest string of each bar; the others rise from it. */
const BASS = [-5, -5, -4, -2, -1, -4, -2, -5, -5, -3, -1, -4, -3, -1, -2, -5];
/**
 * Steps above the bass, one every half beat, so eight fill a bar.
 */
const PATTERN = [0, 3, 5, 7, 8, 7, 5, 3] as const;

/** A calm melody for flute and plucked strings that runs into its own beginning. */
export function tune(): Float32Array {
    const parts: Part[] = [];
    let beat = 0;
    // The melody begins on this step, so its first note has nothing to glide from.
    let last = note(8);
    MELODY.forEach((bar, i) => {
        const start = i * 4 * BEAT;
        const bass = BASS[i] ?? -5;
        parts.push({ sound: pluck(note(bass), 3.4, 0.9), start, gain: 0.62 });
        PATTERN.forEach((up, k) => {
            // The first and fifth strings are stressed with 0.4, the last two drop to 0.24.
            const gain = 0.3 + (k % 4 ? 0 : 0.1) - (k > 5 ? 0.06 : 0);
            parts.push({
                sound: pluck(note(bass + up + 2), 1.7, 0.55, 3 + k),
                start: start + (k * BEAT) / 2 + 0.008 * (k % 3),
                gain,
            });
        });
        // The eighth and last bars end in a breath of the flute; a quick run, growing louder,
        // leads through it.
        if (i % 8 === 7)
            for (let k = 0; k < 8; k++)
                parts.push({
                    sound: pluck(note(3 + k), 1.1, 0.4),
                    start: start + 2.6 * BEAT + k * 0.065,
                    gain: 0.16 + k * 0.012,
                });
        for (const [step, beats] of bar) {
            if (step !== null) {
                // Each note lasts 4% longer than its beats to overlap the next, and glides in from
                // the one before, even across a breath.
                parts.push({ sound: flute(note(step), beats * BEAT * 1.04, last), start: beat * BEAT, gain: 0.34 });
                last = note(step);
            }
            beat += beats;
        }
    });
    return loop(parts, BARS * 4 * BEAT);
}

/** Mixes into a ring: what rings on after the end sounds over the beginning. */
function loop(parts: readonly Part[], seconds: number): Float32Array {
    const length = Math.round(seconds * RATE);
    const ring = new Float32Array(length);
    const lay = (sound: Float32Array, first: number, gain: number): void => {
        for (let i = 0; i < sound.length; i++) {
            const place = (first + i) % length;
            ring[place] = (ring[place] ?? 0) + (sound[i] ?? 0) * gain;
        }
    };
    for (const { sound, start = 0, gain = 1 } of parts) lay(sound, Math.round(start * RATE), gain);
    // The hall's two more seconds are folded back onto the beginning below; cutting them off would
    // make the repeat audible.
    const ringing = hall(ring, 0.55, 2);
    const out = ringing.slice(0, length);
    for (let i = length; i < ringing.length; i++) out[i - length] = (out[i - length] ?? 0) + (ringing[i] ?? 0);
    return out;
}
