import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { WeekTaskContract } from '#core/contracts/WeekTaskContract';
import { DataBase } from '#core/DataBase';
import { Logic } from '#core/Logic';
import { late } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { ZhouchangModel } from '#net/messages/groups/ZhouchangModel';
import { clock, type Timer } from '#platform/clock';

/** Where the board hangs in the welfare hall. */
export const BOARD_TAB = 4;
/** What can be said of a task or a line. */
export const WeekState = { open: 1, claimable: 2, claimed: 3 } as const;
/** The server's word for a finished task. */
const FINISHED = 2;
/** Seconds between two questions for the board. */
const PAUSE = 30;

export interface WeekTaskEntry {
    choose: boolean;
    config: Row<'zhouchang'>;
}
export interface WeekLineEntry {
    choose: boolean;
    config: Row<'zhouchangreward'>;
    /** Its place among the listed lines. */
    index: number;
    showHint: boolean;
}

/** The board of weekly tasks. Each has a reward, and so has each line of them. */
export class WeekTaskData extends DataBase implements WeekTaskContract {
    ZhouChangData: In<288003> | null = null;
    taskCfgs: WeekTaskEntry[] = [];
    taskRewards: WeekLineEntry[] = [];
    private delay = 0;
    /** The reminder of this full or half hour has been given. */
    private isRemind = false;
    private timer: Timer | null = null;

    override sendLoginReq(): void {
        if (this.isOpen) ZhouchangModel.ins().send1();
        this.loopTime();
    }

    setData(record: In<288003>): void {
        this.ZhouChangData = record;
        this.sendNotif(Notif.weeklyBoardChanged);
        this.sendNotif(Notif.redDotsChanged);
        this.loopTime();
    }

    getTaskInfo(id: number): In<288003>['taskInfoList'][number] | undefined {
        return this.ZhouChangData?.taskInfoList.find(task => task?.id === id);
    }

    getRewardState(position: number): number {
        return Number(this.ZhouChangData?.rewardList.includes(position) ?? false);
    }

    checkOneTaskState({ id, position }: Row<'zhouchang'>): number {
        if (this.getTaskInfo(id)?.status !== FINISHED) return WeekState.open;
        return this.getRewardState(position) ? WeekState.claimed : WeekState.claimable;
    }

    checkLineTask(lineId: number): number {
        const line = cm.zhouchangreward[lineId];
        if (!line || this.getLingNum(lineId) !== readNumbers(line.goals).length) return WeekState.open;
        return this.getRewardState(line.position) ? WeekState.claimed : WeekState.claimable;
    }

    /** How many tasks of a line are done. */
    getLingNum(lineId: number): number {
        const places = readNumbers(cm.zhouchangreward[lineId]?.goals ?? '');
        const isDone = ({ config }: WeekTaskEntry): boolean =>
            places.includes(config.position) && this.checkOneTaskState(config) !== WeekState.open;
        return this.getTaskCfgs().filter(isDone).length;
    }

    checkAllHint(): boolean {
        if (!this.isOpen) return false;
        const { claimable } = WeekState;
        return (
            this.getTaskCfgs().some(({ config }) => this.checkOneTaskState(config) === claimable) ||
            this.getTaskTypeList().some(({ config }) => this.checkLineTask(config.id) === claimable)
        );
    }

    getTaskCfgs(): WeekTaskEntry[] {
        const rows = (this.ZhouChangData?.taskInfoList ?? []).flatMap(task => cm.zhouchang[task?.id ?? 0] ?? []);
        this.taskCfgs = rows.sort(byPosition).map(config => ({ choose: false, config }));
        return this.taskCfgs;
    }

    getTaskTypeList(): WeekLineEntry[] {
        this.taskRewards = Object.values(cm.zhouchangreward)
            .filter(({ condition }) => Logic.checkCondition(condition))
            .map((config, index) => ({ choose: false, config, index, showHint: false }))
            .sort((a, b) => byPosition(a.config, b.config));
        return this.taskRewards;
    }

    private get isOpen(): boolean {
        return Logic.checkOpenLevel(UIType.FuLiDaTingUI, BOARD_TAB);
    }

    private loopTime(): void {
        this.timer ??= clock.every(1000, () => this.timerFunc());
        this.timerFunc();
    }

    /** Asks for the board now and then, and reminds of events at each full and half hour. */
    private timerFunc(): void {
        if (this.delay === PAUSE) {
            if (this.isOpen) ZhouchangModel.ins().send1();
            this.delay = 0;
        }
        this.delay++;
        const isTime = new Date(clock.date).getMinutes() % 30 === 0;
        if (isTime && !this.isRemind) late.ActivityRemindManager.instance.settime();
        this.isRemind = isTime;
    }
}

const byPosition = (a: { position: number }, b: { position: number }): number => a.position - b.position;
