import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { Logic } from '#core/Logic';

/** What the server told of an activity's rows that are open to the player. */
export const handInsOf = <T extends { recycleCfgId: number }>(activityId: number, told: Dict<T>): T[] =>
    Object.values(told).filter(({ recycleCfgId }) => {
        const row = cm.huishouQuanFu[recycleCfgId];
        return row?.activityId === activityId && Logic.checkCondition(row.condition);
    });
