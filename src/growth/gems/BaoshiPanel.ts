/*
 * Lets the player choose a worn book, one of its holes and a gem, and sends the requests to set,
 * remove or raise gems. Three fields carry the choice: position, hole and gem. Drawing runs
 * downwards from showAll through showHoles to showHole, so a change enters at the highest level
 * that it touches and everything below is redrawn. Requests leave the display as it is;
 * notifications about the bag, the inlays or the equipment start the next drawing. The gem choice
 * is checked again in showHole, since the gem may be gone by then.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { MovieClip } from '#kit/MovieClip';
import { skinned } from '#kit/skins/skinned';
import { XinfaModel } from '#net/messages/groups/XinfaModel';
import { Long } from '#net/messages/Long';
import { Shown } from '#ui/life/Shown';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { DoubleTap } from '#ui/slots/DoubleTap';
import { showItemTip } from '#ui/tips/itemTips';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { BaoshiEquipRender, BaoshiRender } from './gemCells';
import { type Book, bookName, HOLES, listBooks, placeOf, positionOf, seriesOf, slotOf } from './gems';
import { INLAY } from './XinfaData';

const [SET, EMPTY] = [4002, TextStyle.plain];
/**
 * Origins of an item: the first is put on the cells in holes, the second is handed to the tip for
 * gems in the bag.
 */
const [IN_HOLE, IN_BAG] = [9, 10];
const RULES = 2853;
/** Instead of a gem in the bag: the one in the chosen hole. */
const INLAID = -1;

/** Sets gems into the holes of worn secret books. */
export class BaoshiPanel extends skinned(UIBase, 'BaoshiPanelSkin') {
    /**
     * Worn position of the chosen book, the number that messages use. The list counts by place
     * instead, and placeOf and positionOf convert between the two.
     */
    private selectSubType = 159;
    private selectIndex = 0;
    /** The gem that "升 级" would raise; 0: none is chosen. */
    private selectItemId = 0;
    /** The chosen hole with what is in it. */
    private readonly shown = new Shown<string>();
    /**
     * A single tap has nothing left to do here, because tapHole has chosen the hole by then; what
     * matters is the second tap.
     */
    private readonly holeTaps = new DoubleTap(this, () => {});
    private readonly gemTaps = new DoubleTap<ItemGridData>(this, (gem, x, y) => this.pick(gem, x, y));

