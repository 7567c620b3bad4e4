/*
 * Paints the dark shapes that stand in a landscape: towers, a city gate, lanterns, war banners and
 * pines. Building colours come from tone, which blends the far and near ridge colours of the
 * scene's light, so depth decides how far a building sinks into the mist. The gate is put together
 * from its own wall painter, a tower and four lanterns, and a tower from halls and roofs stacked
 * upwards. Sizes are mostly fractions of one given measure. Some painters leave lineCap or
 * fillStyle changed on the context.
 */
import { apart, type Context, circlePath, fill, linear, polygonPath, radial, stroke } from '../paint';
import { letters } from '../text';
import { css, type Light, mix } from './landscape';

/** How a building stands in its scene: 0 far in the mist, 1 near and dark. */
interface Stand {
    light: Light;
    depth: number;
}

/**
 * `dark` picks the shade within one building. With both values from 0 to 1 the share of the near
 * colour runs from 0.35 to 1: depth 0.5 and dark 0.8 give 0.35 + 0.175 + 0.24 = 0.765. Nothing
 * clamps it, so larger values overshoot the near colour.
 */
const tone = ({ light, depth }: Stand, dark: number): string =>
    css(mix(light.far, light.near, 0.35 + depth * 0.35 + dark * 0.3));

/** A curved roof with upturned corners; `y` is its lower edge, `wide` the width of the walls below. */
function roof(g: Context, x: number, y: number, wide: number, high: number, stand: Stand): void {
    const [eave, top] = [wide * 0.68, wide * 0.3];
    g.beginPath();
    g.moveTo(x - eave, y - high * 0.2);
    g.quadraticCurveTo(x - eave * 0.8, y - high * 0.02, x - wide * 0.46, y);
    g.lineTo(x + wide * 0.46, y);
    g.quadraticCurveTo(x + eave * 0.8, y - high * 0.02, x + eave, y - high * 0.2);
    g.quadraticCurveTo(x + wide * 0.42, y - high * 0.28, x + top, y - high);
    g.lineTo(x - top, y - high);
    g.quadraticCurveTo(x - wide * 0.42, y - high * 0.28, x - eave, y - high * 0.2);
    g.closePath();
    fill(g, linear(g, 0, y - high, 0, y, tone(stand, 0.2), tone(stand, 0.8)));
    // The outline is still the current path after the fill, so it serves as the clip. Tile lines
    // fan out from the ridge and end at the full eave width on the lower edge; without the clip
    // they would stick out below the upturned corners.
    apart(g, () => {
        g.clip();
        for (let i = -14; i <= 14; i++) {
            g.beginPath();
            g.moveTo(x + (i / 14) * top, y - high);
            g.quadraticCurveTo(x + (i / 14) * wide * 0.42, y - high * 0.3, x + (i / 14) * eave, y);
            stroke(g, tone(stand, 1), Math.max(0.6, wide * 0.006));
        }
    });
    g.beginPath();
    g.moveTo(x - top * 1.08, y - high * 1.06);
    g.lineTo(x - top, y - high);
    g.lineTo(x + top, y - high);
    g.lineTo(x + top * 1.08, y - high * 1.06);
    g.lineCap = 'round';
    stroke(g, tone(stand, 0.9), Math.max(1.4, high * 0.1));
    g.beginPath();
    g.moveTo(x - eave, y - high * 0.2);
    g.quadraticCurveTo(x - wide * 0.42, y - high * 0.28, x - top, y - high);
    g.lineTo(x + top, y - high);
    g.quadraticCurveTo(x + wide * 0.42, y - high * 0.28, x + eave, y - high * 0.2);
    stroke(g, `${stand.light.rim}b0`, Math.max(0.8, high * 0.035));
}

/** Lit windows between dark posts. */
function hall(g: Context, x: number, y: number, wide: number, high: number, stand: Stand): void {
    g.fillStyle = tone(stand, 0.75);
    g.fillRect(x - wide / 2, y - high, wide, high);
    // Bays come out about 0.7 of the height wide, and there are at least three: a hall 100 wide
    // and 20 high gets round(7.14) = 7.
    const bays = Math.max(3, Math.round(wide / high / 0.7));
    const bay = wide / bays;
    for (let i = 0; i < bays; i++) {
        g.fillStyle = linear(g, 0, y - high, 0, y, '#ffe8a8', '#ffb050', '#c85a24');
        g.globalAlpha = 0.88;
        g.fillRect(x - wide / 2 + i * bay + bay * 0.16, y - high * 0.8, bay * 0.68, high * 0.66);
        g.globalAlpha = 1;
        g.fillStyle = tone(stand, 0.9);
        g.fillRect(x - wide / 2 + i * bay + bay * 0.47, y - high * 0.8, bay * 0.06, high * 0.66);
        g.fillRect(x - wide / 2 + i * bay + bay * 0.16, y - high * 0.5, bay * 0.68, high * 0.05);
    }
}

