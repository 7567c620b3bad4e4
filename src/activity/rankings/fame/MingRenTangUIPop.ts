import { UIData } from '#core/UIData';
import { PopCommon } from '#ui/PopCommon';
import { MingRenTangUI } from './MingRenTangUI';

/** The hall of fame; it is opened with 1 for those who spend most, 2 for those who recharge most. */
export class MingRenTangUIPop extends PopCommon {
    protected override readonly tabs = [
        { title: '名人堂', page: MingRenTangUI, data: () => new UIData(Number(this.opd.args[0]) || 1) },
    ];

    /** Its argument is no tab. */
    protected override chooseTab(): number {
        return 0;
    }
}
