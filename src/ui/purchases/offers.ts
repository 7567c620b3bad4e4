import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';

/** The limit of what gets dearer with each one bought on a day: its prices in percent follow the count. */
export const RISING = 5;
/** Kind of limit -> the time that it counts for; any other one: for ever. */
const PERIODS: Readonly<Record<number, string>> = { 1: '今日', 4: '每周', 5: '今日', 6: '每月' };
/** Money that is shown to the last digit. */
const EXACT: readonly number[] = [2, 6];

export interface Limit {
    /** How many more may be bought; -1: any number. */
    left: number;
    /** Says so; empty without a limit. */
    text: string;
}

/** The player's own limit for a store's row, else that of all players together. `period` replaces the time that it counts for. */
export function limitOf(row: Row<'store'>, period = ''): Limit {
    const own = gd.store.getLimitCount(row);
    if (own >= 0) {
        const [kind = 0, most = 0] = readNumbers(row.singleLimit);
        return {
            left: own,
            text: Lang.get('{0}限购 : {1}/{2}', Lang.get(period || (PERIODS[kind] ?? '永久')), own, most),
        };
    }
    const all = gd.store.getAllLimitCount(row);
    return { left: all, text: all < 0 ? '' : Lang.get('限购 : {0}/{1}', all, readNumbers(row.allLimit)[1] ?? 0) };
}

/** A price as stores write it: no digit that is paid is left out. */
export const priceText = (money: number, price: number): string =>
    EXACT.includes(money) ? String(Math.round(price * 100) / 100) : Html.numToWan5(price);
