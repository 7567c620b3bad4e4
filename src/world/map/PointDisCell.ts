/** A cell with its distance from somewhere, for choosing the nearest. */
export class PointDisCell {
    constructor(
        public dis: number,
        public x: number,
        public y: number,
    ) {}
}
