import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';

const THING = 3;
const ALWAYS = '1';

/** Where a thing is used, and how the link to that place reads; only some have one. */
export function quickLink(row: Row<'item'>): { link: string; text: string } | undefined {
    const [link = '', text, more] = String(row[ITEM.quickUse]).split('&');
    return text === undefined || more !== undefined ? undefined : { link, text };
}

/** Whether new ones are offered for use: always, or while they can be used and no privilege uses them anyway. */
export function isOfferedForUse(row: Row<'item'>): boolean {
    const quickUse = String(row[ITEM.quickUse] || '');
    if (row[ITEM.kind] !== THING || !quickUse) return false;
    return quickUse === ALWAYS || (Logic.itemConditon(row) === true && !isUsedByPrivilege(row[ITEM.id]));
}

export const isUsedByPrivilege = (itemId: number): boolean => readNumbers(gd.privilege.use).includes(itemId);
