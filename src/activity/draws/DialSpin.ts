import type { Control } from '#kit/Control';
import { Easing, removeTweens } from '#platform/tween';
import type { UIBase } from '#ui/UIBase';

const [TURN, TURNS, LASTS] = [360, 4, 3000];
/** The light on what was won beats so many times, each so long. */
const [BEATS, BEAT] = [3, 160];

interface Options {
    /** Turns with the dial. */
    pointer: Control;
    /** Lies over the sector that was won. */
    glow: Control;
    /** Take no taps while it turns. */
    buttons: readonly Control[];
    sectors?: number;
    /** Degrees from a sector's begin to where the pointer stops; without it, the sector's middle. */
    middle?: number;
    /** Degrees from a sector's begin to where the glow is turned; without it, the sector's end. */
    glowAt?: number;
}

/** The pointer of a wheel of fortune. */
export class DialSpin {
    private angle = 0;
    private finish = (): void => {};

    constructor(
        private readonly view: UIBase,
        private readonly options: Options,
    ) {
        options.glow.visible = false;
    }

    /** In degrees. */
    get roation(): number {
        return this.angle;
    }

    set roation(angle: number) {
        this.angle = this.options.pointer.rotation = angle;
    }

    /** Turns to a sector, counted from 0. `end` also runs when the view closes before, or the next turn begins. */
    spin(index: number, end: () => void): void {
        const { glow, buttons } = this.options;
        const from = this.roation;
        this.finish();
        this.roation = from % TURN;
        glow.visible = false;
        this.lock(buttons, true);
        const finish = this.view.hold(() => {
            removeTweens(this);
            this.place(index);
            this.lock(buttons, false);
            end();
        });
        this.finish = finish;
        this.view
            .tween<{ roation: number }>(this)
            .to({ roation: TURNS * TURN + this.angleOf(index) }, LASTS, Easing.Cubic.InOut)
            .call(() => {
                finish();
                this.view.tween(glow).to({ alpha: 0.2 }, BEAT).to({ alpha: 1 }, BEAT).loop(BEATS);
            });
    }

    /** Points at a sector at once. */
    place(index: number): void {
        const { glow, glowAt = this.width } = this.options;
        this.roation = this.angleOf(index);
        removeTweens(glow);
        Object.assign(glow, { visible: true, alpha: 1, rotation: index * this.width + glowAt });
    }

    private get width(): number {
        return TURN / (this.options.sectors ?? 8);
    }

    private angleOf(index: number): number {
        return index * this.width + (this.options.middle ?? this.width / 2);
    }

    private lock(buttons: readonly Control[], isLocked: boolean): void {
        for (const button of buttons) button.touchEnabled = !isLocked;
    }
}
