/*
 * Lists the drawn recipes of one type and shows the chosen one: materials, coins, possible
 * products, the slot for a piece and the progress towards a box. Opening the page binds it to the
 * bag, lists the recipes and shows the first. A piece travels from the candidate list into
 * render_add, which is the one place that remembers it until compound turns it into a bag id and
 * sends it. Notifications redraw the parts they touch, and a result empties the slot.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { CompoundBaoDi } from './CompoundBaoDi';
import { DrawnRecipePage, slotOf } from './DrawnRecipePage';

const HELP = 2665;
/** Currencies that stand below, not among the materials. */
const COINS: readonly number[] = [20, 41];
const PITY = { x: 10, y: 420 };
/** What changes the red dots of the recipes. */
const RECIPE_NEWS: readonly number[] = [Notif.blessingsChanged, Notif.blessingTextsChanged, Notif.bagChanged];

/** Makes one of several things, which the server draws; some recipes take a piece of gear that the player chooses. */
export class CompoundRandomPanel extends skinned(DrawnRecipePage, 'CompoundRandomSkin') {
    readonly pity = new CompoundBaoDi();

    override myCreated(): void {
        super.myCreated();
        // Inserting at the index of gp_select pushes that group one place up, so the open
        // candidate list covers the box display.
        this.addChildAt(Object.assign(this.pity, PITY), this.getChildIndex(this.gp_select));
        this.hold(this.types.onSelect(() => this.showRecipe()));
        this.addAutoEventListener(this.openCandidates, this.img_add, this.img_plus, this.render_add);
        this.addAutoEventListener(this.putIn, this.btn_put);
        this.addAutoEventListener(this.tapBeside, this.rect_back);
        this.addAutoEventListener(this.compound, this.btn_compound);
        this.addHelp(this.btn_help, HELP);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        CompoundModel.ins().send17();
        this.updateRadioInfo();
        // updateRadioInfo keeps an earlier choice, so the index is reset here to open on the first
        // recipe.
        this.types.selectedIndex = 0;
        this.showRecipe();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.compoundTextsArrived) {
            uim.show(UIType.CompoundResultPop, new UIData(data));
            // The piece went into the recipe, so the slot must not offer it for the next one.
            this.empty();
            this.redraw(this.updateRadioInfo);
            this.redraw(this.updateInfo);
        } else if (RECIPE_NEWS.includes(id)) this.redraw(this.updateRadioInfo);
        // Materials and the chosen piece depend on the bag alone; other news stops here.
        if (id !== Notif.bagChanged) return;
        this.redraw(this.showMaterials);
        this.redraw(this.followPiece);
    }

    override hide(): void {
        this.pity.hide();
        super.hide();
    }

    /** Lists the recipes, with a dot where one can be made or a box is earned. */
    updateRadioInfo(): void {
        // Remembered before the list is rebuilt, since listRecipes falls back to index 0 when the
        // old recipe is no longer in it. While the recipe stays the same, nothing is emptied and
        // the chosen piece survives.
        const before = this.recipe;
        this.listRecipes(
            Number(this.opd.data),
            recipe => Logic.checkXiaLvShouShiCompound(recipe) || gd.bag.checkBlessHint(recipe.id),
        );
        if (before && before !== this.recipe) this.showRecipe(); // it can't be made any more
    }

    private showRecipe(): void {
        this.empty();
        this.updateInfo();
        const { id = 0, boxreward = '' } = this.recipe ?? {};
        this.pity.visible = boxreward !== '';
        // Recipes without a box reward leave the box display hidden and uninitialised.
        if (!boxreward) return;
        this.pity.show();
        this.pity.initInfo(id);
    }

    /** Shows what the recipe takes and what may come of it; no piece is being chosen. */
    private updateInfo(): void {
        this.closeCandidates();
        this.showMaterials();
        this.img_add.visible = this.img_plus.visible = this.render_add.visible = Boolean(this.recipe?.itemid2);
        this.listProducts();
    }

    private showMaterials(): void {
        const materials = readCost(this.recipe?.itemid1 ?? '');
        // Cells keep the index of their material: if the second of three is a coin, the second
        // cell is hidden and the third material stays in the third cell.
        for (const [at, cell] of [this.render_1, this.render_2, this.render_3].entries()) {
            const material = materials[at];
            const isShown = material !== undefined && !COINS.includes(material.id);
            cell.visible = cell.includeInLayout = isShown;
            cell.data = isShown ? slotOf(material.id, material.count) : null;
        }
        // Coins are written back as cost text, so 5 of id 20 and 3 of id 41 become "20#5&41#3".
        const coins = materials.filter(({ id }) => COINS.includes(id)).map(({ id, count }) => `${id}#${count}`);
        this.grp_coins.visible = coins.length > 0;
        this.addCost(this.gp_cost, coins.join('&'), '');
    }

    private openCandidates(): void {
        // A second tap while the list is open would rebuild it and lose the selection.
        if (this.gp_select.visible) return;
        this.gp_select.visible = true;
        this.listCandidates();
    }

    private closeCandidates(): void {
        this.gp_select.visible = false;
        this.candidates.selectedIndex = -1;
    }

    /** The chosen piece goes into its slot; without one the slot becomes empty. */
    private putIn(): void {
        const piece = this.candidates.selectedItem;
        this.gp_select.visible = false;
        if (!piece) return this.empty();
        this.render_add.data = slotOf(piece.itemid, piece.needCount);
        this.img_plus.visible = false;
    }

    private empty(): void {
        this.render_add.data = null;
        this.img_plus.visible = this.render_add.visible;
    }

    /**
     * Closing the list this way also removes a piece that was put in earlier; with the list
     * closed, the tap only hides the description.
     */
    private tapBeside(): void {
        this.pity.showDescription(false);
        if (!this.gp_select.visible) return;
        this.closeCandidates();
        this.empty();
    }

    private compound(): void {
        const { recipe } = this;
        if (!recipe) return;
        // Stays undefined for a recipe that takes no piece, which then sends an empty list. The
        // piece is checked before the materials, so its error comes first when both lack.
        const piece = recipe.itemid2 ? gd.bag.getLidFromItemId(this.render_add.data?.itemId ?? 0) : undefined;
        if (recipe.itemid2 && !piece) return ncm.err(Lang.get('请放入装备'));
        if (!Logic.checkCostItems(recipe.itemid1, true)) return ncm.err(Lang.get('所需材料不足'));
        CompoundModel.ins().send10(recipe.id, piece ? [piece] : []);
    }
}
