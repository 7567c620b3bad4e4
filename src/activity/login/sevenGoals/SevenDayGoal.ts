/*
 * Draws a page of goals arranged by day: a row of days, the goals of the chosen day, and one
 * reward for the day as a whole. The tables supply names, rewards and conditions, and gd.task
 * supplies progress, so the page keeps little more than the chosen day, its sorted goals and the
 * id of the reward task. Choosing a day fetches and sorts its goals; later news redraws them
 * without sorting again. A claim is just a message sent out, and the buttons change when news of
 * the tasks arrives.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { checkCondition } from '#core/conditions/checkCondition';
import type { TaskInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif, TASK_NEWS } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { leaveWindow } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';
import { followGoal } from './followGoal';

type Goal = Row<'sevendayGoalCfg'>;

/** The group with the rewards for whole days. */
const DAY_REWARDS = 8;
/**
 * Lower states count as unfinished, because the code below compares with `< READY`; the order of
 * the numbers matters.
 */
const [READY, TAKEN] = [3, 4];
/** More prizes take the place of the chest. */
const FEW = 6;
const NEWS: readonly number[] = [...TASK_NEWS, Notif.pendantTasksArrived];

/**
 * A day without rows gives an empty list, so callers need no check of their own.
 */
const goalsOf = (day: number): readonly Goal[] => cm.sevendayGoalCfg[day] ?? [];
/**
 * The condition of the first row decides for the whole day; those of later rows are not looked at.
 */
const isOpen = (day: number): boolean => checkCondition(goalsOf(day)[0]?.condition);

/** "3/10": how far a task is; without a record nothing is done yet. */
function progressOf(taskId: number, info: TaskInfo | null): string {
    // Ids may be joined by "&" as well as "#". Making them alike lets one reader split both: "5&6"
    // becomes "5#6".
    const ids = readNumbers(String(cm.task[taskId]?.goals ?? '').replaceAll('&', '#'));
    const counted = info?.goalDataList.find(goal => goal && ids.includes(goal.goalId));
    // Without a matching record the total comes from the first goal id, so a goal with a count of
    // 10 reads "0/10".
    return `${counted?.curCount ?? 0}/${cm.goals[counted?.goalId ?? ids[0] ?? 0]?.count ?? 0}`;
}

/** A day. */
class SevenDayBtnItemrender extends skinned(ItemRendererBase<{ day: number }>, 'SevenDayGoalSkin.list_day') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { day } = this.data;
        this.txt_day.text = Lang.get('第{0}天', day);
        // A closed day is only dimmed and can still be tapped; `choose` refuses it.
        this.alpha = isOpen(day) ? 1 : 0.5;
        this.img_hint.visible = gd.task.canUpSevenTaskByGroup(day);
    }
}

/** A goal of the chosen day. */
export class SevenDayGoalRender extends skinned(ItemRendererBase<{ goal: Goal }>, 'SevenDayGoalSkin.list_goal') {
    protected override toInitUIInfo(): void {
        // The goal is read at the time of the tap, not when the handler is set, so a cell that is
        // given another goal claims the right one.
        this.btn.onTap(() => this.data && TaskModel.ins().send2(this.data.goal.taskId, 1));
        this.btn_go.onTap(() => {
            // `followGoal` does the travelling as a side effect; the window closes only if it
            // answers true.
            if (this.data?.goal.hyperlink && followGoal(this.data.goal)) leaveWindow(this);
        });
    }

    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { taskId, hyperlink } = this.data.goal;
        const info = gd.task.getSevenTaskInfo(taskId);
        const state = info?.state;
        this.txt_name.text = cm.task[taskId]?.name ?? '';
        this.txt_progress.text = Lang.get('进度：') + progressOf(taskId, info);
        this.list_reward.items = BoxUtil.getItemOrBox(cm.task[taskId]?.rewards ?? '');
        this.img_ylq.visible = state === TAKEN;
        this.btn.visible = state === READY;
        // A task without a record has no state and shows neither button.
        this.btn_go.visible = state !== undefined && state < READY;
        this.btn_go.label = Lang.get(hyperlink ? '前往' : '未完成');
        // Without a link the button stays as a disabled label saying that the goal is unfinished.
        this.btn_go.enabled = Boolean(hyperlink);
        this.updateHint(this.btn, state === READY);
    }
}

