import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { type Place, placesOf } from '../places';

export type Celebrity = NonNullable<In<4101>['rankList'][number]>;
export type FamePlace = Place<Row<'actmingrenRank'>, Celebrity>;

/** The period that the hall shows now; 0: none. */
export const periodOf = (hall: Row<'activitys'> | null): number => readNumbers(String(hall?.param ?? ''))[2] ?? 0;

/** How the server names the kind of an activity's ranking. */
export const rankTypeOf = (hall: Row<'activitys'> | null): number => Number(hall?.showType === 192);

/** What the server said last about the hall that is shown. */
export function famed(): In<4101> | null {
    const hall = gd.activity.curMingRenTangActMsg;
    return gd.activity.mingRenTangRankInfo[periodOf(hall)]?.[rankTypeOf(hall)] ?? null;
}

/** Every place of the hall, with whoever holds it. */
export function famePlaces(): FamePlace[] {
    const bands = cm.actmingrenRank[gd.activity.curMingRenTangActMsg?.id ?? 0] ?? [];
    return placesOf(bands, famed()?.rankList ?? []).sort((a, b) => a.rank - b.rank);
}
