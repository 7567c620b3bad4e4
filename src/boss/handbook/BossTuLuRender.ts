import { Html } from '#core/Html';
import { Logic } from '#core/Logic';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import type { BossRow } from '../model/bossRows';

/** A sky coffin in its list; its name is a picture, where there is one. */
export class BossTuLuRender extends skinned(ItemRendererBase<BossRow>, 'BossTuLuRenderSkin') {
    protected override toInitDataBase(): void {
        const [picture = '', name = ''] = this.data?.typeName.split('#') ?? [];
        this.img_name.source = picture;
        this.txt_name.text = picture ? '' : name;
        const condition = Logic.getConditionListShow(this.data?.openCondition);
        this.txt_condition.runs = Html.toEle(condition);
        this.scro_condition.visible = condition !== ''; // else the name stands in the middle
    }
}