/** A tower of `floors` halls, each with its roof. */
export function tower(g: Context, x: number, y: number, wide: number, floors: number, stand: Stand): number {
    // Both shrink as the tower grows: width 100 from y = 0 puts the second floor at -(20 + 13) =
    // -33 with width 74.
    let [at, width] = [y, wide];
    for (let floor = 0; floor < floors; floor++) {
        const high = width * (floor ? 0.17 : 0.2);
        hall(g, x, at, width, high, stand);
        // The roof starts a little below the hall's top to hide the joint, and the next hall,
        // painted later, covers its ridge. The last roof has nothing above it and is steeper.
        roof(g, x, at - high * 0.92, width, width * (floor === floors - 1 ? 0.27 : 0.17), stand);
        at -= high + width * 0.13;
        width *= 0.74;
    }
    // The foot of a floor that would come next, which lies below the peak of the last roof; with
    // no floors it is y.
    return at;
}

/** A city wall with battlements, and in its middle the gate with its tower. */
export function cityGate(g: Context, x: number, y: number, wide: number, stand: Stand, floors = 2): void {
    const high = wide * 0.17;
    // Takes y and the block size from the gate, so the long wall and the gate's base share one
    // ground line and one brick size whatever their widths.
    const wall = (left: number, width: number, top: number): void => {
        g.fillStyle = linear(g, 0, top, 0, y, tone(stand, 0.15), tone(stand, 0.5), tone(stand, 0.7));
        g.fillRect(left, top, width, y - top);
        const step = wide * 0.022;
        for (let at = left; at < left + width - step * 0.4; at += step) {
            g.fillStyle = tone(stand, 0.2);
            g.fillRect(at, top - step * 0.62, step * 0.6, step * 0.7);
            g.fillStyle = `${stand.light.rim}90`;
            g.fillRect(at, top - step * 0.62, step * 0.6, 1);
        }
        g.fillStyle = tone(stand, 0.75);
        for (let row = top + step * 0.7, odd = 0; row < y; row += step * 0.55, odd = 1 - odd) {
            g.globalAlpha = 0.28;
            g.fillRect(left, row, width, 1);
            for (let at = left + odd * step * 0.6; at < left + width; at += step * 1.2)
                g.fillRect(at, row, 1, step * 0.55);
            g.globalAlpha = 1;
        }
    };
    wall(x - wide, wide * 2, y - high * 0.72);
    const base = wide * 0.42;
    polygonPath(g, [
        [x - base * 0.5, y - high * 1.12],
        [x + base * 0.5, y - high * 1.12],
        [x + base * 0.56, y],
        [x - base * 0.56, y],
    ]);
    // The wall painted here is wider than the gate's base, and the clip trims it to the slanted
    // sides. It follows the long wall because it goes over its middle.
    apart(g, () => {
        g.clip();
        wall(x - base, base * 2, y - high * 1.12);
    });
    tower(g, x, y - high * 1.1, base * 0.86, floors, stand);
    const [door, top] = [high * 0.3, y - high * 0.52];
    g.beginPath();
    g.moveTo(x - door, y);
    g.lineTo(x - door, top);
    g.arc(x, top, door, Math.PI, 0);
    g.lineTo(x + door, y);
    fill(g, linear(g, 0, top - door, 0, y, '#2a0e10', '#5a241a', '#ffb45a'));
    stroke(g, tone(stand, 0.9), Math.max(2, wide * 0.008));
    for (const side of [-1, 1])
        for (const out of [0.62, 1.35]) lantern(g, x + side * high * out, y - high * 0.62, high * 0.085);
}

export function lantern(g: Context, x: number, y: number, size: number): void {
    // Adds light to whatever lies below, so a lantern must come after the wall it hangs on; apart
    // brings back the former mode for the body.
    apart(g, () => {
        g.globalCompositeOperation = 'lighter';
        circlePath(g, x, y, size * 5);
        fill(g, radial(g, x, y, size * 5, ['rgba(255, 130, 50, 0.5)', 'rgba(255, 110, 40, 0)']));
    });
    g.beginPath();
    g.ellipse(x, y, size, size * 1.2, 0, 0, 7);
    fill(g, radial(g, x, y, size * 1.3, ['#fff0b0', '#ff8a3a', '#b82418']));
}

