import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import type { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { tipOn } from '../tips/hoverTips';
import { showItemTip } from '../tips/itemTips';

export interface CostOptions {
    /** 0: without "消耗：" in front. */
    perfix?: number;
    /** Counts the bound twins, too. */
    addAll?: boolean;
    /** Shows held / needed instead of the needed count. */
    needShowAll?: boolean;
    /** 1: shortens large counts. */
    isWan?: number;
    iconSize?: number;
}

const ICON = 30;
const GAP = 4;
/** Where its tips say they were asked for. */
const SEEN = 5;

/** Draws a cost in one line into a group of the host. */
export class CostComponent {
    private readonly _items: number[] = [];
    private readonly _counts: number[] = [];
    private readonly _labels: Label[] = [];
    private _left = 0;

    constructor(
        private readonly container: Group,
        private readonly option: CostOptions = {},
    ) {}

    /** How wide it has become. */
    getWidth(): number {
        return this._left;
    }

    /** Draws a cost; answers whether the player has enough of everything. */
    setCost(cost: string): boolean {
        this.container.disposeChildren();
        for (const list of [this._items, this._counts, this._labels]) list.length = 0;
        this._left = 0;
        const entries = readCost(cost);
        if (this.option.perfix !== 0) this.addTxt(Lang.get(entries.length ? '消耗：' : '消耗：无'));
        for (const { id, count } of entries) {
            this._items.push(id);
            this._counts.push(count);
            const icon = this.addIcon(CommonUtils.getMoneyIcon(id));
            tipOn(icon, () => this.onOverIcon(icon, id));
            this._labels.push(this.addTxt(this.option.isWan === 1 ? Html.numToWan(count) : String(count)));
        }
        return this.update();
    }

    /** Counts anew what the player has. */
    update(): boolean {
        let isMet = true;
        this._items.forEach((id, at) => {
            const [needed = 0, label] = [this._counts[at], this._labels[at]];
            const owned = this.owned(id);
            const colour = owned >= needed ? Html.New101 : Html.New106;
            if (label && this.option.needShowAll) label.runs = Html.toEle(`${Html.str(owned, colour)}/${needed}`);
            else if (label) label.color = colour;
            if (!owned || owned < needed) isMet = false;
        });
        this.layOut();
        return isMet;
    }

    /** Whether the player has enough now. `showLack`: leads to what is short; `showErr`: names it. */
    satisfied(showLack = false, showErr = false): boolean {
        if (!this._items.length) return false;
        const lack = this._items.find((id, at) => this.owned(id) < (this._counts[at] ?? 0));
        if (lack === undefined) return true;
        if (showLack) gd.bag.showLack(lack);
        if (showErr) ncm.err(`${cm.item[lack]?.[ITEM.name] ?? ''}${Lang.get('不足')}`);
        return false;
    }

    /** Adds a text at the end of the line. */
    addTxt(text: string): Label {
        const label = new Label(text);
        label.style = TextStyle.plain;
        label.wrap = false;
        return this.add(label);
    }

    /** Adds a picture at the end of the line, in the middle of its height. */
    addIcon(picture: string): Image {
        const { iconSize = ICON } = this.option;
        const y = Math.trunc(((cm.textstyle[TextStyle.plain]?.size || 18) - iconSize) / 2);
        return this.add(Object.assign(new Image(picture), { width: iconSize, height: iconSize, y }));
    }

    private add<C extends Label | Image>(part: C): C {
        this.container.addChild(part);
        this.layOut();
        return part;
    }

    /** One part after the other, however long the counts have become. */
    private layOut(): void {
        this._left = 0;
        for (const part of this.container.children) {
            part.x = this._left;
            this._left += part.width + GAP;
        }
    }

    private owned(itemId: number): number {
        return gd.bag.getCount(itemId, this.option.addAll ?? false);
    }

    /** Opens the tip of an item beside its picture. */
    private onOverIcon(icon: Image, itemId: number): void {
        const { x, y } = icon.toStage(icon.width, 0);
        showItemTip(GridFactory.createItemGridVo(itemId, null, 0), x, y, SEEN);
    }
}
