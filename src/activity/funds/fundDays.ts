import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { log } from '#platform/log';
import { goalsOf } from '../model/ActivityGoals';

/** A day of a fund, and the goal that pays it. */
export interface FundDay {
    actMsg: Row<'activitys'>;
    cfg: Row<'activitytouzi'>;
    goalCfg: Row<'activitygoals'>;
    /** It is not sold any more. */
    passTime: boolean;
    /** The player has bought the fund. */
    isTouZi: boolean;
}

/** News of the models of activities and recharges that change funds. */
export const FUND_NEWS: readonly number[] = [
    Notif.activityStatesChanged,
    Notif.goalChanged,
    Notif.boughtProductsChanged,
    Notif.fundBought,
];

/** The days of a fund by their number; `null`: a goal is missing. */
export function fundDays(actMsg: Row<'activitys'>, passTime: boolean): FundDay[] | null {
    const isTouZi = gd.activity.checkIsTouZi(actMsg.id);
    const days: FundDay[] = [];
    for (const [at, cfg] of (cm.activitytouzi[actMsg.id] ?? []).entries()) {
        const goalCfg = goalsOf(cfg.id)[at];
        if (!goalCfg) {
            log.error(`没有activity_goals ${cfg.id} ${at}`);
            return null;
        }
        days.push({ actMsg, cfg, goalCfg, passTime, isTouZi });
    }
    return days.sort((a, b) => a.cfg.day - b.cfg.day);
}

/** Whether a bought day is still locked (0), can be claimed (1) or was (2). */
export const dayState = ({ actMsg, cfg }: FundDay): number =>
    gd.activity.getTzNewRewardStateByIdx(actMsg.group, actMsg.id, cfg.day - 1);

/** Pays for a fund. */
export function buyFund(activityId: number): void {
    const product = gd.activity.getrechargeCfg(activityId);
    if (product) Logic.toPay(product.id);
}
