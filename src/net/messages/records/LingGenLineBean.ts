/*
 * Codec of a type and a cfgId, listed by lingGenXiLianBean.
 */
import { rec, type Value, vint } from '../codecs';

export const lingGenLineBean = rec({ type: vint, cfgId: vint });
export type LingGenLineBean = Value<typeof lingGenLineBean>;
