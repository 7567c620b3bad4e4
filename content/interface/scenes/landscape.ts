/*
 * Paints the layers of a landscape onto one context: sky with sun and clouds, mountain ridges,
 * mist, water, birds and darkened corners. Each layer goes over what is already there, so the sky,
 * which fills the picture, has to come first and the vignette last. One Light supplies the colours
 * and the sun's place, which also steers the lit slopes and the glitter on water. Random numbers
 * come from a function shared by the layers, so an added call can change what is painted after it.
 */
import {
    apart,
    type Context,
    circlePath,
    fill,
    inside,
    linear,
    polygonPath,
    radial,
    randomFrom,
    stroke,
} from '../paint';

/** The colours of an hour and a season, from the sky down to the nearest ground. */
export interface Light {
    /** Sky from top to horizon. */
    sky: readonly string[];
    /**
     * Six hex digits without alpha, since alpha digits are added behind it; the same holds for
     * rim.
     */
    sun: string;
    /** Where sun or moon stands, in parts of the picture. */
    sunAt: readonly [x: number, y: number];
    /** Radius of the disc in parts of the height. */
    sunSize: number;
    /** Farthest and nearest ridge. */
    far: Rgb;
    near: Rgb;
    mist: Rgb;
    /** Colour of edges that face the sun. */
    rim: string;
}
export type Rgb = readonly [red: number, green: number, blue: number];

const css = ([r, g, b]: Rgb, alpha = 1): string => `rgba(${r | 0}, ${g | 0}, ${b | 0}, ${alpha})`;
/**
 * Part 0 gives a and 1 gives b, without a clamp: 214 and 42 at 0.5 give 128. Fractions stay in
 * until css cuts them off.
 */
const mix = (a: Rgb, b: Rgb, part: number): Rgb => [
    a[0] + (b[0] - a[0]) * part,
    a[1] + (b[1] - a[1]) * part,
    a[2] + (b[2] - a[2]) * part,
];

export const LIGHTS = {
    sunset: {
        sky: ['#2c2550', '#5a3566', '#a84a58', '#e8804a', '#ffc478', '#ffe6b0'],
        sun: '#fff4cc',
        sunAt: [0.62, 0.45],
        sunSize: 0.075,
        far: [214, 128, 108],
        near: [42, 22, 38],
        mist: [255, 206, 158],
        rim: '#ffc880',
    },
    night: {
        sky: ['#070b1e', '#0f1c3c', '#1d3a60', '#3c6484', '#7a9cac'],
        sun: '#f4f8ff',
        sunAt: [0.72, 0.2],
        sunSize: 0.06,
        far: [96, 134, 156],
        near: [10, 16, 32],
        mist: [156, 190, 210],
        rim: '#a8d0e8',
    },
    dawn: {
        sky: ['#5a86a8', '#8ab4c4', '#c4d8cc', '#f4e6c4', '#fff2d8'],
        sun: '#fffbe8',
        sunAt: [0.3, 0.36],
        sunSize: 0.06,
        far: [150, 184, 184],
        near: [28, 54, 50],
        mist: [244, 244, 226],
        rim: '#fff4c8',
    },
    war: {
        sky: ['#1c0c14', '#46141c', '#8a2a1e', '#d05a26', '#f0a050'],
        sun: '#ffd8a0',
        sunAt: [0.5, 0.5],
        sunSize: 0.05,
        far: [176, 74, 46],
        near: [24, 10, 14],
        mist: [236, 140, 84],
        rim: '#ff9a50',
    },
    jade: {
        sky: ['#0c2a34', '#14504e', '#3c8a78', '#8ac8a4', '#dcf0c8'],
        sun: '#f8fff0',
        sunAt: [0.64, 0.32],
        sunSize: 0.06,
        far: [120, 184, 156],
        near: [8, 32, 34],
        mist: [206, 240, 214],
        rim: '#d8ffd8',
    },
    violet: {
        sky: ['#120a2c', '#2c1650', '#5a2c80', '#a45ab0', '#f0b4d8'],
        sun: '#fff0fa',
        sunAt: [0.36, 0.3],
        sunSize: 0.065,
        far: [156, 96, 166],
        near: [22, 10, 40],
        mist: [226, 178, 232],
        rim: '#f0c0ff',
    },
} satisfies Record<string, Light>;

