import { removeTweens, tween } from '#platform/tween';
import { Image } from '../Image';
import { onDrag, takeTouch } from '../touch';
import type { ScrollAxis } from './ScrollAxis';
import type { Direction } from './ScrollFinger';

/** Whether bars show: while the content moves or the mouse is over it, never, or always. */
export type BarPolicy = 'auto' | 'off' | 'on';

const THICKNESS = 8;
const SHORTEST = 30;
const [STAYS, FADES] = [500, 300];

/** Tells which part of the content is in view; it can be dragged. */
export class ScrollBar extends Image {
    private shows: BarPolicy = 'auto';
    /** How far it moves, and the content with it. */
    private way = 0;

    /** `moveTo` gets the position at which the player puts the content. */
    constructor(
        private readonly direction: Direction,
        private readonly axis: ScrollAxis,
        moveTo: (position: number) => void,
    ) {
        super('scroll_bar');
        this.alpha = 0;
        let grip = 0;
        onDrag(this, {
            start: touch => {
                takeTouch(touch.id);
                grip = touch[direction] - this.offset;
            },
            move: touch => moveTo(((touch[direction] - grip) * axis.end) / Math.max(1, this.way)),
        });
        this.onDispose(() => removeTweens(this));
    }

    get policy(): BarPolicy {
        return this.shows;
    }

    set policy(policy: BarPolicy) {
        this.shows = policy;
        removeTweens(this);
        this.alpha = policy === 'on' ? 1 : 0;
    }

    private get offset(): number {
        return (Math.max(0, Math.min(this.axis.end, this.axis.position)) / Math.max(1, this.axis.end)) * this.way;
    }

    /** Shows it, and unless it `stays` hides it after a while. */
    flash(stays: boolean): void {
        if (this.shows !== 'auto') return;
        removeTweens(this);
        this.alpha = 1;
        if (!stays) tween<ScrollBar>(this).wait(STAYS).to({ alpha: 0 }, FADES);
    }

    /** For the scroller: stands at the far edge of its box. */
    fit(width: number, height: number): void {
        const length = this.direction === 'x' ? width : height;
        const { end } = this.axis;
        const thumb = Math.min(length, Math.max(SHORTEST, (length * length) / Math.max(1, length + end)));
        this.way = length - thumb;
        this.view.visible = end > 0 && this.shows !== 'off'; // no reason for a new layout
        if (this.direction === 'x') this.arrange(thumb, THICKNESS);
        else this.arrange(THICKNESS, thumb);
        if (this.direction === 'x') this.placeCorner(this.offset, height - THICKNESS);
        else this.placeCorner(width - THICKNESS, this.offset);
    }

    /** Nobody means what can't be seen. */
    protected override takesPoint(x: number, y: number): boolean {
        return this.view.visible && this.alpha > 0 && super.takesPoint(x, y);
    }
}
