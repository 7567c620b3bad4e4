/*
 * Draws a tuft, a few flowers or a stone around the canvas origin, so the caller has to translate
 * the context first. One random number picks the kind and further ones shape it, so the same
 * sequence gives the same result. Colours, line width and line cap stay changed on the context
 * afterwards.
 */
import type { SKRSContext2D } from '@napi-rs/canvas';
import { pick, type Random } from './noise';

function stroke(g: SKRSContext2D, colour: string, width: number, ...line: [number, number, number, number]): void {
    g.strokeStyle = colour;
    g.lineWidth = width;
    g.beginPath();
    g.moveTo(0, 0);
    g.quadraticCurveTo(...line);
    g.stroke();
}

function spot(g: SKRSContext2D, colour: string, x: number, y: number, wide: number, high: number): void {
    g.fillStyle = colour;
    g.beginPath();
    // An end angle of 7 is more than a full turn (about 6.28), so the ellipse closes.
    g.ellipse(x, y, wide, high, 0, 0, 7);
    g.fill();
}

function tuft(g: SKRSContext2D, random: Random): void {
    const blades = 5 + Math.floor(random() * 5);
    for (let i = 0; i < blades; i++) {
        // Fans the blades out from -0.95 to below 0.95: the last of five gets (0.8 - 0.5) * 1.9 =
        // 0.57.
        const lean = (i / blades - 0.5) * 1.9;
        const length = 7 + random() * 7;
        const colour = pick(random, ['#3f6a34', '#5c8a3c', '#86a84a', '#a8c05c']);
        stroke(g, colour, 1.5, lean * 4, -length * 0.6, lean * length * 0.9, -length);
    }
}

function flowers(g: SKRSContext2D, random: Random): void {
    const colour = pick(random, ['#f4f0e0', '#f2c84a', '#e88aa4', '#b8a0e8', '#f08a4a']);
    // Starting at a fraction still counts whole flowers: 3.4 gives four rounds, and the range is 3
    // to 8.
    for (let i = 3 + random() * 5; i > 0; i--) {
        const [x, y] = [(random() - 0.5) * 26, (random() - 0.5) * 15];
        spot(g, 'rgba(30,50,30,.45)', x + 1.2, y + 2.2, 1.8, 1);
        spot(g, colour, x + 1, y, 1.9, 1.9);
        spot(g, '#fff6c0', x + 1, y, 0.7, 0.7);
    }
}

function stone(g: SKRSContext2D, random: Random): void {
    const size = 2 + random() * 4;
    spot(g, 'rgba(25,30,40,.4)', 1.5, 1.5, size * 1.3, size * 0.7);
    spot(g, '#8f8a86', 0, 0, size * 1.1, size * 0.72);
    spot(g, '#c4beb2', -size * 0.3, -size * 0.25, size * 0.5, size * 0.28);
}

/** Paints one small plant or stone with its foot on the origin. */
export function growOne(g: SKRSContext2D, random: Random): void {
    g.lineCap = 'round';
    const kind = random();
    if (kind < 0.7) tuft(g, random);
    else if (kind < 0.9) flowers(g, random);
    else stone(g, random);
}
