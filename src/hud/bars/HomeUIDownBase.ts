import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { Control } from '#kit/Control';
import type { Group } from '#kit/Group';
import type { Image } from '#kit/Image';
import { MovieClip } from '#kit/MovieClip';
import { needs } from '#kit/skins/skinned';
import type { ControlEvent } from '#kit/touch';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { ShobakModel } from '#net/messages/groups/ShobakModel';
import { removeTweens } from '#platform/tween';
import { UIBase } from '#ui/UIBase';
import { wa } from '../widgets/digging';
import { hasView } from '../widgets/hasView';
import { ShovelBtn } from '../widgets/ShovelBtn';
import { askAboutFriend, askAboutWelfare, askToBuy, askToJoin, openStore } from './questions';
import * as rules from './reminders';
import { REMINDERS, type Reminder } from './reminders';

interface Parts extends Record<Reminder | 'fenpei', Control> {
    /** Holds the reminders in their order. */
    remindGro: Group;
    email_icon: Image;
    grp_auto: Group;
    grp_autoPatrol: Group;
    grp_mubiao: Group;
    grp_btn11: Group;
    btn_auto: Button;
    btn_autoPatrol: Button;
    btn_mubiao: Button;
    btn_role: Button;
    btn_hecheng: Button;
    btn_union: Button;
    btn_friend: Button;
    btn_bag: Button;
    btn_wa: Button;
}

/** Reminders stand so far apart, the first one here. */
const [STEP, FIRST] = [56, 23];
/** Auto-fight modes, and the setting of the endless one. */
const [FIGHT, MANUAL, SUPER_FIGHT] = [1, 3, 1178];
const NO_AUTO_FIGHT = 11;
const TARGET_LIST = 43486;
const FRIEND_APPLICATIONS = 5;
const FIRST_GET = [1, 419] as const;

/**
 * The bottom bar's rules on any layout: the row of reminders, auto-fight and auto-patrol, the dig button, and the red dots of
 * five function buttons.
 */
export abstract class HomeUIDownBase extends needs<Parts>()(UIBase) {
    /** A red dot that counts has been drawn since the last `updaRedHint`. */
    allHintFlag = false;
    autoFightEff: MovieClip | null = null;
    autoPatrolEff: MovieClip | null = null;
    shovelBtn: ShovelBtn | null = null;
    /** Countdowns: of a team's invitation, of an imperial order, of the spoils that are shared out. */
    private t1: (() => void) | null = null;
    private timeid: (() => void) | null = null;
    private t3: (() => void) | null = null;
    /** What a tap on a control does. */
    private readonly taps = new Map<Control, () => void>();

