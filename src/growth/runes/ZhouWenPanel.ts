/*
 * Lets the player put runes into the holes of worn spells, take them out, upgrade them and see the
 * suit of an element. The state is an element, a place, a hole and a kind; position and runes are
 * derived from these and from the lists' selections at each read. `choose` and the notices of bag
 * and inlays lead to `showAll`, which redraws spells, holes, kinds, the runes held and the gains,
 * and the upgrade box if it is open. Changes are only requested from the server; the page redraws
 * when the notices come.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import { getCol } from '#core/text/getCol';
import { readCost, readNumbers } from '#core/text/lists';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { XinfaModel } from '#net/messages/groups/XinfaModel';
import { filters } from '#platform/filters';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import { INLAY } from '../gems/XinfaData';
import { CraftTab } from '../heavenlyCraft/CraftTab';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { ZhouWenBtnRender } from './ZhouWenBtnRender';

/**
 * The order counts: an element's number is its index here plus one, and hints and suits are looked
 * up by it.
 */
const ELEMENTS = ['神火', '神木', '神冰', '神雷'];
const PLACES = [0, 1, 2];
const FIRST_POSITION = 221;
const RULES = 2885;
const DEFAULTS = 43435;
const [HEADING, LATER] = [13, 40071];
/** What is upgraded: the rune in the hole, or one in the bag. */
type Source = 'inlaid' | 'loose';

/** Runes for the spells that the player wears, three for each. */
export class ZhouWenPanel extends skinned(UIBase, 'ZhouWenSkin') {
    /**
     * The spell within the element and the hole within that spell, both 0 to 2.
     */
    private place = 0;
    private hole = 0;
    /** The kind of runes that is open; -1: the first one of which the bag has any. */
    private kind = -1;
    /**
     * Set when the upgrade box opens; drawing the box and paying both follow it.
     */
    private source: Source = 'inlaid';

    private get element(): number {
        // Without a selection, at -1, this falls back to the first element.
        return Math.max(0, this.list_page.selectedIndex) + 1;
    }

    private get position(): number {
        // Each element has three positions in a row: element 2 with place 1 is 221 + 3 + 1 = 225.
        return FIRST_POSITION + 3 * (this.element - 1) + this.place;
    }

    private get inlaid(): number {
        return gd.xinfa.getZhouWenId(this.position, this.hole) ?? 0;
    }

    private get loose(): number {
        // Read from the list itself, so 0 when the kind has no rune in the bag.
        return (this.list_rune.selectedItem as ItemGridData | undefined)?.itemId ?? 0;
    }

