import { gd } from '#core/gd';
import { mum } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import { leftEdge } from '#ui/npc/leftEdge';
import { PopUpBase } from '#ui/PopUpBase';
import { currentEntries } from '../tracker/MobileNewTaskAlert';
import { TaskViewItem } from '../tracker/TaskViewItem';

/** All tasks of the player in a window at the left edge. */
export class TaskNewDialog extends skinned(PopUpBase, 'TaskNewDialogSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_task.itemRenderer = TaskViewItem;
        mum.resiger(this);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task, gd.xuanShang);
        this.showTasks();
    }

    override update(): void {
        this.redraw(this.showTasks);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        Object.assign(this, { x: leftEdge(), y: 0 });
        mum.ressize();
    }

    private showTasks(): void {
        const entries = currentEntries();
        this.list_task.items = entries;
        this.txt_none.visible = entries.length === 0;
    }
}
