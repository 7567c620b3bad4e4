import type { Dict } from './Dict';

/** The ordinary slots in the order in which they are shown. */
const SLOTS: readonly (readonly [slot: number, name: string])[] = [
    [1, '武器'],
    [4, '头盔'],
    [5, '衣服'],
    [8, '项链'],
    [3, '手镯'],
    [10, '手镯'],
    [2, '戒指'],
    [9, '戒指'],
    [7, '腰带'],
    [6, '鞋子'],
];

/** The ordinary equipment slots, and where buttons of the main screen stand. */
export class GlobelUtil {
    /** Button name -> its place on the stage; "bag" is the middle of the bag's button, where picked-up items fly to. */
    static readonly pointsDic: Dict<{ x: number; y: number }> = {};

    static getPosName(slot: number): string {
        return SLOTS.find(([number]) => number === slot)?.[1] ?? '';
    }

    /** From 1; nothing for any other slot. */
    static getIndexByPos(slot: number): number | undefined {
        const index = SLOTS.findIndex(([number]) => number === slot);
        return index < 0 ? undefined : index + 1;
    }
}
