/*
 * Describes how each kind of effect looks at a given moment. A film names the room it needs and
 * the place of the feet, and its draw paints around those feet as the origin, with negative y
 * upwards. The draws mostly stack the same shape in the low, mid and hot colours, from wide and
 * faint to narrow and bright. What looks accidental comes from the light's random, so sparks stay
 * the same from frame to frame only while the calls keep their order and number. Helpers for
 * jagged lines and for the signs on the ground are shared by several draws or kept apart for their
 * length.
 */
import type { EffectKind, EffectLook } from '../data/effects';
import { clamp, mix } from '../render/vector';
import { ease, type Light, type Point, swell, tint } from './Light';

/** One moment of an effect. */
export interface Moment {
    /** From 0 to 1 through the whole. */
    t: number;
    /**
     * The number of the frame, counted from 0, for films that follow a fixed table instead of the
     * smooth t.
     */
    frame: number;
    look: EffectLook;
    /** Where the caster looks: 0 up, 2 right, 4 down. */
    direction: number;
}

/**
 * A draw has to stay within the width and height. With x 62 and y 38 in a room of 124 by 76, there
 * are 62 to either side of the feet and 38 above and below.
 */
export interface Film {
    /** Room for it and the place of the feet in it. */
    width: number;
    height: number;
    x: number;
    y: number;
    draw(light: Light, moment: Moment): void;
    /** Its accidents differ from frame to frame, as those of lightning do. */
    restless?: boolean;
}

const TURN = 2 * Math.PI;
/** The direction in which a caster strikes, on the ground. */
const angleOf = (direction: number): number => ((direction - 2) * Math.PI) / 4;

/** A bent line between two points, halved again and again. */
function zigzag(from: Point, to: Point, spread: number, random: () => number): Point[] {
    let points: Point[] = [from, to];
    // Six rounds turn 2 points into 3, 5, 9, 17, 33 and at last 65. That takes 63 bends with two
    // random numbers each, so one line uses up 126 of them.
    for (let step = 0; step < 6; step++) {
        const finer: Point[] = [from];
        for (let i = 1; i < points.length; i++) {
            // The fallbacks satisfy the type checker; the index stays within the list.
            const [[ax, ay], [bx, by]] = [points[i - 1] ?? from, points[i] ?? to];
            // The middle is pushed sideways by up to half the spread and by less than a third of
            // that in height. A spread of 96 allows 48 across and 14.4 up or down.
            const bend: Point = [
                (ax + bx) / 2 + (random() - 0.5) * spread,
                (ay + by) / 2 + (random() - 0.5) * spread * 0.3,
            ];
            // The old points are kept as they are, so the line still begins and ends exactly where
            // the caller asked.
            finer.push(bend, [bx, by]);
        }
        points = finer;
        // Later bends are smaller, 96, then 51.84, then about 28, which gives large turns with
        // fine jags on them.
        spread *= 0.54;
    }
    return points;
}

function flash(
    light: Light,
    points: readonly Point[],
    width: number,
    strength: number,
    [hot, mid, low]: EffectLook['colours'],
): void {
    // The widest and faintest stroke goes first. A width of 4.2 gives strokes of 21, 10.08 and
    // 4.2, which together read as a bright core in a halo.
    light.line(points, width * 5, low, strength * 0.2);
    light.line(points, width * 2.4, mid, strength * 0.5);
    light.line(points, width, hot, strength);
}

/** The eight trigrams around a circle of this radius; light on the ground. */
function trigrams({ g }: Light, radius: number, colour: string, strength: number): void {
    const SIGNS = 0b101101110010;
    g.strokeStyle = tint(colour, strength);
    g.lineWidth = 3;
    for (let i = 0; i < 8; i++) {
        g.save();
        // Turning before moving out places the sign on the circle with its rows across the radius,
        // so it faces the centre.
        g.rotate((i * Math.PI) / 4);
        g.translate(0, -radius);
        for (let row = 0; row < 3; row++) {
            const y = row * 7 - 7;
            const broken = !((SIGNS >> (i + row)) & 1);
            // A broken row is two strokes with a gap of 5 in the middle; a whole one is a single
            // stroke of 18.
            for (const [from, to] of broken
                ? [
                      [-9, -2.5],
                      [2.5, 9],
                  ]
                : [[-9, 9]]) {
                g.beginPath();
                g.moveTo(from ?? 0, y);
                g.lineTo(to ?? 0, y);
                g.stroke();
            }
        }
        g.restore();
    }
}

/**
 * The record type requires a film for each kind of effect, so a new kind does not compile until it
 * has one here.
 */
