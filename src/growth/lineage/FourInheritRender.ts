import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { type Amount, readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { LineageModel } from '#net/messages/groups/LineageModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { moneyTipOn } from '#ui/tips/itemTips';
import { blessingCost } from './InheritData';

const SHEET = 'fourinherit-sheet_json.';

/** A beast of heaven: its blessing, and the price of the next level. */
export class FourInheritRender extends skinned(ItemRendererBase<number>, 'FourInheritRenderSkin') {
    private get row(): Row<'lineage'> | undefined {
        return gd.inherit.getNewCfgByType(this.data ?? 0);
    }

    private get price(): Amount | undefined {
        return this.row && readCost(blessingCost(this.row))[0];
    }

    protected override toInitUIInfo(): void {
        this.btn_up.onTap(() => this.upgrade());
        moneyTipOn(this.img_cost, () => this.price?.id ?? 0);
    }

    protected override toInitDataBase(): void {
        const { row, price } = this;
        if (!row) return;
        this.img_word.source = SHEET + row.word;
        this.img_icon.source = SHEET + row.icon;
        this.txt_lv.text = `lv:${row.level}`;
        this.txt_tips.runs = Html.toEle(tipsOf(row));
        this.grp_cost.visible = price !== undefined;
        this.img_max.visible = !price;
        if (!price) return;
        const held = gd.bag.getCount(price.id);
        const colour = getCol(held >= price.count ? TextStyle.good : TextStyle.bad);
        this.txt_cost.runs = Html.toEle(`${Html.str(held, colour)}/${price.count}`);
        this.img_cost.source = CommonUtils.getMoneyIcon(price.id);
    }

    private upgrade(): void {
        const { row, price } = this;
        if (!row || !price) return;
        const unmet = row.condition.split('&').filter(id => id && !Logic.checkCondition(id));
        for (const id of unmet) ncm.err(Logic.getConditionShow(id));
        if (unmet.length) return;
        const lack = price.count - gd.bag.getCount(price.id);
        if (lack <= 0) LineageModel.ins().send1(this.data ?? 0);
        else ncm.err(Lang.get('需要{0}*{1}', cm.item[price.id]?.[ITEM.name] ?? '', lack));
    }
}

/** Some platforms have words of their own, and each career may have. */
function tipsOf(row: Row<'lineage'>): string {
    const parts = (CommonUtils.onPlatform(row.pingtai) ? row.tips2 : row.tips).split('|');
    return parts[gd.player.career - 1] ?? parts[0] ?? '';
}
