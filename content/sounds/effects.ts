/*
 * Builds each sound effect by arithmetic, from strings, bells, drums, throats and filtered noise
 * laid over each other. The table holds functions, so nothing is computed until an entry is
 * called, and each call makes its samples anew. Gains only weigh the parts of one effect against
 * each other: soundThings afterwards scales the finished sound to a peak that it picks by the key,
 * so a new effect's number also decides how loud it is. The melodic effects take their pitches
 * from note, as the tune does, and therefore fit the music.
 */
import { bell, drum, flute, hall, mix, noise, pluck, slide, throat, tone } from './synth';

/** A note of the scale that all signals share: D, E, F sharp, A, B and on. */
export const note = (step: number): number =>
    293.66 * 2 ** ((([0, 2, 4, 7, 9][((step % 5) + 5) % 5] ?? 0) + 12 * Math.floor(step / 5)) / 12);

/** Notes one after the other on a plucked string. */
const run = (steps: readonly number[], apart: number, seconds = 0.7, softness = 0.3): Float32Array =>
    mix(steps.map((step, i) => ({ sound: pluck(note(step), seconds, softness), start: i * apart })));

/**
 * Two sweeps of noise overlap: one climbs to the high frequency, a weaker one falls from it to
 * half. With 2600 they run from 1040 to 2600 and from 2600 to 1300. Attacks are parts of the
 * length, so a longer blade also swells more slowly, and different seeds keep the two noises from
 * being the same.
 */
const blade = (seconds: number, high: number): Float32Array =>
    mix([
        { sound: noise(slide(high * 0.4, high), 2.4, { seconds, attack: seconds * 0.35, fade: 3 }, 4), gain: 1 },
        { sound: noise(slide(high, high * 0.5), 5, { seconds, attack: seconds * 0.4, fade: 4 }, 6), gain: 0.5 },
    ]);
/**
 * The noise is gone after 0.07 seconds and gives the impact; the bell rings on and sets the whole
 * length, 0.35 seconds.
 */
const clash = (pitch: number): Float32Array =>
    mix([
        { sound: bell(pitch, 0.35, 0.9), gain: 0.5 },
        { sound: noise(3200, 1.4, { seconds: 0.07, fade: 5 }), gain: 1 },
    ]);
/**
 * The drum starts at 1.9 times the pitch and drops to 0.8 of it, so 110 falls from 209 to 88 Hz.
 * The noise covers only the first half.
 */
const thud = (pitch: number): Float32Array =>
    mix([
        { sound: drum(pitch, 0.18), gain: 1 },
        { sound: noise(700, 1, { seconds: 0.09, fade: 5 }, 8), gain: 0.9 },
    ]);

/**
 * Every effect by the key that is played. The client itself plays 10, 100, 2000 and 2002;
 * the others are named by the tables of skills, monsters and sounds.
 */
