import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import type { TabPage } from '#ui/tabs/TabPage';
import { Store } from './Store';

/** A window whose tabs are stores. */
export abstract class StoreWindow extends PopCommon {
    /** The tab of a store; one without a title is reached only by who names it. */
    protected storeTab(title: string, storeType: number): TabPage {
        return { title, page: Store, data: () => new UIData(storeType, ...this.opd.args) };
    }
}
