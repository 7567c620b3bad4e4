import { clock } from '#platform/clock';
import type { FederatedWheelEvent } from '#platform/display';
import { frame } from '#platform/frame';
import { Easing, removeTweens, tween } from '#platform/tween';
import type { Size } from '../Box';
import type { Control } from '../Control';
import { Group } from '../Group';
import { Rect } from '../Rect';
import { Signal } from '../Signal';
import { cellAround } from './cellAround';
import { beginAnew, follow, isPlaced, type Scrolled } from './choices';
import { type Area, List, type ListWindow } from './List';
import { ScrollAxis } from './ScrollAxis';
import { type BarPolicy, ScrollBar } from './ScrollBar';
import { type Direction, type Movable, ScrollFinger } from './ScrollFinger';
import { readWheel } from './wheel';

/** Whether a direction scrolls: where there is more than fits, never, or always, so that short content can be pulled, too. */
export type ScrollPolicy = 'auto' | 'off' | 'on';

const WHEEL_MS = 120;

/** Scrollers whose content moves, or did so in the last frame. */
const active = new Set<Scroller>();
const laidOut = new Set<Scroller>();

/** Shows a part of one control (`viewport`) and lets the player move it. */
export class Scroller extends Group implements ListWindow, Movable, Scrolled {
    readonly control = this;
    readonly axes = { x: new ScrollAxis(), y: new ScrollAxis() };
    /** False: the content stops where the finger leaves it. */
    coasts = true;
    private readonly clip = new Rect();
    private readonly scrollBars = {
        x: new ScrollBar('x', this.axes.x, x => this.scrollTo({ x })),
        y: new ScrollBar('y', this.axes.y, y => this.scrollTo({ y })),
    };
    private readonly policies: Record<Direction, ScrollPolicy> = { x: 'off', y: 'auto' };
    private readonly finger: ScrollFinger;
    private content: Control | null = null;
    /** Where the wheel brings the content, and when it will be there. */
    private wheelAim = { x: 0, y: 0, until: 0 };
    private told = { x: 0, y: 0 };
    private isInMotion = false;
    /** The place in a list whose cell this is a part of. */
    private itemIndex: number | undefined;
    private readonly scrolls = new Signal();
    private readonly releases = new Signal();
    private readonly layouts = new Signal();

    constructor() {
        super();
        this.layout = {
            measure: (_, width) => this.measureContentAt(width),
            arrange: (_, width, height) => this.arrangeAll(width, height),
        };
        const { x, y } = this.scrollBars;
        for (const part of [this.clip, x, y]) super.addChildAt(part, this.children.length);
        this.mask = this.clip;
        this.touchEnabled = true;
        this.finger = new ScrollFinger(this, this);
        this.on('press', () => isPlaced(this));
        this.on('rollOver', () => this.flashBars(true));
        this.on('rollOut', () => this.flashBars(false));
        this.view.on('wheel', event => this.wheeled(event));
        this.onDispose(() => {
            active.delete(this);
            laidOut.delete(this);
            removeTweens(this);
        });
    }

    /** What it shows. */
    get viewport(): Control | null {
        return this.content;
    }

    set viewport(viewport: Control | null) {
        if (viewport === this.content) return;
        if (this.content) this.removeChild(this.content);
        if (!viewport) return;
        this.content = viewport;
        super.addChildAt(viewport, 0);
        // moving it then costs next to nothing; but what draws itself would keep its first colour while a window fades in
        if (viewport instanceof Group) viewport.view.enableRenderGroup();
        if (viewport instanceof List) viewport.window = this;
        this.stop();
        this.axes.x.moveTo(0);
        this.axes.y.moveTo(0);
    }

    get policyX(): ScrollPolicy {
        return this.policies.x;
    }

    set policyX(policy: ScrollPolicy) {
        this.policies.x = policy;
        this.invalidate();
    }

    get policyY(): ScrollPolicy {
        return this.policies.y;
    }

    set policyY(policy: ScrollPolicy) {
        this.policies.y = policy;
        this.invalidate();
    }

    get bars(): BarPolicy {
        return this.scrollBars.y.policy;
    }

    // spelled out, so that markup can set it
    set bars(policy: 'auto' | 'off' | 'on') {
        this.scrollBars.x.policy = this.scrollBars.y.policy = policy;
        this.invalidate();
    }

    /** Whether the content can be pulled beyond its ends. */
    get bounces(): boolean {
        return this.axes.y.bounces;
    }

    set bounces(bounces: boolean) {
        this.axes.x.bounces = this.axes.y.bounces = bounces;
    }

    get scrollX(): number {
        return this.axes.x.position;
    }

    set scrollX(x: number) {
        this.setPosition('x', x);
    }

    get scrollY(): number {
        return this.axes.y.position;
    }

    set scrollY(y: number) {
        this.setPosition('y', y);
    }

    get isAtStart(): boolean {
        return !this.axes.x.position && !this.axes.y.position;
    }

    /** The farthest that it scrolls. */
    get endX(): number {
        this.settle();
        return this.axes.x.end;
    }

    get endY(): number {
        this.settle();
        return this.axes.y.end;
    }

    get contentWidth(): number {
        this.settle();
        return this.content?.needed.width ?? 0;
    }

    get contentHeight(): number {
        this.settle();
        return this.content?.needed.height ?? 0;
    }

    get visibleArea(): Area {
        const { width, height } = this;
        return { x: this.scrollX, y: this.scrollY, width, height };
    }