/** A war banner on a pole that stands at x, y. */
export function banner(
    g: Context,
    x: number,
    y: number,
    high: number,
    colour: readonly [string, string],
    swing: number,
    sign = '汉',
): void {
    const [top, wide, long] = [y - high, high * 0.3, high * 0.56];
    g.beginPath();
    g.moveTo(x, y);
    g.lineTo(x, top - high * 0.05);
    stroke(g, '#160a10', Math.max(2, high * 0.022));
    // Sideways shift of the free edge for `down` from 0 at the top to 1 at the bottom: a ripple
    // plus a steady drift outwards. `swing` is the phase in radians, so banners with different
    // values need not wave alike.
    const edge = (down: number): number => Math.sin(down * 5 + swing) * wide * 0.09 + down * wide * 0.14;
    const cloth: [number, number][] = [];
    for (let i = 0; i <= 12; i++)
        cloth.push([x + (i / 12) * wide, top + Math.sin((i / 12) * 4 + swing) * high * 0.012]);
    for (let i = 0; i <= 12; i++) cloth.push([x + wide + edge(i / 12), top + (i / 12) * long]);
    cloth.push([x + wide * 0.5 + edge(1), top + long * 0.82], [x + edge(1) * 0.4, top + long]);
    polygonPath(g, cloth);
    fill(g, linear(g, x, top, x + wide, top, colour[1], colour[0], colour[1], colour[0]));
    stroke(g, '#e8b45a', Math.max(1, high * 0.012));
    const [cx, cy] = [x + wide * 0.55, top + long * 0.39];
    circlePath(g, cx, cy, wide * 0.3);
    stroke(g, 'rgba(255, 216, 130, 0.9)', Math.max(1.2, high * 0.012));
    letters(g, sign, cx, cy, { size: wide * 0.4, colours: ['#ffe9a8', '#e8b45a'], edgeWidth: 0 });
    circlePath(g, x, top - high * 0.06, high * 0.02);
    fill(g, '#e8b45a');
}

/** An old pine: a winding trunk and flat pads of needles, one above the other. */
export function pine(
    g: Context,
    x: number,
    y: number,
    high: number,
    lean: number,
    colour: string,
    rim: string,
    random: () => number,
): void {
    const turn = random() * 0.6;
    // Point of the trunk at t, 0 at the root and 1 at the tip, which is 0.88 of `high` above y.
    // The rim light and the boughs start from it too, so they stay attached when the curve
    // changes.
    const at = (t: number): [number, number] => [
        x + high * (lean * t * 0.42 + Math.sin(t * 5.2 + turn) * 0.05 * (1 + t)),
        y - high * t * (1 - t * 0.12),
    ];
    g.lineCap = 'round';
    for (let i = 0; i < 30; i++) {
        g.beginPath();
        g.moveTo(...at(i / 30));
        g.lineTo(...at((i + 1) / 30));
        stroke(g, colour, high * 0.06 * (1 - i / 36));
    }
    g.beginPath();
    for (let i = 2; i < 24; i++) {
        const [tx, ty] = at(i / 30);
        g.lineTo(tx + Math.sign(lean) * high * 0.024 * (1 - i / 36), ty);
    }
    stroke(g, `${rim}66`, 1.6);
    for (const [t, out, size] of [
        [0.5, -0.3, 0.15],
        [0.62, 0.24, 0.16],
        [0.7, -0.26, 0.17],
        [0.8, 0.22, 0.14],
        [0.88, -0.14, 0.15],
        [0.97, 0.06, 0.17],
    ] as const) {
        const [bx, by] = at(t);
        // Signs in the table are for a tree leaning right; a negative lean mirrors them.
        const reach = high * out * (0.85 + random() * 0.35) * (lean < 0 ? -1 : 1);
        const [ex, ey] = [bx + reach, by - high * (0.02 + random() * 0.05)];
        g.beginPath();
        g.moveTo(bx, by);
        g.bezierCurveTo(bx + reach * 0.3, by + high * 0.03, bx + reach * 0.6, by - high * 0.03, ex, ey);
        stroke(g, colour, high * 0.018);
        needles(g, ex, ey, high * size, colour, rim, random);
    }
}

/** One flat pad: dense below, bristling and lit along its upper edge. */
function needles(
    g: Context,
    x: number,
    y: number,
    reach: number,
    colour: string,
    rim: string,
    random: () => number,
): void {
    // Nine overlapping tufts from -1 to 1 along an arch: the middle is lifted by up to 0.22 of
    // reach, the ends not at all.
    const tufts = Array.from({ length: 9 }, (_, i) => {
        const place = i / 4 - 1;
        return [
            x + place * reach * 0.78,
            y - (1 - place * place) * reach * (0.1 + random() * 0.12),
            reach * 0.3,
        ] as const;
    });
    for (const [tx, ty, size] of tufts) {
        g.beginPath();
        g.ellipse(tx, ty, size, size * 0.42, 0, 0, 7);
        fill(g, colour);
    }
    // Needles wait until all tufts are filled, or the next tuft would cover them. Angles between
    // 0.04 and 0.96 of a half turn keep them on the upper side.
    for (const [tx, ty, size] of tufts)
        for (let i = 0; i < 26; i++) {
            const way = Math.PI * (0.04 + 0.92 * random());
            const [nx, ny] = [tx + Math.cos(way) * size * 0.9, ty - Math.sin(way) * size * 0.36];
            const long = reach * (0.05 + random() * 0.08);
            g.beginPath();
            g.moveTo(nx, ny);
            g.lineTo(nx + Math.cos(way) * long, ny - Math.sin(way) * long * 0.9 - long * 0.2);
            stroke(g, random() < 0.3 ? `${rim}90` : colour, 0.8 + reach * 0.009);
        }
}
