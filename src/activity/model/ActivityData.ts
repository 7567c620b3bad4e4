import { ActivityTimeUtil, runningActivities } from '#core/ActivityTimeUtil';
import { cm } from '#core/cm';
import type { ActivityContract } from '#core/contracts/ActivityContract';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalNumber } from '#core/globalValue';
import { groupBy } from '#core/groupBy';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { HuntModel } from '#net/messages/groups/HuntModel';
import { LingbaogiftbagModel } from '#net/messages/groups/LingbaogiftbagModel';
import { MonstercardModel } from '#net/messages/groups/MonstercardModel';
import { StoreModel } from '#net/messages/groups/StoreModel';
import { clock, type Timer } from '#platform/clock';
import { ActivityChanges } from './ActivityChanges';
import { goalsOf } from './ActivityGoals';

const WELFARE = 2;
const INGOT_HEAVEN = 19858;
const [WEEK_CARD, MONTH_CARD] = [200018, 200019];
const OFFERS = 109;
const DAILY_STORE = 55;
/** Activity whose goals are tens of thousands of an attribute. */
const POWER = { activity: 119, attribute: 50, unit: 10_000 };
const BOSS_STAYS = 38601;
const BOSS_BEAT = 10_000;
const MERGED_GROUP = 28;
const MERGED_BEAT = 60_000;
const Emperor = { away: 0, summoned: 1, killed: 2 } as const;

/** Show type -> the store that its activity sells from, by its `param`. */
const STORES: Readonly<Record<number, (param: string) => number | undefined>> = {
    1: param => cm.store[Number.parseInt(param, 10)]?.sellId,
    5: param => Number.parseInt(param, 10),
    508: param => cm.store[param]?.sellId,
    19903: param => Number.parseInt(param, 10),
    19904: param => Number.parseInt(param, 10),
};

/** All activities: what the server last said of them, and the questions that windows, buttons and red dots ask. */
export class ActivityData extends ActivityChanges implements ActivityContract {
    /** Running interval that looks after merged servers' group. */
    mergeRedEquipTime: Timer | null = null;
    private bossTimer: Timer | null = null;
    private emperor = 0;
    private holidayBoss = true;
    private packetBoss = true;

    /** Whether the page of the holiday bosses was not looked at yet. */
    get checkJiaRiBossH(): boolean {
        return this.holidayBoss;
    }

    set checkJiaRiBossH(value: boolean) {
        if (value === this.holidayBoss) return;
        this.holidayBoss = value;
        gd.angler.updateAnglerChange();
    }

    get checkHongBaoBossH(): boolean {
        return this.packetBoss;
    }

    set checkHongBaoBossH(value: boolean) {
        if (value === this.packetBoss) return;
        this.packetBoss = value;
        gd.angler.updateAnglerChange();
    }

    get specialActivityBossAlive(): boolean {
        return DateUtil.serverNow() / 1000 < this.specialActivityBossEndTime;
    }

    /** 0 not summoned, 1 summoned, 2 killed. */
    get renHuangBossState(): number {
        return this.emperor;
    }

    override sendLoginReq(): void {
        this.maxRound = Math.max(this.maxRound, ...Object.keys(cm.tongtianjijin).map(Number));
        const milestones = groupBy(Object.values(cm.treasuryCountCfg), row => row.actType);
        this.treasuryCountCfgDic = Object.fromEntries(
            Object.entries(milestones).map(([id, rows]) => [id, groupBy(rows, row => row.number)]),
        );
        const model = ActivityModel.ins();
        LingbaogiftbagModel.ins().send1();
        model.send3(WELFARE);
        model.send217();
        model.send221(INGOT_HEAVEN);
        model.send243(WEEK_CARD);
        model.send243(MONTH_CARD);
        StoreModel.ins().send2(OFFERS);
        model.send286();
        for (const { id, activityType, showType } of runningActivities()) {
            if (activityType === 221) model.send236(id);
            if (showType === 20037) model.send204(id);
            if (activityType !== 19992) continue;
            model.send211(id);
            HuntModel.ins().send33(id);
        }
    }

