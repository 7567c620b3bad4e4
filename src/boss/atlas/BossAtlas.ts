import { UIData } from '#core/UIData';
import { TabHorCommon } from '#ui/TabHorCommon';
import type { UIBase } from '#ui/UIBase';
import { BossShenWeiPanel } from '../maps/BossShenWeiPanel';
import { BossGuardView } from './BossGuardView';
import { BossJingYingView } from './BossJingYingView';
import { BossShiJieView } from './BossShiJieView';
import { BossYinShiView } from './BossYinShiView';
import { HunDunBossView } from './HunDunBossView';

/** The window is opened with one of these kinds, where its other tabs read a grade: each begins with its own. */
const kind = (title: string, page: new () => UIBase) => ({ title, page, data: () => new UIData() });

/** All kinds of bosses that have no window of their own. */
export class BossAtlas extends TabHorCommon {
    protected override readonly tabs = [
        kind('世界首领', BossShiJieView),
        kind('混沌首领', HunDunBossView),
        kind('精英首领', BossJingYingView),
        kind('守卫首领', BossGuardView),
        kind('隐世首领', BossYinShiView),
        kind('神威首领', BossShenWeiPanel),
    ];
}
