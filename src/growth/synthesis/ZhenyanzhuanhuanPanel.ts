import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { UIBase } from '#ui/UIBase';
import { CompoundFirstRender1, type RecipeType } from './CompoundFirstRender';
import { type Candidate, CompoundRandomRender, candidatesOf } from './CompoundRandomRender';

type Recipe = Row<'compound2'>;

const CONVERTS = 7001;
const RULES = 2832;

/** Turns a thing into one of several others, which the server draws. */
export class ZhenyanzhuanhuanPanel extends skinned(UIBase, 'ZhenyanzhuanhuanPanelSkin') {
    private get types(): List<RecipeType<Recipe>> {
        return this.list_type as List<RecipeType<Recipe>>;
    }

    private get candidates(): List<Candidate> {
        return this.list_select as List<Candidate>;
    }

    private get recipe(): Recipe | undefined {
        return this.types.selectedItem?.arrInfo;
    }

    override myCreated(): void {
        super.myCreated();
        this.types.itemRenderer = CompoundFirstRender1;
        this.candidates.itemRenderer = CompoundRandomRender;
        this.render_add.isShowTips = false;
        this.hold(
            this.types.onSelect(() => {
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
        this.listRecipes();
        this.types.selectedIndex = 0;
        this.render_add.data = null;
        this.showRecipe();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id !== Notif.compoundTextsArrived) return;
        uim.show(UIType.CompoundResultPop, new UIData(data));
        this.render_add.data = null;
        this.listRecipes();
        this.types.selectedIndex = Math.min(this.types.selectedIndex, this.types.items.length - 1);
        this.showRecipe();
    }

    private listRecipes(): void {
        this.types.items = Object.values(cm.compound2)
            .filter(({ type, condition }) => type === CONVERTS && Logic.checkCondition(condition))
            .map(arrInfo => ({ type: CONVERTS, arrInfo, redshow: false }));
    }

    private showRecipe(): void {
        const { itemid1 = '', product1 = '' } = this.recipe ?? {};
        this.addCost(this.gp_cost, itemid1);
        this.list_product.items = readCost(product1).map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
        this.closeCandidates();
    }

    private openCandidates(): void {
        if (this.grp_select.visible || !this.recipe) return;
        this.grp_select.visible = this.rect_bg.visible = true;
        this.candidates.items = candidatesOf(this.recipe.itemid2);
        this.candidates.selectedIndex = -1;
        this.txt_none.visible = !this.candidates.items.length;
    }

    private closeCandidates(): void {
        this.grp_select.visible = this.rect_bg.visible = false;
        this.img_plus.visible = !this.render_add.data;
    }

    /** Without a choice the slot becomes empty. */
    private putIn(): void {
        const chosen = this.candidates.selectedItem;
        this.render_add.data = chosen
            ? Object.assign(GridFactory.createItemGridVo(chosen.itemid, null, chosen.needCount), {
                  isEquipCount: false,
              })
            : null;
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
        const [lid] = gd.bag.getLidArrFromItemId(material.itemId);
        if (!lid) return ncm.err(Lang.get('道具不足！'));
        CompoundModel.ins().send10(recipe.id, [lid]);
    }
}
