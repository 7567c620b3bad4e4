import { Capability } from '#core/Capability';
import type { In } from '#core/contracts/messages';
import type { RechargeContract } from '#core/contracts/RechargeContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { GameEvent, GameEventCenter } from '#core/GameEventCenter';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { Vars } from '#core/Vars';
import { writeSetting } from '#core/writeSetting';
import { log } from '#platform/log';
import { askRebate, type RebateReply } from './rebate';

type DayReward = NonNullable<In<39106>['infos'][number]>;
type Purchase = NonNullable<In<39011>[number]>;

/** State of a reward that can be taken. */
const READY = 1;
/** First-charge reward that was taken. */
const TAKEN = 2;
/** Buttons of the main screen that lead to the first charge, on phones and on pages, and the one that goes with it. */
const [PHONE_BUTTON, PAGE_BUTTON, FIRST_BUTTON] = [109, 24, 17];
/** Setting that is on until the player has been offered the membership. */
const NOT_OFFERED = 3033;
const DRAWS = 3;

const present = <T>(list: readonly (T | null)[]): T[] => list.flatMap(entry => entry ?? []);
const byId = <T extends { cfgId: number }>(list: readonly (T | null)[]): Dict<T> =>
    Object.fromEntries(present(list).map(entry => [entry.cfgId, entry]));

/** What the player has paid, and what that brings. */
export class RechargeData extends DataBase implements RechargeContract {
    dayTotalRecharge = 0;
    dayTotalRechargeNew = 0;
    /** Cents, without vouchers. */
    dayTotalRecharge_real = 0;
    allChargeState = 0;
    allChargeState_real = 0;
    dayPayRewards: DayReward[] = [];
    private knowsDayGifts = false;
    dayPayRewardsNew: Dict<DayReward> = {};
    /** Row -> how many were bought in the time that its limit counts for. */
    PurchaseInfo: Dict<Purchase> = {};
    doubleRechargeInfo: In<39103> | null = null;
    /** Products that were bought, and the highest of them. */
    rechargeIds: number[] = [];
    maxRechargeId = 0;
    vipfuliInfo: Dict<NonNullable<In<39015>[number]>> = {};
    vipfuliHint = 0;
    personalTailorInfo: In<39017> | null = null;
    firstChargeState = 0;
    firstChargeBol = false;
    /** 1: all first-charge rewards were taken. */
    firstTotalGetBol = 1;
    /** Place -> state of its reward. */
    firstChargeRewards: number[] = [];
    hadSetFirstChargeTag = false;
    /** Whether vouchers may be offered in place of money. */
    isShowRechargeAlert = true;
    rechargeBackInfo: NonNullable<RebateReply['data']> | null = null;

    override sendLoginReq(): void {
        this.getRechargeBackStatus();
    }

    setRechargeIds(list: number[]): void {
        this.rechargeIds = list;
        this.maxRechargeId = Math.max(0, ...list);
        this.sendNotif(Notif.boughtProductsChanged);
    }

    /** `isOwn`: the gifts are rows of `dailypay`. Those of another table only stand in until these have been told. */
    setDayPayInfo({ dayTotalRecharge, infos }: In<39106>, isOwn = true): void {
        this.dayTotalRecharge = dayTotalRecharge;
        if (isOwn || !this.knowsDayGifts) this.dayPayRewards = present(infos);
        this.knowsDayGifts ||= isOwn;
        this.updateDayPayInfo();
    }

