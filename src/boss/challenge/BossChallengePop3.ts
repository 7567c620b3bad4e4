import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { BossDiLingView } from './BossDiLingView';

/** Bosses in the tombs of the emperors. */
export class BossChallengePop3 extends PopCommon {
    protected override readonly tabs = [{ title: '帝陵大陆', page: BossDiLingView }];

    override dispose(): void {
        super.dispose();
        gd.boss.bossSel = 1;
    }
}
