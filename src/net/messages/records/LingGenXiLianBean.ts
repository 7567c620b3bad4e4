/*
 * Codec that holds an old and a new list of lingGenLineBean under one index; entries may be
 * absent.
 */
import { list, opt, rec, type Value, vint } from '../codecs';
import { lingGenLineBean } from './LingGenLineBean';

export const lingGenXiLianBean = rec({
    index: vint,
    oldLingGenXiLianBean: list(opt(lingGenLineBean)),
    newLingGenXiLianBean: list(opt(lingGenLineBean)),
});
export type LingGenXiLianBean = Value<typeof lingGenXiLianBean>;