    updatavipfuliInfo(record: In<39015>): void {
        this.vipfuliInfo = byId(record);
        this.vipfuliHint = Number(present(record).some(({ state }) => state === READY));
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    updataPersonalTailorInfo(record: In<39017>): void {
        this.personalTailorInfo = record;
    }

    setFirstCharge(record: In<39019>): void {
        const entries = present(record);
        const hadAll = this.firstTotalGetBol === 1;
        const [first] = entries.filter(({ curPos }) => curPos === 1);
        this.firstChargeRewards = [];
        for (const { rewardType, curPos } of entries) this.firstChargeRewards[curPos] = rewardType;
        this.firstChargeState = first?.rewardType ?? 0;
        this.firstChargeBol = first !== undefined && first.rewardType <= TAKEN;
        const hasAll = entries.every(({ rewardType }) => rewardType === TAKEN);
        this.firstTotalGetBol = Number(hasAll);
        const events = GameEventCenter.Instance;
        if (this.firstChargeState && this.firstChargeBol)
            events.dispatcher(GameEvent.refreshActivityButton, Capability.mobileUI ? PHONE_BUTTON : PAGE_BUTTON);
        this.sendNotif(Notif.firstChargeChanged);
        if (hasAll) {
            this.showRechargeTips({ id: FIRST_BUTTON, type: 2 });
            events.dispatcher(GameEvent.removeActivityButton, FIRST_BUTTON);
        }
        if (hasAll && !hadAll && this.hadSetFirstChargeTag) {
            log.info('所有首充领取完');
            gd.activity.qiYuFirstRedhint = true;
            this.sendNotif(Notif.allFirstChargesClaimed);
        }
        this.hadSetFirstChargeTag = true;
    }

    /** A reward of the day was taken. */
    updateDayPayInfo(): void {
        this.sendNotif(Notif.dailyRechargeChanged);
    }

    updataPurchaseInfo(record: In<39011>): void {
        this.PurchaseInfo = byId(record);
        this.sendNotif(Notif.purchasesChanged, record);
        gd.angler.sendNotif(Notif.redDotsChanged);
    }

    showRechargeTips(tip: unknown): void {
        this.sendNotif(Notif.rechargeTip, tip);
    }

    setDoubleRechargeInfo(record: In<39103>): void {
        this.doubleRechargeInfo = record;
        this.sendNotif(Notif.doubleRechargeChanged);
        gd.activity.sendNotif(Notif.finalRewardChanged);
    }

    /** The payment has arrived. */
    payCallBack(): void {
        uim.hide(UIType.QrCodePop);
    }

    setLeiChong(record: In<39108>): void {
        if (record.lifeRealTotalRecharge > this.allChargeState_real) this.payCallBack(); // its own word may be lost with the line
        this.allChargeState = record.lifeTotalRecharge;
        this.allChargeState_real = record.lifeRealTotalRecharge;
        this.dayTotalRechargeNew = record.dayTotalRecharge;
        this.dayTotalRecharge_real = record.dayRealTotalRecharge;
        this.dayPayRewardsNew = byId(record.infos);
        this.sendNotif(Notif.newDailyRechargeChanged, record);
    }

    checkNewLeiChongHint(): boolean {
        return Object.values(this.dayPayRewardsNew).some(({ state }) => state === READY);
    }

    /** Offers the membership, once, to whoever has paid enough for it. */
    checkShowSuperVip(): void {
        const row = gd.activity.getSuperDataByQuDao(Vars.$channel ?? 0);
        if (!row?.money || !row.number || !row.picture || !row.window) return;
        if (this.allChargeState < row.money / 100 || !gd.player.settingDic[NOT_OFFERED]?.state) return;
        uim.offer(UIType.FuliPopSuperMember);
        writeSetting(NOT_OFFERED, { state: false });
    }

    getRechargeBackStatus(): void {
        askRebate('game_server_status.php', reply => this.onBackfunc(reply));
    }

    onBackfunc({ code, data }: RebateReply): void {
        if (Number(code) === 1) this.rechargeBackInfo = data ?? null;
        this.sendNotif(Notif.rechargeRebateChanged);
    }

    getRechargeBackHint(): boolean {
        const info = this.rechargeBackInfo;
        return info?.status === 0 && info.pay_amount > 0 && info.draw_count < DRAWS && info.pay_receive === 0;
    }
}
