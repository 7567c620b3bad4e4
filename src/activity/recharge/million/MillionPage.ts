import { BoxUtil } from '#core/BoxUtil';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Label } from '#kit/Label';
import type { List } from '#kit/lists/List';
import { needs } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { ActivityPage } from '../../ActivityPage';
import { reachedDays, stagesOf, statusOf, type Task, type TaskEntry } from './tasks';

interface Parts {
    list_task: List;
    /** What the stage is famous for. */
    list_reward: List;
    txt_day: Label;
    txt_leichong: Label;
}

const CENTS = 100;

/** Tasks for the recharges of single days, stage by stage. */
export abstract class MillionPage extends needs<Parts>()(ActivityPage) {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.recharge);
        this.showToday();
        this.asks(this.ask);
    }

    override update(id: number): void {
        if (id === Notif.millionRechargeChanged) this.redraw(this.showTasks);
        else if (id === Notif.newDailyRechargeChanged) this.redraw(this.showToday);
    }

    protected abstract stageOf(record: In<4241>): number;

    protected showStage(tasks: readonly Task[]): void {
        const activityId = this.actMsg.id;
        const rank = (entry: TaskEntry): number => statusOf(entry) ?? 0;
        this.list_task.items = tasks
            .map((task): TaskEntry => ({ task, activityId }))
            .sort((a, b) => rank(b) - rank(a) || a.task.id - b.task.id);
        if (tasks[0]) this.list_reward.items = BoxUtil.getItemOrBox(tasks[0].show);
    }

    private ask(): void {
        ActivityModel.ins().send239(this.actMsg.id);
    }

    private showTasks(): void {
        const record = gd.activity.millionRecords[this.actMsg.id];
        if (!record) return;
        const stage = this.stageOf(record);
        this.txt_day.text = Lang.get('已达标{0}天', reachedDays(this.actMsg.id));
        this.showStage(stagesOf(this.actMsg.id).find(([number]) => number === stage)?.[1] ?? []);
    }

    private showToday(): void {
        this.txt_leichong.text = Lang.get('今日已充：{0}元', Math.floor(gd.recharge.dayTotalRechargeNew / CENTS));
    }
}
