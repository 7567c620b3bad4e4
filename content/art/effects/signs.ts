/*
 * Draws what floats over or beside a figure: a hopping mark, a title, a flag and a hovering
 * weapon, each from t, the look's colours and in some cases its text. Shapes get their outlines by
 * stroking wide and dark first and painting narrower or filled on top, so the order of painting
 * matters. The draws change the transform, composite mode or shadow of g without putting them
 * back, so the caller has to supply a context in its default state each time.
 */
import { relief } from '../../icons/relief';
import { letters } from '../../interface/text';
import type { Film } from './Film';

const TURN = 2 * Math.PI;

/** Signs over heads, drawn in solid colour. */
export const SIGNS = {
    /** A sign that hops over a head. */
    mark: {
        width: 44,
        height: 60,
        x: 22,
        y: 56,
        draw({ g }, { t, look: { colours, text = '!' } }) {
            const [hot, mid, low] = colours;
            // One hop per run, touching down at t = 0 and 1. At the top, 7 up, the sign is 5.6
            // percent narrower.
            const hop = Math.abs(Math.sin(t * Math.PI)) * 7;
            g.translate(0, -hop);
            g.scale(1 - hop * 0.008, 1);
            const shade = g.createLinearGradient(0, -42, 0, 0);
            shade.addColorStop(0, hot);
            shade.addColorStop(0.55, mid);
            shade.addColorStop(1, low);
            const stem = (): void => {
                g.beginPath();
                // Any text other than '!' gets the question mark: an outer arc, the stem, then a
                // smaller arc run backwards to close the hook.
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
                // Moving to the arc's first point avoids a line from the stem to the dot. An end
                // angle of 7 is more than a full turn, which canvas draws as a whole circle.
                g.moveTo(4.6, -4.6);
                g.arc(0, -4.6, 4.6, 0, 7);
            };
            g.lineJoin = 'round';
            // Strokes straddle the path, so 2.75 of the dark one and 1 of the light one lie
            // outside it. The fill comes last and covers the inner halves.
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
    /** A title that somebody has earned: its words between two strokes, with light passing over them. */
    title: {
        width: 190,
        height: 44,
        x: 95,
        y: 40,
        draw({ g }, { t, look: { colours, text = '' } }) {
            const [hot, mid, low] = colours;
            for (const side of [-1, 1]) {
                g.save();
                // The flourish is described once, for the right side; -1 mirrors it to the left.
                g.scale(side, 1);
                const stroke = g.createLinearGradient(50, 0, 90, 0);
                stroke.addColorStop(0, mid);
                // Appending two digits for the alpha works only if the colour is written as
                // #rrggbb.
                stroke.addColorStop(1, `${low}00`);
                g.fillStyle = stroke;
                g.beginPath();
                g.moveTo(54, -18);
                g.quadraticCurveTo(70, -25, 90, -18);
                g.quadraticCurveTo(70, -12, 54, -18);
                g.fill();
                g.restore();
            }
            letters(g, text, 0, -18, { size: 24, colours: [hot, mid, low, mid], edge: '#1c1012' });
            // From here paint lands only on pixels that are already there, so the shine must
            // follow the strokes and letters, and the canvas must hold nothing else.
            g.globalCompositeOperation = 'source-atop';
            // The band starts and ends outside the frame, centred at -150 and 150 against edges at
            // -95 and 95, so the jump back from t = 1 to 0 isn't seen.
            const at = -150 + t * 300;
            const shine = g.createLinearGradient(at - 22, 0, at + 22, 12);
            shine.addColorStop(0, 'rgba(255, 255, 255, 0)');
            shine.addColorStop(0.5, 'rgba(255, 255, 255, 0.75)');
            shine.addColorStop(1, 'rgba(255, 255, 255, 0)');
            g.fillStyle = shine;
            g.fillRect(-95, -40, 190, 44);
        },
    },
    /** A small banner over who carries the flag. */
    flag: {
        width: 76,
        height: 84,
        x: 20,
        y: 80,
        draw({ g }, { t, look: { colours } }) {
            const [hot, mid, low] = colours;
            // The factor x / 44 holds the cloth still at the pole and lets the free end swing by
            // up to 3. Subtracting t sends the waves outwards.
            const wave = (x: number): number => Math.sin(x * 0.13 - t * TURN) * 3 * (x / 44);
            g.lineJoin = 'round';
            const cloth = (): void => {
                g.beginPath();
                // After beginPath the first lineTo merely sets the starting point. The top edge
                // runs out, the point at 36 cuts the notch, and the lower edge runs back.
                for (let x = 0; x <= 44; x += 4) g.lineTo(x, wave(x) - 70);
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
            g.strokeStyle = '#22141a';
            g.lineWidth = 4;
            g.stroke();
            g.fillStyle = shade;
            g.fill();
            g.fillStyle = hot;
            g.beginPath();
            // Uses the wave at its own x, so the disc rides on the cloth.
            g.arc(18, wave(18) - 54, 6, 0, 7);
            g.fill();
            // The pole comes after the cloth to cover its outlined edge at x = 0.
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
    /** A weapon of the immortals that hovers in its own light. */
    artifact: {
        width: 190,
        height: 200,
        x: 95,
        y: 100,
        draw({ g }, { t, look: { colours, text = 'broadsword' } }) {
            const [hot, mid, low] = colours;
            const breath = Math.sin(t * TURN);
            // The radius stays between 83 and 93, short of the frame's 95 at the sides, so the
            // halo ends without a hard edge.
            const halo = g.createRadialGradient(0, 0, 8, 0, 0, 88 + 5 * breath);
            halo.addColorStop(0, `${mid}b0`);
            halo.addColorStop(0.55, `${low}50`);
            halo.addColorStop(1, `${low}00`);
            g.fillStyle = halo;
            g.fillRect(-95, -100, 190, 200);
            // Set after the halo is filled, so that only the weapon casts this glow.
            g.shadowColor = hot;
            g.shadowBlur = 10 + 4 * breath;
            // Here text isn't written out; it goes to relief to choose the shape.
            const thing = relief(text, [hot, mid, low], { angle: 110 });
            g.drawImage(thing, -66, -66 + 5 * breath, 132, 132);
        },
    },
} satisfies Record<string, Film>;
