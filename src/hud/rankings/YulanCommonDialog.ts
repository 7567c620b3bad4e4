import { Lang } from '#core/Lang';
import { mum } from '#core/late';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { PREVIEWS, type Preview } from './previews';

/** What an event brings, on up to three tabs. `data`: which one, a value of `YulanType`. */
export class YulanCommonDialog extends skinned(PopUpBase, 'YulanCommonDialogSkin') {
    yulanType = 0;
    /** The chosen tab. */
    rankType = 0;
    private readonly tabs = new RadioGroup();

    override myCreated(): void {
        super.myCreated();
        this.buttons.forEach((button, value) => {
            Object.assign(button, { group: this.tabs, value });
        });
        this.hold(this.tabs.onChange(value => this.turnTo(Number(value))));
    }

    override refr(): void {
        super.refr();
        this.yulanType = Number(this.opd.data ?? this.yulanType);
        this.buttons.forEach((button, at) => {
            const tab = this.previews[at];
            button.visible = tab !== undefined;
            button.label = Lang.get(tab?.label ?? '');
        });
        this.tabs.selectedValue = 0;
        this.turnTo(0);
        mum.resiger(this);
    }

    private get buttons() {
        return [this.rbtn0, this.rbtn1, this.rbtn2];
    }

    private get previews(): readonly Preview[] {
        return PREVIEWS[this.yulanType] ?? [];
    }

    private turnTo(tab: number): void {
        this.rankType = tab;
        const preview = this.previews[tab];
        this.txt_title.text = Lang.get(preview?.title ?? '');
        this.scroller.scrollY = 0;
        this.list_render.items = preview?.prizes() ?? [];
    }
}
