import { BossShouLinView2 } from './BossShouLinView2';
import { BossWindow } from './BossWindow';

/** Bosses that the notice board names. */
export class BossChallengePop2 extends BossWindow {
    protected override readonly tabs = [{ title: 'BOSS告示栏', page: BossShouLinView2 }];
}
