import type { UIData } from '#core/UIData';
import type { Group } from '#kit/Group';
import type { ItemRenderer } from '#kit/lists/ItemRenderer';
import { classes, classNamed, isBuilt } from '../classes';
import { UIBase } from '../UIBase';
import { TabButton } from './TabButton';

/** One tab of a window or a page. */
export interface TabPage {
    title: string;
    /** The class of its page, or the class's name where another folder has it. */
    page?: (new () => UIBase) | string;
    /** What the page is opened with, if that is not what the window was opened with. */
    data?: () => UIData;
    /** Whether its button has a red dot. */
    hint?: () => boolean;
}
export type Tabs = readonly (TabPage | null)[];

/** A view that shows one page at a time. */
export interface PageHost extends UIBase {
    page: UIBase | null;
    /** What the page is opened with; `null`: what the view itself was opened with. */
    _openData: UIData | null;
    readonly group_page: Group;
}

/** Whether the page of a tab is there: one that lies in another folder may not be built yet. */
export const hasPage = ({ page }: TabPage): boolean => typeof page !== 'string' || isBuilt(page);

/** Hosts whose page comes with the second script. */
const awaited = new WeakMap<PageHost, TabPage>();

/** Shows the tab's page in place of the old one. Without a tab, the host has put the new page into `page` itself. */
export function showPage(host: PageHost, tab: TabPage | null | undefined): void {
    if (tab) {
        releasePage(host);
        if (typeof tab.page === 'string' && classes.isComing(tab.page)) {
            awaited.set(host, tab);
            const show = (): void => {
                if (awaited.get(host) === tab && host.inView) showPage(host, tab);
            };
            return classes.whenComplete(show, () => {});
        }
        const Page = typeof tab.page === 'string' ? classNamed(tab.page, UIBase) : tab.page;
        host.page = Page ? new Page() : null;
        host._openData = tab.data?.() ?? null;
    }
    if (!host.page) return;
    host.group_page.addChild(host.page);
    host.page.show(host._openData ?? host.opd);
}

export function releasePage(host: PageHost): void {
    awaited.delete(host);
    host.page?.preDis();
    host.page = null;
}

/** Draws the red dots of the tab buttons; locked ones have none. */
export function showTabHints(host: UIBase, buttons: readonly ItemRenderer[], tabs: Tabs): void {
    if (!tabs.some(tab => tab?.hint)) return;
    for (const button of buttons) {
        if (!(button instanceof TabButton)) continue;
        const hint = tabs[Number(button.radio.value)]?.hint;
        host.updateHint(button, button.isPageBtn === 1 && hint?.() === true);
    }
}
