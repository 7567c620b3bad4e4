import { type BLEND_MODES, Container, type Filter } from '#platform/display';
import { frame } from '#platform/frame';
import { stage } from '#platform/stage';
import { Box, flushLayout, type Size } from './Box';
import { type ControlEventName, type ControlListener, listen, onDoubleTap, onLongPress, own } from './touch';

/** Anything that a window is made of. It owns what is drawn (`view`) and is no display object itself. */
export class Control extends Box {
    /** Found by `getChildByName`. */
    name = '';
    isDisposed = false;
    /** How the view takes part in touches while nobody listens; with `none` they go through to what lies behind. */
    private readonly idleMode: Container['eventMode'];
    private listenerCount = 0;
    private touchable: boolean | null = null;
    private maskedBy: Control | Container | null = null;
    private anchorPart = { x: 0, y: 0 };
    private pivotPlace = { x: 0, y: 0 };
    private readonly disposers: (() => void)[] = [];

    constructor(readonly view: Container = new Container()) {
        super();
        own(view, this);
        this.idleMode = view.eventMode;
    }

    get scaleX(): number {
        return this.view.scale.x;
    }

    set scaleX(value: number) {
        this.view.scale.x = value;
    }

    get scaleY(): number {
        return this.view.scale.y;
    }

    set scaleY(value: number) {
        this.view.scale.y = value;
    }

    /** In degrees, clockwise. */
    get rotation(): number {
        return this.view.angle;
    }

    set rotation(value: number) {
        this.view.angle = value;
    }

    get alpha(): number {
        return this.view.alpha;
    }

    set alpha(value: number) {
        this.view.alpha = value;
    }

    get blendMode(): BLEND_MODES {
        return this.view.blendMode;
    }

    set blendMode(value: BLEND_MODES) {
        this.view.blendMode = value;
    }

    /** Shared ones of `#platform/filters`; `null` takes them off. */
    get filters(): readonly Filter[] | null {
        return this.view.filters?.length ? this.view.filters : null;
    }

    set filters(filters: readonly Filter[] | null) {
        if (!filters && !this.filters) return;
        this.view.filters = filters?.length ? [...filters] : [];
    }

    /** Only what lies under it is drawn, and takes touches. */
    get mask(): Control | Container | null {
        return this.maskedBy;
    }

    set mask(mask: Control | Container | null) {
        this.maskedBy = mask;
        this.view.mask = mask instanceof Control ? mask.maskShape : mask;
    }

    /** The point, in parts of its size, that stands at `x` and `y` and that it turns and scales around. */
    get anchorX(): number {
        return this.anchorPart.x;
    }

    set anchorX(value: number) {
        this.anchorPart.x = value;
        this.invalidate();
    }

    get anchorY(): number {
        return this.anchorPart.y;
    }

    set anchorY(value: number) {
        this.anchorPart.y = value;
        this.invalidate();
    }

    /** The same in its own units; added to `anchorX`. */
    get pivotX(): number {
        return this.pivotPlace.x;
    }

    set pivotX(value: number) {
        this.pivotPlace.x = value;
        this.invalidate();
    }

    get pivotY(): number {
        return this.pivotPlace.y;
    }

    set pivotY(value: number) {
        this.pivotPlace.y = value;
        this.invalidate();
    }

    /** True once somebody listens. Set it for what only covers the things behind it, or to turn the control's own touches off. */
    get touchEnabled(): boolean {
        return this.touchable ?? this.listenerCount > 0;
    }

    set touchEnabled(value: boolean) {
        this.touchable = value;
        this.updateTouch();
    }

    /** Whether its children take touches. */
    get touchChildren(): boolean {
        return this.view.interactiveChildren ?? true;
    }

    set touchChildren(value: boolean) {
        this.view.interactiveChildren = value;
    }

    /** Whether the mouse turns into a hand over it. */
    get handCursor(): boolean {
        return this.view.cursor === 'pointer';
    }

    set handCursor(hand: boolean) {
        this.view.cursor = hand ? 'pointer' : '';
    }

    get isOnStage(): boolean {
        let top: Container = this.view;
        while (top.parent) top = top.parent;
        return top === stage.root;
    }

    /** Returns the function that stops it. */
    on(name: ControlEventName, listener: ControlListener): () => void {
        const stop = listen(this, name, listener);
        this.listenerCount++;
        this.updateTouch();
        let isOver = false;
        return () => {
            if (isOver || this.isDisposed) return;
            isOver = true;
            stop();
            this.listenerCount--;
            this.updateTouch();
        };
    }

    onTap(listener: ControlListener): () => void {
        return this.on('tap', listener);
    }

    /** Two taps within `ms`. */
    onDoubleTap(listener: ControlListener, ms?: number): () => void {
        return onDoubleTap(this, listener, ms);
    }

    /** Held for `ms`; that touch is then no tap. */
    onLongPress(listener: ControlListener, ms?: number): () => void {
        return onLongPress(this, listener, ms);
    }

    /** A point of the control in units of the stage. */
    toStage(x = 0, y = 0): { x: number; y: number } {
        this.validate();
        return this.view.toGlobal({ x, y });
    }

    fromStage(x: number, y: number): { x: number; y: number } {
        this.validate();
        return this.view.toLocal({ x, y });
    }

    /** Whether a point of the stage lies in its box. */
    isAt(stageX: number, stageY: number): boolean {
        const { x, y } = this.fromStage(stageX, stageY);
        return this.takesPoint(x, y);
    }

    removeFromParent(): void {
        if (this.parent) this.parent.removeChild(this);
        else this.view.removeFromParent();
    }

    /** Above all its siblings. */
    raise(): void {
        this.parent?.addChild(this);
    }

    /** Runs when the control is disposed of: whatever it took is given back there. */
    onDispose(end: () => void): void {
        this.disposers.push(end);
    }

    /** Ends it for good. */
    dispose(): void {
        if (this.isDisposed) return;
        this.removeFromParent();
        this.isDisposed = true;
        for (const end of this.disposers) end();
        this.leaveLayout();
        if (!this.view.destroyed) this.view.destroy({ children: true });
    }

    /** What is drawn when it serves as a mask. */
    protected get maskShape(): Container {
        return this.view;
    }

    protected override measureContent(_width: number): Size {
        return { width: 0, height: 0 };
    }

    protected override arrangeContent(width: number, height: number): void {
        const { x, y } = this.anchorPoint({ width, height });
        this.view.pivot.set(x, y);
    }

    protected override anchorPoint({ width, height }: Size): { x: number; y: number } {
        const { anchorPart, pivotPlace } = this;
        return { x: anchorPart.x * width + pivotPlace.x, y: anchorPart.y * height + pivotPlace.y };
    }

    protected override placeChanged(x: number, y: number): void {
        this.view.position.set(x, y);
    }

    protected override visibleChanged(visible: boolean): void {
        this.view.visible = visible;
    }

    /** Whether a touch at this point of its own is meant for it. */
    protected takesPoint(x: number, y: number): boolean {
        return x >= 0 && y >= 0 && x < this.width && y < this.height;
    }

    private updateTouch(): void {
        this.view.eventMode = this.touchEnabled ? 'static' : this.idleMode;
        if (this.touchEnabled)
            Object.assign(this.view, { containsPoint: ({ x, y }: { x: number; y: number }) => this.takesPoint(x, y) });
        else Reflect.deleteProperty(this.view, 'containsPoint'); // it would still cover what lies behind
    }
}

frame.add('layout', flushLayout);
