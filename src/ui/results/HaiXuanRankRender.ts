import { skinned } from '#kit/skins/skinned';
import type { LeagueUnionRankBean } from '#net/messages/records/LeagueUnionRankBean';
import { ItemRendererBase } from '../ItemRendererBase';

/** A guild in the preliminaries. */
export class HaiXuanRankRender extends skinned(ItemRendererBase<LeagueUnionRankBean>, 'RankRowSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.txt_rank.text = data.rank;
        this.txt_name.text = data.unionName;
        this.txt_value.text = data.score;
    }
}
