import { Capability } from '#core/Capability';
import { cm } from '#core/cm';
import type { SkillInfo } from '#core/contracts/types';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { uim } from '#core/late';
import { ResKind, ResUrl } from '#core/ResUrl';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { DragManager } from '#ui/drag/DragManager';
import { ItemRendererBase } from '#ui/ItemRendererBase';
import { TipKind, TipsManager } from '#ui/tips/TipsManager';

/** What is dragged is a skill, and it comes from this page. */
const [SKILL_DRAG, FROM_PAGE] = [1, 5];
/** Tab of the skill window. */
const SKILLS = 0;

/** Opens the window in which skills are learned and raised. */
export function openSkills(): void {
    if (Capability.mobileUI) uim.show(UIType.H5SkillPop);
    else uim.show(UIType.H5SkillPop, new UIData(undefined, SKILLS));
}

/** A skill of the player: what it is, how far it is learned. */
export class RolePop_jnRender extends skinned(ItemRendererBase<SkillInfo>, 'RolePop_jnRenderSkin') {
    protected override toInitUIInfo(): void {
        if (Capability.mobileUI) this.onTap(({ x, y }) => this.rollover(x, y));
        else {
            this.img_skill.on('rollOver', ({ x, y }) => this.rollover(x, y));
            this.img_skill.on('rollOut', () => this.rollout());
        }
        this.img_skill.on('press', () => this.drag());
        this.txt_state.onTap(event => {
            event.stop();
            openSkills();
        });
    }

    protected override toInitDataBase(): void {
        const { skillId = 0, level = 0 } = this.data ?? {};
        this.img_skill.source = iconOf(skillId);
        this.txt_name.text = cm.skill[skillId]?.name ?? '';
        this.txt_state.text = level > 0 ? Lang.get('{0}级', level) : Lang.get('未学习');
        this.alpha = level > 0 ? 1 : 0.6;
    }

    rollover(x: number, y: number): void {
        TipsManager.Instance.showTips(TipKind.skill, this.data?.skillId, 3, x, y);
    }

    rollout(): void {
        TipsManager.Instance.closeTip();
    }

    /** Learned skills can be put on a key, unless they work by themselves. */
    private drag(): void {
        const { skillId: id = 0, level = 0 } = this.data ?? {};
        if (level > 0 && cm.skill[id]?.passive !== 1)
            DragManager.instance.on(this.img_skill, { type: SKILL_DRAG, id }, FROM_PAGE, iconOf(id));
    }
}

/** Some skills have a picture for each career. */
function iconOf(skillId: number): string {
    const icons = cm.skill[skillId]?.icon.split('#') ?? [];
    const icon = icons[gd.player.career - 1] ?? icons[0];
    return icon ? ResUrl.url(icon, ResKind.skill) : '';
}
