import { PopCommon } from '#ui/PopCommon';
import { Kf5v5Achievement } from './Kf5v5Achievement';

/** Achievements of five against five, in a window of their own. */
export class Kf5v5AchievementPop extends PopCommon {
    protected override readonly tabs = [{ title: '勇者峡谷成就', page: Kf5v5Achievement }];
}
