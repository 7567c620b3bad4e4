import { TabHorCommon } from '#ui/TabHorCommon';
import { BossShenWeiPanel } from '../maps/BossShenWeiPanel';
import { BossGuardView } from './BossGuardView';
import { BossJingYingView } from './BossJingYingView';
import { BossShiJieView } from './BossShiJieView';
import { BossYinShiView } from './BossYinShiView';
import { HunDunBossView } from './HunDunBossView';

/** All kinds of bosses that have no window of their own. */
export class BossAtlas extends TabHorCommon {
    protected override readonly tabs = [
        { title: '世界首领', page: BossShiJieView },
        { title: '混沌首领', page: HunDunBossView },
        { title: '精英首领', page: BossJingYingView },
        { title: '守卫首领', page: BossGuardView },
        { title: '隐世首领', page: BossYinShiView },
        { title: '神威首领', page: BossShenWeiPanel },
    ];
}
