import { radioButtom } from '#ui/tabs/radioButtom';

const WIDTH = 36;

/** A tab of the bag. A closed one looks like the others: a tap tells how it is opened. */
export class BagRadioBottom1 extends radioButtom {
    constructor() {
        super(WIDTH);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        this.filters = null;
    }
}
