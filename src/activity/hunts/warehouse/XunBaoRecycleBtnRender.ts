import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';

/** A group of finds with its tick; `key`: the first thing of the group, none for automatic recycling. */
interface FindGroup {
    key?: string;
    isTicked: boolean;
    choose: () => void;
}

const SPONSORS = 7;

/** A group of finds that can be recycled; without a key, automatic recycling. */
export class XunBaoRecycleBtnRender extends skinned(ItemRenderer<FindGroup>, 'RecycleBtnRenderSkin') {
    override createChildren(): void {
        super.createChildren();
        this.rectbg.onTap(() => this.data?.choose());
        this.label.onTap(() => this.showGroup());
        this.tips.onTap(() => uim.show(UIType.MengZhuLingPop, new UIData(undefined, 0, SPONSORS)));
    }

    protected override dataChanged(): void {
        const { data } = this;
        if (!data) return;
        const rule = data.key === undefined ? undefined : cm.huishou[data.key];
        if (rule) this.label.runs = [{ text: rule.typename, underline: true }];
        else this.label.text = Lang.get('自动回收');
        this.tips.visible = !rule && !gd.privilege.zidonghuishou;
        this.select.source = data.isTicked ? 'hide_select' : 'hide_unselect';
    }

    private showGroup(): void {
        const { data } = this;
        if (data?.key === undefined) return data?.choose();
        uim.hide(UIType.RecycleTipsDialog);
        uim.show(UIType.RecycleTipsDialog, new UIData(data.key));
    }
}
