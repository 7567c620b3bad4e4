/*
 * Codec of four fields, with only uniqueId as a long.
 */
import { long, rec, type Value, vint } from '../codecs';

export const beastSkill = rec({ uniqueId: long, itemId: vint, count: vint, level: vint });
export type BeastSkill = Value<typeof beastSkill>;
