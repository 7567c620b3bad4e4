import type { Group } from './Group';

export interface Size {
    width: number;
    height: number;
}

/** Numbers of the layout are NaN while they are not set. */
export const isSet = (value: number): boolean => !Number.isNaN(value);

const FREE = Object.freeze({
    left: Number.NaN,
    right: Number.NaN,
    top: Number.NaN,
    bottom: Number.NaN,
    horizontalCenter: Number.NaN,
    verticalCenter: Number.NaN,
    percentWidth: Number.NaN,
    percentHeight: Number.NaN,
    minWidth: 0,
    maxWidth: Number.POSITIVE_INFINITY,
    minHeight: 0,
    maxHeight: Number.POSITIVE_INFINITY,
});

/** The topmost boxes of all trees whose layout is out of date. */
const stale = new Set<Box>();
let layingOut = false;

/** Lays out everything that changed; once a frame. What changes meanwhile follows, within reason. */
export function flushLayout(): void {
    for (let round = 0; round < 3 && stale.size; round++) for (const box of [...stale]) box.validate();
}

/**
 * The place and size of a control: what it needs (`measure`), then what it gets (`arrange`).
 * Constraints and the parent's layout beat `x`, `y`, `width` and `height`. Scale and rotation come after the layout and
 * change nothing in it. Reading a place or size lays out at once; else it happens before the frame is drawn.
 */
export abstract class Box {
    /** Width and height that it needs, once measured. */
    needed: Size = { width: 0, height: 0 };
    protected isStale = true;
    private parentGroup: Group | null = null;
    private arrangedSize: Size = { width: 0, height: 0 };
    private explicitWidth = Number.NaN;
    private explicitHeight = Number.NaN;
    private measuredFor = Number.NaN;
    private ownPlace = { x: 0, y: 0 };
    private currentPlace = { x: 0, y: 0 };
    private isVisible = true;
    private isInLayout = true;
    private constraints = FREE;

    constructor() {
        stale.add(this);
    }

    get parent(): Group | null {
        return this.parentGroup;
    }

    /** Where its anchor stands in the parent. */
    get x(): number {
        this.validate();
        return this.currentPlace.x;
    }

    set x(value: number) {
        this.ownPlace.x = value;
        this.moveFreely();
    }

    get y(): number {
        this.validate();
        return this.currentPlace.y;
    }

    set y(value: number) {
        this.ownPlace.y = value;
        this.moveFreely();
    }

    /** Set NaN to go back to the width of the content. */
    get width(): number {
        return this.currentSize.width;
    }

    set width(value: number) {
        if (value === this.explicitWidth) return;
        this.explicitWidth = value;
        this.invalidate();
    }

    get height(): number {
        return this.currentSize.height;
    }

    set height(value: number) {
        if (value === this.explicitHeight) return;
        this.explicitHeight = value;
        this.invalidate();
    }

    /** Distance to the parent's edge; with `right` it gives the width. */
    get left(): number {
        return this.constraints.left;
    }

    set left(value: number) {
        this.constrain('left', value);
    }

    get right(): number {
        return this.constraints.right;
    }

    set right(value: number) {
        this.constrain('right', value);
    }

    get top(): number {
        return this.constraints.top;
    }

    set top(value: number) {
        this.constrain('top', value);
    }

    get bottom(): number {
        return this.constraints.bottom;
    }

    set bottom(value: number) {
        this.constrain('bottom', value);
    }

    /** Distance of its middle from the parent's middle. */
    get horizontalCenter(): number {
        return this.constraints.horizontalCenter;
    }

    set horizontalCenter(value: number) {
        this.constrain('horizontalCenter', value);
    }

    get verticalCenter(): number {
        return this.constraints.verticalCenter;
    }

    set verticalCenter(value: number) {
        this.constrain('verticalCenter', value);
    }

    /** Part of the parent's width; in a row, of what the others leave. */
    get percentWidth(): number {
        return this.constraints.percentWidth;
    }

    set percentWidth(value: number) {
        this.constrain('percentWidth', value);
    }

    get percentHeight(): number {
        return this.constraints.percentHeight;
    }

