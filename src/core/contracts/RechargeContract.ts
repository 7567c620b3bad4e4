import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { In } from './messages';

/** What other code asks of `gd.recharge`. */
export interface RechargeContract extends DataBase {
    /** Cents. */
    dayTotalRecharge: number;
    /** Cents. */
    dayTotalRechargeNew: number;
    /** Yuan. */
    allChargeState: number;
    /** Yuan. */
    allChargeState_real: number;
    maxRechargeId: number;
    vipfuliHint: number;
    firstTotalGetBol: number;
    dayPayRewards: { cfgId: number; sequence: number; state: number }[];
    dayPayRewardsNew: Dict<{ cfgId: number; sequence: number; state: number }>;
    PurchaseInfo: Dict<{ cfgId: number; state: number; count: number }>;
    doubleRechargeInfo: In<39103> | null;
    rechargeIds: number[];
    isShowRechargeAlert: boolean;
    rechargeBackInfo: { status: number; pay_amount: number; draw_count: number; pay_receive: number } | null;

    checkNewLeiChongHint(): boolean;
    checkShowSuperVip(): void;
    payCallBack(): void;
    setDayPayInfo(record: In<39106>, isOwn?: boolean): void;
    setDoubleRechargeInfo(record: In<39103>): void;
    setLeiChong(record: In<39108>): void;
    setRechargeIds(list: number[]): void;
    updataPersonalTailorInfo(record: In<39017>): void;
    updataPurchaseInfo(record: In<39011>): void;
    updatavipfuliInfo(record: In<39015>): void;
    getRechargeBackHint(): boolean;
    updateDayPayInfo(): void;
    getRechargeBackStatus(): void;
    setFirstCharge(record: In<39019>): void;
    /** No view shows notification 196. */
    showRechargeTips(tip: unknown): void;
}
