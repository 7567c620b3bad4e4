/*
 * Shows one group of activities, titled after the main-screen button that leads to it. Each
 * refresh maps groups to buttons and then opens the requested activity; the base class lists the
 * group, picks the activity and builds its page. The title is set anew at each change of tab, as
 * it depends on the activity just chosen. One group swaps the usual column for picture tabs, which
 * are built last because they mark the chosen activity.
 */
import { cm } from '#core/cm';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { TabButton } from '#ui/tabs/TabButton';
import type { TabItem } from '#ui/tabs/TabItem';
import { ActivityWindow } from './ActivityWindow';

const PICTURED = 140;
const WINDOW = '536';
const WEEKEND_GIFTS = 19832;
const TAB_PICTURES = 56;

/** The window of a group of activities; buttons of the main screen open it. */
export class ActivityPop extends skinned(ActivityWindow, 'ActivityPopSkin') {
    protected override readonly isHub = false;
    protected override readonly titles = { 2: '福利大厅', 4: '周末狂欢', 7: '特戒专属' };
    /** Group -> the button that opens it. */
    actButtonDic: Dict<Row<'activebuttons'>> = {};
    /** The window offers a tab before it knows what it was opened with. */
    private isFirst = true;

    override refr(): void {
        // Set before super.refr(), so that a tab offered in there is swallowed and open() makes
        // the first real choice.
        this.isFirst = true;
        super.refr();
        this.getButtonDicByGroup();
        this.open();
    }

    override showActivityTab(group: number, actid = 0, sub = 0, acttype = 0): boolean {
        const weekend = cm.activitys[WEEKEND_GIFTS];
        // Must precede super, where the new tabs take their captions from row.name. It writes to
        // the shared table, so other readers get this name, too.
        if (weekend?.group === group) weekend.name = '周末大礼';
        return super.showActivityTab(group, actid, sub, acttype) && this.showPictureTabs();
    }

    override changeTab(activityId: number, sub = 0): void {
        super.changeTab(activityId, sub);
        this.updateTitle();
    }

    override onRadioSelected(tab: number, sub = 0): void {
        if (this.isFirst) this.isFirst = false;
        else this.changeTab(tab, sub);
    }

    getButtonDicByGroup(): void {
        for (const row of Object.values(cm.activebuttons)) {
            // Data "536#140" files the row under group 140; of two rows for one group the later
            // stays.
            const [window, group] = row.data.split('#');
            if (window === WINDOW && group) this.actButtonDic[group] = row;
        }
    }

    override updateTitle(): void {
        // A fallback only: super.updateTitle() runs afterwards and replaces it where the group has
        // a fixed title, as group 4 has.
        const button = this.actButtonDic[this.actmsg?.group ?? this.group];
        this.setLabelTitle(button?.name ?? this.actmsg?.name ?? ''); // never that of the group shown before
        super.updateTitle();
    }

    override updaRedHint(): void {
        super.updaRedHint();
        // The pictured group fills no radioDic, so super sets no dots on its tabs.
        if (this.group !== PICTURED) return;
        for (const cell of this.radioList?.cells ?? [])
            if (cell instanceof TabButton)
                this.updateHint(cell, gd.activity.checkPayTZHintByAid(Number(cell.radio.value), false));
    }

    /** One group has its tabs down the window's right edge. */
    private showPictureTabs(): boolean {
        if (this.group !== PICTURED) return true;
        const items = this.timesArr.map((row, index): TabItem => {
            const image = [0, 1].map(state => ResUrl.url(`jbp_${row.picture}_${state}`, TAB_PICTURES));
            // Relies on actId, which super.showActivityTab() has settled by now.
            const isSelect = row.id === this.actId;
            return {
                index,
                group: this.occupation,
                value: row.id,
                isSelect,
                image,
                showDesc: row.name,
                name: String(row.id),
                open: true,
            };
        });
        const list: List<TabItem> = this.createRadio(items, this.radioDire);
        this.radioList = list;
        list.onDrawn(() => this.onRadioRender());
        list.draw();
        return true;
    }
}
