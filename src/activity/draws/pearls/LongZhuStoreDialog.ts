/*
 * Offers the recipes of one type under tabs, one tab for each list that has something open.
 * `initRadioInfo` collects the lists and builds the tabs, and the selected tab's value is the
 * index into `lists` that `showRecipes` reads. News of the bag or of a chosen recipe redraws the
 * recipes alone; the tabs change only with the next `refr`.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { RadioButton } from '#kit/RadioButton';
import { RadioGroup } from '#kit/RadioGroup';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';
import { LongZhuStoreRender } from './LongZhuStoreRender';

/**
 * The `type` of the recipes shown here.
 */
const EXCHANGES = 700;
type Recipe = Row<'compound'>;

/** Exchanges what the hunt for dragon pearls brings. */
export class LongZhuStoreDialog extends skinned(PopUpBase, 'LongZhuStoreDialogSkin') {
    private lists: Recipe[][] = [];
    private chosen = new RadioGroup();

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LongZhuStoreRender;
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.initRadioInfo();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.recipeChosen) this.redraw(this.showRecipes);
    }

    private initRadioInfo(): void {
        this.lists = Object.values(cm.compound)
            .flatMap(groups => {
                const lists = Object.values(groups);
                // The first recipe speaks for its whole group; groups of another type, or without
                // recipes, add nothing.
                return lists[0]?.[0]?.type === EXCHANGES ? lists : [];
            })
            .filter(recipes => recipes.some(isOpen));
        // Old tabs go before new ones are made, since `refr` may run again, and the fresh group
        // drops the old selection.
        this.grp_radio.disposeChildren();
        this.chosen = new RadioGroup();
        for (const [value, [first]] of this.lists.entries()) {
            const tab = this.grp_radio.addChild(new RadioButton(first?.name ?? '', 'tab_off'));
            Object.assign(tab, { width: 130, height: 44, group: this.chosen, value });
            Object.assign(tab.caption, { size: 18, color: '#e8bc62' });
        }
        // Chosen before the listener is attached, so the first list is drawn by the direct call
        // below.
        this.chosen.selectedValue = 0;
        this.hold(this.chosen.onChange(() => this.showRecipes()));
        this.showRecipes();
    }

    private showRecipes(): void {
        this.list_item.items = (this.lists[Number(this.chosen.selectedValue)] ?? []).filter(isOpen);
    }
}

/**
 * Only an exact `true` opens a recipe; any other result keeps it hidden.
 */
const isOpen = ({ condition }: Recipe): boolean => Logic.checkCondition(condition) === true;
