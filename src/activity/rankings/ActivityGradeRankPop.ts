import { skinned } from '#kit/skins/skinned';
import { GradePunchingRender } from './GradePunchingRender';
import { RankingPop } from './RankingPop';
import { rankRows } from './rankRows';

/** All places of a ranking, one below the other. */
export class ActivityGradeRankPop extends skinned(RankingPop, 'RankingPopSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_item.itemRenderer = GradePunchingRender;
    }

    protected override listPlaces(): void {
        const { rows, own } = rankRows(this.activity);
        this.list_item.items = rows;
        if (own) this.list_item.reveal(rows.findIndex(({ isSelf }) => isSelf));
    }
}
