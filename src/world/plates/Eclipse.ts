import { clock, type Timer } from '#platform/clock';
import { Graphics } from '#platform/display';

/** Half the width and height of the ellipse on the ground. */
const [ACROSS, DOWN] = [34, 17];
const TICK = 1000 / 60;
const PULSE = 320;

/** A coloured ellipse at an entity's feet. */
export class Eclipse extends Graphics {
    private timer: Timer | null = null;

    /** `ticks`: how long it stays, in 1/60 s, when it goes by itself. */
    constructor(ticks: number, color: number, alpha: number, isFlash: boolean, end: () => void) {
        super();
        this.ellipse(0, 0, ACROSS, DOWN).fill({ color, alpha });
        if (isFlash) this.timer = clock.after(Math.max(ticks * TICK, PULSE), end);
    }

    override destroy(): void {
        clock.cancel(this.timer);
        super.destroy();
    }
}
