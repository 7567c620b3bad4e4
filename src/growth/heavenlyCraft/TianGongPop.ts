/*
 * A window of four tabs, three of which bring a function for their red dot. The caller picks the
 * tab by the first argument. Two notifications redraw the red dots; the others go on to the base
 * class.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { WuLueView } from './WuLueView';

const SOULS = 1;

/** Heavenly craft: everything for the gear that only heroes wear. */
export class TianGongPop extends PopCommon {
    /**
     * The order matters: callers pass a tab's place in this list, so 3 opens 转换.
     */
    protected override readonly tabs = [
        { title: '共鸣', page: WuLueView, hint: () => gd.shenbinggaizao.checkRedDots() },
        { title: '咒纹', page: 'ZhouWenPanel', hint: () => gd.angler.zhouwenhint },
        { title: '铸魂', page: 'HunDunXilianView', hint: () => gd.bag.updateAllHundunXilianHint(SOULS) },
        { title: '转换', page: 'ZhenyanzhuanhuanPanel' },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.angler, gd.shenbinggaizao);
    }

    /** Whoever opens it knows what he wants to see. */
    protected override chooseTab(): number {
        // A missing argument becomes NaN, and `||` turns that into the first tab.
        return Number(this.opd.args[0]) || 0;
    }

    override update(id: number): void {
        if (id === Notif.remouldChanged || id === Notif.redDotsChanged) this.redraw(this.updaRedHint);
        else super.update(id);
    }
}