    set percentHeight(value: number) {
        this.constrain('percentHeight', value);
    }

    get minWidth(): number {
        return this.constraints.minWidth;
    }

    set minWidth(value: number) {
        this.constrain('minWidth', value);
    }

    get maxWidth(): number {
        return this.constraints.maxWidth;
    }

    set maxWidth(value: number) {
        this.constrain('maxWidth', value);
    }

    get minHeight(): number {
        return this.constraints.minHeight;
    }

    set minHeight(value: number) {
        this.constrain('minHeight', value);
    }

    get maxHeight(): number {
        return this.constraints.maxHeight;
    }

    set maxHeight(value: number) {
        this.constrain('maxHeight', value);
    }

    /** What is invisible takes no room. */
    get visible(): boolean {
        return this.isVisible;
    }

    set visible(value: boolean) {
        if (value === this.isVisible) return;
        this.isVisible = value;
        this.visibleChanged(value);
        this.parent?.invalidate();
    }

    /** False: the parent's layout passes it over, and only constraints or `x` and `y` place it. */
    get includeInLayout(): boolean {
        return this.isInLayout;
    }

    set includeInLayout(value: boolean) {
        this.isInLayout = value;
        this.parent?.invalidate();
    }

    /** Whether its size is given and not found from the content. */
    get hasFixedSize(): boolean {
        return isSet(this.explicitWidth) && isSet(this.explicitHeight);
    }

    /** Asks for a new layout before the next picture. */
    invalidate(): void {
        for (let box: Box = this; !box.isStale; box = box.parent) {
            box.isStale = true;
            if (!box.parent) {
                stale.add(box);
                return;
            }
        }
    }

    /** Lays out now what is out of date in its tree. */
    validate(): void {
        if (layingOut || !stale.size) return;
        let top: Box = this;
        while (top.parent) top = top.parent;
        if (!stale.delete(top)) return;
        layingOut = true;
        try {
            top.measure();
            top.arrange(top.needed.width, top.needed.height);
        } finally {
            layingOut = false;
        }
    }

    /** For the parent: finds the size it needs. `given`: the width it will get, or NaN when that depends on the content. */
    measure(given = Number.NaN): void {
        const { minWidth, maxWidth, minHeight, maxHeight } = this.constraints;
        const wanted = isSet(given) ? given : this.explicitWidth;
        const width = isSet(wanted) ? clamp(wanted, minWidth, maxWidth) : wanted;
        if (!this.isStale && Object.is(width, this.measuredFor)) return;
        this.measuredFor = width;
        let content = this.measureContent(width);
        if (content.width > maxWidth && !isSet(width)) content = this.measureContent(maxWidth);
        this.needed = {
            width: isSet(width) ? width : clamp(content.width, minWidth, maxWidth),
            height: clamp(isSet(this.explicitHeight) ? this.explicitHeight : content.height, minHeight, maxHeight),
        };
    }

    /** For the parent: gives it its size. */
    arrange(width: number, height: number): void {
        const { minWidth, maxWidth, minHeight, maxHeight } = this.constraints;
        width = clamp(width, minWidth, maxWidth);
        height = clamp(height, minHeight, maxHeight);
        if (!this.isStale && width === this.arrangedSize.width && height === this.arrangedSize.height) return;
        this.arrangedSize = { width, height };
        this.isStale = false;
        this.arrangeContent(width, height);
    }

    /** For the parent: puts its upper left corner there. */
    placeCorner(x: number, y: number): void {
        const anchor = this.anchorPoint(this.arrangedSize);
        this.putAt(x + anchor.x, y + anchor.y);
    }

    /** For the parent: puts it where `x`, `y` and the constraints say, in a parent of this size, and arranges it. */
    placeIn(width: number, height: number): void {
        const { left, right, top, bottom, horizontalCenter, verticalCenter } = this.constraints;
        const { ownPlace: own, needed } = this;
        const given = this.widthIn(width);
        const high = this.heightIn(height);
        this.arrange(isSet(given) ? given : needed.width, isSet(high) ? high : needed.height);
        const room = { x: width - this.arrangedSize.width, y: height - this.arrangedSize.height };
        const anchor = this.anchorPoint(this.arrangedSize);
        const x = corner(left, right, horizontalCenter, room.x);
        const y = corner(top, bottom, verticalCenter, room.y);
        this.putAt(isSet(x) ? x + anchor.x : own.x, isSet(y) ? y + anchor.y : own.y);
    }

