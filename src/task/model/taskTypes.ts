import type { Dict } from '#core/Dict';

/** Column "type" of tasks. */
export const TaskType = {
    Main: 1,
    ChuMo: 2,
    RandomBoss: 3,
    BOSSTASK: 6,
    WdLogin: 8,
    ZHAN_YI_TRIAL: 19,
    xuanshang: 99,
    MainUiTask: 202,
    BanZhuanTask: 1000,
    JunQingTask: 1001,
} as const;

export const TaskState = {
    NotAccepted: 1,
    Accepted: 2,
    /** Its goals are met: the reward waits. */
    Finish: 3,
    /** The reward has been taken. */
    Committed: 4,
    /** Given up. */
    fangqi: 5,
} as const;

/** The type of goals that count kills. */
export const KILL = 335;

/** Main tasks with a guide or a window of their own. */
export const Task_Id = {
    use_item: 5,
    mianfeihuiyuan: 6,
    recycle_2: 12,
    task_16: 16,
    buy_medicine: 18,
    recycle_3: 22,
    qi_wu_shenbing: 25,
    get_mengchong: 32,
    upgrade_1: 35,
    upgrade_2: 38,
    recycle_1: 999,
} as const;

const FIRST_TASKS: Dict<number> = {
    2: 5001,
    8: 11001,
    520: 60000,
    521: 60041,
    522: 60082,
    523: 60124,
    524: 60164,
    525: 60205,
    526: 60246,
};

/** What a type begins with while it has no task yet; 0: with none. */
export const firstTaskOf = (type: number): number => FIRST_TASKS[type] ?? (type > 100 ? type * 1000 + 1 : 0);
