/*
 * Codec of one item: five numbers, then a list of optional key and value pairs.
 */
import { list, long, opt, rec, type Value, vint } from '../codecs';

export const chongWuEquipItem = rec({
    uniqueId: long,
    configId: vint,
    count: vint,
    level: vint,
    birthChartLevel: vint,
    data: list(opt(rec({ key: vint, value: vint }))),
});
export type ChongWuEquipItem = Value<typeof chongWuEquipItem>;
