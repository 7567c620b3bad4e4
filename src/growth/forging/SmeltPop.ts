/*
 * Gathers five pages for making equipment stronger behind tabs with red dots. chooseTab settles
 * which page opens, and update afterwards redraws the dots or the row of tabs, depending on the
 * notice. Other notices end here and do not reach the base class.
 */
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { StrengthPanel } from './StrengthPanel';

/** What changes the red dots of its tabs. */
const HINTS: readonly number[] = [
    Notif.redDotsChanged,
    Notif.expPoolRecord,
    Notif.infusionChanged,
    Notif.bagChanged,
    Notif.wornFateStonesChanged,
    Notif.heavenRoadChanged,
];

/** The forge: everything that makes equipment stronger. */
export class SmeltPop extends PopCommon {
    protected override readonly tabs = [
        { title: '强化', page: StrengthPanel, hint: () => gd.angler.strengthHint },
        {
            title: '武略',
            page: 'ShenbingDuanzaoPanel',
            // The second check runs only if the first one finds nothing.
            hint: () => gd.angler.shenbingduanzaoHint || gd.sbzhuhunData.checkAllred(),
        },
        { title: '武魂', page: 'MingGeEquip', hint: () => gd.mingge.mingGeUpRed || gd.mingge.minggeDress },
        { title: '神铸', page: 'ShenZhuPanel', hint: () => gd.shenzhudata.checkShenZhuHint() },
        { title: '觉醒', page: 'BaiLianPanel', hint: () => gd.bailiandata.checkHint() },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.player, gd.tongtianroad);
    }

    /** Without a wish it opens where there is something to do already. */
    protected override chooseTab(): number {
        const tab = super.chooseTab();
        // Only a tab other than 0 that was asked for in the first argument is taken as a wish. Tab
        // 0 looks the same as no wish, so it goes on to the search.
        if (tab && tab === Number(this.opd.args[0])) return tab;
        const isOpen = (one: number): boolean =>
            Logic.checkShowPageBtn(this.uiType, one) && Logic.checkOpenLevel(this.uiType, one);
        // findIndex gives -1 if no tab is open, and Math.max turns that into the first tab.
        return Math.max(
            0,
            this.tabs.findIndex((_, one) => isOpen(one)),
        );
    }

    override update(id: number): void {
        if (HINTS.includes(id)) this.redraw(this.updaRedHint);
        else if (id === Notif.levelRecordArrived) this.showRadio();
    }
}
