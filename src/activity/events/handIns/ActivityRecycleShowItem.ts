/*
 * Fills one entry of a list of sets from its `huishouQuanFu` row: the joined names, a grid with
 * the bag's count of each piece, the first reward and the times left. The inner list gets its
 * renderer once at set-up, and each new data only swaps its items.
 */
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityFengyunItemRender } from './ActivityFengyunItemRender';
import { type HandIn, nameOf } from './HandInCell';

/** All pieces of a set, with how many of each lie in the bag, and what is given for them. */
export class ActivityRecycleShowItem extends skinned(ItemRendererBase<HandIn>, 'ActivityRecycleShowItemSkin') {
    protected override toInitUIInfo(): void {
        this.list_piece.itemRenderer = ActivityFengyunItemRender;
    }

    protected override toInitDataBase(): void {
        const row = cm.huishouQuanFu[this.data?.recycleCfgId ?? 0];
        if (!this.data || !row) return;
        const ids = readNumbers(String(row.equipId));
        this.txt_name.label.runs = Html.toEle(ids.map(nameOf).join(Lang.get('、')));
        this.list_piece.items = ids.map(id =>
            Object.assign(GridFactory.createItemGridVo(id, null, 1), {
                hasCount: gd.bag.getCount(id, true, false), // what is worn can't be handed in
            }),
        );
        // With a `count` of 3 and 1 time done, 2 are left; more times than the count still gives
        // 0, never a negative number.
        const left = Math.max(0, row.count - this.data.times);
        const [reward] = readCost(row.reward);
        // Only the first reward is drawn. `isRecv` turns true once nothing is left, and a row
        // without a reward empties the cell.
        this.item_reward.data = reward
            ? Object.assign(GridFactory.createItemGridVo(reward.id, null, reward.count), { param: { isRecv: !left } })
            : null;
        this.txt_left.text = Lang.get('剩余{0}次', left);
    }
}
