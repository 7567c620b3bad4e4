import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { SOULS } from './hdItemCell';

/** The crafts of heaven, for special equipment. */
export class TianGongPop extends PopCommon {
    protected override readonly tabs = [
        { title: '共鸣', page: 'WuLueView', hint: () => gd.shenbinggaizao.checkRedDots() },
        { title: '咒纹', page: 'ZhouWenPanel', hint: () => gd.angler.zhouwenhint },
        { title: '铸魂', page: 'HunDunXilianView', hint: () => gd.bag.updateAllHundunXilianHint(SOULS) },
        { title: '转换', page: 'ZhenyanzhuanhuanPanel' },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.shenbinggaizao);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.remouldChanged) this.redraw(this.updaRedHint);
        else super.update(id, data);
    }
}
