import { gd } from '#core/gd';
import { receive } from '#main/gallery';
import { Long } from '#net/messages/Long';
import type { ChongWuEquipItem } from '#net/messages/records/ChongWuEquipItem';
import { becomeSmith } from './smith';

/** Skill and rate of a piece, as the server tells them. */
export const piece = (id: number, configId: number, skill = 0, rate = 0): ChongWuEquipItem => ({
    uniqueId: Long.from(id),
    configId,
    count: 1,
    level: 0,
    birthChartLevel: 0,
    data: [...(skill ? [{ key: 1, value: skill }] : []), ...(rate ? [{ key: 2, value: rate }] : [])],
});

/** For scenes and tests: somebody with a companion and these things, with pieces and books for it in the bag. */
export function becomeTamer(
    held: Readonly<Record<number, number>>,
    pieces: readonly ChongWuEquipItem[] = [],
    books: readonly number[] = [],
): void {
    becomeSmith(held);
    receive(239001, 2013);
    gd.bag.petEquipList = [...pieces];
    gd.bag.shoujueList = books.map((itemId, at) => ({ uniqueId: Long.from(7000 + at), itemId, count: 1, level: 1 }));
}
