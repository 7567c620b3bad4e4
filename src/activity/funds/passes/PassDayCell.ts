/*
 * Draws one day of a pass: each tier has a row in the data and a group of slots in the cell. A
 * subclass says through tiers which slots belong together, and the rows must come in that same
 * order.
 */
import { BoxUtil } from '#core/BoxUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import type { Label } from '#kit/Label';
import { needs } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { JiangHuItemCell } from './JiangHuItemCell';

interface Parts {
    txt_day: Label;
    item_0: JiangHuItemCell;
    item_1: JiangHuItemCell;
    item_2: JiangHuItemCell;
    item_3: JiangHuItemCell;
}

/** A day of a pass, with the rewards of all its tiers. */
export abstract class PassDayCell extends needs<Parts>()(ItemRendererBase<Row<'zhanling'>[]>) {
    /** The slots of each tier. */
    protected abstract get tiers(): readonly (readonly JiangHuItemCell[])[];

    protected override toInitDataBase(): void {
        if (!this.data) return;
        this.txt_day.text = Lang.get('第{0}天', this.data[0]?.day ?? 0);
        for (const [tier, slots] of this.tiers.entries()) {
            // A tier without a row gets no items, so the loop below hides and empties its slots.
            const row = this.data[tier];
            const items = row ? BoxUtil.getItemOrBox(row.reward) : [];
            const state = row ? gd.activity.isRewardByActidandId(row.activityId, row.id) : 0;
            // One reward and two slots fill the first and hide the second; rewards beyond the
            // slots are not shown. The slots of a tier share the row's id and state, so a tap on
            // either claims the same reward.
            for (const [at, slot] of slots.entries()) {
                const item = items[at];
                slot.visible = item !== undefined;
                slot.data = row && item ? { item, id: row.id, state } : null;
            }
        }
    }
}
