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

    private get isApart(): boolean {
        return this.recipe.type4 === APART;
    }

    /** What is made, or taken apart. */
    private get shown(): number {
        const { itemid1, product } = this.recipe;
        return readCost(this.isApart ? itemid1 : product)[0]?.id ?? 0;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showNum = cm.item[this.shown]?.[ITEM.kind] === ItemKind.equipment ? 1 : this.getCanBuyMaxNum();
        this.showRecipe();
    }

    /** The materials may get fewer meanwhile. */
    override update(id: number, data?: unknown): void {
        if (id === Notif.compoundResult) this.closeUI();
        else if (id === Notif.bagChanged && data) this.redraw(this.showRecipe);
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

    private showRecipe(): void {
        const [title, verb] = this.isApart ? ['批量分解', '分 解'] : ['批量合成', '合 成'];
        const most = this.getCanBuyMaxNum();
        this.ask(Lang.get(title), Lang.get(verb), GridFactory.createItemGridVo(this.shown, null, 1), most);
        this.btn_sure.enabled = most > 0;
    }
}
