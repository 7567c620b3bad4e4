/*
 * Lists the pet skills with ids in a fixed range, through one renderer, and centres the window
 * again when it is resized.
 */
import { cm } from '#core/cm';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { centre } from '../shared/centre';
import { ChongWuEquipSkillViewRender } from './ChongWuEquipSkillViewRender';

const [FIRST, LAST] = [1001, 1028];

/** All skills that equipment of pets can have. */
export class ChongWuEquipSkillView extends skinned(UIBase, 'ChongWuEquipSkillViewSkin') {
    override myCreated(): void {
        super.myCreated();
        this.list_skill.itemRenderer = ChongWuEquipSkillViewRender;
        this.addAutoEventListener(this.closeUI, this.btn_close);
    }

    override refr(): void {
        super.refr();
        // Both ends count, so 1028 - 1001 + 1 gives 28 ids; one without a row turns into an empty
        // array, which flatMap drops instead of leaving a gap.
        this.list_skill.items = Array.from({ length: LAST - FIRST + 1 }, (_, at) => cm.petSkill[FIRST + at]).flatMap(
            row => row ?? [],
        );
    }

    override onResize(width: number, height: number): void {
        super.onResize(width, height);
        centre(this, width, height);
    }
}
