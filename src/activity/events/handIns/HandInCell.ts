import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';

const [NONE, SOME] = [49, 46];
const PLAIN = 50;

/** An item's name in its colour. */
export function nameOf(id: number): string {
    const item = cm.item[id];
    return Html.str(item?.[ITEM.name] ?? '', getCol(Number(item?.[ITEM.nameStyle]) || PLAIN));
}

/** The piece that a row is about: its name in its colour, and its picture. */
export function pieceOf({ showId, equipId }: Row<'huishouQuanFu'>): { name: string; cell: GridData } {
    const id = readNumbers(String(showId || equipId))[0] ?? 0;
    return { name: nameOf(id), cell: GridFactory.createItemGridVo(id, null, 1) };
}

/** What the server tells of a row; `status` only of first finds. */
export interface HandIn {
    recycleCfgId: number;
    times: number;
    status?: number;
}

/** A piece of equipment, what is given for it, and how often that is still done. */
export abstract class HandInCell extends skinned(ItemRendererBase<HandIn>, 'ActivityRecycleArmRenderSkin') {
    protected row = row('huishouQuanFu');

    protected override toInitUIInfo(): void {
        this.btn.onTap(() => ActivityModel.ins().send77(this.row.id));
    }

    protected override toInitDataBase(): void {
        const entry = this.data;
        if (!entry) return;
        this.row = cm.huishouQuanFu[entry.recycleCfgId] ?? row('huishouQuanFu');
        const { name, cell } = pieceOf(this.row);
        this.txt_bossName.runs = Html.toEle(name);
        this.item0.data = cell;
        this.list_reward.items = BoxUtil.getEach(this.row.reward);
        const left = Math.max(0, this.row.count - entry.times);
        this.txt_num.runs = Html.toEle(Html.str(String(left), getCol(left ? SOME : NONE)));
        this.showState(entry, left);
    }

    /** Draws the button, or what stands in its place. */
    protected abstract showState(entry: HandIn, left: number): void;
}
