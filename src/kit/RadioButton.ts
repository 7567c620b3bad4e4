import { textBeside } from './CheckBox';
import { RadioGroup, type RadioValue } from './RadioGroup';
import { ToggleButton } from './ToggleButton';

const INK = 0x5a3018;

/** One choice of a group; a tap selects it and never takes the choice back. */
export class RadioButton extends ToggleButton {
    /** What the group answers while this one is selected. */
    value: RadioValue = '';
    private company = new RadioGroup();

    /** Without a picture of its own it is a dot with the text beside it, else a tab with the text on it. */
    constructor(label = '', source = '') {
        super(source || 'radio_off', label);
        if (!source) textBeside(this);
        if (source.startsWith('tab_')) this.onColor = INK; // a chosen tab is of paper
        this.company.add(this);
        this.onDispose(() => this.company.remove(this));
    }

    get group(): RadioGroup {
        return this.company;
    }

    set group(group: RadioGroup) {
        this.company.remove(this);
        this.company = group;
        group.add(this);
    }

    protected override tapped(): void {
        this.company.choose(this);
    }
}