export function sky(g: Context, w: number, h: number, light: Light, random: () => number): void {
    g.fillStyle = linear(g, 0, 0, 0, h * 0.72, ...light.sky);
    g.fillRect(0, 0, w, h);
    const [x, y, r] = [light.sunAt[0] * w, light.sunAt[1] * h, light.sunSize * h];
    apart(g, () => {
        g.globalCompositeOperation = 'lighter';
        // Three halos added as light, the widest one weakest. With a height of 1000 and sunSize
        // 0.06 they reach 540, 240 and 114. Each fades to zero alpha, so filling the whole picture
        // shows no edge.
        for (const [reach, alpha] of [
            [9, 0.34],
            [4, 0.4],
            [1.9, 0.5],
        ] as const) {
            g.globalAlpha = alpha;
            g.fillStyle = radial(g, x, y, r * reach, [light.sun, `${light.sun}55`, `${light.sun}00`]);
            g.fillRect(0, 0, w, h);
        }
    });
    circlePath(g, x, y, r);
    fill(g, radial(g, x, y, r, [light.sun, light.sun, `${light.sun}e0`]));
    clouds(g, w, h, light, random);
}

/** Long brushed clouds, lit from the sun's side. */
function clouds(g: Context, w: number, h: number, light: Light, random: () => number): void {
    for (let i = 0; i < 15; i++) {
        const [cx, cy, long] = [random() * w, h * (0.03 + random() * 0.4), w * (0.09 + random() * 0.22)];
        // 1 at the sun and 0 from a distance of 1 / 1.7, about 0.59 of the picture, onwards; it
        // makes clouds brighter and denser.
        const near = Math.max(0, 1 - Math.hypot(cx / w - light.sunAt[0], cy / h - light.sunAt[1]) * 1.7);
        for (let k = 0; k < 16; k++) {
            // Two numbers averaged crowd the strokes around the cloud's middle. As place stays
            // within 0.5 either way, thick shrinks towards the ends but does not turn negative.
            const place = (random() + random()) / 2 - 0.5;
            const thick = (1 - Math.abs(place) * 1.9) * h * 0.014 * (0.5 + random());
            const [x, y] = [cx + place * long * 2, cy + (random() - 0.5) * h * 0.03];
            g.beginPath();
            g.ellipse(x, y, long * (0.16 + random() * 0.2), Math.max(1, thick), 0, 0, 7);
            fill(g, css(mix(light.far, light.mist, 0.25 + near * 0.75), 0.07 + near * 0.11));
        }
    }
}

/** The height of a mountain chain at each step: steep peaks on a rolling line. */
function ridgeLine(steps: number, roughness: number, random: () => number): number[] {
    const peaks = Array.from({ length: 5 + Math.floor(random() * 5) }, () => ({
        at: random(),
        high: 0.35 + random() * 0.65,
        wide: 0.03 + random() * 0.075,
    }));
    const waves = Array.from({ length: 5 }, (_, i) => ({ turn: random() * 6.28, rate: 9 * 2 ** i, size: 0.5 ** i }));
    return Array.from({ length: steps + 1 }, (_, i) => {
        const x = i / steps;
        let height = 0;
        for (const { at, high, wide } of peaks) {
            const away = Math.abs(x - at) / wide;
            // The two parts meet at away = 1, where both give 0.58, so a flank runs on into a long
            // tail without a step. The highest peak wins at each x; a sum would pile up where
            // peaks overlap.
            height = Math.max(height, high * (away < 1 ? 1 - away ** 1.7 * 0.42 : 0.58 * Math.exp(-(away - 1) * 0.85)));
        }
        const rough = waves.reduce((sum, { turn, rate, size }) => sum + Math.sin(x * rate + turn) * size, 0);
        return height + rough * 0.045 * roughness;
    });
}

