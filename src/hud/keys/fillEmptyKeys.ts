import { cm } from '#core/cm';
import type { ShortcutKey } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { RoleModel } from '#net/messages/groups/RoleModel';

const SKILL = 1;

/**
 * Fingers and mouse have keys of their own: whoever comes from the other screen finds on them what he has learnt.
 * `elsewhere`: skills that lie on another key already.
 */
export function fillEmptyKeys(keys: readonly ShortcutKey[], elsewhere: readonly number[] = []): void {
    const { skill } = gd;
    if (keys.some(({ param }) => param)) return;
    Object.values(skill.roleSkillObject?.skillDic ?? {})
        .filter(({ skillId, level }) => level > 0 && !elsewhere.includes(skillId))
        .filter(({ skillId }) => !skill.checkPassiveSkill(skillId) && !cm.skill[skillId]?.passive)
        .slice(0, keys.length)
        .forEach(({ skillId }, at) => {
            RoleModel.ins().send31(keys[at]?.index ?? 0, SKILL, skillId);
        });
}
