import type { In } from '#core/contracts/messages';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '../ItemRendererBase';
import { placeSign } from './placeSign';

type Entry = NonNullable<In<209002>['playerRankList'][number]>;

/** Somebody who struck the world boss. */
export class YJMLCResultRender extends skinned(ItemRendererBase<Entry>, 'RankRowSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.img_rank.source = placeSign(data.rank);
        this.txt_rank.text = this.img_rank.source ? '' : data.rank;
        this.txt_name.text = data.roleName;
        this.txt_value.text = data.totalHurt.toNumber();
    }
}
