import { skinned } from '#kit/skins/skinned';
import { BossTravelPage } from '../lists/BossTravelPage';
import { Category } from '../model/bossRows';

/** Bosses that guard something. */
export class BossGuardView extends skinned(BossTravelPage, 'BossJingYingViewSkin') {
    protected override readonly type1 = Category.guard;
    protected override readonly grades = { names: 42799, conditions: 42800, separator: '&' };

    /** It opens on the first grade, whatever was chosen elsewhere. */
    protected override get rememberedGrade(): number {
        return 1;
    }

    protected override set rememberedGrade(_grade: number) {}
}
