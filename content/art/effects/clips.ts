/*
 * Paints single frames of the films that play in a window. The exported function at the end picks
 * a scene by kind, gives it a fresh light, the part of the film that has passed and the look, and
 * returns the developed picture. Scenes paint straight onto the light's canvas, except that the
 * egg and the die are first built as solid models and then pasted in. The dice are seeded alike
 * for the frames of a film, so a scene has to draw its random numbers in the same order each time,
 * or its sparks would jump about.
 */
import { createCanvas, ImageData } from '@napi-rs/canvas';
import { letters } from '../../interface/text';
import type { ClipKind, ClipLook } from '../data/clips';
import { draw, type Picture } from '../render/draw';
import { Frame } from '../render/Frame';
import { type Material, material } from '../render/Material';
import { Model } from '../render/Model';
import { clamp, mix, smooth, type Vector } from '../render/vector';
import { dice, ease, Light, type Point, swell, tint } from './Light';

const TURN = 2 * Math.PI;
/** `t` runs from 0 to 1; the upper left corner is the origin. */
type Scene = (light: Light, t: number, look: ClipLook) => void;

/** A place on the edge of a box with round corners, by the part of the way around it. */
function around(part: number, { width, height, margin = 0 }: ClipLook): Point {
    // The way is measured clockwise along the straight edges from the upper left corner, inside
    // the margin. In a box of 100 by 50, a part of 0.75 is 225 of 300, which lies on the lower
    // edge at x 25.
    const [w, h] = [width - 2 * margin, height - 2 * margin];
    // Adding 1 and taking the rest again brings negative parts into range, so -0.25 becomes 0.75.
    // The tails in the frame scene need this, since they reach back behind 0.
    const way = (((part % 1) + 1) % 1) * 2 * (w + h);
    const [x, y] =
        way < w
            ? [way, 0]
            : way < w + h
              ? [w, way - w]
              : way < 2 * w + h
                ? [2 * w + h - way, h]
                : [0, 2 * (w + h) - way];
    return [margin + x, margin + y];
}

/**
 * Leaves a path on the canvas and paints nothing; the caller strokes it. A positive grow pushes
 * the edge outwards and widens the corners by as much: margin 10 and grow 1.5 put the edge at 8.5
 * with a radius of 8.5.
 */
function rounded({ g }: Light, { width, height, margin = 0 }: ClipLook, grow = 0): void {
    const [edge, radius] = [margin - grow, 7 + grow];
    g.beginPath();
    g.roundRect(edge, edge, width - 2 * edge, height - 2 * edge, radius);
}

/** A film's colours as a text is filled with, from top to bottom. */
const filling = ([hot, mid, low]: ClipLook['colours']): string[] => [hot, hot, mid, low];

/**
 * The record type demands a scene for each kind of clip. Scenes may leave the canvas moved or
 * scaled, because a light is used for one frame.
 */
