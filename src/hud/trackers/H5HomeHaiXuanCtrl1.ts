import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { clockLine } from './clockLine';
import { closing } from './closing';
import { endOf } from './eventClock';

const AUDITION = 24;

/** The league's audition: how long it goes on, and where its ranking, strongholds and rewards are. */
export class H5HomeHaiXuanCtrl1 extends skinned(UIBase, 'H5HomeHaiXuanSkin1') {
    override myCreated(): void {
        super.myCreated();
        this.txt_rank.runs = [{ text: Lang.get('查看排名'), underline: true, color: getCol(TextStyle.good) }];
        for (const [window, button] of [
            [UIType.HaiXuanRankDialog, this.txt_rank],
            [UIType.DuoQiJuDianDialog, this.img_judian],
            [UIType.DuoQiYuLanPop, this.img_yulan],
        ] as const)
            this.addAutoEventListener(() => uim.showOrHide(window), button);
    }

    override refr(): void {
        super.refr();
        clockLine(this, this.txt_time, closing(endOf(AUDITION)), {
            before: '活动倒计时：',
            style: TextStyle.good,
            whole: true,
            after: '活动倒计时：已结束',
        });
    }
}