export const effects: Record<string, () => Float32Array> = {
    // the client's own
    10: () => hall(run([0, 2, 3, 5, 7], 0.09, 1.1), 0.5, 0.9), // arrival on a map
    // Even sounds this short end without a hard cut, because the envelope closes over 30% of their
    // length, here 15 and 6 milliseconds.
    100: () =>
        mix([
            { sound: tone(slide(1300, 700), { seconds: 0.05, fade: 4 }, [0.3]) },
            { sound: noise(2600, 2, { seconds: 0.02 }), gain: 0.5 },
        ]), // click
    // The bell enters at 0.24, where a fourth note of the run would fall, since its three notes
    // lie 0.08 apart.
    2000: () =>
        hall(
            mix([{ sound: run([5, 7, 8], 0.08, 0.9) }, { sound: bell(note(10), 1, 0.5), start: 0.24, gain: 0.4 }]),
            0.4,
            0.6,
        ), // success
    // The seventh note of the run starts at 0.42; bell, flute and drum land together just after
    // it, at 0.45. Changing the notes or their distance means moving all three.
    2002: () =>
        hall(
            mix([
                { sound: run([0, 2, 3, 5, 7, 8, 10], 0.07, 1.2) },
                { sound: bell(note(10), 1.6, 0.6), start: 0.45, gain: 0.5 },
                { sound: flute(note(8), 0.9, note(7)), start: 0.45, gain: 0.35 },
                { sound: drum(90, 0.5), start: 0.45, gain: 0.9 },
            ]),
            0.5,
            0.9,
        ), // level-up

    // voices of those who strike: 6 turns to 7 for women
    6: () =>
        throat(
            slide(190, 120),
            { seconds: 0.26, attack: 0.02, fade: 2.5 },
            [
                [slide(760, 560), 1],
                [1150, 0.6],
                [2500, 0.25],
            ],
            0.25,
        ),
    // Besides a higher pitch this voice has higher resonances than 6, and less roughness, which
    // weakens both the breath and the wobble that throat adds.
    7: () =>
        throat(
            slide(380, 300),
            { seconds: 0.24, attack: 0.02, fade: 2.5 },
            [
                [slide(900, 700), 1],
                [1500, 0.6],
                [3000, 0.25],
            ],
            0.14,
        ),

    // weapons and blows
    201: () => blade(0.2, 2600), // sword
    202: () => blade(0.34, 1500), // heavy blade
    // The falling tone is the string; the blade's noise follows 0.02 seconds later and outlasts
    // it, as the arrow leaves.
    203: () =>
        mix([
            { sound: tone(slide(240, 90), { seconds: 0.12, fade: 5 }, [0.5, 0.3]) },
            { sound: blade(0.22, 3200), start: 0.02, gain: 0.7 },
        ]), // bow
    211: () => thud(110), // hit
    212: () => mix([{ sound: thud(80) }, { sound: clash(640), gain: 0.5 }]), // hit on armour
    // Two thuds 0.05 seconds apart, the deeper and stronger one first, merge into one heavy blow.
    213: () =>
        mix([
            { sound: thud(60), gain: 1.2 },
            { sound: thud(95), start: 0.05 },
            { sound: clash(900), gain: 0.5 },
        ]), // critical hit
    214: () => clash(980), // parried

    // magic
    221: () =>
        mix([
            { sound: noise(slide(300, 1100), 0.9, { seconds: 0.7, attack: 0.12, fade: 3 }, 2), gain: 1 },
            {
                sound: noise(
                    (t: number) => 500 + 300 * Math.sin(t * 60),
                    2,
                    { seconds: 0.8, attack: 0.1, fade: 2.4 },
                    7,
                ),
                gain: 0.7,
            },
            { sound: tone(slide(130, 55), { seconds: 0.5, fade: 4 }), gain: 0.7 },
        ]), // fire
    // The five bells jump up and down in pitch instead of climbing. The noise aims at 4800, but
    // band holds its centre at RATE * 0.16, which is 3528 Hz, so it stops rising about half-way
    // through.
    222: () =>
        hall(
            mix([
                ...[2900, 3500, 2400, 4100, 3100].map((pitch, i) => ({
                    sound: bell(pitch, 0.3, 0.4),
                    start: i * 0.055,
                    gain: 0.35,
                })),
                { sound: noise(slide(2600, 4800), 3, { seconds: 0.5, attack: 0.05, fade: 3 }, 3), gain: 0.5 },
            ]),
            0.4,
            0.4,
        ), // ice
    // The crack sweeps down within 0.16 seconds. Rumble and low tone set in at 0.06, while it
    // still sounds, and the rumble carries on to 1.16 before the hall's tail.
    223: () =>
        hall(
            mix([
                { sound: noise(slide(3400, 500), 0.7, { seconds: 0.16, fade: 2 }, 12), gain: 1.2 },
                {
                    sound: noise(slide(900, 90), 0.8, { seconds: 1.1, attack: 0.03, fade: 4 }, 13),
                    start: 0.06,
                    gain: 1.1,
                },
                { sound: tone(slide(95, 38), { seconds: 0.9, fade: 3 }), start: 0.06, gain: 0.7 },
            ]),
            0.35,
            0.6,
        ), // lightning
    // The flute slides up from step 3 to step 5 while the strings climb. A softness of 0.6 smooths
    // each string four times instead of the three that run's default gives.
    224: () =>
        hall(
            mix([
                { sound: flute(note(5), 0.7, note(3)), gain: 0.6 },
                { sound: run([5, 7, 8, 10, 12], 0.07, 0.9, 0.6), gain: 0.7 },
            ]),
            0.6,
            0.8,
        ), // heal
    // Long attacks, 0.25 and 0.2 seconds, let it swell instead of strike, and both parts rise in
    // pitch.
    225: () =>
        mix([
            { sound: noise(slide(500, 1500), 1.6, { seconds: 0.6, attack: 0.25, fade: 2 }, 5) },
            { sound: tone(slide(200, 420), { seconds: 0.5, attack: 0.2, fade: 2 }, [0.4]), gain: 0.4 },
        ]), // shield
    // Four bubbles at uneven distances: each starts 60 Hz above the one before, from 260 up to
    // 440, and all sink to 120.
    226: () =>
        mix(
            [0, 0.12, 0.21, 0.33].map((start, i) => ({
                sound: tone(slide(260 + i * 60, 120), { seconds: 0.14, fade: 3 }, [0.4]),
                start,
                gain: 0.7,
            })),
        ), // poison
    // The blade passes from 0.25 to 0.65 seconds, inside the wind, which is loudest at 0.3.
    227: () =>
        mix([
            { sound: noise(slide(250, 900), 1.2, { seconds: 0.9, attack: 0.3, fade: 2 }, 15) },
            { sound: blade(0.4, 2000), start: 0.25, gain: 0.6 },
        ]), // whirlwind

    // things
    301: () =>
        mix([
            { sound: noise(1400, 1.6, { seconds: 0.07, fade: 3 }, 4), gain: 0.8 },
            { sound: pluck(note(7), 0.3), start: 0.03 },
        ]), // picked up
    302: () => mix([0, 0.05, 0.13].map((start, i) => ({ sound: bell(2350 + i * 420, 0.28, 0.6), start, gain: 0.5 }))), // coins
    303: () =>
        mix([
            { sound: clash(760) },
            { sound: noise(900, 1, { seconds: 0.16, attack: 0.03, fade: 3 }, 21), start: 0.05, gain: 0.7 },
        ]), // armour or weapon put on
    // Each gulp lasts 0.13 seconds and the second starts at 0.16, which leaves a short gap between
    // them.
    304: () =>
        mix(
            [0, 0.16].map(start => ({
                sound: tone(slide(330, 210), { seconds: 0.13, attack: 0.02, fade: 3 }, [0.3]),
                start,
            })),
        ), // drink
    305: () => run([3, 5], 0.09, 0.5), // task taken or talk begun
    306: () => hall(run([5, 7, 8, 12], 0.08, 0.9), 0.4, 0.5), // task done
    // The pitch stays the same both times, unlike the rising notes of 305 and 306, and 0.02
    // seconds of silence part the two.
    307: () => mix([0, 0.11].map(start => ({ sound: tone(170, { seconds: 0.09, fade: 2 }, [0.6, 0.4]), start }))), // refused

    // creatures
    401: () =>
        throat(
            slide(230, 150),
            { seconds: 0.6, attack: 0.05, fade: 2 },
            [
                [slide(500, 380), 1],
                [1100, 0.5],
            ],
            0.5,
            31,
        ), // wolf
    // The highest roughness in the table makes this more grunt than voice; the resonances stand
    // still, as if the mouth did not move.
    402: () =>
        throat(
            slide(120, 90),
            { seconds: 0.4, attack: 0.03, fade: 2 },
            [
                [420, 1],
                [900, 0.7],
            ],
            0.9,
            32,
        ), // boar
    403: () =>
        throat(
            slide(95, 70),
            { seconds: 0.9, attack: 0.12, fade: 2 },
            [
                [slide(620, 300), 1],
                [1000, 0.6],
                [2200, 0.2],
            ],
            0.8,
            33,
        ), // tiger
    // Noise alone, without a pitch. Because of the limit in band its centre rests at 3528 Hz for
    // about the first half and only then sinks to 3000.
    404: () => noise(slide(4200, 3000), 1.4, { seconds: 0.5, attack: 0.06, fade: 2 }, 34), // snake
    405: () =>
        throat(
            slide(150, 110),
            { seconds: 0.35, attack: 0.02, fade: 2 },
            [
                [650, 1],
                [1050, 0.6],
            ],
            0.35,
            35,
        ), // bandit
    // The t here runs from 0 to 1 over the whole sound and does not count seconds: 12 radians make
    // almost two slow waves, between 120 and 220 Hz. A longer sound would wail more slowly.
    406: () =>
        hall(
            throat(
                (t: number) => 170 + 50 * Math.sin(t * 12),
                { seconds: 0.9, attack: 0.2, fade: 1.4 },
                [
                    [460, 1],
                    [820, 0.5],
                ],
                0.3,
                36,
            ),
            0.8,
            0.8,
        ), // ghost
    407: () =>
        hall(
            mix([
                {
                    sound: throat(
                        slide(75, 46),
                        { seconds: 1.3, attack: 0.1, fade: 1.6 },
                        [
                            [slide(520, 260), 1],
                            [880, 0.7],
                        ],
                        0.8,
                        37,
                    ),
                },
                { sound: drum(55, 0.8), gain: 0.6 },
            ]),
            0.5,
            0.8,
        ), // boss
    411: () =>
        throat(
            slide(210, 80),
            { seconds: 0.7, attack: 0.02, fade: 2 },
            [
                [slide(780, 420), 1],
                [1150, 0.5],
            ],
            0.3,
            41,
        ), // a man falls
    412: () =>
        throat(
            slide(430, 210),
            { seconds: 0.7, attack: 0.02, fade: 2 },
            [
                [slide(980, 600), 1],
                [1600, 0.5],
            ],
            0.16,
            42,
        ), // a woman falls
    // The body hits the ground at 0.5 seconds, before the cry ends at 0.7, so the thud does not
    // lengthen the sound.
    413: () =>
        mix([
            {
                sound: throat(
                    slide(170, 60),
                    { seconds: 0.7, attack: 0.03, fade: 2 },
                    [
                        [slide(560, 260), 1],
                        [900, 0.5],
                    ],
                    0.8,
                    43,
                ),
            },
            { sound: thud(60), start: 0.5 },
        ]), // a beast falls
};
