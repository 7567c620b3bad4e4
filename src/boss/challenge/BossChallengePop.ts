import { gd } from '#core/gd';
import { UIData } from '#core/UIData';
import { BossMiZangView } from './BossMiZangView';
import { BossShouLinView } from './BossShouLinView';
import { BossWindow } from './BossWindow';
import { BossYiJieView } from './BossYiJieView';

/** All lists of bosses that players look at every day. */
export class BossChallengePop extends BossWindow {
    protected override readonly tabs = [
        { title: '首领', page: BossShouLinView },
        { title: '福利', page: BossMiZangView, hint: () => gd.xuanShang.checkFuLiBossGuiShuTimes() },
        { title: '异界', page: BossYiJieView },
        { title: '图录', page: 'BossAtlas' },
    ];

    /** What it was opened with counts for the first page only. */
    override onRadioSelected(tab: number): void {
        super.onRadioSelected(tab);
        this.opd = new UIData();
    }
}
