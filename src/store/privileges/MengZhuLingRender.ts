import { BoxUtil } from '#core/BoxUtil';
import { quickGetItem } from '#core/costs/quickGetItem';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { careerOrFirst } from '#ui/tips/careerPart';

/** The perk is bought, but its reward is still to come. */
const REWARD_WAITS = 1;

/** Whether the player owns a perk, and all that belongs to it. */
export function isActive(id: number): boolean {
    const owned = gd.privilege.privilegeInfo[id];
    return owned !== undefined && owned.firstReward !== REWARD_WAITS;
}

/** One perk: what it does, what comes with it, and the button that uses its token. */
export class MengZhuLingRender extends skinned(ItemRendererBase<Row<'mengzhuling'>>, 'MengZhuRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn_active.onTap(() => this.onClick());
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { id, item, firstReward, desc } = this.data;
        this.img_bg.source = `bg_mengzhuling_${id}`;
        this.img_title.source = `sponsorship_word_title_${id}`;
        this.img_money.source = `sponsorship_word_title_1_${id}`;
        this.list_render.items = BoxUtil.getItemOrBox(firstReward);
        this.txt_att.runs = Html.toEle(careerOrFirst(desc, '|', gd.player.career));
        const owned = isActive(id);
        this.img_jihuo.visible = owned;
        this.btn_active.visible = !owned;
        this.updateHint(this.btn_active, !owned && gd.bag.getCount(item) > 0);
    }

    private onClick(): void {
        const token = this.data?.item ?? 0;
        const held = gd.bag.itemList.find(entry => entry.itemId === token);
        if (held) gd.bag.sendReqUseItem(1, token, 0, held.lid);
        else quickGetItem(token);
    }
}
