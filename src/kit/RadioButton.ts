import { textInside } from './Button';
import { textBeside } from './CheckBox';
import { RadioGroup, type RadioValue } from './RadioGroup';
import { ToggleButton } from './ToggleButton';

const DOT = 'radio_off';
const INK = 0x5a3018;

/** One choice of a group; a tap selects it and never takes the choice back. */
export class RadioButton extends ToggleButton {
    /** What the group answers while this one is selected. */
    value: RadioValue = '';
    private company = new RadioGroup();

    constructor(label = '', source = DOT) {
        super('', label);
        this.source = source || DOT;
        this.company.add(this);
        this.onDispose(() => this.company.remove(this));
    }

    /** The text stands beside a dot, and on every other picture. */
    override get source(): string {
        return super.source;
    }

    override set source(source: string) {
        const wasDot = super.source === DOT;
        super.source = source;
        if (source === DOT) textBeside(this);
        else if (wasDot) textInside(this);
        this.onColor = source.startsWith('tab_') ? INK : null; // a chosen tab is of paper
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
