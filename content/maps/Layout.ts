import { CELL_HEIGHT, CELL_WIDTH, Mask } from './paint/Mask';
import { pick, type Random, randomFrom } from './paint/noise';
import { TERRAIN_MARGIN, Terrain } from './paint/Terrain';
import type { Forest, MapPlan, Shape, Spot } from './plan';
import { type Look, silhouette } from './props/drawProp';
import { PROPS, type Prop, type PropName } from './props/props';

export const STANDABLE = 1;
export const SAFE = 2;

/** A thing with its foot on a pixel of the picture. */
interface Placed {
    look: Look;
    x: number;
    y: number;
}

/** Forests use three of each kind in three sizes, so that each is drawn once. */
const VARIANTS = 3;
const SIZES = [0.88, 1, 1.12] as const;
/** Pixels that one dot of an outline stands for. */
const GRAIN = 8;
/** Over so many pixels up and down, a walkable slope shows at least `FLAT` times as much ground, and no hidden gap. */
const REACH = 10;
const FLAT = 0.45;
const GAP = 1.9;
/** No step leads up or down so many pixels. */
const STEP = 20;

/** Equal for things that look alike. */
export const keyOf = (look: Look): string => Object.values(look).join();

/** Where everything of a map stands, and so where people can walk. */
export class Layout {
    readonly terrain: Terrain;
    readonly placed: Placed[] = [];
    private readonly roads: Mask;
    private readonly clearings: Mask;

    constructor(readonly plan: MapPlan) {
        const { columns, rows, covers } = plan;
        this.terrain = new Terrain(plan);
        const roads: readonly Shape[] = (['earth', 'crops', 'bricks', 'slabs'] as const).flatMap(
            name => covers[name] ?? [],
        );
        this.roads = Mask.of(roads, columns, rows, 28);
        this.clearings = Mask.of(plan.clearings, columns, rows, 8);
        for (const name of Object.keys(plan.props) as PropName[]) {
            plan.props[name]?.forEach(([x, y, size = 1], seed) => {
                this.place({ name, seed: seed % VARIANTS, size }, x * CELL_WIDTH, y * CELL_HEIGHT);
            });
        }
        const random = randomFrom(plan.seed);
        for (const forest of plan.forests) this.plant(forest, random);
        this.placed.sort((a, b) => a.y - b.y);
    }

    /** Whether grass grows at a place and nothing hides it. */
    isMeadow(x: number, y: number): boolean {
        const { terrain } = this;
        if (this.roads.at(x, y) > 0.3 || this.clearings.at(x, y) > 0.5) return false;
        const height = terrain.heightAt(x, y);
        if (height < 0 || terrain.isWalled(x, y)) return false;
        const isFlat = [-24, 24].every(
            by =>
                Math.abs(terrain.heightAt(x + by, y) - height) < 8 &&
                Math.abs(terrain.heightAt(x, y + by) - height) < 8,
        );
        return isFlat && terrain.isSeen(x, y);
    }

    /** One byte a cell, row by row. What cannot be reached from the map's start is closed. */
    cells(): Uint8Array {
        const { columns, rows, open, safe, start } = this.plan;
        const { blocked, levels } = this.survey();
        this.coverCells(blocked);
        for (const [left, top, width, height] of open) {
            for (let y = top; y < top + height; y++) {
                blocked.fill(0, y * columns + left, y * columns + left + width);
                levels.fill(0, y * columns + left, y * columns + left + width);
            }
        }
        closeLedges(reachable(blocked, levels, columns, start), blocked, levels, columns);
        const cells = reachable(blocked, levels, columns, start);
        for (const [left, top, width, height] of safe) {
            for (let i = 0; i < width * height; i++) {
                const at = (top + Math.floor(i / width)) * columns + left + (i % width);
                if (cells[at]) cells[at] = STANDABLE | SAFE;
            }
        }
        return cells.subarray(0, columns * rows);
    }

    private place(look: Look, x: number, y: number): void {
        this.placed.push({ look, x: Math.round(x), y: Math.round(y - Math.max(0, this.terrain.heightAt(x, y))) });
    }

    private plant({ round, count, kinds, gap = 58 }: Forest, random: Random): void {
        const [middleX, middleY, width, height] = round;
        for (let i = 0; i < count; i++) {
            const around = random() * Math.PI * 2;
            const far = Math.sqrt(random()) / 2;
            const x = (middleX + Math.cos(around) * far * width) * CELL_WIDTH;
            const y = (middleY + Math.sin(around) * far * height) * CELL_HEIGHT;
            const look = {
                name: pick(random, kinds),
                seed: Math.floor(random() * VARIANTS),
                size: pick(random, SIZES),
            };
            const isOverRoad = [70, 130].some(up => this.roads.at(x, y - up) > 0.3);
            if (isOverRoad || !this.isMeadow(x, y) || !this.terrain.isSeen(x, y + 14)) continue; // roots are seen too
            const foot = y - this.terrain.heightAt(x, y);
            if (this.placed.every(other => Math.hypot(other.x - x, (other.y - foot) * 1.6) >= gap))
                this.place(look, x, y);
        }
    }

