import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { markedLids } from './marks';
import type { GroupRow } from './RecyclePop';

/** With so few cells left, ticking is enough to recycle. */
const NEARLY_FULL = 2;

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

    /** Shows the tick. When the bag is nearly full, what is marked is recycled at once, as far as the player may do so. */
    selectItem(isOn: boolean): void {
        this.select.source = isOn ? 'hide_select' : 'hide_unselect';
        const { bag, privilege } = gd;
        if (!isOn || bag.emptyItemGridCount > NEARLY_FULL || !bag.autoRecycleBoo || !privilege.zidonghuishou) return;
        const lids = markedLids().filter(lid => {
            const item = bag.bagDic[lid.toString()];
            return item && !Logic.isItemShowArrow(item);
        });
        if (lids.length) bag.recycle(lids);
        bag.recycleLids = {};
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
