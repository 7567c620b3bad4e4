/*
 * Draws a model of triangles into a picture, without a graphics card. `draw` runs the steps in a
 * fixed order, each reading what the earlier ones left in the shared arrays: `project` turns the
 * points to the viewer, `rasterise` keeps the nearest triangle for each sample, `shade` colours
 * it, `outline` lays ink over the colours, and `reduce` averages the samples into pixels and cuts
 * the empty rim. A drawing is therefore finished before the next one starts, and only the returned
 * picture outlives it.
 */
import type { Bounds, Camera, Picture, View } from './draw';
import type { Paint } from './Material';
import type { Model } from './Model';
import { unit, type Vector } from './vector';

/** Light in the viewer's space. */
const SUN = unit([-0.38, 0.8, 0.5]);
const BACKLIGHT = unit([0.85, 0.35, -0.25]);
/**
 * Halfway between the sun and the viewer, who looks along z: a normal in this direction mirrors
 * the sun into the eye.
 */
const GLINT = unit([SUN[0], SUN[1], SUN[2] + 1]);
const INK: Vector = [34, 20, 26];
const RIM: Vector = [190, 205, 235];
/**
 * The depth of an empty sample. Larger depths are nearer, so any triangle wins against it, and it
 * never counts as something that casts shade.
 */
const FAR = -1e9;
/** How far along the light a shadow is looked for, in units. */
const SHADOW_STEPS = [2.2, 4, 6.5, 9.5] as const;
/** Room around the model for its outline, in pixels. */
const MARGIN = 2;

function power18(value: number): number {
    const squared = value * value;
    const fourth = squared * squared;
    const eighth = fourth * fourth;
    return eighth * eighth * squared;
}

/** The samples around one within a radius. */
function penOf(radius: number, width: number): Int32Array {
    // Steps within a flat array, so they hold for one width only and must not be used closer to
    // the border than the radius. A radius of 3 gives 29 of them.
    const offsets: number[] = [];
    for (let y = -Math.floor(radius); y <= radius; y++) {
        for (let x = -Math.floor(radius); x <= radius; x++) {
            if (x * x + y * y <= radius * radius) offsets.push(x + y * width);
        }
    }
    return Int32Array.from(offsets);
}

/** The memory of one drawing; all of them use the same, since it is large. */
export class Canvas {
    /**
     * Both count samples, not pixels.
     */
    private width = 0;
    private height = 0;
    private samples = 3;
    /** Samples a unit. */
    private zoom = 1;
    /** Depth of each sample, the triangle seen there, and the place in it. */
    private depth = new Float32Array(0);
    /**
     * -1 where nothing was hit. `second` and `third` hold the shares of those corners there; the
     * first has what is left to 1.
     */
    private seen = new Int32Array(0);
    private second = new Float32Array(0);
    private third = new Float32Array(0);
    /** Red, green, blue and alpha of each sample. */
    private colour = new Float32Array(0);
    /** The model in the viewer's space. */
    private screen = new Float32Array(0);
    private facing = new Float32Array(0);

    draw(model: Model, view: View, camera: Camera, room: Bounds): Picture {
        const { samples = 3, outline = 1, innerLines = 0.55, corners = 1, hiderLead = 0 } = view;
        // The place of the model's origin in the picture, in whole pixels. With `room.left` at
        // -40.3 it is 43; with `room.right` at 30.2 the picture becomes 43 + 33 = 76 wide.
        const x = Math.ceil(MARGIN - room.left);
        const y = Math.ceil(MARGIN - room.top);
        const [width, height] = [x + Math.ceil(room.right + MARGIN), y + Math.ceil(room.bottom + MARGIN)];
        this.samples = samples;
        this.zoom = camera.scale * samples;
        this.resize(width * samples, height * samples);
        this.project(model, camera, x * samples, y * samples, hiderLead * this.zoom);
        this.rasterise(model);
        this.shade(model, corners);
        if (outline || innerLines) this.outline(model, outline, innerLines);
        return this.reduce(width, height, x, y);
    }

