/*
 * Paints four short films of fighting: a swung arc, an impact, a rush and circling stars. An entry
 * gives the room for the picture and the origin in it, and its draw paints one moment from t,
 * which runs from 0 to 1. Chance comes from the light's own random, so the order and number of
 * those calls decide where sparks land. The draws leave their moves and scales of the canvas in
 * place, so a light serves for one moment.
 */
import { clamp, mix } from '../render/vector';
import { angleOf, type Film } from './Film';
import { ease, type Point, swell, tint } from './Light';

const TURN = 2 * Math.PI;

/** What blows and rushes leave in the air. */
export const BLOWS = {
    /** The sweep of a blade. */
    slash: {
        width: 230,
        height: 200,
        x: 115,
        y: 128,
        draw(light, { t, look: { colours, size = 1 }, direction }) {
            const [hot, mid, low] = colours;
            const head = mix(-2.3, 1.5, ease(t * 1.35));
            const long = mix(0.6, 2.6, swell(t * 1.1));
            // Full strength until t 0.45, then an even fall to 0 at the end: t 0.725 gives 0.5.
            const fade = 1 - clamp((t - 0.45) / 0.55);
            const { g, random } = light;
            g.translate(0, -34);
            // The squash is set before the turn, so the arc is flattened along the height of the
            // picture whichever way the blow goes.
            g.scale(size, size * 0.62);
            g.rotate(angleOf(direction));
            const [SLICES, RADIUS] = [64, 80];
            for (let slice = 0; slice < SLICES; slice++) {
                const part = slice / SLICES;
                // Swells over the first ninth behind the head and then thins towards the tail: 1
                // at slice 0, about 42.6 at slice 8. The added 1 keeps the inner circle smaller
                // than the outer one.
                const thick = 46 * Math.min(1, part * 9) * (1 - part) ** 0.75 + 1;
                const shade = g.createRadialGradient(0, 0, RADIUS - thick, 0, 0, RADIUS);
                shade.addColorStop(0, tint(low, 0));
                shade.addColorStop(0.5, tint(low, 0.55 * fade));
                shade.addColorStop(0.82, tint(mid, 0.8 * fade));
                shade.addColorStop(1, tint(hot, fade));
                g.fillStyle = shade;
                g.globalAlpha = (1 - part) ** 0.9;
                // A slice reaches 1.6 steps back while the next begins after 1, and this overlap
                // hides the seams.
                const [from, to] = [head - (long * (slice + 1.6)) / SLICES, head - long * part];
                g.beginPath();
                g.arc(0, 0, RADIUS, from, to);
                g.arc(0, 0, RADIUS - thick, to, from, true);
                g.fill();
            }
            // The last slice leaves an alpha of about 0.02, which must not carry over to the
            // sparks.
            g.globalAlpha = 1;
            for (let i = 0; i < 14; i++) {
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
            light.glow(0, 0, 14 + 26 * ease(t), low, 0.7 * (1 - t));
            light.glow(0, 0, 16 * (1 - t), hot, 1 - t * 0.6);
            for (let i = 0; i < 11; i++) {
                // The jitter of up to 0.5 stays below the step of 0.571 between two rays, so they
                // keep their order. The added 0.15 gives the rays some length in the very first
                // frame.
                const [angle, far] = [(i / 11) * TURN + random() * 0.5, (22 + random() * 24) * ease(t + 0.15)];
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
            const [c, s] = [Math.cos(angle), Math.sin(angle) * 0.66];
            const fade = 1 - t;
            for (let i = 0; i < 22; i++) {
                const [side, up, far] = [(random() - 0.5) * 44, random() * 70, 24 + random() * 62];
                const [x, y] = [-s * side, c * side * 0.5 - up];
                const from = far * ease(t) * 0.9;
                const tail: Point = [x - c * far, y - s * far];
                // The tail stays put while the front end closes up to the body. With far at 50,
                // the front lies 20 behind when the ease gives 0, and 2 behind when it gives 1.
                const head: Point = [x - c * (far - from) * 0.4, y - s * (far - from) * 0.4];
                light.line([tail, head], 3.2 * fade, low, 0.35 * fade);
                light.line([tail, head], 1.2 * fade + 0.2, i % 3 ? mid : hot, fade);
            }
            light.glow(-c * 26, -s * 26 - 36, 44, low, 0.4 * fade);
            g.translate(-c * 20, -s * 20);
            light.onGround(() => light.ring(14 + 44 * ease(t), 4 * fade + 0.5, mid, 0.7 * fade));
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
                // Over the whole film a star moves on by one fifth of the circle, to the place
                // where the next one began, so the five places at the end match those at the
                // start.
                const angle = ((i + t) / 5) * TURN;
                const near = 0.65 + 0.35 * Math.sin(angle);
                light.star(Math.cos(angle) * 25, Math.sin(angle) * 8 - 104, 6.5 * near, i & 1 ? hot : mid, near);
            }
        },
    },
} satisfies Record<string, Film>;