/** The goals of each of the first seven days, and one reward for all of a day. */
export class SevenDayGoal extends skinned(UIBase, 'SevenDayGoalSkin') {
    private days: readonly { day: number }[] = [];
    private day = 1;
    private goals: Goal[] = [];
    /** The task that rewards the whole day; 0: none. */
    private rewardTask = 0;

    override myCreated(): void {
        super.myCreated();
        this.list_day.itemRenderer = SevenDayBtnItemrender;
        this.list_goal.itemRenderer = SevenDayGoalRender;
        this.hold(this.list_day.onItemTap((_day, { index }) => this.choose(this.days[index]?.day ?? this.day)));
        this.addAutoEventListener(() => this.rewardTask && TaskModel.ins().send2(this.rewardTask, 1), this.btn);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task);
        // Integer keys of an object are listed in ascending order, and `beginDay` relies on that
        // to find the latest day.
        this.days = Object.keys(cm.sevendayGoalCfg)
            .map(Number)
            .filter(day => day !== DAY_REWARDS)
            .map(day => ({ day }));
        this.asks(this.beginDay);
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showNews);
    }

    private beginDay(): void {
        // Takes the last open day: with days 1 to 3 open it is 3. If none is open, day 1 is shown.
        this.day = this.days.filter(({ day }) => isOpen(day)).pop()?.day ?? 1;
        this.showDay();
    }

    private choose(day: number): void {
        // A refused tap, or one on the day already shown, still sets the mark again, so that it
        // stays with the goals on view.
        if (day !== this.day && isOpen(day)) {
            this.day = day;
            this.showDay();
        } else this.markDay();
    }

    private markDay(): void {
        this.list_day.selectedIndex = this.days.findIndex(({ day }) => day === this.day);
    }

    private showDay(): void {
        // Sorting works on the array it is given, so a copy keeps the table's own order intact.
        this.goals = [...goalsOf(this.day)];
        gd.task.sortList(this.goals);
        this.showNews();
    }

    /** The goals keep their places while the player looks at them. */
    private showNews(): void {
        this.days = this.days.map(({ day }) => ({ day }));
        this.list_day.items = this.days;
        this.markDay();
        this.list_goal.items = this.goals.map(goal => ({ goal }));
        this.showReward();
    }

    private showReward(): void {
        const row = gd.task.getDayReward(this.day);
        // With 0 the button's handler sends nothing.
        this.rewardTask = row?.taskId ?? 0;
        const info = gd.task.getSevenTaskInfo(this.rewardTask);
        // Rewards for whole days form a group of their own, so the question names that group and
        // the row's id instead of the day.
        const isReady = row !== null && gd.task.canUpSevenTask(DAY_REWARDS, row.id);
        this.txt_task.text = cm.task[this.rewardTask]?.name ?? '';
        this.txt_progress.text = row ? progressOf(this.rewardTask, info) : '';
        // Name and progress give way once the reward can be claimed or was taken.
        this.txt_task.visible = this.txt_progress.visible = !info || info.state < READY;
        const prizes = BoxUtil.getItemOrBox(cm.task[this.rewardTask]?.rewards ?? '');
        this.list_reward.items = prizes;
        // Six prizes still fit beside the chest; the seventh switches the skin to "many".
        this.currentState = prizes.length > FEW ? 'many' : '';
        this.btn.visible = isReady;
        this.updateHint(this.btn, isReady);
        this.img_ylq.visible = info?.state === TAKEN;
    }
}
