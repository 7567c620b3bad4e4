import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { constants } from '#core/constants';
import { GameEvent } from '#core/GameEventCenter';
import { GlobelUtil } from '#core/GlobelUtil';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { mum, uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Button } from '#kit/Button';
import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { UserModel } from '#net/messages/groups/UserModel';
import { input } from '#platform/input';
import { DragEventData } from '#ui/drag/DragEventData';
import { hasView } from '#ui/hasView';
import { PcKeyCode } from '#ui/keys/PcKeyCode';
import { normalTips } from '#ui/tips/hoverTips';
import { registry } from '#world/ai/registry';
import { ChatMaxCtrl } from '../chat/ChatMaxCtrl';
import { BagNotice } from './BagNotice';
import { BottomBar } from './BottomBar';
import { DOTS, FOLLOW_BAG, FOLLOW_REALM, FOLLOW_STONES } from './desktopDots';
import { EventReminder } from './EventReminder';
import { MouseQuickItems } from './MouseQuickItems';
import { askById } from './questions';
import { Vitals } from './Vitals';
import { tipOf, type WindowButtonName, windowButtons } from './windowButtons';

const EXP_WIDTH = 95;
/** Plays when the divine dragon begins to help the player. */
const DRAGON = 'resource/assets/gameui3/movieClip/shenlongEff';
/** Where the notice of a full bag stands, from the corner of the buttons. */
const NOTICE = [-270, -350] as const;
/** Small buttons: how many stand in a row, how far apart, the rows' distances from below, and room for the skill keys. */
const [IN_ROW, PITCH, ROWS, ASIDE] = [8, 48, [74, 122], 108] as const;
const [LEAVE, AUCTION] = [181, 175];
const AUCTION_TAB = [0, 1] as const;
/** Instances in which the player is not warned of low health, and the level from which he is. */
const [UNWARNED, WARNED_ABOVE] = [3, 100];

/** The bottom bar of the mouse's screen: health and mana, experience, items at hand, and the buttons of the windows. */
export class HomeUiDownCtrl extends skinned(BottomBar, 'HomeUiDownCtrlSkin') {
    /** False: the first page of buttons is shown. */
    sysbtn_switch = false;
    /** A red dot is lit on the first page of buttons, and on the second one. */
    allHint_0 = false;
    allHint_1 = false;
    readonly vitals = new Vitals(this, () => this.expGro, EXP_WIDTH, ['y_h_pl', 'y_h_mpl']);
    readonly quickItems = new MouseQuickItems(this);
    readonly bagNotice = new BagNotice(() => this.grp_btn2, ...NOTICE);
    readonly eventReminder = new EventReminder(this);
    protected override readonly mountPictures = ['btn_zuoqi_01', 'btn_zuoqi_02'] as const;
    private isInBattle = false;

    protected override get autoButton(): Button {
        return this.btn_set;
    }

