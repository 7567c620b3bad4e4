/*
 * Codec of one key and value pair, both vint.
 */
import { rec, type Value, vint } from '../codecs';

export const keyValueBean = rec({ key: vint, value: vint });
export type KeyValueBean = Value<typeof keyValueBean>;
