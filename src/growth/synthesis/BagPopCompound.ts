/*
 * Shows recipes as kinds, groups and single recipes, and sends the orders to make or take apart
 * the chosen one. On opening, the link is read, then the kinds are listed, then the groups of the
 * chosen kind. The page does not pick the recipe itself: the cell of the open group does so when
 * it is drawn and sends it as news, which update takes in and updateInfo turns into costs,
 * product, chance and quick plan. A change of the bag runs the same round again, with the current
 * recipe handed to the cells so that the choice stays. The switches for certainty, quick synthesis
 * and further questions live in gd.bag.
 */
import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { materialNeeded } from '#core/costs/materials';
import type { Dict } from '#core/Dict';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { type Amount, readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { vertical } from '#kit/layouts';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { Shown } from '#ui/life/Shown';
import { UISceneEffectAnimation } from '#ui/previews/UISceneEffectAnimation';
import { tipOn } from '#ui/tips/hoverTips';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { showOutcome } from '../shared/outcome';
import { CompoundBtnDetailedRender, type RecipeGroup } from './CompoundBtnDetailedRender';
import { CompoundFirstRender, type RecipeType } from './CompoundFirstRender';
import { CompoundItemRender } from './CompoundItemRender';
import { comesFromSouls } from './materialSouls';
import { planQuick } from './quickSynthesis';

type Recipe = Row<'compound'>;
type Groups = Dict<Recipe[]>;

/**
 * The value of type4 that marks a recipe for taking a thing apart; there itemid1 is what is given
 * up and product what comes out.
 */
const APART = 2;
/**
 * CURRENCY is compared with an item's kind, BOX with its use type; the two numbers belong to
 * different columns.
 */
const [CURRENCY, BOX] = [1, 2];
/**
 * Chances are counted in ten-thousandths, so 8000 is 80% and this is a sure success.
 */
const CERTAIN = 10_000;
const ASK = 184;
const QUICK_HELP = 2636;
const WORDS = [400, 80] as const;
const NONE = -1;
/** Where the button that refuses stands: beside the other one, or alone. */
const REFUSE = { beside: -110, alone: 0 };
/** A chosen group stands two groups below the upper edge. */
const ABOVE = 2;

/** The hundreds of the recipes' types that a page shows; any other page shows all. */
const PAGES: Dict<(type: number) => boolean> = {
    // Kind 500, where things are taken apart, shares the page with the kinds below 100.
    0: type => type < 100 || type === 500,
    1: type => type >= 100 && type < 200,
    2: type => type >= 300 && type < 400,
    4: type => type >= 400 && type < 500,
};

/** Recipes in three levels: kinds, groups and their recipes; and the making of the chosen one. */
export class BagPopCompound extends skinned(UIBase, 'BagPopCompoundSkin') {
    /** The recipe that is shown. */
    curCfg: Recipe | null = null;
    /** Where a link leads: a kind, a group of it, and a recipe's place there. */
    jumpPage1 = NONE;
    /**
     * Both this and the recipe's place serve a single listing of the groups and are then reset, or
     * each change of the bag would pull the player back to the link.
     */
    jumpPage2 = NONE;
    jumpPage3 = NONE;
    protected typeIndex = 0;
    private groupIndex = 0;
    private readonly effect = Object.assign(new UISceneEffectAnimation(), { x: 30, y: 30 });
    /**
     * Remembers the recipe shown last, so that a mere redraw of the same one keeps the player's
     * tick and an open question.
     */
    private readonly shown = new Shown<Recipe | null>();

    protected get types(): List<RecipeType<Groups>> {
        return this.list_type as List<RecipeType<Groups>>;
    }

    private get groups(): List<RecipeGroup> {
        return this.list_group as List<RecipeGroup>;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_type.itemRenderer = CompoundFirstRender;
        // A subclass may give another class, but isOwn accepts recipes only from cells that are a
        // CompoundBtnDetailedRender.
        this.list_group.itemRenderer = this.getSecondRender();
        this.list_group.layout = vertical({ gap: 6 }); // cells exist also where they are out of view
        this.list_material.itemRenderer = CompoundItemRender;
        this.hold(this.types.onItemTap((_type, { index }) => this.chooseType(index)));
        this.hold(this.groups.onItemTap((_group, { index }) => this.chooseGroup(index)));
        this.addAutoEventListener(this.compound, this.btn_compound);
        this.addAutoEventListener(this.quickly, this.btn_qd);
        this.addAutoEventListener(() => this.showConfirm(false), this.btn_qx);
        this.addHelp(this.txt_lang, QUICK_HELP);
        // The switch is kept in gd.bag and not only in the button, so it is still known when the
        // page opens again.
        this.hold(
            this.btn_quick.onChange(isOn => {
                gd.bag.quickCompoundBoo = isOn;
            }),
        );
        this.hold(
            this.check_success.onChange(isOn => {
                gd.bag.compoundSelect = isOn;
            }),
        );
        this.hold(tipOn(this.gp_certain, event => this.showCertainTip(event)));
        this.txt_lang.runs = Html.getHTML(Lang.get('快捷合成'), getCol(TextStyle.good), true);
    }

    /** The class of the groups' cells. */
    getSecondRender(): RendererClass {
        return CompoundBtnDetailedRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.angler, gd.player, gd.skill);
        CompoundModel.ins().send20();
        this.typeIndex = this.groupIndex = 0;
        // A missing argument and a 0 both become NONE, which matches no kind or group, and the
        // first one is taken.
        [this.jumpPage1, this.jumpPage2, this.jumpPage3] = [0, 1, 2].map(at => Number(this.opd.args[at] || NONE)) as [
            number,
            number,
            number,
        ];
        this.btn_quick.selected = gd.bag.quickCompoundBoo;
        this.curCfg = null;
        // Without this, opening again on the recipe that was shown last would not count as new,
        // and its tick and question would stay as they were left.
        this.shown.forget();
        this.updateLists();
        // Only after updateLists are the two indexes settled by the link, so the scrolling has to
        // come last.
        this.types.reveal(this.typeIndex);
        this.groups.reveal(this.groupIndex);
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.recipeChosen) {
            // The news goes through gd.bag and reaches every listener there, so a recipe from
            // another window has to be turned away.
            if (!this.isOwn(data)) return;
            // An open group with nothing to show sends undefined, which empties the page.
            this.curCfg = data ?? null;
            this.redraw(this.updateInfo);
        } else if (id === Notif.compoundResult) this.showResult(data);
        else if (id === Notif.compoundRatesChanged) this.redraw(this.updateRate);
        else if (id === Notif.bagChanged || id === Notif.equipChanged || id === Notif.skillsChanged)
            this.redraw(this.updateLists);
    }

    override dispose(): void {
        // The page made this effect itself, so it also has to dispose of it.
        this.effect.dispose();
        super.dispose();
    }

    updateLists(): void {
        // The kinds come first, because the groups are read from the kind that is selected there.
        this.updateList();
        this.updateSecondList();
    }

    /** Lists the kinds of recipes that the page shows. */
    updateList(): void {
        // A page number without an entry, or none at all, gives undefined here, and then no kind
        // is filtered out by its type.
        const isOnPage = PAGES[Number(this.opd.data)];
        // A kind is left out if its first group is empty, if it belongs to another page, or if the
        // player may see none of its recipes.
        const types = Object.entries(cm.compound).flatMap(([key, groups]): RecipeType<Groups>[] => {
            const [first] = Object.values(groups)[0] ?? [];
            if (!first || (isOnPage && !isOnPage(first.type)) || !Object.values(groups).flat().some(isShown)) return [];
            const redshow = Object.values(groups).some(recipes => gd.bag.checkCompound(recipes));
            return [{ type: Number(key), arrInfo: groups, redshow }];
        });
        const jump = types.findIndex(({ type }) => type === this.jumpPage1);
        if (jump >= 0) this.typeIndex = jump;
        this.jumpPage1 = NONE;
        // The list can shrink while the page is open: when the last thing to take apart leaves the
        // bag, kind 500 goes and its index may point past the end.
        if (!types[this.typeIndex]) this.typeIndex = 0;
        this.types.items = types;
        this.types.selectedIndex = this.typeIndex;
    }

    /** Lists the groups of the chosen kind; the chosen one is open and tells which of its recipes is shown. */
    updateSecondList(): void {
        const groups = Object.entries(this.types.selectedItem?.arrInfo ?? {}).filter(([, recipes]) =>
            recipes.some(recipe => this.isListed(recipe)),
        );
        const jump = groups.findIndex(([key]) => Number(key) === this.jumpPage2);
        if (jump >= 0) this.groupIndex = jump;
        if (!groups[this.groupIndex]) this.groupIndex = 0;
        // The cell looks for the recipe to select by chosen or by jumpPage3 and takes its first
        // one if neither is found. Handing over curCfg therefore keeps the choice when the bag
        // changes, and a curCfg of null starts at the first recipe.
        this.groups.items = groups.map(([key, info], at) => ({
            page2: Number(key),
            info,
            bol: at === this.groupIndex,
            redshow: info.some(recipe => this.isListed(recipe) && this.canMake(recipe)),
            jumpPage3: this.jumpPage3,
            chosen: this.curCfg,
        }));
        this.jumpPage2 = this.jumpPage3 = NONE;
        // With groups there is an open cell that will name the recipe; without them nobody would,
        // so the page clears itself.
        if (groups.length) return;
        this.curCfg = null;
        this.redraw(this.updateInfo);
    }

    /** Whether the player may see the group of a recipe. */
    protected isListed({ condition }: Recipe): boolean {
        // This asks less than isShown: a group for taking things apart is listed even when the bag
        // lacks the thing, and opening it then shows txt_none.
        return Logic.checkCondition(condition);
    }

    /** Whether a recipe gives its group a red dot. */
    protected canMake(recipe: Recipe): boolean {
        return gd.bag.checkCompoundInGroup(recipe);
    }

    private chooseType(index: number): void {
        this.typeIndex = index;
        this.groupIndex = 0;
        // A recipe of the old kind must not be handed to the new cells as the chosen one.
        this.curCfg = null;
        this.updateSecondList();
    }

    private chooseGroup(index: number): void {
        // A tap on the open group changes nothing, so one group stays open.
        if (index === this.groupIndex) return;
        this.groupIndex = index;
        this.curCfg = null;
        this.updateSecondList();
        // Drawing and layout are forced now, because the scrolling below needs the cells' final
        // places, which move as one group closes and another opens.
        this.groups.draw();
        this.groups.validate();
        // For index 5 the cell at 3 comes to the top; for 0, 1 and 2 it is the first cell.
        this.scr_group.scrollTo({ y: this.groups.getCell(Math.max(0, index - ABOVE))?.y ?? 0 });
    }

    /** Whether the news of a chosen recipe comes from the open group here: another open window has recipes, too. */
    private isOwn(recipe: Recipe | undefined): boolean {
        const cell = this.groups.getCell(this.groupIndex);
        // Recipes are compared as objects, which works because all windows take their rows from
        // the same tables.
        const recipes = cell instanceof CompoundBtnDetailedRender ? cell.getThreedArr() : [];
        // News without a recipe is accepted only if the open group really has none to show, for it
        // does not tell whose it is.
        return recipe ? recipes.includes(recipe) : !recipes.length;
    }

    /** Shows the chosen recipe. */
    updateInfo(): void {
        const { curCfg: recipe } = this;
        // This runs before the rest, since it sets the tick and hides the question only when the
        // recipe has changed.
        if (this.shown.isNew(recipe)) this.startAnew(recipe);
        const isApart = recipe?.type4 === APART;
        this.img_title.source = recipe ? `wrod_xthcc_${isApart ? 2 : 1}` : '';
        this.txt_material.text = recipe ? Lang.get(isApart ? '分解可得' : '所需材料') : '';
        this.btn_compound.label = Lang.get(isApart ? '分 解' : '合 成');
        this.btn_compound.visible = recipe !== null;
        this.txt_none.visible = !recipe; // nothing in the bag belongs to the open group
        // The first cost is kept apart so that it appears among the materials even if it is a
        // currency; only the later ones can become coins.
        const [first, ...others] = readCost(recipe?.itemid1 ?? '');
        const coins = others.filter(({ id }) => cm.item[id]?.[ITEM.kind] === CURRENCY);
        this.showCoins(coins);
        if (recipe && isApart) this.showApart(recipe);
        else {
            // Without a recipe the first cost is undefined, and the filter drops it, which leaves
            // an empty list.
            const materials = [first, ...others].filter(amount => amount && !coins.includes(amount)) as Amount[];
            this.list_material.items = materials.map(({ id, count }) => slotOf(id, count));
            const [product] = readCost(recipe?.product ?? '');
            this.item.data = product ? slotOf(product.id, product.count) : null;
            // Only showApart writes a name here, so the one from a recipe shown before has to go.
            this.txt_name.text = '';
        }
        this.showCertainty(recipe);
        this.updateRate();
        this.showQuick(recipe);
    }

    /** Another recipe: its certainty item is wanted, and nothing is asked yet. */
    private startAnew(recipe: Recipe | null): void {
        // The box and the flag start alike: ticked if the recipe has an item for certainty, clear
        // if not.
        gd.bag.compoundSelect = this.check_success.selected = Boolean(recipe?.baiFenbai);
        this.showConfirm(false);
    }

    /** How likely it is to succeed; each failure may have made it likelier. */
    updateRate(): void {
        const { curCfg: recipe } = this;
        this.txt_itemSave.visible = Boolean(recipe?.itemSave);
        this.txt_up.visible = Boolean(recipe?.probabilityUp);
        this.txt_rate.text = '';
        // A sure recipe shows no rate at all, and the text was emptied above so that no older one
        // remains.
        if (!recipe || recipe.probability >= CERTAIN) return;
        const rise = Html.str(`${Math.floor(recipe.probabilityUp / 100)}%`, Html.New101);
        this.txt_up.runs = Html.toEle(Lang.get('每次失败成功几率+') + rise);
        // If a recipe has several entries, the last one counts; without an entry nothing is added.
        const extra = gd.xunbao.extraProbabilityArr.filter(entry => entry?.key === recipe.id).at(-1)?.value ?? 0;
        // A chance of 8000 with 1000 added shows 90%; with 3000 added it is cut from 11 000 to 10
        // 000 and shows 100%.
        const rate = Math.floor(Math.min(recipe.probability + extra, CERTAIN) / 100);
        this.txt_rate.text = `${Lang.get('成功率：')}${rate}%`;
    }

    /** What is taken apart, of which the player may have only the bound form; and what that gives. */
    private showApart({ itemid1, product }: Recipe): void {
        for (const { id, count } of readCost(itemid1)) {
            const twin = cm.item[id]?.[ITEM.boundTwin];
            // The bound form stands in only when none of the plain form is held, so picture and
            // name match what would be given up.
            const shown = twin && !gd.bag.getCount(id) ? twin : id;
            this.item.data = slotOf(shown, count);
            this.txt_name.text = cm.item[shown]?.[ITEM.name] ?? '';
        }
        const [gain] = readCost(product);
        // If the product is a box, its contents are listed in its place, since they are what the
        // player is after.
        const content = gain && cm.item[gain.id]?.[ITEM.useType] === BOX ? BoxUtil.getBoxList(gain.id) : undefined;
        const cells: GridData[] = content ?? (gain ? [slotOf(gain.id, gain.count)] : []);
        // These cells are gains and not costs, so they do not tell how many the player has.
        this.list_material.items = cells.map(cell => Object.assign(cell, { showHasCount: false }));
    }

    private showCoins(coins: readonly Amount[]): void {
        this.gp_costs.visible = coins.length > 0;
        // Hiding the group is not enough: the cost entered for the recipe before is cleared as
        // well.
        if (!coins.length) return this.clearUseConsumption();
        // The amounts become one text again, id and number joined by # and the coins by &, with
        // each number passed through materialNeeded and the order turned round.
        const cost = coins.map(coin => `${coin.id}#${materialNeeded(coin)}`).reverse();
        this.addCost(this.gp_cost, cost.join('&'), '');
    }

    /** An item that makes it certain, if the recipe has one. */
    private showCertainty(recipe: Recipe | null): void {
        const [certain] = readCost(recipe?.baiFenbai ?? '');
        const moving = (certain && cm.item[certain.id]?.[ITEM.iconEffect]) || 0;
        this.effect.init(this.gp_effect, moving);
        // Both are needed, an item and a chance below 10 000; with no recipe the chance counts as
        // certain, which hides the group.
        this.gp_success.visible = certain !== undefined && (recipe?.probability ?? CERTAIN) < CERTAIN;
        if (!certain) return;
        this.txt_certain.text = `${certain.count}  ${Lang.get('获得100%成功率')}`;
        // An item with a moving effect gets no still picture, or the two would lie on top of each
        // other.
        this.img_certain.source = moving ? '' : CommonUtils.getMoneyIcon(certain.id);
    }

    private showCertainTip({ x, y }: ControlEvent): void {
        // Read when the pointer comes, not when the page is made, so that one listener serves
        // whichever recipe is shown.
        const [certain] = readCost(this.curCfg?.baiFenbai ?? '');
        if (certain) showItemTip(slotOf(certain.id, 1), x, y, 3);
    }

    /** How many could be made right from the simplest materials, and what that takes. */
    private showQuick(recipe: Recipe | null): void {
        const plan = recipe && planQuick(recipe.id);
        // This does more than hide the group: compound reads the same visibility to learn whether
        // quick synthesis is possible for the recipe.
        this.gp_quick.visible = plan !== null;
        if (!recipe || !plan) return;
        const name = Html.str(cm.item[readCost(recipe.product)[0]?.id ?? 0]?.[ITEM.name] ?? '', getCol(TextStyle.bad));
        const canMake = plan.count > 0;
        this.txt_confirm.runs = Html.toEle(
            canMake ? `${Lang.get('确认合成')}${name}?` : `${Lang.get('合成')}${name}${Lang.get('还缺少以下材料')}`,
        );
        // The list has two meanings, as the words above it say: what making takes if the count is
        // above 0, and what is still lacking if it is 0.
        this.list_quick.items = plan.items.map(({ id, count }) => slotOf(id, count));
        // With nothing to make there is nothing to agree to, so the other button stands alone in
        // the middle and reads as a plain confirmation.
        this.btn_qd.visible = canMake;
        this.btn_qx.label = Lang.get(canMake ? '取 消' : '确 定');
        this.btn_qx.horizontalCenter = canMake ? REFUSE.beside : REFUSE.alone;
        this.txt_count.runs = Html.toEle(
            Lang.get('可合成') + Html.str(plan.count, getCol(TextStyle.good)) + Lang.get('个'),
        );
    }

    private showConfirm(isShown: boolean): void {
        this.gp_confirm.visible = isShown;
    }

    private quickly(): void {
        if (this.curCfg) CompoundModel.ins().send12(this.curCfg.id);
        this.showConfirm(false);
    }

    private compound(): void {
        const { curCfg: recipe } = this;
        // Quick synthesis goes before all other questions; the order itself leaves only when the
        // player agrees in quickly.
        if (this.gp_quick.visible && gd.bag.quickCompoundBoo) return this.showConfirm(true);
        if (!recipe) return;
        // The branches exclude each other: a recipe with prompt2 gets neither the question of
        // prompt1 nor the warning about souls, and one that asks by prompt1 skips that warning.
        if (recipe.prompt2) {
            // Every cost has to cover two, gold included: 6 ore at 3 and 100 gold at 50 do, while
            // 5 ore give only 1.
            const isEnoughForMany = readCost(recipe.itemid1).every(
                ({ id, count }) => Math.floor(gd.bag.getCount(id, true) / count) >= 2,
            );
            // If the charm is wanted but lacking, the choice of a number is skipped, and send
            // shows where to get the charm.
            if (isEnoughForMany && !this.lacksCharm(recipe))
                uim.show(UIType.BatchItemCompoundAlert, new UIData(recipe, this.check_success.selected));
            else this.send(recipe);
        } else if (recipe.prompt1 === 1 && gd.bag.comPound) this.ask(recipe);
        else if (comesFromSouls(readCost(recipe.itemid1).map(({ id }) => id)))
            AlertDialog.showAlert(
                Lang.get('装备有附魂,合成后将返回至背包'),
                '',
                [Lang.get('取消'), Lang.get('确定')],
                new CallBack3((answer: number) => AlertDialog.isAgreed(answer) && this.send(recipe)),
            );
        else this.send(recipe);
    }

    private ask(recipe: Recipe): void {
        const answered = (answer: number): void => {
            const { AGREE_SELECT, CANCEL_SELECT } = AlertDialog;
            // Both answers with the box ticked end the questions, even a refusal; whether
            // something is made is decided separately below.
            if (answer === AGREE_SELECT || answer === CANCEL_SELECT) gd.bag.comPound = false;
            if (AlertDialog.isAgreed(answer)) this.send(recipe);
        };
        const name = cm.item[readCost(recipe.product)[0]?.id ?? 0]?.[ITEM.name] ?? '';
        AlertDialog.showAlertById(ASK, new CallBack3(answered), [name]);
    }

    /** Makes one, for certain if that is wanted; without the item for it, shows where to get that. */
    private send(recipe: Recipe): void {
        // Only the charm is checked here, not the materials: with an empty bag and the box ticked,
        // the dialog about the charm appears and no order leaves.
        if (this.lacksCharm(recipe))
            uim.show(UIType.ZWayGetDialog, new UIData(undefined, readCost(recipe.baiFenbai)[0]?.id));
        else CompoundModel.ins().send3(recipe.id, 1, Number(this.check_success.selected));
    }

    /** Whether it is to succeed for certain, and the item for that lacks. */
    private lacksCharm({ baiFenbai }: Recipe): boolean {
        // A recipe without such an item lacks nothing, whatever the box says.
        return this.check_success.selected && Boolean(baiFenbai) && !Logic.checkCostItems(baiFenbai, true);
    }

    private showResult({ succedCound, configId }: In<31004>): void {
        // The kind of result comes from the recipe named in the message, because the player may
        // have chosen another one since the order.
        const isApart = cm.compound_id[configId]?.type4 === APART;
        // One success among several tries is enough for the clip of success; only 0 plays the
        // failure.
        const clip = succedCound > 0 ? (isApart ? 'succeed/fenjie' : 'succeed/hecheng') : 'fail/shengji';
        showOutcome(this, clip, ...WORDS, succedCound > 0);
    }
}

/**
 * A constant below the class that uses it is fine here, as the methods read it only when they run,
 * after the module has loaded.
 */
const slotOf = (itemId: number, count: number): GridData => GridFactory.createItemGridVo(itemId, null, count);

/** Whether the player may see a recipe; what can be taken apart must be there. */
const isShown = ({ type4, itemid1, condition }: Recipe): boolean =>
    (type4 !== APART || Logic.checkCostItems(itemid1, true)) && Logic.checkCondition(condition);
