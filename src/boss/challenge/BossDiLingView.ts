import { Category } from '../model/bossRows';
import { BossShouLinView } from './BossShouLinView';

/** Bosses in the tombs of the emperors. */
export class BossDiLingView extends BossShouLinView {
    protected override readonly type1 = Category.emperorTomb;
    protected override readonly grades = { names: 43482, conditions: 43483 };
    protected override readonly xiaLvPeiShiShow = false;
}