    override myCreated(): void {
        super.myCreated();
        const open = (uiType: number, data?: () => UIData) => () => uim.showOrHide(uiType, data?.());
        this.onTaps([
            [this.btn_auto, () => this.toggleAuto()],
            [this.btn_autoPatrol, open(UIType.AutoPatrolPop)],
            [this.btn_mubiao, open(UIType.KillRoleAlert, () => new UIData({ point: this.btn_mubiao.toStage() }))],
            [this.btn_role, open(UIType.RolePop)],
            [this.btn_wa, () => this.wa()],
            [this.fcm, open(UIType.FcmPop)],
            [this.unionRedbag, open(UIType.UnionPop, () => new UIData(undefined, 2))],
            [this.invite, () => this.answerInvitation()],
            [this.deal, () => this.openTrade()],
            [this.apply, open(UIType.TeamApplyDialog)],
            [this.firstget, () => uim.show(UIType.ActivityPop, new UIData(undefined, ...FIRST_GET))],
            [this.email, () => uim.show(UIType.FriendPop, new UIData(undefined, 0))],
            [this.paimai, open(UIType.PaimaiBackPop)],
            [this.friend, () => this.answerFriend()],
            [this.maiyao, () => this.offerPotions()],
            [this.spboss, open(UIType.SpecialActivityAlert)],
            [this.alliance, open(UIType.UnionAllianceDialog)],
            [this.tianguan, () => this.answerWelfare()],
        ]);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.player, gd.inst, gd.activity, gd.angler, gd.skill, gd.group, gd.email, gd.trade);
        this.bindSubject(gd.arpgInst, gd.friend, gd.union, gd.asuram, gd.paimai, gd.setting, gd.huangbangling, gd.fcm);
        this.bindSubject(gd.inherit, gd.shenwei, gd.baodi, gd.leaguebattleData, gd.autopatrol, gd.chat);
        this.updaRedHint();
        this.updateFcm();
        this.updateEmailBtn();
        this.updateHuangBangLingBtn();
        this.updatePaimaiBtn();
        this.updateBaodiBtn();
        this.updateAllianceBtn();
        this.showTianguanRemind(gd.boss.gmTreasureFuli);
        if (gd.arpgInst.autoFightType === FIGHT) this.showAutoFightEff();
        if (gd.autopatrol.guajiState) this.showAutoPatrolEff();
        ShobakModel.ins().send19(); // answered by `siegeRewardsArrived`
    }

    override update(...[id, data]: NotifArgs): void {
        const draw = DRAWS[id];
        if (draw) for (const name of draw) this.redraw(this[name]);
        if (id === Notif.mailArrived) this.showEmailAlert();
        else if (id === Notif.teamInvitationsChanged) this.updateYaoqing(data);
        else if (id === Notif.tradeInvitation) this.updateDealInvat(data);
        else if (id === Notif.teamApplicationsHint) this.remind('apply', data);
        else if (id === Notif.friendRecordChanged) this.updateFriend(data.type);
        else if (id === Notif.autoModeChanged) data === FIGHT ? this.showAutoFightEff() : this.clearAutoFightEff();
        else if (id === Notif.patrolStateChanged) data === 1 ? this.showAutoPatrolEff() : this.clearAutoPatrolEff();
        else if (id === Notif.potionOffer) this.showBuyYaoRemind(data);
        else if (id === Notif.auditionCall) this.updateHaixuanBtn(data);
        else if (id === Notif.knockoutCall) this.updateTaotaiBtn(data);
        else if (id === Notif.digProgressClosed) this.stopDigging();
        else if (id === Notif.shovelButtonShown) this.showShovel(data);
    }

    /** Controls and what a tap on them does; the last word on a control counts. */
    protected onTaps(taps: readonly (readonly [Control, () => void])[]): void {
        for (const [control, act] of taps) {
            if (!this.taps.has(control)) this.addAutoEventListener(this.onClickBtn, control);
            this.taps.set(control, act);
        }
    }

    onClickBtn({ control }: ControlEvent): void {
        this.taps.get(control)?.();
    }

    /** Red dots of this bar sit on the upper right corner, and light the button that folds it. */
    override updateHint(control: Control, show: boolean, x = 53, y = -25, _name = 'h_hint', counts = true): void {
        super.updateHint(control, show, x, y);
        if (counts) this.allHintFlag ||= show;
    }

    override updaRedHint(): void {
        const { angler } = gd;
        const hint = (uiType: number, button: Control, show: () => boolean): void => {
            if (Logic.checkOpenLevel(uiType)) this.updateHint(button, show());
        };
        this.allHintFlag = false;
        hint(UIType.HechengPop, this.btn_hecheng, () => angler.checkCompoundAngler());
        hint(
            UIType.UnionPop,
            this.btn_union,
            () =>
                angler.unionDonateHint ||
                angler.diShaTaskHint ||
                angler.xingGuanTaskHint ||
                angler.union_redpackage === 1 ||
                angler.yaoqianshuHint,
        );
        hint(
            UIType.FriendPop,
            this.btn_friend,
            () => angler.email_read === 1 || angler.baodian_read === 1 || angler.guajiaHint,
        );
        if (Logic.checkOpenLevel(UIType.BagPop))
            this.updateHint(this.btn_bag, angler.bag_hasItemCanBeUse === 1, 46, -30, undefined, false);
    }

    /** Shows a reminder or takes it away; what leads to a window that does not exist yet is not shown. */
    remind(name: Reminder, show: boolean): void {
        const uiType = REMINDERS[name];
        this.showRemind(this[name], show && (!uiType || hasView(uiType)));
    }

    showRemind(control: Control, show: boolean): void {
        control.visible = show;
        this.updateRemindPos();
        this.setRemindHuXi(control);
    }

    /** Closes the gaps in the row. */
    updateRemindPos(): void {
        this.remindGro.children
            .filter(({ visible }) => visible)
            .forEach((reminder, index) => {
                reminder.x = STEP * index + FIRST;
            });
    }

    updateEmailBtn(): void {
        this.email_icon.source = rules.mailPicture();
        this.remind('email', rules.hasNews());
    }

    /** The mail box is nearly or quite full. */
    showEmailAlert(): void {
        const select = rules.mailBoxAlarm();
        if (select) uim.show(UIType.EmailAlert, new UIData({ select }));
    }

    updateHuangBangLingBtn(): void {
        this.clearTime();
        this.remind('huangbang', rules.hasOrder());
        if (this.huangbang.visible) this.updateTime(gd.huangbangling.data?.time ?? 0);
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

    updatePaimaiBtn(): void {
        this.remind('paimai', gd.paimai.costBackData.length > 0);
    }

    updateBaodiBtn(): void {
        if (gd.baodi.data) this.remind('baodi', rules.isGroundOpen(uim.getUI(UIType.UnionPop) !== undefined));
    }

    updateHaixuanBtn(data: number): void {
        this.remind('haixuan', data === 1 && rules.isInAudition());
    }

    updateTaotaiBtn(data: number): void {
        this.remind('taotai', data === 1 && rules.isInKnockout());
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
        this.t3?.();
        this.fenpei.visible = rules.isSharing() && hasView(UIType.ActivitySBKFPAlert2);
        const hide = (): void => {
            this.fenpei.visible = false;
        };
        const deadTime = (gd.union.sbkFPInfo?.deadTime.toNumber() ?? 0) / 1000;
        this.t3 = this.fenpei.visible ? this.countDown(deadTime, () => {}, hide) : null;
    }

    /** A team's invitation stands for so many seconds. */
    updateYaoqing(seconds: number): void {
        this.t1?.();
        this.t1 = null;
        this.remind('invite', seconds > 0);
        if (seconds <= 0) return;
        const end = DateUtil.serverNow() / 1000 + seconds;
        this.t1 = this.countDown(
            end,
            () => {},
            () => this.remind('invite', false),
        );
    }

    /** So does the offer of a trade. */
    updateDealInvat(seconds: number): void {
        this.remind('deal', true);
        if (seconds > 0) this.later(seconds * 1000, () => this.remind('deal', false));
    }

    /** Finds the places of the buttons that not everybody has. */
    checkGrpAutoPatrol(): void {
        const hasPatrol = Logic.checkOpenLevel(UIType.AutoPatrolPop) && hasView(UIType.AutoPatrolPop);
        const hasList = Logic.checkCondition(globalText(TARGET_LIST)) && hasView(UIType.KillRoleAlert);
        this.grp_autoPatrol.visible = hasPatrol;
        this.grp_mubiao.visible = hasList;
        this.grp_mubiao.x = hasPatrol ? -246 : -182;
        this.grp_btn11.x = (hasPatrol ? -307 : -243) - (hasList ? 64 : 0);
    }

    showAutoFightEff(): void {
        this.autoFightEff ??= addGlow(this.grp_auto);
    }

    clearAutoFightEff(): void {
        this.autoFightEff?.dispose();
        this.autoFightEff = null;
    }

    showAutoPatrolEff(): void {
        this.autoPatrolEff ??= addGlow(this.grp_autoPatrol);
    }

    clearAutoPatrolEff(): void {
        this.autoPatrolEff?.dispose();
        this.autoPatrolEff = null;
    }

    updateDigCd(): void {
        const left = Math.floor((gd.arpgInst.digCd - DateUtil.serverNow()) / 1000);
        if (left > 0) this.shovelBtn?.setCD(left);
        else this.shovelBtn?.setState('ready');
    }

    clearShovelCd(): void {
        this.shovelBtn?.setState('ready');
    }

    removeShovelBtn(): void {
        this.shovelBtn?.dispose();
        this.shovelBtn = null;
        this.btn_wa.visible = false;
    }

    wa(): void {
        wa(this.shovelBtn);
    }

    override closed(): void {
        super.closed();
        for (const reminder of this.remindGro.children) removeTweens(reminder);
        this.clearAutoFightEff();
        this.clearAutoPatrolEff();
        this.removeShovelBtn();
        this.t1 = this.timeid = this.t3 = null;
    }

    private toggleAuto(): void {
        const { arpgInst, player } = gd;
        if (cm.map[gd.map.curMapId]?.cls === NO_AUTO_FIGHT) return ncm.err(Lang.get('当前场景不能操作'));
        if (arpgInst.diging) return ncm.err(Lang.get('挖宝中!'));
        arpgInst.setAutoFight(arpgInst.autoFightType === FIGHT ? MANUAL : FIGHT);
        const endless = player.getSettingValue(SUPER_FIGHT);
        if (arpgInst.autoFightType !== MANUAL || !endless) return;
        if (endless.state) RoleModel.ins().send23(SUPER_FIGHT, 0, 0, endless.value, endless.value2);
        if (uim.getUI(UIType.SuperGuajiPop)) uim.hide(UIType.SuperGuajiPop);
    }

    private answerInvitation(): void {
        this.t1?.();
        this.remind('invite', false);
        const invitation = gd.group.invitations.shift();
        if (invitation) askToJoin(invitation);
    }

    private openTrade(): void {
        uim.showOrHide(UIType.TradeInviteDialog);
        this.remind('deal', false);
    }

    private updateFriend(type: number): void {
        if (type !== FRIEND_APPLICATIONS) return;
        const waits = gd.friend.applyList.length > 0;
        this.remind('friend', waits);
        if (!waits) uim.hide(UIType.FriendApplyDialog);
    }

    private answerFriend(): void {
        const [first] = gd.friend.applyList;
        if (first) askAboutFriend(first);
    }

    private offerPotions(): void {
        askToBuy(answer => this.onBuyCallback(answer));
        this.showBuyYaoRemind(0);
    }

    onBuyCallback(answer: number): void {
        if (answer === late.AlertDialog.AGREE) openStore();
    }

    private answerWelfare(): void {
        this.showTianguanRemind(0);
        askAboutWelfare(gd.boss.gmTreasureFuli);
    }

    private showShovel(show: boolean): void {
        if (!show) {
            this.removeShovelBtn();
            gd.arpgInst.sendNotif(Notif.progressStopped);
        } else if (!this.shovelBtn) {
            this.shovelBtn = this.btn_wa.addChild(new ShovelBtn());
            this.btn_wa.visible = true;
            this.updateDigCd();
        }
    }

    private stopDigging(): void {
        if (!gd.arpgInst.diging) return;
        this.updateDigCd();
        gd.arpgInst.diging = false;
    }
}