const SCENES: Readonly<Record<ClipKind, Scene>> = {
    /** Light that runs around a box. */
    frame(light, t, look) {
        const [hot, mid, low] = look.colours;
        const { g } = light;
        const pulse = 0.75 + 0.25 * Math.sin(t * TURN);
        // Three strokes on one path, from wide and faint to thin and bright, build up a soft halo
        // with a sharp core.
        for (const [width, colour, strength] of [
            [9, low, 0.22],
            [4, mid, 0.4],
            [1.6, hot, 0.7],
        ] as const) {
            rounded(light, look, 1.5);
            g.strokeStyle = tint(colour, strength * pulse);
            g.lineWidth = width;
            g.stroke();
        }
        // Two lights run half the way around from opposite places. At the end one stands where the
        // other began, so the film repeats without a jump.
        for (const start of [0, 0.5]) {
            for (let i = 0; i < 18; i++) {
                // The tail is 18 glows set 0.009 of the way apart, so the last lies 0.153 behind
                // the head.
                const [x, y] = around(t * 0.5 + start - i * 0.009, look);
                const left = 1 - i / 18;
                light.glow(x, y, 3 + 7 * left, i < 3 ? hot : mid, 0.75 * left);
            }
            const [x, y] = around(t * 0.5 + start, look);
            light.star(x, y, 8, hot, 0.9);
        }
    },
    ring(light, t, look) {
        const [hot, mid, low] = look.colours;
        const radius = look.width / 2 - (look.margin ?? 0);
        const { g } = light;
        g.translate(look.width / 2, look.height / 2);
        light.ring(radius, 8, low, 0.25);
        light.ring(radius, 2, mid, 0.6 + 0.2 * Math.sin(t * TURN));
        for (const start of [0, 0.5]) {
            for (let i = 0; i < 22; i++) {
                // A glow sits 0.07 radians behind the one before it, which makes a tail of about
                // 1.47 radians that shrinks and fades.
                const angle = (t + start) * TURN * 0.5 - i * 0.07;
                const left = 1 - i / 22;
                light.glow(
                    Math.cos(angle) * radius,
                    Math.sin(angle) * radius,
                    2 + 8 * left,
                    i < 3 ? hot : mid,
                    0.7 * left,
                );
            }
        }
    },
    /** A hand that looks around a circle for opponents. */
    search(light, t, look) {
        const [hot, mid, low] = look.colours;
        // The 16 left at the edge give the stars and the outer ring room for their light.
        const radius = look.width / 2 - 16;
        const { g, random } = light;
        g.translate(look.width / 2, look.height / 2);
        for (const part of [1, 0.66, 0.33]) light.ring(radius * part, 1.4, mid, 0.5);
        // The fading trail behind the hand is made of 40 thin wedges. They are 0.024 wide but
        // 0.022 apart, so no gaps show between them.
        for (let i = 0; i < 40; i++) {
            const angle = t * TURN - i * 0.022;
            g.fillStyle = tint(low, 0.3 * (1 - i / 40));
            g.beginPath();
            g.moveTo(0, 0);
            g.arc(0, 0, radius, angle - 0.024, angle);
            g.fill();
        }
        light.line(
            [
                [0, 0],
                [Math.cos(t * TURN) * radius, Math.sin(t * TURN) * radius],
            ],
            2,
            hot,
            0.9,
        );
        for (let i = 0; i < 6; i++) {
            // The same number sets both the angle of a star and the moment when the hand passes
            // it.
            const [part, far] = [random(), radius * (0.3 + random() * 0.6)];
            // The part of a round since the hand went by, wrapped for stars it has yet to reach.
            // With part at 0.25, t 0.5 gives 0.25 and a strength of 0.75, while t 0.1 gives 0.85
            // and a strength of 0.15.
            const since = (((t - part) % 1) + 1) % 1;
            light.star(Math.cos(part * TURN) * far, Math.sin(part * TURN) * far, 6, mid, 1 - since);
        }
    },
    /** A word that springs up before a burst of light and fades. */
    word(light, t, look) {
        const { width, height, text = '', colours } = look;
        const [hot, mid, low] = colours;
        const { g, random } = light;
        const fade = 1 - smooth(0.78, 1, t);
        g.translate(width / 2, height / 2);
        const open = ease(t * 3);
        light.glow(0, 0, height * 0.46 * open, low, 0.4 * fade, Math.min(2.2, width / height));
        for (let i = 0; i < 22; i++) {
            const [angle, far, late] = [random() * TURN, 0.3 + random() * 0.6, random() * 0.3];
            // A spark starts up to 0.3 late and travels for 0.6, so the last has arrived by t 0.9.
            const way = clamp((t - late) / 0.6);
            const size = 7 * swell(way);
            light.star(
                (Math.cos(angle) * far * ease(way) * width) / 2,
                (Math.sin(angle) * far * ease(way) * height) / 2,
                size,
                mid,
                swell(way),
            );
        }
        light.line(
            [
                [-width * 0.42 * open, 0],
                [width * 0.42 * open, 0],
            ],
            2,
            hot,
            0.5 * fade,
        );
        // Letters share 80 percent of the width, up to a size of 54: in a width of 300, eight
        // letters get 30. Counting at least two letters keeps short words in bounds and avoids a
        // division by zero for an empty text.
        const size = Math.min(54, (width * 0.8) / Math.max(2, text.length));
        // Shrinks from 1.9 to 0.94 by t 0.18, a little too far, and settles at 1 by t 0.26.
        const spring = t < 0.18 ? mix(1.9, 0.94, t / 0.18) : mix(0.94, 1, clamp((t - 0.18) / 0.08));
        g.scale(spring, spring);
        // Under 'lighter' colours are added up, so the black edge of the letters could not darken
        // the glow behind them. The word is painted normally and the mode is put back afterwards.
        g.globalCompositeOperation = 'source-over';
        g.globalAlpha = fade * clamp(t * 9);
        letters(g, text, 0, 0, { size, colours: filling(colours), edge: '#000000' });
        g.globalAlpha = 1;
        g.globalCompositeOperation = 'lighter';
    },
    burst(light, t, look) {
        const [hot, mid, low] = look.colours;
        // Keeps the burst 6 inside the nearer edges and caps it at 190: a look of 300 by 200 gives
        // 94.
        const reach = Math.min(190, look.width / 2 - 6, look.height / 2 - 6);
        const { g, random } = light;
        g.translate(look.width / 2, look.height / 2);
        light.glow(0, 0, reach * (0.4 + 0.6 * ease(t)), low, 0.7 * (1 - t));
        light.glow(0, 0, reach * 0.5 * (1 - t), hot, 1 - t * 0.5);
        light.ring(reach * 0.9 * ease(t), 1 + 6 * (1 - t), mid, 0.9 * (1 - t));
        for (let i = 0; i < 46; i++) {
            const [angle, far] = [random() * TURN, reach * (0.4 + random() * 0.55) * ease(t * 1.2)];
            light.star(
                Math.cos(angle) * far,
                Math.sin(angle) * far,
                (2 + random() * 6) * (1 - t),
                i & 1 ? hot : mid,
                1 - t,
            );
        }
    },
    /** A ball of light with a tail of sparks; the window moves it. */
    comet(light, t, look) {
        const [hot, mid, low] = look.colours;
        const { g, random } = light;
        g.translate(look.width / 2, look.height / 2);
        light.glow(0, 0, 34 + 4 * Math.sin(t * TURN), low, 0.6);
        light.glow(0, 0, 18, mid, 0.9);
        light.glow(0, 0, 10, hot, 1);
        for (let i = 0; i < 26; i++) {
            const [angle, late] = [random() * TURN, random()];
            // Each spark has its own start and wraps around, so the stream has no visible
            // beginning and t 1 looks like t 0.
            const way = (t + late) % 1;
            const far = 10 + 38 * way;
            // The added way * 16 lets the sparks sink as they fly out.
            light.star(Math.cos(angle) * far, Math.sin(angle) * far + way * 16, 5 * swell(way), mid, swell(way));
        }
    },
    rays(light, t, look) {
        const { width, height, text, colours } = look;
        const [hot, mid, low] = colours;
        const { g, random } = light;
        g.translate(width / 2, height / 2);
        const reach = height / 2 - 4;
        const wide = width / height;
        light.glow(0, 0, reach, low, 0.4, wide);
        // Only the rays are stretched to the shape of the window; without the restore, the sparks
        // and the text would be stretched and turned as well.
        g.save();
        g.scale(wide, 1);
        // The film turns the rays by 30 degrees. Long and short rays alternate every 15 degrees,
        // so after 30 the pattern covers itself and the loop closes.
        g.rotate(t * (TURN / 12));
        for (let i = 0; i < 24; i++) {
            const half = i & 1 ? 0.035 : 0.07;
            const far = reach * (i & 1 ? 0.72 : 0.96);
            const ray = g.createRadialGradient(0, 0, 0, 0, 0, far);
            ray.addColorStop(0, tint(mid, 0.5));
            ray.addColorStop(1, tint(mid, 0));
            g.fillStyle = ray;
            g.beginPath();
            g.moveTo(0, 0);
            g.arc(0, 0, far, (i / 24) * TURN - half, (i / 24) * TURN + half);
            g.fill();
        }
        g.restore();
        for (let i = 0; i < 14; i++) {
            const [angle, far, late] = [random() * TURN, 0.3 + random() * 0.6, random()];
            const way = (t + late) % 1;
            const [x, y] = [Math.cos(angle) * far * (width / 2), Math.sin(angle) * far * reach];
            light.star(x, y - way * 12, 6 * swell(way), hot, swell(way));
        }
        if (!text) return;
        // Bounded by half the height as well as by the width: at 400 by 100, four letters get 50
        // and ten get 33.6.
        const size = Math.min(height * 0.5, (width * 0.84) / Math.max(2, text.length));
        const beat = 1 + 0.03 * Math.sin(t * TURN);
        g.scale(beat, beat);
        g.globalCompositeOperation = 'source-over';
        letters(g, text, 0, 0, { size, colours: filling(colours), edge: '#000000' });
        g.globalCompositeOperation = 'lighter';
    },
    /** The shade of a cool-down: what is over is bright again, clockwise from the top. */
    sweep({ g }, t, { width, height, round }) {
        const [x, y] = [width / 2, height / 2];
        g.beginPath();
        // An end angle of 7 is more than a full turn, which closes the circle. The shape then
        // becomes the clip, so shade and hand cannot spill over its edge.
        if (round) g.arc(x, y, x, 0, 7);
        else g.roundRect(0, 0, width, height, 6);
        g.clip();
        // Angles count from the right, so a quarter turn is taken off to start at the top. At t
        // 0.25 the hand points right and the shade fills the remaining three quarters.
        const from = t * TURN - Math.PI / 2;
        g.fillStyle = 'rgba(8,6,12,.64)';
        g.beginPath();
        g.moveTo(x, y);
        // The radius is the whole width instead of half, so that the wedge reaches into the
        // corners of a square box.
        g.arc(x, y, width, from, 1.5 * Math.PI);
        g.fill();
        g.strokeStyle = 'rgba(255,240,200,.8)';
        g.lineWidth = 1.5;
        g.beginPath();
        g.moveTo(x, 0);
        g.lineTo(x, y);
        g.lineTo(x + Math.cos(from) * width, y + Math.sin(from) * width);
        g.stroke();
    },
    egg(light, t, look) {
        put(light, egg(0), look.width / 2, look.height * 0.82, Math.sin(t * TURN) * 5 * swell(t * 2));
    },
    eggBreak(light, t, look) {
        const [x, y] = [look.width / 2, look.height * 0.82];
        const [hot, mid] = look.colours;
        // The cracks grow until t 0.45 while the egg trembles by up to 6 degrees; after that it is
        // no longer painted.
        if (t < 0.45) put(light, egg(t / 0.45), x, y, Math.sin(t * 60) * 6);
        const { g, random } = light;
        g.translate(x, y - 66);
        // The burst begins at 0.35, before the egg goes, so its light covers the moment when the
        // egg vanishes.
        const way = clamp((t - 0.35) / 0.65);
        if (!way) return;
        light.glow(0, 0, 30 + 74 * ease(way), mid, 0.9 * (1 - way));
        light.glow(0, 0, 20 + 50 * ease(way), hot, 1 - way);
        for (let i = 0; i < 18; i++) {
            const [angle, far, size] = [random() * TURN, 34 + random() * 60, 5 + random() * 8];
            g.save();
            // The shards fly outwards while way * way * 40 pulls them down faster and faster.
            g.translate(Math.cos(angle) * far * ease(way), Math.sin(angle) * far * ease(way) + way * way * 40);
            g.rotate(angle + way * 5);
            g.fillStyle = tint(i & 1 ? '#f0c050' : '#c8402e', 1 - way * way);
            g.strokeStyle = tint('#22141a', 1 - way * way);
            g.beginPath();
            // The first lineTo on an empty path only sets the starting point, so no moveTo is
            // needed.
            for (const [px, py] of [
                [-1, -0.6],
                [0.7, -0.9],
                [1, 0.5],
                [-0.5, 0.9],
            ])
                g.lineTo((px ?? 0) * size, (py ?? 0) * size);
            g.closePath();
            g.fill();
            g.stroke();
            g.restore();
        }
    },
    dice(light, t, look) {
        const [x, floor] = [look.width / 2, look.height - 46];
        // The first colour merely selects the die: exactly '#ffffff' gives the pale one, and any
        // other string gives the red one.
        const [face] = look.colours;
        // two hops, each lower, until it lies
        const hop =
            t < 0.55
                ? Math.abs(Math.cos(t * 1.64 * Math.PI)) * 180 * (1 - t)
                : Math.abs(Math.sin((t - 0.55) * 7)) * 34 * (1 - t);
        // One value drives both the tumbling and the sideways swing, so the die stops turning as
        // it comes to the middle.
        const turn = 1 - ease(t);
        put(
            light,
            die(face === '#ffffff' ? '#f4ecd8' : '#d83a2a', turn),
            x + turn * 46 * Math.cos(t * 9),
            floor - hop,
            0,
        );
    },
    /** Fortune sticks that are shaken until one jumps out. */
    sticks(light, t, look) {
        const { g } = light;
        const [x, y] = [look.width / 2, look.height - 14];
        const shake = t < 0.6 ? Math.sin(t * 70) * 8 : 0;
        // The argument is negative before t 0.5, -1 at t 0, so the ease has to hold such values at
        // its start for the stick to stay in.
        const out = ease((t - 0.5) / 0.5);
        g.translate(x, y);
        g.rotate((shake * Math.PI) / 180);
        g.lineJoin = 'round';
        const bar = (left: number, top: number, wide: number, high: number, colour: string): void => {
            g.beginPath();
            g.roundRect(left, top, wide, high, 4);
            g.fillStyle = colour;
            g.fill();
            g.strokeStyle = '#22141a';
            g.lineWidth = 3;
            g.stroke();
        };
        for (let i = -3; i <= 3; i++) {
            // The middle stick rises by up to 96. The others tremble, each out of step through its
            // i, and stand still from t 0.6.
            const up = i === 0 ? out * 96 : Math.abs(Math.sin(t * 40 + i)) * 9 * (t < 0.6 ? 1 : 0);
            bar(i * 11 - 5, -172 - up + Math.abs(i) * 4, 10, 130, i & 1 ? '#e8c486' : '#d8ae6a');
            bar(i * 11 - 5, -172 - up + Math.abs(i) * 4, 10, 18, '#c8322a');
        }
        // The cup is painted after the sticks to hide their lower ends. At rest the middle stick
        // spans -172 to -42 behind a rim at -112; fully out it spans -268 to -138 and is clear of
        // the cup.
        bar(-46, -112, 92, 112, '#8a2f24');
        bar(-46, -112, 92, 16, '#d8a040');
        bar(-46, -18, 92, 18, '#d8a040');
        letters(g, '签', 0, -56, { size: 42 });
    },
};

