import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif, type NotifArgs } from '#core/Notif';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { leftEdge } from '#ui/npc/leftEdge';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { UIBase } from '#ui/UIBase';
import { DirectionType } from '#world/map/DirectionType';
import { goalText } from '../model/goalText';
import { TaskState } from '../model/taskTypes';

/** At the right of the tracker. */
const PLACE = { x: 276, y: 92 };
const FEET = { x: 62, y: 118 };

/** The boss that a task asks for: what he looks like, how strong he is, and what the task pays. */
export class TaskBossTipCtrl extends skinned(UIBase, 'TaskBossTipCtrlSkin') {
    private readonly figure = Object.assign(new UIMonsterAnimation(), FEET);
    private task: TaskInfo | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.closeUI, this.btn_close);
    }

    override refr(): void {
        super.refr();
        this.task = this.opd.data as TaskInfo | null;
        this.bindSubject(gd.task);
        this.showBoss();
    }

    override update(...[id, data]: NotifArgs): void {
        const isOurs = id === Notif.taskCountsChanged && data.type === this.task?.type;
        if (isOurs) this.task = data;
        if (isOurs || id === Notif.taskListChanged) this.redraw(this.showBoss);
    }

    override onResize(): void {
        Object.assign(this, { x: leftEdge() + PLACE.x, y: PLACE.y });
    }

    override closed(): void {
        super.closed();
        this.figure.dispose();
    }

    private showBoss(): void {
        const { task } = this;
        const row = cm.task[task?.id ?? 0];
        const goal = task?.goalDataList.map(({ goalId }) => cm.goals[goalId]).find(one => one?.param);
        const boss = cm.getMonsterConfig(readNumbers(goal?.param ?? '')[0] ?? 0);
        if (!task || !row?.showboss || task.state !== TaskState.Accepted || !goal || !boss)
            return void this.later(0, () => this.closeUI());
        this.figure.init(this.grp_figure, boss.id, undefined, DirectionType.DOWN);
        this.txt_name.text = boss.name;
        this.txt_level.text = Lang.get('{0}级', boss.level);
        const count = task.goalDataList.find(({ goalId }) => goalId === goal.id)?.curCount ?? 0;
        this.txt_goal.text = goalText(goal, count).join('');
        this.list_reward.items = readCost(row.rewards).map(({ id, count }) =>
            GridFactory.createItemGridVo(id, null, count),
        );
    }
}
