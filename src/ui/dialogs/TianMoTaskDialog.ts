/*
 * Lists one task for each type in the table: the one the player is working on or, at the end of
 * the line, the last one. `updateInfo` picks the first row of each type, and `currentOf` turns it
 * into what the renderer shows by comparing the chain of next tasks with the progress in
 * `gd.tianmo`. Opening and each `demonTasksChanged` notice rebuild the whole list.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '../UIBase';
import { type DemonTask, TaskState, TianMoTaskRender } from './TianMoTaskRender';

/** The tasks of the heavenly demon, one of each line. */
export class TianMoTaskDialog extends skinned(UIBase, 'TianMoTaskDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_task.itemRenderer = TianMoTaskRender;
        this.addAutoEventListener(this.closeUI, this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.tianmo);
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.demonTasksChanged) this.redraw(this.updateInfo);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        // Centres the window after a resize, rounded to whole pixels.
        Object.assign(this, { x: Math.round((width - this.width) / 2), y: Math.round((height - this.height) / 2) });
    }

    private updateInfo(): void {
        // Whole-number keys come in ascending order, so the first row found for a type is the one
        // with the lowest key.
        const rows = Object.values(cm.tianmoTask);
        this.list_task.items = rows
            .filter(({ type }, at) => rows.findIndex(other => other.type === type) === at)
            .map(currentOf);
    }
}

/** How far the line has come that begins with this row. */
function currentOf(first: Row<'tianmoTask'>): DemonTask {
    // Before any progress has arrived both lists are empty, and each line shows its first task at
    // 0.
    const { taskInfo = [], reward = [] } = gd.tianmo.tianMoTaskInfo ?? {};
    const { type } = first;
    const last = lastOf(first);
    // Tested before the progress entries, because a finished line may have none left.
    if (reward.includes(last.id)) return { cfg: last, count: `${last.rate}/${last.rate}`, state: TaskState.taken };
    for (const entry of taskInfo) {
        const cfg = cm.tianmoTask[entry?.key ?? 0];
        // Skips entries without a row, of another type, or already taken; the first one that
        // remains stands for the line.
        if (!entry || cfg?.type !== type || reward.includes(cfg.id)) continue;
        const state = entry.value >= cfg.rate ? TaskState.done : TaskState.open;
        return { cfg, count: `${entry.value}/${cfg.rate}`, state };
    }
    return { cfg: first, count: `0/${first.rate}`, state: TaskState.open };
}

/** The one with which a line ends: it is its own next one. */
function lastOf(first: Row<'tianmoTask'>): Row<'tianmoTask'> {
    // A set also visits members added during the loop, so each next row found gets its own turn.
    const passed = new Set([first]);
    for (const row of passed) {
        const next = cm.tianmoTask[row.next];
        // Stops at a row that leads to itself, to no row or back to one already passed, so a ring
        // can't loop forever. With 1 leading to 5 and 5 to itself, the result is 5.
        if (!next || passed.has(next)) return row;
        passed.add(next);
    }
    return first;
}
