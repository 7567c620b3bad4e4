import { Button } from './Button';
import { Signal } from './Signal';

/** A button that each tap turns on or off, before anybody else hears of the tap. */
export class ToggleButton extends Button {
    private readonly changes = new Signal<boolean>();

    constructor(source = '', label = '') {
        super(source, label);
        this.onTap(() => this.tapped());
    }

    /** Called when the player has turned it on or off. */
    onChange(changed: (selected: boolean) => void): () => void {
        return this.changes.add(changed);
    }

    protected tapped(): void {
        this.selected = !this.selected;
        this.changes.send(this.selected);
    }
}
