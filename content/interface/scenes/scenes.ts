/*
 * Paints landscapes in layers from far to near: sky, mountains, buildings or water, mist, ground,
 * and the vignette last. Later calls cover earlier ones, so their order is the depth of the
 * picture. Places are shares of w and h, so a scene follows the size of its page. One random
 * source passes from step to step, so adding or moving a call that draws from it changes the steps
 * after it.
 */
import { flatSign } from '../../icons/relief';
import { type Context, type Draw, fill, linear, polygonPath, randomFrom } from '../paint';
import { banner, cityGate, pine, tower } from './buildings';
import { birds, css, LIGHTS, type Light, mistBand, mix, mountains, sky, vignette, water } from './landscape';

const RED = ['#c83a2a', '#7a161c'] as const;
const BLUE = ['#3a6ab0', '#182c5a'] as const;

/** Grass and rock at the lower edge, almost black against the light. */
function foreground(g: Context, w: number, h: number, top: number, light: Light, random: () => number): void {
    const points: [number, number][] = [[0, h]];
    const [a, b] = [random() * 6, random() * 6];
    for (let i = 0; i <= 80; i++) {
        const t = i / 80;
        // The sine is 0 at both sides and 1 halfway, so the ground is high at the edges and dips
        // between them. With top 860 and h 1000 the middle lies near 860 + 140 * 0.62 = 947, give
        // or take 9 pixels of ripple.
        const middle = Math.sin(t * Math.PI) ** 0.7;
        points.push([t * w, top + (h - top) * middle * 0.62 + Math.sin(t * 13 + a) * 6 + Math.sin(t * 31 + b) * 3]);
    }
    polygonPath(g, [...points, [w, h]]);
    const dark = css(mix(light.near, [0, 0, 0], 0.45));
    fill(g, linear(g, 0, top, 0, h, css(mix(light.near, light.far, 0.12)), dark));
    g.lineCap = 'round';
    for (let i = 0; i < w * 1.1; i++) {
        // Index 0 is the lower corner, so blades take their roots from points 1 to 80. Point 81,
        // at the right edge, is left out because gx still moves up to one step to the right.
        const [x, y] = points[1 + Math.floor(random() * 80)] ?? [0, h];
        const [gx, long] = [x + random() * (w / 80), 5 + random() * 15];
        g.beginPath();
        g.moveTo(gx, y + 6);
        g.quadraticCurveTo(gx + 1, y - long * 0.5, gx + (random() - 0.4) * 9, y - long);
        // The two added digits are an alpha of 0.4, so rim has to be written as #rrggbb.
        g.strokeStyle = random() < 0.16 ? `${light.rim}66` : dark;
        g.lineWidth = 1 + random();
        g.stroke();
    }
}

/** A dark figure against the light, its feet at x, y. */
function silhouette(g: Context, sign: string, x: number, y: number, size: number, light: Light, flip = false): void {
    // The bright copy goes first, 1.5 towards the sun and 1.2 up, and the dark one then covers it
    // but for a thin lit edge. The other order would hide the dark figure.
    const side = light.sunAt[0] > 0.5 ? 1.5 : -1.5;
    g.fillStyle = light.rim;
    flatSign(g, sign, x + side, y - size / 2 - 1.2, size, flip);
    g.fillStyle = css(mix(light.near, [0, 0, 0], 0.5));
    flatSign(g, sign, x, y - size / 2, size, flip);
}

/** Trodden earth before a gate, and the road that leads to it. */
function road(g: Context, w: number, h: number, top: number, half: number, light: Light, random: () => number): void {
    const near = mix(light.near, light.far, 0.3);
    g.fillStyle = linear(g, 0, top, 0, h, css(mix(light.far, light.near, 0.42)), css(near), css(light.near));
    g.fillRect(0, top, w, h - top);
    polygonPath(g, [
        [w / 2 - half, top],
        [w / 2 + half, top],
        [w / 2 + half * 5.5, h],
        [w / 2 - half * 5.5, h],
    ]);
    fill(g, linear(g, 0, top, 0, h, css(light.mist, 0.85), css(light.mist, 0.3), css(light.mist, 0.12)));
    g.lineCap = 'round';
    for (let i = 0; i < 420; i++) {
        // Depth 0 is far and 1 is near. The power below 1 moves the strokes a little towards the
        // viewer, where they also become longer and thicker.
        const depth = random() ** 0.8;
        const [x, y, long] = [random() * w, top + depth * (h - top), (3 + random() * 30) * (0.3 + depth)];
        g.beginPath();
        g.moveTo(x - long, y);
        g.lineTo(x + long, y);
        g.strokeStyle = random() < 0.45 ? css(light.mist, 0.14) : css(light.near, 0.2);
        g.lineWidth = 0.7 + depth * 2;
        g.stroke();
    }
}

