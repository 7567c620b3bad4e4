/*
 * Codec of a ranked union, with only unionId as a long.
 */
import { long, rec, string, type Value, vint } from '../codecs';

export const leagueUnionRankBean = rec({ unionId: long, unionName: string, score: vint, rank: vint, sid: vint });
export type LeagueUnionRankBean = Value<typeof leagueUnionRankBean>;
