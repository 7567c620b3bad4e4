/*
 * Lists who handed in what and the reward given for it. The page takes its entries from
 * gd.activity.recycleLog and lists them again on recycleLogArrived; each cell finds the hand-in's
 * config row by cfgId and draws the piece, the reward and the player's name.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Notif } from '#core/Notif';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { ActivityPage } from '../../ActivityPage';
import { pieceOf } from './HandInCell';

type Entry = NonNullable<In<4072>[number]>;

/** Who has handed in what, and what was given for it. */
export class ActivityRecycleLogItem extends skinned(ItemRendererBase<Entry>, 'ActivityRecycleLogItemSkin') {
    protected override toInitDataBase(): void {
        const row = cm.huishouQuanFu[this.data?.cfgId ?? 0];
        if (!this.data || !row) return;
        const { name, cell } = pieceOf(row);
        this.item0.data = cell;
        this.txt_item.runs = Html.toEle(name);
        // Only the first reward has a slot; with none, null is set so that the slot doesn't keep
        // the former one.
        const [reward] = readCost(row.reward);
        this.item1.data = reward ? GridFactory.createItemGridVo(reward.id, null, reward.count) : null;
        this.txt_name.text = this.data.name;
    }
}

/** What players have handed in. */
export class ActivityRecycleLog extends skinned(ActivityPage, 'ActivityRecycleLogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_log.itemRenderer = ActivityRecycleLogItem;
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.txt_time);
        this.showLog();
    }

    override update(id: number): void {
        if (id === Notif.recycleLogArrived) this.redraw(this.showLog);
    }

    private showLog(): void {
        // Nulls are dropped before the count, so a log holding nothing but nulls shows the empty
        // note too.
        const entries = gd.activity.recycleLog.filter(entry => entry !== null);
        this.list_log.items = entries;
        this.grp_none.visible = entries.length === 0;
    }
}
