/*
 * Lets the player put gems from the bag into the free sockets of a worn piece and sends them off
 * to be fused. `choose` reads the gems already in the piece and drops pending ones; a tap on a
 * free socket opens the offer, `takeGem` notes the selected gem, and `showSockets` redraws
 * sockets, preview and price. `fuse` sends the pending gems but changes no state here: the
 * server's answer raises `fusedGemsChanged`, on which the base page clears the choice. The suit
 * panel is filled separately from the stored suit id and the total of gem levels.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import type { ItemGridData } from '#core/grids/ItemGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { Group } from '#kit/Group';
import { Image } from '#kit/Image';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { LonghunModel } from '#net/messages/groups/LonghunModel';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { showItemTip } from '#ui/tips/itemTips';
import { Source } from '../shared/pieces';
import { OUTFIT, PRICE, SOCKETS } from './LongZhuangData';
import { LongZhuangItemrender } from './LongZhuangItemrender';
import { LzUpItemRender } from './LzUpItemRender';
import { OutfitPage } from './OutfitPage';

const WORN = 2;
const GEM_TIP = 3;
/**
 * Text styles for a suit that is reached and for one that isn't.
 */
const [ACTIVE, IDLE] = [TextStyle.good, 40071];
const NAMES: Readonly<Record<number, string>> = { [OUTFIT.war]: '战魂', [OUTFIT.zodiac]: '生肖' };
const FOLDER = 'resource/assets/jpg/longzhuang/';
/** Behind the piece, and beside the button of the suit. */
const PICTURES: Readonly<Record<number, readonly [back: string, suit: string]>> = {
    [OUTFIT.war]: ['bg_merge_1.jpg', 'icon_attribute_1.png'],
    [OUTFIT.zodiac]: ['bg_merge_01.jpg', 'icon_attribute_2.png'],
};

