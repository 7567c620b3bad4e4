import { skinned } from '#kit/skins/skinned';
import { BossFeastPage } from './BossFeastPage';

/** The feast of bosses, as it was held at first. */
export class ActivityBossShengYan extends skinned(BossFeastPage, 'ActivityBossShengYanSkin') {}
