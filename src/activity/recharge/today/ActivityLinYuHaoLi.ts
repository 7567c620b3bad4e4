import { skinned } from '#kit/skins/skinned';
import { TodaySumPage } from './TodaySumPage';

/** The lord's gift for a day's recharge. */
export class ActivityLinYuHaoLi extends skinned(TodaySumPage, 'ActivityLinFuHaoLiSkin') {}