/** Mountains one behind the other, their feet in mist, with ink strokes down their sides. */
export function mountains(
    g: Context,
    w: number,
    h: number,
    light: Light,
    random: () => number,
    { layers = 5, horizon = 0.62, tall = 0.36 } = {},
): void {
    const steps = Math.round(w / 4);
    for (let layer = 0; layer < layers; layer++) {
        const depth = layer / Math.max(1, layers - 1);
        // Nearer ridges stand lower and are less tall, so farther ones can show above them: by
        // default the foot moves from 0.62 to 0.78 of h and the height from 0.36 to about 0.23.
        const foot = h * (horizon + depth * 0.16);
        const height = h * tall * (1 - depth * 0.35);
        const line = ridgeLine(steps, 1 + depth, random);
        const colour = mix(light.far, light.near, depth ** 1.25 * 0.82);
        const points = line.map((y, i): [number, number] => [(i * w) / steps, foot - y * height]);
        polygonPath(g, [...points, [w, h], [0, h]]);
        fill(
            g,
            linear(
                g,
                0,
                foot - height,
                0,
                foot,
                css(colour),
                css(mix(colour, light.mist, 0.45)),
                css(mix(colour, light.mist, 0.8)),
            ),
        );
        // Clips to the mountain, which is still the current path after the fill; a path begun in
        // between would become the clip instead.
        inside(g, () => brushwork(g, points, light, colour, height, random));
        // Past the gradient's end its last colour goes on, so everything under the foot is misted,
        // and the next layer then stands out in front of it.
        g.fillStyle = linear(
            g,
            0,
            foot - height * 0.35,
            0,
            foot + h * 0.03,
            css(light.mist, 0),
            css(light.mist, 0.55 - depth * 0.2),
        );
        g.fillRect(0, foot - height * 0.35, w, h);
    }
}

/** Strokes that follow the slope: light on the sun's side, dark on the other. */
function brushwork(
    g: Context,
    points: readonly (readonly [number, number])[],
    light: Light,
    colour: Rgb,
    height: number,
    random: () => number,
): void {
    const width = points.at(-1)?.[0] ?? 0;
    g.lineCap = 'round';
    for (let i = 2; i < points.length - 2; i++) {
        // Neighbours two steps away smooth small jags out of the slope. The loop's bounds keep all
        // three points inside the array, so the defaults do not apply.
        const [[x0, y0] = [0, 0], [x, y] = [0, 0], [x1, y1] = [0, 0]] = [points[i - 2], points[i], points[i + 2]];
        const slope = (y1 - y0) / (x1 - x0 || 1);
        // y grows downwards, so a positive slope falls to the right and faces a sun on the right.
        // With the sun at 620, a slope of 0.5 is lit at x = 300 and dark at 800; flat ground
        // counts as dark.
        const lit = slope * (light.sunAt[0] * width > x ? 1 : -1) > 0;
        for (let k = 0; k < 2; k++) {
            const start = y + random() * height * 0.3;
            const length = height * (0.05 + random() * 0.16);
            const lean = Math.max(-1.2, Math.min(1.2, slope)) * length * 0.55;
            g.beginPath();
            g.moveTo(x, start);
            g.quadraticCurveTo(x + lean * 0.3, start + length * 0.5, x + lean, start + length);
            stroke(
                g,
                lit ? css(mix(colour, light.mist, 0.5), 0.24) : css(mix(colour, light.near, 0.6), 0.2),
                1 + random() * 2,
            );
        }
        // Only lit steps take a number here, so moving sunAt changes how many are used and with it
        // whatever is drawn later from the same function.
        if (lit && random() < 0.9) {
            g.beginPath();
            g.moveTo(x0, y0 + 1);
            g.lineTo(x1, y1 + 1);
            stroke(g, `${light.rim}66`, 1.6);
        }
    }
}

