import { BossChallengeRender } from '../lists/BossChallengeRender';
import { Category } from '../model/bossRows';

/** A boss on the maps of the dice king. */
export class LingBaoShaiWangMapPanelRender extends BossChallengeRender {
    protected override readonly timed = [Category.diceKing];
}
