import type { GridData } from '#core/grids/GridData';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

/** Asks how many of a thing: by the slider, the buttons beside it, or the number itself. */
export abstract class CountPop extends skinned(PopUpBase, 'CountPopSkin') {
    /** How many are chosen. */
    showNum = 1;

    /** How many there are to choose from. */
    protected get most(): number {
        return this.hslider.maximum;
    }

    protected get least(): number {
        return 1;
    }

    override createBlackRect(): void {
        this.addShade();
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(this.hslider.onChange(count => this.choose(count)));
        this.hold(
            this.txt_num.onChange(text => {
                this.showNum = Number(text);
            }),
        );
        this.hold(this.txt_num.onFocus(isFocused => isFocused || this.choose(this.showNum)));
        this.addAutoEventListener(() => this.choose(this.showNum - 1), this.btn_del);
        this.addAutoEventListener(() => this.choose(this.showNum + 1), this.btn_add);
        this.addAutoEventListener(() => this.choose(this.most), this.btn_max);
        this.addAutoEventListener(this.confirm, this.btn_sure);
    }

    /** Shows what is counted; what was chosen stays as far as there are so many. */
    protected ask(title: string, verb: string, cell: GridData, most: number): void {
        this.txt_title.text = title;
        this.btn_sure.label = verb;
        this.item.data = cell;
        this.txt_desc.text = cell.config?.[ITEM.name] ?? '';
        this.hslider.minimum = this.least;
        this.hslider.maximum = most;
        this.hslider.enabled = most > 1;
        this.choose(this.showNum);
    }

    /** The player has agreed to `showNum`. */
    protected abstract act(): void;

    private choose(count: number): void {
        this.showNum = Math.max(this.least, Math.min(Math.floor(count) || 1, this.most));
        this.hslider.value = this.showNum;
        this.txt_num.text = this.showNum;
        this.btn_del.enabled = this.showNum > this.least;
        this.btn_add.enabled = this.btn_max.enabled = this.showNum < this.most;
    }

    private confirm(): void {
        this.choose(this.showNum); // it may still be written in
        this.act();
        this.closeUI();
    }
}
