import type { Observer } from '#core/DataBase';
import type { Control } from '#kit/Control';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import type { Tween } from '#platform/tween';
import { ViewHint } from './hints/ViewHint';
import { Holdings } from './life/Holdings';
import { forgetRedraws, redraw } from './life/redraws';
import type { Subject } from './UIBase';

/**
 * Base of list cells that do more than show their data: `toInitUIInfo` runs once, `toInitDataBase` for each item,
 * `destroy` at the end. What a cell takes through its own operations is given back at its end.
 */
export class ItemRendererBase<T = unknown> extends ItemRenderer<T> implements Observer {
    private readonly _viewHint = new ViewHint();
    private readonly holdings = new Holdings();

    override create(): void {
        if (this.isCreated) return;
        super.create();
        this.toInitUIInfo();
    }

    override dispose(): void {
        if (this.isDisposed) return;
        if (this.isCreated) this.destroy();
        this.holdings.release();
        forgetRedraws(this);
        this._viewHint.dispose();
        super.dispose();
    }

    /** Wires its parts. */
    protected toInitUIInfo(): void {}

    /** Shows `data`. */
    protected toInitDataBase(): void {}

    protected setSelected(_selected: boolean): void {}

    protected destroy(): void {}

    /** A bound model has news. */
    update(_id: number, _data?: unknown): void {}

    bindSubject(...subjects: Subject[]): void {
        for (const subject of subjects) {
            subject.addObserver(this);
            this.holdings.add(() => subject.removeObserver(this));
        }
    }

    redraw(draw: () => void): void {
        redraw(this, draw);
    }

    later(ms: number, run: () => void): () => void {
        return this.holdings.later(ms, run);
    }

    every(ms: number, run: () => void): () => void {
        return this.holdings.every(ms, run);
    }

    countDown(endTime: number, tick: (left: number) => void, end?: () => void): () => void {
        return this.holdings.countDown(endTime, tick, end);
    }

    tween<C extends object>(target: C): Tween<C> {
        return this.holdings.tween(target);
    }

    updateHint(control: Control, show: boolean, x?: number, y?: number, name?: string): void {
        this._viewHint.updateHint(control, show, x, y, name);
    }

    protected override dataChanged(): void {
        this.toInitDataBase();
    }

    protected override selectedChanged(): void {
        super.selectedChanged();
        this.setSelected(this.selected);
    }
}
