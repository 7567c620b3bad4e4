import { filters } from '#platform/filters';
import { Group } from './Group';
import { Image } from './Image';
import type { Layout } from './layouts';
import { Signal } from './Signal';
import { onDrag } from './touch';

/** A knob on a bar; a touch anywhere on the bar brings it there. */
export class Slider extends Group {
    readonly track = this.addChild(new Image('slider_bar'));
    readonly knob = this.addChild(new Image('slider_knob'));
    private isEnabled = true;
    private least = 0;
    private most = 100;
    private stepSize = 1;
    private current = 0;
    private readonly changes = new Signal<number>();

    constructor() {
        super();
        this.handCursor = true;
        this.layout = this.places();
        const follow = ({ x, y }: { x: number; y: number }): void => this.moveKnob(this.fromStage(x, y).x);
        onDrag(this, { start: follow, move: follow });
    }

    /** False: grey, and the knob stays where it is. */
    get enabled(): boolean {
        return this.isEnabled;
    }

    set enabled(enabled: boolean) {
        this.isEnabled = enabled;
        this.handCursor = enabled;
        this.filters = enabled ? null : [filters.gray];
    }

    get value(): number {
        return this.current;
    }

    /** Moves the knob without telling anybody. */
    set value(value: number) {
        const steps = Math.round((value - this.least) / this.stepSize);
        this.current = Math.max(this.least, Math.min(this.most, this.least + steps * this.stepSize));
        this.invalidate();
    }

    get minimum(): number {
        return this.least;
    }

    set minimum(minimum: number) {
        this.least = minimum;
        this.value = this.current;
    }

    get maximum(): number {
        return this.most;
    }

    set maximum(maximum: number) {
        this.most = maximum;
        this.value = this.current;
    }

    get step(): number {
        return this.stepSize;
    }

    set step(step: number) {
        this.stepSize = step;
        this.value = this.current;
    }

    /** Called with the new value while the player moves the knob. */
    onChange(changed: (value: number) => void): () => void {
        return this.changes.add(changed);
    }

    private moveKnob(x: number): void {
        const before = this.current;
        const knob = this.knob.width;
        const part = (x - knob / 2) / Math.max(1, this.width - knob);
        if (!this.isEnabled) return;
        this.value = this.least + part * (this.most - this.least);
        if (this.current !== before) this.changes.send(this.current);
    }

    private places(): Layout {
        const { track, knob } = this;
        return {
            measure() {
                track.measure();
                knob.measure();
                return { width: 200, height: Math.max(track.needed.height, knob.needed.height) };
            },
            arrange: (_, width, height) => {
                const part = (this.current - this.least) / Math.max(1e-9, this.most - this.least);
                track.arrange(width, track.needed.height);
                track.placeCorner(0, (height - track.needed.height) / 2);
                knob.arrange(knob.needed.width, knob.needed.height);
                knob.placeCorner(part * (width - knob.needed.width), (height - knob.needed.height) / 2);
            },
        };
    }
}
