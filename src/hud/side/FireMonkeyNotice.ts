import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const FIRE_MONKEY_MAP = 121249;
const TOP = 100;

/** Counts down the turn of whoever owns the event's prizes now. Opened with the end of the turn in seconds. */
export class FireMonkeyNotice extends skinned(PopUpBase, 'FireMonkeyNoticeSkin') {
    override refr(): void {
        super.refr();
        this.bindSubject(gd.arpgInst);
        const end = Number(this.opd.data);
        const show = (left: number): void => {
            this.txt_time.text = Lang.get('本轮归属倒计时:{0}', DateUtil.getTimeStrHMS(left));
        };
        this.countDown(end, show, () => this.later(0, () => this.closeUI()));
    }

    override update(id: number): void {
        if (id === Notif.mapControllerStarted && gd.map.curMapId !== FIRE_MONKEY_MAP) this.closeUI();
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        Object.assign(this, { x: Math.floor((width - this.width) / 2), y: TOP });
    }
}
