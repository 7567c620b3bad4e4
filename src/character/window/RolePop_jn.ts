/*
 * Lists the player's skills, with a button to the skill window. Opening binds the page to gd.skill
 * and sets up the button and the list; later news of changed skills redraws the list alone.
 */
import { Capability } from '#core/Capability';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { skinned } from '#kit/skins/skinned';
import { UIBase } from '#ui/UIBase';
import { openSkills } from './RolePop_jnRender';

/** Keys, for fingers only; awakenings; inscriptions. */
const SKILL_TABS = [0, 1, 2];
const isOpen = (tab: number): boolean =>
    Logic.checkShowPageBtn(UIType.H5SkillPop, tab) && Logic.checkOpenLevel(UIType.H5SkillPop, tab);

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
        // One open tab is enough: if only tab 2 passes both checks in isOpen, the button still
        // shows.
        this.btn_link.visible = SKILL_TABS.some(tab => isOpen(tab));
        this.btn_link.label = Lang.get(Capability.mobileUI ? '技能按键' : '技能成长');
        this.showSkills();
    }

    override update(id: number): void {
        if (id === Notif.skillsChanged) this.redraw(this.showSkills);
    }

    showSkills(): void {
        // Before there is a skill object the list is empty rather than an error.
        this.list_skill.items = gd.skill.roleSkillObject?.skilArr ?? [];
    }
}
