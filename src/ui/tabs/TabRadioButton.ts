import { TabButton } from './TabButton';

const CREAM = 0xfff3c4;
const [RELEASED, PRESSED] = ['btn_chosen_04', 'btn_chosen_05'];

/** A tab of a page. */
export class TabRadioButton extends TabButton {
    constructor() {
        super(RELEASED);
        Object.assign(this.radio, { width: 115, height: 40 });
        Object.assign(this.radio.caption, { color: CREAM, stroke: 2 });
    }

    protected override dataChanged(): void {
        super.dataChanged();
        const { image = [], showDesc = '' } = this.data ?? {};
        this.radio.source = image.length ? (image[0] ?? '') : RELEASED;
        this.radio.onSource = image.length ? (image[1] ?? '') : PRESSED;
        this.radio.label = showDesc;
    }
}
