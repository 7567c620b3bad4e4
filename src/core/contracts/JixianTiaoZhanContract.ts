/*
 * Stores one info record and a ranking record per key, and serves ranks, rewards and display lists
 * from them. Damage values come in as Long through two separate setters.
 */
import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { Row } from '#core/tables/Row';
import type { In, Long } from './messages';
import type { jixianRankData } from './types';

/** What other code asks of `gd.jixiantiaozhanData`. */
export interface JixianTiaoZhanContract extends DataBase {
    jixianInfo: In<290002> | null;
    /**
     * setRankInfo is given no separate key, so the key must come from the record or from other
     * state.
     */
    jixianRankInfo: Dict<In<290008>>;
    /** What the player has dealt in the present fight. */
    fightDamage: Long | null;

    setFubtnHit(value: Long): void;
    setInfo(record: In<290002>): void;
    setRankInfo(record: In<290008>): void;
    setResultHit(value: Long): void;
    /**
     * NonNullable strips empty entries from the element type, so an implementation must filter
     * them out; null is still possible for the whole list.
     */
    getRanklistByType(type: number): NonNullable<In<290008>['beanList'][number]>[] | null;
    getOneRank(type: number, rank: number): NonNullable<In<290008>['beanList'][number]> | null;
    getMyRank(type: number): NonNullable<In<290008>['beanList'][number]> | null;
    getActCfgs(): Row<'activitys'>[];
    getShowReward(type: number, rank: number): Row<'jixianRankCfg'> | null;
    getAllListByType(type: number): jixianRankData[];
}
