import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { hasWindow } from '#ui/hasWindow';
import { UIBase } from '#ui/UIBase';
import { openSkills } from './RolePop_jnRender';

/** The player's skills. */
export class RolePop_jn extends skinned(UIBase, 'RolePop_jnSkin') {
    override myCreated(): void {
        super.myCreated();
        this.txt_hint.visible = !Capability.mobileUI;
        this.addAutoEventListener(openSkills, this.btn_link);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.skill);
        this.btn_link.visible = hasWindow(UIType.H5SkillPop);
        this.showSkills();
    }

    override update(id: number): void {
        if (id === Notif.skillsChanged) this.redraw(this.showSkills);
    }

    showSkills(): void {
        this.list_skill.items = gd.skill.roleSkillObject?.skilArr ?? [];
    }
}
