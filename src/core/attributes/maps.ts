import { cm } from '../cm';
import type { JiPinBean, Long } from '../contracts/messages';
import type { Dict } from '../Dict';
import { gd } from '../gd';
import { readAmounts } from '../text/lists';
import { getSpecialAttrId, isSpecialAttr, isSpecialAttrMax } from './pairs';

const idOf = (entry: string): number => Number(entry.split('#')[0]);
const amountOf = (entry: string): number => Number(entry.split('#')[1]) || 0;

export const getAttrIds = (entries: readonly string[]): number[] => entries.map(idOf);

/** Attribute id -> value of entries "id#value"; equal ids add up. */
export function getAttrMap(entries: readonly string[]): Dict<number> {
    const map: Dict<number> = {};
    for (const entry of entries) if (entry) map[idOf(entry)] = (map[idOf(entry)] ?? 0) + amountOf(entry);
    return map;
}

export const getAttrMapByStr = (text: string | null | undefined): Dict<number> => getAttrMap((text || '').split('|'));

export const getAttrMapByKeyValue = (types: readonly number[], values: readonly (number | Long)[]): Dict<number> =>
    Object.fromEntries(types.map((type, index) => [type, Number(values[index] ?? 0)]));

export const getAttrValue = (entries: readonly string[], id: number): number => getAttrMap(entries)[id] ?? 0;

/** The part of a text that is for a career: one of exactly three joined by "&", else the first. */
export function getAttributeBycareer(text: string, career = gd.player.career): string {
    const parts = text.split('&');
    return parts[parts.length === 3 ? Math.max(0, career - 1) : 0] ?? '';
}

/** What a thing gives that has only a part of what it could have: whole numbers. */
export const atRate = (text: string, rate: number): string =>
    readAmounts(getAttributeBycareer(text))
        .map(({ id, count }) => `${id}#${Math.round(count * rate)}`)
        .join('|');

/** Entries "career#id#value" of the player's career, and those for all, as "id#value". */
export const getAttributeBycareer2 = (text: string): string =>
    text
        .split('|')
        .map(entry => entry.split('#'))
        .filter(([career]) => !Number(career) || Number(career) === gd.player.career)
        .map(([, ...rest]) => rest.join('#'))
        .join('|');

/** The sum of attribute texts as one text. */
export function getNewAttr(texts: readonly (string | null | undefined)[]): string {
    const sum = getAttrMap(texts.flatMap(text => (text ? text.split('|') : [])));
    return Object.entries(sum)
        .map(([id, value]) => `${id}#${value}`)
        .join('|');
}

/** The sum of several maps; of a pair both halves are there. */
export function mergeAttrObj(maps: readonly Dict<number>[]): Dict<number> {
    const sum: Dict<number> = {};
    for (const map of maps) for (const [id, value] of Object.entries(map)) sum[id] = (sum[id] ?? 0) + value;
    for (const id of Object.keys(sum).map(Number))
        if (isSpecialAttr(id) || isSpecialAttrMax(id)) sum[getSpecialAttrId(id)] ??= 0;
    return sum;
}

/** Attribute ids in the order in which they are shown; equal ones keep theirs. */
export const getAttrIndex = (ids: readonly number[]): number[] =>
    [...ids].sort((first, second) => place(first) - place(second));

const place = (id: number): number => cm.attribute_score[id]?.sorting ?? 0;

/** All ids of entries and of what is added to them, with the other halves of pairs, in the order of tips. */
export function getTipsAttrIndex(entries: readonly string[], extra: readonly Dict<number>[]): number[] {
    const ids = new Set([...getAttrIds(entries), ...extra.flatMap(map => Object.keys(map).map(Number))]);
    for (const id of [...ids]) if (isSpecialAttr(id) || isSpecialAttrMax(id)) ids.add(getSpecialAttrId(id));
    return getAttrIndex([...ids].filter(Boolean));
}

/** What makes a piece excellent; nothing for an ordinary one. */
export const getJiPinMap = (record: JiPinBean | null | undefined): Dict<number> | undefined =>
    record?.attributeType.length ? getAttrMapByKeyValue(record.attributeType, record.attributeValue) : undefined;