    private resize(width: number, height: number): void {
        this.width = width;
        this.height = height;
        const size = width * height;
        // The arrays only grow, and the length of `seen` stands for them all. After a smaller
        // drawing the rest holds old values, which is why later steps go by `width` and `height`
        // and not by the length.
        if (size > this.seen.length) {
            this.depth = new Float32Array(size);
            this.seen = new Int32Array(size);
            this.second = new Float32Array(size);
            this.third = new Float32Array(size);
            this.colour = new Float32Array(size * 4);
        }
        // `second` and `third` need no clearing: they are read only where `seen` has a triangle,
        // and are written together with it.
        this.depth.fill(FAR, 0, size);
        this.seen.fill(-1, 0, size);
        this.colour.fill(0, 0, size * 4);
    }

    private project(model: Model, camera: Camera, originX: number, originY: number, lead: number): void {
        const { points, normals, vertexCount } = model;
        const { cosYaw, sinYaw, cosPitch, sinPitch } = camera;
        const { zoom } = this;
        if (vertexCount * 3 > this.screen.length) {
            this.screen = new Float32Array(points.length);
            this.facing = new Float32Array(points.length);
        }
        const { screen, facing } = this;
        for (let k = 0; k < vertexCount * 3; k += 3) {
            const [x, y, z] = [points[k] ?? 0, points[k + 1] ?? 0, points[k + 2] ?? 0];
            // Yaw turns x and z first, then pitch tilts y against the result. All three numbers
            // end up in samples, depth too, so depth differences are divided by `zoom` to get
            // units. On the screen y runs down.
            const near = z * cosYaw - x * sinYaw;
            screen[k] = originX + (x * cosYaw + z * sinYaw) * zoom;
            screen[k + 1] = originY - (y * cosPitch - near * sinPitch) * zoom;
            screen[k + 2] = (near * cosPitch + y * sinPitch) * zoom;
            const [nx, ny, nz] = [normals[k] ?? 0, normals[k + 1] ?? 0, normals[k + 2] ?? 0];
            // The same turn for the normals, but without zoom and with y still upwards, the space
            // in which `SUN` and the other lights are given.
            const turned = nz * cosYaw - nx * sinYaw;
            facing[k] = nx * cosYaw + nz * sinYaw;
            facing[k + 1] = ny * cosPitch - turned * sinPitch;
            facing[k + 2] = turned * cosPitch + ny * sinPitch;
        }
        if (lead) this.bringForward(model, lead);
    }

    private bringForward(model: Model, lead: number): void {
        // Triangles share vertices, and one that is met twice must still move only once.
        const moved = new Uint8Array(model.vertexCount);
        for (let t = 0; t < model.triangleCount; t++) {
            // Coats that hide are never coloured: they only fill the depth and so cut away what
            // lies behind them. The lead makes them win against surfaces at about the same depth.
            if (!model.coats[model.coatOf[t] ?? 0]?.hides) continue;
            for (const vertex of model.corners.subarray(t * 3, t * 3 + 3)) {
                if (!moved[vertex]) this.screen[vertex * 3 + 2] = (this.screen[vertex * 3 + 2] ?? 0) + lead;
                moved[vertex] = 1;
            }
        }
    }

