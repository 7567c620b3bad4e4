import { BossChallengeRender } from '../lists/BossChallengeRender';

/** A supreme boss in its list. */
export class BossChuangshiRender extends BossChallengeRender {}
