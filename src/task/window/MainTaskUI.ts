import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { Long } from '#net/messages/Long';
import { UIBase } from '#ui/UIBase';
import { TaskState } from '../model/taskTypes';
import { readChapters, STORY_NEWS, shownRow, storyTask } from './chapters';
import { TaskBigTabRender } from './TaskBigTabRender';
import { TaskGoalRender } from './TaskGoalRender';

/** Heights by which the current task is scrolled into view: a chapter's header, and a task. */
const [CHAPTER, TASK] = [40, 36];

/** The long line of tasks, chapter by chapter. */
export class MainTaskUI extends skinned(UIBase, 'MainTaskUISkin') {
    /** The task under way when the list was made last. */
    curTaskId = 0;
    /** The task that is shown. */
    selectId = 0;
    private readonly chapters = readChapters();

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = TaskBigTabRender;
        this.goal_list.itemRenderer = TaskGoalRender;
        this.addAutoEventListener(this.claim, this.btn_receive);
    }

    override refr(): void {
        super.refr();
        gd.task.unfoldDic = {};
        gd.task.curSelectTaskSmallId = storyTask()?.id ?? 0;
        this.bindSubject(gd.task, gd.angler);
        this.showList();
    }

    override update(...[id, data]: NotifArgs): void {
        if (id === Notif.storyTaskChosen) {
            this.selectId = data;
            this.redraw(this.showTask);
        } else if (STORY_NEWS.includes(id))
            this.redraw(storyTask()?.id === this.curTaskId ? this.showState : this.showList);
        else if (id === Notif.redDotsChanged) this.redraw(this.showState);
    }

    /** The chapters up to the next one; the current task is chosen. */
    private showList(): void {
        const current = storyTask();
        if (!current) return this.showState();
        const group = cm.task[current.id]?.taskgroupid ?? 0;
        const next = this.chapters.findIndex(([first]) => (first?.taskgroupid ?? 0) > group);
        this.list.items = next < 0 ? this.chapters : this.chapters.slice(0, next + 1);
        this.curTaskId = gd.task.curSelectTaskSmallId = current.id;
        gd.task.sendNotif(Notif.storyTaskChosen, current.id);
        this.later(0, () => this.scrollToCurrent());
    }

    private scrollToCurrent(): void {
        const chapter = this.chapters.findIndex(rows => rows.some(({ id }) => id === this.curTaskId));
        const row = this.chapters[chapter]?.findIndex(({ id }) => id === this.curTaskId) ?? 0;
        const most = Math.max(0, this.list.height - this.scro.height);
        this.scro.scrollTo({ y: Math.min(most, Math.max(0, CHAPTER * chapter + CHAPTER + TASK * row)) });
    }

    private showTask(): void {
        const chosen = cm.task[this.selectId];
        if (!chosen) return;
        const row = shownRow(chosen);
        this.txt_desc.runs = Html.toEle(row.describe);
        this.goal_list.items = row.goals.split(/[&|]/).flatMap(id => {
            const goal = cm.goals[id];
            return goal ? { taskId: row.id, goal } : [];
        });
        this.reward_list.items = readCost(row.rewards).map(({ id, count }) =>
            GridFactory.createItemGridVo(id, Long.Zero, count),
        );
        this.showState();
    }

    /** The button, or the stamp of what is done. */
    private showState(): void {
        const held = storyTask();
        const chosen = cm.task[this.selectId];
        const id = chosen ? shownRow(chosen).id : 0;
        const isDone = held !== null && (id < held.id || (id === held.id && held.state === TaskState.Committed));
        this.img_state.visible = isDone;
        this.btn_receive.visible = !isDone;
        this.updateHint(this.btn_receive, !isDone && gd.angler.txdyHint);
    }

    private claim(): void {
        const held = storyTask();
        if (held?.id !== this.selectId) return; // its turn has not come yet
        if (held.state === TaskState.Finish) TaskModel.ins().send2(held.id, 1);
        else ncm.err(Lang.get('请先完成所有任务!'));
    }
}
