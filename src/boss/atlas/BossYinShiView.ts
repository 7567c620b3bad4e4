import type { GridData } from '#core/grids/GridData';
import { skinned } from '#kit/skins/skinned';
import { BossTravelPage } from '../lists/BossTravelPage';
import { opened } from '../lists/rewards';
import { type BossRow, Category } from '../model/bossRows';

/** Bosses in hiding. */
export class BossYinShiView extends skinned(BossTravelPage, 'BossYinShiViewSkin') {
    protected override readonly type1 = Category.hidden;
    protected override readonly grades = { names: 37105, conditions: 37106 };

    protected override rewardsOf(row: BossRow): GridData[] {
        return opened(super.rewardsOf(row), row.mark);
    }
}
