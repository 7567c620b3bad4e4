import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { DragManager } from '#ui/drag/DragManager';
import type { UIBase } from '#ui/UIBase';

/** Two taps within this time are one double tap. */
const MEMORY = 400;
const RIGHT_BUTTON = 2;

/** Acts on an item that is tapped twice, or once with the right button; on touch screens one tap opens its tip. */
export class DoubleTap {
    /** The item that was tapped first; '' for none. */
    private first = '';
    private forget = (): void => {};

    constructor(private readonly view: UIBase) {}

    tap(cell: BagEquipGridData, x: number, y: number, act: () => void): void {
        if (gd.arpgInst.clickType === RIGHT_BUTTON) {
            act();
            DragManager.instance.stopEvent();
            return;
        }
        const key = String(cell.lid);
        const isSecond = key === this.first;
        if (!this.first && DragManager.instance._touchStatus) return;
        this.clear();
        if (isSecond) return act();
        this.first = key;
        this.forget = this.view.later(MEMORY, () => {
            this.first = '';
            if (Capability.mobileUI) gd.bag.clickHandler(cell, x, y);
        });
    }

    clear(): void {
        this.forget();
        this.first = '';
    }
}
