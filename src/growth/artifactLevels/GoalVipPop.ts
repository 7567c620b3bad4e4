import { PopCommon } from '#ui/PopCommon';
import { GoalVipPanel } from './GoalVipPanel';

/** The artifact and what its levels bring. */
export class GoalVipPop extends PopCommon {
    protected override readonly tabs = [{ title: '神器', page: GoalVipPanel }];

    /** Its second argument is a level, no tab. */
    protected override chooseTab(): number {
        return 0;
    }
}