/**
 * Shared by the die and the egg. Both clear it first and draw it before they return, so neither
 * may be built while the other is unfinished.
 */
const model = new Model();
const pips = material('#2a1c1c', { rim: 0 });

function die(colour: string, turn: number): Picture {
    model.clear();
    // At turn 0 the tilt is 24 and the other two angles are 0, which is the pose in which the die
    // comes to rest.
    const frame = Frame.world.child([0, 0, 0], 24 + turn * 500, turn * 700, turn * 260);
    const side = material(colour, { gloss: 0.5 });
    model.box(frame, [0, 0, 0], [24, 24, 24], side);
    const dot = (x: number, y: number, z: number): void =>
        model.ball(frame, [x * 24, y * 24, z * 24], 4.6, pips, { columns: 8, rows: 6 });
    // Pips go on three sides: one here, six in two columns where z is 1, and three on a slant
    // where x is 1.
    dot(0, 1, 0);
    for (const x of [-0.5, 0.5]) for (const y of [-0.5, 0, 0.5]) dot(x, y, 1);
    for (const x of [-0.5, 0, 0.5]) dot(1, x, x);
    return draw(model, { pitch: 32, scale: 1 });
}

/**
 * Takes how far the shell has cracked, from 0 for whole to 1. The pattern is computed per point of
 * the surface, so the egg is built and painted again for each frame.
 */
