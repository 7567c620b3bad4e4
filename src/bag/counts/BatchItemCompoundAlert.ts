import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { ItemKind } from '../model/kinds';
import { CountPop } from './CountPop';

const APART = 2;

/** Makes many of something at once, or takes many apart; it is opened with the recipe, and whether all are to succeed. */
export class BatchItemCompoundAlert extends CountPop {
    private get recipe(): Row<'compound'> {
        return this.opd.data as Row<'compound'>;
    }

    private get isCertain(): boolean {
        return this.opd.args[0] === true;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        const { type4, itemid1, product } = this.recipe;
        const isApart = type4 === APART;
        const [shown] = readCost(isApart ? itemid1 : product);
        const cell = GridFactory.createItemGridVo(shown?.id ?? 0, null, 1);
        const most = this.getCanBuyMaxNum();
        this.showNum = cm.item[cell.itemId]?.[ITEM.kind] === ItemKind.equipment ? 1 : most;
        const [title, verb] = isApart ? ['批量分解', '分 解'] : ['批量合成', '合 成'];
        this.ask(Lang.get(title), Lang.get(verb), cell, most);
        this.btn_sure.enabled = most > 0;
    }

    override update(id: number): void {
        if (id === Notif.compoundResult) this.closeUI();
    }

    /** None, if the materials are not enough for one. */
    protected override get least(): number {
        return Math.min(1, this.getCanBuyMaxNum());
    }

    /** How many the materials are enough for. */
    getCanBuyMaxNum(): number {
        const { itemid1, baiFenbai } = this.recipe;
        const cost = [...readCost(itemid1), ...(this.isCertain ? readCost(baiFenbai) : [])];
        return Math.floor(Math.min(...cost.map(({ id, count }) => gd.bag.getCount(id, true) / count)));
    }

    protected override act(): void {
        if (this.most > 0) CompoundModel.ins().send3(this.recipe.id, this.showNum, Number(this.isCertain));
    }
}
