import { isSet, type Size } from './Box';
import { Control } from './Control';
import type { Layout } from './layouts';

/** A control with children: each on its own place by `x`, `y` and constraints, or in the order of a layout. */
export class Group extends Control {
    private readonly childList: Control[] = [];
    private childLayout: Layout | null = null;

    /** From the lowest to the topmost. */
    get children(): readonly Control[] {
        return this.childList;
    }

    get layout(): Layout | null {
        return this.childLayout;
    }

    set layout(layout: Layout | null) {
        this.childLayout = layout;
        this.invalidate();
    }

    /** True for windows, the head-up display and the bodies of lists: a change within redraws nothing outside. */
    get isRenderGroup(): boolean {
        return this.view.isRenderGroup;
    }

    set isRenderGroup(isGroup: boolean) {
        this.view.isRenderGroup = isGroup;
    }

    /** Adds a child on top, also one that is already here. */
    addChild<T extends Control>(child: T): T {
        return this.addChildAt(child, this.childList.length);
    }

    addChildAt<T extends Control>(child: T, index: number): T {
        child.parent?.removeChild(child);
        index = Math.min(index, this.childList.length);
        const above = this.childList[index];
        this.childList.splice(index, 0, child);
        this.view.addChildAt(child.view, above ? this.view.getChildIndex(above.view) : this.view.children.length);
        child.attach(this);
        this.invalidate();
        return child;
    }

    /** Puts a child just below another one. */
    addChildBelow<T extends Control>(child: T, sibling: Control): T {
        child.parent?.removeChild(child);
        return this.addChildAt(child, this.getChildIndex(sibling));
    }

    removeChild(child: Control): void {
        const index = this.childList.indexOf(child);
        if (index < 0) return;
        this.childList.splice(index, 1);
        this.view.removeChild(child.view);
        child.attach(null);
        this.invalidate();
    }

    /** Takes all children off; they can be used again. */
    removeChildren(): void {
        for (const child of [...this.childList]) this.removeChild(child);
    }

    /** Ends all children for good. */
    disposeChildren(): void {
        for (const child of [...this.childList]) child.dispose();
    }

    /** -1: not here. */
    getChildIndex(child: Control): number {
        return this.childList.indexOf(child);
    }

    setChildIndex(child: Control, index: number): void {
        this.addChildAt(child, index);
    }

    /** The child of this name, also from groups within. */
    getChildByName(name: string): Control | null {
        for (const child of this.childList) if (child.name === name) return child;
        for (const child of this.childList) {
            const found = child instanceof Group ? child.getChildByName(name) : null;
            if (found) return found;
        }
        return null;
    }

    override dispose(): void {
        this.disposeChildren();
        super.dispose();
    }

    protected override measureContent(width: number): Size {
        const size = this.childLayout?.measure(this.inOrder(), width) ?? { width: 0, height: 0 };
        for (const child of this.childList) {
            if (!child.visible || (this.childLayout && child.includeInLayout)) continue;
            child.measure(isSet(width) ? child.widthIn(width) : Number.NaN);
            if (!child.includeInLayout) continue;
            const reach = child.reach();
            size.width = Math.max(size.width, reach.width);
            size.height = Math.max(size.height, reach.height);
        }
        return size;
    }

    protected override arrangeContent(width: number, height: number): void {
        super.arrangeContent(width, height);
        this.childLayout?.arrange(this.inOrder(), width, height);
        for (const child of this.childList)
            if (child.visible && !(this.childLayout && child.includeInLayout)) child.placeIn(width, height);
    }

    private inOrder(): Control[] {
        return this.childList.filter(child => child.visible && child.includeInLayout);
    }
}