    /** Moves there, as far as it goes: at once, or in `ms`. */
    scrollTo({ x = this.scrollX, y = this.scrollY }: { x?: number; y?: number }, ms = 0): void {
        this.stop();
        if (ms > 0) tween<Scroller>(this).to({ scrollX: x, scrollY: y }, ms, Easing.Sinusoidal.Out);
        else Object.assign(this, { scrollX: x, scrollY: y });
    }

    reveal(area: Area, ms = 0): void {
        const { x, y, width, height } = this.visibleArea;
        const nearest = (from: number, size: number, start: number, room: number): number =>
            Math.min(from, Math.max(start, from + size - room));
        this.scrollTo({ x: nearest(area.x, area.width, x, width), y: nearest(area.y, area.height, y, height) }, ms);
    }

    center(area: Area): void {
        const { width, height } = this;
        this.scrollTo({ x: area.x + (area.width - width) / 2, y: area.y + (area.height - height) / 2 });
    }

    /** Shows the beginning, in this very picture. */
    toStart(): void {
        this.scrollTo({ x: 0, y: 0 });
        this.settle();
    }

    /** Ends every movement where it is. */
    stop(): void {
        removeTweens(this);
        this.axes.x.speed = this.axes.y.speed = 0;
    }

    /** Called once in each frame in which the content has moved. */
    onScroll(scrolled: () => void): () => void {
        return this.scrolls.add(scrolled);
    }

    /** Called when the player lets the content go; it may move on. */
    onDragEnd(released: () => void): () => void {
        return this.releases.add(released);
    }

    /** Called after each layout, when the size of the content is known. */
    onLayout(done: () => void): () => void {
        return this.layouts.add(done);
    }

    /** What is added is what it shows. */
    override addChildAt<T extends Control>(child: T, _index: number): T {
        if (this.content && this.content !== child)
            throw new Error('A scroller shows one control: put several into a group.');
        this.viewport = child;
        return child;
    }

    override removeChild(child: Control): void {
        super.removeChild(child);
        if (child !== this.content) return;
        this.content = null;
        if (child instanceof List) child.window = null;
    }

    canScroll(direction: Direction): boolean {
        const policy = this.policies[direction];
        return policy === 'on' || (policy === 'auto' && this.axes[direction].end > 0);
    }

    /** The content moved: puts it there. */
    contentMoved(): void {
        const { x, y } = this.axes;
        this.content?.placeCorner(-Math.round(x.position), -Math.round(y.position));
        if (this.content instanceof List) this.content.scrolled();
        for (const bar of [this.scrollBars.x, this.scrollBars.y]) bar.fit(this.width, this.height);
        active.add(this);
        follow(this);
    }

    contentReleased(): void {
        active.add(this);
        this.releases.send();
    }

    /** For the frame: lets the content move on; false when it rests. */
    advance(ms: number): boolean {
        const isMoving = this.finger.advance(ms);
        const { x, y } = this.axes;
        const hasMoved = this.told.x !== x.position || this.told.y !== y.position;
        this.told = { x: x.position, y: y.position };
        if (hasMoved) {
            this.isInMotion = true;
            this.flashBars(true);
            this.scrolls.send();
        }
        if (hasMoved || isMoving) return true;
        if (this.isInMotion) {
            this.isInMotion = false;
            this.flashBars(false);
        }
        return false;
    }

    /** For the frame. */
    tellLayout(): void {
        this.layouts.send();
    }

    private setPosition(direction: Direction, position: number): void {
        this.settle();
        this.axes[direction].moveTo(position);
        this.contentMoved();
        isPlaced(this);
    }

    /** Makes sure that the size of the content is right. */
    private settle(): void {
        if (this.content instanceof List) this.content.draw();
        this.validate();
    }

    private flashBars(stays: boolean): void {
        if (this.isDisposed) return;
        this.scrollBars.x.flash(stays);
        this.scrollBars.y.flash(stays);
    }

    private measureContentAt(width: number): Size {
        const { content } = this;
        content?.measure(this.policies.x === 'off' ? width : Number.NaN);
        return { width: 0, height: 0, ...content?.needed };
    }

    private arrangeAll(width: number, height: number): void {
        const { content, axes } = this;
        const itemIndex = cellAround(this)?.itemIndex;
        if (itemIndex !== this.itemIndex) for (const axis of [axes.x, axes.y]) axis.moveTo(0);
        this.itemIndex = itemIndex;
        this.clip.arrange(width, height);
        if (content) {
            const needed = this.measureContentAt(width);
            axes.x.end = this.policies.x === 'off' ? 0 : needed.width - width;
            axes.y.end = this.policies.y === 'off' ? 0 : needed.height - height;
            content.arrange(width + axes.x.end, height + axes.y.end);
        }
        this.contentMoved();
        laidOut.add(this);
    }

    private wheeled(event: FederatedWheelEvent): void {
        const { way, isAside } = readWheel(event);
        const direction = this.canScroll('y') && !isAside ? 'y' : 'x';
        if (!this.canScroll(direction) || !this.axes[direction].canMove(way)) return;
        event.stopPropagation();
        const from = clock.now < this.wheelAim.until ? this.wheelAim : { x: this.scrollX, y: this.scrollY };
        const aim = { x: from.x, y: from.y };
        aim[direction] = Math.max(0, Math.min(this.axes[direction].end, aim[direction] + way));
        this.scrollTo(aim, WHEEL_MS);
        this.wheelAim = { ...aim, until: clock.now + WHEEL_MS };
    }
}

frame.add('update', passed => {
    for (const scroller of active) if (!scroller.advance(passed)) active.delete(scroller);
});
frame.add('layout', () => {
    beginAnew();
    for (const scroller of laidOut) {
        laidOut.delete(scroller);
        scroller.tellLayout();
    }
});
