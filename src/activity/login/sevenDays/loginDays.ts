import { ActivityTimeUtil } from '#core/ActivityTimeUtil';
import { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import type { GoalEntry } from '../../goals/GoalCell';
import { beanOf, claimGoal } from '../../goals/goalStatus';

type Goal = Row<'activitygoals'>;

/** Of a day; one that was missed can be made up for on the activity's last day. */
export const State = { open: 0, ready: 1, taken: 2, missed: 3 } as const;
/** The seventh day stands apart. */
export const LAST = 7;
/** In seconds. */
export const DAY = 86_400;
const MAKE_UP = 234;

/** Whether the activity ends within a day, and is not over. */
export function isLastDay(activity: Row<'activitys'>): boolean {
    const left = ActivityTimeUtil.checkActivityLastTime(activity)?.timedis ?? DAY;
    return left > 0 && left < DAY;
}

export function dayState({ config, msg }: GoalEntry): number {
    const state = beanOf(config)?.rewardState ?? State.open;
    return state === State.open && isLastDay(msg) ? State.missed : state;
}

/** A day that waits to be claimed, the last one, too; else the first that is still to come or was missed. */
export function firstChoice(days: readonly GoalEntry[], last: GoalEntry | undefined): Goal | null {
    const ready = [...days, ...(last ? [last] : [])].find(day => dayState(day) === State.ready);
    if (ready) return ready.config;
    const left = days.filter(day => dayState(day) !== State.taken).sort((a, b) => a.config.type - b.config.type);
    return left[0]?.config ?? last?.config ?? null;
}

/** Claims a day, or pays for one that was missed. */
export function takeDay(day: GoalEntry): void {
    const { config } = day;
    const state = dayState(day);
    if (state === State.ready) return claimGoal(config);
    if (state !== State.missed) return;
    const makeUp = (): void => ActivityModel.ins().send258(config.id, config.type, config.goal);
    if (!gd.activity.sevendayLoginIsShowTip) return makeUp();
    const answered = new CallBack3(answer => {
        if (answer === AlertDialog.AGREE_SELECT) gd.activity.sevendayLoginIsShowTip = false;
        if (AlertDialog.isAgreed(answer)) makeUp();
    });
    AlertDialog.showAlertById(MAKE_UP, answered, [readNumbers(config.buQian)[1] ?? 0]);
}
