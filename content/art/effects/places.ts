/*
 * Paints light effects that lie on the ground or rise from it. Each entry gives a frame size, the
 * origin's place inside that frame (x, y) and a draw that works its picture out from t, keeping
 * nothing between calls. Flat shapes mostly go inside light.onGround, while beams, glows and
 * sparks are placed in upright coordinates outside it. Cell, ring, beam and glow come back to
 * their first picture at t = 1; footprint, arrival and levelUp are shaped as a single run from 0
 * to 1. Sparks move smoothly only if light.random repeats the same sequence for every t.
 */
import { clamp, mix } from '../render/vector';
import type { Film } from './Film';
import { ease, type Light, swell, tint } from './Light';

const TURN = 2 * Math.PI;

/** The eight trigrams around a circle of this radius; light on the ground. */
function trigrams({ g }: Light, radius: number, colour: string, strength: number): void {
    const SIGNS = 0b101101110010;
    g.strokeStyle = tint(colour, strength);
    g.lineWidth = 3;
    for (let i = 0; i < 8; i++) {
        // Saving per sign makes each rotation start from the caller's axes, so the angles don't
        // add up: i = 2 is a quarter turn and puts the sign at the right of the circle. The stroke
        // colour and width were set before the save and stay on g after the return.
        g.save();
        g.rotate((i * Math.PI) / 4);
        g.translate(0, -radius);
        for (let row = 0; row < 3; row++) {
            // Rows sit at -7, 0 and 7, which centres the sign on the radius.
            const y = row * 7 - 7;
            const broken = !((SIGNS >> (i + row)) & 1);
            for (const [from, to] of broken
                ? [
                      [-9, -2.5],
                      [2.5, 9],
                  ]
                : [[-9, 9]]) {
                g.beginPath();
                // Each pair holds two numbers, so the fallback to 0 is never taken; it only
                // settles the type of an indexed element.
                g.moveTo(from ?? 0, y);
                g.lineTo(to ?? 0, y);
                g.stroke();
            }
        }
        g.restore();
    }
}

