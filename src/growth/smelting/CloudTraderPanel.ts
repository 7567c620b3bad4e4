import { cm } from '#core/cm';
import type { Long } from '#core/contracts/messages';
import type { Dict } from '#core/Dict';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { isKept } from '#core/recycling/rules';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { readCost, readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { writeSetting } from '#core/writeSetting';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { BourseModel } from '#net/messages/groups/BourseModel';
import { UIBase } from '#ui/UIBase';
import { CloudTraderEquipRender1, CloudTraderEquipRender2, CloudTraderSetRenger, type Shown } from './furnaceCells';

const HELP = 1296;
const [PRODUCTS, FLIP_EVERY] = [33701, 33702];
const FLIP = 400;
/** The grid has so many places at least. */
const PLACES = 48;
/** Where its pieces say that they lie. */
const FURNACE = 8;
/** The setting of automatic smelting; what else its request carries stays as it is. */
const AUTOMATIC = 2006;
const AUTOMATIC_LEVEL = 240;
const INSURANCES: readonly number[] = [Notif.equipInsured, Notif.insuranceAbandoned];

/** Turns gear that is good for nothing else into materials. */
export class CloudTraderPanel extends skinned(UIBase, 'CloudTraderPanelSkin') {
    /** The pieces in the furnace, by their ids. */
    lids: Dict<Long> = {};
    /** What smelting them costs. */
    private costId = 0;
    private needCount = 0;
    /** Kinds of pieces that the player wants to see; none: all. */
    private readonly wanted = new Set<number>();

    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = CloudTraderEquipRender1;
        this.show_list12.itemRenderer = CloudTraderEquipRender2;
        this.list_set.itemRenderer = CloudTraderSetRenger;
        const pieces = this.list_item as List<BagEquipGridData>;
        this.hold(pieces.onItemTap(piece => this.onChangeHandler(piece)));
        this.addAutoEventListener(this.smelt, this.btn_cuiqu);
        const showSettings = (isShown: boolean): void => {
            this.setGro.visible = isShown;
        };
        this.addAutoEventListener(() => showSettings(!this.setGro.visible), this.btn_set);
        this.addAutoEventListener(() => showSettings(false), this.btn_close, this.btn_sure);
        this.addHelp(this.btn_desc, HELP);
        this.hold(this.btn_auto.onChange(isOn => this.switchAutomatic(isOn)));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.player, gd.insure);
        this.setGro.visible = false;
        this.readChoice();
        this.showReward();
        this.btn_auto.visible = gd.player.level >= AUTOMATIC_LEVEL;
        this.btn_auto.selected = gd.bag.autoRonglianBoo;
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.recycleChoiceChanged) this.redraw(this.readChoice);
        else if (INSURANCES.includes(id) || (id === Notif.bagChanged && data)) this.redraw(this.updateBagInfo);
        else if (id === Notif.settingChanged && data === AUTOMATIC) this.btn_auto.selected = gd.bag.autoRonglianBoo;
    }

    /** Whether the furnace takes a piece, and the player wants to see its kind. */
    ifCanRecycle(itemId: number): boolean {
        return kinds().includes(itemId) && (!this.wanted.size || this.wanted.has(itemId));
    }

    /** Lists what the furnace takes, with a tick for what the player wants to see. */
    showSetGro(): void {
        this.list_set.items = kinds().map(
            (itemId): Shown => ({
                itemId,
                isOn: this.wanted.has(itemId),
                choose: isOn => {
                    if (isOn) this.wanted.add(itemId);
                    else this.wanted.delete(itemId);
                    this.redraw(this.updateBagInfo);
                },
            }),
        );
    }

    /** Fills the grid. What has left the bag, or is not shown any more, leaves the furnace, too. */
    updateBagInfo(): void {
        const chosen: Dict<Long> = {};
        const cells = gd.bag.equipList.flatMap((record): BagEquipGridData[] => {
            if (!this.ifCanRecycle(record.itemId) || isKept(record)) return [];
            const key = record.lid.toString();
            if (this.lids[key]) chosen[key] = record.lid;
            const look = { selected: key in chosen, from: FURNACE, iconBg: 'equip_grid1' };
            return [Object.assign(gd.forge.cloneEquip(record), look)];
        });
        this.lids = chosen;
        while (cells.length < PLACES) cells.push(Object.assign(new BagEquipGridData(), { iconBg: 'equip_grid1' }));
        this.list_item.items = cells;
        this.showCost();
    }

    /** A piece goes into the furnace, or out of it. */
    onChangeHandler(piece: BagEquipGridData): void {
        const { lid } = piece;
        if (!piece.config || !lid) return;
        const key = lid.toString();
        piece.selected = !this.lids[key];
        if (piece.selected) this.lids[key] = lid;
        else delete this.lids[key];
        this.list_item.items.itemUpdated(piece);
        this.showCost();
    }

    /** The prices of all pieces together. */
    showCost(): void {
        this.costId = this.needCount = 0;
        for (const key of Object.keys(this.lids)) {
            const [cost] = readCost(cm.item[gd.bag.bagDic[key]?.itemId ?? 0]?.[ITEM.smelting] ?? '');
            if (!cost) continue;
            this.costId = cost.id;
            this.needCount += cost.count;
        }
        this.addCost(this.gp_cost, this.costId ? `${this.costId}#${this.needCount}` : null, '');
    }

    /** Shows what may come of it; now and then the ring turns over. */
    private showReward(): void {
        const [first = ''] = globalText(PRODUCTS).split('&');
        this.show_list12.items = readNumbers(first).map(id => GridFactory.createItemGridVo(id, null, 1));
        this.every(Number(globalText(FLIP_EVERY)) * 1000, () => {
            this.tween(this.grp_eff12).to({ scaleX: -1 }, FLIP).to({ scaleX: 1 }, FLIP);
        });
    }

    private readChoice(): void {
        this.wanted.clear();
        for (const itemId of kinds()) if (gd.bag.recycleLog[itemId]) this.wanted.add(itemId);
        this.showSetGro();
        this.updateBagInfo();
    }

    private smelt(): void {
        const lids = Object.values(this.lids);
        if (!lids.length) ncm.err(Lang.get('请先放入装备到熔炉'));
        else if (!this.costId || gd.bag.getCount(this.costId) >= this.needCount) BourseModel.ins().send21(lids);
        else uim.show(UIType.ZWayGetDialog, new UIData(undefined, this.costId));
    }

    private switchAutomatic(isOn: boolean): void {
        if (!isOn || cm.killVip[gd.goalVipData.lv]?.Melting === 1) return writeSetting(AUTOMATIC, { state: isOn });
        this.btn_auto.selected = false;
        ncm.err(Lang.get('需激活神兵·灵魂收割'));
    }
}

/** What goes into the furnace, by item. */
const kinds = (): number[] => Object.values(gd.bag.reTraderCfg).flatMap(group => Object.keys(group).map(Number));
