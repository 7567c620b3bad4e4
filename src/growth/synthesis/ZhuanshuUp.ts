/*
 * Shows the recipe named by the window's first argument, with its materials, product and name, and
 * requests one making of it. Each bag change redraws the amounts, and a result with a nonzero
 * success count also opens the success popup.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { UIBase } from '#ui/UIBase';

/** Makes one piece of others; those that are worn count, too. */
export class ZhuanshuUp extends skinned(UIBase, 'MiJiUpSkin') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.make, this.btn_up);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.showRecipe();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.bagChanged) this.redraw(this.showRecipe);
        // A count of 0 opens no popup; bag changes are already handled by the line above.
        if (id !== Notif.compoundResult || !data.succedCound) return;
        this.redraw(this.showRecipe);
        uim.show(UIType.QiLinBiUpSuccessPop, new UIData(data.itemId));
    }

    private showRecipe(): void {
        const recipe = cm.compound_id[Number(this.opd.args[0])];
        // An absent or unknown argument finds no row, and the display stays as it was.
        if (!recipe) return;
        // Held amounts add bag and worn pieces: none in the bag and one worn gives 1.
        this.cost_list.items = readCost(recipe.itemid1).map(({ id, count }) =>
            Object.assign(GridFactory.createItemGridVo(id, null, count), {
                hasCount: gd.bag.getCount(id, true) + wornCount(id),
            }),
        );
        const product = readCost(recipe.product)[0]?.id ?? 0;
        this.item.data = GridFactory.createItemGridVo(product, null, 1);
        this.txt_name.text = String(cm.item[product]?.[ITEM.name] ?? '');
    }

    /** A townsman names the recipe in his row; without one, it is the one that is shown. */
    private make(): void {
        const text = (this.opd.data as Partial<Row<'npc'>> | null | undefined)?.function;
        // Takes the second part between bars and then its second part between hashes: "1|2#91001"
        // gives 91001. A text without these parts gives NaN, which finds no row, so nothing is
        // sent.
        const recipe = Number(text ? String(text).split('|')[1]?.split('#')[1] : this.opd.args[0]);
        if (cm.compound_id[recipe]) CompoundModel.ins().send3(recipe, 1, 0);
    }
}

/**
 * Counts pieces, so two worn ones with the same id add 2; empty places are skipped.
 */
const wornCount = (itemId: number): number =>
    Object.values(gd.player.equipInfo).filter(piece => piece?.itemId === itemId).length;
