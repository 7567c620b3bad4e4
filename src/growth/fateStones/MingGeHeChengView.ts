/*
 * Lets the player lay three stones of the bag into places and asks the server to melt them. All of
 * it turns on chosen: a tap fills a free place, showAll draws the list and the places from it, and
 * melt sends the lids it finds there. The places are emptied when stoneSynthesisDone arrives, not
 * when the request is sent, so a request without that answer leaves them as they were.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { readAmounts } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { BirthchartModel } from '#net/messages/groups/BirthchartModel';
import { hasWindow } from '#ui/hasWindow';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import { type MeltCell, MingGeHeChengItem } from './MingGeHeChengItem';
import { stoneCell } from './stones';

const RULES = 2845;
const PLACES = [1, 2, 3];
const FEWEST = 20;

/**
 * A function, so that the table is read at each use and not while the module loads. The row may be
 * missing, hence the fallbacks where it is called.
 */
const recipe = () => cm.lieminghecheng[1];

/** Melts three fate stones into a new one. */
export class MingGeHeChengView extends skinned(UIBase, 'MingGeHeChengSkin') {
    /** Place -> the stone that lies in it. */
    private chosen: (GridData | undefined)[] = [];

    override myCreated(): void {
        super.myCreated();
        this.list_material.itemRenderer = this.list_product.itemRenderer = MingGeHeChengItem;
        this.hold(this.list_material.onItemTap(cell => this.choose(cell as MeltCell)));
        this.addAutoEventListener(this.melt, this.btn_up);
        this.addAutoEventListener(() => uim.show(UIType.MingGeDuiHuanStorePop), this.btn_exchange);
        this.addHelp(this.btn_help, RULES);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag, gd.mingge);
        this.btn_exchange.visible = hasWindow(UIType.MingGeDuiHuanStorePop);
        this.showAll();
    }

    override update(id: number): void {
        // Comes before the redraw, so that the places no longer show stones that have been melted.
        if (id === Notif.stoneSynthesisDone) this.chosen = [];
        if (id === Notif.stoneSynthesisDone || id === Notif.bagChanged) this.redraw(this.showAll);
    }

    private showAll(): void {
        const materials = new Set(readAmounts(recipe()?.itemCareer ?? '').map(({ id }) => id));
        const stones = gd.bag.MingGeEquipList.filter(({ configId }) => materials.has(configId)).map(stoneCell);
        // Chosen stones are recognised by lid, because the cells are built anew at each drawing.
        const cells = stones.map(
            (curData): MeltCell => ({ curData, isSelect: this.chosen.some(one => one?.lid?.equals(curData.lid ?? 0)) }),
        );
        // With 4 stones 16 empty cells follow; from 20 stones on there are none.
        const empty = Array.from({ length: Math.max(0, FEWEST - cells.length) }, (): MeltCell => ({ isSelect: false }));
        this.list_material.items = [...cells, ...empty];
        this.list_product.items = BoxUtil.getItemOrBox(recipe()?.product ?? '').map(
            (curData): MeltCell => ({ curData, isSelect: false }),
        );
        for (const place of PLACES) {
            const cell = this.part(BagEquipRender, `item${place}`);
            cell.data = this.chosen[place - 1] ?? null;
            cell.visible = cell.data !== null;
        }
        this.txt_none.visible = !cells.length;
        // The hint counts the suitable stones in the bag, not those already laid into places.
        this.updateHint(this.btn_up, cells.length >= PLACES.length);
    }

    /** It goes into the first place that is free. */
    private choose({ curData, isSelect }: MeltCell): void {
        // Here place is the index from 0 to 2, not the number from 1 to 3. If only chosen[0] is
        // filled, at is 1, which showAll draws in item2; if all are filled it is -1.
        const at = PLACES.findIndex((_, place) => !this.chosen[place]);
        // Empty cells and stones already laid are passed over, so no stone takes two places.
        if (curData && !isSelect && at >= 0) this.chosen[at] = curData;
        this.showAll();
    }

    private melt(): void {
        // Empty places give no lid: two stones make two lids, which is too few, and the player is
        // told instead.
        const lids = this.chosen.flatMap(stone => stone?.lid ?? []);
        if (lids.length < PLACES.length) return ncm.err(Lang.get('合成材料不足'));
        BirthchartModel.ins().send9(lids, recipe()?.id ?? 0);
    }
}
