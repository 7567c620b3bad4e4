import { radioButtom } from '#ui/tabs/radioButtom';

const WIDTH = 36;

/** A tab in a column at the side of a window; the selected one lies over its neighbours. */
export class BagRadioBottom extends radioButtom {
    constructor() {
        super();
        this.radio.width = this.width = WIDTH;
    }

    protected override dataChanged(): void {
        super.dataChanged();
        if (this.data?.open !== false) this.filters = null;
    }

    protected override selectedChanged(): void {
        super.selectedChanged();
        this.radio.selected = this.selected;
        if (this.selected) this.raise();
    }
}
