import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { CompoundRender } from './CompoundRender';

type Recipe = Row<'compound'>;
const APART = 2;

/** A group of recipes. */
export interface RecipeGroup {
    page2: number;
    info: readonly Recipe[];
    /** It is open. */
    bol: boolean;
    redshow: boolean;
    /** The recipe to choose when it opens, by its place in the group; -1: the first one. */
    jumpPage3: number;
    /** The recipe that is shown now. */
    chosen: Recipe | null;
}

/** A group of recipes, with those that the player may see below it. */
export class CompoundBtnDetailedRender extends skinned(ItemRendererBase<RecipeGroup>, 'CompoundBtnDetailedSkin') {
    protected override toInitUIInfo(): void {
        const list = this.list_item as List<Recipe>;
        list.itemRenderer = this.getListRender();
        list.onItemTap((recipe, { event }) => {
            event.stop(); // the group itself was not tapped
            gd.bag.sendNotif(Notif.recipeChosen, recipe);
        });
    }

    /** The class of its recipes' cells. */
    getListRender(): RendererClass {
        return CompoundRender;
    }

    /** The recipes that the player may see: those whose condition holds, and what the bag has to take apart. */
    getThreedArr(): Recipe[] {
        return (this.data?.info ?? []).filter(({ type4, itemid1, condition }) => {
            if (type4 !== APART) return Logic.checkCondition(condition);
            const [thing] = readCost(itemid1);
            return thing !== undefined && gd.bag.getCount(thing.id, true) >= thing.count;
        });
    }

    /** Whether something in the group can be made now. */
    checkHint(): boolean {
        return this.data?.redshow === true;
    }

    protected override toInitDataBase(): void {
        const { data, list_item } = this;
        if (!data) return;
        this.txt_name.text = data.info[0]?.name ?? '';
        this.img_bg.source = data.bol ? 'btn_red_s' : 'btn_bronze_s';
        this.updateHint(this, this.checkHint(), 0, 0);
        list_item.visible = list_item.includeInLayout = data.bol;
        const recipes = data.bol ? this.getThreedArr() : [];
        this.img_arrow.visible = recipes.length > 0;
        list_item.items = recipes;
        if (!data.bol) return;
        const wanted = recipes.find(recipe => recipe === data.chosen || recipe.page3 === data.jumpPage3) ?? recipes[0];
        list_item.selectedIndex = wanted ? recipes.indexOf(wanted) : -1;
        gd.bag.sendNotif(Notif.recipeChosen, wanted);
    }
}
