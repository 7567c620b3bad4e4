import { Group } from './Group';
import { Image } from './Image';
import type { Layout } from './layouts';
import { Rect } from './Rect';

interface ProgressBarOptions {
    /** Pictures of the fill and of what lies behind it. */
    fill?: string;
    back?: string;
    /** How far the fill lies inside the back. */
    inset?: number;
    /** Cuts the fill off instead of making it narrower: for fills with a drawing on them. */
    cut?: boolean;
}

/** A bar that is as full as `value` is of `maximum`. */
export class ProgressBar extends Group {
    readonly back: Image;
    readonly fill: Image;
    private readonly window: Rect | null;
    private current = 0;
    private most = 100;

    constructor({ fill = 'bar_green', back = 'bar_back', inset = 2, cut = false }: ProgressBarOptions = {}) {
        super();
        this.back = this.addChild(new Image(back));
        this.fill = this.addChild(new Image(fill));
        this.window = cut ? this.addChild(new Rect()) : null;
        if (this.window) this.fill.mask = this.window;
        this.layout = this.places(back ? inset : 0);
    }

    get value(): number {
        return this.current;
    }

    set value(value: number) {
        if (value === this.current) return;
        this.current = value;
        this.invalidate();
    }

    get maximum(): number {
        return this.most;
    }

    set maximum(maximum: number) {
        if (maximum === this.most) return;
        this.most = maximum;
        this.invalidate();
    }

    /** How full it is, from 0 to 1. */
    get part(): number {
        return this.most > 0 ? Math.max(0, Math.min(1, this.current / this.most)) : 0;
    }

    private places(inset: number): Layout {
        const { back, fill, window } = this;
        return {
            measure() {
                back.measure();
                fill.measure();
                const { width, height } = back.source ? back.needed : fill.needed;
                return { width, height };
            },
            arrange: (_, width, height) => {
                const [across, down] = [width - 2 * inset, height - 2 * inset];
                const full = across * this.part;
                back.arrange(width, height);
                fill.arrange(window ? across : full, down);
                fill.placeCorner(inset, inset);
                window?.arrange(full, down);
                window?.placeCorner(inset, inset);
            },
        };
    }
}
