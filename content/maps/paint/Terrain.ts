import type { Land, Ramp } from '../plan';
import { CELL_HEIGHT, CELL_WIDTH, Mask } from './Mask';
import { clamp, mix, noise, soften, TILE } from './noise';

/** Ground beyond the upper edge that is looked at too: sunken ground there shows its far bank. */
const MARGIN = 32;

interface Layer {
    mask: Mask;
    height: number;
    walled: boolean;
}

interface Slope extends Ramp {
    mask: Mask;
}

/**
 * The heights of a map. A place (x, y) of height h is drawn at (x, y - h): hills hide what lies behind them and show
 * their southern sides, rivers show their northern banks.
 */
export class Terrain {
    readonly width: number;
    readonly height: number;
    private readonly layers: Layer[];
    private readonly slopes: Slope[];
    private readonly highest: number;
    private readonly rough = noise(16, 4, 22);
    private readonly ragged = noise(64, 2, 23);

    constructor({ columns, rows, reliefs, ramps }: Land) {
        this.width = columns * CELL_WIDTH;
        this.height = rows * CELL_HEIGHT;
        this.layers = reliefs.map(({ shapes, height, walled = false }) => ({
            mask: Mask.of(shapes, columns, rows, walled ? 3 : height > 0 ? 20 : 26),
            height,
            walled,
        }));
        this.slopes = ramps.map(ramp => {
            const shape = { line: [ramp.foot, ramp.head], width: ramp.width };
            return { ...ramp, mask: Mask.of([shape], columns, rows, 10) };
        });
        this.highest = reliefs.reduce((sum, { height }) => sum + Math.max(0, height), 0);
    }

    /** How high the ground lies at a place. */
    heightAt(x: number, y: number): number {
        let height = 0;
        for (const layer of this.layers) {
            const cover = layer.mask.at(x, y);
            if (cover > 0.02) height += layer.height * this.profile(layer, cover, x, y);
        }
        for (const { mask, foot, head, height: top, step } of this.slopes) {
            const cover = soften(0.3, 0.7, mask.at(x, y));
            if (!cover) continue;
            const [dx, dy] = [(head[0] - foot[0]) * CELL_WIDTH, (head[1] - foot[1]) * CELL_HEIGHT];
            const along = (x - foot[0] * CELL_WIDTH) * dx + (y - foot[1] * CELL_HEIGHT) * dy;
            const part = along / (dx * dx + dy * dy);
            const up = step ? Math.ceil((clamp(part) * top) / step) * step : top * soften(0, 1, part);
            height = mix(height, Math.min(up, top), cover);
        }
        return height;
    }

    /** 0: no water here or at its very edge; 1: far from the shore. */
    depthAt(x: number, y: number): number {
        let depth = 0;
        for (const layer of this.layers) {
            if (layer.height > 0) continue;
            const cover = layer.mask.at(x, y);
            if (this.profile(layer, cover, x, y) === 1) depth = Math.max(depth, cover * 2 - 0.99);
        }
        return depth;
    }

    /** Whether no nearer hill hides a place. */
    isSeen(x: number, y: number): boolean {
        const height = this.heightAt(x, y);
        for (let nearer = 6; nearer < this.highest + height; nearer += 6) {
            if (this.heightAt(x, y + nearer) - nearer > height) return false;
        }
        return true;
    }

    /** Whether masonry stands near a place, not rock or earth. */
    isWalled(x: number, y: number): boolean {
        return (
            this.layers.some(({ walled, mask }) => walled && mask.at(x, y) > 0.02) ||
            this.slopes.some(({ step, mask }) => step && mask.at(x, y) > 0.02)
        );
    }

    /** The places of column `x` from north to south and their heights, beginning `MARGIN` above the map. */
    heightsOf(x: number): Float32Array {
        const length = MARGIN + this.height + this.highest;
        return Float32Array.from({ length }, (_, i) => this.heightAt(x, i - MARGIN));
    }

    /** What the pixels of a column show, given its heights: places on the ground, counted as `heights` are. */
    look(heights: Float32Array): Float32Array {
        const places = new Float32Array(this.height);
        let before = -MARGIN;
        heights.forEach((height, i) => {
            const seen = i - MARGIN - height;
            const last = Math.min(this.height - 1, Math.floor(seen));
            for (let y = Math.max(0, Math.floor(before) + 1); y <= last; y++) {
                places[y] = i - (seen - before > 1 ? (seen - y) / (seen - before) : 0);
            }
            before = seen;
        });
        return places;
    }

    /** How much of a layer's height a place has; natural edges are torn and have ledges, walls are straight. */
    private profile({ walled, height }: Layer, cover: number, x: number, y: number): number {
        if (walled) return soften(0.42, 0.58, cover);
        if (cover > 0.95 || cover < 0.02) return cover > 0.5 ? 1 : 0;
        const at = (Math.floor(y) & (TILE - 1)) * TILE + (Math.floor(x) & (TILE - 1));
        const rough = this.rough[at] ?? 0;
        const torn = (rough - 0.5) * 0.5 + ((this.ragged[at] ?? 0) - 0.5) * 0.18;
        const edge = clamp(cover * 1.12 - 0.06) + torn * 4 * cover * (1 - cover);
        if (height < 0) return soften(0.42, 0.52, edge);
        const ledge = clamp(rough * 1.6 - 0.3);
        return soften(0.3, 0.46, edge) * ledge + soften(0.5, 0.68, edge) * (1 - ledge);
    }
}

export { MARGIN as TERRAIN_MARGIN };