/** Light on the ground and around what stands there. */
export const PLACES = {
    /** The floor of a safe place: one faint tile, its corner is the origin. */
    cell: {
        width: 64,
        height: 48,
        x: 8,
        y: 8,
        draw(light, { t, look: { colours } }) {
            const [hot, mid] = colours;
            const pulse = 0.5 + 0.5 * Math.sin(t * TURN);
            // The origin is the tile's corner, so the ring is moved to the centre (24, 16) before
            // it is flattened. Restoring afterwards matters: the glow and the star add 24 and 16
            // themselves and would be shifted twice.
            light.g.save();
            light.g.translate(24, 16);
            light.g.scale(1, 0.66);
            light.ring(8 + pulse * 1.5, 1.2, mid, 0.3 + pulse * 0.25);
            light.g.restore();
            light.glow(24, 16, 15, mid, 0.1 + pulse * 0.1, 1, 0.66);
            // Two climbs for each pulse: t = 0.75 gives 1.5 % 1 = 0.5, halfway up the second one.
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
                // A quarter turn over the whole run is enough, because the four pointers stand 90
                // degrees apart and t = 1 falls onto t = 0.
                g.rotate((t * Math.PI) / 2);
                g.fillStyle = tint(hot, 1);
                for (let i = 0; i < 4; i++) {
                    g.rotate(Math.PI / 2);
                    g.beginPath();
                    // The tip points outwards at 51 and the base at 37 lies inside the ring of
                    // about 42, so pointer and ring overlap while the ring breathes between 39.9
                    // and 44.1.
                    g.moveTo(0, -51);
                    g.lineTo(-6, -37);
                    g.lineTo(6, -37);
                    g.fill();
                }
            });
        },
    },
    /** A circle with the eight trigrams that turns under its owner's feet. */
    formation: {
        width: 268,
        height: 190,
        x: 134,
        y: 122,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            // Taken off the object and called bare, so random must work without `this`.
            const { random } = light;
            const pulse = 0.9 + 0.1 * Math.sin(t * TURN);
            light.glow(0, 0, 120, low, 0.34 * pulse, 1, 0.5);
            light.onGround(() => {
                light.ring(112, 5, mid, 0.9 * pulse);
                light.ring(104, 1.4, hot, 0.9);
                light.ring(62, 2.6, mid, 0.8);
                light.g.rotate((t * Math.PI) / 4); // an eighth of a turn looks the same
                trigrams(light, 84, hot, 0.95);
                light.g.rotate((-t * Math.PI) / 2);
                for (let i = 0; i < 4; i++) {
                    light.g.rotate(Math.PI / 2);
                    light.line(
                        [
                            [-44, -44],
                            [44, -44],
                        ],
                        1.6,
                        mid,
                        0.7,
                    );
                }
            });
            for (let i = 0; i < 26; i++) {
                // The order of the random calls is part of the picture: angle, distance, delay,
                // then the size further down. One call more or less gives every later spark other
                // values.
                const [angle, far, late] = [random() * TURN, 60 + random() * 52, random()];
                // The delay spreads the sparks over the cycle, and the remainder wraps them
                // without a gap: late 0.7 at t = 0.5 gives 0.2, and t = 1 equals t = 0.
                const way = (t + late) % 1;
                // Halving the sine flattens the circle of sparks. The highest point is -56 - 62 =
                // -118, which still fits the 122 above the origin.
                const y = Math.sin(angle) * far * 0.5 - way * 62;
                light.star(
                    Math.cos(angle) * far,
                    y,
                    (1.4 + random() * 2.4) * swell(way),
                    i & 1 ? mid : hot,
                    swell(way),
                );
            }
        },
    },
    /** A flower of light that opens where somebody has stepped, and fades. */
    footprint: {
        width: 110,
        height: 100,
        x: 55,
        y: 68,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            // A power below 1 lifts the middle values, 0.5 to about 0.66, so the flower stays
            // bright for longer. swell must not go below zero, since a negative base would give
            // NaN.
            const strength = swell(t) ** 0.6;
            // The argument of ease reaches 1 at t = 0.5, leaving the second half for fading.
            const size = 34 * ease(t * 2);
            light.glow(0, 0, size * 1.3, low, 0.5 * strength, 1, 0.5);
            light.onGround(() => {
                const { g } = light;
                g.rotate(t * 0.8);
                for (let petal = 0; petal < 6; petal++) {
                    // These turns do add up, one sixth per petal. With an even number of petals
                    // the two colours alternate all the way round.
                    g.rotate(TURN / 6);
                    g.fillStyle = tint(petal & 1 ? mid : hot, 0.7 * strength);
                    g.beginPath();
                    g.moveTo(0, 0);
                    g.quadraticCurveTo(size * 0.42, -size * 0.5, 0, -size);
                    g.quadraticCurveTo(-size * 0.42, -size * 0.5, 0, 0);
                    g.fill();
                }
                light.ring(size * 1.1, 1.6, mid, 0.7 * strength);
            });
            for (let i = 0; i < 9; i++) {
                const [angle, late] = [light.random() * TURN, light.random() * 0.4];
                // The latest spark starts at t = 0.4 and needs 0.6, so even that one finishes
                // exactly at t = 1.
                const way = clamp((t - late) / 0.6);
                const y = Math.sin(angle) * 12 - way * 44;
                light.star(Math.cos(angle) * 26, y, 3 * swell(way), hot, swell(way));
            }
        },
    },
    arrival: {
        width: 180,
        height: 300,
        x: 90,
        y: 250,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            // Full light until t = 0.5, then a straight fall to nothing: t = 0.75 gives 0.5.
            const fade = 1 - clamp((t - 0.5) / 0.5);
            // The column narrows from 44 to 8 while it fades; the three beams below share this
            // value, so they keep their proportions.
            const half = mix(44, 8, ease(t * 1.3));
            light.beam(half, 240, low, 0.8 * fade);
            light.beam(half * 0.6, 230, mid, 0.8 * fade);
            light.beam(half * 0.24, 200, hot, fade);
            light.onGround(() => {
                for (const late of [0, 0.18, 0.36]) {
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
            // The argument runs to 1.05, so swell has to stay at zero or above there too: a
            // negative base to the power 0.7 is NaN.
            const strength = swell(t * 1.05) ** 0.7;
            const { g } = light;
            for (let i = -5; i <= 5; i++) {
                // The sine gives the rays uneven heights that are the same in each frame, without
                // using up random values. The last factor lowers them towards the sides, to half
                // at i = -5 and 5.
                const high = (150 + Math.sin(i * 2.3) * 60) * ease(t * 1.8) * (1 - Math.abs(i) * 0.1);
                const ray = g.createLinearGradient(0, 0, 0, -high);
                ray.addColorStop(0, tint(mid, strength * 0.2));
                ray.addColorStop(1, tint(low, 0));
                g.fillStyle = ray;
                // Rays are 14 wide but 10 apart, so neighbours overlap and their light adds up.
                // The extra 10 carries each foot below the origin.
                g.fillRect(i * 10 - 7, -high, 14, high + 10);
            }
            light.glow(0, -50, 110, low, strength * 0.2, 0.6, 1.2);
            const radius = 104 * ease(t * 1.6);
            light.onGround(() => {
                light.ring(radius, 5, mid, strength * 0.95);
                light.ring(radius * 0.9, 1.6, hot, strength * 0.95);
                light.ring(radius * 0.6, 2.4, mid, strength * 0.95);
                // Turns only what follows, the signs. The glows after the callback count on
                // onGround to undo this rotation.
                g.rotate(t * 1.6);
                trigrams(light, radius * 0.75, hot, strength);
            });
            light.glow(0, 0, radius + 10, low, strength * 0.26, 1, 0.5);
            for (let i = 0; i < 60; i++) {
                const [angle, late, far] = [light.random() * TURN, light.random() * 0.5, 30 + light.random() * 66];
                const way = clamp((t - late) / 0.5);
                // At most 200 up, plus 48 from the flattened circle, makes 248 of the 258 above
                // the origin. Larger numbers here need a taller frame.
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
            const pulse = 0.85 + 0.15 * Math.sin(t * TURN);
            light.beam(15, 140, low, 0.22 * pulse);
            light.beam(8, 140, mid, 0.4 * pulse);
            light.beam(2.4, 140, hot, 0.75 * pulse);
            light.onGround(() => light.ring(17 + pulse * 4, 2.5, mid, 0.8));
            light.glow(0, 0, 30, low, 0.6 * pulse, 1, 0.5);
            for (let i = 0; i < 9; i++) {
                // Sparks start within 13 of the middle, inside the widest beam of 15.
                const [x, late] = [(light.random() - 0.5) * 26, light.random()];
                const way = (t + late) % 1;
                light.star(x, -way * 120, 3.2 * swell(way), mid, swell(way));
            }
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
                // Adding way to the angle winds each spark 2 radians around the thing as it
                // climbs.
                const x = Math.cos(angle + way * 2) * far;
                const y = Math.sin(angle + way * 2) * far * 0.4 - up - way * 40;
                light.star(x, y, (1.6 + random() * 3) * swell(way), i & 1 ? mid : hot, swell(way));
            }
        },
    },
} satisfies Record<string, Film>;
