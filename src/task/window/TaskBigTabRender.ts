import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { type Chapter, storyTask } from './chapters';

const [HEADER, TASK, GAP] = [40, 34, 2];
const [CHOSEN, USUAL] = [0xffffff, 0x7d7d7d];

/** A task of a chapter; a tap chooses it, unless it is still to come. */
export class TaskSmallTabRender extends skinned(ItemRendererBase<Row<'task'>>, 'TaskBigTabRenderSkin.list') {
    protected override toInitUIInfo(): void {
        this.bindSubject(gd.task);
        this.touchEnabled = true;
        this.onTap(() => {
            const { data } = this;
            if (!data || data.id > (storyTask()?.id ?? 0)) return;
            gd.task.curSelectTaskSmallId = data.id;
            gd.task.sendNotif(Notif.storyTaskChosen, data.id);
        });
    }

    protected override toInitDataBase(): void {
        const isChosen = this.data?.id === gd.task.curSelectTaskSmallId;
        this.txt_name.text = this.data?.name ?? '';
        this.txt_name.color = isChosen ? CHOSEN : USUAL;
        this.img_bg.source = isChosen ? 'task_bg_selected_1' : 'task_bg_normal_1';
    }

    override update(id: number): void {
        if (id === Notif.storyTaskChosen) this.toInitDataBase();
    }
}

/** A chapter with its tasks. Those of the past are folded until the player opens them. */
export class TaskBigTabRender extends skinned(ItemRendererBase<Chapter>, 'TaskBigTabRenderSkin') {
    protected override toInitUIInfo(): void {
        this.list.itemRenderer = TaskSmallTabRender;
        this.img_btn.onTap(() => {
            const { unfoldDic } = gd.task;
            if (this.state !== 0) return;
            unfoldDic[this.group] = !unfoldDic[this.group];
            this.showTasks();
        });
    }

    protected override toInitDataBase(): void {
        this.txt_name.text = this.data?.[0]?.groupname ?? '';
        this.bg_rect.visible = this.state !== 1;
        this.showTasks();
    }

    private get group(): number {
        return this.data?.[0]?.taskgroupid ?? 0;
    }

    /** 0: past, 1: the player is in it, 2: still to come. */
    private get state(): number {
        const current = cm.task[storyTask()?.id ?? 0]?.taskgroupid;
        if (current === undefined || this.group > current) return 2;
        return this.group === current ? 1 : 0;
    }

    private showTasks(): void {
        const tasks = this.state !== 0 || gd.task.unfoldDic[this.group] ? (this.data ?? []) : [];
        this.list.items = tasks;
        this.height = tasks.length ? HEADER + TASK * tasks.length + GAP * (tasks.length - 1) : HEADER;
    }
}
