import { Component } from '../skins/Component';

/** A cell of a list. The list uses it again and again: for another item it gets other `data`. */
export class ItemRenderer<T = unknown> extends Component {
    /** Position in the list, from 0. */
    itemIndex = -1;
    private shownData: T | null = null;
    private isSelected = false;

    get data(): T | null {
        return this.shownData;
    }

    set data(data: T | null) {
        this.shownData = data;
        this.create();
        this.dataChanged();
    }

    get selected(): boolean {
        return this.isSelected;
    }

    set selected(selected: boolean) {
        if (selected === this.isSelected) return;
        this.isSelected = selected;
        this.create();
        this.selectedChanged();
    }

    /** For the list: shows another item. `selected` is right before `dataChanged` runs, and told after it. */
    showItem(data: T | null, index: number, selected: boolean): void {
        const isTold = selected === this.isSelected;
        this.itemIndex = index;
        this.isSelected = selected;
        this.data = data;
        if (!isTold) this.selectedChanged();
    }

    /** Shows `data`; runs each time it is set. */
    protected dataChanged(): void {}

    /** Shows whether it is selected: in the skin's states "up" and "down". */
    protected selectedChanged(): void {
        this.currentState = this.isSelected ? 'down' : 'up';
    }
}

export type RendererClass = new () => ItemRenderer;
