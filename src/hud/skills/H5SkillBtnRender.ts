import { cm } from '#core/cm';
import type { SkillInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { DragManager } from '#ui/drag/DragManager';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';
import { FROM_SKILLS, keyOf, SKILL_DRAG } from './keys';
import { dragPicture, isPassive, keyPicture } from './skillPictures';

const FROM_PAGE = 3;

/** A learnt skill: it is drawn onto a key, unless it lies on one already. */
export class H5SkillBtnRender extends skinned(ItemRenderer<SkillInfo>, 'H5SkillBtnRenderSkin') {
    override createChildren(): void {
        super.createChildren();
        this.on('press', () => this.drag());
        this.onTap(({ x, y }) => TipsManager.Instance.showTips(TipKind.skill, this.data?.skillId, FROM_PAGE, x, y));
    }

    protected override dataChanged(): void {
        const { skillId = 0 } = this.data ?? {};
        const passive = isPassive(skillId);
        this.img_icon.source = passive ? '' : keyPicture(skillId);
        this.img_icon0.source = passive ? dragPicture(skillId) : '';
        this.txt_name.text = cm.skill[skillId]?.name ?? '';
        this.img_ypz.visible = keyOf(skillId) !== undefined;
    }

    private drag(): void {
        const { skillId: id = 0 } = this.data ?? {};
        if (gd.skill.checkSkillIsLearn(id) && !keyOf(id))
            DragManager.instance.on(this, { type: SKILL_DRAG, id }, FROM_SKILLS, dragPicture(id));
    }
}
