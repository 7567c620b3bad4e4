import { skinned } from '#kit/skins/skinned';
import { BossFeastPage } from './BossFeastPage';

/** The feast of bosses. */
export class ActNewBossShengYan extends skinned(BossFeastPage, 'ActNewBossShengYanSkin') {}
