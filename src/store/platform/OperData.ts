/*
 * Holds what the server last told about the operator's platform and answers from it which gifts
 * are taken or can be taken. The handlers of incoming records store their data first and notify
 * afterwards, so a listener that asks back reads the new state. Gift and sign-in records also make
 * gd.angler update. Until the first gift record is there, the questions about gifts are answered
 * with false. Two methods go the other way: one sends a delayed claim, the other reports the
 * membership.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { OperContract } from '#core/contracts/OperContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns, ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { canSignIn } from '#core/redDots/rules';
import { js_gameVars } from '#core/settings';
import { Vars } from '#core/Vars';
import { PlatformgiftModel } from '#net/messages/groups/PlatformgiftModel';
import { PlatformModel } from '#net/messages/groups/PlatformModel';
import { clock, type Timer } from '#platform/clock';
import { Player } from '#world/entities/Player';
import { Bonus } from './Bonus';

type Gift = { giftId: number; status: number };

/** The desktop program that some operators offer. */
const BOX_CLIENT = 2;
/**
 * How long a claim waits in sendLQDremuRewardMsg; a newer claim within this time replaces it.
 */
const PATIENCE = 1000;

/** What `param` of a gift is measured by; any other: the player's level. */
const MEASURED: Dict<'level' | 'level2' | 'loginDay'> = {
    1: 'level',
    16: 'level',
    22: 'level',
    23: 'level',
    24: 'level',
    25: 'level',
    19: 'level2',
    20: 'level2',
    21: 'level2',
    8: 'loginDay',
};

/** What the operator's platform gives its players. */
export class OperData extends DataBase implements OperContract {
    /** Gift group -> its gifts. */
    operRewardInfo: Dict<Gift[]> = {};
    operOnlineTime: Dict<number> = {};
    /** The platform's level of the player, what belongs to it, and the ordinary one. */
    operLv = 0;
    operVipExtra = 0;
    operNormalLv = 0;
    crazyState = 0;
    /** 1: every gift for coming back is taken. */
    giftZorpState = 0;
    loginDay = 0;
    wxShareState = 0;
    operBuffId = 0;
    /** Row -> how often the player shared, or whom it invited. */
    shareInfo: OperContract['shareInfo'] = {};
    blueInfo: In<139004> | null = null;
    gifts: In<139017> | null = null;
    signInfo: In<285002> | null = null;
    memberInfo: In<44022> | null = null;
    receiveInfo: In<44026> | null = null;
    /**
     * Set only while a claim is waiting to be sent.
     */
    private timer2: Timer | undefined;

    /**
     * Merges by group: a group named in the message gets a wholly new list, while groups that are
     * not named keep their old one. Null entries and null gifts are dropped here, so readers
     * needn't check for them.
     */
    getOperRewardInfo(groups: In<139001> | In<139010>): void {
        for (const entry of groups)
            if (entry) this.operRewardInfo[entry.group] = entry.gifts.filter((gift): gift is Gift => gift !== null);
        this.sendNotif(Notif.operatorRewardsChanged);
    }

    getOperLv(record: In<139004>): void {
        this.blueInfo = record;
        this.sendNotif(Notif.operatorLevelChanged, record);
    }

    /**
     * Merges by configId, so times that the message leaves out stay as they were.
     */
    getOperOnlineTime(times: In<139006>): void {
        for (const entry of times) if (entry) this.operOnlineTime[entry.configId] = entry.getTime;
        this.sendNotif(Notif.operatorOnlineTime, times);
    }

    getOperBuff(value: In<139008>): void {
        this.operBuffId = value;
        this.sendNotif(Notif.operatorBuffChanged);
    }

    getCrazyReward(value: In<139014>): void {
        this.crazyState = value;
        this.sendNotif(Notif.crazyRewardChanged);
    }

    /**
     * The days of logins are copied out of the record so that they can be read as 0 before any
     * record has come. Both fields must be set before the notification, because open pages redraw
     * from them.
     */
    setPlatformGift(record: In<139017>): void {
        this.gifts = record;
        this.loginDay = record.loginDay;
        this.sendNotif(Notif.platformGiftChanged);
        gd.angler.updateAnglerChange();
    }

    updateSignInfo(record: In<285002>): void {
        this.signInfo = record;
        this.sendNotif(Notif.signInChanged);
        gd.angler.updateAnglerChange();
    }

    updateMemberInfo(record: In<44022>): void {
        this.memberInfo = record;
        this.sendNotif(Notif.platformMemberChanged);
    }

    updateShareState(value: In<44023>): void {
        this.wxShareState = value;
        this.sendNotif(Notif.shareStateChanged);
    }

    updateReceiveInfo(record: In<44026>): void {
        this.receiveInfo = record;
        this.sendNotif(Notif.platformReceiveChanged);
    }

    /**
     * Rows missing from the message keep their former record; only those named are replaced.
     */
    updateWxShareInfo(records: In<44028>): void {
        for (const record of records) if (record) this.shareInfo[record.configId] = record;
        this.sendNotif(Notif.shareRecordsChanged);
    }

