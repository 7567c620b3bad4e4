import { removeTweens, tween } from '#platform/tween';
import type { Size } from './Box';
import { Group } from './Group';
import { Label } from './Label';
import { Rect } from './Rect';

/** So much too long, it gets narrower instead: moving to and fro by half a letter would only be restless. */
const NARROWEST = 0.88;

/** One line of text; where it is too long for its width, it moves through it again and again. */
export class ScrollingLabel extends Group {
    readonly label = this.addChild(new Label());
    /** Milliseconds that it rests at each end, and that the way takes. */
    rest = 500;
    travel = 3000;
    private readonly window = this.addChild(new Rect());
    private overhang = 0;

    constructor(text = '') {
        super();
        this.label.wrap = false;
        this.label.text = text;
        Object.assign(this.window, { left: 0, right: 0, top: -4, bottom: -4, visible: false });
        this.onDispose(() => removeTweens(this.label));
    }

    get text(): string {
        return this.label.text;
    }

    set text(text: string) {
        this.label.text = text;
    }

    protected override measureContent(width: number): Size {
        super.measureContent(width);
        return this.label.needed;
    }

    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        const needed = this.label.needed.width;
        const fits = needed * NARROWEST <= width;
        this.label.scaleX = fits ? Math.min(1, width / (needed || 1)) : 1;
        const overhang = fits ? 0 : needed - width;
        if (overhang === this.overhang) return;
        this.overhang = overhang;
        this.label.mask = overhang ? this.window : null;
        this.window.visible = overhang > 0;
        removeTweens(this.label);
        this.label.left = overhang ? Number.NaN : 0;
        if (overhang)
            tween(this.label).set({ x: 0 }).wait(this.rest).to({ x: -overhang }, this.travel).wait(this.rest).loop();
    }
}
