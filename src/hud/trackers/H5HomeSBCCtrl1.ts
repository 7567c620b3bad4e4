import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import type { Label } from '#kit/Label';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { YulanType } from '../rankings/previews';
import { cityHolder, showHolderTip } from './cityHolder';

/** The setting "x#y#flag ms#boss ms#link". */
const SIEGE = 42889;
const CITY = 121379;

/** Follows the siege of the divine city: who holds it, when its flag and its boss return, and the way there. */
export class H5HomeSBCCtrl1 extends skinned(UIBase, 'H5HomeSBCSKin1') {
    private stopFlag = (): void => {};
    private stopBoss = (): void => {};

    private get fields(): string[] {
        return globalText(SIEGE).split('#');
    }

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => {
            const [x = 0, y = 0] = this.fields.map(Number);
            gd.map.gotoStagePoint(x, y, CITY);
        }, this.txt_desc);
        this.addAutoEventListener(
            () => uim.showOrHide(UIType.YulanCommonDialog, new UIData(YulanType.shenbingcheng)),
            this.img_yulan,
        );
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.kuafusbk);
        this.showTimes();
        this.showHolder();
    }

    override update(id: number): void {
        if (id === Notif.crossSiegeMapPanel || id === Notif.crossSiegeDefence) this.redraw(this.showTimes);
        if (id === Notif.crossSiegeDefence) this.redraw(this.showHolder);
    }

    private showHolder(): void {
        this.txt_name.text = Lang.get('当前占领：{0}', cityHolder() || Lang.get('无'));
        showHolderTip(this.txt_tip);
    }

    private showTimes(): void {
        const info = gd.kuafusbk.kfSbkMapInfo;
        if (!info) return;
        const [, , flagPeriod = 0, bossPeriod = 0] = this.fields.map(Number);
        this.stopFlag();
        this.stopBoss();
        this.stopFlag = this.clock(info.flagTime.toNumber() + flagPeriod, this.txt_time1, '武帝城旗帜刷新倒计时', () =>
            this.showFlagGone(),
        );
        if (this.txt_time1.text.includes(':')) this.txt_desc.text = '';
        const bossEnd = info.bossTime.toNumber() + (info.boss > 0 ? bossPeriod : 0);
        this.stopBoss = this.clock(bossEnd, this.txt_time2, 'Boss刷新倒计时', () => {
            this.txt_time2.text = `${Lang.get('Boss刷新倒计时')}\n${Lang.get(info.boss > 0 ? '已刷新' : '已击杀全部Boss')}`;
        });
    }

    /** The flag has fallen: on to the palace, or to the flag that stands again. */
    private showFlagGone(): void {
        const isOpen = Boolean(gd.kuafusbk.kfSbkDefenceInfo?.openPalace);
        this.txt_time1.text = isOpen ? `${Lang.get('武帝城旗帜已摧毁')}\n${Lang.get('快去占领皇宫')}` : '';
        this.txt_desc.runs = Html.toEle(isOpen ? '' : (this.fields.slice(4).join('#') ?? ''));
    }

    private clock(end: number, label: Label, title: string, ended: () => void): () => void {
        return this.countDown(
            end / 1000,
            () => {
                const whole = Math.max(0, Math.floor((end - DateUtil.serverNow()) / 1000));
                label.text = `${Lang.get(title)}\n${DateUtil.getTimeStrHMS(whole)}`;
            },
            ended,
        );
    }
}