/** The great picture of the login: the city gate at sunset, banners, mist, riders coming home. */
export const gateAtSunset: Draw = (g, w, h) => {
    const [light, random] = [LIGHTS.sunset, randomFrom(11)];
    sky(g, w, h, light, random);
    birds(g, w * 0.4, h * 0.16, 9, 'rgba(50, 20, 44, 0.8)', random);
    mountains(g, w, h, light, random, { layers: 4, horizon: 0.6, tall: 0.4 });
    tower(g, w * 0.2, h * 0.64, w * 0.085, 5, { light, depth: 0.1 });
    mistBand(g, w, h * 0.66, h * 0.1, light, 0.3, random);
    cityGate(g, w * 0.5, h * 0.8, w * 0.56, { light, depth: 0.62 });
    // Starts at the same 0.8 as the gate, so the two have to move together. At w 1000 the road is
    // 58 wide there and 319 at the lower edge.
    road(g, w, h, h * 0.8, w * 0.029, light, random);
    mistBand(g, w, h * 0.81, h * 0.07, light, 0.16, random);
    for (const [x, high, swing] of [
        [0.2, 0.34, 0.4],
        [0.29, 0.27, 1.6],
        [0.69, 0.27, 2.3],
        [0.78, 0.34, 0.9],
    ] as const)
        banner(g, w * x, h * 0.9, h * high, RED, swing);
    // clear of the login's buttons, which stand before the gate
    silhouette(g, 'cavalry', w * 0.165, h * 0.835, h * 0.075, light, true);
    silhouette(g, 'cavalry', w * 0.24, h * 0.845, h * 0.085, light, true);
    foreground(g, w, h, h * 0.84, light, random);
    pine(g, w * 0.02, h * 0.97, h * 0.8, 0.42, '#1a0c18', light.rim, random);
    pine(g, w * 0.985, h * 0.97, h * 0.68, -0.42, '#1a0c18', light.rim, random);
    vignette(g, w, h);
};

/** The river valley while the client loads: calm in the lower third, where the bar stands. */
export const riverAtDawn: Draw = (g, w, h) => {
    const [light, random] = [LIGHTS.dawn, randomFrom(23)];
    sky(g, w, h, light, random);
    mountains(g, w, h, light, random, { layers: 5, horizon: 0.56, tall: 0.42 });
    tower(g, w * 0.72, h * 0.66, w * 0.1, 4, { light, depth: 0.3 });
    water(g, w, h * 0.7, h, light, random);
    mistBand(g, w, h * 0.7, h * 0.08, light, 0.4, random);
    birds(g, w * 0.5, h * 0.2, 7, 'rgba(40, 70, 70, 0.8)', random);
    foreground(g, w, h, h * 0.86, light, random);
    pine(g, w * 0.04, h * 0.99, h * 0.86, 0.46, '#14302c', light.rim, random);
    vignette(g, w, h, 0.45);
};

type Place = 'gate' | 'peaks' | 'river' | 'tower' | 'camp';

/** A smaller scene behind a window's contents. */
export const scene =
    (hour: keyof typeof LIGHTS, place: Place, seed: number | string = place): Draw =>
    (g, w, h) => {
        // Made inside the drawing function, so a repeated drawing starts again from the seed.
        // Scenes of one place share that seed unless they are given another.
        const [light, random] = [LIGHTS[hour], randomFrom(seed)];
        sky(g, w, h, light, random);
        mountains(g, w, h, light, random, { layers: 4, horizon: 0.6, tall: place === 'peaks' ? 0.52 : 0.36 });
        if (place === 'gate') {
            cityGate(g, w * 0.5, h * 0.84, w * 0.55, { light, depth: 0.6 });
            road(g, w, h, h * 0.84, w * 0.028, light, random);
        }
        // The smaller side sets the size, so a wide, low window doesn't get too large a tower: 600
        // by 300 gives 108.
        if (place === 'tower') tower(g, w * 0.5, h * 0.84, Math.min(w, h) * 0.36, 5, { light, depth: 0.5 });
        if (place === 'river') water(g, w, h * 0.72, h, light, random);
        mistBand(g, w, h * 0.8, h * 0.12, light, 0.22, random);
        if (place === 'camp')
            for (let i = 0; i < 5; i++)
                banner(g, w * (0.14 + i * 0.17), h * (0.9 + (i % 2) * 0.03), h * 0.42, i % 2 ? RED : BLUE, i * 1.3);
        foreground(g, w, h, h * 0.88, light, random);
        vignette(g, w, h, 0.5);
    };
