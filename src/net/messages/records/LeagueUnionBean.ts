/*
 * Codec of a union in which unionId and unionPower are long and the other numbers vint.
 */
import { long, rec, string, type Value, vint } from '../codecs';

export const leagueUnionBean = rec({
    unionId: long,
    unionName: string,
    hostId: vint,
    index: vint,
    saiQu: vint,
    taoTaiType: vint,
    unionPower: long,
});
export type LeagueUnionBean = Value<typeof leagueUnionBean>;
