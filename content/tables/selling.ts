import type { Row } from '#core/tables/Row';
import { ITEM } from './items/ids';

/** Windows that list what activities sell. */
export const SELLS = { bargains: 83, curios: 51 } as const;

type Sale = Partial<Row<'activitys'>> & { id: number };

/** Columns of activities that run in the first two weeks of a server. */
export const FIRST_DAYS = { timeType: 1, startTime: 1, overTime: 14, showStartTime: 1, showOverTime: 14 };

/** Rows of activities that sell then. */
export const sales = (group: number, ...list: readonly Sale[]) =>
    Object.fromEntries(
        list.map((sale, at) => [
            sale.id,
            {
                group,
                index: 30 + at,
                remind: 1,
                ...FIRST_DAYS,
                ...sale,
            },
        ]),
    );

export interface Goods {
    name: string;
    things: string;
    cost: number;
    /** Talismans, unless it says otherwise. */
    money?: number;
    /** "kind#most"; one a day, unless it says otherwise. */
    limit?: string;
    /** Blessings that each purchase brings. */
    integral?: number;
    originalPrice?: number;
}

/** The number of a store's first row. */
export const firstOf = (store: number): number => 100 * store;

/** The rows of a store. */
export const goodsOf = (store: number, ...list: readonly Goods[]) =>
    Object.fromEntries(
        list.map(({ name, things, cost, money = ITEM.lingfu, limit = '1#1', ...more }, at) => {
            const id = firstOf(store) + at;
            const row = { id, sellId: store, index: at + 1, itemId: things, remarks: name, showText: name };
            return [id, { ...row, moneyType: money, price: String(cost), singleLimit: limit, ...more }];
        }),
    );

/** The same rows as an activity names them. */
export const namesOf = (rows: Readonly<Record<string, unknown>>): string => Object.keys(rows).join('#');
