/*
 * Lets the player choose stones by grade or one by one, shows what they would yield, and sends
 * them off to be recycled. The ticked grades are kept in gd.mingge and so outlast the window,
 * while choices made by hand live in byHand and are forgotten at each refresh. showStones joins
 * the two, the hand going first, and writes the result into the cells as selected. The yield and
 * the request both read it from there.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { BagModel } from '#net/messages/groups/BagModel';
import { PopUpBase } from '#ui/PopUpBase';
import { tipByHolding } from '../shared/picker';
import { mgSetCell } from './mgSetCell';
import { type StoneCell, stoneCells } from './stones';

const HELD = 800;
const MOST = 200;
/** So many kinds of returns are shown. */
const SHOWN = 2;

/** Recycles fate stones. Ticked grades choose all of theirs that would not improve the chart. */
export class MingGeHuiShou extends skinned(PopUpBase, 'MingGeHuiShouSkin') {
    /** What the player has chosen or kept himself, by its id. */
    private readonly byHand = new Map<string, boolean>();

    override myCreated(): void {
        super.myCreated();
        this.list_grade.itemRenderer = mgSetCell;
        this.list_grade.multiple = true;
        this.list_grade.items = [...gd.mingge.huishouTpes];
        this.hold(
            this.list_grade.onItemTap(() =>
                this.tick(this.list_grade.selectedIndices.flatMap(at => gd.mingge.huishouTpes[at] ?? [])),
            ),
        );
        this.hold(tipByHolding(this.list_item, HELD));
        this.addAutoEventListener(() => {
            // Needed because tick forgets only the choices in grades whose tick changes. If all
            // grades were ticked before, stones that were kept by hand would otherwise stay out.
            this.byHand.clear();
            this.tick([...gd.mingge.huishouTpes]);
        }, this.btn_all);
        this.addAutoEventListener(this.recycle, this.btn_recycle);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag);
        this.byHand.clear();
        this.showStones();
    }

    override update(id: number): void {
        if (id !== Notif.bagChanged) return;
        const here = new Set(gd.bag.MingGeEquipList.map(({ uniqueId }) => uniqueId.toString()));
        // Stones that have left the bag lose their entry; the rest keep theirs through the redraw.
        // A Map allows deleting while its keys are being walked.
        for (const key of this.byHand.keys()) if (!here.has(key)) this.byHand.delete(key);
        this.redraw(this.showStones);
    }

    private get chosen(): StoneCell[] {
        return (this.list_item.items.source as StoneCell[]).filter(({ selected, lid }) => selected && lid);
    }

    /** A tick that was set or taken counts for all stones of its grade; the others stay as the player has left them. */
    private tick(grades: number[]): void {
        // Read before it is replaced below, since the loop needs both the old and the new ticks.
        const before = gd.mingge.huishouSelects;
        for (const { uniqueId, configId } of gd.bag.MingGeEquipList) {
            const grade = Number(cm.item[configId]?.[ITEM.rank]);
            // Going from grades 1 and 2 to 1 and 3 forgets the choices for stones of grades 2 and
            // 3, and keeps those of grade 1.
            if (before.includes(grade) !== grades.includes(grade)) this.byHand.delete(uniqueId.toString());
        }
        gd.mingge.huishouSelects = grades;
        this.showStones();
    }

    private showStones(): void {
        const { huishouSelects, huishouTpes } = gd.mingge;
        // The list wants positions, not grades: grade 3 lies at index 2.
        this.list_grade.selectedIndices = huishouSelects.map(grade => huishouTpes.indexOf(grade));
        // Without a choice by hand, a stone is selected if its grade is ticked and it would not
        // improve the chart. One whose use is not worn at all counts as an improvement and is left
        // out; one that only raises others does not, and is taken.
        this.list_item.items = stoneCells(stone => ({
            selected:
                this.byHand.get(String(stone.lid)) ??
                (stone.config !== undefined &&
                    huishouSelects.includes(Number(stone.config[ITEM.rank])) &&
                    !gd.mingge.findEquipByUseType(stone.config)),
            clickCallback: () => {
                stone.selected = !stone.selected;
                // Kept here too, because showStones builds selected anew after a change of the bag
                // and would lose it.
                this.byHand.set(String(stone.lid), stone.selected);
                this.list_item.items.itemUpdated(stone);
                this.showYield();
            },
        }));
        this.showYield();
    }

    private showYield(): void {
        const sums = new Map<number, number>();
        for (const { config, itemId, birthChartLevel } of this.chosen) {
            const recovery = gd.mingge.findUpCfg(itemId, birthChartLevel)?.recovery ?? '';
            // A stone returns what its item is worth and what its level gives back. Equal ids are
            // added up: 5 and 7 of one id show as 12.
            for (const { id, count } of [...readCost(String(config?.[ITEM.recycling] ?? '')), ...readCost(recovery)])
                sums.set(id, (sums.get(id) ?? 0) + count);
        }
        // Sorted by id, so the kinds that are shown do not depend on the order of the stones;
        // those with the lowest ids come first.
        const all = [...sums].sort(([a], [b]) => a - b);
        this.grp_yield.visible = all.length > 0;
        this.list_yield.items = all
            .slice(0, SHOWN)
            .map(([id, count]) => (cm.item[id] ? GridFactory.createItemGridVo(id, null, count) : null));
    }

    private recycle(): void {
        const lids = this.chosen.flatMap(({ lid }) => lid ?? []);
        if (!lids.length) return ncm.err(Lang.get('请先选择要回收的物品'));
        // Of 250 chosen stones the first 200 in the list are sent, and the other 50 need another
        // tap.
        BagModel.ins().send7(lids.slice(0, MOST));
    }
}