    override myCreated(): void {
        super.myCreated();
        this.list_page.itemRenderer = CraftTab;
        this.list_kind.itemRenderer = ZhouWenBtnRender;
        this.list_page.items = ELEMENTS.map((name, at) => ({
            name: `${name}·咒纹`,
            // Asked anew whenever a tab draws its hint, so the items needn't be rebuilt when the
            // hints change.
            hint: () => gd.xinfa.zhouwenhintlist?.[at + 1] !== undefined,
        }));
        this.list_page.selectedIndex = 0;
        this.hold(this.list_page.onSelect(() => this.begin()));
        this.hold(this.list_kind.onSelect(kind => this.openKind(kind)));
        // Tapping another spell goes to its first hole, while tapping the chosen one keeps the
        // hole.
        for (const at of PLACES) {
            this.addAutoEventListener(
                () => this.choose(at, at === this.place ? this.hole : 0),
                this.part(Group, `grp_pos${at}`),
            );
            this.addAutoEventListener(() => this.choose(this.place, at), this.part(Group, `grp_item_${at}`));
        }
        this.addAutoEventListener(this.change, this.btn_xiangqian);
        this.addAutoEventListener(() => XinfaModel.ins().send7(INLAY.rune), this.btn_xiangqian_all);
        this.addAutoEventListener(() => this.openUpgrade('inlaid'), this.btn_upgrade);
        this.addAutoEventListener(() => this.openUpgrade('loose'), this.btn_upgrade_storage);
        this.addAutoEventListener(this.upgrade, this.btn_comp);
        // The close button, the backdrop and the suit box itself all shut whatever is open.
        this.addAutoEventListener(() => this.closeAll(), this.btn_comp_close, this.rect_back, this.grp_suit);
        this.addAutoEventListener(this.showSuit, this.img_suiticon);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xinfa, gd.bag);
        this.closeAll();
        this.begin();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.inlaysChanged) this.redraw(this.showAll);
    }

    private begin(): void {
        // A new element opens at its first spell and hole, and picks its kind afresh.
        this.kind = -1;
        this.choose(0, 0);
        // Comes after `choose`, which settles the selected kind.
        this.list_kind.reveal(this.list_kind.selectedIndex);
    }

    private openKind(kind: number): void {
        this.kind = kind;
        this.showRunes();
    }

    private choose(place: number, hole: number): void {
        // Both are set before the redraw, since `position` and `inlaid` depend on them.
        [this.place, this.hole] = [place, hole];
        this.showAll();
    }

    private showAll(): void {
        const { xinfa } = gd;
        // Runs first: the hint lists read below are taken after this check.
        xinfa.checkZhouWenHint();
        const hints = xinfa.zhouwenhintlist?.[this.element];
        this.img_suiticon.source = `zw_icon_${this.element}`;
        for (const at of PLACES) {
            // Taking the chosen place off gives the element's first position, from which the three
            // are counted.
            const position = this.position - this.place + at;
            const worn = gd.player.getEquipByPos(position);
            const spell = this.part(BagEquipRender, `spell${at}`);
            // A spell that isn't worn is shown by a default item for its slot, grey and without
            // tips.
            spell.data = worn ? gd.forge.cloneEquip(worn) : GridFactory.createItemGridVo(lookOf(position), null, 1);
            spell.isShowTips = worn !== undefined;
            spell.filters = worn ? null : [filters.gray];
            this.part(Image, `img_flag${at}`).source = `zw_word_text_${position - FIRST_POSITION + 1}`;
            this.part(Image, `chosen${at}`).visible = at === this.place;
            this.part(Image, `dot${at}`).visible = hints?.[position] !== undefined;
            // The holes belong to the chosen spell, while the spells above are those of the whole
            // element. Both have three, so one loop serves them.
            const rune = xinfa.getZhouWenId(this.position, at);
            this.part(BagEquipRender, `item${at}`).data = rune ? GridFactory.createItemGridVo(rune, null, 1) : null;
            this.part(Label, `txt_rune${at}`).text = cm.item[rune ?? 0]?.[ITEM.plainName] ?? '';
            this.part(Image, `img_add${at}`).visible = !rune;
            this.part(Image, `select${at}`).visible = at === this.hole;
            this.part(Image, `red${at}`).visible = hints?.[this.position]?.[at] !== undefined;
        }
        // Gaps are dropped, so a kind is an index into the filtered list; `showRunes` must filter
        // in the same way.
        const kinds = xinfa.getItemList(this.position).filter(Boolean);
        // Applies at -1 and when the new position has fewer kinds. If the bag has no rune at all,
        // `kind` stays -1 while the first tab is shown, so the next redraw looks again.
        if (!kinds[this.kind])
            this.kind = kinds.findIndex(rows => rows.some(({ itemid }) => gd.bag.getCount(itemid) > 0));
        this.list_kind.items = kinds.map(rows => ({
            name: rows[0]?.itemName ?? '',
            hint: () => rows.some(({ itemid }) => xinfa.zhouwenhintItem?.[itemid]),
        }));
        this.list_kind.selectedIndex = Math.max(0, this.kind);
        // The element tabs keep their items, so their hints are refreshed by hand.
        for (const tab of this.list_page.cells) if (tab instanceof CraftTab) tab.showHint();
        // Needs the kind selected just above, as it reads the runes through that index.
        this.showRunes();
        this.showGains();
        // Keeps the open box in step with the bag, or shuts it when the rune can't go further.
        if (this.grp_comp.visible) this.showUpgrade();
    }

    private showRunes(): void {
        const rows = gd.xinfa.getItemList(this.position).filter(Boolean)[this.list_kind.selectedIndex] ?? [];
        const held = rows.filter(({ itemid }) => gd.bag.getCount(itemid) > 0);
        // Taken before the items are replaced, so the same rune can be found again in the new
        // list.
        const chosen = this.loose;
        this.list_rune.items = held.map(({ itemid }) =>
            GridFactory.createItemGridVo(itemid, null, gd.bag.getCount(itemid, true)),
        );
        // A rune that is gone gives way to the first one; with none held the result is -1.
        this.list_rune.selectedIndex = Math.max(
            held.length ? 0 : -1,
            held.findIndex(({ itemid }) => itemid === chosen),
        );
        this.txt_none.visible = !held.length;
    }

    private showGains(): void {
        const rune = this.inlaid;
        // `product` is the rune that this one turns into; without it the highest is reached.
        const next = cm.xinfa2[rune]?.product;
        const none = Lang.get('当前未镶嵌咒纹玉');
        const gainsOf = (id: number, style: number): string => attributesIn(cm.item[id]?.[ITEM.attributes], style);
        this.btn_xiangqian.label = Lang.get(rune ? '卸下' : '镶嵌');
        this.cur_attr.runs = Html.toEle(rune ? gainsOf(rune, NEXT) : none);
        this.next_attr.runs = Html.toEle(
            rune ? (next ? gainsOf(next, NOW) : Lang.get('当前已镶嵌最高级咒纹玉')) : none,
        );
    }

    private change(): void {
        const { position, hole, loose } = this;
        // One button does both: a filled hole is emptied, and the checks below concern only an
        // empty one.
        if (this.inlaid) return XinfaModel.ins().send5(position, hole, INLAY.rune);
        // The spell is asked for first, so a player lacking both it and a rune hears about the
        // spell.
        if (!gd.player.getEquipByPos(position)) return ncm.err(Lang.get('未穿戴神咒装备'));
        if (!loose) return ncm.err(Lang.get('请选择咒纹玉'));
        XinfaModel.ins().send4(position, hole, loose, INLAY.rune);
    }

    /** The rune that is to be upgraded; 0: it can't be, and the player knows why. */
    private upgraded(source: Source): number {
        const rune = source === 'inlaid' ? this.inlaid : this.loose;
        if (rune && cm.xinfa2[rune]?.product) return rune;
        // A rune that got this far has no product, so it is at its top; otherwise the message
        // depends on where the rune was sought.
        ncm.err(Lang.get(rune ? '已满级' : source === 'inlaid' ? '未镶嵌咒纹玉' : '请选择咒纹玉'));
        return 0;
    }

    private openUpgrade(source: Source): void {
        // The box opens only for a rune that has a product; the reason for a refusal was already
        // told.
        if (!this.upgraded(source)) return;
        this.source = source;
        this.grp_comp.visible = this.rect_back.visible = true;
        this.showUpgrade();
    }

    private showUpgrade(): void {
        // Read again each time, so after an upgrade the box goes on with the rune that is there
        // now.
        const rune = this.source === 'inlaid' ? this.inlaid : this.loose;
        const row = cm.xinfa2[rune];
        // No rune, or one at its top, leaves nothing to upgrade.
        if (!row?.product) return this.closeAll();
        // The materials fill `comp1` onwards, and `comp3` takes the result.
        for (const [at, { id, count }] of readCost(row.material).entries()) {
            // A rune in the hole counts as one of its own materials: two in the bag and a cost of
            // three show 3/3. A loose one is already counted in the bag.
            const held = gd.bag.getCount(id, true) + Number(id === rune && this.source === 'inlaid');
            this.part(BagEquipRender, `comp${at + 1}`).data = GridFactory.createItemGridVo(id, null, 1);
            const label = this.part(Label, `txt_comp${at + 1}`);
            label.text = `${held}/${count}`;
            label.color = getCol(held >= count ? TextStyle.good : TextStyle.bad);
        }
        this.comp3.data = GridFactory.createItemGridVo(row.product, null, 1);
    }

    private upgrade(): void {
        // Checked again at the tap, with a message if the rune has gone or is at its top.
        const rune = this.upgraded(this.source);
        if (!rune) return;
        // A loose rune is named by its id, with zeros for position and hole, and paid from the
        // bag. An inlaid one is named by position and hole, with 0 for the id, and its cost goes
        // through `gd.xinfa`.
        if (this.source === 'loose') {
            if (Logic.checkCostItems(cm.xinfa2[rune]?.material, true, true)) XinfaModel.ins().send6(0, 0, rune, 0);
        } else if (gd.xinfa.checkCostItems(rune, true, true))
            XinfaModel.ins().send6(this.position, this.hole, 0, INLAY.rune);
    }

    private showSuit(): void {
        const [reached, next] = gd.xinfa.getZhouWensSuit(this.element);
        const total = gd.xinfa.zhouWenTotalLv[this.element] ?? 0;
        // Three lines for a suit: what it asks for, the total so far and its attributes. A missing
        // one, such as the next after the last, adds no lines.
        const textOf = (suit: typeof next, state: string, style: number, gains: number): string[] =>
            suit
                ? [
                      Html.str(`${ELEMENTS[this.element - 1]}镶嵌咒纹玉总等级达到${suit.Level}级`, getCol(HEADING)) +
                          Html.str(Lang.get(state), getCol(style)),
                      Html.str(`${Lang.get('当前咒纹玉总等级')}${total}${Lang.get('级')}`, getCol(style)),
                      attributesIn(suit.attribute, gains),
                  ]
                : [];
        const base = gd.xinfa.zhouWenTotalAttr[this.element];
        // The reached suit comes first, then the next, then the basic attributes if the element
        // has any.
        const lines = [
            ...textOf(reached, '（已激活）', TextStyle.good, TextStyle.good),
            ...textOf(next, '（未激活）', TextStyle.bad, LATER),
            ...(base ? [Html.str(Lang.get('基础属性'), getCol(HEADING)), attributesIn(base, TextStyle.good)] : []),
        ];
        this.txt_suit.runs = Html.toEle(lines.join('<br>'));
        this.grp_suit.visible = this.rect_back.visible = true;
    }

    private closeAll(): void {
        // Both boxes share one backdrop, so they are closed together.
        this.grp_comp.visible = this.grp_suit.visible = this.rect_back.visible = false;
    }
}

/** What stands for a spell that isn't worn. */
const lookOf = (position: number): number =>
    readNumbers(globalText(DEFAULTS)).find(id => cm.item[id]?.[ITEM.slot] === position) ?? 0;
