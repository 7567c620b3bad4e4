import { STEP_X, STEP_Y } from './DirectionUtil';

const STANDABLE = 1;
const SAFE = 2;
/** It leads to another map. */
export const GATE = 4;

/** The walking cells of one map, and which of them somebody stands on. */
export class WalkGrid {
    /** Cells that can reach each other have the same number; 0: not standable. */
    readonly regions: Uint16Array;
    /** How many stand on a cell and block it. */
    private readonly standing: Uint8Array;
    /** 1: cells that lead to no others, since somebody bars each way out. `null`: none are known. */
    private enclosure: Uint8Array | null = null;

    /** `cells`: one byte a cell, row by row, bit 0 standable, bit 1 safe, bit 2 a gate. */
    constructor(
        readonly columns: number,
        readonly rows: number,
        readonly cells: Uint8Array,
        regions?: Uint16Array,
    ) {
        this.standing = new Uint8Array(cells.length);
        this.regions = regions ?? findRegions(columns, cells);
    }

    /** The same ground with nobody on it. */
    emptied(): WalkGrid {
        return new WalkGrid(this.columns, this.rows, this.cells, this.regions);
    }

    /** The ground that a map's data describe. They may say more of a cell, but nothing of gates: those are noted on a copy. */
    static read(columns: number, rows: number, data: Uint8Array): WalkGrid {
        return new WalkGrid(
            columns,
            rows,
            data.map(cell => cell & (STANDABLE | SAFE)),
        );
    }

    /** Open ground without an end to walk on, for a map that has no walking data. */
    static open(columns: number, rows: number): WalkGrid {
        return new WalkGrid(columns, rows, new Uint8Array(columns * rows).fill(STANDABLE));
    }

    /** A cell's place in the arrays, -1 outside the map. */
    indexOf(x: number, y: number): number {
        return x >= 0 && y >= 0 && x < this.columns && y < this.rows ? y * this.columns + x : -1;
    }

    /** Whether the ground allows standing there, whoever stands there now. */
    isGround(x: number, y: number): boolean {
        return ((this.cells[this.indexOf(x, y)] ?? 0) & STANDABLE) !== 0;
    }

    isFree(x: number, y: number): boolean {
        return this.isGround(x, y) && this.standing[this.indexOf(x, y)] === 0;
    }

    isSafe(x: number, y: number): boolean {
        return ((this.cells[this.indexOf(x, y)] ?? 0) & SAFE) !== 0;
    }

    /** Whether a step in a direction leads to a free cell. */
    canStep(x: number, y: number, direction: number): boolean {
        return this.isFree(x + (STEP_X[direction] ?? 0), y + (STEP_Y[direction] ?? 0)) && this.leadsOn(x, y, direction);
    }

    /** Whether somebody blocks the cell at this place of the arrays. */
    isTaken(index: number): boolean {
        return this.standing[index] !== 0;
    }

    /** Whether one cell may lead to another at all: it saves searching the whole map in vain. */
    mayLead(from: number, to: number): boolean {
        const region = this.regions[from];
        if (!region) return true; // put on forbidden ground, one may still find a way off
        return this.regions[to] === region && (!this.enclosure?.[from] || this.enclosure[to] === 1);
    }

    /** Notes cells that lead to no others; it holds until somebody leaves who stands between. */
    enclose(cells: Uint8Array): void {
        this.enclosure = cells;
    }

    /** Whoever steps on the cell is taken elsewhere. */
    addGate(x: number, y: number): void {
        const at = this.indexOf(x, y);
        if (at >= 0) this.cells[at] = (this.cells[at] ?? 0) | GATE;
    }

    isGate(x: number, y: number): boolean {
        return ((this.cells[this.indexOf(x, y)] ?? 0) & GATE) !== 0;
    }

    take(x: number, y: number): void {
        const at = this.indexOf(x, y);
        if (at >= 0) this.standing[at] = Math.min(255, (this.standing[at] ?? 0) + 1);
    }

    release(x: number, y: number): void {
        const at = this.indexOf(x, y);
        if (at < 0) return;
        this.standing[at] = Math.max(0, (this.standing[at] ?? 0) - 1);
        if (this.enclosure && this.isFree(x, y)) this.rejoin(this.enclosure, x, y);
    }

    /** A cell that is free again belongs to the enclosure beside it, or leads out of it. */
    private rejoin(enclosure: Uint8Array, x: number, y: number): void {
        const around = STEP_X.flatMap((dx, direction) =>
            this.leadsOn(x, y, direction) ? this.indexOf(x + dx, y + (STEP_Y[direction] ?? 0)) : [],
        );
        if (!around.some(cell => enclosure[cell])) return;
        if (around.every(cell => enclosure[cell] || this.isTaken(cell))) enclosure[this.indexOf(x, y)] = 1;
        else this.enclosure = null;
    }

    /** Whether the ground leads on in a direction, whoever stands there; a slanting step cuts no corner. */
    private leadsOn(x: number, y: number, direction: number): boolean {
        const [dx, dy] = [STEP_X[direction] ?? 0, STEP_Y[direction] ?? 0];
        if (!this.isGround(x + dx, y + dy)) return false;
        return dx === 0 || dy === 0 || (this.isGround(x + dx, y) && this.isGround(x, y + dy));
    }

    safeCells(): [x: number, y: number][] {
        const found: [x: number, y: number][] = [];
        this.cells.forEach((cell, at) => {
            if (cell & SAFE) found.push([at % this.columns, Math.floor(at / this.columns)]);
        });
        return found;
    }
}

/** Numbers the connected areas. Slanting steps need both corners, so the four sides are enough. */
function findRegions(columns: number, cells: Uint8Array): Uint16Array {
    const regions = new Uint16Array(cells.length);
    const waiting = new Int32Array(cells.length);
    let region = 0;
    for (let first = 0; first < cells.length; first++) {
        if (regions[first] || !((cells[first] ?? 0) & STANDABLE)) continue;
        region = Math.min(region + 1, 65535);
        let count = 0;
        const visit = (cell: number): void => {
            if (regions[cell] || !((cells[cell] ?? 0) & STANDABLE)) return;
            regions[cell] = region;
            waiting[count++] = cell;
        };
        visit(first);
        while (count > 0) {
            const cell = waiting[--count] ?? 0;
            const column = cell % columns;
            if (column > 0) visit(cell - 1);
            if (column < columns - 1) visit(cell + 1);
            if (cell >= columns) visit(cell - columns);
            if (cell + columns < cells.length) visit(cell + columns);
        }
    }
    return regions;
}
