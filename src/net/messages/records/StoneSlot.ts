/*
 * Codec of three numbers: index, state and lingShiId.
 */
import { rec, type Value, vint } from '../codecs';

export const stoneSlot = rec({ index: vint, state: vint, lingShiId: vint });
export type StoneSlot = Value<typeof stoneSlot>;
