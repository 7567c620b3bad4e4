import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readCost } from '#core/text/lists';

/** How far a level is. */
export const State = { locked: 0, ready: 1, taken: 2 };

export const stateOf = (level: number): number => gd.goalVipData.goalLevelStateDic[level] ?? State.locked;

export function isTokenHeld({ store }: Row<'killVip'>): boolean {
    const [token] = readCost(store);
    return token !== undefined && gd.bag.getCount(token.id, true) >= token.count;
}

/** The level that can be unlocked now, else the last one whose reward waits; 0: none of them. */
export function suggestedLevel(levels: readonly Row<'killVip'>[]): number {
    const next = levels.find(({ level }) => stateOf(level) === State.locked && level === gd.goalVipData.lv + 1);
    if (next && isTokenHeld(next)) return next.level;
    if (levels.some(({ level }) => stateOf(level) === State.taken)) return 0;
    return levels.filter(({ level }) => stateOf(level) === State.ready).at(-1)?.level ?? 0;
}
