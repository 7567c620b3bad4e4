import { Category } from '../model/bossRows';
import { BossShouLinView } from './BossShouLinView';

/** Bosses of the other world. */
export class BossYiJieView extends BossShouLinView {
    protected override readonly type1 = Category.otherWorld;
    protected override readonly grades = { names: 43454, conditions: 43455 };
    protected override readonly xiaLvPeiShiShow = false;
}
