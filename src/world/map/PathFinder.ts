import { STEP_X, STEP_Y } from './DirectionUtil';
import { GATE, type WalkGrid } from './WalkGrid';

/** What a step costs: its length in pixels. */
const UPRIGHT = 32;
const SIDEWAYS = 48;
const SLANTING = 58;
const COST: readonly number[] = STEP_X.map((x, at) => (x && STEP_Y[at] ? SLANTING : x ? SIDEWAYS : UPRIGHT));
/** Straight ways are run, two cells at a time: a turn counts a little. */
const TURN = 6;
/** Gates lead to another map: ways go around them, unless that is very far. */
const THROUGH_GATE = 1500;
/** A power of two above the most by which one step can raise an estimate (2 x SLANTING + TURN + THROUGH_GATE). */
const BUCKETS = 2048;
const NONE = -1;
/** A destination with fewer free cells around it is shut in, by a crowd for example. */
const SMALL = 40;

/**
 * Finds ways over walking cells. Cells wait in buckets by their estimated cost, linked through arrays that are
 * made once for the largest map: a search allocates nothing but its answer.
 */
export class PathFinder {
    private cost = new Int32Array(0);
    private cameBy = new Int8Array(0);
    private next = new Int32Array(0);
    private previous = new Int32Array(0);
    private estimate = new Int32Array(0);
    /** The search that last reached, and that last settled, a cell. */
    private reached = new Uint32Array(0);
    private settled = new Uint32Array(0);
    private readonly first = new Int32Array(BUCKETS);
    private search = 0;

    /**
     * The cells of a way, destination first, start left out; empty when already there, `null` without a way.
     * `beside`: the way ends next to the destination, on which somebody may stand. Ways of more than `most` cells are not
     * looked for.
     */
    find(
        grid: WalkGrid,
        fromX: number,
        fromY: number,
        toX: number,
        toY: number,
        beside = false,
        most = Number.POSITIVE_INFINITY,
    ): [x: number, y: number][] | null {
        const [start, goal] = [grid.indexOf(fromX, fromY), grid.indexOf(toX, toY)];
        if (start < 0 || goal < 0) return null;
        const reach = beside ? 1 : 0;
        if (Math.abs(toX - fromX) <= reach && Math.abs(toY - fromY) <= reach) return [];
        if (!(beside || grid.isFree(toX, toY)) || !mayLead(grid, start, toX, toY, reach)) return null;
        if (this.isShutIn(grid, goal, start)) return null; // else the whole map would be searched in vain
        const end = this.explore(grid, start, toX, toY, reach, most * (SLANTING + TURN));
        const way = end === NONE ? null : this.trace(grid, start, end);
        if (!way && most === Number.POSITIVE_INFINITY) grid.enclose(this.explored(grid.cells.length));
        return way && way.length <= most ? way : null;
    }

    /** 1: cells that the last search has reached. */
    private explored(size: number): Uint8Array {
        const cells = new Uint8Array(size);
        for (let cell = 0; cell < size; cell++) if (this.settled[cell] === this.search) cells[cell] = 1;
        return cells;
    }

    /** Walks back from the goal over a few free cells. */
    private isShutIn(grid: WalkGrid, goal: number, start: number): boolean {
        this.begin(grid.cells.length);
        const { next: found, reached, search } = this;
        found[0] = goal;
        reached[goal] = search;
        let count = 1;
        for (let at = 0; at < count; at++) {
            const cell = found[at] ?? 0;
            const x = cell % grid.columns;
            const y = (cell - x) / grid.columns;
            for (let direction = 0; direction < 8; direction++) {
                const other = grid.indexOf(x + (STEP_X[direction] ?? 0), y + (STEP_Y[direction] ?? 0));
                if (other === start || count > SMALL) return false;
                if (other < 0 || reached[other] === search || !((grid.cells[other] ?? 0) & 1) || grid.isTaken(other))
                    continue;
                reached[other] = search;
                found[count++] = other;
            }
        }
        return true;
    }

