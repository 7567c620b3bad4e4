import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import type { jixianRankData } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { rankPicture } from './own';

/** A place of the ranking: who holds it, and what it is worth. */
export class JiXianRewardCell extends skinned(ItemRendererBase<jixianRankData>, 'JiXianRewardCellSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const { rank, cfgId, type, stage } = this.data;
        const place = gd.jixiantiaozhanData.getOneRank(type, rank);
        this.img_rank.source = rankPicture(rank);
        this.txt_rank.text = rankPicture(rank) ? '' : rank;
        this.txt_name.text = place?.name ?? Lang.get('暂未上榜');
        this.txt_hurt.text = Html.numToWan3(place?.dataValue.toNumber() ?? 0);
        this.list_item.items = BoxUtil.getItemOrBox(cm.jixianRankCfg[type]?.[stage]?.[cfgId]?.reward ?? '');
    }
}
