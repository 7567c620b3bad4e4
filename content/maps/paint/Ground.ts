import type { Cover, Land } from '../plan';
import { Mask } from './Mask';
import { clamp, mix, noise, soften, TILE } from './noise';
import { TERRAIN_MARGIN, Terrain } from './Terrain';
import { type Texture, type TextureName, textureOf } from './textures';

interface CoverStyle {
    texture: TextureName;
    /** Softness of the edge in pixels. */
    blur: number;
    /** How far the edge strays. */
    torn: number;
    /** How far grass blades reach over the edge. */
    grown: number;
    /** Width and height of its stones: they lie whole or not at all. */
    stone?: readonly [width: number, height: number];
    /** Brightness along its edge. */
    rim: number;
}

const COVERS: Record<Cover, CoverStyle> = {
    meadow: { texture: 'meadow', blur: 90, torn: 0.9, grown: 0.6, rim: 1 },
    litter: { texture: 'litter', blur: 60, torn: 0.9, grown: 0.6, rim: 1 },
    earth: { texture: 'earth', blur: 28, torn: 0.46, grown: 0.25, rim: 0.74 },
    crops: { texture: 'crops', blur: 6, torn: 0.2, grown: 0.2, rim: 0.74 },
    bricks: { texture: 'bricks', blur: 16, torn: 0.3, grown: 0.1, stone: [32, 16], rim: 0.8 },
    slabs: { texture: 'slabs', blur: 10, torn: 0.3, grown: 0.1, stone: [64, TILE / 12], rim: 0.8 },
};

interface CoverLayer extends CoverStyle {
    mask: Mask;
    colours: Texture;
}

/** What a pixel shows: a place on the ground, how high it lies and how it rises to the east and south. */
interface Seen {
    x: number;
    y: number;
    place: number;
    east: number;
    south: number;
    /** It lies on the far rim of a hill, against the lower ground behind. */
    isRim: boolean;
}

/** Width of a hill's lit rim in pixels. */
const RIM = 9;

/** Masonry in the shade turns violet, like the stone of buildings. */
const WALL_TINT = [0.98, 0.95, 1.08] as const;
const CLIFF_TINT = [1.06, 1, 0.92] as const;

/** The middle of the stone that a place lies on; every second course is moved by half a stone. */
function stoneAt(x: number, y: number, [width, height]: readonly [number, number]): [x: number, y: number] {
    const course = Math.floor(y / height);
    const shift = (course & 1) / 2;
    return [(Math.floor(x / width - shift) + 0.5 + shift) * width, (course + 0.5) * height];
}

/** A point of a repeating noise field. */
function at(field: Float32Array, x: number, y: number): number {
    return field[(Math.floor(y) & (TILE - 1)) * TILE + (Math.floor(x) & (TILE - 1))] ?? 0;
}

/** Light on a slope that rises by `east` and `south` a pixel; the sun stands in the south-west. */
function sunOn(east: number, south: number): number {
    const [x, z] = [east * 1.27, south * 0.78]; // pixels are shortened by the view from above
    return Math.max(0, (x * 0.5 + 0.62 - z * 0.6) / Math.hypot(x, 1, z));
}

/** Paints the ground of one map. */
export class Ground {
    private readonly terrain: Terrain;
    private readonly covers: CoverLayer[];
    private readonly shade: Mask;
    private readonly grass = textureOf('grass');
    private readonly cliff = textureOf('cliff');
    private readonly bricks = textureOf('bricks');
    private readonly slabs = textureOf('slabs');
    private readonly large: Float32Array;
    private readonly middle: Float32Array;
    private readonly fine: Float32Array;
    /** The pixel being painted. */
    private readonly colour = new Float64Array(3);

    constructor(land: Land) {
        const { columns, rows, seed } = land;
        const terrain = new Terrain(land);
        this.terrain = terrain;
        this.covers = (Object.keys(COVERS) as Cover[]).flatMap(name => {
            const shapes = land.covers[name];
            const style = COVERS[name];
            const mask = shapes && Mask.of(shapes, columns, rows, style.blur);
            return mask ? [{ ...style, mask, colours: textureOf(style.texture) }] : [];
        });
        this.shade = Mask.from(columns, rows, 14, (x, y) => {
            const ground = terrain.heightAt(x, y);
            for (let up = 6; up < 90; up += 7) {
                if (terrain.heightAt(x - up * 0.7, y - up * 0.24) > ground + up) return 1;
            }
            return 0;
        });
        [this.large, this.middle, this.fine] = [noise(4, 4, seed), noise(16, 4, seed + 1), noise(64, 2, seed + 2)];
    }

