import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { hasPage } from '#ui/tabs/TabPage';
import { ActivityWindow } from './ActivityWindow';

/** A group of activities on the first tab of a window, and other features on the tabs beside it. */
export abstract class ActivityPopCommon extends skinned(ActivityWindow, 'ActivityPopCommonSkin') {
    protected override readonly isHub = true;
    protected override readonly titles = { 4: '欢乐星期五', 7: '周末狂欢', 15: '春暖花开' };

    override refr(): void {
        this.radioName = this.tabs.map(tab => (tab && hasPage(tab) ? tab.title : ''));
        super.refr();
        this.open();
    }

    /** The first tab shows the activities, which live on behind the others. */
    override onRadioSelected(tab: number): void {
        this.mainGro.visible = tab === 0;
        this.group_page.visible = tab !== 0;
        super.onRadioSelected(tab);
    }

    /** A new day may bring the first activity, and with it the tab that was left out. */
    override showActivityTab(group: number, actid = 0, sub = 0, acttype = 0): boolean {
        const isListed = super.showActivityTab(group, actid, sub, acttype);
        if (isListed && !this.radioName[0]) {
            this.radioName[0] = this.tabs[0]?.title ?? '';
            this.showRadio();
        }
        return isListed;
    }

    /** The tab that the third argument names, which the first activity takes for its own, too. */
    protected override chooseTab(): number {
        const tab = Number(this.opd.args[2]) || 0;
        return this.radioName[tab] && Logic.checkOpenLevel(this.uiType, tab) ? tab : 0;
    }

    /** Without activities the other tabs stay, if the player may see any. */
    protected override emptied(): void {
        const isShown = (name: string, tab: number): boolean =>
            tab > 0 && name !== '' && Logic.checkShowPageBtn(this.uiType, tab);
        const other = this.radioName.findIndex(isShown);
        if (other < 0) return super.emptied();
        this.radioName[0] = '';
        this.showRadio();
        this.onRadioSelected(this.currSelectRadioIndex || other);
    }
}
