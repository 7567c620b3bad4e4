import { Control } from '#kit/Control';
import { Graphics } from '#platform/display';

const RED = 0xc81410;
/** The frame gets fainter inwards, in so many steps of so many units. */
const [STEPS, WIDTH, ALPHA] = [10, 9, 0.05];

/** Red along the edges of the stage: the player is about to fall. */
export class RedFrame extends Control {
    declare readonly view: Graphics;

    constructor() {
        super(new Graphics({ eventMode: 'none' }));
    }

    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        this.view.clear();
        for (let step = 1; step <= STEPS; step++) {
            const edge = step * WIDTH;
            this.view
                .rect(0, 0, width, height)
                .fill({ color: RED, alpha: ALPHA })
                .rect(edge, edge, width - 2 * edge, height - 2 * edge)
                .cut();
        }
    }
}