    /** The columns `from` to `to` of the picture, as RGBA. */
    paint(from: number, to: number): Uint8ClampedArray<ArrayBuffer> {
        const { terrain, colour } = this;
        const width = to - from;
        const pixels = new Uint8ClampedArray(width * terrain.height * 4);
        let west = terrain.heightsOf(from - 1);
        let here = terrain.heightsOf(from);
        for (let x = from; x < to; x++) {
            const east = terrain.heightsOf(x + 1);
            const places = terrain.look(here);
            let sinceShore = 0;
            for (let y = 0; y < terrain.height; y++) {
                const index = Math.round(places[y] ?? 0);
                const seen = {
                    x,
                    y,
                    place: (places[y] ?? 0) - TERRAIN_MARGIN,
                    east: ((east[index] ?? 0) - (west[index] ?? 0)) / 2,
                    south: ((here[index + 1] ?? 0) - (here[index - 1] ?? 0)) / 2,
                    isRim: (here[index] ?? 0) - (here[index - RIM] ?? 0) > 14,
                };
                const depth = seen.place < y ? terrain.depthAt(x, seen.place) : 0;
                sinceShore = depth > 0 ? sinceShore + 1 : 0;
                if (depth > 0) this.water(x, y, depth, sinceShore);
                else this.land(seen);
                const pixel = (y * width + x - from) * 4;
                pixels.set(colour, pixel);
                pixels[pixel + 3] = 255;
            }
            [west, here] = [here, east];
        }
        return pixels;
    }

    private water(x: number, y: number, depth: number, sinceShore: number): void {
        const { fine, middle, colour } = this;
        const deep = soften(0, 0.9, depth);
        const ripple = (at(middle, x * 0.55 + Math.sin(y * 0.05) * 9, y * 2.6 + 40) - 0.5) * 46;
        const glint = Math.max(0, at(fine, x * 0.3 + at(middle, x, y) * 30, y * 1.5) - 0.7) * 390;
        const bank = sinceShore < 24 ? mix(0.62, 1, sinceShore / 24) : 1; // the northern bank's reflection
        const foam = depth < 0.1 || sinceShore < 3 ? 60 * (1 - depth * 5) : 0;
        colour[0] = (mix(122, 36, deep) + ripple * 0.7 + glint) * bank + foam;
        colour[1] = (mix(172, 102, deep) + ripple + glint) * bank + foam;
        colour[2] = (mix(150, 130, deep) + ripple + glint * 0.9) * bank + foam;
    }

    private land(seen: Seen): void {
        const { x, y, place, east, south } = seen;
        const walled = place !== y && this.terrain.isWalled(x, place);
        const steep = Math.hypot(east, south) + (walled ? 0 : (at(this.fine, x, y) - 0.5) * 0.8);
        const bare = soften(0.9, 1.5, steep);
        if (bare < 1) this.soil(seen, walled && place > y);
        if (bare > 0) this.rock(seen, walled, bare);
    }

    /** Grass and all that covers it; the tops of walls are paved. */
    private soil({ x, y, place, east, south, isRim }: Seen, paved: boolean): void {
        const { colour, grass } = this;
        const texel = ((y & (TILE - 1)) * TILE + (x & (TILE - 1))) * 4;
        const big = at(this.large, x * 0.33 + 90, y * 0.45);
        this.blend(paved ? this.slabs : grass, texel, 0.84 + big * 0.34, 1);
        if (!paved) {
            const blade = ((grass[texel + 1] ?? 0) - 120) / 180;
            const small = (at(this.fine, x, y) - 0.5) * 0.16;
            for (const cover of this.covers) {
                const [cx, cy] = cover.stone ? stoneAt(x, place, cover.stone) : [x, place];
                const share = cover.mask.at(cx, cy);
                if (share < 0.03) continue;
                const torn = (at(this.middle, cx * 0.8, cy * 0.9) - 0.5) * cover.torn + small;
                const edge = share + torn - blade * cover.grown;
                const rim = mix(cover.rim, 1, soften(0.48, 0.62, edge));
                this.blend(cover.colours, texel, (0.9 + big * 0.18) * rim, soften(0.42, 0.5, edge));
            }
        }
        const sun = clamp(0.6 + 0.64 * sunOn(east, south), 0.6, 1.06);
        const lit = sun * (1 + (place - y) / 1000) * (isRim ? 1.2 : 1);
        const tone = (1 - 0.46 * this.shade.at(x, place)) * lit;
        colour[0] = (colour[0] ?? 0) * tone;
        colour[1] = (colour[1] ?? 0) * tone;
        colour[2] = (colour[2] ?? 0) * tone * mix(1.1, 1, tone); // shade is a little blue
    }

    private rock({ x, y, place, east, south }: Seen, walled: boolean, share: number): void {
        const texel = ((y & (TILE - 1)) * TILE + (x & (TILE - 1))) * 4;
        const sun = sunOn(east, south);
        if (walled) {
            this.blend(this.bricks, texel, 0.33 + sun * 0.66, share, WALL_TINT);
            return;
        }
        const height = place - y;
        const crack = at(this.middle, (x + at(this.middle, x, height * 1.2) * 26) * 0.9, height * 0.8 + 7);
        this.blend(this.cliff, texel, (0.4 + sun * 0.84) * (0.62 + crack * 0.62), share, CLIFF_TINT);
    }

    private blend(texture: Texture, texel: number, tone: number, share: number, tint?: readonly number[]): void {
        if (!share) return;
        const { colour } = this;
        for (let channel = 0; channel < 3; channel++) {
            const value = (texture[texel + channel] ?? 0) * tone * (tint?.[channel] ?? 1);
            colour[channel] = mix(colour[channel] ?? 0, value, share);
        }
    }
}
