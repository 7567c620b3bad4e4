/*
 * Codec of a power and two separate lists, the values as long.
 */
import { list, long, rec, type Value, vint } from '../codecs';

export const jiPinBean = rec({ power: vint, attributeType: list(vint), attributeValue: list(long) });
export type JiPinBean = Value<typeof jiPinBean>;