    private rasterise(model: Model): void {
        const { width, height, screen, depth, seen, second, third } = this;
        const { corners, triangleCount } = model;
        for (let t = 0; t < triangleCount; t++) {
            const i = (corners[t * 3] ?? 0) * 3;
            const j = (corners[t * 3 + 1] ?? 0) * 3;
            const k = (corners[t * 3 + 2] ?? 0) * 3;
            const ax = screen[i] ?? 0;
            const ay = screen[i + 1] ?? 0;
            const abx = (screen[j] ?? 0) - ax;
            const aby = (screen[j + 1] ?? 0) - ay;
            const acx = (screen[k] ?? 0) - ax;
            const acy = (screen[k + 1] ?? 0) - ay;
            const area = abx * acy - aby * acx;
            // Drops triangles seen from their side, which would divide by almost zero. Both signs
            // of the area pass, so back faces are drawn as well.
            if (area < 1e-4 && area > -1e-4) continue;
            // Samples are measured at their centres, hence the 0.5. A triangle from 10.2 to 12.4
            // covers columns 10 and 11, with centres at 10.5 and 11.5.
            const left = Math.max(0, Math.ceil(ax + Math.min(0, abx, acx) - 0.5));
            const right = Math.min(width - 1, Math.floor(ax + Math.max(0, abx, acx) - 0.5));
            const top = Math.max(0, Math.ceil(ay + Math.min(0, aby, acy) - 0.5));
            const bottom = Math.min(height - 1, Math.floor(ay + Math.max(0, aby, acy) - 0.5));
            const az = screen[i + 2] ?? 0;
            const abz = (screen[j + 2] ?? 0) - az;
            const acz = (screen[k + 2] ?? 0) - az;
            // how the shares of the second and third corner change with each sample to the right and down
            const [bRight, bDown, cRight, cDown] = [acy / area, -acx / area, -aby / area, abx / area];
            for (let y = top; y <= bottom; y++) {
                let b = (left + 0.5 - ax) * bRight + (y + 0.5 - ay) * bDown;
                let c = (left + 0.5 - ax) * cRight + (y + 0.5 - ay) * cDown;
                for (let at = y * width + left, end = y * width + right; at <= end; at++) {
                    // The small tolerance closes the gaps that rounding would leave along the edge
                    // of two neighbours.
                    if (b >= -1e-5 && c >= -1e-5 && b + c <= 1.00001) {
                        const z = az + b * abz + c * acz;
                        // At equal depth the triangle that came first stays.
                        if (z > (depth[at] ?? 0)) {
                            depth[at] = z;
                            seen[at] = t;
                            second[at] = b;
                            third[at] = c;
                        }
                    }
                    b += bRight;
                    c += cRight;
                }
            }
        }
    }