    override myCreated(): void {
        super.myCreated();
        this.list_book.itemRenderer = BaoshiRender;
        this.list_gem.itemRenderer = BaoshiEquipRender;
        this.hold((this.list_book as List<Book>).onItemTap(book => this.chooseBook(book)));
        // One tap marks the gem through pick, a second sets it into the chosen hole. Position and
        // hole are read when the request goes out, not when the listener is made.
        this.hold(
            (this.list_gem as List<ItemGridData>).onItemTap((gem, { event }) =>
                this.gemTaps.tap(gem, event.x, event.y, () =>
                    XinfaModel.ins().send4(this.selectSubType, this.selectIndex, gem.itemId, INLAY.gem),
                ),
            ),
        );
        for (const hole of HOLES)
            this.addAutoEventListener(({ x, y }) => this.tapHole(hole, x, y), this.part(Group, `hole${hole}`));
        this.addAutoEventListener(this.inlayOrRaise, this.btn_up);
        this.addAutoEventListener(() => XinfaModel.ins().send8(INLAY.gem), this.btn_xiexia);
        this.addHelp(this.btn_help, RULES);
        this.txt_preview.runs = Html.getHTML(Lang.get('宝石预览'), getCol(NEXT), true);
        this.addAutoEventListener(() => uim.show(UIType.BaoshiYulanAlert), this.txt_preview);
        const glow = Object.assign(new MovieClip('resource/assets/eff/baoshi'), { x: -150, y: -130 });
        this.grp_effect.addChild(glow).play(-1);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.xinfa, gd.player);
        const [first] = listBooks();
        // A refr goes back to the first listed book, while the chosen hole stays. With no books
        // the former position remains.
        if (first) this.selectSubType = positionOf(first);
        this.showAll();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.inlaysChanged || id === Notif.equipChanged)
            this.redraw(this.showAll);
    }

    override closed(): void {
        super.closed();
        uim.hide(UIType.BaoshiYulanAlert);
    }

    private showAll(): void {
        const books = listBooks();
        const place = placeOf(this.selectSubType);
        this.list_book.items = books;
        // A position that is not in the list gives -1, which marks no book.
        this.list_book.selectedIndex = books.findIndex(({ index }) => index === place);
        this.showHoles();
    }

    private chooseBook(book: Book): void {
        if (!book.have) {
            this.showAll(); // the mark goes back to where it was
            return ncm.err(`${Lang.get('解锁条件：需穿戴')}${bookName(book.index)}${Lang.get('秘籍')}`);
        }
        // Tapping the chosen book again would only redraw the same holes.
        if (book.index === placeOf(this.selectSubType)) return;
        this.selectSubType = positionOf(book);
        this.showHoles();
    }

    private showHoles(): void {
        const place = placeOf(this.selectSubType);
        this.img_book.source = `icon_secret_${place + 1}`;
        this.txt_book.text = bookName(place);
        for (const hole of HOLES) {
            // A missing slot and an empty hole both come out as 0, and are drawn alike.
            const gemId = slotOf(this.selectSubType, hole)?.lingShiId ?? 0;
            const label = this.part(Label, `txt_gem${hole}`);
            label.text = gemName(gemId, hole);
            label.color = getCol(gemId ? SET : EMPTY);
            const cell = gemId ? GridFactory.createItemGridVo(gemId, null, 1) : null;
            // Null clears the cell, so a gem that was taken out does not stay on view.
            this.part(BagEquipRender, `gem${hole}`).data = cell && Object.assign(cell, { from: IN_HOLE });
            const group = this.part(Group, `hole${hole}`);
            this.updateHint(group, gd.xinfa.checkBaoshiIndexHint(this.selectSubType, hole), 0, 0);
        }
        // Comes last, as the details below depend on the book chosen above.
        this.showHole();
    }

    /** What is in the chosen hole, and the gems that it takes. */
    private showHole(): void {
        const { selectIndex, selectSubType } = this;
        for (const hole of HOLES) this.part(Image, `sel${hole}`).visible = hole === selectIndex;
        const gemId = slotOf(selectSubType, selectIndex)?.lingShiId ?? 0;
        const heading = Lang.get('[基础属性]');
        this.txt_name.text = gemName(gemId, selectIndex);
        this.txt_attr.runs = Html.toEle(
            gemId
                ? `${Html.str(`${heading}lv.${cm.xinfa2[gemId]?.xinfaLevel ?? 0}`, getCol(NOW))}<br>${attributesIn(cm.item[gemId]?.[ITEM.attributes], NEXT)}`
                : Html.str(heading + Lang.get('未镶嵌'), getCol(NOW)),
        );
        // One entry for each kind of gem that the bag has, with the total count; kinds with none
        // are left out.
        const gems = seriesOf(selectIndex).flatMap(({ itemid }) => {
            const count = gd.bag.getCount(itemid);
            return count ? [GridFactory.createItemGridVo(itemid, Long.from(itemid), count)] : [];
        });
        this.list_gem.items = gems;
        this.txt_empty.visible = !gems.length;
        // Gives -1 when nothing is chosen, when the choice is INLAID, and when the marked gem has
        // left the bag.
        const picked = gems.findIndex(({ itemId }) => itemId === this.selectItemId);
        // The key joins position, hole and gem, such as "159 0 1401", so a change of any of them
        // counts as new.
        const isNew = this.shown.isNew(`${selectSubType} ${selectIndex} ${gemId}`);
        // A new hole or a lost choice falls back to the gem in the hole, or else to none; a mark
        // that is still in the bag survives if the hole is empty. Say 1401 is marked and the last
        // one is used up: picked is -1, so the choice becomes INLAID with a gem in the hole and 0
        // without. A choice of 0 in an unchanged hole stays 0, so taking a mark off lasts through
        // redraws.
        if (isNew || (this.selectItemId && picked < 0))
            this.selectItemId = gemId ? INLAID : picked < 0 ? 0 : this.selectItemId;
        // INLAID is negative, so the inlaid gem can be chosen without a mark in the bag's list.
        this.list_gem.selectedIndex = this.selectItemId > 0 ? picked : -1;
        this.nameButton();
    }

    private nameButton(): void {
        this.btn_up.label = Lang.get(this.selectItemId ? '升 级' : '一键镶嵌');
    }

    private tapHole(hole: number, x: number, y: number): void {
        // The choice of a gem belongs to the former hole, so it is dropped before showHole settles
        // a new one.
        if (hole !== this.selectIndex) {
            this.selectIndex = hole;
            this.selectItemId = 0;
            this.showHole();
        }
        // Holes are no items, so each tap gets a blank cell whose lid tells the holes apart: hole
        // 0 has 1, hole 5 has 6.
        const cell = Object.assign(new BagEquipGridData(), { lid: Long.from(hole + 1) });
        this.holeTaps.tap(cell, x, y, () => XinfaModel.ins().send5(this.selectSubType, hole, INLAY.gem));
    }

    /** Marks a gem in the bag, or takes the mark off, and tells what it is. */
    private pick(gem: ItemGridData, x: number, y: number): void {
        this.selectItemId = this.selectItemId === gem.itemId ? 0 : gem.itemId;
        const gems = (this.list_gem.items.source ?? []) as ItemGridData[];
        // After the mark is taken off, 0 matches no gem and the index becomes -1.
        this.list_gem.selectedIndex = gems.findIndex(({ itemId }) => itemId === this.selectItemId);
        this.nameButton();
        showItemTip(gem, x, y, IN_BAG);
    }

    /**
     * Acts on what the button's label offers: with no choice it asks to fill the holes in one go,
     * otherwise it raises the chosen gem.
     */
    private inlayOrRaise(): void {
        const { selectItemId, selectSubType, selectIndex } = this;
        if (!selectItemId) return XinfaModel.ins().send7(INLAY.gem);
        const isInlaid = selectItemId === INLAID;
        const gemId = isInlaid ? (slotOf(selectSubType, selectIndex)?.lingShiId ?? 0) : selectItemId;
        // A gem without a product in the table is the end of its series.
        if (!cm.xinfa2[gemId]?.product) return ncm.err(Lang.get('当前宝石已达最高等级'));
        // The last argument makes the check report the lacking material itself. An inlaid gem
        // counts as one of its own materials: if 3 of the same gem are needed, 2 in the bag are
        // enough, while a gem from the bag needs all 3 there.
        if (!gd.xinfa.checkCostItems(gemId, isInlaid, true)) return;
        // An inlaid gem is named by position and hole with 0 as the gem, one in the bag by its id
        // with zeros for the place.
        if (isInlaid) XinfaModel.ins().send6(selectSubType, selectIndex, 0, INLAY.gem);
        else XinfaModel.ins().send6(0, 0, gemId, INLAY.gem);
    }
}

/** An empty hole is called after the gems that it takes. */
const gemName = (gemId: number, hole: number): string =>
    gemId ? (cm.item[gemId]?.[ITEM.name] ?? '') : (seriesOf(hole)[0]?.itemName ?? '');
