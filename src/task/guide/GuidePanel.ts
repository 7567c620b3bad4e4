/*
 * Makes a tab for each manual entry that the player may read, picks its page by the type of the
 * entry and hands the entry over as the page's data. The page marks the entry as read when it
 * refreshes; the panel then sends a notice that the red dots have changed.
 */
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { TabCommon } from '#ui/TabCommon';
import type { UIBase } from '#ui/UIBase';
import { GuideBothPage } from './GuideBothPage';
import { GuideItemPage } from './GuideItemPage';
import { GuideModelPage } from './GuideModelPage';
import { GuideTextPage } from './GuideTextPage';
import { isNews, listEntries } from './manual';

/** Type of an entry -> its page. */
const PAGES: Dict<new () => UIBase> = { 1: GuideTextPage, 2: GuideItemPage, 3: GuideModelPage, 4: GuideBothPage };

/** The manual: a tab for each entry. */
export class GuidePanel extends TabCommon {
    override parentType = UIType.GuidePop;
    /**
     * Read once, when the panel is made. The tabs below are built from it, so it has to be
     * initialised before them.
     */
    override radioarr = listEntries();
    protected override readonly tabs = this.radioarr.map(entry => ({
        title: entry.typeName,
        page: PAGES[entry.type],
        data: () => new UIData(entry),
        hint: () => isNews(entry),
    }));

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        this.setTitle(this.radioName[tab] ?? '');
        gd.angler.sendNotif(Notif.redDotsChanged); // it has been read
    }
}
