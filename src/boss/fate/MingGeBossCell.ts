import { BossChallengeRender } from '../lists/BossChallengeRender';
import { Category } from '../model/bossRows';

/** A boss that leaves fate stones, in its list. */
export class MingGeBossCell extends BossChallengeRender {
    protected override readonly timed = [Category.fateStones];
    protected override readonly here = '已刷新';
}
