import { cm } from '#core/cm';
import type { ShortcutKey } from '#core/contracts/messages';
import { ItemRenderer } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { DragManager } from '#ui/drag/DragManager';
import { FROM_SKILLS, SKILL_DRAG, SKILL_KEY } from './keys';
import { dragPicture, keyPicture } from './skillPictures';

/** A key of the main screen: skills are drawn onto it, and off it again. */
export class H5SkillShortCutRender extends skinned(ItemRenderer<ShortcutKey>, 'H5SkillShortCutRenderSkin') {
    override createChildren(): void {
        super.createChildren();
        Object.assign(this, { anchorX: 0.5, anchorY: 0.5 });
        this.on('press', event => {
            event.stop(); // the finger moves the skill, not the scroller
            this.drag();
        });
    }

    protected override dataChanged(): void {
        this.img_icon.source = keyPicture(this.skillId);
        this.txt_name.text = cm.skill[this.skillId]?.name ?? '';
    }

    /** 0: none lies on it. */
    private get skillId(): number {
        return this.data?.type === SKILL_KEY ? this.data.param : 0;
    }

    private drag(): void {
        const { skillId: id, data } = this;
        const record = { type: SKILL_DRAG, id, ...(data && { index: data.index }) };
        if (id) DragManager.instance.on(this, record, FROM_SKILLS, dragPicture(id));
    }
}
