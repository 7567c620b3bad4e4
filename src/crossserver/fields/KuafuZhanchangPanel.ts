/*
 * Builds one tab for each open battlefield: the table row gives title, conditions and number, and
 * PAGES gives the page and red dot for that number. The tabs are put together when the panel is
 * constructed. Later news of tasks or of five against five redraws only the red dots.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Logic } from '#core/Logic';
import { Notif, TASK_NEWS } from '#core/Notif';
import { UIData } from '#core/UIData';
import { TabCommon } from '#ui/TabCommon';
import type { TabPage } from '#ui/tabs/TabPage';
import { Kf5v5Panel } from '../canyon/Kf5v5Panel';
import { KuaFuXingGuanJianglin } from './KuaFuXingGuanJianglin';
import { KuafuDishalaixiPanel } from './KuafuDishalaixiPanel';
import { KuafuHuashanlunjianPanel } from './KuafuHuashanlunjianPanel';
import { KuafuMohuashoulingPanel } from './KuafuMohuashoulingPanel';
import { KuafuShenYuanPanel } from './KuafuShenYuanPanel';
import { KuafuTianmolaixiPanel } from './KuafuTianmolaixiPanel';

/** Kinds of battlefields, as the table `kuafuzhanchang` numbers them. */
export const KuafuZhanchangRadioType = {
    huashanlunjian: 0,
    mohuashouling: 1,
    lingwujuexue: 2,
    dishalaixi: 3,
    tianmolaixi: 4,
    xingguanjianglin: 5,
    kf5v5: 6,
    shenyuan: 7,
} as const;
const STAR_OFFICIALS = 43000;

/**
 * Kinds 1 and 2 share one page class; what differs is the row number that the tab hands over as
 * data. A kind without `hint` brings no red dot of its own.
 */
const PAGES: Readonly<Record<number, Pick<TabPage, 'page' | 'hint'>>> = {
    [KuafuZhanchangRadioType.huashanlunjian]: { page: KuafuHuashanlunjianPanel, hint: () => gd.angler.kuafuHint },
    [KuafuZhanchangRadioType.mohuashouling]: { page: KuafuMohuashoulingPanel },
    [KuafuZhanchangRadioType.lingwujuexue]: { page: KuafuMohuashoulingPanel },
    [KuafuZhanchangRadioType.dishalaixi]: { page: KuafuDishalaixiPanel, hint: () => gd.task.getUnionTaskRed() },
    [KuafuZhanchangRadioType.tianmolaixi]: { page: KuafuTianmolaixiPanel },
    [KuafuZhanchangRadioType.xingguanjianglin]: {
        page: KuaFuXingGuanJianglin,
        // The condition comes first, so finished tasks show no dot while the setting's condition
        // isn't met.
        hint: () => Logic.checkCondition(globalText(STAR_OFFICIALS)) && gd.task.getXingGuanTaskRed(),
    },
    [KuafuZhanchangRadioType.kf5v5]: {
        page: Kf5v5Panel,
        hint: () => gd.honourbattle.getAchievement5v5PanelRedHint(),
    },
    [KuafuZhanchangRadioType.shenyuan]: { page: KuafuShenYuanPanel },
};
/**
 * Typed as plain numbers so that `includes` takes whatever id `update` gets.
 */
const DOTS: readonly number[] = [...TASK_NEWS, Notif.redDotsChanged, Notif.achievement5v5Changed];

/** The battlefields that the player may enter, each with a page of its own. */
export class KuafuZhanchangPanel extends TabCommon {
    protected override readonly tabs = Object.values(cm.kuafuzhanchang).map(({ index, namebtn, conditions }) => {
        const kind = PAGES[index];
        const isOpen = !conditions || Logic.checkCondition(conditions);
        // A closed or unknown row becomes null instead of being filtered out, so the tabs after it
        // keep their index: with the second of three closed, the third is still at 2.
        return kind && isOpen ? { title: namebtn, data: () => new UIData(index), ...kind } : null;
    });

    override refr(): void {
        // The tab asked for counts only while the index is 0: with data 2 it becomes 2, but a 3
        // chosen before stays 3. Data that is no number gives 0.
        this.currSelectRadioIndex ||= Number(this.opd.data) || 0;
        super.refr();
        this.bindSubject(gd.task, gd.honourbattle);
    }

    override update(id: number): void {
        if (DOTS.includes(id)) this.redraw(this.updaRedHint);
    }
}
