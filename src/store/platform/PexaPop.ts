import { PopCommon } from '#ui/PopCommon';
import { PexaActivityPanel } from './PexaActivityPanel';

/** The platform's own rewards for recharges; opened with the activity. */
export class PexaPop extends PopCommon {
    protected override readonly tabs = [{ title: '平台福利', page: PexaActivityPanel }];

    /** Its argument is no tab. */
    protected override chooseTab(): number {
        return 0;
    }
}
