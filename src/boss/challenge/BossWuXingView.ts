import { Category } from '../model/bossRows';
import { BossShouLinView } from './BossShouLinView';

/** Bosses of the five elements. */
export class BossWuXingView extends BossShouLinView {
    protected override readonly type1 = Category.fiveElements;
    protected override readonly grades = { names: 43451, conditions: 43452 };
    protected override readonly xiaLvPeiShiShow = false;
}
