/*
 * Draws one entry of a cost: picture or moving effect, caption, coloured count and an optional
 * button. dataChanged does the work and reads the bag each time, so drawing an entry again is
 * enough to follow a changed count. It also keeps the grid data that the tip opens with.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { quickGetItem } from '#core/costs/quickGetItem';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { js_gameVars } from '#core/settings';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { UISceneEffectAnimation } from '../previews/UISceneEffectAnimation';
import { tipOn } from '../tips/hoverTips';
import { showItemTip } from '../tips/itemTips';
import type { UseConsumptionOb } from './UseConsumptionOb';

/** One item of a cost. */
export interface CostEntry {
    /** 0: a condition, which shows nothing here. */
    type: number;
    itemId: number;
    needNum: number;
    /**
     * Shared by all entries of one cost; it holds how they are shown.
     */
    info: UseConsumptionOb;
}

/** An item of a cost: its picture, and how many are needed. */
export class UseConsumptionRender extends skinned(ItemRenderer<CostEntry>, 'UseConsumptionSkin') {
    private readonly sceneEffect = Object.assign(new UISceneEffectAnimation(), { x: 30, y: 30, enabled: false });
    private itemGridData: ItemGridData | null = null;

    override createChildren(): void {
        super.createChildren();
        tipOn(this.touchGroup, event => this.overs(event));
        this.btn.onTap(() => this.onTouch());
        // The effect is created by this cell, so it has to go with it.
        this.onDispose(() => this.sceneEffect.dispose());
    }

    protected override dataChanged(): void {
        const { data } = this;
        const row = data?.type ? cm.item[data.itemId] : undefined;
        // Reached with no data, with type 0 or with an unknown id. The dispose here is not final:
        // the next valid entry calls init on the same effect.
        if (!data || !row) return this.sceneEffect.dispose();
        const { itemId, needNum, info } = data;
        const owned = gd.bag.getCount(itemId, info.isAll);
        this.itemGridData = GridFactory.createItemGridVo(itemId, null, 0);
        this.showIcon(itemId, Number(row[ITEM.iconEffect]) || 0, Boolean(row[ITEM.stillIcon]));
        // A given style wins. Otherwise 3 held of 5 needed gives bad and 5 of 5 gives good; a need
        // of 0 gives bad, whatever is held.
        const style = info.fontStyle ?? (needNum > 0 && owned >= needNum ? TextStyle.good : TextStyle.bad);
        // The caption takes only a given style; the one worked out from the counts colours nothing
        // but the count.
        if (info.fontStyle !== null) this.xh.style = info.fontStyle;
        this.xh.text = info.costStr || Lang.get('消耗：');
        // Side by side, only the first entry carries the caption; one below the other, each does.
        this.xh.visible = !info.row || this.itemIndex === 0;
        const needed = info.showWan ? Html.numToWan(needNum) : needNum;
        const counted = (count: string | number): string => Html.str(count, getCol(style));
        // With needShowAll only the held count is coloured: for 3 of 5 the "3" gets the colour and
        // "/5" stays plain.
        this.detail.runs = Html.toEle(info.needShowAll ? `${counted(owned)}/${needed}` : counted(needed));
        this.btn.visible = info.addbol;
    }

    /** Opens the tip of the item. */
    private overs({ x, y }: ControlEvent): void {
        if (this.itemGridData) showItemTip(this.itemGridData, x, y);
    }

    /** Shows where to get more. */
    private onTouch(): void {
        if (this.data) quickGetItem(this.data.itemId);
    }

    private showIcon(itemId: number, effectId: number, hasStill: boolean): void {
        // Low performance stops the effect only for items that have a still picture; the others
        // would have nothing to show instead.
        const moves = effectId > 0 && !(js_gameVars.lowPerformance && hasStill);
        this.icon.source = moves ? '' : CommonUtils.getMoneyIcon(itemId);
        // Called for still items too, with 0, since the cell may have shown a moving item before.
        this.sceneEffect.init(this.effGroup, moves ? effectId : 0);
    }
}
