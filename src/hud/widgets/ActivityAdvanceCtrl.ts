import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { mStage } from '#core/mStage';
import { Notif, type NotifArgs } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ZhenyingluandouModel } from '#net/messages/groups/ZhenyingluandouModel';
import { PopUpBase } from '#ui/PopUpBase';

const [START, END] = [0, 1];
const CAMP_MELEE = 50;
/** Right of the joystick, and how far above the lower edge it begins: below the player's gains. */
const [ASIDE, ABOVE] = [262, 390];
/** Opens on one day of the server's first week only. */
const ONCE = 2;
const WEEK = 7;

/** Announces the next timed activity: when it begins or ends, and a way there. */
export class ActivityAdvanceCtrl extends skinned(PopUpBase, 'ActivityAdvanceSkin') {
    cfg: Row<'dailyActivityTime'> | null = null;
    /** Seconds until it starts, and until it ends. */
    opentime = 0;
    overtime = 0;
    private timekey1: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.go, this.btn_go);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
        this.cfg = (this.opd.data as Row<'dailyActivityTime'> | undefined) ?? this.cfg;
        this.showInfo();
        this.showPoint();
    }

    override update(...[id]: NotifArgs): void {
        if (id === Notif.activityPreviewMarker) this.redraw(this.showPoint);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        Object.assign(this, { x: mStage.safeLeft + ASIDE, y: height - ABOVE }); // the fight goes on in the middle
        if (this.inView) this.showPoint();
    }

    /** It is not offered again for the same activity. */
    override closeUI(): void {
        gd.union.closeActivityAvce = true;
        super.closeUI();
    }

    showInfo(): void {
        const { cfg } = this;
        if (!cfg) return;
        this.txt_name.text = cfg.name;
        this.img.source = cfg.icon ? ResUrl.url(cfg.icon, ResKind.dailyActivity) : '';
        this.opentime = DateUtil.getActivityForeshow(cfg, START);
        this.overtime = isItsOnlyDay(cfg) ? secondsUntil(cfg.overTime) : DateUtil.getActivityForeshow(cfg, END);
        this.timekey1?.();
        if (this.overtime < 0) return this.closeUI();
        const isAhead = this.opentime > 0;
        if (this.overtime === 0) return;
        this.timekey1 = this.countDown(
            DateUtil.serverNow() / 1000 + (isAhead ? this.opentime : this.overtime),
            left => this.showTime(isAhead ? '距离开始：{0}' : '距离结束：{0}', left),
            () => (isAhead ? this.showInfo() : this.closeUI()),
        );
    }

    /** The window calls for attention while the activity runs. */
    private showPoint(): void {
        this.updateHint(this.btn_go, this.opentime <= 0 && this.overtime > 0);
    }

    private showTime(text: string, left: number): void {
        this.txt_time.text = Lang.get(text, DateUtil.getTimeStrHMS(left));
    }

    private go(): void {
        const { cfg } = this;
        if (gd.honourbattle.isWzzbMap || gd.honourbattle.is5v5) return ncm.err(Lang.get('该场景无法跳转'));
        this.closeUI();
        if (!cfg) return;
        if (cfg.activityType !== CAMP_MELEE) Logic.checkLinkOpen2(cfg.link);
        else if (this.opentime > 0) ncm.err(Lang.get('活动未开启'));
        else ZhenyingluandouModel.ins().send1();
    }
}

const isItsOnlyDay = ({ activityType, serviceTime }: Row<'dailyActivityTime'>): boolean =>
    activityType === ONCE && gd.serv.openDay <= WEEK && Number(serviceTime) === gd.serv.openDay;

/** Seconds until so many minutes after the server's midnight. */
const secondsUntil = (minutes: number): number =>
    Math.floor((gd.serv.curZeroTime - DateUtil.serverNow()) / 1000) + minutes * 60;
