import { gd } from '#core/gd';
import { PopCommon } from '#ui/PopCommon';
import { BossMiZangView } from './BossMiZangView';
import { BossShouLinView } from './BossShouLinView';
import { BossYiJieView } from './BossYiJieView';

/** All lists of bosses that players look at every day. */
export class BossChallengePop extends PopCommon {
    protected override readonly tabs = [
        { title: '首领', page: BossShouLinView },
        { title: '福利', page: BossMiZangView, hint: () => gd.xuanShang.checkFuLiBossGuiShuTimes() },
        { title: '异界', page: BossYiJieView },
        { title: '图录', page: 'BossAtlas' },
    ];

    override dispose(): void {
        super.dispose();
        gd.boss.bossSel = 1;
    }
}
