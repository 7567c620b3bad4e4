import { BossChallengeRender } from '../lists/BossChallengeRender';
import { Category } from '../model/bossRows';

/** A chaos boss in its list. */
export class HunDunBossItem extends BossChallengeRender {
    protected override readonly timed = [Category.chaos];
    protected override readonly level = 'Lv：{0}';
    protected override readonly away = '复活:';
}
