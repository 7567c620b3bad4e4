/*
 * Shows an achievement's level with its progress, the next level's reward and the tasks of the
 * day. Subclasses supply the level table, the achievement, the tasks and the window with all
 * rewards; this page only draws them. It listens to ladder, five against five and tasks alike, and
 * news from any of them draws everything again from the getters.
 */
import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { TaskInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif, TASK_NEWS } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { TaskModel } from '#net/messages/groups/TaskModel';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { UIBase } from '#ui/UIBase';
import type { Achievement } from './achievement';
import { TASK_STATE } from './achievement';

/**
 * `point` is what it takes to leave this level, while `trueReward` is what reaching it brings.
 */
interface LevelRow {
    level: number;
    point: number;
    trueReward: string;
}
interface TaskRow {
    id: number;
    picture: string;
    name: string;
    reward: string;
    /** Its place among the tasks, where they are numbered. */
    paixu?: number;
}

const NEWS: readonly number[] = [...TASK_NEWS, Notif.ladderAchievementChanged, Notif.achievement5v5Changed];

/** A task of the day that belongs to an achievement. */
class AchievementTask extends skinned(
    ItemRendererBase<{ cfg: TaskRow; info: TaskInfo }>,
    'XiuLuoAchievementSkin.list',
) {
    protected override toInitUIInfo(): void {
        // The task is read at the moment of the tap, so the one handler also fits when the row
        // gets other data.
        this.btn_go.onTap(() => this.data && TaskModel.ins().send2(this.data.info.id, 1));
    }

    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        const { cfg, info } = data;
        // Only the first goal is shown. Without one the progress text stays empty and the bar
        // stands at 0 of 1.
        const [goal] = info.goalDataList;
        const count = cm.goals[goal?.goalId ?? 0]?.count ?? 0;
        this.img_title.source = cfg.picture;
        this.label_message.text = cfg.name;
        this.txt_paixu.text = String(cfg.paixu || '');
        this.label_progress.text = goal ? `${goal.curCount}/${count}` : '';
        // The maximum is at least 1, so a missing goal count never gives the bar a range of 0.
        Object.assign(this.bar, { maximum: count || 1, value: goal?.curCount ?? 0 });
        this.list_item.items = BoxUtil.getItemOrBox(cfg.reward);
        const isReady = info.state === TASK_STATE.ready;
        this.btn_go.visible = isReady;
        this.updateHint(this.btn_go, isReady);
        // States are compared by order: below ready is unfinished, above it is done, so just one
        // of button and two pictures is visible.
        this.img_wwc.visible = info.state < TASK_STATE.ready;
        this.img_ywc.visible = info.state > TASK_STATE.ready;
    }
}

/** A level that rises with battles, and tasks of the day; the ladder and five against five each have their own. */
export abstract class AchievementPage extends skinned(UIBase, 'XiuLuoAchievementSkin') {
    protected abstract get levels(): Readonly<Record<number, LevelRow>>;
    /** The window with the rewards of all levels. */
    protected abstract readonly rewards: number;
    protected abstract get achievement(): Achievement;
    protected abstract get tasks(): { cfg: TaskRow; info: TaskInfo }[];

    override myCreated(): void {
        super.myCreated();
        this.list.itemRenderer = AchievementTask;
        this.addAutoEventListener(() => uim.showOrHide(this.rewards), this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xiuLuoAchievement, gd.honourbattle, gd.task);
        this.showAll();
    }

    override update(id: number): void {
        if (NEWS.includes(id)) this.redraw(this.showAll);
    }

    private showAll(): void {
        const { level, count, rewardRedHint } = this.achievement;
        // At level 3 with count 4, row 3 gives the points and row 4 the reward: a point value of
        // 10 shows "4/10". Without row 4 the highest level is reached and the group for the next
        // one is hidden.
        const next = this.levels[level + 1];
        const point = this.levels[level]?.point ?? 0;
        this.label_level.text = `${level}${Lang.get('级')}`;
        this.label_reachMax.visible = !next;
        this.grp_next.visible = next !== undefined;
        if (next) {
            this.label_progress.text = `${count}/${point}`;
            // A level that needs no points shows a full bar, 1 of 1.
            Object.assign(this.bar, { maximum: point || 1, value: point ? count : 1 });
            this.list_item.items = BoxUtil.getItemOrBox(next.trueReward);
        }
        this.updateHint(this.btn_go, rewardRedHint);
        // Read once, so that the list and the note for an empty list rest on the same tasks.
        const { tasks } = this;
        this.list.items = tasks;
        this.grp_none.visible = !tasks.length;
    }
}
