import { Category } from '../model/bossRows';
import { BossShouLinView } from './BossShouLinView';

/** Bosses that the notice board names. */
export class BossShouLinView2 extends BossShouLinView {
    protected override readonly type1 = Category.noticeBoard;
    protected override readonly grades = { names: 43294, conditions: 43295 };
    protected override readonly xiaLvPeiShiShow = false;
}
