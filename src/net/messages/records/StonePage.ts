/*
 * Codec of a mijiIndex and its list of optional stoneSlot entries.
 */
import { list, opt, rec, type Value, vint } from '../codecs';
import { stoneSlot } from './StoneSlot';

export const stonePage = rec({ mijiIndex: vint, lingShiList: list(opt(stoneSlot)) });
export type StonePage = Value<typeof stonePage>;
