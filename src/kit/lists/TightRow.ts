import { type FederatedWheelEvent, Graphics } from '#platform/display';
import { frame } from '#platform/frame';
import type { Size } from '../Box';
import type { Group } from '../Group';
import { cellAround } from './cellAround';
import { follow, type Scrolled } from './choices';
import type { ItemRenderer } from './ItemRenderer';
import { ScrollAxis } from './ScrollAxis';
import { type Direction, type Movable, ScrollFinger } from './ScrollFinger';
import { squeeze } from './squeeze';
import { readWheel } from './wheel';

/** Rows whose cells roll, or did so in the last frame. */
const active = new Set<TightRow>();
/** Smaller cells can't be read: the counts of slots are 18 high. */
const LEAST = 0.78;
/** Marks and glows may stand out so far above and below the cells. */
const OVER = 16;

/** Keeps more cells in a list than it is wide for: smaller, and where that isn't enough, a finger rolls them by. */
export class TightRow implements Movable, Scrolled {
    readonly axes = { x: new ScrollAxis(), y: new ScrollAxis() };
    readonly coasts = true;
    private readonly finger: ScrollFinger;
    private readonly clip = new Graphics({ eventMode: 'none' }).rect(0, 0, 1, 1).fill(0xffffff);
    private shows = '';
    private place = (): void => {};

    constructor(readonly control: Group) {
        this.finger = new ScrollFinger(control, this);
        control.view.on('wheel', event => this.wheeled(event));
        control.view.addChild(this.clip);
        control.onDispose(() => active.delete(this));
    }

    /** Whether there are more than the player sees at once. */
    get rolls(): boolean {
        return this.axes.x.end > 0;
    }

    get viewport(): Group {
        return this.control;
    }

    get isAtStart(): boolean {
        return !this.axes.x.position;
    }

    /** `cells`: those that exist, by index; there will be `count`, all of one size. */
    arrange(cells: ReadonlyMap<number, ItemRenderer>, count: number, cell: Size, gap: number, room: Size): void {
        const { scale, width, placeOf } = squeeze(cell, gap, count, room, Math.min(1, LEAST / this.control.scaleX));
        this.cut(width - room.width, room);
        const shows = `${count} in ${cellAround(this.control)?.itemIndex}`;
        if (shows !== this.shows) this.axes.x.moveTo(0);
        this.shows = shows;
        this.place = () => {
            for (const [index, shown] of cells) {
                const { x, y } = placeOf(index);
                shown.placeCorner(x - this.axes.x.position, y);
            }
        };
        for (const shown of cells.values()) {
            shown.arrange(shown.needed.width, shown.needed.height);
            shown.scaleX = shown.scaleY = scale;
        }
        this.place();
        follow(this);
    }

    /** All cells fit as they are. */
    rest(): void {
        this.cut(0, { width: 0, height: 0 });
        this.place = () => {};
    }

    canScroll(direction: Direction): boolean {
        return direction === 'x' && this.rolls;
    }

    toStart(): void {
        this.axes.x.moveTo(0);
        this.contentMoved();
    }

    contentMoved(): void {
        this.place();
        active.add(this);
        follow(this);
    }

    contentReleased(): void {
        active.add(this);
    }

    /** For the frame: false when it rests. */
    advance(ms: number): boolean {
        return this.finger.advance(ms);
    }

    private wheeled(event: FederatedWheelEvent): void {
        const { way, isAside } = readWheel(event);
        if (!isAside || !this.axes.x.canMove(way)) return;
        event.stopPropagation();
        this.axes.x.push(way);
        active.add(this);
    }

    /** Hides what stands out at the end. */
    private cut(overhang: number, { width, height }: Size): void {
        this.axes.x.end = overhang;
        const { clip, control: list, rolls } = this;
        clip.position.y = -OVER;
        clip.scale.set(width, height + 2 * OVER);
        clip.visible = rolls;
        if (Boolean(list.mask) !== rolls) list.mask = rolls ? clip : null;
    }
}

frame.add('update', passed => {
    for (const row of active) if (!row.advance(passed)) active.delete(row);
});
