/*
 * Decides which reminder buttons are visible, keeps them packed in a row and runs an action when
 * one is tapped. On each refresh the bar binds itself to the game's data and draws most reminders
 * from it; later news reaches `update`, which redraws through the `DRAWS` table or handles the
 * news that brings a value with it. Nearly all of this ends in `showRemind`, which sets the
 * visibility and then lays out the row. Taps go through one listener to a map of actions, which a
 * subclass can extend or override. Three countdown handles are kept so that newer news can replace
 * an older deadline.
 */
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { late, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import { needs } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { ShobakModel } from '#net/messages/groups/ShobakModel';
import { removeTweens } from '#platform/tween';
import { hasView } from '#ui/hasView';
import { UIBase } from '#ui/UIBase';
import { findPartners } from '../chat/partners';
import { Channel } from '../model/channels';
import { askAboutFriend, askAboutWelfare, askToBuy, askToJoin, askToRenew, openStore } from './questions';
import * as rules from './reminders';
import { REMINDERS, type Reminder } from './reminders';

interface Parts extends Record<Reminder | 'fenpei' | 'huishouEnd' | 'shiquEnd', Control> {
    /** Holds the reminders in their order. */
    remindGro: Group;
    email_icon: Image;
}

/** Reminders stand so far apart, the first one here; more than fit move closer together. */
const [STEP, FIRST, FIT] = [56, 23, 10];
/**
 * The one type of friend record that concerns the reminder; `updateFriend` ignores the others.
 */
const FRIEND_APPLICATIONS = 5;
const FIRST_GET = [1, 419] as const;
const [RECYCLING_OVER, PICKUP_OVER] = [222, 223];
/** Channels in which an answer is awaited, the first one first. */
const TALKS = [Channel.private, Channel.guild];
/** First argument of a chat that opens with somebody to talk to, or on a channel. */
const [WITH, ON_CHANNEL] = [2, 3];

/** The row of small buttons that show while something waits for the player, and what a tap on them does. */
export abstract class ReminderBar extends needs<Parts>()(UIBase) {
    /** Countdowns: of the offer of a trade, of an imperial order, of the spoils that are shared out. */
    private t1: (() => void) | null = null;
    /**
     * Belongs to the imperial order; set by `updateTime` and cancelled by `clearTime`.
     */
    private timeid: (() => void) | null = null;
    private t3: (() => void) | null = null;
    /** What a tap on a control does. */
    private readonly taps = new Map<Control, () => void>();

    override myCreated(): void {
        super.myCreated();
        // The data is built at the moment of the tap, not here, so each opening gets its own
        // `UIData`.
        const open = (uiType: number, data?: () => UIData) => () => uim.showOrHide(uiType, data?.());
        this.onTaps([
            [this.fcm, open(UIType.FcmPop)],
            [this.unionRedbag, open(UIType.UnionPop, () => new UIData(undefined, 2))],
            [this.invite, () => this.answerInvitation()],
            [this.deal, () => this.openTrade()],
            [this.apply, open(UIType.TeamApplyDialog)],
            [this.firstget, () => uim.show(UIType.ActivityPop, new UIData(undefined, ...FIRST_GET))],
            [this.email, () => uim.show(UIType.FriendPop, new UIData(undefined, 0))],
            [this.friend, () => this.answerFriend()],
            [this.maiyao, () => this.offerPotions()],
            [this.spboss, open(UIType.SpecialActivityAlert)],
            [this.alliance, open(UIType.UnionAllianceDialog)],
            [this.tianguan, () => this.answerWelfare()],
            [this.huangbang, () => gd.huangbangling.checkData() && uim.showOrHide(UIType.HuangBangPop)],
            [this.fenpei, open(UIType.ActivitySBKFPAlert2)],
            [this.xiezhu, () => uim.show(UIType.XiezhuDialog)],
            [this.siliao, () => this.talk()],
            [this.huishouEnd, () => this.answer(this.huishouEnd, () => askToRenew(RECYCLING_OVER))],
            [this.shiquEnd, () => this.answer(this.shiquEnd, () => askToRenew(PICKUP_OVER))],
        ]);
    }

    override refr(): void {
        super.refr();
        // The subjects are bound before anything is drawn, so their news reaches `update` from
        // here on.
        this.bindSubject(gd.player, gd.activity, gd.angler, gd.group, gd.email, gd.trade, gd.friend, gd.union);
        this.bindSubject(gd.paimai, gd.setting, gd.huangbangling, gd.fcm, gd.chat, gd.boss, gd.bag, gd.privilege);
        this.updateFcm();
        this.updateEmailBtn();
        this.updateHuangBangLingBtn();
        this.updateAllianceBtn();
        this.updateRedBtn();
        this.updateTianguan();
        this.showSpecialActivity();
        this.updateXiezhuBtn();
        this.updateSiliaoBtn();
        // Passes the type that `updateFriend` lets through, as if such news had just come.
        this.updateFriend(FRIEND_APPLICATIONS);
        this.updateYaoqing(gd.group.invitations.length);
        this.remind('apply', gd.group.applyInfor !== null);
        ShobakModel.ins().send19(); // answered by `siegeRewardsArrived`
    }

    /**
     * News may do both: an arrived mail redraws the button by the table and then also checks
     * whether the mail box is filling up. News that carries an argument, such as the number of
     * invitations, can't use the table, because its methods are called without one.
     */
    override update(...[id, data]: NotifArgs): void {
        const draw = DRAWS[id];
        if (draw) this.redraw(this[draw]);
        if (id === Notif.mailArrived) this.showEmailAlert();
        else if (id === Notif.teamInvitationsChanged) this.updateYaoqing(data);
        else if (id === Notif.tradeInvitation) this.updateDealInvat(data);
        else if (id === Notif.teamApplicationsHint) this.remind('apply', data);
        else if (id === Notif.friendRecordChanged) this.updateFriend(data.type);
        else if (id === Notif.potionOffer) this.showBuyYaoRemind(data);
        else if (id === Notif.recycleTrialEnded) this.showRemind(this.huishouEnd, hasView(UIType.MengZhuLingPop));
        else if (id === Notif.pickupTrialEnded) this.showRemind(this.shiquEnd, hasView(UIType.MengZhuLingPop));
    }

    /** Controls and what a tap on them does; the last word on a control counts. */
    protected onTaps(taps: readonly (readonly [Control, () => void])[]): void {
        for (const [control, act] of taps) {
            // A control gets its listener just once. When a subclass names it again, only the
            // action in the map is replaced, so one tap never runs two actions.
            if (!this.taps.has(control)) this.addAutoEventListener(this.onClickBtn, control);
            this.taps.set(control, act);
        }
    }

    onClickBtn({ control }: ControlEvent): void {
        this.taps.get(control)?.();
    }

    /** Shows a reminder or takes it away; what leads to a window that does not exist yet is not shown. */
    remind(name: Reminder, show: boolean): void {
        // A reminder without a window type in `REMINDERS` depends on `show` alone.
        const uiType = REMINDERS[name];
        this.showRemind(this[name], show && (!uiType || hasView(uiType)));
    }

    showRemind(control: Control, show: boolean): void {
        // The visibility has to be set first, because the layout counts only the visible children.
        control.visible = show;
        this.updateRemindPos();
        this.setRemindHuXi(control);
    }

    /** Closes the gaps in the row. */
    updateRemindPos(): void {
        const shown = this.remindGro.children.filter(({ visible }) => visible);
        // Up to ten reminders keep the full step of 56. With 13 the step is 56 * 9 / 12 = 42, so
        // the last one stands at 23 + 42 * 12 = 527, just where the tenth stands at full step. A
        // single reminder divides by zero, which gives Infinity, and the minimum turns that into
        // 1.
        const step = STEP * Math.min(1, (FIT - 1) / (shown.length - 1));
        shown.forEach((reminder, index) => {
            reminder.x = step * index + FIRST;
        });
    }

    updateEmailBtn(): void {
        this.email_icon.source = rules.mailPicture();
        this.remind('email', rules.hasNews());
    }

    /** The mail box is nearly or quite full. */
    showEmailAlert(): void {
        const select = rules.mailBoxAlarm();
        if (select) uim.offer(UIType.EmailAlert, new UIData({ select }));
    }

    updateHuangBangLingBtn(): void {
        // The old countdown goes first, since the order may have changed or ended; otherwise two
        // could run at once.
        this.clearTime();
        this.remind('huangbang', rules.hasOrder());
        const { time = 0 } = gd.huangbangling.data ?? {};
        // Reads the visibility after `remind`, so no countdown starts for an order whose window
        // doesn't exist.
        if (this.huangbang.visible && time) this.updateTime(time); // an order may have no end
    }

    updateTime(endTime: number): void {
        this.timeid = this.countDown(
            endTime,
            () => {},
            () => this.updateHuangBangLingBtn(),
        );
    }

    clearTime(): void {
        this.timeid?.();
        this.timeid = null;
    }

    updateXiezhuBtn(): void {
        this.remind('xiezhu', Object.keys(gd.chat.xiezhuInfo).length > 0);
    }

    updateSiliaoBtn(): void {
        this.remind('siliao', Object.keys(gd.chat.siliaoDic).length > 0);
    }

    updateFcm(): void {
        this.remind('fcm', gd.fcm.fcmOpen && !gd.fcm.statue);
    }

    updateAllianceBtn(): void {
        this.remind('alliance', gd.union.unionAffairApply.length > 0);
    }

    showSpecialActivity(): void {
        this.remind('spboss', gd.activity.specialActivityBossAlive);
    }

    showTianguanRemind(instanceId: number): void {
        // An id of 0 means that there is nothing to fetch, and hides the button.
        this.remind('tianguan', instanceId > 0);
    }

    updateTianguan(): void {
        this.showTianguanRemind(gd.boss.gmTreasureFuli);
    }

    updateRedBtn(): void {
        this.remind('unionRedbag', rules.hasRedPacket());
    }

    updateFirstGet(): void {
        this.remind('firstget', !gd.bag.equipFirstGetTips && gd.angler.activitySingleArmHint === 1);
    }

    showBuyYaoRemind(data: number): void {
        this.remind('maiyao', data === 1);
    }

    /** Spoils of the siege are shared out until their time is over. */
    updateFenpeiBtn(): void {
        // A countdown to an earlier deadline would otherwise hide the button too soon.
        this.t3?.();
        const show = (isOn: boolean): void => {
            // Sets the control directly rather than by `showRemind`, so the row has to be laid out
            // here as well.
            this.fenpei.visible = isOn;
            this.updateRemindPos();
        };
        const hide = (): void => show(false);
        show(rules.isSharing() && hasView(UIType.ActivitySBKFPAlert2));
        // The deadline comes as a Long in milliseconds and is needed in seconds. Without any
        // information about the spoils it counts as 0.
        const deadTime = (gd.union.sbkFPInfo?.deadTime.toNumber() ?? 0) / 1000;
        this.t3 = this.fenpei.visible ? this.countDown(deadTime, () => {}, hide) : null;
    }

    /** So many teams have invited the player. */
    updateYaoqing(waiting: number): void {
        this.remind('invite', waiting > 0);
    }

    /** The offer of a trade stands for so many seconds; a newer one takes its place. */
    updateDealInvat(seconds: number): void {
        // Without this, the timer of an older offer would take away the button of the newer one.
        // If 30 seconds are followed 20 seconds later by another 30, the button stays for 50 in
        // all.
        this.t1?.();
        this.remind('deal', seconds > 0);
        this.t1 = this.later(seconds * 1000, () => this.remind('deal', false));
    }

    /** Offers nothing that the player has bought meanwhile. */
    updatePrivileges(): void {
        const { zidonghuishou, pickup } = gd.privilege;
        // Only hides: a privilege that is absent doesn't bring the reminder back, as that is up to
        // the news of the ended trial.
        if (zidonghuishou) this.showRemind(this.huishouEnd, false);
        if (pickup) this.showRemind(this.shiquEnd, false);
    }

    onBuyCallback(answer: number): void {
        // Any answer but agreement leaves the store closed.
        if (late.AlertDialog.isAgreed(answer)) openStore();
    }

    override closed(): void {
        super.closed();
        // The tweens are removed from hidden reminders too, since all children of the row are gone
        // through.
        for (const reminder of this.remindGro.children) removeTweens(reminder);
        // With the handles forgotten, the next opening has no old countdown to cancel.
        this.t1 = this.timeid = this.t3 = null;
    }

    /** The reminder has been tapped: it goes, and asks its question. */
    protected answer(reminder: Control, ask: () => void): void {
        this.showRemind(reminder, false);
        ask();
    }

    private answerInvitation(): void {
        const { invitations } = gd.group;
        // Takes the oldest invitation off the shared list, so each tap answers one. With three
        // waiting, the first is asked about and the button stays for the other two. An empty list
        // yields undefined: the button goes and nothing is asked.
        const invitation = invitations.shift();
        this.updateYaoqing(invitations.length);
        if (invitation) askToJoin(invitation);
    }

    private openTrade(): void {
        uim.showOrHide(UIType.TradeInviteDialog);
        // The button goes as soon as the window has been toggled; its timer may still run, and
        // then just hides it again.
        this.remind('deal', false);
    }

    private updateFriend(type: number): void {
        if (type !== FRIEND_APPLICATIONS) return;
        const waits = gd.friend.applyList.length > 0;
        this.remind('friend', waits);
        // With no application left, an open dialog would have nobody to show.
        if (!waits) uim.hide(UIType.FriendApplyDialog);
    }

    private answerFriend(): void {
        // Looks at the first application without removing it, unlike the invitations. The button
        // stays until news about the friend records finds the list empty.
        const [first] = gd.friend.applyList;
        if (first) askAboutFriend(first);
    }

    private offerPotions(): void {
        askToBuy(answer => this.onBuyCallback(answer));
        // The button goes at once, whatever the answer will be.
        this.showBuyYaoRemind(0);
    }

    private answerWelfare(): void {
        // Hides only the button. The id stays in `gd.boss`, where the question reads it next, and
        // a later `updateTianguan` shows the button again while it is above 0.
        this.showTianguanRemind(0);
        askAboutWelfare(gd.boss.gmTreasureFuli);
    }

    /** Opens the channel in which somebody waits for an answer; in private the next words go to whoever spoke last. */
    private talk(): void {
        const { chat } = gd;
        // The order of `TALKS` decides: when both private and guild talks wait, private is opened
        // and guild stays for the next tap.
        const channel = TALKS.find(one => chat.siliaoDic[one] !== undefined);
        if (channel !== undefined) {
            chat.lastEnterChannel = channel;
            // Opening the channel counts as having seen it, so its entry goes before the check at
            // the end.
            delete chat.siliaoDic[channel];
        }
        const [speaker] = channel === Channel.private ? findPartners() : [];
        // A private talk without a known partner falls back to opening the channel itself.
        const start = speaker ? [WITH, speaker.uid, speaker.name] : [ON_CHANNEL, channel];
        const data = channel === undefined ? undefined : new UIData(undefined, ...start);
        uim.show(Capability.mobileUI ? UIType.H5ChatmaxCtrl : UIType.ChatMaxCtrl, data);
        // Nobody waits any more: this news comes back through `update` to `updateSiliaoBtn`, which
        // hides the button.
        if (!Object.keys(chat.siliaoDic).length) chat.sendNotif(Notif.privateChatWaiting);
    }
}

/** News -> what it draws anew. */
const DRAWS: Record<number, Draw> = {
    [Notif.mailArrived]: 'updateEmailBtn',
    [Notif.mailChanged]: 'updateEmailBtn',
    [Notif.mailRemoved]: 'updateEmailBtn',
    [Notif.playTimeLimitChanged]: 'updateFcm',
    [Notif.skyCoffinWelfareChanged]: 'updateTianguan',
    [Notif.equipFirstGetHint]: 'updateFirstGet',
    [Notif.specialBossChanged]: 'showSpecialActivity',
    [Notif.allianceRequestsChanged]: 'updateAllianceBtn',
    [Notif.guildRedPacketsArrived]: 'updateRedBtn',
    [Notif.imperialOrderChanged]: 'updateHuangBangLingBtn',
    [Notif.siegeRewardsArrived]: 'updateFenpeiBtn',
    [Notif.assistCallsChanged]: 'updateXiezhuBtn',
    [Notif.privateChatWaiting]: 'updateSiliaoBtn',
    [Notif.privilegesChanged]: 'updatePrivileges',
};
/**
 * The names of public methods that can be called without arguments. `updateFirstGet` fits;
 * `updateYaoqing` needs a number, so the compiler refuses it in the table.
 */
type Draw = {
    [Name in keyof ReminderBar]-?: ReminderBar[Name] extends () => void ? Name : never;
}[keyof ReminderBar];
