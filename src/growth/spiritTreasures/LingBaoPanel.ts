/*
 * Lets the player pick a recipe, put in one treasure and ask the server to combine it. The recipe
 * index is the state that the rest hangs on: costs, reward pages and candidates are all read from
 * the recipe at that index. Choosing another recipe drops the treasure that was put in and closes
 * the bag, while choosing a candidate stores it for the request. The request changes nothing on
 * the page by itself; a later notification opens the result and redraws the recipes, and a bag
 * change rechecks costs and the choice.
 */
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { Long } from '#net/messages/Long';
import { moneyTipOn } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { LingBaoBtnRender, type RecipeButton } from './LingBaoBtnRender';
import { lbCell } from './lbCell';

type Recipe = Row<'compound2'>;

/** Recipes of magic treasures. */
const TREASURES = 8001;
const RULES = 2815;
const SHOWN_AT_ONCE = 5;
/** Recipes that may bring a token instead, and the first one that always does. */
const LUCKY: readonly number[] = [1_000_001, 1_000_002];
const FIRST_TOKEN = 1_000_009;

/** Turns a magic treasure that the player chooses into another one, which the server draws. */
export class LingBaoPanel extends skinned(UIBase, 'LingBaoSkin') {
    /**
     * Index into the listed recipes, kept apart from the list's own selection so that a tap on the
     * same recipe can be recognised.
     */
    private radiosSelectIndex = 0;
    /** The shown part of what may come of it. */
    private nowpage = 0;
    /**
     * The treasure that was put in, or null. It is a copy of an offer, not a hold on the bag, so
     * it must be checked again whenever the bag changes.
     */
    private choseEquipData: ItemGridData | null = null;

    private get recipes(): List<RecipeButton> {
        return this.list_radios as List<RecipeButton>;
    }

    private get candidates(): List<ItemGridData> {
        return this.list_bag as List<ItemGridData>;
    }

    /**
     * Undefined when nothing is listed at the index; the readers then fall back to an empty cost
     * text or to id 0.
     */
    private get recipe(): Recipe | undefined {
        return this.recipes.items.getItemAt(this.radiosSelectIndex)?.cfg;
    }

    /**
     * The first cost in itemid1 is the material and the second is the coin, so a recipe with one
     * cost has no coin.
     */
    private get coin(): { id: number; count: number } | undefined {
        return readCost(this.recipe?.itemid1 ?? '')[1];
    }

