/*
 * Draws a boss task as a card and sends on what the player decides about it. The task's table row
 * leads to its first goal, and the goal's first parameter to the monster shown and named. The
 * state of the task then picks the one button or group that is visible. Taps send messages or set
 * off for the goal without redrawing the card; that happens when BossTaskView sets its list anew.
 */
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { FilterUtil } from '#core/FilterUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { late } from '#core/late';
import { readCost, readNumbers } from '#core/text/lists';
import type { Button } from '#kit/Button';
import { Image } from '#kit/Image';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { takeTap } from '#ui/purchases/takeTap';
import { Action } from '#world/avatar/actions';
import { DirectionType } from '#world/map/DirectionType';
import { TaskState } from '../model/taskTypes';
import { canFinishAtOnce } from './atOnce';
import { BossTaskItemRender } from './BossTaskItemRender';

/** The setting with the stars up to which the player is asked before accepting, and the question. */
const LOW = { stars: 43427, question: 224 };
/** The card of a task without stars. */
const PLAIN_CARD = 3;

/** A price on somebody's head: who it is, what it brings, and what the player can do about it now. */
export class BossTaskItem extends skinned(ItemRendererBase<{ taskInfo: TaskInfo }>, 'BossTaskItemSkin') {
    private readonly monster = Object.assign(new UIMonsterAnimation(), { x: 65, y: 120 });

    protected override toInitUIInfo(): void {
        this.list_reward.itemRenderer = BossTaskItemRender;
        this.btn_lqrw.onTap(() => takeTap() && this.accept());
        this.btn_lqjl.onTap(() => this.task && TaskModel.ins().send2(this.task.id, 1));
        // The task is tested before takeTap(), so a cell without one doesn't use up a tap.
        this.btn_wc.onTap(() => this.task && takeTap() && TaskModel.ins().send11(this.task.id));
        for (const button of [this.btn_qw, this.btn_ljqw]) button.onTap(() => this.go());
        // Merely says that the task is settled, so it is made grey and dead once and not for each
        // task.
        this.btn_yjs.enabled = false;
        this.btn_yjs.filters = [FilterUtil.FILTER_GRAY];
    }

    protected override toInitDataBase(): void {
        const { task } = this;
        const row = cm.task[task?.id ?? 0];
        if (!task || !row) return;
        // Just the first goal and the first number of its param count. A missing goal gives target
        // 0, and a monster without a config an empty name.
        const goal = cm.goals[readNumbers(row.goals)[0] ?? 0];
        const target = readNumbers(goal?.param ?? '')[0] ?? 0;
        // Quality 2 gives card bg_rc_5 and two stars; quality 0 gives bg_rc_3 and none.
        this.img_bg.source = `bg_rc_${PLAIN_CARD + row.quality}`;
        this.grp_star.removeChildren();
        for (let star = 0; star < row.quality; star++) this.grp_star.addChild(new Image('icon_rc_1'));
        this.txt_name.text = cm.getMonsterConfig(target)?.name ?? '';
        this.monster.init(this.grp_model, target, Action.stand, DirectionType.DOWN);
        // The ylq flag tells BossTaskItemRender to stamp the reward. It sits on grid objects made
        // anew for each drawing, so it follows the state of the task.
        this.list_reward.items = readCost(row.rewards).map(({ id, count }) =>
            Object.assign(GridFactory.createItemGridVo(id, null, count), { ylq: task.state === TaskState.Committed }),
        );
        this.showState(task.state);
    }

    protected override destroy(): void {
        this.monster.dispose();
    }

    private get task(): TaskInfo | undefined {
        return this.data?.taskInfo;
    }

    private showState(state: number): void {
        const { Accepted, Finish, Committed } = TaskState;
        const isDone = state === Finish || state === Committed;
        // A state that isn't listed here, such as NotAccepted, falls back on btn_lqrw below. An
        // accepted task shows the group if it can be finished at once, otherwise the plain button
        // to go there.
        const shown: Record<number, Button | typeof this.grp_global> = {
            [Accepted]: canFinishAtOnce() ? this.grp_global : this.btn_ljqw,
            [Finish]: this.btn_lqjl,
            [Committed]: this.btn_yjs,
        };
        // Sets each part on or off, so a cell that showed another state before keeps nothing of
        // it.
        for (const part of [this.btn_lqrw, this.grp_global, this.btn_ljqw, this.btn_lqjl, this.btn_yjs])
            part.visible = part === (shown[state] ?? this.btn_lqrw);
        this.txt_count.text = Lang.get('任务数量：{0}', isDone ? '1/1' : '0/1');
        this.updateHint(this.btn_lqjl, state === Finish);
    }

    /** Asks before a task with few stars, until the player wants to hear no more of it. */
    private accept(): void {
        const { task } = this;
        const { AGREE_SELECT, CANCEL_SELECT, CLOSE_SELECT } = late.AlertDialog;
        if (!task) return;
        // The limit itself counts as low: with a setting of 3, a task of 3 stars asks and one of 4
        // doesn't. A task missing from the table counts as 0 stars.
        const isLow = (cm.task[task.id]?.quality ?? 0) <= globalNumber(LOW.stars);
        if (!isLow || !gd.task.bosstaskShowAlert) return TaskModel.ins().send8(task.id);
        const answered = (answer: number): void => {
            // The flag is kept in gd.task, so it silences the question for the other cards too.
            // Refusing or closing with a _SELECT answer sets it as well, without accepting the
            // task.
            if ([AGREE_SELECT, CANCEL_SELECT, CLOSE_SELECT].includes(answer)) gd.task.bosstaskShowAlert = false;
            if (late.AlertDialog.isAgreed(answer)) TaskModel.ins().send8(task.id);
        };
        late.AlertDialog.showAlertById(LOW.question, new CallBack3(answered));
    }

    private go(): void {
        // Serves both buttons that lead to the goal, and does nothing in a state other than
        // Accepted.
        if (this.task?.state === TaskState.Accepted) gd.task.gotask(this.task);
    }
}
