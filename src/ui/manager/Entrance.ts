import type { Control } from '#kit/Control';
import { Easing, removeTweens, tween } from '#platform/tween';

const [TIME, FROM] = [140, 0.94];

/** Lets a window grow into its place. Taps work from the first moment on; its `x`, `y` and scale stay what they are. */
export class Entrance {
    private grown = 1;

    constructor(private readonly control: Control) {
        control.onDispose(() => removeTweens(this));
    }

    get part(): number {
        return this.grown;
    }

    set part(part: number) {
        this.grown = part;
        const { view, width, height } = this.control;
        view.scale.set(part);
        view.pivot.set((width / 2) * (1 - 1 / part), (height / 2) * (1 - 1 / part));
        view.alpha = part < 1 ? (part - FROM) / (1 - FROM) : 1;
    }

    play(): void {
        removeTweens(this);
        this.part = FROM + 0.01;
        tween<Entrance>(this).to({ part: 1 }, TIME, Easing.Cubic.Out);
    }
}
