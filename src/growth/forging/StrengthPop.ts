/*
 * Opens the strengthening panel as the single tab of a window. Two kinds of notice only work out
 * the tab's red dot again, while the arrival of a level record runs showRadio.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { StrengthPanel } from './StrengthPanel';

/** Strengthening in a window of its own. */
export class StrengthPop extends PopCommon {
    protected override readonly tabs = [{ title: '强化', page: StrengthPanel, hint: () => gd.angler.strengthHint }];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player);
    }

    override update(id: number): void {
        if (id === Notif.redDotsChanged || id === Notif.expPoolRecord) this.redraw(this.updaRedHint);
        else if (id === Notif.levelRecordArrived) this.showRadio();
    }
}
