import { ActivityTimeUtil } from '../ActivityTimeUtil';
import { BoxUtil } from '../BoxUtil';
import { cm } from '../cm';
import type { ItemGridData } from '../grids/ItemGridData';

/** Rows of the border battle's table that are rewards by place, not score goals. */
const BY_PLACE = 2;

/** The activity that runs now and rewards what is done on the first seven days; 0: none. */
export const getCurSevenDailyAId = (): number =>
    Object.keys(cm.sevenreward)
        .map(Number)
        .find(id => ActivityTimeUtil.checkActivityState(cm.activitys[id])) ?? 0;

/** What a place in the border battle is worth. */
export function getBiqiRewardByRank(rank: number): ItemGridData[] {
    const row = Object.values(cm.biqiReward).find(({ type, needPoints }) => type === BY_PLACE && needPoints >= rank);
    return BoxUtil.getItemOrBox(row?.reward ?? '');
}
