/*
 * Holds the latest record of the gathering and answers questions about level, rewards, tasks and
 * red dots. Nothing derived is stored: each answer is worked out again from the record, the tables
 * and the daily tasks in gd.task. Without a record the level and points are 0 and no reward is
 * ready.
 */
import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { TaskInfo } from '#core/contracts/types';
import type { XiaKeContract } from '#core/contracts/XiaKeContract';
import { DataBase } from '#core/DataBase';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';

/** The kind of the gathering's activities, and the one that stands for it while none is open. */
const GATHERING = 2008;
const FIRST_GATHERING = 108;
const REWARD = { closed: 0, ready: 1, taken: 2 } as const;
const TASK = { ready: 3, finished: 4 } as const;

/** The gathering of heroes: daily tasks bring points, points bring levels, and levels bring rewards. */
export class XiaKeData extends DataBase implements XiaKeContract {
    xiakeRewardData: In<4190> | null = null;
    /** Kinds of daily tasks that ask for recharges. */
    TASK_CHONGZHI = [500, 501, 502, 503];

    updatexiakeReward(record: In<4190>): void {
        this.xiakeRewardData = record;
        this.sendNotif(Notif.heroLadderChanged);
    }

    HasOneReward(id: number): boolean {
        return this.xiakeRewardData?.receiveRec.includes(id) ?? false;
    }

    canReward(id: number): number {
        // Claims are looked at first, so a taken reward stays taken whatever the level is.
        if (this.HasOneReward(id)) return REWARD.taken;
        const layer = cm.xiakeConfig[id]?.layer;
        // The null test is not spare: without a record getNowLv gives 0, and a row with layer 0
        // would look ready.
        const isReached = layer !== undefined && this.xiakeRewardData !== null && this.getNowLv() >= layer;
        return isReached ? REWARD.ready : REWARD.closed;
    }

    /** What can be taken first, what was taken last. */
    getXiakeList(): Row<'xiakeConfig'>[] {
        // Closed, ready and taken are 0, 1 and 2; they become 1, 0 and 2 here, which puts the
        // ready ones in front. Equal ones go by layer.
        const order = ({ id }: Row<'xiakeConfig'>): number => [1, 0, 2][this.canReward(id)] ?? 0;
        return Object.values(cm.xiakeConfig).sort((a, b) => order(a) - order(b) || a.layer - b.layer);
    }

    getTaskCfg(id: number): Row<'task'> | undefined {
        return cm.task[id];
    }

    getProgress(): number {
        return this.xiakeRewardData?.count ?? 0;
    }

    getNowLv(): number {
        return this.xiakeRewardData?.level ?? 0;
    }

    getNowXiake(): Row<'xiakeConfig'> | null {
        return this.rowOf(this.getNowLv());
    }

    /**
     * Null at the top, when no row has the next layer.
     */
    getNextXiake(): Row<'xiakeConfig'> | null {
        return this.rowOf(this.getNowLv() + 1);
    }

    getActivityData(): Row<'activitys'> | undefined {
        const rows = activitiesBy('activityType', GATHERING);
        const isOpen = (row: Row<'activitys'>): boolean =>
            ActivityTimeUtil.checkActivityState(row) && Logic.checkCondition(row.conditions);
        // The first open activity wins. When there are some but none is open, a fixed row stands
        // in; when there are none at all, the result is undefined.
        return rows.find(isOpen) ?? (rows.length ? cm.activitys[FIRST_GATHERING] : undefined);
    }

    checkRewardRed(): boolean {
        return Object.values(cm.xiakeConfig).some(({ id }) => this.canReward(id) === REWARD.ready);
    }

    /**
     * One entry for each group, made from its first row; a group without rows is left out.
     */
    getxiakeTaskCfgs(): { cfg: Row<'xiaketaskConfig'>; group: number }[] {
        return Object.values(cm.xiaketaskConfig).flatMap(([cfg]) => (cfg ? { cfg, group: cfg.group } : []));
    }

    /** The day's tasks of a group: what brings something first, what is finished last. */
    getTaskByType(group: number): { cfg: Row<'xiaketaskConfig'>; info: TaskInfo }[] {
        const daily = Object.values(gd.task.dailyTaskDic);
        // The sort runs downwards, so finished tasks must turn from 4 into -1 to end up last:
        // states 4, 1, 3 come out as 3, 1, 4.
        const order = ({ info: { state } }: { info: TaskInfo }): number => (state === TASK.finished ? -1 : state);
        // Tasks are matched by the id inside the entry, not by the dictionary's key. A task that
        // is not among the day's is left out.
        return (cm.xiaketaskConfig[group] ?? [])
            .flatMap(cfg => daily.flatMap(info => (info?.id === cfg.taskId ? { cfg, info } : [])))
            .sort((a, b) => order(b) - order(a));
    }

    checkRedByGroup(group: number): boolean {
        // dailyTaskDic is keyed by task type, so the task id must first go through the task table.
        // An unknown task looks under key 0.
        return (cm.xiaketaskConfig[group] ?? []).some(
            ({ taskId }) => gd.task.dailyTaskDic[cm.task[taskId]?.type ?? 0]?.state === TASK.ready,
        );
    }

    checkAllTaskRed(): boolean {
        return this.getxiakeTaskCfgs().some(({ group }) => this.checkRedByGroup(group));
    }

    checkTaskAndReward(): boolean {
        return this.checkRewardRed() || this.checkAllTaskRed();
    }

    /**
     * The layer must match exactly; a level between two layers gives null.
     */
    private rowOf(level: number): Row<'xiakeConfig'> | null {
        return Object.values(cm.xiakeConfig).find(({ layer }) => layer === level) ?? null;
    }
}
