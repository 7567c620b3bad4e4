/*
 * Shows a centred window with one tab at most. The first row of cm.jingjietab whose conditions
 * hold gives the title, and its index picks the page and is handed to it as data. The choice is
 * made once, while the fields of the window are set.
 */
import { cm } from '#core/cm';
import { Logic } from '#core/Logic';
import { UIData } from '#core/UIData';
import { TabHorCommon } from '#ui/TabHorCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import type { UIBase } from '#ui/UIBase';
import { LingBaoBOSSMapPanel } from '../maps/LingBaoBOSSMapPanel';
import { LingBaoJingJieMapPanel } from '../maps/LingBaoJingJieMapPanel';
import { LingBaoMapRadioType } from './LingBaoMapRadioType';
import { LingBaoShaiWangMapPanel } from './LingBaoShaiWangMapPanel';
import { LingBaoShangGuMapPanel } from './LingBaoShangGuMapPanel';

/**
 * A row whose index has no entry here would get a tab with an undefined page.
 */
const PAGES: Readonly<Record<number, new () => UIBase>> = {
    [LingBaoMapRadioType.jingjiemap]: LingBaoJingJieMapPanel,
    [LingBaoMapRadioType.shilianmap]: LingBaoBOSSMapPanel,
    [LingBaoMapRadioType.shaiwangmap]: LingBaoShaiWangMapPanel,
    [LingBaoMapRadioType.shanggujindimap]: LingBaoShangGuMapPanel,
};

/** The magic-treasure maps that are open to the player: the first kind in the table. */
export class LingBaoMapPop extends TabHorCommon {
    static override readonly skin: string = 'LingBaoMapSkin';
    protected override readonly tabs = openMaps();

    override myCreated(): void {
        super.myCreated();
        const close = this.getChildByName('btn_close');
        if (close) this.addAutoEventListener(this.closeUI, close);
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        // The shift halves and drops the fraction, so the window sits on whole pixels: 801 wide
        // around 400 gives 401 >> 1 = 200.
        Object.assign(this, { x: (width - this.width) >> 1, y: (height - this.height) >> 1 });
    }
}

function openMaps(): Tabs {
    const row = Object.values(cm.jingjietab).find(({ conditions }) => Logic.checkCondition(conditions));
    // With no open map the window has an empty list of tabs.
    return row ? [{ title: row.namebtn, page: PAGES[row.index], data: () => new UIData(row.index) }] : [];
}
