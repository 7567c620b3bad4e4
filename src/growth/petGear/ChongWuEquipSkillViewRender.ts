/*
 * Draws one row of the skill list: name, icon and two descriptions, the first of them passed
 * through careerPart with the player's career.
 */
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { ResKind, ResUrl } from '#core/ResUrl';
import type { Row } from '#core/tables/Row';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { careerPart } from '#ui/tips/careerPart';

/** A skill, and what it does. */
export class ChongWuEquipSkillViewRender extends skinned(
    ItemRendererBase<Row<'petSkill'>>,
    'ChongWuEquipSkillViewRenderSkin',
) {
    protected override toInitDataBase(): void {
        const { data } = this;
        // Without data nothing is touched, so texts and icon keep what they showed last.
        if (!data) return;
        this.txt_name.runs = Html.toEle(data.name);
        this.txt_desc.runs = Html.toEle(careerPart(data.desc2, gd.player.career));
        this.txt_desc1.runs = Html.toEle(data.desc3);
        this.img_icon.source = ResUrl.url(data.pic, ResKind.item);
    }
}
