import { skinned } from '#kit/skins/skinned';
import { BossTravelPage } from '../lists/BossTravelPage';
import { Category } from '../model/bossRows';

/** Elite bosses. */
export class BossJingYingView extends skinned(BossTravelPage, 'BossJingYingViewSkin') {
    protected override readonly type1 = Category.elite;
    protected override readonly grades = { names: 37101, conditions: 37102 };
}
