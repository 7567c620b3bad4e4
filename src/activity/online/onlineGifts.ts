import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { beanOf } from '../goals/goalStatus';

/** Of a reward. */
export const State = { open: 0, ready: 1, taken: 2 } as const;

/** A reward for time in the game, or for a goal that stands among them. */
export type OnlineEntry = { state: number; online: Row<'onlineTime'> } | { state: number; goal: Row<'activitygoals'> };

/** What an activity gives for time in the game. Rewards that were taken come last, and with them a goal that was. */
export function onlineEntries(activityId: number, goal?: Row<'activitygoals'>): OnlineEntry[] | null {
    const record = gd.activity.onlineTimeInfo[activityId];
    if (!record) return null;
    const rows = Object.values(cm.onlineTime).filter(row => row.actType === activityId);
    const entries = rows.map(online => {
        const isReached = record.onlineTime >= online.times;
        return { online, state: record.rewardCfgIds.includes(online.id) ? State.taken : Number(isReached) };
    });
    const bean = goal && beanOf(goal);
    const own = bean ? [{ goal, state: bean.rewardState }] : [];
    const isTaken = bean?.rewardState === State.taken;
    return [
        ...(isTaken ? [] : own),
        ...entries.filter(({ state }) => state !== State.taken),
        ...(isTaken ? own : []),
        ...entries.filter(({ state }) => state === State.taken),
    ];
}
