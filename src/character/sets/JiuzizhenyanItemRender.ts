/*
 * Draws a slot with a caption that tells the state of a truth. Each change of data picks the text
 * and style from `STATES` and greys the picture of a truth that is not activated.
 */
import { FilterUtil } from '#core/FilterUtil';
import type { GridData } from '#core/grids/GridData';
import { Lang } from '#core/Lang';
import { TextStyle } from '#core/registries/TextStyle';
import { Label } from '#kit/Label';
import { BagEquipRender } from '#ui/slots/BagEquipRender';

export interface Truth extends GridData {
    /** 0: not activated; 1: not in effect; else it is. */
    btnstate: number;
}

const [IDLE, ACTIVE] = [TextStyle.plain, TextStyle.good];
/**
 * Indexed by `btnstate`, so the order of the rows matters.
 */
const STATES = [
    { text: '未激活', style: IDLE },
    { text: '未生效', style: IDLE },
    { text: '已生效', style: ACTIVE },
];

/** A truth of the mantra, with its state below. */
export class JiuzizhenyanItemRender extends BagEquipRender {
    protected override readonly shape = { frame: 'bg_truth_2' };
    private readonly caption = Object.assign(new Label(), { y: 65, width: 60, align: 'center', wrap: false });

    override createChildren(): void {
        super.createChildren();
        this.addChild(this.caption);
    }

    protected override dataChanged(): void {
        super.dataChanged();
        const { btnstate = 0 } = (this.data as Truth | null) ?? {};
        // States beyond the table count as in effect: 3 finds no row and gets the active caption.
        const { text, style } = STATES[btnstate] ?? { text: '已生效', style: ACTIVE };
        // Only state 0 is grey; state 1 keeps its colours although its caption has the plain
        // style. Null removes the grey when a cell is reused.
        const filters = btnstate ? null : [FilterUtil.FILTER_GRAY];
        for (const part of [this.icon, this.effGroup]) part.filters = filters;
        this.caption.style = style;
        this.caption.text = Lang.get(text);
    }
}
