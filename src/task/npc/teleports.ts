import { cm } from '#core/cm';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';

/** Way to an item, and the item; 0: a further text of the NPC, with its label. */
export type WayGet = readonly [way: number, item: number] | readonly [way: 0, label: string, text: string];

/** The teleports that an NPC offers, in his order. */
export const teleportsOf = ({ deliver }: Row<'npc'>): Row<'deliver'>[] =>
    readNumbers(String(deliver)).flatMap(id => cm.deliver[id] ?? []);

/** "way#item&way#item" */
export const wayGetsOf = ({ wayGet }: Row<'npc'>): WayGet[] =>
    wayGet
        .split('&')
        .filter(Boolean)
        .map(entry => {
            const [way = 0, item = 0] = readNumbers(entry);
            return [way, item];
        });

/** What he says first, and the further texts, each behind its label. */
export function wordsOf({ depiction, button }: Row<'npc'>): { first: string; topics: WayGet[] } {
    const labels = String(button);
    if (!labels.includes('&')) return { first: depiction, topics: [] };
    const [first = '', ...texts] = depiction.split('&');
    const topics = labels
        .split('&')
        .slice(1)
        .map((label, index): WayGet => [0, label, texts[index] ?? '']);
    return { first, topics };
}
