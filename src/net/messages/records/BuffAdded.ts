import { long, rec, string, type Value, vint } from '../codecs';

// Assumed: the order and types of the fields.
export const buffAdded = rec({ lid: long, buffId: vint, bid: long, endTime: vint, buffCdEndTime: vint, param: string });
export type BuffAdded = Value<typeof buffAdded>;
