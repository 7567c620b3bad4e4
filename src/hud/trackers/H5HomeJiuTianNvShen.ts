import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const LASTS = 60;
const RAISED = 200;

/** Counts the minute until the goddess of the nine heavens comes. */
export class H5HomeJiuTianNvShen extends skinned(PopUpBase, 'H5HomeJiuTianNvShenSkin') {
    private stopCount = (): void => {};

    override refr(): void {
        super.refr();
        this.bindSubject(gd.jiutian);
        this.count();
    }

    override update(id: number): void {
        if (id === Notif.goddessTime) this.count();
    }

    override onResize(width: number, height: number): void {
        Object.assign(this, { x: Math.round((width - this.width) / 2), y: Math.round(height / 2) - RAISED });
    }

    private count(): void {
        this.stopCount();
        this.stopCount = this.countDown(
            gd.jiutian.nvshenTime + LASTS,
            left => {
                this.txt_info.text = DateUtil.getTimeStr2(left);
            },
            () => this.later(0, () => this.closeUI()),
        );
    }
}
