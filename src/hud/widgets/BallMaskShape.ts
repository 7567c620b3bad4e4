import type { Control } from '#kit/Control';
import { Rect } from '#kit/Rect';

/** A mask that takes another control along wherever it moves. */
export class BallMaskShape extends Rect {
    constructor(
        private readonly bound: Control,
        private readonly closeY = 0,
        private readonly closeX = 0,
    ) {
        super();
    }

    get posX(): number {
        return this.x;
    }

    set posX(x: number) {
        this.x = x;
        this.bound.x = x - this.closeX;
    }

    get posY(): number {
        return this.y;
    }

    set posY(y: number) {
        this.y = y;
        this.bound.y = y + this.closeY;
    }
}
