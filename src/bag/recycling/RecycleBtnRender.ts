import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import type { GroupRow } from './RecyclePop';

/** A group of things that can be recycled, with its tick; without data, automatic recycling. */
export class RecycleBtnRender extends skinned(ItemRenderer<GroupRow>, 'RecycleBtnRenderSkin') {
    override createChildren(): void {
        super.createChildren();
        this.label.onTap(() => this.showGroup());
        this.rectbg.onTap(() => gd.bag.sendNotif(Notif.recycleRowTicked, this.rule));
        this.tips.onTap(() => {
            uim.hide(UIType.BagPop);
            uim.show(UIType.MengZhuLingPop);
        });
    }

    /** Shows the tick. When the bag is nearly full, ticking is enough to recycle what is marked. */
    selectItem(isOn: boolean): void {
        this.select.source = isOn ? 'hide_select' : 'hide_unselect';
        if (isOn) gd.bag.recycleMarked();
    }

    protected override dataChanged(): void {
        const { rule } = this;
        if (rule) this.label.runs = [{ text: rule.typename, underline: true }];
        else this.label.text = Lang.get('自动回收');
        this.tips.visible = !rule && !gd.privilege.zidonghuishou;
        if (this.data) this.select.source = this.data[1] ? 'hide_select' : 'hide_unselect';
    }

    private get rule() {
        return this.data ? cm.huishou[this.data[0]] : undefined;
    }

    private showGroup(): void {
        if (!this.data) return gd.bag.sendNotif(Notif.recycleRowTicked, undefined);
        uim.hide(UIType.RecycleTipsDialog);
        uim.show(UIType.RecycleTipsDialog, new UIData(this.data[0]));
    }
}