function egg(cracked: number): Picture {
    const shell = material('#e8b440', { gloss: 0.7, shadow: '#5a1d1a' });
    const red = material('#c8402e', { gloss: 0.5 });
    const dark = material('#2a1418', { rim: 0, lift: -0.2 });
    const painted: Material = shell.painted((u, v, w, paint) => {
        const side = Math.atan2(u, w);
        // The crack is a wavy line that spreads both ways from the front. At 0.5 it reaches 1.2
        // radians to either side, and at 1 it reaches 2.4, short of meeting at the back.
        if (cracked && Math.abs(v - 0.25 - Math.sin(side * 9) * 0.09) < 0.035 && Math.abs(side) < 2.4 * cracked)
            paint.material = dark;
        else if (Math.abs(v + 0.15) < 0.2 + 0.05 * Math.sin(side * 12)) paint.material = red;
    });
    model.clear();
    const surface = (u: number, v: number): Vector => {
        const [turn, down] = [u * TURN, v * Math.PI];
        // The changing factor makes the egg slimmer above than below: it is near 37 at the top, 45
        // half way down and near 53 at the bottom.
        const radius = Math.sin(down) * (45 - 8 * Math.cos(down));
        return [Math.sin(turn) * radius, 60 + Math.cos(down) * 62, Math.cos(turn) * radius];
    };
    // The places are sines and cosines of the two angles, in the form that the painter above
    // reads, so the pattern follows the angle around the egg and not the width of the shell.
    model.grid(28, 20, surface, painted, {
        places: (u, v) => [Math.sin(u * TURN), Math.cos(v * Math.PI), Math.cos(u * TURN)],
    });
    return draw(model, { pitch: 16 });
}

function put({ g }: Light, { pixels, width, height, x, y }: Picture, atX: number, atY: number, degrees: number): void {
    // putImageData ignores the turn and the move of a canvas. The pixels therefore go to a canvas
    // of their own, which drawImage can place and tilt around the origin of the picture.
    const canvas = createCanvas(width, height);
    canvas.getContext('2d').putImageData(new ImageData(pixels, width, height), 0, 0);
    g.save();
    g.translate(atX, atY);
    g.rotate((degrees * Math.PI) / 180);
    g.drawImage(canvas, -x, -y);
    g.restore();
}

/** One frame of a window's film. */
export function drawClip(look: ClipLook, frame: number): Picture {
    // Nothing in the seed depends on the frame. For the kind 'frame' at width 200 it is 5 * 31 +
    // 200 = 355 throughout the film.
    const light = new Light(look.width, look.height, 0, 0, dice(look.kind.length * 31 + look.width), look.solid);
    // With 20 frames the last has t 0.95. The step to 1 is left to frame 0 of the next round, so a
    // looping film does not show the same moment twice.
    SCENES[look.kind](light, frame / look.frames, look);
    return light.develop();
}
