/*
 * Converts a chosen item through a recipe whose outcome the server draws. Selecting a recipe
 * empties the slot and shows its cost and products; tapping the slot opens the candidates, and the
 * confirmed one stays in render_add until convert sends it. The plus sign mirrors that slot, so
 * the slot is changed first and closeCandidates called after it.
 */
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { DrawnRecipePage, slotOf } from './DrawnRecipePage';

const CONVERTS = 7001;
const RULES = 2832;

/** Turns a thing into one of several others, which the server draws. */
export class ZhenyanzhuanhuanPanel extends skinned(DrawnRecipePage, 'ZhenyanzhuanhuanPanelSkin') {
    override myCreated(): void {
        super.myCreated();
        this.hold(
            this.types.onSelect(() => {
                // Must come before showRecipe, which ends by deriving the plus sign from this
                // slot.
                this.render_add.data = null;
                this.showRecipe();
            }),
        );
        this.addAutoEventListener(this.openCandidates, this.grp_render);
        this.addAutoEventListener(this.putIn, this.btn_put);
        this.addAutoEventListener(this.tapBeside, this.rect_bg);
        this.addAutoEventListener(this.convert, this.btn_up);
        this.addHelp(this.btn_desc, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.listRecipes(CONVERTS);
        // listRecipes would keep the choice from the last opening; the page starts at the first
        // recipe instead.
        this.types.selectedIndex = 0;
        this.render_add.data = null;
        this.showRecipe();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.bagChanged) this.redraw(this.followPiece);
        if (id !== Notif.compoundTextsArrived) return;
        uim.show(UIType.CompoundResultPop, new UIData(data));
        // The item was used up by the conversion, while listRecipes below keeps the same recipe
        // chosen.
        this.render_add.data = null;
        this.listRecipes(CONVERTS);
        this.showRecipe();
    }

    private showRecipe(): void {
        this.addCost(this.gp_cost, this.recipe?.itemid1 ?? '');
        this.listProducts();
        this.closeCandidates();
    }

    private openCandidates(): void {
        if (this.grp_select.visible || !this.recipe) return;
        // The background is shown only together with the list, so that a tap outside the list can
        // reach tapBeside.
        this.grp_select.visible = this.rect_bg.visible = true;
        this.listCandidates();
    }

    private closeCandidates(): void {
        this.grp_select.visible = this.rect_bg.visible = false;
        this.img_plus.visible = !this.render_add.data;
    }

    /** Without a choice the slot becomes empty. */
    private putIn(): void {
        const chosen = this.candidates.selectedItem;
        // Stores the amount needed, not the amount held, because followPiece later compares the
        // bag with it.
        this.render_add.data = chosen ? slotOf(chosen.itemid, chosen.needCount) : null;
        this.closeCandidates();
    }

    private tapBeside(): void {
        this.render_add.data = null;
        this.closeCandidates();
    }

    private convert(): void {
        const { recipe } = this;
        const material = this.render_add.data;
        if (!recipe || !material) return ncm.err(Lang.get('请先选择仙咒'));
        // The slot knows only the kind of item; the request needs the id of an actual piece in the
        // bag, and stops with an error if there is none.
        const lid = gd.bag.getLidFromItemId(material.itemId);
        if (!lid) return ncm.err(Lang.get('道具不足！'));
        CompoundModel.ins().send10(recipe.id, [lid]);
    }
}
