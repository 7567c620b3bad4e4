/*
 * Codec of a type number and a list of string params.
 */
import { list, rec, string, type Value, vint } from '../codecs';

export const fromBean = rec({ type: vint, params: list(string) });
export type FromBean = Value<typeof fromBean>;
