import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import type { Control } from '#kit/Control';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { CompoundFirstRender1, type RecipeType } from './CompoundFirstRender';
import type { CompoundItemRender } from './CompoundItemRender';
import { type Candidate, CompoundRandomRender, candidatesOf } from './CompoundRandomRender';

type Recipe = Row<'compound2'>;

interface Parts {
    list_type: List;
    /** What may come of it. */
    list_product: List;
    /** What can be put in, and what tells that there is nothing. */
    list_select: List;
    txt_none: Label;
    /** What was put in, and a sign that something is to go there. */
    render_add: CompoundItemRender;
    img_plus: Control;
}

/** Base of pages on which the server draws what comes of a recipe, and the player chooses a thing that goes in. */
export abstract class DrawnRecipePage extends needs<Parts>()(UIBase) {
    protected get types(): List<RecipeType<Recipe>> {
        return this.list_type as List<RecipeType<Recipe>>;
    }

    protected get candidates(): List<Candidate> {
        return this.list_select as List<Candidate>;
    }

    protected get recipe(): Recipe | undefined {
        return this.types.selectedItem?.arrInfo;
    }

    override myCreated(): void {
        super.myCreated();
        this.types.itemRenderer = CompoundFirstRender1;
        this.candidates.itemRenderer = CompoundRandomRender;
        this.render_add.isShowTips = false;
    }

    /** `calls`: which recipes have a red dot. The chosen one stays chosen, also when others have come before it. */
    protected listRecipes(type: number, calls = (_recipe: Recipe): boolean => false): void {
        const { recipe } = this;
        const recipes = Object.values(cm.compound2).filter(
            row => row.type === type && Logic.checkCondition(row.condition),
        );
        this.types.items = recipes.map(row => ({ type, arrInfo: row, redshow: calls(row) }));
        this.types.selectedIndex = Math.max(0, recipe ? recipes.indexOf(recipe) : 0);
    }

    protected listProducts(): void {
        this.list_product.items = readCost(this.recipe?.product1 ?? '').map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
    }

    protected listCandidates(): void {
        this.candidates.items = candidatesOf(this.recipe?.itemid2 ?? '');
        this.candidates.selectedIndex = -1;
        this.txt_none.visible = !this.candidates.items.length;
    }

    /** The bag has changed: what was put in may be gone. */
    protected followPiece(): void {
        const { render_add, img_plus } = this;
        const { itemId, count } = render_add.data ?? { itemId: 0, count: 1 };
        render_add.data = gd.bag.getCount(itemId, true) >= count ? slotOf(itemId, count) : null;
        img_plus.visible = render_add.visible && !render_add.data;
    }
}

/** Worn pieces do not go in. */
export const slotOf = (itemId: number, count: number): ItemGridData =>
    Object.assign(GridFactory.createItemGridVo(itemId, null, count), { isEquipCount: false });