    private shade(model: Model, cornerShade: number): void {
        const { width, height, zoom, depth, seen, second, third, facing, colour } = this;
        const { corners, coatOf, solidOf, coats, places } = model;
        const size = width * height;
        const perSample = 1 / zoom;
        const [sunX, sunY, sunZ] = SUN;
        const [glintX, glintY, glintZ] = GLINT;
        const [backX, backY, backZ] = BACKLIGHT;
        const [rimR, rimG, rimB] = RIM;
        const hides = Uint8Array.from(coats, coat => (coat.hides ? 1 : 0));
        const materials = coats.map(coat => coat.material);
        // Eight places around a sample, in turn 4.1 and 2 units away, turned by 0.3 so that they
        // don't line up with the rows.
        const around = Int32Array.from({ length: 8 }, (_, i) => {
            const angle = (i * Math.PI) / 4 + 0.3;
            const reach = (i & 1 ? 2 : 4.1) * zoom;
            return Math.round(Math.cos(angle) * reach) + Math.round(Math.sin(angle) * reach) * width;
        });
        // Where a ray to the sun passes on the screen; up means fewer rows, hence the minus.
        // `sunDepth` is how much nearer the ray has come by then, so only what stands in front of
        // the ray shades the sample.
        const sunwards = Int32Array.from(
            SHADOW_STEPS,
            step => Math.round(SUN[0] * step * zoom) - Math.round(SUN[1] * step * zoom) * width,
        );
        const sunDepth = Float64Array.from(SHADOW_STEPS, step => SUN[2] * step * zoom);
        const first = materials[0];
        if (!first) return;
        // One object for all samples, to spare the memory; it has to be reset before each pattern,
        // since patterns write into it.
        const paint: Paint = { material: first, light: 0 };
        let [hidden, shadow, shadedAt, shadedSolid] = [0, 0, -2, -1];
        for (let at = 0; at < size; at++) {
            const t = seen[at] ?? -1;
            if (t < 0) continue;
            const coat = coatOf[t] ?? 0;
            const base = materials[coat];
            if (hides[coat] || !base) continue;
            const i = (corners[t * 3] ?? 0) * 3;
            const j = (corners[t * 3 + 1] ?? 0) * 3;
            const k = (corners[t * 3 + 2] ?? 0) * 3;
            const b = second[at] ?? 0;
            const c = third[at] ?? 0;
            const a = 1 - b - c;
            let nx = (facing[i] ?? 0) * a + (facing[j] ?? 0) * b + (facing[k] ?? 0) * c;
            let ny = (facing[i + 1] ?? 0) * a + (facing[j + 1] ?? 0) * b + (facing[k + 1] ?? 0) * c;
            let nz = (facing[i + 2] ?? 0) * a + (facing[j + 2] ?? 0) * b + (facing[k + 2] ?? 0) * c;
            // The negative length flips normals that point away, so the inside of an open surface
            // is lit like its outside. The 1 prevents a division by zero.
            const size1 = (Math.sqrt(nx * nx + ny * ny + nz * nz) || 1) * (nz < 0 ? -1 : 1); // towards the viewer
            nx /= size1;
            ny /= size1;
            nz /= size1;

            paint.material = base;
            paint.light = 0;
            if (base.pattern) {
                base.pattern(
                    (places[i] ?? 0) * a + (places[j] ?? 0) * b + (places[k] ?? 0) * c,
                    (places[i + 1] ?? 0) * a + (places[j + 1] ?? 0) * b + (places[k + 1] ?? 0) * c,
                    (places[i + 2] ?? 0) * a + (places[j + 2] ?? 0) * b + (places[k + 2] ?? 0) * c,
                    paint,
                );
            }
            const { material } = paint;

            const z = depth[at] ?? 0;
            // every second sample takes the shade of the one before it
            const solid = solidOf[t] ?? 0;
            // Of samples 10, 11 and 12 in one solid, 10 looks around, 11 reuses its `hidden` and
            // `shadow`, and the -2 makes 12 look again.
            if (at === shadedAt + 1 && solid === shadedSolid) shadedAt = -2;
            else if (!material.glow) {
                hidden = shadow = 0;
                shadedAt = at;
                shadedSolid = solid;
                for (let s = 0; s < 8; s++) {
                    const other = at + (around[s] ?? 0);
                    if (other < 0 || other >= size) continue;
                    // Counts what stands 0.6 to 24 units in front, with full weight from 3 on: 1.5
                    // units count as a half. Still nearer things are taken to be apart from this
                    // place and don't darken it.
                    const nearer = ((depth[other] ?? 0) - z) * perSample;
                    if (nearer > 0.6 && nearer < 24) hidden += nearer > 3 ? 1 : nearer / 3;
                }
                for (let s = 0; s < 4; s++) {
                    const other = at + (sunwards[s] ?? 0);
                    if (other < 0 || other >= size) continue;
                    const nearer = ((depth[other] ?? 0) - z - (sunDepth[s] ?? 0)) * perSample;
                    if (nearer > 0.7 && nearer < 16) shadow += 0.34;
                }
            }

            let light = material.lift + paint.light;
            if (material.glow) light = 0.55 + nz * 0.45 + paint.light;
            else {
                const sun = nx * sunX + ny * sunY + nz * sunZ;
                // Taken from the base and not from the painted material, so a pattern changes
                // colour and gloss but not how round the surface looks. With relief 1 the sun
                // moves the light between 0.21 and 0.83, with 0 only between 0.43 and 0.74.
                const { relief } = base;
                // One step in shadow takes 0.09, three reach the limit of 0.26. Sides turned from
                // the sun are dark already and get less than a third of it.
                const shade = hidden * 0.045 * cornerShade + Math.min(0.26, shadow * 0.26) * (sun > 0 ? 1 : 0.3);
                light += 0.37 + 0.46 * Math.max(-0.35, sun) * (0.5 + 0.5 * relief) + (1 - relief) * 0.14;
                light += 0.14 * ny + 0.08 * nz - shade * relief;
                if (material.gloss) {
                    const glint = Math.max(0, nx * glintX + ny * glintY + nz * glintZ);
                    const bands = Math.sin((ny * 2.2 + nx * 1.1) * 3.1) * 0.1;
                    light += material.gloss * (0.75 * power18(glint) + bands);
                }
            }

            // between even light and flat steps, like laid-in brush tones
            const level = Math.max(0, Math.min(0.999, light)) * 5;
            const whole = Math.floor(level);
            const rest = level - whole;
            // The middle 45 percent of each step blends, the rest is nearly flat: level 2.2
            // becomes 2.06, 2.5 stays, 2.8 becomes 2.94.
            const step = rest < 0.275 ? 0 : rest > 0.725 ? 1 : (rest - 0.275) / 0.45;
            const tone = whole + step * 0.72 + rest * 0.28;
            // Six tones of three numbers lie in a row. At most 4 here, so that the next tone
            // exists.
            const low = Math.min(4, Math.floor(tone));
            const high = Math.min(1, tone - low);
            const { tones } = material;
            const back = nx * backX + ny * backY + nz * backZ - 0.42;
            // Strongest where the surface turns away from the viewer, and weaker in shadow. The
            // sum may pass 255; the clamped array in `reduce` cuts it off.
            const rim = back > 0 && !material.glow ? back * 1.5 * material.rim * (1 - nz) * (shadow ? 0.4 : 1) : 0;
            const from = low * 3;
            const r = (tones[from] ?? 0) * (1 - high) + (tones[from + 3] ?? 0) * high;
            const g = (tones[from + 1] ?? 0) * (1 - high) + (tones[from + 4] ?? 0) * high;
            const blue = (tones[from + 2] ?? 0) * (1 - high) + (tones[from + 5] ?? 0) * high;
            const to = at * 4;
            colour[to] = r + (rimR - r * 0.3) * rim;
            colour[to + 1] = g + (rimG - g * 0.3) * rim;
            colour[to + 2] = blue + (rimB - blue * 0.3) * rim;
            colour[to + 3] = material.alpha;
        }
    }

