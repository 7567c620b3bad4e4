import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { type Amount, readAmounts, readCost } from '#core/text/lists';
import { vertical } from '#kit/layouts';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { MagicweaponModel } from '#net/messages/groups/MagicweaponModel';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import { CompoundItemRender } from '../synthesis/CompoundItemRender';
import { FaBaoFirstRender, type RecipeGroup } from './FaBaoFirstRender';
import { FaBaoSecondRender, type RecipeEntry } from './FaBaoSecondRender';

const HELP = 2748;
const MOST_RESULTS = 8;

/** Makes a magic weapon; which one of several, the server draws. Its arguments lead to a group and a recipe, from 1 on. */
export class FaBaoCompound extends skinned(UIBase, 'FaBaoCompoundSkin') {
    private groupIndex = 0;
    private recipeIndex = 0;

    private get groups(): List<RecipeGroup> {
        return this._list as List<RecipeGroup>;
    }

    private get recipes(): List<RecipeEntry> {
        return this.second_list as List<RecipeEntry>;
    }

    private get recipe(): Row<'fabaohecheng'> | undefined {
        return this.recipes.selectedItem?.recipe;
    }

    override myCreated(): void {
        super.myCreated();
        this._list.itemRenderer = FaBaoFirstRender;
        this.second_list.itemRenderer = FaBaoSecondRender;
        this.second_list.layout = vertical({ gap: 6 });
        this.item_list.itemRenderer = CompoundItemRender;
        this.hold(this.groups.onItemTap((_group, { index }) => this.chooseGroup(index)));
        this.hold(this.recipes.onItemTap((_recipe, { index }) => this.chooseRecipe(index)));
        this.addAutoEventListener(this.compound, this.btn_compound);
        this.addHelp(this.btn_help, HELP);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.angler, gd.player);
        const [group = 0, recipe = 0] = this.opd.args.map(Number);
        this.groupIndex = Math.max(0, group - 1);
        this.recipeIndex = Math.max(0, recipe - 1);
        this.updateLists();
        this._list.reveal(this.groupIndex);
        this.second_list.reveal(this.recipeIndex);
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.equipChanged) this.redraw(this.updateLists);
    }

    private updateLists(): void {
        this.updateList();
        this.updateSecondList();
    }

    private updateList(): void {
        const groups = Object.values(cm.fabaohecheng);
        if (!groups[this.groupIndex]) this.groupIndex = 0;
        this.groups.items = groups.map(rows => ({
            name: rows[0]?.name ?? '',
            isAffordable: gd.bag.checkFabaoHecheng(rows),
        }));
        this.groups.selectedIndex = this.groupIndex;
    }

    private updateSecondList(): void {
        const rows = Object.values(cm.fabaohecheng)[this.groupIndex] ?? [];
        if (!rows[this.recipeIndex]) this.recipeIndex = 0;
        this.recipes.items = rows.map(recipe => ({ recipe, isAffordable: gd.bag.checkFaBaoHechengByCfg(recipe) }));
        this.refreshSelectSecond();
    }

    private chooseGroup(index: number): void {
        if (index === this.groupIndex) return;
        this.groupIndex = index;
        this.recipeIndex = 0;
        this.updateSecondList();
    }

    private chooseRecipe(index: number): void {
        this.recipeIndex = index;
        this.refreshSelectSecond();
    }

    /** Shows what the chosen recipe takes and may bring; the last of its costs is the fee. */
    private refreshSelectSecond(): void {
        this.recipes.selectedIndex = this.recipeIndex;
        const { cost = '', random = '', text = '' } = this.recipe ?? {};
        const costs = readCost(cost);
        const fee = costs.at(-1);
        this.item_list.items = costs.slice(0, -1).map(slotOf);
        const results = readAmounts(random);
        for (let at = 0; at < MOST_RESULTS; at++) {
            const cell = this.part(BagEquipRender, `item_${at}`);
            const result = results[at];
            cell.visible = cell.includeInLayout = result !== undefined;
            cell.data = result ? slotOf(result) : null;
        }
        this.addCost(this.gp_cost, fee && `${fee.id}#${fee.count}`, '');
        this.txt_info.text = text;
    }

    private compound(): void {
        const { recipe } = this;
        if (!recipe) return;
        if (gd.bag.checkFaBaoHechengByCfg(recipe)) MagicweaponModel.ins().send1(recipe.id);
        else ncm.err(Lang.get('消耗不足！'));
    }
}

const slotOf = ({ id, count }: Amount): GridData => GridFactory.createItemGridVo(id, null, count);
