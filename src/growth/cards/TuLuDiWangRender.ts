import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { TextStyle } from '#core/registries/TextStyle';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { filters } from '#platform/filters';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type EmperorRow, emperorRowsOf, nextRow } from './cards';

export interface EmperorCard {
    /** Of its level, or the first one. */
    row: EmperorRow;
    level: number;
}

/** The card of an emperor, with what the bag holds of it. */
export class TuLuDiWangRender extends skinned(ItemRendererBase<EmperorCard>, 'TuLuDiWangRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { row, level } = data;
        this.img_pic.source = row.pic;
        this.txt_level.text = String(level);
        this.grp_card.filters = level ? null : [filters.gray];
        const next = nextRow(emperorRowsOf(row));
        this.txt_info.runs = Html.toEle(infoOf(data, next));
        this.updateHint(this, next !== undefined && Logic.checkCostItems(next.cost), 0, 2);
    }
}

function infoOf({ row, level }: EmperorCard, next: EmperorRow | undefined): string {
    if (!level) return Html.str(Lang.get('未激活'), getCol(TextStyle.bad));
    if (!next) return Html.str(Lang.get('已满级'), getCol(TextStyle.good));
    const held = gd.bag.getCount(readCost(row.cost)[0]?.id ?? 0, true);
    return Html.str(`${held}/${readCost(next.cost)[0]?.count ?? 0}`, getCol(TextStyle.good));
}
