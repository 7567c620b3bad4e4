/*
 * Paints the moving pictures of skills out of glows, lines, rings and stars around the origin,
 * where a negative y lies higher. Each entry pairs the size of its picture with a draw function
 * that works out one moment from t, its progress from 0 to 1, and from the three colours of the
 * look. Nothing is kept between two calls: a spark's place follows from t and from the numbers
 * that random gives, so the order and count of these draws decide which spark gets which path.
 * Lightning builds its jagged lines with zigzag and layers most of them with flash.
 */
import type { EffectLook } from '../data/effects';
import { clamp } from '../render/vector';
import type { Film } from './Film';
import { ease, type Light, type Point, swell, tint } from './Light';

const TURN = 2 * Math.PI;

/** A bent line between two points, halved again and again. */
function zigzag(from: Point, to: Point, spread: number, random: () => number): Point[] {
    // Each step puts a bend into every piece, so 2 points become 3, 5, 9, 17, 33 and at last 65.
    // Both ends stay exactly where they were given.
    let points: Point[] = [from, to];
    for (let step = 0; step < 6; step++) {
        const finer: Point[] = [from];
        for (let i = 1; i < points.length; i++) {
            const [[ax, ay], [bx, by]] = [points[i - 1] ?? from, points[i] ?? to];
            // The bend strays from the middle by up to half the spread sideways but only 0.15 of
            // it in height, so a falling bolt does not fold back on itself much. With a spread of
            // 96 that is 48 and 14.4.
            const bend: Point = [
                (ax + bx) / 2 + (random() - 0.5) * spread,
                (ay + by) / 2 + (random() - 0.5) * spread * 0.3,
            ];
            finer.push(bend, [bx, by]);
        }
        points = finer;
        // Shorter pieces need smaller bends, or the line would become a tangle: 96 has shrunk to
        // about 4.4 by the sixth step.
        spread *= 0.54;
    }
    return points;
}

/**
 * Lays three strokes over the same points, a wide faint one, a middling one and a thin bright
 * core. A width of 4.2 gives strokes of 21, about 10 and 4.2.
 */
function flash(
    light: Light,
    points: readonly Point[],
    width: number,
    strength: number,
    [hot, mid, low]: EffectLook['colours'],
): void {
    light.line(points, width * 5, low, strength * 0.2);
    light.line(points, width * 2.4, mid, strength * 0.5);
    light.line(points, width, hot, strength);
}

