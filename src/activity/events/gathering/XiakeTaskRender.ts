/*
 * Shows a task of the gathering with its progress and reward, and one of four endings: claim,
 * taken, go, or not done. The state from the server picks the ending, and the hyperlink decides
 * between the last two. A tap on go checks the task's condition before it follows the link.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { travelFrom } from '#ui/travelFrom';

const STATE = { ready: 3, taken: 4 } as const;
/** It counts cents. */
const RECHARGE = 503;
const CENTS = 100;
const [WINDOW, WAY] = [1, 2];

interface DayTask {
    cfg: Row<'xiaketaskConfig'>;
    info: TaskInfo | null;
}

/** A task of the gathering: how far it is, what it brings, and the way to do it. */
export class XiakeTaskRender extends skinned(ItemRendererBase<DayTask>, 'XiakeTaskRenderSkin') {
    protected override toInitUIInfo(): void {
        this.btn.onTap(() => this.go());
        this.btn_get.onTap(() => this.data?.info && TaskModel.ins().send2(this.data.info.id, 1));
    }

    protected override toInitDataBase(): void {
        // Everything is hidden first, so that neither the early return below nor a change of state
        // leaves a mark of the former task.
        for (const part of [this.btn, this.btn_get, this.img_ylq, this.btn_no, this.img_red]) part.visible = false;
        const { cfg, info } = this.data ?? {};
        const task = cm.task[cfg?.taskId ?? 0];
        // Turns “&” into “#” so that readNumbers meets one separator, then takes the first number:
        // the cell shows only the first goal.
        const goal = cm.goals[readNumbers((task?.goals ?? '').replaceAll('&', '#'))[0] ?? 0];
        if (!cfg || !task || !goal) return;
        this.img_icon.source = `sg_${cfg.pic}`;
        // A task without info counts as finished: a goal of 5 shows 5/5, and the state below
        // becomes taken. Info that lacks this goal counts 0.
        const counted = info ? (info.goalDataList.find(one => one?.goalId === goal.id)?.curCount ?? 0) : goal.count;
        // Cents are rounded up to whole units, so 250 shows as 3.
        const done = info?.type === RECHARGE ? Math.ceil(counted / CENTS) : counted;
        this.txt_jindu.text = `${done}/${goal.count}`;
        this.txt_title.runs = Html.toEle(goal.goInfo);
        this.list_reward.items = BoxUtil.getEach(task.rewards);
        this.txt_time.visible = gd.xiakeData.TASK_CHONGZHI.includes(task.type);
        const state = info?.state ?? STATE.taken;
        // States are ordered: 3 is ready, anything above is taken, and anything below is still to
        // be done.
        if (state === STATE.ready) this.btn_get.visible = this.img_red.visible = true;
        else if (state > STATE.ready) this.img_ylq.visible = true;
        else if (cfg.hyperlink) this.btn.visible = true;
        else this.btn_no.visible = true;
    }

    private go(): void {
        const link = this.data?.cfg.hyperlink ?? '';
        if (!Logic.checkCondition(cm.task[this.data?.cfg.taskId ?? 0]?.condition, true)) return;
        // The first number of the link is its kind. Kind 1 hands the whole link on, kind 2 travels
        // by the second number, and other kinds do nothing.
        const [kind, way = 0] = readNumbers(link);
        if (kind === WINDOW) Logic.checkLinkOpen2(link);
        else if (kind === WAY) travelFrom(this, way);
    }
}
