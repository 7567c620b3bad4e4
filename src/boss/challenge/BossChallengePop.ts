import { gd } from '#core/gd';
import { UIData } from '#core/UIData';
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

    /** What it was opened with counts for the first page only; grades of one list mean nothing on another. */
    override onRadioSelected(tab: number): void {
        gd.boss.bossSel = 1;
        super.onRadioSelected(tab);
        this.opd = new UIData();
    }

    override dispose(): void {
        super.dispose();
        gd.boss.bossSel = 1;
    }
}