/** News -> what it draws anew. */
const DOTS = ['updaRedHint', 'checkGrpAutoPatrol'] as const;
const DRAWS: Record<number, readonly Draw[]> = {
    [Notif.mailArrived]: ['updateEmailBtn'],
    [Notif.mailChanged]: ['updateEmailBtn'],
    [Notif.mailRemoved]: ['updateEmailBtn'],
    [Notif.playTimeLimitChanged]: ['updateFcm'],
    [Notif.skyCoffinWelfareChanged]: ['updateTianguan'],
    [Notif.divineMightChanged]: DOTS,
    [Notif.lineageChanged]: DOTS,
    [Notif.redDotsChanged]: DOTS,
    [Notif.taskListChanged]: DOTS,
    [Notif.equipFirstGetHint]: ['updateFirstGet'],
    [Notif.digCooldownChanged]: ['updateDigCd'],
    [Notif.auctionRefundChanged]: ['updatePaimaiBtn'],
    [Notif.specialBossChanged]: ['showSpecialActivity'],
    [Notif.allianceRequestsChanged]: ['updateAllianceBtn'],
    [Notif.treasureGroundChanged]: ['updateBaodiBtn'],
    [Notif.guildRedPacketsArrived]: ['updateRedBtn'],
    [Notif.imperialOrderChanged]: ['updateHuangBangLingBtn'],
    [Notif.siegeRewardsArrived]: ['updateFenpeiBtn'],
    [Notif.assistCallsChanged]: ['updateXiezhuBtn'],
    [Notif.privateChatWaiting]: ['updateSiliaoBtn'],
};
type Draw = {
    [Name in keyof HomeUIDownBase]-?: HomeUIDownBase[Name] extends () => void ? Name : never;
}[keyof HomeUIDownBase];

/** The ring that turns around a button while its mode is on. */
function addGlow(group: Group): MovieClip {
    const glow = Object.assign(new MovieClip('resource/assets/eff/autoFightEff'), { x: -11, y: -12 });
    glow.blendMode = 'add';
    glow.play();
    return group.addChild(glow);
}
