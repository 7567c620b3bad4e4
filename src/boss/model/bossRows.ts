import { cm } from '#core/cm';
import type { Row, Table } from '#core/tables/Row';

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

/** A table that is loaded anew is another object. */
const kept = new WeakMap<Table<'bossTiaoZhan'>, Map<number, BossRow[]>>();

/** The rows of a category, in the table's order. */
export function rowsOf(category: number): readonly BossRow[] {
    const table = cm.bossTiaoZhan;
    let byCategory = kept.get(table);
    if (!byCategory) {
        byCategory = new Map();
        for (const row of Object.values(table)) {
            const rows = byCategory.get(row.type1);
            if (rows) rows.push(row);
            else byCategory.set(row.type1, [row]);
        }
        kept.set(table, byCategory);
    }
    return byCategory.get(category) ?? [];
}
