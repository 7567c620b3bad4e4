import { skinned } from '#kit/skins/skinned';
import { type GradeRank, GradeRankRender } from '#ui/results/GradeRankRender';
import { RankingPop } from './RankingPop';
import { rankRows } from './rankRows';

/** All places of a ranking, one below the other. */
export class ActivityGradeRankPop extends skinned(RankingPop, 'RankingPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = GradeRankRender;
    }

    protected override listPlaces(): void {
        const { rows } = rankRows(this.activity);
        this.list_item.items = rows.map(({ rank, ...place }): GradeRank => ({ ...place, index: rank }));
        const at = rows.findIndex(({ isSelf }) => isSelf);
        if (at >= 0) this.list_item.reveal(at);
    }
}