    /** The width that its constraints give it in a parent of this width, or NaN. */
    widthIn(width: number): number {
        const { left, right, percentWidth } = this.constraints;
        return isSet(left + right) ? Math.max(0, width - left - right) : (width * percentWidth) / 100;
    }

    heightIn(height: number): number {
        const { top, bottom, percentHeight } = this.constraints;
        return isSet(top + bottom) ? Math.max(0, height - top - bottom) : (height * percentHeight) / 100;
    }

    /** How far it reaches from the parent's upper left corner, when the parent takes its size from its content. */
    reach(): Size {
        const { left, right, top, bottom, horizontalCenter, verticalCenter } = this.constraints;
        const { ownPlace: own, needed } = this;
        const anchor = this.anchorPoint(needed);
        const far = (near: number, far: number, center: number, free: number): number => {
            if (isSet(near) || isSet(far)) return (near || 0) + (far || 0);
            return isSet(center) ? 2 * Math.abs(center) : free;
        };
        return {
            width: needed.width + far(left, right, horizontalCenter, own.x - anchor.x),
            height: needed.height + far(top, bottom, verticalCenter, own.y - anchor.y),
        };
    }

    /** The size of the content. `width`: what it will get, or NaN while only the content decides. */
    protected abstract measureContent(width: number): Size;
    /** Its size changed, or something in it. */
    protected abstract arrangeContent(width: number, height: number): void;
    /** Its anchor in its own units. */
    protected abstract anchorPoint(size: Size): { x: number; y: number };
    protected abstract placeChanged(x: number, y: number): void;
    protected abstract visibleChanged(visible: boolean): void;

    /** For the parent that takes it, and with `null` for the one that lets it go. */
    attach(parent: Group | null): void {
        this.parentGroup = parent;
        if (parent) stale.delete(this);
        else if (this.isStale) stale.add(this);
    }

    /** The end of its layout: it stays out of date, and nobody asks for it again. */
    protected leaveLayout(): void {
        this.isStale = true;
        stale.delete(this);
    }

    private get currentSize(): Size {
        this.validate();
        if (!this.isStale) return this.arrangedSize;
        if (!layingOut) this.measure(this.measuredFor); // invisible: nobody arranged it
        return this.needed;
    }

    private constrain(name: keyof typeof FREE, value: number): void {
        if (Object.is(value, this.constraints[name])) return;
        this.constraints = { ...this.constraints, [name]: value };
        if (name.startsWith('m'))
            this.invalidate(); // least and most sizes
        else this.parent?.invalidate();
    }

    private moveFreely(): void {
        const { left, right, top, bottom, horizontalCenter, verticalCenter } = this.constraints;
        if (this.parent?.layout && this.isInLayout) return;
        const isFreeX = !isSet(left) && !isSet(right) && !isSet(horizontalCenter);
        const isFreeY = !isSet(top) && !isSet(bottom) && !isSet(verticalCenter);
        this.putAt(isFreeX ? this.ownPlace.x : this.currentPlace.x, isFreeY ? this.ownPlace.y : this.currentPlace.y);
        if (this.parent && !this.parent.hasFixedSize) this.parent.invalidate();
    }

    private putAt(x: number, y: number): void {
        if (x === this.currentPlace.x && y === this.currentPlace.y) return;
        this.currentPlace = { x, y };
        this.placeChanged(x, y);
    }
}

const clamp = (value: number, least: number, most: number): number => Math.max(least, Math.min(most, value));

/** Where the near edge goes when `room` is left over, or NaN without constraints. */
function corner(near: number, far: number, center: number, room: number): number {
    if (isSet(near)) return near;
    if (isSet(far)) return room - far;
    return room / 2 + center;
}