    /** Another player's badge has changed. */
    updateQuibPlatInfo({ lid, platVip }: In<44031>): void {
        // Entities are looked up by the id as text. Nothing happens if that player isn't present
        // or the entity is of another class.
        const player = emIns.getEntity(lid.toString());
        if (!(player instanceof Player)) return;
        // The message brings only the level, so the other three flags are carried over from the
        // old badge, or are false if there was none.
        const { luxury = false, yearPay = false, isMember = false } = player.playerObject.blueBean ?? {};
        const badge = { level: platVip, luxury, yearPay, isMember };
        // Stored with the player, so that the next message finds these flags again; the line below
        // shows the same badge if the player has an info display.
        player.playerObject.blueBean = badge;
        player._entityInfo?.setBlueZuan(badge);
    }

    /**
     * Gives undefined for a group that no message has named yet.
     */
    getRewardInfo(group: number): Gift[] | undefined {
        return this.operRewardInfo[group];
    }

    /**
     * Gives 0 outside the box client even when a status is stored, and also for an unknown group
     * or gift.
     */
    getRewardState(group: number, giftId: number): number {
        if (!this.checkIsHeZi()) return 0;
        return this.operRewardInfo[group]?.find(gift => gift.giftId === giftId)?.status ?? 0;
    }

    checkGiftReceived(rowId: number): boolean {
        return this.gifts?.gotGifts.includes(rowId) ?? false;
    }

    /** Whether a gift of the platform can be taken now. */
    checkOperIdStateHint(type: number, rowId: number): boolean {
        // A missing row, for instance of another platform, counts as a gift that can't be taken.
        const row = cm.platformbonus[Vars.platform]?.[type]?.[rowId];
        if (!this.gifts || !row || (row.boxReward && !this.checkIsHeZi())) return false;
        // Must stand before the test for taken gifts: for this type wdState alone decides, so a
        // row listed in gotGifts can still be ready.
        if (row.type === Bonus.box) return this.checkIsHeZi() && gd.player.wdState !== 1;
        if (this.checkGiftReceived(rowId)) return false;
        if (row.type === Bonus.signIn) return canSignIn();
        // Type 19 is measured by level2: with level2 at 2 and param 3 the answer is false. Type 3
        // isn't in the table, so a player of level 40 meets param 40.
        const measure = MEASURED[row.type];
        return (measure ? this.gifts[measure] : gd.player.level) >= row.param;
    }

    /** `kind`: 1 a gift, 2 a title. */
    checkReceived(id: number, kind: number): boolean {
        // An unknown kind finds no list and a record that hasn't come has none, and both end as
        // false.
        const lists: Dict<readonly number[] | undefined> = {
            1: this.receiveInfo?.configId,
            2: this.receiveInfo?.titles,
        };
        return lists[kind]?.includes(id) ?? false;
    }

    /** The tabs of the platform's welfare never call. */
    checkOperStateHint(_types: number[]): boolean {
        return false;
    }

    /** The gift groups that the player's channel shows in a window. */
    getGroup(openType: number): string {
        const row = gd.activity.getSuperDataByQuDao(Math.trunc(Number(Vars.qudao)));
        // 0 picks icon1, 1 picks icon2 and any other number icon3. A channel without a row gives
        // an empty text, which listKinds takes as no restriction.
        return (openType === 0 ? row?.icon1 : openType === 1 ? row?.icon2 : row?.icon3) ?? '';
    }

    getBtnLabel(group: number): string {
        // Searches the rows of all types in the channel; the first row with this group gives the
        // label, and without one it is empty.
        const types = Object.values(cm.platformbonus[Number(Vars.qudao)] ?? {});
        return types.flatMap(rows => Object.values(rows)).find(row => row.group === group)?.name ?? '';
    }

    /** Only the last of several quick claims is sent. */
    sendLQDremuRewardMsg(giftId: number): void {
        // An earlier claim is still waiting: it is dropped and the player is told to slow down.
        // The new claim is scheduled all the same, so after claims for gifts 1, 2 and 3 in quick
        // succession only 3 goes out.
        if (this.timer2) {
            clock.cancel(this.timer2);
            ncm.err(Lang.get('操作频繁！！！'));
        }
        this.timer2 = clock.after(PATIENCE, () => {
            // Cleared before sending; otherwise the next claim would be taken for a hurried one
            // even long afterwards.
            this.timer2 = undefined;
            PlatformgiftModel.ins().send11(giftId);
        });
    }

    /** Tells the game server what the page knows of the player's membership. */
    reportPlatformInfo(newRole = 0): void {
        const { pVipLv, pExt, gameId, loginType } = js_gameVars;
        const model = PlatformModel.ins();
        // The page may leave out values or give them as text. A number that can't be read goes out
        // as 0, a missing text as an empty one.
        model.send30(Number(pVipLv) || 0, String(pExt ?? ''), newRole, String(gameId ?? ''), Number(loginType) || 0);
    }

    checkIsHeZi(): boolean {
        return Vars.client === BOX_CLIENT;
    }
}
