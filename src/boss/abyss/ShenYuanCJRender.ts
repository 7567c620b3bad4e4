import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import type { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { Shown } from '#ui/life/Shown';
import { STEP, taskOf } from '../model/ShenYuanData';

const [CLOSED, OPEN] = [112, 712];
const BAR = 332;
const STAR_LINE = 570;
const STARS = 10;
const [LIT, DARK] = ['bg_sy_achievement_3', 'bg_sy_achievement_4'];

/** What a step asks for, how much of it is done, and what it brings. */
export function stepState(step: Row<'shenyuantask'>) {
    const row = cm.task[step.taskId];
    const needed = cm.goals[row?.goals ?? '']?.count ?? 0;
    const task = taskOf(step);
    return {
        task,
        needed,
        done: task?.goalDataList[0]?.curCount ?? 0,
        rewards: BoxUtil.getEach(row?.rewards ?? ''),
    };
}

/** An achievement in the abyss: its present step, or unfolded all of them. */
export class ShenYuanCJRender extends skinned(ItemRendererBase<Row<'shenyuantask'>[]>, 'ShenYuanCJRenderSkin') {
    private readonly read = new Shown<number>();

    protected override toInitUIInfo(): void {
        this.btn_get.onTap(event => {
            event.stop();
            this.claim();
        });
    }

    protected override toInitDataBase(): void {
        const [first] = this.data ?? [];
        const group = first?.group ?? 0;
        const step = gd.shenYuanData.getShenYuanCurrTask(group) ?? first; // its tasks may be unknown yet
        this.list_task.items = this.data ?? [];
        this.list_task.items.refresh();
        this.img_red.visible = gd.shenYuanData.getShenYuanTaskRed(group);
        this.setSelected(this.selected);
        if (step) this.showStep(step);
    }

    protected override setSelected(isOpen: boolean): void {
        this.grp_open.visible = isOpen;
        this.grp_stars1.visible = !isOpen;
        this.height = isOpen ? OPEN : CLOSED;
    }

    private showStep(step: Row<'shenyuantask'>): void {
        const { task, needed, done, rewards } = stepState(step);
        const [isFinished, isCommitted] = [task?.state === STEP.finished, task?.state === STEP.committed];
        const reached = Math.min(done, needed);
        this.img_icon.source = step.titleIcon;
        this.img_name.source = step.namePicture;
        this.txt_desc.runs = Html.toEle(step.txt);
        if (this.read.isNew(step.id)) this.scr_desc.scrollTo({ y: 0 });
        this.img_stars.width = ((step.star - 0.4) / STARS) * STAR_LINE;
        this.txt_progress.text = `${reached}/${needed}`;
        this.img_bar.width = needed ? (BAR * reached) / needed : 0;
        this.btn_get.enabled = isFinished;
        this.btn_get.label = Lang.get(isFinished ? '立即领取' : '未达成');
        this.list_reward.items = rewards;
        this.list_reward.visible = this.btn_get.visible = !isCommitted;
        this.txt_done.visible = isCommitted;
        this.light(isCommitted ? step.star : step.star - 1);
    }

    private light(count: number): void {
        for (const row of [this.grp_stars1, this.grp_stars2])
            row.children.forEach((star, at) => {
                (star as Image).source = at < count ? LIT : DARK;
            });
    }

    private claim(): void {
        const step = gd.shenYuanData.getShenYuanCurrTask(this.data?.[0]?.group ?? 0);
        const task = step && taskOf(step);
        if (task?.state === STEP.finished) TaskModel.ins().send2(task.id, 1);
    }
}
