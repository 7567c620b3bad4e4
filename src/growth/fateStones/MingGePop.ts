/*
 * Gathers four pages for fate stones behind the tabs of one window and keeps their red dots
 * current. refr binds the bag and the fate stone model, whose notices arrive in update; the listed
 * ones only redraw the dots, the others go on to the base class.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { MingGePanel } from './MingGePanel';
import { MingGeQiangHuaPanel } from './MingGeQiangHuaPanel';

/** What changes the red dots of its tabs. */
const HINTS: readonly number[] = [Notif.bagChanged, Notif.fateStoneStrengthened, Notif.wornFateStonesChanged];
const TABS = [1, 2, 3];

/** Fate stones: hunted, strengthened, melted together. */
export class MingGePop extends PopCommon {
    protected override readonly tabs = [
        { title: '猎命', page: MingGePanel },
        { title: '升级', page: MingGeQiangHuaPanel, hint: () => gd.mingge.mingGeUpRed },
        {
            title: '合成',
            page: 'MingGeHeChengView',
            hint: () => {
                // Called for its effect, as the result is dropped; it has to run before the flag
                // is read.
                gd.mingge.getCostList();
                return gd.mingge.mingGeHeChengRed;
            },
        },
        { title: '挑战', page: 'MingGeBoss' },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.bag, gd.mingge);
        // A missing argument becomes NaN, which TABS does not include, so the tab stays as
        // super.refr() left it.
        const tab = Number(this.opd.args[4]);
        if (TABS.includes(tab)) this.onRadioSelected(tab);
    }

    override update(id: number): void {
        if (HINTS.includes(id)) this.redraw(this.updaRedHint);
        else super.update(id);
    }
}
