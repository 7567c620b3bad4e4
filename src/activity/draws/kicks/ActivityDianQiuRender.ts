import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

/** A kick: the ball, or the number of the zone that it went to. */
export class ActivityDianQiuRender extends skinned(ItemRendererBase<Row<'dianqiu'>>, 'ActivityDianQiuRenderSkin') {
    protected override toInitDataBase(): void {
        if (!this.data) return;
        const number = gd.activity.getRandomNumberByCfgId(this.data.id);
        this.txt_name.text = Lang.get('第{0}次点球', this.data.index);
        this.img_qiu.visible = number < 0;
        this.txt_num.text = number < 0 ? '' : number;
    }

    /** The ball has left; its number comes once it has landed. */
    kick(): void {
        this.img_qiu.visible = false;
        this.txt_num.text = '';
    }
}
