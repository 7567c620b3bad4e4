/*
 * Shows the ways to reach the operator, with one tab for each row of the contact types. The pop-up
 * has a single tab of its own, and the panel inside it makes the inner tabs, each opening the same
 * page with another row.
 */
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { TabCommon } from '#ui/TabCommon';
import type { Tabs } from '#ui/tabs/TabPage';
import { Bonus, bonusRows } from './Bonus';
import { PlatformWQPanel } from './PlatformWQPanel';

/** A tab for each way to reach the operator. */
export class PlatformWQTabPanel extends TabCommon {
    override parentType = UIType.PlatFormCommonPop;
    /**
     * Built once, when the panel is created, in the order of the contact types and then of their
     * rows.
     */
    protected override readonly tabs: Tabs = Bonus.contacts
        .flatMap(bonusRows)
        .map(row => ({ title: row.name, page: PlatformWQPanel, data: () => new UIData(row) }));
}

/** How to reach the operator. */
export class PlatformWQPop extends PopCommon {
    protected override readonly tabs = [{ title: '联系客服', page: PlatformWQTabPanel }];

    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        // Done after the base class has handled the choice, so the title stays empty whichever tab
        // is chosen.
        this.setLabelTitle('');
    }
}
