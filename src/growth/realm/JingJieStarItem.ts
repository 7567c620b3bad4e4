import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

type Step = Row<'jingjie'>;

/** A step within a great realm; it shines once the player has taken it. */
export class JingJieStarItem extends skinned(ItemRendererBase<Step>, 'ShiZhuangDunPaiStarItem') {
    protected override toInitDataBase(): void {
        const reached = cm.jingjie[gd.player.curJingJieLevelId]?.miniLevel ?? 0;
        this.img_on.visible = reached >= (this.data?.miniLevel ?? 0);
        this.img_off.visible = !this.img_on.visible;
    }
}
