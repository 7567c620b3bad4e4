import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { DragManager } from '../drag/DragManager';
import type { UIBase } from '../UIBase';

/** After this time a tap counts as a single one … */
const MEMORY = 400;
/** … but a second one that comes a little later still acts: thumbs and slow devices need longer. */
const LATE = 500;
const RIGHT_BUTTON = 2;

/** Tells a double tap on an item from a single one; the right button needs only one tap. */
export class DoubleTap<Cell extends GridData = GridData> {
    /** The item that was tapped first; '' for none. */
    private first = '';
    /** The item whose single tap has just run; '' for none. */
    private last = '';
    private forget = (): void => {};

    /** `single`: runs when no second tap has come; on touch screens it mostly shows the item's tip. */
    constructor(
        private readonly view: UIBase,
        private readonly single: (cell: Cell, x: number, y: number) => void,
    ) {}

    /** A tap at a point of the stage; the second one on the same item acts. */
    tap(cell: Cell, x: number, y: number, act: () => void): void {
        if (gd.arpgInst.clickType === RIGHT_BUTTON) {
            act();
            DragManager.instance.stopEvent();
            return;
        }
        const key = String(cell.lid);
        const { _touchStatus, targetData } = DragManager.instance;
        // a mouse picks up what it clicks, which is no reason to ignore the click
        if (!this.first && _touchStatus && String(targetData?.lid) !== key) return;
        const isSecond = key === this.first || key === this.last;
        this.clear();
        if (isSecond) {
            DragManager.instance.stopEvent();
            return act();
        }
        this.first = key;
        this.forget = this.view.later(MEMORY, () => {
            this.first = '';
            this.last = key;
            this.forget = this.view.later(LATE, () => this.clear());
            this.single(cell, x, y);
        });
    }

    clear(): void {
        this.forget();
        this.first = this.last = '';
    }
}