    /** Whenever the main screen is shown: asks for the goals of all groups and the counts of their stores. */
    checkReqActivityData(): void {
        StoreModel.ins().send2(DAILY_STORE);
        const open = runningActivities();
        for (const { showType, param } of open) {
            const store = STORES[showType]?.(String(param));
            if (store) StoreModel.ins().send2(store);
        }
        for (const group of new Set(open.map(row => row.group))) ActivityModel.ins().send3(group);
        MonstercardModel.ins().send1();
    }

    /** The player has grown: the server is asked whether that reaches a goal. */
    updateQieGeJiAlthletic(): void {
        const row = cm.activitys[POWER.activity];
        if (!row || !ActivityTimeUtil.checkActivityState(row)) return;
        const value = gd.player.attribute[POWER.attribute] ?? 0;
        const isReached = goalsOf(row.id).some(({ id, goal, type }) => {
            const bean = this.getActivityBean(id, goal, type);
            return bean?.rewardState === 0 && bean.leftCount > 0 && goal * POWER.unit <= value;
        });
        if (isReached) ActivityModel.ins().send3(row.group);
    }

    /** `value`: when the boss appeared, in seconds; 0: there is none. */
    updateSpecialBoss(value: number): void {
        this.specialActivityBossBornTime = value;
        this.specialActivityBossEndTime = value ? value + globalNumber(BOSS_STAYS) : 0;
        this.specialBossCountDown();
        this.sendNotif(Notif.specialBossChanged);
    }

    updateRenHuangBossAlive({ isAlive }: In<4235>): void {
        this.setRenHuangBossState(isAlive);
    }

    setRenHuangBossState(state: number): void {
        if (state === this.emperor) return;
        this.emperor = state;
        if (state === Emperor.summoned)
            this.sendNotif(Notif.emperorBossAnnounced, Lang.get('人皇BOSS已经出现 请少侠们做好准备'));
        else if (state === Emperor.killed) this.sendNotif(Notif.emperorBossGone);
        this.sendNotif(Notif.emperorBossStateChanged);
    }

    /** The dice of the god of wealth: shows the throw, or opens their window. */
    updateCMDResEnterDailyDuplicateMessage(record: In<206007>): void {
        const isOpen = Boolean(uim.getUI(UIType.QianghuashiCanshenye));
        this.caishenyeInfo = { ...record, isShowBtn: isOpen ? (this.caishenyeInfo?.isShowBtn ?? false) : true };
        if (!isOpen) uim.showOrHide(UIType.QianghuashiCanshenye);
        this.sendNotif(isOpen ? Notif.wealthDiceUpdated : Notif.wealthDiceOpened);
    }

    /** The god of wealth plays once a day. */
    beginDay(): void {
        this.caishenyeInfo = null;
        this.isChouCaishenye = false;
        this.sendNotif(Notif.wealthDiceUpdated);
    }

    /** Merged servers have activities by the hour: their dots are looked at each minute. */
    mergeRedEquipTip(): void {
        this.mergeRedEquipTime ??= clock.every(MERGED_BEAT, () => {
            if (this.checkActivityGroupOpen(MERGED_GROUP)) gd.angler.checkActivityAngler(true, MERGED_GROUP);
            else this.clearMergeRedEquipTime();
        });
    }

    clearMergeRedEquipTime(): void {
        clock.cancel(this.mergeRedEquipTime);
        this.mergeRedEquipTime = null;
    }

    /** Tells once more when the boss has gone. */
    private specialBossCountDown(): void {
        clock.cancel(this.bossTimer);
        this.bossTimer = null;
        const left = this.specialActivityBossEndTime * 1000 - DateUtil.serverNow();
        if (left > 0) this.bossTimer = clock.after(Math.min(BOSS_BEAT, left), () => this.specialBossCountDown());
        else this.sendNotif(Notif.specialBossChanged);
    }
}
