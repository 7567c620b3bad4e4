import { groupBy } from '#core/groupBy';
import { madeOf } from '#core/madeOf';
import type { Row } from '#core/tables/Row';

export type BossRow = Row<'bossTiaoZhan'>;

/** What a row of the boss table belongs to: a list, or the panel of some maps. */
export const Category = {
    elite: 6,
    leader: 7,
    world: 8,
    guard: 10,
    hidden: 11,
    skyCoffin: 12,
    chaos: 13,
    realm: 14,
    trial: 15,
    diceKing: 16,
    noticeBoard: 17,
    forbiddenLand: 18,
    fateStones: 19,
    welfare: 20,
    fiveElements: 23,
    otherWorld: 24,
    emperorTomb: 25,
} as const;

const byCategory = madeOf('bossTiaoZhan', table => groupBy(Object.values(table), ({ type1 }) => type1));

/** The rows of a category, in the table's order. */
export const rowsOf = (category: number): readonly BossRow[] => byCategory()[category] ?? [];