/** Drifting bands of mist. */
export function mistBand(
    g: Context,
    w: number,
    y: number,
    height: number,
    light: Light,
    alpha: number,
    random: () => number,
): void {
    for (let i = 0; i < 26; i++) {
        const [x, wide] = [random() * w, w * (0.08 + random() * 0.2)];
        const at = y + (random() - 0.5) * height;
        apart(g, () => {
            // The scale flattens circle and gradient alike into an ellipse: for height 100 its
            // half height is 34, whatever `wide` is.
            g.translate(x, at);
            g.scale(1, (height * 0.34) / wide);
            circlePath(g, 0, 0, wide);
            fill(g, radial(g, 0, 0, wide, [css(light.mist, alpha), css(light.mist, alpha * 0.5), css(light.mist, 0)]));
        });
    }
}

/** Water that mirrors the sky and the sun. */
export function water(g: Context, w: number, top: number, h: number, light: Light, random: () => number): void {
    // `h` is the lower edge of the water, not its depth.
    g.fillStyle = linear(
        g,
        0,
        top,
        0,
        h,
        css(mix(light.mist, light.far, 0.4)),
        css(mix(light.far, light.near, 0.45)),
        css(mix(light.far, light.near, 0.8)),
    );
    g.fillRect(0, top, w, h - top);
    const sun = light.sunAt[0] * w;
    for (let i = 0; i < 260; i++) {
        const depth = random();
        // The power crowds strokes near the far shore: depth 0.5 lands a third of the way down.
        // Depth also makes them longer and thicker towards the viewer.
        const y = top + (h - top) * depth ** 1.6;
        const glitter = random() < 0.45;
        const x = glitter ? sun + (random() + random() - 1) * w * (0.04 + depth * 0.1) : random() * w;
        const long = (6 + random() * 46) * (0.3 + depth);
        g.beginPath();
        g.moveTo(x - long, y);
        g.lineTo(x + long, y);
        g.lineCap = 'round';
        const colour = glitter
            ? `${light.sun}${random() < 0.5 ? '88' : '44'}`
            : css(light.mist, 0.08 + random() * 0.12);
        stroke(g, colour, 0.8 + depth * 2);
    }
}

export function birds(g: Context, x: number, y: number, count: number, colour: string, random: () => number): void {
    for (let i = 0; i < count; i++) {
        // The flock peaks at about 0.35 of the count and falls by 8 a place on both sides: of ten
        // birds, the last is 5.5 * 8 = 44 down, before the random shift.
        const [bx, by, size] = [
            x + i * 17 + random() * 14,
            y + Math.abs(i - count * 0.35) * 8 + random() * 6,
            5 + random() * 5,
        ];
        g.beginPath();
        g.moveTo(bx - size, by - size * 0.25);
        g.quadraticCurveTo(bx - size * 0.4, by - size * 0.55, bx, by);
        g.quadraticCurveTo(bx + size * 0.4, by - size * 0.65, bx + size, by - size * 0.35);
        stroke(g, colour, 1.4);
    }
}

/** Darker towards the corners, so that the eye stays in the middle. */
export function vignette(g: Context, w: number, h: number, strength = 0.55): void {
    // Half the diagonal, so the gradient ends exactly in the corners, where strength is reached;
    // the repeated clear colour leaves the inner half of that radius untouched.
    const reach = Math.hypot(w, h) / 2;
    g.fillStyle = radial(g, w / 2, h / 2, reach, [
        'rgba(10, 4, 10, 0)',
        'rgba(10, 4, 10, 0)',
        `rgba(10, 4, 10, ${strength})`,
    ]);
    g.fillRect(0, 0, w, h);
}

export { css, mix, randomFrom };
