import type { In } from '#core/contracts/messages';
import type { TaskInfo } from '#core/contracts/types';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';

export const TASK_STATE = { ready: 3, taken: 4 } as const;

/** Levels that tasks bring, and which of their rewards are taken. */
export interface Achievement {
    level: number;
    count: number;
    receiveRec: number[];
    receiveDic: Dict<boolean>;
    rewardRedHint: boolean;
}

export function achievementOf(record: Partial<In<126045>> | null): Achievement {
    const { level = 0, count = 0, receiveRec = [] } = record ?? {};
    const receiveDic: Dict<boolean> = Object.fromEntries(receiveRec.map(taken => [taken, true]));
    const taken = new Set(receiveRec.filter(one => one > 0 && one <= level)).size;
    return { level, count, receiveRec, receiveDic, rewardRedHint: taken < level };
}

export const isTaskReady = ({ info }: { info: TaskInfo }): boolean => info.state === TASK_STATE.ready;

/** The player's tasks of these rows: those whose reward waits first, those whose reward is taken last. */
export function tasksOf<R extends { id: number }>(rows: readonly R[]): { cfg: R; info: TaskInfo }[] {
    const held = Object.values(gd.task.dailyTaskDic);
    const order = ({ info }: { info: TaskInfo }): number => (info.state === TASK_STATE.taken ? -1 : info.state);
    return rows
        .flatMap(cfg => held.flatMap(info => (info?.id === cfg.id ? [{ cfg, info }] : [])))
        .sort((a, b) => order(b) - order(a));
}
