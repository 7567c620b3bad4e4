/*
 * Codec of an item id and its count, both vint.
 */
import { rec, type Value, vint } from '../codecs';

export const itemCountBean = rec({ itemId: vint, count: vint });
export type ItemCountBean = Value<typeof itemCountBean>;
