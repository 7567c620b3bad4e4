import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { emIns, uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { Group } from '#kit/Group';
import { ArpgFirstPlayerAI } from '#world/ai/ArpgFirstPlayerAI';
import { isHonourMap } from '#world/ai/enemies';
import { registry } from '#world/ai/registry';
import { H5ExclusiveSkillBtn } from './H5ExclusiveSkillBtn';

/** The skills that a map or a battle grants for a while, and their buttons. */
export class GrantedSkills {
    h5exclusiveskillBtn: H5ExclusiveSkillBtn | null = null;
    private randomskillBtn = false;
    private shownSkill = 0;

    /** `place`: the group for what shows for a while only. */
    constructor(private readonly place: () => Group) {}

    /** A skill has been cast. */
    updatekeycd(id: number): void {
        if (id === gd.arpgInst.mapskillid) this.h5exclusiveskillBtn?.setCD();
    }

    /** The map grants a skill, or none any more. */
    updateMapSkill(): void {
        const { mapskillid } = gd.arpgInst;
        if (mapskillid === this.shownSkill) return;
        this.shownSkill = mapskillid;
        if (!cm.skill[mapskillid]) {
            this.h5exclusiveskillBtn?.dispose();
            this.h5exclusiveskillBtn = null;
            return;
        }
        this.h5exclusiveskillBtn ??= this.place().addChild(new H5ExclusiveSkillBtn());
        this.h5exclusiveskillBtn.setState();
        this.h5exclusiveskillBtn.setCD(); // it may still rest from before
    }

    /** Whoever comes back into a battle still has the skill that he chose there. */
    lookForBattleSkill(): void {
        if (!this.randomskillBtn && isHonourMap() && battleSkill()) this.showRandomBtn();
    }

    /** A battle has granted a skill. */
    showRandomBtn(): void {
        if (!this.randomskillBtn) uim.show(UIType.RandomSkillBtn1);
        this.randomskillBtn = true;
    }

    /** Casts the skill of the battle, else that of the map. */
    usespskill(): void {
        const { own } = registry;
        const skillId = battleSkill()?.id ?? gd.arpgInst.mapskillid;
        const ai = own?._entityAI;
        if (!skillId || !own || !(ai instanceof ArpgFirstPlayerAI)) return;
        if (!own._entityTargetId) emIns.selectEntity(ai.findAttEnemy()?.uid);
        ai.WaiuseSkill(skillId);
    }

    /** The battles between servers are over: their skills go. */
    removeRandomBtn(): void {
        const { arpgInst, skill, honourbattle } = gd;
        if (uim.getUI(UIType.RandomSkillBtn1)) uim.hide(UIType.RandomSkillBtn1);
        this.randomskillBtn = false;
        const granted = skillOfBuff(honourbattle.myBuffPanelInfo?.select);
        if (granted) {
            delete skill.skillCDs[granted];
            if (!cm.skill[granted]) return;
        }
        if (arpgInst.mapskillid) delete skill.skillCDs[arpgInst.mapskillid];
        Object.assign(arpgInst, { mapskillid: 0, mapskillLevel: 0 });
        this.updateMapSkill();
    }
}

const skillOfBuff = (select = 0): number => readNumbers(cm.buffchoose[select]?.skillId ?? '')[0] ?? 0;

/** The skill that the player has chosen in a battle. */
const battleSkill = (): Row<'skill'> | undefined => cm.skill[skillOfBuff(gd.honourbattle.myBuffPanelInfo?.select)];
