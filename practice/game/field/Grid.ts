const STANDABLE = 1;
const SAFE = 2;

/** The walking cells of a map, as its file holds them: one byte a cell, row by row. */
export class Grid {
    constructor(
        readonly columns: number,
        readonly rows: number,
        private readonly cells: Uint8Array,
    ) {}

    has(x: number, y: number): boolean {
        return x >= 0 && y >= 0 && x < this.columns && y < this.rows;
    }

    stands(x: number, y: number): boolean {
        return this.has(x, y) && ((this.cells[y * this.columns + x] ?? 0) & STANDABLE) !== 0;
    }

    isSafe(x: number, y: number): boolean {
        return this.has(x, y) && ((this.cells[y * this.columns + x] ?? 0) & SAFE) !== 0;
    }

    /** The free cell nearest to (x, y), ring by ring; the cell itself when nothing is free within `range`. */
    nearest(x: number, y: number, isTaken: (x: number, y: number) => boolean, range = 8): { x: number; y: number } {
        for (let ring = 0; ring <= range; ring++) {
            for (let dy = -ring; dy <= ring; dy++) {
                const step = Math.abs(dy) === ring ? 1 : 2 * ring;
                for (let dx = -ring; dx <= ring; dx += step || 1) {
                    if (this.stands(x + dx, y + dy) && !isTaken(x + dx, y + dy)) return { x: x + dx, y: y + dy };
                }
            }
        }
        return { x, y };
    }
}

export const distance = (a: { x: number; y: number }, b: { x: number; y: number }): number =>
    Math.max(Math.abs(a.x - b.x), Math.abs(a.y - b.y));
