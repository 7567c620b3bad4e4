import { PopCommon } from '#ui/PopCommon';
import { RankPanel } from './RankPanel';

/** The best players of the server. */
export class RankPop extends PopCommon {
    protected override readonly tabs = [{ title: '排行榜', page: RankPanel }];
}
