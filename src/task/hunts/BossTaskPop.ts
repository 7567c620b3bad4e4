import { PopCommon } from '#ui/PopCommon';
import { BossTaskView } from './BossTaskView';

/** Prices on the heads of those who lead the monsters. */
export class BossTaskPop extends PopCommon {
    protected override readonly tabs = [{ title: '日常', page: BossTaskView }];
}
