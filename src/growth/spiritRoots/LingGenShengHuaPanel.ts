import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { LinggenshenghuaModel } from '#net/messages/groups/LinggenshenghuaModel';
import type { Long } from '#net/messages/Long';
import { UIBase } from '#ui/UIBase';
import { attributesIn, NEXT, NOW } from '../shared/attributes';
import { LgLandCell } from './LgLandCell';
import { LgPossCell } from './LgPossCell';
import { linggenItemCell, type shData } from './linggenItemCell';
import { showRootSuits } from './rootSuits';

const MAX_GRIDS = 96;
/** Things that feed positions. */
const FOOD = 1;
const RULES = 2728;
/** States of a position, and how the first two are told. */
const [CAPPED, AT_TOP, READY] = [1, 2, 3];
const CAP = '当前灵根升华等级已达上限，继续激活其余大陆所有灵根天命来提升升华等级上限';
const TOP_STYLE = TextStyle.bad;

/** Feeds the positions of the zodiac with destinies that are left over. */
export class LingGenShengHuaPanel extends skinned(UIBase, 'LingGenPosUpSkin') {
    private chosePos = 1;
    private showList: (shData | null)[] = [];

    private get positions(): List<number> {
        return this.list_pos as List<number>;
    }

    private get chosen(): shData[] {
        return this.showList.filter(cell => cell?.select) as shData[];
    }

    override myCreated(): void {
        super.myCreated();
        this.positions.itemRenderer = LgPossCell;
        this.list.itemRenderer = linggenItemCell;
        this.list_land.itemRenderer = LgLandCell;
        this.list_land.multiple = true;
        this.hold(this.positions.onItemTap(position => this.choose(position)));
        this.hold(this.list.onItemTap((_, { index }) => this.toggle(index)));
        this.hold(this.list_land.onSelect(() => this.applyFilter()));
        this.addAutoEventListener(this.openFilter, this.btn_seting);
        this.addAutoEventListener(() => this.showFilter(false), this.btn_hide);
        this.addAutoEventListener(this.upgrade, this.btn_up);
        this.addAutoEventListener(() => showRootSuits(this), this.btn_suit);
        this.addAutoEventListener(() => this.showSuits(false), this.gp_taozhuang);
        this.addHelp(this.btn_lang, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.linggenshenghua, gd.bag);
        this.showSuits(false);
        this.showFilter(false);
        this.list_land.items = gd.linggenshenghua.getQuickList();
        this.list_land.selectedIndices = gd.linggenshenghua.landSelects;
        this.fillBag();
        this.positions.items = gd.linggenshenghua.SHENGXIAO_POS;
        this.positions.selectedIndex = 0;
        this.choose(1);
    }

    override update(id: number): void {
        if (id === Notif.sublimationChanged) this.redraw(this.showNews);
        else if (id === Notif.bagChanged) this.redraw(this.refillBag);
    }

    private showNews(): void {
        this.fillBag();
        this.positions.items.refresh();
        this.choose(this.chosePos);
    }

    private choose(position: number): void {
        this.chosePos = position;
        this.showPosition();
        this.showProgress();
    }

    /** Lists what can feed positions; things of the chosen continents are ticked. */
    private fillBag(known: ReadonlyMap<string, boolean> = new Map()): void {
        const things = gd.bag.getListByType2(FOOD);
        const lands = this.chosenLands();
        this.showList = Array.from({ length: MAX_GRIDS }, (_, at) => {
            const thing = things[at];
            return thing
                ? { data: thing, select: known.get(String(thing.lid)) ?? lands.includes(landOf(thing)) }
                : null;
        });
        this.list.items = this.showList;
        this.txt_empty.visible = !things.length;
    }

    /** Things have come or gone; the others stay as the player ticked them. */
    private refillBag(): void {
        const cells = this.showList.flatMap(cell => cell ?? []);
        this.fillBag(new Map(cells.map(({ data, select }) => [String(data.lid), select])));
        this.showProgress();
    }

    private chosenLands(): number[] {
        const lands = gd.linggenshenghua.getQuickList();
        return gd.linggenshenghua.landSelects.flatMap(index => lands[index] ?? []);
    }

    private openFilter(): void {
        this.showFilter(true);
        this.applyFilter();
    }

    private showFilter(isShown: boolean): void {
        this.gp_seting.visible = isShown;
    }

    private showSuits(isShown: boolean): void {
        this.gp_taozhuang.visible = isShown;
    }

    private applyFilter(): void {
        gd.linggenshenghua.landSelects = [...this.list_land.selectedIndices];
        const lands = this.chosenLands();
        for (const cell of this.showList) if (cell) cell.select = lands.includes(landOf(cell.data));
        this.list.items.refresh();
        this.showProgress();
    }

    private toggle(index: number): void {
        const cell = this.showList[index];
        if (!cell?.data.lid) return;
        cell.select = !cell.select;
        this.list.items.refresh();
        this.showProgress();
    }

    private showPosition(): void {
        const { chosePos: position } = this;
        const { linggenshenghua } = gd;
        const state = linggenshenghua.checkUpOne(position);
        this.img_chose.source = `sg_sx_word_title_${position}`;
        this.btn_up.visible = this.att2.visible = state === READY;
        this.txt_full.visible = state !== READY;
        if (state === CAPPED) this.txt_full.runs = Html.getHTML(Lang.get(CAP), getCol(NOW));
        if (state === AT_TOP) this.txt_full.runs = Html.getHTML(Lang.get('已满级！'), getCol(TOP_STYLE));
        const row = linggenshenghua.getChoseCfg(position);
        const next = linggenshenghua.getChoseCfg(position, true);
        this.txt_noatt.visible = row !== null && !row.attribute;
        this.att1.runs = Html.toEle(gainsOf(row?.attribute, NOW));
        this.att2.runs = Html.toEle(gainsOf(next?.attribute, NEXT));
    }

    private showProgress(): void {
        const { linggenshenghua } = gd;
        const row = linggenshenghua.getChoseCfg(this.chosePos);
        const worth = this.chosen.map(({ data }) => data.count * linggenshenghua.getPointByItemid(data.itemId));
        const gain = worth.reduce((sum, one) => sum + one, 0);
        const isReady = linggenshenghua.checkUpOne(this.chosePos) === READY;
        this.txt_pro0.text = gain > 0 && isReady ? `+${gain}` : '';
        this.gp_exp.visible = Boolean(row?.nextId);
        if (!row?.nextId) return;
        const exp = linggenshenghua.getExpByPos(this.chosePos);
        this.txt_pro.text = exp;
        this.txt_pro1.text = `/${row.exp}`;
        Object.assign(this.img_bar, { maximum: row.exp, value: Math.min(exp, row.exp) });
    }

    private upgrade(): void {
        const lids = this.chosen.map(({ data }) => data.lid).filter((lid): lid is Long => lid !== null);
        if (!lids.length) return ncm.err(Lang.get('请先选择升华材料'));
        LinggenshenghuaModel.ins().send3(lids, this.chosePos);
    }
}

const landOf = ({ itemId }: BagEquipGridData): number => gd.linggentianmingData.getTianmingArea(itemId);

const gainsOf = (text: string | undefined, style: number): string => {
    const parts = text?.split('&') ?? [];
    return attributesIn(parts[gd.player.career - 1] ?? parts[0], style);
};
