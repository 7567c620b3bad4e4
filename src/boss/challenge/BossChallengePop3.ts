import { BossDiLingView } from './BossDiLingView';
import { BossWindow } from './BossWindow';

/** Bosses in the tombs of the emperors. */
export class BossChallengePop3 extends BossWindow {
    protected override readonly tabs = [{ title: '帝陵大陆', page: BossDiLingView }];
}
