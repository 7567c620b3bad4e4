import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import type { RankRow } from './GradePunchingRender';
import { nextScore, placesOf } from './places';

export type Ranked = NonNullable<NonNullable<In<4005>['rankInfoBeanList'][number]>['rankInfoList'][number]>;

/** What the server said last about an activity's ranking. */
const rankingOf = ({ group, id }: Row<'activitys'>) => gd.activity.activityranks[group]?.[id] ?? null;

export const holdersOf = (activity: Row<'activitys'>): Ranked[] =>
    (rankingOf(activity)?.rankInfoList ?? []).flatMap(holder => holder ?? []);

/** Every place that an activity rewards; the player's own, and what the place before it takes. */
export function rankRows(activity: Row<'activitys'>): { rows: RankRow[]; own: Ranked | null; next: number } {
    const { id, activityType: type } = activity;
    const holders = holdersOf(activity);
    const places = placesOf(cm.activityranks[id] ?? [], holders);
    const own = holders.find(({ rid }) => rid.equals(gd.player.uid)) ?? null; // perhaps behind the last place
    const ownPlace = places.find(({ holder }) => holder !== null && holder === own);
    const next = nextScore(places, ownPlace, ({ param }) => param.toNumber());
    const rows = places.map(({ rank, band, holder }) => ({
        rank,
        type,
        config: band,
        msg: holder,
        isSelf: holder !== null && holder === own,
        nextScore: next,
    }));
    return { rows, own, next };
}
