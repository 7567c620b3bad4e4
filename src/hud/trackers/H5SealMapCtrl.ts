import { CallBack3 } from '#core/CallBack3';
import type { In } from '#core/contracts/messages';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { late } from '#core/late';
import { skinned } from '#kit/skins/skinned';
import { CheatcheckModel } from '#net/messages/groups/CheatcheckModel';
import { UIBase } from '#ui/UIBase';
import { hear } from './hear';

const [SEAL_ENDS, TEXT, QUESTION] = [85003, 2891, 232];

/** Tells a player who is sealed in for how long. */
export class H5SealMapCtrl extends skinned(UIBase, 'H5SealMapCtrlSkin') {
    private stopCount = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(this.ask, this.btn_buy);
    }

    override refr(): void {
        super.refr();
        hear(this, CheatcheckModel.ins(), SEAL_ENDS, data => this.count(data as In<85003>));
        CheatcheckModel.ins().send2();
        this.txt_time.text = Lang.get('尊敬的玩家：{0}', gd.player.roleName);
    }

    private count(end: number): void {
        this.stopCount();
        this.txt_lang.text = '';
        if (end <= 0) return;
        this.stopCount = this.countDown(end, left => {
            this.txt_lang.runs = Html.toEle(Lang.getId(TEXT).replaceAll('{0}', DateUtil.getTimeStrHMS(left)));
        });
    }

    private ask(): void {
        const { AlertDialog } = late;
        const answered = (answer: number): void => {
            if (answer === AlertDialog.CANCEL) CheatcheckModel.ins().send4();
        };
        AlertDialog.showAlertById(QUESTION, new CallBack3(answered));
    }
}