    /** Ink: a line around the model, and thin ones where one solid stands before another. */
    private outline(model: Model, outer: number, inner: number): void {
        const { width, height, zoom, samples, depth, seen, colour } = this;
        const { coats, coatOf, solidOf } = model;
        const hides = Uint8Array.from(coats, coat => (coat.hides ? 1 : 0));
        const bare = Uint8Array.from(coats, coat => (coat.hides || coat.material.bare ? 1 : 0));
        const [inkR, inkG, inkB] = INK;
        const pen = penOf(samples, width);
        const beside = Int32Array.of(1, -1, width, -width);
        // Leaves out a border as wide as the pen, so its steps can't leave the array or run into
        // the next row. The margin keeps the model clear of it.
        for (let y = samples; y < height - samples; y++) {
            for (let at = y * width + samples, end = (y + 1) * width - samples; at < end; at++) {
                const t = seen[at] ?? -1;
                const coat = coatOf[t] ?? 0;
                if (t < 0 || hides[coat]) continue;
                const z = depth[at] ?? 0;
                let dark = 0;
                let onEdge = false;
                for (let i = 0; i < 4; i++) {
                    const next = at + (beside[i] ?? 0);
                    const other = seen[next] ?? -1;
                    if (other < 0 || hides[coatOf[other] ?? 0]) onEdge = true;
                    else if (solidOf[other] !== solidOf[t] && !bare[coatOf[other] ?? 0]) {
                        // Only the sample further back is darkened, so the line lies on the solid
                        // behind. A step of 1.3 units gives half of `inner`; below 1.1 there is no
                        // line.
                        const nearer = ((depth[next] ?? 0) - z) / zoom;
                        if (nearer > 1.1) dark = Math.max(dark, inner * Math.min(1, nearer / 2.6));
                    }
                }
                const to = at * 4;
                if (dark) {
                    colour[to] = inkR * dark + (colour[to] ?? 0) * (1 - dark);
                    colour[to + 1] = inkG * dark + (colour[to + 1] ?? 0) * (1 - dark);
                    colour[to + 2] = inkB * dark + (colour[to + 2] ?? 0) * (1 - dark);
                }
                if (!onEdge || bare[coat] || !outer) continue;
                for (const offset of pen) {
                    const other = seen[at + offset] ?? -1;
                    // Ink goes onto empty samples and onto hiding coats further back, never onto
                    // the visible model. `seen` stays as it is, so the line can't grow from
                    // itself.
                    if (other >= 0 && (!hides[coatOf[other] ?? 0] || (depth[at + offset] ?? 0) >= z)) continue;
                    const outside = (at + offset) * 4;
                    colour[outside] = inkR;
                    colour[outside + 1] = inkG;
                    colour[outside + 2] = inkB;
                    colour[outside + 3] = outer;
                }
            }
        }
    }