/** Fuses gems from the bag into a worn piece of an outfit. */
export class LongZhuangHeCheng extends skinned(OutfitPage, 'LongZhuangHeChengSkin') {
    protected override readonly rules = { [OUTFIT.war]: 2754, [OUTFIT.zodiac]: 2802 };
    /** Gems of the piece, by socket from the first one on; and those that are to go in. */
    private fused: number[] = [];
    /**
     * Indexed by socket - 1, like `fused`. It can have gaps: a gem for socket 3 alone fills index
     * 2, so readers must treat undefined like 0 and filter before they count or send.
     */
    private added: number[] = [];
    /** The socket for which a gem is being chosen. */
    private socket = 0;
    /**
     * The total price last shown, which `fuse` checks against the player's means. It is renewed in
     * `showSockets`, so that must run after each change to `added`.
     */
    private cost = '';

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = LzUpItemRender;
        this.list_bag.itemRenderer = LongZhuangItemrender;
        for (const socket of SOCKETS) {
            this.addAutoEventListener(() => this.openBag(socket), this.part(Image, `img_add_${socket}`));
            this.addAutoEventListener(
                ({ x, y }) => this.tapSocket(socket, x, y),
                this.part(BagEquipRender, `item_${socket}`),
            );
        }
        this.addAutoEventListener(() => this.openBag(0), this.btn_hide);
        // The base page relists on the same change but keeps the chosen piece; this closes just
        // the offer.
        this.hold(this.rg_source.onChange(() => this.openBag(0)));
        this.addAutoEventListener(this.takeGem, this.btn_chose);
        this.addAutoEventListener(this.fuse, this.btn_compound);
        // Button and picture toggle the panel, while a tap on the panel itself closes it.
        this.addAutoEventListener(() => this.showSuit(!this.gp_suit.visible), this.btn_suit, this.img_suit);
        this.addAutoEventListener(() => this.showSuit(false), this.gp_suit);
    }

    override refr(): void {
        // Must come first: it sets `kind`, by which the pictures are picked.
        super.refr();
        const [back = '', suit = ''] = PICTURES[this.kind] ?? [];
        this.img_bg.source = FOLDER + back;
        this.img_suit.source = FOLDER + suit;
        this.showSuit(false);
    }

    override update(...args: NotifArgs): void {
        // Refills the panel if it is open and leaves it closed otherwise. The base page has no use
        // for this notification.
        if (args[0] === Notif.outfitSuitChanged) return this.showSuit(this.gp_suit.visible);
        super.update(...args);
        if (args[0] === Notif.bagChanged) this.redraw(this.showSockets); // there may be a gem for them now
    }

    /** Worn pieces with an empty socket; those in the bag must be worn first. */
    protected override pieces(): BagEquipGridData[] {
        // The text is set even if there are pieces; the base page decides afterwards whether it is
        // visible.
        this.txt_empty.text = Lang.get(this.source === Source.worn ? '没有可融合的装备' : '背包中的装备穿戴后才能融合');
        if (this.source !== Source.worn) return [];
        return gd.longzhuangdata.positionsOf(this.kind).flatMap(position => {
            const worn = gd.player.getEquipByPos(position);
            // An empty position or a piece with all sockets filled yields an empty array, which
            // `flatMap` drops from the list.
            if (!worn || SOCKETS.every(socket => this.gemIn(worn, socket))) return [];
            return [Object.assign(gd.forge.cloneEquip(worn), { from: WORN })];
        });
    }

    /**
     * The pending gems are cleared before the sockets are drawn, so a new piece starts without a
     * price. A second tap on the same piece in the list doesn't get here, which keeps its pending
     * gems.
     */
    protected override choose(piece: BagEquipGridData | null): void {
        super.choose(piece);
        this.fused = SOCKETS.map(socket => (piece ? this.gemIn(piece, socket) : 0));
        this.added = [];
        this.openBag(0);
        this.showSuit(false);
        this.showSockets();
    }

    /**
     * The cast holds because `HasAttr` reads nothing but `itemId` from the cell.
     */
    private gemIn(piece: { itemId: number }, socket: number): number {
        return gd.longzhuangdata.HasAttr(piece as BagEquipGridData, socket, this.kind);
    }

    private showSockets(): void {
        const { chosen, fused, added, kind } = this;
        // A fused gem comes before a pending one, and 0 means free. With `fused` [1512, 0, 0] and
        // 1521 pending for socket 2, this gives [1512, 1521, 0].
        const gems = SOCKETS.map((_, at) => fused[at] || added[at] || 0);
        SOCKETS.forEach((socket, at) => {
            this.showGem(socket, gems[at] ?? 0);
            this.part(BagEquipRender, `item_${socket}`).isShowTips = Boolean(fused[at]); // a tap takes others out again
            // The plus needs a chosen piece and an empty socket; the red dot also needs a fitting
            // gem in the bag.
            const isFree = chosen !== null && !gems[at];
            this.part(Image, `img_add_${socket}`).visible = isFree;
            const canFill = isFree && gd.longzhuangdata.HasBagItemsByType(socket, kind);
            this.updateHint(this.part(Group, `socket_${socket}`), canFill, -30, 0);
        });
        this.showPreview(gems);
        this.txt_hint.text = chosen ? Lang.get('点击空孔放入宝石') : Lang.get('请选择要融合宝石的装备');
        // Pending gems alone are charged: at a unit price of 100, two of them cost 200, however
        // many are fused already.
        this.cost = this.showPrice(PRICE.fusion, added.filter(Boolean).length);
    }

    /** Offers the gems for a socket; 0: closes the offer. */
    private openBag(socket: number): void {
        // Stays 0 while the offer is closed, which makes `takeGem` ignore whatever the list still
        // has selected.
        this.socket = socket;
        this.gp_bag.visible = socket > 0;
        if (!socket) return;
        this.showSuit(false);
        const gems = gd.longzhuangdata.getBagItemsByType(socket, this.kind);
        this.list_bag.items = gems;
        // The first gem is selected in advance, so it can be taken at once; -1 selects nothing in
        // an empty list.
        this.list_bag.selectedIndex = gems.length ? 0 : -1;
        this.txt_none.visible = !gems.length;
    }

    private takeGem(): void {
        const gem = (this.list_bag as List<ItemGridData>).selectedItem;
        // Has to happen before `openBag(0)`, which resets `socket`. Taking another gem for the
        // same socket replaces the pending one.
        if (this.socket && gem) this.added[this.socket - 1] = gem.itemId;
        this.openBag(0);
        this.showSockets();
    }

    /** A gem that is not fused yet goes back; any other tells what it is. */
    private tapSocket(socket: number, x: number, y: number): void {
        const fused = this.fused[socket - 1];
        if (fused) return showItemTip(GridFactory.createItemGridVo(fused, null, 1), x, y, GEM_TIP);
        this.added[socket - 1] = 0;
        this.showSockets();
    }

    /**
     * Checks the piece, then the gems, then the cost, and stops at the first that is lacking. The
     * gems go out as plain item ids without gaps and without socket numbers. The source is fixed
     * because `pieces` lists worn pieces alone.
     */
    private fuse(): void {
        const { chosen, kind, cost } = this;
        const gems = this.added.filter(Boolean);
        if (!chosen?.lid) return ncm.err(Lang.get('请先选择装备'));
        if (!gems.length) return ncm.err(Lang.get('请先放入宝石'));
        if (!Logic.checkCostItems(cost, true, true)) return;
        LonghunModel.ins().send1(chosen.config?.[ITEM.slot] ?? 0, Source.worn, chosen.lid, gems, kind);
    }

    /** What the gems of all pieces together bring, now and next. */
    private showSuit(isShown: boolean): void {
        this.gp_suit.visible = isShown;
        // A hidden panel isn't filled; its texts are made anew whenever it is shown.
        if (!isShown) return;
        const { kind } = this;
        const name = NAMES[kind] ?? '';
        const rows = Object.values(cm.longhunsuit).filter(row => row.type === kind);
        const reached = rows.find(({ id }) => id === gd.longzhuangdata.suitLvId[kind]);
        // With no suit reached, the first one of the kind stands in as the current suit, in the
        // idle style.
        const current = reached ?? rows[0];
        // The next suit is the one whose id is higher by one within the same kind, 1002 after
        // 1001. If there is none, or no suit is reached yet, that part is hidden.
        const next = reached && rows.find(({ id }) => id === reached.id + 1);
        const style = getCol(reached ? ACTIVE : IDLE);
        this.txt_suit_title.text = Lang.get(`${name}套装属性`);
        this.suitlv_now.text = Lang.get(`当前${name}套装等级：`);
        this.suitlv_next.text = Lang.get(`下级${name}套装等级：`);
        this.jihuo_now.runs = Html.getHTML(Lang.get(reached ? '已激活' : '未激活'), style);
        this.lv_now.text = levelOf(current);
        this.all_now.text = this.totalOf(current);
        this.txt_now.runs = Html.toEle(Html.str(current?.text ?? '', style));
        this.gp_next.visible = next !== undefined;
        this.lv_next.text = levelOf(next);
        this.all_next.text = this.totalOf(next);
        this.info_next.runs = Html.toEle(next?.text);
    }

    /**
     * Total gem level of the worn pieces against the level that the suit asks for, such as
     * (12/20); empty without a suit.
     */
    private totalOf(suit: Row<'longhunsuit'> | undefined): string {
        return suit ? `(${gd.longzhuangdata.getAllLv(this.kind)}/${suit.allLevel})` : '';
    }
}

const levelOf = (suit: Row<'longhunsuit'> | undefined): string => (suit ? Lang.get('{0}级', suit.level) : '');
