import { PopCommon } from '#ui/PopCommon';
import { ShenZhuPanel } from './ShenZhuPanel';

/** Divine casting alone. `data` may bring another title: {little}. */
export class ShenZhuPop extends PopCommon {
    protected override readonly tabs = [{ title: '神铸', page: ShenZhuPanel }];

    override onRadioSelected(_tab: number): void {
        super.onRadioSelected(0);
        const { little } = (this.opd.data ?? {}) as { little?: string };
        if (little) this.setLabelTitle(little);
    }
}
