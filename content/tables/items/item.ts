import { ITEM as COLUMN } from '#core/tables/item';
import { QUALITY, type Quality } from '../textstyle';

export const KIND = { currency: 1, equipment: 2, thing: 3 };

export type ItemFields = Partial<Record<Exclude<keyof typeof COLUMN, 'id' | 'name' | 'nameStyle'>, string | number>> & {
    name: string;
    quality?: Quality;
};

/** The row of an item, read by position. Its plain name and its icon are its own unless others are given. */
export function item(id: number, { quality = 'white', ...fields }: ItemFields): (string | number)[] {
    const row: (string | number)[] = new Array(COLUMN.cornerPicture + 1).fill(0);
    const all = { plainName: fields.name, icon: id, stack: 1, ...fields, id, nameStyle: QUALITY[quality] };
    for (const [field, value] of Object.entries(all)) row[COLUMN[field as keyof typeof COLUMN]] = value;
    while (row.at(-1) === 0) row.pop();
    return row;
}
