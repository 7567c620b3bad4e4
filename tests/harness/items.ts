import { cm } from '#core/cm';
import { ITEM } from '#core/tables/item';
import { type Row, row } from '#core/tables/Row';

type Columns = Partial<Record<keyof typeof ITEM, string | number>>;

/** Puts an item into the tables. */
export function item(id: number, columns: Columns): Row<'item'> {
    const fields = Object.entries({ name: `item${id}`, icon: String(id), ...columns, id });
    const made = row('item', Object.fromEntries(fields.map(([name, value]) => [ITEM[name as 'id'], value])));
    cm.item[id] = made;
    return made;
}

/** Attributes whose names and numbers are easy to tell apart. */
export function attributes(): void {
    for (const [id, description] of Object.entries({ 1: '生命', 2: '魔法', 8: '命中' }))
        cm.attribute_score[id] = row('attribute_score', { description, type: 1, display2: 1, display3: 1 });
    cm.attribute_score[10] = row('attribute_score', { description: '暴伤', type: 2, display2: 1, display3: 1 });
}

/** A rich text as the player reads it. */
export const plain = (text: string): string => text.replace(/<br>/g, '\n').replace(/<[^>]+>/g, '');
