/*
 * Builds the tabs of the welfare window from the bonus table of the player's channel. When shown,
 * the panel reads from its arguments which list of gift groups is wanted and lists the tabs anew
 * if that changed. listKinds picks one row for each kind of gift and joins the kinds for members
 * into one entry. Each entry then gives a title, a page chosen by type and the row which that page
 * opens with.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { Vars } from '#core/Vars';
import { PopCommon } from '#ui/PopCommon';
import { TabCommon } from '#ui/TabCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import type { UIBase } from '#ui/UIBase';
import { Bonus } from './Bonus';
import type { BonusRow } from './GiftPage';
import { PlatformLoginPanel } from './PlatformLoginPanel';
import { PlatformPhonePanel } from './PlatformPhonePanel';
import { PlatformWQPanel2 } from './PlatformWQPanel2';

/** Kinds of gifts for the platform's members, which share one tab. */
const MEMBERS: readonly number[] = [1, 2, 16, 17, 18, 19, 20, 21, 22, 23, 24, 25, 14, 26];

/**
 * Looked up by the type of the row that stands for the tab, not by every type that the tab covers.
 */
const PAGES: Readonly<Record<number, new () => UIBase>> = {
    [Bonus.phone]: PlatformPhonePanel,
    [Bonus.identity]: PlatformPhonePanel,
    [Bonus.weChat]: PlatformWQPanel2,
    [Bonus.qq]: PlatformWQPanel2,
    [Bonus.logins]: PlatformLoginPanel,
};

/** For each kind that the channel shows its first row; members' gifts together. */
function listKinds(openType: number): { row: BonusRow; types: number[] }[] {
    const groups = gd.operData.getGroup(openType);
    // A row is hidden if its show field is set, or if it has a group that the channel's list
    // lacks. A row without a group passes, and so does every group when the list is empty.
    const isShown = ({ show, group }: BonusRow): boolean =>
        !show && !(group && groups && !groups.includes(String(group)));
    const kinds: { row: BonusRow; types: number[] }[] = [];
    for (const [key, rows] of Object.entries(cm.platformbonus[Number(Vars.qudao)] ?? {})) {
        // A kind whose rows are all hidden gets no tab.
        const row = Object.values(rows).find(isShown);
        const type = Number(key);
        // The first member kind makes the entry and later ones only add their type. If 1, 2 and 16
        // all have a row to show, the result is a single entry with the row of type 1 and the
        // types 1, 2 and 16.
        const members = MEMBERS.includes(type) && kinds.find(({ types }) => types.some(one => MEMBERS.includes(one)));
        if (row && members) members.types.push(type);
        else if (row) kinds.push({ row, types: [type] });
    }
    return kinds;
}

/** A tab for each kind of gift that the player's channel gives. */
export class PlatFormCommonPanel extends TabCommon {
    override parentType = UIType.PlatFormCommonPop;
    /** Which of the channel's lists of gift groups counts. */
    openType = 0;
    protected override tabs: Tabs = [];

    override show(data?: UIData): void {
        // The third argument says which list is wanted; without it the list is 0.
        const asked = Number((data ?? this.opd).args[2] ?? 0);
        // Tabs must be listed before super.show, which is to show them. They are kept as long as
        // the same list is asked for.
        if (!this.tabs.length || asked !== this.openType) this.listTabs(asked);
        super.show(data);
    }

    private listTabs(openType: number): void {
        this.openType = openType;
        const kinds = listKinds(openType);
        // radioarr, tabs and radioName come from the same kinds in the same order, so one index
        // means the same kind in all three.
        this.radioarr = kinds.map(({ row }) => row);
        this.tabs = kinds.map(({ row, types }) => ({
            title: row.name,
            page: PAGES[row.type],
            data: () => new UIData(row),
            hint: () => gd.operData.checkOperStateHint(types),
        }));
        this.radioName = this.tabs.map(tab => tab?.title ?? '');
    }
}

/** What the platform gives besides the game. */
export class PlatFormCommonPop extends PopCommon {
    protected override readonly tabs = [{ title: '平台福利', page: PlatFormCommonPanel }];
}
