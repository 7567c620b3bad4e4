import { BossWindow } from './BossWindow';
import { BossWuXingView } from './BossWuXingView';

/** Bosses of the five elements. */
export class BossWuXingPop extends BossWindow {
    protected override readonly tabs = [{ title: '混沌BOSS', page: BossWuXingView }];
}
