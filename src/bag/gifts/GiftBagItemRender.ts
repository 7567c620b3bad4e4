import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { offerMark } from '#ui/slots/upgradeMark';
import { ItemUseType } from '../model/kinds';

/** Something that a gift bag offers. */
export interface GiftBagReward {
    itemId: number;
    count: number;
    /** Several bags are opened together: each reward tells how many of them. */
    isPiLiang: boolean;
}

const MOST = 999;
/** Where the slot stands beside the buttons, and without them. */
const [BESIDE, ALONE] = [0, 21];

export class GiftBagItemRender extends skinned(ItemRendererBase<GiftBagReward>, 'GiftBagItemRenderSkin') {
    /** How many bags are opened for it. */
    private count = 0;

    protected override toInitUIInfo(): void {
        this.btn_jian.onTap(() => this.plan(this.count - 1));
        this.btn_add.onTap(() => {
            if (this.unplanned > 0) this.plan(this.count + 1);
        });
        this.openNum.onChange(text => this.type(Number(text)));
        this.openNum.onFocus(() => this.plan(this.count));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        const row = cm.item[data?.itemId ?? 0];
        if (!data || !row) return;
        const content = row[ITEM.useType] === ItemUseType.box ? BoxUtil.getBoxList(data.itemId)?.[0] : undefined;
        this.item.data = content ?? GridFactory.createItemGridVo(data.itemId, null, data.count);
        this.item.x = data.isPiLiang ? BESIDE : ALONE;
        this.img_arrow.source = offerMark(GridFactory.createEquipGridVo(data.itemId, null, 1), row);
        this.img_arrow.x = this.item.x + 38;
        this.grp_piLiang.visible = data.isPiLiang;
        this.count = 0;
        this.openNum.text = 0;
    }

    protected override setSelected(selected: boolean): void {
        this.img_select.visible = selected && !this.data?.isPiLiang;
    }

    /** How many bags are not planned yet. */
    private get unplanned(): number {
        return gd.bag.giftBagOpenMaxNum - gd.bag.giftBagOpenNum;
    }

    /** What is typed replaces what was planned here, as far as there are bags. */
    private type(count: number): void {
        this.write(0);
        this.count = Math.max(0, Math.min(count, this.unplanned, MOST));
        this.write(this.count);
        if (this.openNum.text) this.openNum.text = this.count;
    }

    private plan(count: number): void {
        this.count = Math.max(0, count);
        this.openNum.text = this.count;
        this.write(this.count);
    }

    private write(count: number): void {
        if (this.data) gd.bag.updateGiftBagOpenInfo(this.data.itemId, count);
    }
}
