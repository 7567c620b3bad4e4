import { Graphics } from '#platform/display';
import { Control } from './Control';

/** A slice of a disc that fills its box, clockwise from the top; also a mask for covers that run off like a clock. */
export class Pie extends Control {
    declare readonly view: Graphics;
    private from = 0;
    private to = 360;

    constructor(color = 0x000000, alpha = 1) {
        super(new Graphics({ eventMode: 'none' }));
        this.view.tint = color;
        this.alpha = alpha;
    }

    /** Shows what lies between two angles in degrees. */
    showSlice(from: number, to: number): void {
        this.from = from;
        this.to = to;
        this.invalidate();
    }

    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        const [x, y, radius] = [width / 2, height / 2, Math.min(width, height) / 2];
        const angle = (degrees: number): number => ((degrees - 90) * Math.PI) / 180;
        this.view.clear();
        if (this.to - this.from >= 360) this.view.circle(x, y, radius).fill(0xffffff);
        else if (this.to > this.from)
            this.view.moveTo(x, y).arc(x, y, radius, angle(this.from), angle(this.to)).closePath().fill(0xffffff);
    }
}
