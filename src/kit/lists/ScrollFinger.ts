import { clock } from '#platform/clock';
import type { Touch } from '#platform/input';
import type { Control } from '../Control';
import { onDrag, takeTouch } from '../touch';
import type { ScrollAxis } from './ScrollAxis';

export type Direction = 'x' | 'y';

/** What a finger moves. */
export interface Movable {
    readonly axes: Readonly<Record<Direction, ScrollAxis>>;
    canScroll(direction: Direction): boolean;
    /** Content goes on moving when a finger lets it go. */
    readonly coasts: boolean;
    contentMoved(): void;
    contentReleased(): void;
}

/** A finger has to move this far before it scrolls; until then it may become a tap. */
const SLACK = 10;
/** The speed of a finger is that of its last ms. */
const MEMORY = 100;

/** Touch -> who follows it: of all scrollers around a finger, the innermost that can go its way. */
const followers = new Map<number, ScrollFinger>();

/** Lets a finger on a control pull its content. */
export class ScrollFinger {
    /** Whether a finger holds the content. */
    isDown = false;
    private at = { x: 0, y: 0 };
    private hasOffered = false;
    private trail: { time: number; x: number; y: number }[] = [];

    constructor(
        control: Control,
        private readonly content: Movable,
    ) {
        onDrag(control, {
            start: touch => this.press(touch),
            move: touch => this.move(touch),
            end: touch => this.release(touch),
        });
    }

    /** For each frame: lets the content move on by itself; false when it rests. */
    advance(ms: number): boolean {
        const { x, y } = this.content.axes;
        if (!this.isDown && (x.isMoving || y.isMoving)) {
            x.advance(ms);
            y.advance(ms);
            this.content.contentMoved();
        }
        return this.isDown || x.isMoving || y.isMoving;
    }

    private press(touch: Touch): void {
        const { x, y } = this.content.axes;
        if (x.speed || y.speed) takeTouch(touch.id); // it only stops the content
        x.speed = y.speed = 0;
        this.hasOffered = false;
    }

    private move(touch: Touch): void {
        const { axes } = this.content;
        const follower = followers.get(touch.id);
        if (!follower) this.tryToFollow(touch);
        if (follower !== this) return;
        for (const direction of ['x', 'y'] as const)
            if (this.content.canScroll(direction)) axes[direction].pull(this.at[direction] - touch[direction]);
        this.at = { x: touch.x, y: touch.y };
        this.note();
        this.content.contentMoved();
    }

    private tryToFollow(touch: Touch): void {
        const [x, y] = [touch.x - touch.startX, touch.y - touch.startY];
        const direction = Math.abs(x) > Math.abs(y) ? 'x' : 'y';
        const way = direction === 'x' ? -x : -y;
        if (Math.abs(way) <= SLACK || !this.content.canScroll(direction)) return;
        if (!this.hasOffered && !this.content.axes[direction].canMove(way)) {
            this.hasOffered = true; // at its end: a scroller around it may take the finger
            return;
        }
        followers.set(touch.id, this);
        takeTouch(touch.id);
        this.isDown = true;
        this.at = { x: touch.x, y: touch.y };
        this.trail = [];
        this.note();
    }

    private release(touch: Touch): void {
        if (followers.get(touch.id) !== this) return;
        followers.delete(touch.id);
        this.isDown = false;
        this.note();
        const { axes, coasts } = this.content;
        const first = this.trail.find(({ time }) => time >= clock.now - MEMORY);
        const passed = first ? clock.now - first.time : 0;
        for (const direction of ['x', 'y'] as const)
            if (first && passed && coasts)
                axes[direction].release((axes[direction].position - first[direction]) / passed);
        this.content.contentReleased();
    }

    private note(): void {
        const { x, y } = this.content.axes;
        this.trail.push({ time: clock.now, x: x.position, y: y.position });
        if (this.trail.length > 50) this.trail.shift();
    }
}
