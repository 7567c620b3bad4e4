import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import type { BagEquipGridData } from '#core/grids/BagEquipGridData';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import type { GemKind } from '../shared/GemKind';
import { showOutcome } from '../shared/outcome';
import { piecesIn, placeIn } from '../shared/pieces';
import { souls } from './souls';

const orderOf = ({ config }: BagEquipGridData): number => config?.[ITEM.soulOrder] ?? 0;

/** Sets a soul from the bag into a worn piece. */
export class EquipFuHunPop extends skinned(UIBase, 'EquipFuHunPopSkin') {
    protected readonly gems: GemKind = souls;
    private target: BagEquipGridData | null = null;
    private soul: BagEquipGridData | null = null;

    /** Where the pieces lie that are offered. */
    private get source(): number {
        return Number(this.rg_source.selectedValue) - 1;
    }

    override myCreated(): void {
        super.myCreated();
        this.hold(this.rg_source.onChange(() => this.relist()));
        this.list_item.itemRenderer = this.gems.cell;
        this.hold(this.list_item.onItemTap(entry => this.choose(entry as BagEquipGridData)));
        this.addAutoEventListener(() => this.clear(), this.Item0);
        this.addAutoEventListener(() => this.chooseSoul(null), this.Item1);
        this.Item1.isShowTips = false; // a tap takes it out again
        this.addAutoEventListener(() => this.setIn(), this.btn_up);
        this.addHelp(this.btn_help, () => this.gems.attaching.rules);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.angler, gd.player);
        this.rg_source.selectedValue = 1;
        this.clear();
    }

    override update(id: number): void {
        if (id === Notif.bagChanged || id === Notif.equipChanged) this.redraw(this.follow);
        else if (id === this.gems.changed) {
            showOutcome(this, 'succeed/hecheng', 400, 80);
            this.clear();
        }
    }

    /** What is gone is chosen no longer: requests name a position, where another piece may be worn by now. */
    private follow(): void {
        const { target, soul } = this;
        if (target && placeIn(piecesIn(this.source), target) < 0) this.clear();
        else if (soul && !gd.bag.getCount(soul.itemId)) this.chooseSoul(null);
        else this.showPageList();
    }

    /** Worn pieces that can get a gem; once one is chosen, the gems for it. */
    showPageList(): void {
        const { target, soul, list_item, gems } = this;
        this.txt_title.text = Lang.get(target ? gems.caption : '身上装备');
        this.gro_tab.visible = !target && gems.isForBag === true;
        this.gro_title.visible = !this.gro_tab.visible;
        const entries = target
            ? gems.gemsFor(target).map(gem => gd.forge.cloneEquip(gem))
            : piecesIn(this.source, (piece, row) => !piece[gems.field] && gems.isCarrier(row));
        const isReady = (entry: BagEquipGridData): number => (!target && gems.canTake(entry) ? 1 : 0);
        entries.sort((a, b) => isReady(b) - isReady(a) || orderOf(b) - orderOf(a));
        list_item.items = entries;
        this.txt_tips1.text = entries.length ? '' : target ? gems.noGems : '没有装备';
        this.cost.show(gems.attaching.price(soul?.itemId ?? 0), gems.needsMore);
        this.cost.visible &&= !gems.hidesPrice || soul !== null;
    }

    private choose(entry: BagEquipGridData): void {
        if (this.target) return this.chooseSoul(entry);
        this.target = entry;
        this.Item0.data = gd.forge.cloneEquip(entry);
        this.relist();
    }

    private chooseSoul(soul: BagEquipGridData | null): void {
        const { target } = this;
        this.soul = soul;
        this.Item1.data = soul && GridFactory.createItemGridVo(soul.itemId, soul.lid, 1);
        this.newItem.data =
            soul && target && Object.assign(gd.forge.cloneEquip(target), { [this.gems.field]: soul.itemId });
        this.relist();
    }

    private clear(): void {
        this.target = this.soul = this.Item0.data = this.Item1.data = this.newItem.data = null;
        this.relist();
    }

    private relist(): void {
        this.showPageList();
        this.list_item.selectedIndex = -1;
        this.scr_item.stop();
        this.scr_item.scrollTo({ y: 0 });
    }

    private setIn(): void {
        const { target, soul, gems } = this;
        if (!target?.lid) return ncm.err(Lang.get('请先选择装备'));
        if (!soul) return ncm.err(Lang.get('请先选择材料'));
        gems.attach(target.lid, target.index, soul.itemId, this.source);
    }
}
