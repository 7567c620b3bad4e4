import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { BossWuXingView } from './BossWuXingView';

/** Bosses of the five elements. */
export class BossWuXingPop extends PopCommon {
    protected override readonly tabs = [{ title: '混沌BOSS', page: BossWuXingView }];

    override dispose(): void {
        super.dispose();
        gd.boss.bossSel = 1;
    }
}
