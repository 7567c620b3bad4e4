import { BoxUtil } from '#core/BoxUtil';
import { Lang } from '#core/Lang';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '../ItemRendererBase';
import { placeSign } from './placeSign';

/** A place and the box that it brings. */
export interface BoxReward {
    rank: number;
    boxid: number;
    /** It is for everybody without a place. */
    canyu: boolean;
}

export class JiangLiRender extends skinned(ItemRendererBase<BoxReward>, 'JiangLiRenderSkin') {
    protected override toInitDataBase(): void {
        const { data } = this;
        if (!data) return;
        this.img_rank.source = placeSign(data.rank);
        this.txt_rank.text = this.img_rank.source ? '' : data.canyu ? Lang.get('参与奖') : data.rank;
        this.list_item.items = BoxUtil.getBoxList(data.boxid) ?? [];
    }
}
