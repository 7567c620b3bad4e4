import { BoxUtil } from '#core/BoxUtil';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A sector of the wheel: what can be won, and how likely it is. */
export class RuyiReward extends skinned(ItemRendererBase<Row<'actRuyiConfigs'>>, 'RuyiRewardSkin') {
    protected override toInitDataBase(): void {
        this.item.data = BoxUtil.getOne(this.data?.reward ?? '');
        this.txt_info.text = this.data ? `${this.data.weight}%` : '';
    }
}
