/*
 * Builds the daily task lists of a guild. A panel reads a "#"-separated string of task ids from a
 * global setting, puts them in order by the state of the player's matching tasks, and hands the
 * ids to its list. A row gets just the id and looks up the table row, the goal and the player's
 * task again when it draws, so the ids are the sole thing passed between the two. A task
 * notification makes the panel sort afresh. Variants of the panel change the setting and the row
 * class and leave the flow alone.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { TASK_NEWS } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { readCost } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { Long } from '#net/messages/Long';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { followFrom } from '#ui/travelFrom';
import { UIBase } from '#ui/UIBase';

/** The settings that list each set of tasks, and the texts about them. */
export const TASK_SETS = {
    guild: { ids: 43001, text: 2745 },
    stars: { ids: 43088, text: 2764 },
    treasure: { ids: 43395, text: 2858 },
} as const;

/**
 * A state below 3 is still being worked on, 3 can be claimed and 4 is over. Rows and sorting
 * compare these by size, so their order matters.
 */
const [DONE, CLAIMED] = [3, 4];
const ONCE = 1;

/**
 * The result may be undefined, for an unknown task or a goal without a row, so callers check it
 * before use.
 */
const goalOf = (id: string) => cm.goals[cm.task[id]?.goals ?? 0];

/** The player's task of the same type as a listed one. */
const heldTask = (id: string) => gd.task.dailyTaskDic[cm.task[id]?.type ?? 0];

/** A task of the guild. The list holds their ids. */
export class UnionTaskRender extends skinned(ItemRendererBase<string>, 'UnionTaskRenderSkin') {
    protected override toInitUIInfo(): void {
        this.list_reward.itemRenderer = BagEquipRender;
        this.btn_go.onTap(() => {
            // The id is read at the tap and not when the handler is set, because a row can be
            // given other data later.
            followFrom(this, goalOf(this.data ?? '')?.link);
            uim.hide(UIType.UnionTaskPop);
        });
        this.btn_getReward.onTap(() => TaskModel.ins().send2(Number(this.data), ONCE));
    }

    protected override toInitDataBase(): void {
        const row = cm.task[this.data ?? ''];
        const goal = goalOf(this.data ?? '');
        if (!this.data || !row || !goal) return;
        // The player's task is found by type, so its own id may differ from the listed one.
        const task = heldTask(this.data);
        const isOpen = task !== undefined && task !== null && task.state < CLAIMED;
        // A task that is over, or that the player does not hold, is shown as complete: with a goal
        // of 5 it reads (5/5), while an open one with 2 done reads (2/5).
        const count = isOpen ? (task.goalDataList[0]?.curCount ?? 0) : goal.count;
        const progress = `(${count}/${goal.count})`;
        const shown = isOpen ? progress : Html.str(progress, Html.New101);
        // The replacement is a function so that a "$" in the inserted text is not read as a
        // replacement pattern.
        this.txt_goal.runs = Html.toEle(goal.goInfo.replace('{0}', () => shown));
        this.btn_go.visible = isOpen && task.state < DONE;
        this.btn_getReward.visible = isOpen && task.state === DONE;
        this.updateHint(this.btn_getReward, this.btn_getReward.visible);
        this.img_finish.visible = !isOpen;
        this.list_reward.items = this.rewards(row.rewards);
    }

    /**
     * Subclasses override this to change how the reward text becomes grids; the rest of the
     * drawing is shared.
     */
    protected rewards(text: string): GridData[] {
        return BoxUtil.getItemOrBox(text);
    }
}

/** A task of the star officials: its boxes stay closed. */
export class XingGuanTaskRender extends UnionTaskRender {
    protected override rewards(text: string): GridData[] {
        return readCost(text).map(({ id, count }) => GridFactory.createItemGridVo(id, Long.Zero, count));
    }
}

/** A set of daily tasks: what can be claimed comes first, what is over last. */
export class UnionTaskPanel extends skinned(UIBase, 'UnionTaskPanelSkin') {
    /**
     * Subclasses replace these two fields, and their initialisers run after this class's
     * constructor. Read them from myCreated onwards, as is done here, since a constructor would
     * still see the guild's values.
     */
    protected readonly set: { readonly ids: number; readonly text: number } = TASK_SETS.guild;
    protected readonly row: new () => UnionTaskRender = UnionTaskRender;

    override myCreated(): void {
        super.myCreated();
        this.list_task.itemRenderer = this.row;
        this.txt_desc.runs = Html.toEle(Lang.getId(this.set.text));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.task);
        this.updaTaskList();
    }

    override update(id: number): void {
        if (TASK_NEWS.includes(id)) this.redraw(this.updaTaskList);
    }

    private updaTaskList(): void {
        const ids = globalText(this.set.ids);
        if (!ids) return;
        // A task the player does not hold counts as claimed and so sinks to the end.
        const stateOf = (id: string): number => heldTask(id)?.state ?? CLAIMED;
        const all = ids.split('#').filter(id => goalOf(id)); // nothing could be said of the others
        // With tasks A, B, C, D in states 2, 4, 3 and not held, this gives C, A and the next line
        // appends B, D. Equal states keep the order of the setting, and filter makes a new array,
        // so sorting leaves "all" as it was.
        const open = all.filter(id => stateOf(id) !== CLAIMED).sort((a, b) => stateOf(b) - stateOf(a));
        this.list_task.items = [...open, ...all.filter(id => !open.includes(id))];
    }
}

/** The tasks of the star officials. */
export class XingGuanTaskPanel extends UnionTaskPanel {
    protected override readonly set = TASK_SETS.stars;
    protected override readonly row = XingGuanTaskRender;
}

/** The search for treasure. */
export class UnionBaoTuPanel extends UnionTaskPanel {
    protected override readonly set = TASK_SETS.treasure;
}
