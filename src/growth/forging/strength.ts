import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { type Amount, readCost } from '#core/text/lists';

/** The positions that are strengthened, by their own numbers. */
export const POSITIONS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10] as const;
const LAST = POSITIONS.length;
const NAMES = ['武器', '头盔', '衣服', '项链', '手镯', '手镯', '戒指', '戒指', '腰带', '鞋子'];

type Level = Row<'buweiQianghua'>;

export const nameOf = (position: number): string => Lang.get(NAMES[position - 1] ?? '');
export const levelOf = (position: number): number => gd.player.strengthInfo[position]?.level ?? 0;
export const lowestLevel = (): number => Math.min(...POSITIONS.map(levelOf));
export const rowOf = (position: number, level = levelOf(position)): Level | undefined =>
    cm.buweiQianghua[position]?.[level];

/** Whether the bag holds what the next attempt on a position costs. */
export function canStrengthen(position: number): boolean {
    const row = rowOf(position);
    return Boolean(row?.nextLevel && row.consumeItem) && Logic.checkCostItems(row?.consumeItem, true);
}

/** The position that the player most likely wants to strengthen next. */
export function nextPosition(): number {
    let chosen = 1;
    let lowest = Number.POSITIVE_INFINITY;
    for (const position of POSITIONS) {
        const level = levelOf(position);
        const row = rowOf(position);
        if (!gd.player.strengthInfo[position] || !row || level >= lowest) continue;
        if (!row.nextLevel) {
            if (position < LAST) chosen = position + 1;
        } else if (Logic.checkCostItems(row.consumeItem, true)) {
            chosen = position;
            lowest = level;
        }
    }
    return chosen;
}

/** Whether an attempt can be paid. `takesOthers`: substitutes make up what lacks; `isCertain`: with the lock item. */
export function canPay(
    { consumeItem, conversion, lockItem }: Level,
    takesOthers: boolean,
    isCertain: boolean,
): boolean {
    if (Logic.checkCostItems(consumeItem, true)) return !isCertain || Logic.checkCostItems(lockItem, true);
    const substitutes = conversion.split('&').map(entry => entry.split('#').map(Number));
    return readCost(consumeItem).every(({ id, count }: Amount, at) => {
        const missing = count - gd.bag.getCount(id, true);
        if (missing <= 0) return true;
        const [, substitute = 0, each = 0] = substitutes[at] ?? [];
        return takesOthers && substitute > 0 && gd.bag.getCount(substitute, true) >= missing * each;
    });
}

/** The suit that the lowest level has reached, and the one after it. */
export function suitsAt(level: number): [current: Row<'buweiSuit'> | null, next: Row<'buweiSuit'> | null] {
    const suits = Object.values(cm.buweiSuit).filter(({ taozhuanglevel }) => taozhuanglevel > 0);
    const short = suits.findIndex(({ taozhuanglevel }) => level < taozhuanglevel);
    const count = short < 0 ? suits.length : short;
    return [suits[count - 1] ?? null, suits[count] ?? null];
}