    /** Blocks water, cliffs and their edges; also tells how high each cell lies. */
    private survey(): { blocked: Uint8Array; levels: Float32Array } {
        const { columns, rows } = this.plan;
        const { terrain } = this;
        const bad = new Uint8Array(columns * rows);
        const levels = new Float32Array(columns * rows);
        for (let column = 0; column < columns; column++) {
            for (const by of [-14, 0, 14]) {
                const x = (column + 0.5) * CELL_WIDTH + by;
                const places = terrain.look(terrain.heightsOf(x)).map(place => place - TERRAIN_MARGIN);
                for (let row = 0; row < rows; row++) {
                    const cell = row * columns + column;
                    const middle = (row + 0.5) * CELL_HEIGHT;
                    if (by === 0) levels[cell] = (places[middle] ?? 0) - middle;
                    for (const y of [middle - 8, middle, middle + 8]) {
                        const shown =
                            ((places[y + REACH] ?? y + REACH) - (places[y - REACH] ?? y - REACH)) / (2 * REACH);
                        const isWet = terrain.depthAt(x, places[y] ?? 0) > 0;
                        if (isWet || shown < FLAT || shown > GAP) bad[cell] = (bad[cell] ?? 0) + 1;
                    }
                }
            }
        }
        return { blocked: bad.map(count => (count >= 3 ? 1 : 0)), levels };
    }

    /** Blocks the cells on which feet would stand on what a thing covers. */
    private coverCells(blocked: Uint8Array): void {
        const { columns, rows } = this.plan;
        const dots = new Uint8Array(columns * rows);
        const cover = (x: number, y: number): void => {
            const [column, row] = [Math.floor(x / CELL_WIDTH), Math.floor(y / CELL_HEIGHT)];
            const [inX, inY] = [x - (column + 0.5) * CELL_WIDTH, y - (row + 0.5) * CELL_HEIGHT];
            if (column < 0 || column >= columns || Math.abs(inX) > 16 || Math.abs(inY) > 11) return;
            dots[row * columns + column] = (dots[row * columns + column] ?? 0) + 1;
        };
        const outlines = new Map<string, ReturnType<typeof silhouette>>();
        for (const { look, x, y } of this.placed) {
            const { body = 'solid' }: Prop = PROPS[look.name];
            if (body === 'slender') blocked[Math.floor(y / CELL_HEIGHT) * columns + Math.floor(x / CELL_WIDTH)] = 1;
            if (body !== 'solid') continue;
            const key = keyOf(look);
            const outline = outlines.get(key) ?? silhouette(look, GRAIN);
            outlines.set(key, outline);
            for (let i = 0; i < outline.width * outline.height; i++) {
                if ((outline.pixels[i * 4 + 3] ?? 0) < 128) continue;
                const [right, down] = [(i % outline.width) - outline.x, Math.floor(i / outline.width) - outline.y];
                cover(x + (right + 0.5) * GRAIN, y + (down + 0.5) * GRAIN);
            }
        }
        dots.forEach((count, cell) => {
            if (count >= 5) blocked[cell] = 1; // of twelve around a cell's middle
        });
    }
}

function neighbours(at: number, columns: number): number[] {
    const beside = [at - columns, at + columns];
    if (at % columns > 0) beside.push(at - 1);
    if (at % columns < columns - 1) beside.push(at + 1);
    return beside;
}

/** Opens every cell that steps along rows and columns lead to. */
function reachable(blocked: Uint8Array, levels: Float32Array, columns: number, [x, y]: Spot): Uint8Array {
    const cells = new Uint8Array(blocked.length);
    const next = [y * columns + x];
    for (let at = next.pop(); at !== undefined; at = next.pop()) {
        if (cells[at] || blocked[at] !== 0) continue;
        cells[at] = STANDABLE;
        const level = levels[at] ?? 0;
        next.push(...neighbours(at, columns).filter(beside => Math.abs((levels[beside] ?? 0) - level) < STEP));
    }
    return cells;
}

/** Blocks the lower one of two open cells between which nobody can step: walkers see only whether cells are open. */
function closeLedges(cells: Uint8Array, blocked: Uint8Array, levels: Float32Array, columns: number): void {
    cells.forEach((open, at) => {
        const above = (levels[at] ?? 0) + STEP;
        if (open && neighbours(at, columns).some(beside => cells[beside] && (levels[beside] ?? 0) >= above))
            blocked[at] = 1;
    });
}
