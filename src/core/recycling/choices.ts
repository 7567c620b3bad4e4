import { BagModel } from '#net/messages/groups/BagModel';
import { gd } from '../gd';
import { Lang } from '../Lang';
import { late, ncm } from '../late';
import { Notif } from '../Notif';
import { isGroupTicked, openRules } from './rules';

/** Stands for automatic recycling in what the server is told. */
const AUTOMATIC = -1;
const TICK_SOUND = 100;
/** Main tasks that teach recycling, and their state while they are done. */
const LESSONS: readonly number[] = [999, 12, 22];
const ACCEPTED = 2;

/** The groups on a tab, in their order, each with the key of its first rule. */
export function groupsOn(tab: number): [group: number, key: string][] {
    const groups = new Map<number, string>();
    for (const [key, { TabType, type1 }] of openRules())
        if (TabType === tab && !groups.has(type1)) groups.set(type1, key);
    return [...groups].sort(([a], [b]) => a - b);
}

/** The player ticks a group, or takes its tick. */
export function tickGroup(group: number): void {
    const { bag } = gd;
    late.AudioManager.playSound(TICK_SOUND);
    const isOn = !isGroupTicked(group);
    const ids = Object.keys(bag.recycleCfg[group] ?? {}).map(Number);
    BagModel.ins().send36(0, group, isOn);
    for (const id of ids) bag.recycleLog[id] = Number(isOn);
    bag.sendNotif(Notif.recycleItemsChanged, ids);
}

/** The player ticks automatic recycling, or takes its tick. */
export function tickAutomatic(): void {
    const { bag, privilege } = gd;
    late.AudioManager.playSound(TICK_SOUND);
    if (!privilege.zidonghuishou) return ncm.err(Lang.get('需激活钻石赞助'));
    BagModel.ins().send36(AUTOMATIC, 0, !bag.autoRecycleBoo);
    bag.autoRecycleBoo = !bag.autoRecycleBoo;
    bag.sendNotif(Notif.recycleChoiceChanged);
}

/** While a task asks for it, the guide shows what to do. */
export function teachRecycling(): void {
    const { currentMainTask: task } = gd.task;
    if (task && LESSONS.includes(task.id) && task.state === ACCEPTED) gd.task.sendNotif(Notif.taskGuide, task);
}
