import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import type { Image } from '#kit/Image';
import { MonstercardModel } from '#net/messages/groups/MonstercardModel';
import { showStars } from '../shared/stars';

export type CardRow = Row<'tuluNew'>;
export type EmperorRow = Row<'tulu'>;

/** The land of the emperors, whose cards have a book of their own. */
export const EMPERORS = 5;
const BEST_TIER = 10;

/** A card's rows by level, in one of the two books. */
type Levels<R> = Readonly<Record<number, R>>;

/** The first rows of all cards of a group or land. */
export const firstRows = <R>(cards: Readonly<Record<number, Levels<R>>> | undefined): R[] =>
    Object.values(cards ?? {}).flatMap(rows => rows[1] ?? []);

export const rowsOf = ({ group, order }: CardRow): Levels<CardRow> => cm.tuluNew[group]?.[order] ?? {};
export const emperorRowsOf = ({ land, order }: EmperorRow): Levels<EmperorRow> => cm.tulu[land]?.[order] ?? {};

/** The row that raising a card reaches, with its price; none at the end. */
export function nextRow<R extends { order: number; nextLevel: number }>(rows: Levels<R>): R | undefined {
    const first = rows[1];
    const level = first ? gd.tulu.getTuLuLvByIndex(first.order) : 0;
    return level ? rows[rows[level]?.nextLevel ?? 0] : first;
}

export const raise = (row: { id: number }): void => MonstercardModel.ins().send2(row.id, false);

/** Five stars, whose colour changes each five levels. */
export const showCardStars = (stars: readonly Image[], level: number): void =>
    showStars(stars, level, tier => `cbg_star_${String(Math.min(tier, BEST_TIER)).padStart(2, '0')}`);

/** The grade of a card in the bag. */
export const gradeOf = (itemId: number): number => Number(cm.item[itemId]?.[ITEM.rank] ?? 0);
