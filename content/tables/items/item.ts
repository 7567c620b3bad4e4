import { ITEM as COLUMN } from '#core/tables/item';
import { MODEL } from '../../art/data/catalog';
import { QUALITY, type Quality } from '../textstyle';

export const KIND = { currency: 1, equipment: 2, thing: 3 };

export type ItemFields = Partial<Record<Exclude<keyof typeof COLUMN, 'id' | 'name' | 'nameStyle'>, string | number>> & {
    name: string;
    quality?: Quality;
};

const { whiteBeam, blueBeam, violetBeam, orangeBeam } = MODEL.effect;
/** The light in which a piece of equipment, or something rare, lies on the ground. */
const BEAMS = { white: whiteBeam, green: whiteBeam, blue: blueBeam, purple: violetBeam, orange: orangeBeam };

/** Read by position; a column that isn't set is `null`. */
export type ItemRow = (string | number | null)[];

/** The row of an item. Its plain name and its icon are its own unless others are given. */
export function item(id: number, { quality = 'white', ...fields }: ItemFields): ItemRow {
    const row: ItemRow = new Array(COLUMN.cornerPicture + 1).fill(null);
    const isSeenFar = fields.kind === KIND.equipment || quality === 'orange';
    const dropBeam = isSeenFar ? BEAMS[quality] : 0;
    const all = { plainName: fields.name, icon: id, stack: 1, dropBeam, ...fields, id, nameStyle: QUALITY[quality] };
    for (const [field, value] of Object.entries(all)) if (value) row[COLUMN[field as keyof typeof COLUMN]] = value;
    while (row.at(-1) === null) row.pop();
    return row;
}