/** What skills call up. */
export const SPELLS = {
    fire: {
        width: 210,
        height: 220,
        x: 105,
        y: 168,
        draw(light, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            const heat = [hot, '#ffd860', mid, low, '#5a1018'];
            const { random } = light;
            light.glow(0, -18, 25 + 95 * ease(t), low, 0.5 * (1 - t), 1, 0.7);
            light.glow(0, -16, 40 * (1 - t), mid, 0.7 - t);
            for (let i = 0; i < 130; i++) {
                // All six numbers are taken before the check that skips a flame not yet lit, so a
                // skipped flame uses up as many as a drawn one and those after it keep their own
                // numbers.
                const [angle, far, late] = [random() * TURN, 16 + random() * 58, random() * 0.3];
                const [up, wide, shift] = [random(), random(), random()];
                // The flame's own progress, stretched so that late starters also end at t = 1:
                // with late 0.2 and t 0.6 it is 0.5.
                const way = clamp((t - late) / (1 - late));
                if (t < late) continue;
                // Flames cool from hot to dark as they age, and shift lets neighbours differ. Half
                // way with shift 0.5 gives 0.72 * 5 = 3.6, so entry 3; the cap of 4 is needed
                // because the sum passes 1 near the end.
                const colour = heat[Math.min(4, Math.floor((way + 0.12 + shift * 0.2) * 5))] ?? low;
                const x = Math.cos(angle) * far * ease(way) + Math.sin(way * 7 + i) * 5;
                // The factor 0.45 flattens the circle as if seen from above at a slant, and the
                // square of way makes flames rise slowly first and then faster.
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
                // Embers fly up evenly while the t * t term pulls them back: the highest gain
                // almost 130 and lose 30 again by the end.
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
            // Brightness by frame, uneven so that the bolt flickers before it dies away. A frame
            // past the table gets 0.
            const strength = [0.45, 1, 0.65, 1, 0.5, 0.28, 0.12, 0.04][frame] ?? 0;
            const { random } = light;
            // The bolt shows in frames 0 to 5; the later ones keep just the afterglow and the
            // cracks.
            if (frame < 6) {
                const bolt = zigzag([(random() - 0.5) * 50, -285], [0, 0], 96, random);
                flash(light, bolt, 4.2, strength, colours);
                for (let i = 0; i < 5; i++) {
                    // Branches leave the bolt between a quarter and 85 percent of its length,
                    // points 16 to 55 of 65, so none starts at the very top or at the ground.
                    const [x, y] = bolt[Math.floor(bolt.length * (0.25 + random() * 0.6))] ?? [0, 0];
                    const end: Point = [x + (random() - 0.5) * 130, y + 30 + random() * 60];
                    flash(light, zigzag([x, y], end, 36, random), 1.5, strength * 0.8, colours);
                }
            }
            light.glow(0, -6, 88, low, strength * 0.5, 1, 0.6);
            light.glow(0, -6, 26, mid, strength * 0.8, 1, 0.7);
            light.onGround(() => {
                for (let i = 0; i < 9; i++) {
                    // 0.698 is a ninth of a turn, which spreads the nine cracks around the circle
                    // before chance shifts them. Their reach grows from 26 to 86 with t.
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
            const grown = ease(t * 2.6);
            // Stays 1 until t = 0.6 and then falls evenly to 0, so at 0.8 the crystals are half
            // gone.
            const fade = 1 - clamp((t - 0.6) / 0.4);
            light.glow(0, -6, 84, low, 0.42 * fade, 1, 0.55);
            // The first shard stands in the middle and is the tallest at 92; the others stand
            // around it, 34 to 76 high, and lean outwards. Sorting by y puts the rear ones first,
            // so that nearer ones are painted over them.
            const shards = Array.from({ length: 13 }, (_, i) => {
                const [angle, far] = [(i / 13) * TURN + random() * 0.3, i === 0 ? 0 : 18 + random() * 44];
                return {
                    x: Math.cos(angle) * far,
                    y: Math.sin(angle) * far * 0.5,
                    high: i === 0 ? 92 : 34 + random() * 42,
                    lean: Math.cos(angle) * far * 0.35,
                };
            }).sort((a, b) => a.y - b.y);
            // Crystals have to cover what is behind them. With added light the overlapping ones
            // would melt into one bright patch and their order would not matter.
            g.globalCompositeOperation = 'source-over';
            for (const { x, y, high, lean } of shards) {
                const tall = high * grown;
                const half = 4 + high * 0.085;
                // Two halves that meet in the middle line, in different colours, make the shard
                // look like a body with an edge.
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
            // Back to added light for the splinters, which should brighten what they cross.
            g.globalCompositeOperation = 'lighter';
            for (let i = 0; i < 40; i++) {
                const [angle, far, up] = [random() * TURN, 20 + random() * 74, random()];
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
            for (let strand = 0; strand < 3; strand++) {
                const points = Array.from({ length: 26 }, (_, i): Point => {
                    const part = i / 26;
                    const angle = part * 5 + strand * 2.094 + t * 5;
                    // The strand starts almost flat, unrolls upwards until t is about 0.73 and
                    // drifts up by another 26 meanwhile. The angle above spaces the three strands
                    // a third of a turn apart.
                    const high = clamp(t * 1.5 - 0.1) * 130 * part + t * 26;
                    return [Math.cos(angle) * 34 * (1 - part * 0.35), Math.sin(angle) * 15 - high];
                });
                // Drawn piece by piece because one line has a single width and strength, while the
                // strand is to grow thicker and brighter towards its top.
                for (let i = 1; i < points.length; i++) {
                    const piece = points.slice(i - 1, i + 1);
                    light.line(piece, 1 + (4 * i) / 26, mid, (strength * 0.32 * i) / 26);
                    light.line(piece, 0.5 + (1.7 * i) / 26, hot, (strength * i) / 26);
                }
            }
            for (let i = 0; i < 26; i++) {
                // A star starts by 0.6 at the latest and takes 0.4 for its way, so even the last
                // one is through at t = 1.
                const [late, x, up] = [random() * 0.6, (random() - 0.5) * 84, random() * 40];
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
            // A power below 1 lifts small values, 0.25 to about 0.44, so the cloud is dense early
            // and thins out late.
            const strength = swell(t) ** 0.6;
            light.glow(0, 0, 66, low, strength * 0.6, 1, 0.5);
            for (let i = 0; i < 46; i++) {
                const [angle, far, late] = [random() * TURN, random() * 50, random() * 0.4];
                const way = clamp((t - late) / (1 - late));
                const x = Math.cos(angle + way) * far;
                const y = Math.sin(angle + way) * far * 0.5 - way * (30 + random() * 50);
                light.glow(x, y, 9 + 16 * way, i % 3 ? low : mid, 0.3 * swell(way), 1.1, 0.9);
            }
            for (let i = 0; i < 16; i++) {
                const [x, late, size, rise] = [(random() - 0.5) * 90, random() * 0.6, 3 + random() * 5, random() * 16];
                const way = clamp((t - late) / 0.4);
                // Skips bubbles that have not started or have burst. It comes before save, so each
                // save still meets its restore.
                if (way <= 0 || way >= 1) continue;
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
            // One whole turn while t goes from 0 to 1. What moves here depends on the sine of it,
            // so the last moment joins the first without a jump.
            const turn = t * TURN;
            // The circle is stretched by the scale below when it is filled, which makes the bell
            // 48 wide and about 61 high to each side. Its outermost stop is clear, so the corners
            // of the square stay empty.
            const shell = g.createRadialGradient(0, 0, 22, 0, 0, 48);
            shell.addColorStop(0, tint(low, 0.02));
            shell.addColorStop(0.75, tint(low, 0.26));
            shell.addColorStop(0.94, tint(mid, 0.6));
            shell.addColorStop(1, tint(mid, 0));
            g.save();
            g.translate(0, -50);
            g.scale(1, 1.28);
            g.fillStyle = shell;
            g.fillRect(-50, -50, 100, 100);
            // bands that run around it; the far side is fainter
            for (let band = -2; band <= 2; band++) {
                const y = band * 17;
                // The radius of a ball of 46 at this height, so that the bands follow the bell: 46
                // in the middle, about 31 for the outer two.
                const radius = Math.sqrt(46 * 46 - y * y);
                for (let i = 0; i < 28; i++) {
                    const angle = (i / 28) * TURN;
                    const strength =
                        (0.5 + 0.5 * Math.sin(angle * 2 + turn + band)) * (Math.sin(angle) > 0 ? 0.55 : 0.16);
                    const at = (a: number): Point => [Math.cos(a) * radius, y + Math.sin(a) * radius * 0.22];
                    light.line([at(angle), at(angle + TURN / 28)], 1.1, hot, strength);
                }
            }
            // Has to come before the ring and the star, which are placed from the feet and not
            // from the raised, stretched middle of the bell.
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
                // Each spark runs down the tail and starts again at the head: 0.7 at t = 0.5 gives
                // 0.2. At t = 1 it is back where it began, and it fades to nothing before the
                // jump.
                const back = (random() + t) % 1;
                const y = (random() - 0.5) * 22 * (1 - back * 0.6) + Math.sin(back * 9 + i) * 2;
                light.glow(-back * 70, y, 9 * (1 - back) + 1.5, back < 0.4 ? mid : low, 0.55 * (1 - back));
            }
            light.glow(0, 0, 17, mid, 0.9);
            light.glow(3, 0, 10, hot, 1);
            light.star(4, 0, 9 + 2 * Math.sin(t * TURN), hot, 0.8);
        },
    },
} satisfies Record<string, Film>;
