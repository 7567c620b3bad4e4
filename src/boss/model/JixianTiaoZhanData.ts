/*
 * Keeps the player's record and one ranking per type, and combines the rankings with the reward
 * table. The division named in a ranking selects the table rows, so reward and place lookups give
 * null or an empty list until the ranking of that type has arrived. Places built from the table
 * are cached by type and division, while the ranked players are sorted anew on each call.
 */
import { runningActivities } from '#core/ActivityTimeUtil';
import { activitiesBy } from '#core/activitiesBy';
import { cm } from '#core/cm';
import type { JixianTiaoZhanContract } from '#core/contracts/JixianTiaoZhanContract';
import type { In, Long } from '#core/contracts/messages';
import type { jixianRankData } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { madeOf } from '#core/madeOf';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';

type Place = NonNullable<In<290008>['beanList'][number]>;

/** How activities of the extreme challenge are shown. */
const SHOWN_AS = 1021;

/** Ranking and division -> its listed places. */
const listed = madeOf('jixianRankCfg', (): Dict<jixianRankData[]> => ({}));

/** "first#last", or a single place. */
function band(rank: string): [first: number, last: number] {
    // A single number serves as both ends: "5" gives 5 to 5, while "4#10" gives 4 to 10. A text
    // without numbers ends up as 0 to 0.
    const [first = 0, last = first] = readNumbers(rank);
    return [first, last];
}

/** The extreme challenge: what the player has done today, and who has done most. */
export class JixianTiaoZhanData extends DataBase implements JixianTiaoZhanContract {
    jixianInfo: In<290002> | null = null;
    /** 1: by today's damage, 2: by this week's. */
    jixianRankInfo: Dict<In<290008>> = {};
    fightDamage: Long | null = null;

    setInfo(record: In<290002>): void {
        this.jixianInfo = record;
        this.sendNotif(Notif.extremeRecordChanged);
    }

    setRankInfo(record: In<290008>): void {
        // Stored by type, so the daily and the weekly ranking do not overwrite each other; a newer
        // record of the same type replaces the older one whole.
        this.jixianRankInfo[record.type] = record;
        this.sendNotif(Notif.extremeRankArrived);
    }

    /** A fight has ended with so much damage. */
    setResultHit(damage: Long): void {
        uim.offer(UIType.FightJiXianResultPop, new UIData(damage));
    }

    /**
     * This damage is stored as well as announced, whereas the result of a finished fight goes
     * straight to its popup and is not kept.
     */
    setFubtnHit(damage: Long): void {
        this.fightDamage = damage;
        this.sendNotif(Notif.extremeDamageChanged, damage);
    }

    getRanklistByType(type: number): Place[] | null {
        const ranking = this.jixianRankInfo[type];
        // Null means that no ranking has arrived, an empty array that nobody is listed. flatMap
        // drops the empty places and makes a new array, so sorting leaves the stored record in its
        // own order.
        return ranking ? ranking.beanList.flatMap(place => place ?? []).sort((a, b) => a.rank - b.rank) : null;
    }

    getOneRank(type: number, rank: number): Place | null {
        return this.getRanklistByType(type)?.find(place => place.rank === rank) ?? null;
    }

    getMyRank(type: number): Place | null {
        // Ids are objects, so equals is needed; === would compare references. Null covers both a
        // missing ranking and a player who is not in it.
        return this.getRanklistByType(type)?.find(({ roleId }) => roleId.equals(gd.player.uid)) ?? null;
    }

    /** Those that run now. */
    getActCfgs(): Row<'activitys'>[] {
        return runningActivities(activitiesBy('showType', SHOWN_AS)).filter(row =>
            Logic.checkCondition(row.conditions),
        );
    }

    /** What a place is worth; those beyond all listed ones share a reward. */
    getShowReward(type: number, rank: number): Row<'jixianRankCfg'> | null {
        const ranking = this.jixianRankInfo[type];
        if (!ranking) return null;
        const rows = Object.values(cm.jixianRankCfg[type]?.[ranking.division] ?? {});
        const fits = (row: Row<'jixianRankCfg'>): boolean => {
            const [first, last] = band(row.rank);
            return row.show === 1 && row.stage === ranking.division && rank >= first && rank <= last;
        };
        // The last fitting row wins. With shown bands "1" and "2#3", rank 3 gets the second row;
        // rank 50 fits neither and falls back to the last row whose show is unset or 0, whatever
        // its own band says.
        return rows.filter(fits).pop() ?? rows.filter(({ show }) => !show).pop() ?? null;
    }

    /** Every listed place of a ranking, in order. */
    getAllListByType(type: number): jixianRankData[] {
        const ranking = this.jixianRankInfo[type];
        if (!ranking) return [];
        const { division } = ranking;
        const lists = listed();
        // Type 1 in division 2 is kept under "1_2". Callers receive the cached array itself, so
        // sorting or changing it would alter later answers too.
        const kept = lists[`${type}_${division}`];
        if (kept) return kept;
        const places = Object.values(cm.jixianRankCfg[type]?.[division] ?? {}).flatMap(({ id, rank, show, stage }) => {
            const [first, last] = band(rank);
            if (show !== 1 || stage !== division || last < first) return [];
            // One row becomes one entry per place, both ends included: "4#10" yields 10 - 4 + 1 =
            // 7 entries, ranks 4 to 10, which share the cfgId of that row.
            return Array.from({ length: last - first + 1 }, (_, at) => ({ rank: first + at, cfgId: id, type, stage }));
        });
        places.sort((a, b) => a.rank - b.rank);
        lists[`${type}_${division}`] = places;
        return places;
    }
}