    /** The mean of the samples of each pixel, cut to what is on the picture. */
    private reduce(width: number, height: number, x: number, y: number): Picture {
        const { samples, colour } = this;
        const pixels = new Uint8ClampedArray(width * height * 4);
        let [left, top, right, bottom] = [width, height, -1, -1];
        for (let row = 0; row < height; row++) {
            for (let column = 0; column < width; column++) {
                let [r, g, b, alpha] = [0, 0, 0, 0];
                for (let j = 0; j < samples; j++) {
                    // `this.width` counts samples, the parameter `width` pixels.
                    let at = ((row * samples + j) * this.width + column * samples) * 4;
                    for (let i = 0; i < samples; i++, at += 4) {
                        const a = colour[at + 3] ?? 0;
                        if (!a) continue;
                        // Weighted by alpha, or empty samples would blacken the edge. With one
                        // full sample of 200 among four, the pixel keeps 200 and gets a quarter of
                        // the opacity.
                        r += (colour[at] ?? 0) * a;
                        g += (colour[at + 1] ?? 0) * a;
                        b += (colour[at + 2] ?? 0) * a;
                        alpha += a;
                    }
                }
                if (!alpha) continue;
                const to = (row * width + column) * 4;
                pixels[to] = r / alpha;
                pixels[to + 1] = g / alpha;
                pixels[to + 2] = b / alpha;
                pixels[to + 3] = (alpha / samples ** 2) * 255;
                if (column < left) left = column;
                if (column > right) right = column;
                if (row < top) top = row;
                bottom = row;
            }
        }
        // Nothing was visible: one clear pixel, so that no picture has a width or height of zero.
        if (right < 0) return { pixels: new Uint8ClampedArray(4), width: 1, height: 1, x: 0, y: 0 };
        const cut = new Uint8ClampedArray((right - left + 1) * (bottom - top + 1) * 4);
        for (let row = top; row <= bottom; row++) {
            const from = (row * width + left) * 4;
            cut.set(pixels.subarray(from, from + (right - left + 1) * 4), (row - top) * (right - left + 1) * 4);
        }
        // The origin is moved along with the cut: 43 becomes 38 when five empty columns go. It may
        // lie outside the picture.
        return { pixels: cut, width: right - left + 1, height: bottom - top + 1, x: x - left, y: y - top };
    }
}
