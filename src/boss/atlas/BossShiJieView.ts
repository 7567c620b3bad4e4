import type { Group } from '#kit/Group';
import { skinned } from '#kit/skins/skinned';
import { BossTimedPage } from '../lists/BossTimedPage';
import { Category } from '../model/bossRows';

/** World bosses. */
export class BossShiJieView extends skinned(BossTimedPage, 'BossShiJieViewSkin') {
    protected override readonly type1 = Category.world;
    protected override readonly grades = { names: 37103, conditions: 37104 };

    protected override get gradeTabs(): Group {
        return this.radio_gro;
    }
}
