import { ToggleButton } from './ToggleButton';

/** A box to tick, with its text beside it. */
export class CheckBox extends ToggleButton {
    constructor(label = '', source = 'check_off') {
        super(source, label);
        textBeside(this);
    }
}

/** The button's picture keeps its size, and the text follows it. */
export function textBeside({ background, caption }: ToggleButton): void {
    Object.assign(background, { right: Number.NaN, top: Number.NaN, bottom: Number.NaN, verticalCenter: 0 });
    Object.assign(caption, { left: 36, right: 0, align: 'left', bold: false, size: 18 });
}