    override myCreated(): void {
        super.myCreated();
        this.vitals.init();
        this.quickItems.initHandItems();
        Object.assign(this.vitals.bitl_exp, { prefix: 'home_down_json.y_h_bitl_' });
        this.grp_exp.addChild(this.vitals.bitl_exp);
        this.expGro.on('rollOver', ({ x, y }) => this.vitals.showExpTip(x, y));
        this.expGro.on('rollOut', () => this.vitals.closeTip());
        this.onTaps([
            ...windowButtons().map(([name, { uiType, tab }]) => {
                const data = (): UIData | undefined => (tab === undefined ? undefined : new UIData(undefined, tab));
                return [this[name], () => uim.showOrHide(uiType, data())] as const;
            }),
            [this.btn_switch, () => this.turnPage()],
            [this.btn_out, leave],
            [this.btn_chat, () => chat()?.changeHeight()],
            [this.deal0, () => this.showAuction()],
            [this.asuram, () => uim.showOrHide(UIType.AsuramApplyDialog)],
        ]);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.qianming, gd.mingge);
        this.vitals.refresh();
        this.showWindowButtons();
        this.addNormalTips();
        this.updaRedHint();
        this.updateBag();
        this.showUnionHint();
        this.checkGrpAutoPatrol();
        this.eventReminder.followBosses();
        this.hold(input.on('keyDown', key => this.onKey(key)));
        mum.resiger(this);
    }

    override update(...args: NotifArgs): void {
        super.update(...args);
        this.vitals.update(...args);
        const [id, data] = args;
        const draw = DRAWS[id];
        if (draw) this.redraw(this[draw]);
        if (id === Notif.bagChanged) this.redraw(data ? this.updateBag : this.updateBagGridNumber);
        else if (id === Notif.serverDayChanged) this.eventReminder.followBosses();
        else if (id === Notif.divineDragonEffect && gd.player.slBuff.shenlong)
            CommonUtils.showonceEffect(DRAGON, this, 0, 0);
        else if (id === Notif.wornFateStonesChanged) this.showDots(FOLLOW_STONES);
        else if (id === Notif.realmChanged || id === Notif.bossOwnershipChanged) this.showDots(FOLLOW_REALM);
        else if (id === Notif.swornGroupApplications)
            this.showRemind(this.asuram, data && gd.asuram.asuramApplyList.length > 0);
    }

    override centerEventHandler(id: number, data?: unknown): void {
        super.centerEventHandler(id, data);
        if (id === GameEvent.dragReleased && data instanceof DragEventData) this.quickItems.take(data);
    }

    override onResize(width: number, height: number): void {
        const aside = Math.floor((width - this.width) / 2);
        Object.assign(this, { x: aside, y: height - this.height });
        Object.assign(this.expGro, { left: -aside, right: -aside }); // from edge to edge of the screen
        this.grp_exp_bar.scaleX = (this.width + 2 * aside - 4) / EXP_WIDTH;
        GlobelUtil.pointsDic.bag = this.btn_bag.toStage(this.btn_bag.width / 2, this.btn_bag.height / 2);
        GlobelUtil.pointsDic.btn_role = this.btn_role.toStage();
        chat()?.onResize(width, height);
        mum.ressize();
    }

    override closed(): void {
        super.closed();
        this.vitals.close();
        this.bagNotice.clear();
        this.eventReminder.clearActivityOpenBtnRemind();
        mum.destory(this.uiType);
    }

    /** Names every button and the key that does the same. */
    addNormalTips(): void {
        for (const [name, button] of windowButtons()) {
            const key = button.link ? gd.player.getCustomShortCutkeyByUIType(button.link) : 0;
            normalTips(this[name], tipOf(button, PcKeyCode.getStrByCode(key)));
        }
        for (const [control, tip] of [
            [this.btn_out, '换角(ALT+X)'],
            [this.btn_set, '挂机(Z)'],
            [this.btn_mubiao, '附近目标'],
            [this.btn_autoPatrol, '在线巡航'],
            [this.btn_upgrade, '提升战力'],
            [this.email, '邮件'],
            [this.btn_switch, '更多'],
            [this.btn_chat, '展开聊天'],
        ] as const)
            normalTips(control, tip);
    }

    override updaRedHint(): void {
        this.allHint_0 = this.allHint_1 = false;
        this.showDots(Object.keys(DOTS) as WindowButtonName[]);
        this.stronger.check();
    }

    /** The dot of the switch tells of one on the page that is not seen. */
    updateSwitchHint(): void {
        const isOn = this.sysbtn_switch ? this.allHint_0 : this.allHint_1;
        this.updateHint(this.btn_switch, this.btn_switch.visible && isOn);
    }

    override updateEmailBtn(): void {
        if (Logic.checkOpenLevel(UIType.FriendPop)) super.updateEmailBtn();
    }

    /** The guild's auction has news. */
    showUnionHint(): void {
        this.showRemind(this.deal0, gd.paimai.paimaiUnionHit && hasView(UIType.PaimaiPop));
    }

    updateBagGridNumber(): void {
        gd.bag.recycleMarked(); // so that the last cells stay free
        this.bagNotice.updateBagGridNumber();
        this.showDots(['btn_bag']);
    }

    /** The bag holds something else. */
    updateBag(): void {
        this.updateBagGridNumber();
        this.quickItems.updateHandItems();
        this.updateZhaoJi();
        this.showDots(FOLLOW_BAG);
    }

    /** Warns a strong player once when his health is low. */
    checkPlayerHp(): void {
        const { delayhp = 0, maxHp = 1 } = registry.own?.fighterObject ?? {};
        const [low = 0, high = 0] = constants.HpTipsSet;
        const { arpgInst, map, player } = gd;
        if (cm.duplicate[arpgInst.cfgId]?.duplicateType === UNWARNED || !hasView(UIType.LowHpTips)) return;
        const ratio = delayhp / maxHp;
        const isWarned = cm.map[map.curMapId]?.alert === 1 && player.level > WARNED_ABOVE;
        if (ratio > 0 && ratio < low / 100 && arpgInst.hpRemindBol && isWarned) {
            arpgInst.hpRemindBol = false;
            uim.show(UIType.LowHpTips);
        } else if (ratio >= high / 100) uim.hide(UIType.LowHpTips);
    }

    /** Battles between servers need room. */
    pvpHideUI(): void {
        this.isInBattle = true;
        this.sysbtn_switch = false;
        this.showWindowButtons();
    }

    pvpShowUI(): void {
        this.isInBattle = false;
        this.showWindowButtons();
    }

    /** Shows the buttons whose windows are there and open to the player. */
    showWindowButtons(): void {
        for (const [name, { uiType }] of windowButtons())
            this[name].visible = hasView(uiType) && Logic.checkShowBtn(uiType);
        this.remindGro.visible = !this.isInBattle;
        this.stronger.isHidden = this.isInBattle;
        this.onSwitchSysBtn();
    }

    /** One page of buttons shows, and the switch where both have some. */
    onSwitchSysBtn(): void {
        const { sysbtn_gro, sysbtn_gro1, btn_switch, isInBattle } = this;
        const pages = [sysbtn_gro, sysbtn_gro1].map(({ children }) => children.some(({ visible }) => visible));
        btn_switch.visible = pages.every(Boolean) && !isInBattle;
        const isSecond = btn_switch.visible ? this.sysbtn_switch : !pages[0];
        sysbtn_gro.visible = !isSecond;
        sysbtn_gro1.visible = isSecond;
        this.placeAlways(isSecond ? sysbtn_gro1 : sysbtn_gro);
        this.updateSwitchHint();
    }

    private onKey(key: number): void {
        if (!registry.own) return;
        if (key === PcKeyCode.Z && !input.alt && !input.ctrl) this.toggleAuto();
        else if (key === PcKeyCode.X && input.alt) leave();
    }

    /** The buttons that no page hides stand beside the page while there is room, else above it. */
    private placeAlways(page: Group): void {
        const shown = (group: Group): number => group.children.filter(({ visible }) => visible).length;
        const beside = shown(page) + Number(this.btn_switch.visible);
        const fits = beside + shown(this.grp_always) <= IN_ROW;
        Object.assign(
            this.grp_always,
            fits ? { right: PITCH * beside, bottom: ROWS[0] } : { right: ASIDE, bottom: ROWS[1] },
        );
    }

    private turnPage(): void {
        this.sysbtn_switch = !this.sysbtn_switch;
        this.onSwitchSysBtn();
    }

    private showDots(names: readonly WindowButtonName[]): void {
        for (const name of names) {
            const dot = DOTS[name];
            if (!dot || (dot.gate && !Logic.checkOpenLevel(dot.gate))) continue;
            const isOn = dot.isOn();
            const [x, y, picture] = dot.look ?? [];
            this.updateHint(this[name], isOn, x, y, picture);
            if (dot.page === 0) this.allHint_0 ||= isOn;
            else if (dot.page === 1) this.allHint_1 ||= isOn;
        }
        this.updateSwitchHint();
    }

    private showAuction(): void {
        gd.paimai.paimaiUnionHit = false;
        this.showRemind(this.deal0, false);
        askById(AUCTION, () => void uim.show(UIType.PaimaiPop, new UIData(undefined, ...AUCTION_TAB)));
    }
}

function chat(): ChatMaxCtrl | null {
    const view = uim.getUI(UIType.ChatMaxCtrl);
    return view instanceof ChatMaxCtrl ? view : null;
}

/** Asks whether to go back to the choice of roles. */
const leave = (): void => askById(LEAVE, () => UserModel.ins().send7());

type Draw = {
    [Name in keyof HomeUiDownCtrl]-?: HomeUiDownCtrl[Name] extends () => void ? Name : never;
}[keyof HomeUiDownCtrl];

/** News -> what it draws anew. */
const DRAWS: Partial<Record<number, Draw>> = {
    [Notif.customKeysChanged]: 'addNormalTips',
    [Notif.signaturesChanged]: 'updaRedHint',
    [Notif.guildAuctionNotice]: 'showUnionHint',
    [Notif.levelChanged]: 'showWindowButtons',
    [Notif.rebirthChanged]: 'showWindowButtons',
    [Notif.ownHpChanged]: 'checkPlayerHp',
};
