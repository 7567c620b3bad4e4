import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { Notif, type NotifArgs } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Control } from '#kit/Control';
import { needs } from '#kit/skins/skinned';
import { hasView } from '#ui/hasView';
import { BottomBar } from './BottomBar';
import { askAboutGround, askById } from './questions';
import * as rules from './reminders';

/** Reminders of the touch screen alone -> the window that they lead to. */
const OWN = {
    paimai: UIType.PaimaiBackPop,
    baodi: UIType.UnionPop,
    haixuan: UIType.LianSaiPop,
    taotai: UIType.LianSaiPop,
} as const;
type OwnReminder = keyof typeof OWN;

const A_MINUTE = 60_000;
/** Alerts and tabs of the league's calls. */
const LEAGUE = { haixuan: [219, 6], taotai: [220, 2] } as const;

/** The touch screen's reminders and the red dots of five function buttons. */
export abstract class HomeUIDownBase extends needs<Record<OwnReminder, Control>>()(BottomBar) {
    /** A red dot that counts has been drawn since the last `updaRedHint`. */
    allHintFlag = false;
    /** Countdown until the guild's treasure ground closes. */
    private stopGround: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.onTaps([
            [this.paimai, () => uim.showOrHide(UIType.PaimaiBackPop)],
            [this.baodi, () => this.answer(this.baodi, askAboutGround)],
            [this.haixuan, () => this.answer(this.haixuan, () => askAboutLeague('haixuan'))],
            [this.taotai, () => this.answer(this.taotai, () => askAboutLeague('taotai'))],
        ]);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.baodi, gd.leaguebattleData);
        this.updaRedHint();
        this.updatePaimaiBtn();
        this.updateBaodiBtn();
        gd.leaguebattleData.callToMatches(true);
        this.every(A_MINUTE, () => gd.leaguebattleData.callToMatches());
    }

    override update(...args: NotifArgs): void {
        super.update(...args);
        const [id, data] = args;
        if (id === Notif.auctionRefundChanged) this.redraw(this.updatePaimaiBtn);
        else if (id === Notif.treasureGroundChanged) this.redraw(this.updateBaodiBtn);
        else if (id === Notif.auditionCall) this.updateHaixuanBtn(data);
        else if (id === Notif.knockoutCall) this.updateTaotaiBtn(data);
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

    updatePaimaiBtn(): void {
        this.remindOwn('paimai', gd.paimai.costBackData.length > 0);
    }

    /** Reminds of the guild's treasure ground until it closes, unless the player is in the guild's window. */
    updateBaodiBtn(): void {
        this.stopGround?.();
        const closes = rules.groundCloses();
        this.remindOwn('baodi', closes > DateUtil.serverNow() / 1000 && !uim.getUI(UIType.UnionPop));
        const hide = (): void => this.remindOwn('baodi', false);
        this.stopGround = this.baodi.visible ? this.countDown(closes, () => {}, hide) : null;
    }

    updateHaixuanBtn(data: number): void {
        this.remindOwn('haixuan', data === 1 && rules.isInAudition());
    }

    updateTaotaiBtn(data: number): void {
        this.remindOwn('taotai', data === 1 && rules.isInKnockout());
    }

    private remindOwn(name: OwnReminder, show: boolean): void {
        this.showRemind(this[name], show && hasView(OWN[name]));
    }
}

function askAboutLeague(call: keyof typeof LEAGUE): void {
    const [alert, tab] = LEAGUE[call];
    askById(alert, () => uim.showOrHide(UIType.LianSaiPop, new UIData(undefined, tab)));
}
