import type { RadioButton } from './RadioButton';
import { Signal } from './Signal';

export type RadioValue = string | number;

/** Radio buttons of which one at most is selected. */
export class RadioGroup {
    private readonly members: RadioButton[] = [];
    private readonly changes = new Signal<RadioValue>();

    get buttons(): readonly RadioButton[] {
        return this.members;
    }

    get selection(): RadioButton | null {
        return this.members.find(button => button.selected) ?? null;
    }

    /** `null`: none is selected. */
    get selectedValue(): RadioValue | null {
        return this.selection?.value ?? null;
    }

    /** Selects without telling anybody. */
    set selectedValue(value: RadioValue | null) {
        for (const button of this.members) button.selected = button.value === value;
    }

    /** Called with the new value when the player has chosen another button. */
    onChange(changed: (value: RadioValue) => void): () => void {
        return this.changes.add(changed);
    }

    /** For a button that joins. */
    add(button: RadioButton): void {
        this.members.push(button);
    }

    remove(button: RadioButton): void {
        const index = this.members.indexOf(button);
        if (index >= 0) this.members.splice(index, 1);
    }

    /** For a tapped button. */
    choose(button: RadioButton): void {
        if (button.selected) return;
        for (const other of this.members) other.selected = other === button;
        this.changes.send(button.value);
    }
}
