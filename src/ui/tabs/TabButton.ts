/*
 * Copies the state of a tab into a radio button whenever its data changes; subclasses choose the
 * picture and add the label or other looks.
 */
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { RadioButton } from '#kit/RadioButton';
import { filters } from '#platform/filters';
import type { TabItem } from './TabItem';

const GOLD = 0xe8bc62;

/** What all tab buttons share. */
export abstract class TabButton extends ItemRenderer<TabItem> {
    readonly radio: RadioButton;

    constructor(source: string) {
        super();
        this.radio = new RadioButton('', source);
        Object.assign(this.radio.caption, { color: GOLD, size: 18 });
    }

    /** 0: locked; such a tab carries no red dot. */
    get isPageBtn(): number {
        return this.data?.open ? 1 : 0;
    }

    override createChildren(): void {
        super.createChildren();
        this.addChild(this.radio);
    }

    protected override dataChanged(): void {
        const { data, radio } = this;
        // Without data the radio button keeps what it showed last.
        if (!data) return;
        radio.group = data.group;
        radio.value = data.value;
        // Only an explicit false disables the button. A locked tab is merely drawn grey below and
        // stays enabled unless its data says otherwise.
        radio.enabled = data.enabled !== false;
        radio.name = data.name;
        radio.selected = data.isSelect;
        this.filters = data.open ? null : [filters.gray];
    }
}
