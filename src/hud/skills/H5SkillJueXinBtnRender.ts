import { cm } from '#core/cm';
import type { SkillInfo } from '#core/contracts/types';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import type { Row } from '#core/tables/Row';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { dragPicture } from './skillPictures';

/** A skill that can be awakened. */
export interface AwakenedSkill {
    skillInfo: SkillInfo;
    /** How far it has been awakened. */
    lv: number;
    awareness: Row<'skillawareness'>;
}

/** A skill, how far it is awakened, and whether more can be paid. */
export class H5SkillJueXinBtnRender extends skinned(ItemRenderer<AwakenedSkill>, 'H5SkillJueXinBtnRenderSkin') {
    protected override dataChanged(): void {
        const { data } = this;
        if (!data) return;
        const { skillInfo, lv, awareness } = data;
        const { skillId } = skillInfo;
        const isLearnt = skillInfo.level > 0;
        this.img_icon.source = dragPicture(skillId);
        this.txt_name.text = cm.skill[skillId]?.name ?? '';
        this.txt_lv.text = isLearnt ? Lang.get('觉醒等级：{0}', lv) : Lang.get('未学习');
        this.img_red.visible = awareness.cost !== '' && gd.skill.checkSKillJueXinHint(skillId, lv);
        const filters = isLearnt ? null : [FilterUtil.FILTER_GRAY];
        for (const picture of [this.img_bg, this.img_icon]) picture.filters = filters;
    }
}