    override myCreated(): void {
        super.myCreated();
        this.recipes.itemRenderer = LingBaoBtnRender;
        this.candidates.itemRenderer = lbCell;
        this.item_0.isShowTips = false;
        this.hold(this.recipes.onItemTap((_, { index }) => this.chooseRecipe(index)));
        this.addAutoEventListener(() => this.showRewards(-1), this.btn_left);
        this.addAutoEventListener(() => this.showRewards(1), this.btn_right);
        this.addAutoEventListener(this.showBag, this.item_0, this.img_add_0);
        this.addAutoEventListener(this.choseItem, this.btn_chose);
        this.addAutoEventListener(this.hideBag, this.btn_hide);
        this.addAutoEventListener(this.compound, this.btn_compound);
        this.addHelp(this.btn_help, RULES);
        // The id is read through a function because the coin changes with the recipe.
        moneyTipOn(this.img_money, () => this.coin?.id ?? 0);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.xunbao);
        this.radiosSelectIndex = 0;
        // The recipes must be listed before showRecipe, which finds its recipe in that list, and
        // the index must already be back at 0.
        this.hideBag();
        this.listRecipes();
        this.recipes.selectedIndex = 0;
        this.showRecipe();
    }

    /**
     * A result clears the choice through showRecipe. A change of the bag must not, since the
     * player may be halfway through choosing, so there only followChoice may clear it.
     */
    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.compoundTextsArrived) {
            if (data) uim.show(UIType.CompoundResultPop, new UIData(data));
            this.redraw(this.listRecipes);
            this.redraw(this.showRecipe);
        } else if (id === Notif.bagChanged) {
            this.redraw(this.listRecipes);
            this.redraw(this.showCosts);
            this.redraw(this.followChoice);
        }
    }

    private listRecipes(): void {
        // The red marks are worked out here and stored in the items, so they stay as they are
        // until the list is built again.
        this.recipes.items = Object.values(cm.compound2)
            .filter(({ type, condition }) => type === TREASURES && Logic.checkCondition(condition))
            .map(cfg => ({ cfg, redshow: gd.xunbao.checkRedByPage(cfg.id) }));
    }

    private chooseRecipe(index: number): void {
        // Without this, a second tap on the same recipe would throw away the treasure that was put
        // in.
        if (index === this.radiosSelectIndex) return;
        this.radiosSelectIndex = index;
        this.hideBag();
        this.showRecipe();
    }

    private showRecipe(): void {
        this.empty();
        this.showRewards(0);
        this.showCosts();
    }

    /** Nothing is chosen any more. */
    private empty(): void {
        this.choseEquipData = null;
        this.item_0.data = null;
        this.img_add_0.visible = true;
        this.txt_0.text = this.recipe?.name ?? '';
    }

    /** What was chosen may be gone. */
    private followChoice(): void {
        const chosen = this.choseEquipData;
        // The whole portion must still be there: with a portion of 2 and 1 left, the choice is
        // dropped.
        if (chosen && gd.bag.getCount(chosen.itemId, true) < chosen.count) this.empty();
    }

    /**
     * Moves the reward page by the step; 0 redraws it and pulls it back into range for a recipe
     * with fewer pages. Twelve rewards make ceil(12 / 5) = 3 pages, and page 2 starts at reward
     * 10, showing two rewards and three empty cells. With no rewards there is still one page, so
     * the page stays 0.
     */
    private showRewards(step: number): void {
        const rewards = readCost(this.recipe?.product1 ?? '');
        const pages = Math.max(1, Math.ceil(rewards.length / SHOWN_AT_ONCE));
        this.nowpage = Math.min(pages - 1, Math.max(0, this.nowpage + step));
        const first = this.nowpage * SHOWN_AT_ONCE;
        this.list_reward.items = Array.from({ length: SHOWN_AT_ONCE }, (_, at) => {
            const reward = rewards[first + at];
            return reward ? GridFactory.createItemGridVo(reward.id, null, reward.count) : null;
        });
        this.btn_left.visible = this.nowpage > 0;
        this.btn_right.visible = this.nowpage < pages - 1;
        this.txt_desc.text = Lang.get(wordsOf(this.recipe?.id ?? 0));
    }

    /**
     * Shows the material in its cell and the coin as held against needed. The coin group is hidden
     * for a recipe without one.
     */
    private showCosts(): void {
        const [material] = readCost(this.recipe?.itemid1 ?? '');
        const { coin } = this;
        this.item_1.data = material ? GridFactory.createItemGridVo(material.id, null, material.count) : null;
        this.txt_1.text = nameOf(material?.id ?? 0);
        this.grp_money.visible = coin !== undefined;
        if (coin) {
            const held = gd.bag.getCount(coin.id, true);
            this.img_money.source = CommonUtils.getMoneyIcon(coin.id);
            const style = held >= coin.count ? TextStyle.good : TextStyle.bad;
            this.txt_money.runs = Html.toEle(`${Html.str(Html.numToWan1(held), getCol(style))}/${coin.count}`);
        }
        this.img_red.visible = gd.xunbao.checkRedByPage(this.recipe?.id ?? 0);
    }

    /** Offers each portion of what the recipe accepts. */
    showBag(): void {
        // Opening the bag already takes out what was put in, even if the player then closes it
        // without choosing.
        this.empty();
        // One cell stands for one portion: 7 held with a portion of 2 give floor(7 / 2) = 3 cells.
        // A count of 0 divides by 1 instead. Each cell gets its own object, because lbCell writes
        // the selection into its data.
        this.candidates.items = readCost(this.recipe?.itemid2 ?? '').flatMap(({ id, count }) => {
            const portions = Math.floor(gd.bag.getCount(id, true) / (count || 1));
            return Array.from({ length: portions }, () => GridFactory.createItemGridVo(id, null, count));
        });
        // No cell may stay selected from the last time, or choseItem would accept it without a new
        // tap.
        this.candidates.selectedIndex = -1;
        this.txt_none.visible = !this.candidates.items.length;
        this.gp_bag.visible = true;
    }

    private hideBag(): void {
        this.gp_bag.visible = false;
    }

    private choseItem(): void {
        const candidate = this.candidates.selectedItem;
        if (!candidate) return ncm.err(Lang.get('请先选择法宝'));
        // Clears first, because empty() would otherwise wipe the new choice and put the recipe's
        // name back.
        this.empty();
        this.choseEquipData = candidate;
        this.img_add_0.visible = false;
        this.item_0.data = candidate;
        this.txt_0.text = nameOf(candidate.itemId);
        this.hideBag();
    }

    private compound(): void {
        const { recipe, choseEquipData: chosen } = this;
        if (!chosen) return ncm.err(Lang.get('请先选择装备！'));
        if (!recipe) return;
        if (!Logic.checkCostItems(recipe.itemid1, true, false, true)) return ncm.err(Lang.get('道具不足！'));
        // The cells carry only an item id, so the piece to send is looked up by it, with zero when
        // the lookup finds none.
        CompoundModel.ins().send10(recipe.id, [gd.bag.getLidFromItemId(chosen.itemId) ?? Long.Zero]);
    }
}

const nameOf = (itemId: number): string => String(cm.item[itemId]?.[ITEM.name] ?? '');

/**
 * The listed ids are tested first, as they lie below FIRST_TOKEN and would get the last text:
 * 1_000_002 gets the mixed one, 1_000_003 the last and 1_000_009 the token one. The caller passes
 * the result to Lang.get.
 */
function wordsOf(recipe: number): string {
    if (LUCKY.includes(recipe)) return '随机获得以下一种神咒，有概率变异为仙令';
    return recipe >= FIRST_TOKEN ? '随机获得以下一种仙令' : '随机获得以下一种神咒';
}
