import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { DuoQiYuLanPanel } from './DuoQiYuLanPanel';

/** What the guilds' fight for land between servers brings. */
export class DuoQiYuLanPop extends PopCommon {
    protected override readonly tabs: Tabs = ['行会', '个人', '会长'].map((title, tab) => ({
        title,
        page: DuoQiYuLanPanel,
        data: () => new UIData(tab),
    }));
}
