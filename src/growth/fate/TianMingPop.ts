/*
 * A window with two tabs, the stars and the sticks. It redraws the hints on them when either kind
 * of data changes, and leaves other notifications to its base class.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { ChouQianPanel } from './ChouQianPanel';
import { TianMingPanel } from './TianMingPanel';

const STICKS = 1;

/** A player's fate, and fortune sticks. */
export class TianMingPop extends PopCommon {
    protected override readonly tabs = [
        { title: '天命', page: TianMingPanel, hint: () => gd.tianming.updateHin() },
        { title: '抽签', page: ChouQianPanel, hint: () => gd.chouqian.redHin },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.tianming, gd.chouqian);
        // A missing argument becomes NaN here, so the tab that is already open stays.
        if (Number(this.opd.args[1]) === STICKS) this.onRadioSelected(STICKS);
    }

    override update(id: number): void {
        if (id === Notif.fateChanged || id === Notif.fortuneSticksChanged) this.redraw(this.updaRedHint);
        else super.update(id);
    }
}