    /** The cell where the way ends, or `NONE`. Ways that cost more than `dearest` are not looked for. */
    private explore(grid: WalkGrid, start: number, toX: number, toY: number, reach: number, dearest: number): number {
        this.begin(grid.cells.length);
        const { cost, cameBy, reached, settled, first, search } = this;
        const { columns, rows, cells } = grid;
        const startX = start % columns;
        const goal = toY * columns + toX;
        let bucket = remaining(startX, (start - startX) / columns, toX, toY, reach);
        let covering = NONE;
        this.open(start, 0, NONE, bucket);
        for (let empty = 0; empty < BUCKETS && bucket <= dearest; ) {
            const cell = first[bucket % BUCKETS] ?? NONE;
            if (cell === NONE) {
                bucket++;
                empty++;
                continue;
            }
            empty = 0;
            this.remove(cell);
            settled[cell] = search;
            const x = cell % columns;
            const y = (cell - x) / columns;
            if (Math.abs(toX - x) <= reach && Math.abs(toY - y) <= reach) {
                if (!reach || x !== toX || y < toY) return cell;
                if (covering === NONE) covering = cell; // whoever stands right below somebody hides him
            }
            const facing = cameBy[cell] ?? NONE;
            for (let direction = 0; direction < 8; direction++) {
                const dx = STEP_X[direction] ?? 0;
                const dy = STEP_Y[direction] ?? 0;
                if (x + dx < 0 || y + dy < 0 || x + dx >= columns || y + dy >= rows) continue;
                const next = cell + dy * columns + dx;
                if (settled[next] === search || !((cells[next] ?? 0) & 1) || grid.isTaken(next)) continue;
                if (dx && dy && !((cells[cell + dx] ?? 0) & (cells[cell + dy * columns] ?? 0) & 1)) continue;
                const turned = facing === NONE || facing === direction ? 0 : TURN;
                const gate = (cells[next] ?? 0) & GATE && next !== goal ? THROUGH_GATE : 0;
                const sum = (cost[cell] ?? 0) + (COST[direction] ?? 0) + turned + gate;
                if (reached[next] === search) {
                    if (sum >= (cost[next] ?? 0)) continue;
                    this.remove(next);
                }
                this.open(next, sum, direction, sum + remaining(x + dx, y + dy, toX, toY, reach));
            }
        }
        return covering;
    }

    private open(cell: number, cost: number, cameBy: number, estimate: number): void {
        const bucket = estimate % BUCKETS;
        const follower = this.first[bucket] ?? NONE;
        this.cost[cell] = cost;
        this.cameBy[cell] = cameBy;
        this.estimate[cell] = estimate;
        this.reached[cell] = this.search;
        this.next[cell] = follower;
        this.previous[cell] = NONE;
        if (follower !== NONE) this.previous[follower] = cell;
        this.first[bucket] = cell;
    }

    private remove(cell: number): void {
        const [next, previous] = [this.next[cell] ?? NONE, this.previous[cell] ?? NONE];
        if (previous === NONE) this.first[(this.estimate[cell] ?? 0) % BUCKETS] = next;
        else this.next[previous] = next;
        if (next !== NONE) this.previous[next] = previous;
    }

    private begin(size: number): void {
        if (size > this.cost.length) {
            this.cost = new Int32Array(size);
            this.cameBy = new Int8Array(size);
            this.next = new Int32Array(size);
            this.previous = new Int32Array(size);
            this.estimate = new Int32Array(size);
            this.reached = new Uint32Array(size);
            this.settled = new Uint32Array(size);
            this.search = 0;
        }
        this.search++;
        this.first.fill(NONE);
    }

    private trace(grid: WalkGrid, start: number, end: number): [x: number, y: number][] {
        const path: [x: number, y: number][] = [];
        for (let cell = end; cell !== start; ) {
            const x = cell % grid.columns;
            path.push([x, (cell - x) / grid.columns]);
            const direction = this.cameBy[cell] ?? 0;
            cell -= (STEP_Y[direction] ?? 0) * grid.columns + (STEP_X[direction] ?? 0);
        }
        return path;
    }
}

/** The least that is left to go. */
function remaining(x: number, y: number, toX: number, toY: number, reach: number): number {
    const across = Math.max(0, Math.abs(toX - x) - reach);
    const down = Math.max(0, Math.abs(toY - y) - reach);
    return across > down ? down * SLANTING + (across - down) * SIDEWAYS : across * SLANTING + (down - across) * UPRIGHT;
}

/** Whether a way may lead to the cell, or to one beside it. */
function mayLead(grid: WalkGrid, start: number, toX: number, toY: number, reach: number): boolean {
    for (let x = toX - reach; x <= toX + reach; x++) {
        for (let y = toY - reach; y <= toY + reach; y++) if (grid.mayLead(start, grid.indexOf(x, y))) return true;
    }
    return false;
}
