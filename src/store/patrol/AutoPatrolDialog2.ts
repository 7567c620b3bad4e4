import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const FROM_RIGHT = 400;
const TOP = 160;

/** Counts how long the patrol still rests in the city. */
export class AutoPatrolDialog2 extends skinned(PopUpBase, 'AutoPatrolDialogSkin2') {
    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.closeUI(), this.btn_agree, this.btn_cancel);
    }

    override refr(): void {
        super.refr();
        let left = Math.floor((DateUtil.serverNow() - gd.autopatrol.zhuchengTime) / 1000);
        const show = (): void => {
            if (left > 0) this.txt_time.text = `(${left})`;
            else this.closeUI();
        };
        show();
        if (left <= 0) return;
        this.every(1000, () => {
            left--;
            show();
        });
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        Object.assign(this, { x: width - FROM_RIGHT, y: TOP });
    }
}
