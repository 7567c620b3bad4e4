import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A star of a rank; it shines once the player has it. */
export class ShiZhuangStarItem extends skinned(ItemRendererBase<Row<'shengjie'>>, 'ShiZhuangDunPaiStarItem') {
    protected override toInitDataBase(): void {
        const { data } = this;
        const reached = cm.shengjie[gd.shizhuangdunpaiup.curInfoDic[data?.type ?? 0] ?? 0]?.star ?? 0;
        this.img_on.visible = reached >= (data?.star ?? 0);
        this.img_off.visible = !this.img_on.visible;
    }
}
