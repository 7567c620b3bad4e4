import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { BossShouLinView2 } from './BossShouLinView2';

/** Bosses that the notice board names. */
export class BossChallengePop2 extends PopCommon {
    protected override readonly tabs = [{ title: 'BOSS告示栏', page: BossShouLinView2 }];

    override dispose(): void {
        super.dispose();
        gd.boss.bossSel = 1;
    }
}
