/*
 * Gathers five pages as tabs of one window and keeps their red dots current. A notification from
 * HINTS redoes just the dots, and other ones go on to the base class.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { BaoshiPanel } from './BaoshiPanel';

/** What changes the red dots of its tabs. */
const HINTS: readonly number[] = [
    Notif.ringTemperingChanged,
    Notif.refiningSlotsChanged,
    Notif.bagChanged,
    Notif.signaturesChanged,
];
/**
 * Index of the last tab; it must grow with the list of tabs, or a new one could not be opened
 * directly.
 */
const LAST = 4;

/** Gems, tempering, remoulding, refining and signatures: what makes special pieces stronger. */
export class BaoshiPop extends PopCommon {
    protected override readonly tabs = [
        { title: '宝石', page: BaoshiPanel },
        { title: '淬炼', page: 'TeJieCuiLianView', hint: () => gd.player.teJieCuiLianRed() },
        { title: '改造', page: 'ShenBingGaiZaoView', hint: () => gd.shenbinggaizao.checkRedDots() },
        { title: '锻造', page: 'BaiLianPanel', hint: () => gd.bailiandata.checkHint() },
        { title: '签名', page: 'QianMingView', hint: () => gd.qianming.qianMingRed() },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.bag, gd.bailiandata, gd.qianming);
        // A missing argument becomes 0, and 0, NaN or a number above 4 leaves the tab as it is; 3
        // opens BaiLianPanel.
        const tab = Number(this.opd.args[1] ?? 0);
        if (tab > 0 && tab <= LAST) this.onRadioSelected(tab);
    }

    override update(id: number): void {
        if (HINTS.includes(id)) this.redraw(this.updaRedHint);
        else super.update(id);
    }
}
