import { DateUtil } from '#core/DateUtil';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { PopUpBase } from '#ui/PopUpBase';

const SECONDS = 7;

/** Between the end of a run in the abyss and its cards. */
export class ShenYuanWait extends skinned(PopUpBase, 'ShenYuanWaitSkin') {
    override createBlackRect(): void {
        this.addShade(false);
    }

    override refr(): void {
        super.refr();
        const members = this.opd.data;
        this.countDown(
            DateUtil.serverNow() / 1000 + SECONDS,
            left => {
                this.txt_time.text = Lang.get('{0}秒后进行翻牌', left);
            },
            () => {
                this.closeUI();
                uim.show(UIType.ShenYuanTurnCard, new UIData(members));
            },
        );
    }
}
