import { TabButton } from './TabButton';

/** A tab of a page that has them side by side. */
export class TabHorRadioButton extends TabButton {
    constructor() {
        super('tab_off');
        Object.assign(this.radio, { width: 128, height: 42 });
    }

    protected override dataChanged(): void {
        super.dataChanged();
        this.radio.label = this.data?.showDesc ?? '';
    }
}