export const FILMS: Readonly<Record<EffectKind, Film>> = {
    /** The floor of a safe place: one faint tile, its corner is the origin. */
    cell: {
        width: 64,
        height: 48,
        x: 8,
        y: 8,
        draw(light, { t, look: { colours } }) {
            const [hot, mid] = colours;
            const pulse = 0.5 + 0.5 * Math.sin(t * TURN);
            // The origin is the corner of the tile, so the ring is moved to its centre and
            // flattened by hand. The restore matters because the glow and the star below give the
            // centre themselves.
            light.g.save();
            light.g.translate(24, 16);
            light.g.scale(1, 0.66);
            light.ring(8 + pulse * 1.5, 1.2, mid, 0.3 + pulse * 0.25);
            light.g.restore();
            light.glow(24, 16, 15, mid, 0.1 + pulse * 0.1, 1, 0.66);
            // The spark rises twice in one film: t 0.25 and t 0.75 both give 0.5.
            const rise = (t * 2) % 1;
            light.star(24 + Math.sin(t * TURN) * 6, 16 - rise * 10, 2.2 * swell(rise), hot, 0.6 * swell(rise));
        },
    },
    /** Around the feet of who is selected. */
    ring: {
        width: 124,
        height: 76,
        x: 62,
        y: 38,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            light.onGround(() => {
                const size = 1 + 0.05 * Math.sin(t * TURN);
                light.ring(42 * size, 6, low, 0.4);
                light.ring(42 * size, 2.2, hot, 0.95);
                light.ring(34 * size, 1.2, mid, 0.8);
                const { g } = light;
                // The film turns the arrows by a quarter. There are four of them, a quarter apart,
                // so the last frame leads into the first.
                g.rotate((t * Math.PI) / 2);
                g.fillStyle = tint(hot, 1);
                for (let i = 0; i < 4; i++) {
                    // The turns add up from arrow to arrow, so the same three corners serve for
                    // all four.
                    g.rotate(Math.PI / 2);
                    g.beginPath();
                    g.moveTo(0, -51);
                    g.lineTo(-6, -37);
                    g.lineTo(6, -37);
                    g.fill();
                }
            });
        },
    },
    arrival: {
        width: 180,
        height: 300,
        x: 90,
        y: 250,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            // Holds full strength for the first half and then falls evenly to 0.
            const fade = 1 - clamp((t - 0.5) / 0.5);
            // The column starts 44 wide to either side and draws in to 8 as the figure appears.
            const half = mix(44, 8, ease(t * 1.3));
            light.beam(half, 240, low, 0.8 * fade);
            light.beam(half * 0.6, 230, mid, 0.8 * fade);
            light.beam(half * 0.24, 200, hot, fade);
            light.onGround(() => {
                // Three rings follow one another. The last starts at 0.36 and needs 0.6, so it is
                // done by t 0.96.
                for (const late of [0, 0.18, 0.36]) {
                    // Stays 0 until the ring's turn has come. The sign in the strength below then
                    // hides it; without that, a waiting ring would stand at radius 12 with a
                    // strength of 0.9.
                    const spread = clamp((t - late) / 0.6);
                    light.ring(
                        12 + 62 * ease(spread),
                        5 * (1 - spread) + 0.6,
                        mid,
                        (1 - spread) * 0.9 * Math.sign(spread),
                    );
                }
            });
            light.glow(0, 0, 56, low, 0.45 * fade, 1, 0.5);
            for (let i = 0; i < 36; i++) {
                const [angle, late, far] = [light.random() * TURN, light.random() * 0.5, 14 + light.random() * 40];
                // Sparks start up to 0.5 late and rise for 0.5, so even the last one completes its
                // climb of 130.
                const way = clamp((t - late) / 0.5);
                const size = (1.5 + light.random() * 2.4) * swell(way);
                light.star(Math.cos(angle) * far, Math.sin(angle) * far * 0.5 - way * 130, size, mid, swell(way));
            }
        },
    },
    levelUp: {
        width: 250,
        height: 330,
        x: 125,
        y: 258,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const strength = swell(t * 1.05) ** 0.7;
            const { g } = light;
            for (let i = -5; i <= 5; i++) {
                // The sine gives the eleven rays uneven heights that stay the same in every frame.
                // Towards the sides they get shorter, down to half at the fifth.
                const high = (150 + Math.sin(i * 2.3) * 60) * ease(t * 1.8) * (1 - Math.abs(i) * 0.1);
                const ray = g.createLinearGradient(0, 0, 0, -high);
                ray.addColorStop(0, tint(mid, strength * 0.2));
                ray.addColorStop(1, tint(low, 0));
                g.fillStyle = ray;
                // The ray reaches 10 below the feet, so its lower edge does not end in line with
                // them.
                g.fillRect(i * 10 - 7, -high, 14, high + 10);
            }
            light.glow(0, -50, 110, low, strength * 0.2, 0.6, 1.2);
            const radius = 104 * ease(t * 1.6);
            // The rings and signs share one radius and grow together. The turn is made inside this
            // call because it is meant for the signs on the ground, and the sparks below are
            // placed in upright coordinates.
            light.onGround(() => {
                light.ring(radius, 5, mid, strength * 0.95);
                light.ring(radius * 0.9, 1.6, hot, strength * 0.95);
                light.ring(radius * 0.6, 2.4, mid, strength * 0.95);
                g.rotate(t * 1.6);
                trigrams(light, radius * 0.75, hot, strength);
            });
            light.glow(0, 0, radius + 10, low, strength * 0.26, 1, 0.5);
            for (let i = 0; i < 60; i++) {
                const [angle, late, far] = [light.random() * TURN, light.random() * 0.5, 30 + light.random() * 66];
                // Late sparks have the same time to rise as early ones, and all have finished by t
                // 1.
                const way = clamp((t - late) / 0.5);
                const up = way * (90 + light.random() * 110);
                const size = 2.5 + light.random() * 4;
                light.glow(
                    Math.cos(angle) * far,
                    Math.sin(angle) * far * 0.5 - up,
                    size,
                    i & 1 ? hot : mid,
                    1.2 * swell(way),
                );
            }
        },
    },
    /** Stands on what lies on the ground. */
    beam: {
        width: 80,
        height: 190,
        x: 40,
        y: 165,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            // Swings between 0.7 and 1 and returns to its start, since this light has to loop for
            // as long as something lies there.
            const pulse = 0.85 + 0.15 * Math.sin(t * TURN);
            light.beam(15, 140, low, 0.22 * pulse);
            light.beam(8, 140, mid, 0.4 * pulse);
            light.beam(2.4, 140, hot, 0.75 * pulse);
            light.onGround(() => light.ring(17 + pulse * 4, 2.5, mid, 0.8));
            light.glow(0, 0, 30, low, 0.6 * pulse, 1, 0.5);
            for (let i = 0; i < 9; i++) {
                const [x, late] = [(light.random() - 0.5) * 26, light.random()];
                // Each star has its own place in the climb and begins again at the bottom, so the
                // stream does not break when the film starts over.
                const way = (t + late) % 1;
                light.star(x, -way * 120, 3.2 * swell(way), mid, swell(way));
            }
        },
    },
    /** The sweep of a blade. */
    slash: {
        width: 230,
        height: 200,
        x: 115,
        y: 128,
        draw(light, { t, look: { colours, size = 1 }, direction }) {
            const [hot, mid, low] = colours;
            // The angle of the leading edge, which sweeps from -2.3 to 1.5 radians before the turn
            // to the caster's direction.
            const head = mix(-2.3, 1.5, ease(t * 1.35));
            // The length of the arc behind the head, in radians, so the trail stretches and
            // shrinks during the blow.
            const long = mix(0.6, 2.6, swell(t * 1.1));
            const fade = 1 - clamp((t - 0.45) / 0.55);
            const { g, random } = light;
            g.translate(0, -34);
            // Height is scaled by 0.62 of the size, so the circle looks as if it lay nearly level;
            // a larger size widens the whole sweep without a change to the numbers below.
            g.scale(size, size * 0.62);
            g.rotate(angleOf(direction));
            const [SLICES, RADIUS] = [64, 80];
            // A canvas gradient cannot run along an arc, so the trail is cut into 64 slices with
            // their own thickness and alpha.
            for (let slice = 0; slice < SLICES; slice++) {
                const part = slice / SLICES;
                const thick = 46 * Math.min(1, part * 9) * (1 - part) ** 0.75 + 1;
                // The gradient spans just the thickness of the slice: clear at the inner edge and
                // brightest at the outer one, where the blade passes.
                const shade = g.createRadialGradient(0, 0, RADIUS - thick, 0, 0, RADIUS);
                shade.addColorStop(0, tint(low, 0));
                shade.addColorStop(0.5, tint(low, 0.55 * fade));
                shade.addColorStop(0.82, tint(mid, 0.8 * fade));
                shade.addColorStop(1, tint(hot, fade));
                g.fillStyle = shade;
                g.globalAlpha = (1 - part) ** 0.9;
                const [from, to] = [head - (long * (slice + 1.6)) / SLICES, head - long * part];
                g.beginPath();
                g.arc(0, 0, RADIUS, from, to);
                // The inner arc runs backwards, so that the two arcs enclose a band and fill
                // closes its end.
                g.arc(0, 0, RADIUS - thick, to, from, true);
                g.fill();
            }
            g.globalAlpha = 1;
            for (let i = 0; i < 14; i++) {
                // Sparks lie anywhere along the present trail, between 74 and 106 from the centre,
                // and move outwards as t grows.
                const [angle, far] = [head - random() * long, 74 + random() * 32 * t];
                light.glow(Math.cos(angle) * far, Math.sin(angle) * far, 2 + random() * 4, mid, 0.9 * fade);
            }
        },
    },
    /** Where a blow lands, on the chest. */
    hit: {
        width: 110,
        height: 110,
        x: 55,
        y: 99,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const { g, random } = light;
            g.translate(0, -44);
            // The outer glow widens while the core beneath shrinks to nothing, so the light seems
            // to pass from the middle to the rim.
            light.glow(0, 0, 14 + 26 * ease(t), low, 0.7 * (1 - t));
            light.glow(0, 0, 16 * (1 - t), hot, 1 - t * 0.6);
            for (let i = 0; i < 11; i++) {
                const [angle, far] = [(i / 11) * TURN + random() * 0.5, (22 + random() * 24) * ease(t + 0.15)];
                // The inner end moves from 20 to 75 percent of the outer one, so the rays break
                // away from the centre and shorten in proportion.
                const from = far * mix(0.2, 0.75, t);
                const [c, s] = [Math.cos(angle), Math.sin(angle)];
                light.line(
                    [
                        [c * from, s * from],
                        [c * far, s * far],
                    ],
                    2.6 * (1 - t) + 0.4,
                    i & 1 ? hot : mid,
                    1.1 - t,
                );
            }
        },
    },
    fire: {
        width: 210,
        height: 220,
        x: 105,
        y: 168,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            // From the hottest to the burnt out; a puff moves through this list as it ages.
            const heat = [hot, '#ffd860', mid, low, '#5a1018'];
            const { random } = light;
            light.glow(0, -18, 25 + 95 * ease(t), low, 0.5 * (1 - t), 1, 0.7);
            light.glow(0, -16, 40 * (1 - t), mid, 0.7 - t);
            for (let i = 0; i < 130; i++) {
                const [angle, far, late] = [random() * TURN, 16 + random() * 58, random() * 0.3];
                const [up, wide, shift] = [random(), random(), random()];
                // Dividing by the time that is left lets every puff end at t 1, however late it
                // started.
                const way = clamp((t - late) / (1 - late));
                // The random numbers for this puff have been drawn by now. Skipping earlier would
                // shift those of all later puffs, and the fire would flicker from frame to frame.
                if (t < late) continue;
                // Age picks the colour, with a small shift per puff so that they do not change
                // together. An age of 0.3 and a shift of 0.5 give 0.52 * 5 = 2.6, which is entry
                // 2. The cap at 4 holds old puffs at the last colour.
                const colour = heat[Math.min(4, Math.floor((way + 0.12 + shift * 0.2) * 5))] ?? low;
                const x = Math.cos(angle) * far * ease(way) + Math.sin(way * 7 + i) * 5;
                // The square of the age makes the smoke rise slowly first and faster later, while
                // the 0.45 flattens its spread on the ground.
                const y = Math.sin(angle) * far * 0.45 * ease(way) - up * way * way * 118 - 10;
                light.glow(
                    x,
                    y,
                    (6 + wide * 17) * (1 - way * 0.65),
                    colour,
                    (0.16 + 0.22 * way) * (1 - way ** 1.5) * 1.25,
                    0.85,
                    1.25,
                );
            }
            for (let i = 0; i < 34; i++) {
                const [angle, far, up] = [random() * TURN, 50 + random() * 40, random()];
                // Embers climb steadily and are pulled back by the square of the time: with up at
                // 1 and t at 0.5, that is 65 up and 7.5 down.
                const y = Math.sin(angle) * far * 0.5 * ease(t) - up * 130 * t + t * t * 30;
                light.glow(Math.cos(angle) * far * ease(t), y, 1.6 + random() * 2, '#ffd870', 1.2 * (1 - t));
            }
            light.onGround(() => light.ring(20 + 72 * ease(t), 1 + 9 * (1 - t), mid, 0.9 * (1 - t)));
        },
    },
    lightning: {
        width: 190,
        height: 330,
        x: 95,
        y: 290,
        restless: true,
        draw(light, { t, frame, look: { colours } }) {
            const [hot, mid, low] = colours;
            // Brightness follows the frame number, so that the light flares twice and then dies.
            // From the ninth frame on it is 0, which fits this table to a film of eight frames.
            const strength = [0.45, 1, 0.65, 1, 0.5, 0.28, 0.12, 0.04][frame] ?? 0;
            const { random } = light;
            // The bolt itself shows in six frames; afterwards the glow and the cracks in the
            // ground remain.
            if (frame < 6) {
                const bolt = zigzag([(random() - 0.5) * 50, -285], [0, 0], 96, random);
                flash(light, bolt, 4.2, strength, colours);
                for (let i = 0; i < 5; i++) {
                    // Branches leave the bolt between a quarter and 85 percent of its length. Of
                    // 65 points, these are numbers 16 to 55, so none start in the sky or at the
                    // feet.
                    const [x, y] = bolt[Math.floor(bolt.length * (0.25 + random() * 0.6))] ?? [0, 0];
                    const end: Point = [x + (random() - 0.5) * 130, y + 30 + random() * 60];
                    flash(light, zigzag([x, y], end, 36, random), 1.5, strength * 0.8, colours);
                }
            }
            light.glow(0, -6, 88, low, strength * 0.5, 1, 0.6);
            light.glow(0, -6, 26, mid, strength * 0.8, 1, 0.7);
            light.onGround(() => {
                for (let i = 0; i < 9; i++) {
                    // Nine steps of 0.698 make a full circle. The cracks lengthen from 26 to 86
                    // while the strength below fades.
                    const [angle, far] = [i * 0.698 + random(), 26 + t * 60];
                    const [c, s] = [Math.cos(angle), Math.sin(angle)];
                    const crack = zigzag([c * 8, s * 8], [c * far, s * far], 20, random);
                    light.line(crack, 1.3, hot, (1 - t) * 0.9);
                }
            });
        },
    },
    /** Crystals that shoot up and burst. */
    ice: {
        width: 200,
        height: 190,
        x: 100,
        y: 145,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const { g, random } = light;
            // The shards shoot up early: the argument reaches 1 at about t 0.38.
            const grown = ease(t * 2.6);
            const fade = 1 - clamp((t - 0.6) / 0.4);
            light.glow(0, -6, 84, low, 0.42 * fade, 1, 0.55);
            // The first shard is the tall one in the middle and the other twelve stand around it.
            // Sorting by y after all random numbers are drawn puts the nearer ones last, so they
            // cover those behind.
            const shards = Array.from({ length: 13 }, (_, i) => {
                const [angle, far] = [(i / 13) * TURN + random() * 0.3, i === 0 ? 0 : 18 + random() * 44];
                return {
                    x: Math.cos(angle) * far,
                    y: Math.sin(angle) * far * 0.5,
                    high: i === 0 ? 92 : 34 + random() * 42,
                    lean: Math.cos(angle) * far * 0.35,
                };
            }).sort((a, b) => a.y - b.y);
            // Adding up colours would let the rear shards shine through, so the crystals are
            // painted over one another. The sparks afterwards need 'lighter' again.
            g.globalCompositeOperation = 'source-over';
            for (const { x, y, high, lean } of shards) {
                const tall = high * grown;
                const half = 4 + high * 0.085;
                // Two faces in different colours meet at the middle line and give the shard an
                // edge.
                for (const [from, to, colour, strength] of [
                    [-half, 0, mid, 0.75],
                    [0, half, low, 0.8],
                ] as const) {
                    const shade = g.createLinearGradient(0, y, 0, y - tall);
                    shade.addColorStop(0, tint(low, 0.15 * fade));
                    shade.addColorStop(0.6, tint(colour, strength * fade));
                    shade.addColorStop(1, tint(hot, 0.95 * fade));
                    g.fillStyle = shade;
                    g.beginPath();
                    g.moveTo(x + from, y);
                    g.lineTo(x + to, y);
                    // The sides run up to a shoulder at 72 percent of the height and from there to
                    // a tip that leans further out. The lean is larger for shards further from the
                    // middle.
                    g.lineTo(x + lean + to * 0.8, y - tall * 0.72);
                    g.lineTo(x + lean * 1.3, y - tall);
                    g.lineTo(x + lean + from * 0.8, y - tall * 0.72);
                    g.fill();
                }
                light.line(
                    [
                        [x, y],
                        [x + lean * 1.3, y - tall],
                    ],
                    1,
                    hot,
                    0.8 * fade,
                );
            }
            g.globalCompositeOperation = 'lighter';
            for (let i = 0; i < 40; i++) {
                const [angle, far, up] = [random() * TURN, 20 + random() * 74, random()];
                // Does not depend on the spark: they burst out together once t passes 0.3.
                const way = clamp((t - 0.3) / 0.7);
                const y = Math.sin(angle) * far * 0.5 * ease(way) - up * 80 * swell(way * 0.8);
                light.star(Math.cos(angle) * far * ease(way), y, (1.4 + up * 2.4) * swell(way), mid, swell(way));
            }
        },
    },
    heal: {
        width: 160,
        height: 220,
        x: 80,
        y: 180,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const strength = swell(t);
            const { random } = light;
            light.onGround(() => {
                light.ring(46 * ease(t * 2.5), 3, mid, strength * 0.9);
                light.ring(38 * ease(t * 2.5), 1.4, mid, strength * 0.9);
            });
            light.glow(0, 0, 62, low, strength * 0.36, 1, 0.5);
            light.glow(0, -55, 70, low, strength * 0.2, 0.6, 1.25);
            // The three strands are 2.094 apart, a third of a turn, and wind around one another.
            for (let strand = 0; strand < 3; strand++) {
                const points = Array.from({ length: 26 }, (_, i): Point => {
                    const part = i / 26;
                    const angle = part * 5 + strand * 2.094 + t * 5;
                    // The strand unrolls upwards while all of it drifts up by 26. At t 0.4 the top
                    // is near 65 plus 10.4, and from about t 0.73 the strand has its full length.
                    const high = clamp(t * 1.5 - 0.1) * 130 * part + t * 26;
                    return [Math.cos(angle) * 34 * (1 - part * 0.35), Math.sin(angle) * 15 - high];
                });
                // A line has one width and one strength, so the strand is drawn in pieces of two
                // points that get thicker and brighter towards the top.
                for (let i = 1; i < points.length; i++) {
                    const piece = points.slice(i - 1, i + 1);
                    light.line(piece, 1 + (4 * i) / 26, mid, (strength * 0.32 * i) / 26);
                    light.line(piece, 0.5 + (1.7 * i) / 26, hot, (strength * i) / 26);
                }
            }
            for (let i = 0; i < 26; i++) {
                const [late, x, up] = [random() * 0.6, (random() - 0.5) * 84, random() * 40];
                // Motes start up to 0.6 late and live for 0.4, so the last ends with the film.
                const way = clamp((t - late) / 0.4);
                const size = (2.4 + random() * 3) * swell(way);
                light.star(x, -up - way * 84, size, mid, 0.9 * swell(way));
            }
        },
    },
    poison: {
        width: 170,
        height: 170,
        x: 85,
        y: 130,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const { random } = light;
            const strength = swell(t) ** 0.6;
            light.glow(0, 0, 66, low, strength * 0.6, 1, 0.5);
            for (let i = 0; i < 46; i++) {
                const [angle, far, late] = [random() * TURN, random() * 50, random() * 0.4];
                const way = clamp((t - late) / (1 - late));
                // Adding the age to the angle makes the cloud swirl by one radian as it rises.
                const x = Math.cos(angle + way) * far;
                const y = Math.sin(angle + way) * far * 0.5 - way * (30 + random() * 50);
                light.glow(x, y, 9 + 16 * way, i % 3 ? low : mid, 0.3 * swell(way), 1.1, 0.9);
            }
            for (let i = 0; i < 16; i++) {
                const [x, late, size, rise] = [(random() - 0.5) * 90, random() * 0.6, 3 + random() * 5, random() * 16];
                const way = clamp((t - late) / 0.4);
                // Bubbles that are waiting or have burst are left out. Their four random numbers
                // are drawn before this test, which keeps the other bubbles the same in every
                // frame.
                if (way <= 0 || way >= 1) continue;
                // Each bubble moves the canvas to its own centre, and the restore keeps these
                // moves from adding up.
                light.g.save();
                light.g.translate(x, rise - way * 66);
                light.ring(size * (0.5 + way * 0.7), 1.3, mid, 0.9 * swell(way));
                light.glow(-size * 0.3, -size * 0.3, size * 0.5, hot, swell(way));
                light.g.restore();
            }
        },
    },
    /** A bell of light around a body. */
    shield: {
        width: 130,
        height: 170,
        x: 65,
        y: 135,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const { g } = light;
            const turn = t * TURN;
            // The shell is clear inside and densest near the rim. The last stop is transparent and
            // holds beyond radius 48, so the corners of the filled square stay empty.
            const shell = g.createRadialGradient(0, 0, 22, 0, 0, 48);
            shell.addColorStop(0, tint(low, 0.02));
            shell.addColorStop(0.75, tint(low, 0.26));
            shell.addColorStop(0.94, tint(mid, 0.6));
            shell.addColorStop(1, tint(mid, 0));
            g.save();
            g.translate(0, -50);
            // Turns the circle into a tall oval, about 61 high to either side of its middle, and
            // the bands below are stretched with it.
            g.scale(1, 1.28);
            g.fillStyle = shell;
            g.fillRect(-50, -50, 100, 100);
            // bands that run around it; the far side is fainter
            for (let band = -2; band <= 2; band++) {
                const y = band * 17;
                // The width of a ball of radius 46 at this height: 46 for the middle band and
                // about 31 for those at 34. This is why the bands follow the shell.
                const radius = Math.sqrt(46 * 46 - y * y);
                for (let i = 0; i < 28; i++) {
                    // A band is drawn in 28 pieces because its strength changes around it. One
                    // full turn of the film moves this pattern back onto itself.
                    const angle = (i / 28) * TURN;
                    const strength =
                        (0.5 + 0.5 * Math.sin(angle * 2 + turn + band)) * (Math.sin(angle) > 0 ? 0.55 : 0.16);
                    const at = (a: number): Point => [Math.cos(a) * radius, y + Math.sin(a) * radius * 0.22];
                    light.line([at(angle), at(angle + TURN / 28)], 1.1, hot, strength);
                }
            }
            // The ring and the star below are placed from the feet again.
            g.restore();
            light.onGround(() => light.ring(40, 3, mid, 0.7));
            light.star(-20 + Math.sin(turn) * 5, -86, 5 + Math.sin(turn) * 2, mid, 0.8);
        },
    },
    /** Flies to the right; the client turns it. */
    bolt: {
        width: 130,
        height: 70,
        x: 85,
        y: 35,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const { random } = light;
            light.glow(-12, 0, 30, low, 0.6, 1.5, 0.8);
            for (let i = 0; i < 40; i++) {
                // The sparks run back from the head and begin anew at the front, so the flight can
                // loop for any distance.
                const back = (random() + t) % 1;
                // The tail narrows with distance: the width of 22 has shrunk to 40 percent at its
                // end, and the sine adds a slight waver.
                const y = (random() - 0.5) * 22 * (1 - back * 0.6) + Math.sin(back * 9 + i) * 2;
                light.glow(-back * 70, y, 9 * (1 - back) + 1.5, back < 0.4 ? mid : low, 0.55 * (1 - back));
            }
            // The ball is painted after its tail and from large to small, so that the brightest
            // part lies foremost.
            light.glow(0, 0, 17, mid, 0.9);
            light.glow(3, 0, 10, hot, 1);
            light.star(4, 0, 9 + 2 * Math.sin(t * TURN), hot, 0.8);
        },
    },
    /** Wind behind someone who rushes ahead. */
    dash: {
        width: 220,
        height: 190,
        x: 110,
        y: 130,
        draw(light, { t, look: { colours }, direction }) {
            const [hot, mid, low] = colours;
            const { g, random } = light;
            const angle = angleOf(direction);
            // The heading is flattened by 0.66 in height, as the ground is seen from a slant.
            const [c, s] = [Math.cos(angle), Math.sin(angle) * 0.66];
            const fade = 1 - t;
            for (let i = 0; i < 22; i++) {
                const [side, up, far] = [(random() - 0.5) * 44, random() * 70, 24 + random() * 62];
                // Spreads the streaks across the heading, by up to 22 to either side, and lifts
                // them by up to 70 to cover the height of a body.
                const [x, y] = [-s * side, c * side * 0.5 - up];
                const from = far * ease(t) * 0.9;
                const tail: Point = [x - c * far, y - s * far];
                // The front of a streak moves up towards the body while its tail stays, so streaks
                // grow longer as they get thinner and paler.
                const head: Point = [x - c * (far - from) * 0.4, y - s * (far - from) * 0.4];
                light.line([tail, head], 3.2 * fade, low, 0.35 * fade);
                light.line([tail, head], 1.2 * fade + 0.2, i % 3 ? mid : hot, fade);
            }
            light.glow(-c * 26, -s * 26 - 36, 44, low, 0.4 * fade);
            // The ring of dust belongs 20 behind the feet, and this move comes last because the
            // streaks and the glow count from the feet.
            g.translate(-c * 20, -s * 20);
            light.onGround(() => light.ring(14 + 44 * ease(t), 4 * fade + 0.5, mid, 0.7 * fade));
        },
    },
    /** A shimmer around something of worth. */
    glow: {
        width: 150,
        height: 170,
        x: 75,
        y: 125,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const { random } = light;
            light.glow(0, -44, 58 + 5 * Math.sin(t * TURN), low, 0.26, 0.85, 1.15);
            for (let i = 0; i < 24; i++) {
                const [angle, far, late, up] = [random() * TURN, 16 + random() * 32, random(), random() * 50];
                const way = (t + late) % 1;
                // A spark circles by two radians during its life and rises by 40, each at its own
                // moment, so the shimmer has no common beat.
                const x = Math.cos(angle + way * 2) * far;
                const y = Math.sin(angle + way * 2) * far * 0.4 - up - way * 40;
                light.star(x, y, (1.6 + random() * 3) * swell(way), i & 1 ? mid : hot, swell(way));
            }
        },
    },
    /** Stars around a dazed head. */
    stars: {
        width: 90,
        height: 140,
        x: 45,
        y: 125,
        draw(light, { t, look: { colours } }) {
            const [hot, mid] = colours;
            for (let i = 0; i < 5; i++) {
                const angle = ((i + t) / 5) * TURN;
                // Runs from 0.3 at the back to 1 in front. It sets both size and strength, which
                // makes the flat oval look like a circle around the head.
                const near = 0.65 + 0.35 * Math.sin(angle);
                light.star(Math.cos(angle) * 25, Math.sin(angle) * 8 - 104, 6.5 * near, i & 1 ? hot : mid, near);
            }
        },
    },
    /** A sign that hops over a head; drawn in solid colour. */
    mark: {
        width: 44,
        height: 60,
        x: 22,
        y: 56,
        // Uses plain fills and strokes and none of the light's own glows. The text serves as a
        // switch: '!' gives one shape and any other string gives the hooked one.
        draw({ g }, { t, look: { colours, text = '!' } }) {
            const [hot, mid, low] = colours;
            const hop = Math.abs(Math.sin(t * Math.PI)) * 7;
            g.translate(0, -hop);
            // The sign gets slightly slimmer as it rises, down to 0.944 of its width at the top of
            // the hop.
            g.scale(1 - hop * 0.008, 1);
            const shade = g.createLinearGradient(0, -42, 0, 0);
            shade.addColorStop(0, hot);
            shade.addColorStop(0.55, mid);
            shade.addColorStop(1, low);
            // Starts a new path on each call. The stem and the dot are one path, so the outlines
            // and the filling treat them alike.
            const stem = (): void => {
                g.beginPath();
                if (text === '!') {
                    g.moveTo(-6.5, -40);
                    g.quadraticCurveTo(0, -45, 6.5, -40);
                    g.lineTo(3.4, -14);
                    g.quadraticCurveTo(0, -11, -3.4, -14);
                } else {
                    g.arc(0, -31, 10, -Math.PI, Math.PI * 0.42);
                    g.quadraticCurveTo(3, -18, 3, -13);
                    g.lineTo(-3, -13);
                    g.quadraticCurveTo(-3, -21, 1, -25.5);
                    g.arc(0, -31, 4, Math.PI * 0.4, -Math.PI, true);
                }
                g.closePath();
                // Begins a separate part of the path at the right edge of the dot; without it, a
                // line would join the stem to the dot.
                g.moveTo(4.6, -4.6);
                g.arc(0, -4.6, 4.6, 0, 7);
            };
            g.lineJoin = 'round';
            // A stroke lies half inside the shape, and the filling afterwards covers that half.
            // Outside remain 2.75 of the dark line, with 1 of the pale line on top of it.
            for (const [colour, width] of [
                ['#22141a', 5.5],
                ['#fffbe8', 2],
            ] as const) {
                stem();
                g.strokeStyle = colour;
                g.lineWidth = width;
                g.stroke();
            }
            stem();
            g.fillStyle = shade;
            g.fill();
        },
    },
    /** A small banner over who carries the flag; drawn in solid colour. */
    flag: {
        width: 76,
        height: 84,
        x: 20,
        y: 80,
        draw({ g }, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            // The last factor grows from 0 at the pole to 1 at the free end, so the cloth stays
            // fastened while its edge swings by up to 3. Taking off the time makes the waves run
            // outwards.
            const wave = (x: number): number => Math.sin(x * 0.13 - t * TURN) * 3 * (x / 44);
            g.lineJoin = 'round';
            const cloth = (): void => {
                g.beginPath();
                for (let x = 0; x <= 44; x += 4) g.lineTo(x, wave(x) - 70);
                // The point at 36 lies further in than the corners at 44 and cuts a notch into the
                // free end.
                g.lineTo(36, wave(36) - 54);
                for (let x = 44; x >= 0; x -= 4) g.lineTo(x, wave(x) - 38);
                g.closePath();
            };
            const shade = g.createLinearGradient(0, 0, 44, 0);
            shade.addColorStop(0, low);
            shade.addColorStop(0.4, mid);
            shade.addColorStop(0.7, low);
            shade.addColorStop(1, mid);
            cloth();
            // The outline is stroked first, and the filling then covers its inner half.
            g.strokeStyle = '#22141a';
            g.lineWidth = 4;
            g.stroke();
            g.fillStyle = shade;
            g.fill();
            g.fillStyle = hot;
            g.beginPath();
            // The disc uses the same wave as the cloth, so it moves with it.
            g.arc(18, wave(18) - 54, 6, 0, 7);
            g.fill();
            // The pole comes last to cover the edge of the cloth at x 0; its wider dark stroke
            // leaves an outline of 1.5 on either side.
            for (const [colour, width] of [
                ['#22141a', 6],
                ['#b07a34', 3],
            ] as const) {
                g.strokeStyle = colour;
                g.lineWidth = width;
                g.beginPath();
                g.moveTo(0, -2);
                g.lineTo(0, -76);
                g.stroke();
            }
        },
    },
};
