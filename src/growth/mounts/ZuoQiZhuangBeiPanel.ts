/*
 * Lists the places of a mount's gear, shows the present and the next piece of the chosen place
 * with its materials, and sends the request to make it. showPlaces computes the places anew and
 * ends in showDetails, which ends in showMount, so a redraw of the list refreshes the whole page.
 * Tapping a cell starts at showDetails and reuses the places already computed. The glow of the
 * suit button is kept apart, because it depends on worn pieces alone.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { CompoundModel } from '#net/messages/groups/CompoundModel';
import { UIPlayerAnimation } from '#ui/previews/UIPlayerAnimation';
import { ZuoQiEquipRender } from '#ui/slots/ZuoQiEquipRender';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { UIBase } from '#ui/UIBase';
import { itemAttributes, NEXT, NOW } from '../shared/attributes';
import { CompoundItemRender } from '../synthesis/CompoundItemRender';
import { mountPlaces, mountSuitLevel, mountSuitText, type Place } from './mountGear';

const SHOWN = 39;
/** Pieces in the bag count as well as worn ones. */
const NEWS: readonly number[] = [Notif.compoundResult, Notif.equipChanged, Notif.bagChanged];
const FULL = TextStyle.bad;
const SCALE = 0.9;
const TIP = { from: 10, width: 200 };

/** Makes the four pieces that a mount wears, grade by grade. */
export class ZuoQiZhuangBeiPanel extends skinned(UIBase, 'ZuoQiZhuangBeiPanelSkin') {
    /**
     * In the same order as the cells of list_item1, since the selected index is used to look up a
     * place here.
     */
    private places: Place[] = [];
    private figure: UIPlayerAnimation | null = null;
    /**
     * The title id whose model was loaded last; it spares loading the same figure at each redraw.
     */
    private shownMount = 0;
    private isGlowing = false;

    /**
     * Undefined while no cell is selected, as index -1 finds nothing.
     */
    private get place(): Place | undefined {
        return this.places[this.list_item1.selectedIndex];
    }

    override myCreated(): void {
        super.myCreated();
        this.figure = new UIPlayerAnimation(this.grp_mod);
        this.list_item1.itemRenderer = ZuoQiEquipRender;
        this.list_item2.itemRenderer = CompoundItemRender;
        this.hold(this.list_item1.onItemTap(() => this.redraw(this.showDetails)));
        this.addAutoEventListener(() => {
            const recipe = this.place?.recipe;
            if (recipe) CompoundModel.ins().send3(recipe.id, 1, 0);
        }, this.btn_up);
        this.addAutoEventListener(
            ({ x, y }) => TipsManager.Instance.showTips(TipKind.text, mountSuitText(), TIP.from, x, y, 1, TIP.width),
            this.btn_suit,
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.player);
        // Forgets the glow of an earlier opening, so that testSuit decides anew from what is worn
        // now.
        this.isGlowing = false;
        this.showPlaces();
        this.testSuit();
    }

    override update(id: number): void {
        // Both conditions can hold: changed equipment affects the list and the suit, while a
        // change in the bag can alter the best piece but not the suit.
        if (NEWS.includes(id)) this.redraw(this.showPlaces);
        if (id === Notif.equipChanged) this.redraw(this.testSuit);
    }

    override dispose(): void {
        this.figure?.dispose();
        super.dispose();
    }

    private showPlaces(): void {
        this.places = mountPlaces();
        // A place without a piece to show gets item id 0. The grade and the origin are attached to
        // the cell for its renderer.
        this.list_item1.items = this.places.map(({ shown, grade }) => {
            const cell = GridFactory.createItemGridVo(Number(shown?.[ITEM.id] ?? 0), null, 1);
            return Object.assign(cell, { from: SHOWN, __zuoQiZhuangBeiLv: grade });
        });
        // Picks the first place when nothing is selected and keeps an existing choice across
        // redraws. It must come before showDetails, which reads the selected index.
        if (this.list_item1.selectedIndex < 0) this.list_item1.selectedIndex = 0;
        this.showDetails();
    }

    private showDetails(): void {
        const { place } = this;
        if (!place) return;
        // At the highest grade mountPlaces gives neither next nor recipe; with no piece at all,
        // current is undefined. Each case has its notice below.
        const { current, next, recipe } = place;
        const named = (title: string, row: Row<'item'> | undefined): string =>
            Lang.get(title) + (row ? String(row[ITEM.name]) : Lang.get('无'));
        const notice = (text: string, style: number): string => Html.str(Lang.get(text), getCol(style));
        this.txt_cur_name.text = named('当前装备：', current);
        this.txt_next_name.text = named('下级装备：', next);
        this.cur_attr.runs = Html.toEle(current ? itemAttributes(current, NOW) : notice('无', NOW));
        this.next_attr.runs = Html.toEle(next ? itemAttributes(next, NEXT) : notice('已满级', FULL));
        this.list_item2.items = readCost(recipe?.itemid1 ?? '').map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
        // Without a recipe there is nothing to make, so the button and the cost disappear
        // together.
        this.btn_up.visible = this.grp_cost.visible = recipe !== undefined;
        this.showMount();
    }

    private showMount(): void {
        const { titleId } = gd.zuoqi.zuoqiInfo;
        // Set before the early return, so the notice for a missing mount is right even when the
        // figure needs no loading.
        this.grp_none.visible = !titleId;
        // Without a mount, or with the one already loaded, the figure is left as it is.
        if (!titleId || titleId === this.shownMount) return;
        this.shownMount = titleId;
        this.figure?.init3(gd.player.sex, 0, Number(cm.title[titleId]?.model) || 0, 0, SCALE);
    }

    /** Once it glows it goes on as long as the page is there. */
    private testSuit(): void {
        // The suit level is the lowest grade of the four worn pieces: 2, 1, 3, 2 gives 1 and
        // glows, while one empty place gives 0. Once true, ||= no longer asks.
        this.isGlowing ||= mountSuitLevel() > 0;
        this.btn_suit.setAni(this.isGlowing);
    }
}
