import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In, TaskDataBean } from './messages';
import type { AlertDialog, TaskInfo } from './types';

/** What other code asks of `gd.task`. */
export interface TaskContract extends DataBase {
    currentMainTask: TaskInfo | null;
    ingTaskid: TaskInfo | null;
    ChuMoTask: TaskInfo | null;
    /** By task type, without type 1. */
    dailyTaskDic: Dict<TaskInfo | null>;
    bossTaskList: TaskInfo[];
    leftFreeCount: number;
    leftAcceptCount: number;
    ChuMotimes: number;
    rcgiveuptimes: number;
    curSelectTaskSmallId: number;
    isAutoGoTask: boolean;
    isAutoTransfer: boolean;
    h5TaskTouchbol: boolean;
    bosstaskShowAlert: boolean;
    firstautoGoTask: boolean;
    readonly isIngTaskGo: boolean;
    readonly isIngTaskTalk: boolean;
    stopAutoTask: boolean;
    unfoldDic: Dict<boolean>;

    canUpSevenTask(group: number, rowId: number): boolean;
    canUpSevenTaskByGroup(group: number): boolean;
    dailyTaskUpdate(record: In<102005>): void;
    deleteDailyTask(value: number): void;
    getDayReward(day: number): Row<'sevendayGoalCfg'> | null;
    getSevenTaskInfo(taskId: number): TaskInfo | null;
    getUnintBaotuRed(): boolean;
    getUnionTaskRed(): boolean;
    getXingGuanTaskRed(): boolean;
    /** What the flags mean; the second is false or absent at every call. */
    gotask(task: TaskInfo | null, flag1?: boolean, flag2?: boolean, flag3?: boolean): void;
    setAllTaskInfo(record: In<102003>): void;
    /** `null`: it may not be asked yet. */
    showXingGuanTip(): AlertDialog | null;
    /** In place. */
    sortList(rows: Row<'sevendayGoalCfg'>[]): void;
    transForTask(task: TaskInfo, forced?: boolean): void;
    jumpToNpc(): void;
    goOn(): void;
    goOnSoon(wait?: number): void;
    stayHere(): void;
    upAllSevenTaskState(): boolean;
    updateBossTaskInfo(record: In<102007>): void;
    updateChuMoTaskInfo(record: In<102016>): void;
    updateRecoverytimes(value: number): void;
    UpdateTaskProcess(record: TaskDataBean): void;
    getTypeFirstTask(type: number): number;
    getTaskPinkID(): number;
    completeAutoTask(list: [TaskInfo]): void;
    checkChangePos(position: { x: number; y: number; moveBack: boolean }): void;
    showpanel(): void;
    setgoaltask(): void;
    dealGuide(): void;
}
