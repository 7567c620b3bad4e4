import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { type BossRow, rowsOf } from '../model/bossRows';

const holds = (condition: string): boolean => condition !== '' && Logic.checkCondition(condition);

/** The rows of a category and grade that the player may see: those that are pinned, in his order, and the others. */
function findRows(category: number, grade: number): [pinned: BossRow[], others: BossRow[]] {
    const { shoulingtoparr, shoulingtopdic } = gd.xuanShang;
    const isListed = (row: BossRow): boolean =>
        row.type1 === category && row.type2 === grade && Logic.checkCondition(row.condition);
    return [
        shoulingtoparr.flatMap(type => cm.bossTiaoZhan[type] ?? []).filter(isListed),
        rowsOf(category).filter(row => !shoulingtopdic[row.type] && isListed(row)),
    ];
}

/** A list as the player sees it: pinned bosses first, those that he has outgrown last. */
export function listRows(category: number, grade: number): BossRow[] {
    const [pinned, others] = findRows(category, grade);
    return [
        ...pinned,
        ...others.filter(({ toLast }) => !holds(toLast)),
        ...others.filter(({ toLast }) => holds(toLast)),
    ];
}

/** Welfare bosses: here the outgrown ones stand among the pinned, and one of the others may come to their front. */
export function listWelfare(category: number, grade: number): BossRow[] {
    const [pinned, others] = findRows(category, grade);
    const first = [...pinned, ...others.filter(({ toLast }) => holds(toLast))].sort((a, b) => a.type - b.type);
    const rest = others.filter(({ toLast }) => !holds(toLast));
    const raised = rest.filter(({ top }) => Logic.checkCondition(top)).pop();
    return [...first, ...(raised ? [raised] : []), ...rest.filter(row => row !== raised)];
}
