import type { ShortcutKey } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { RoleModel } from '#net/messages/groups/RoleModel';

/** What is dragged is a skill, and it comes from the skill page. */
export const [SKILL_DRAG, FROM_SKILLS] = [1, 20];
export const SKILL_KEY = 1;

/** The key of the main screen on which a skill lies. */
export const keyOf = (skillId: number): ShortcutKey | undefined =>
    Object.values(gd.player.mSkillHandDic).find(({ type, param }) => type === SKILL_KEY && param === skillId);

const set = (index: number, key?: ShortcutKey): void =>
    RoleModel.ins().send31(index, key?.param ? key.type : 0, key?.param ?? 0);

/** Puts a skill on a key. If it lay on another one, what this key held goes there. */
export function putOnKey(skillId: number, index: number): void {
    const [before, there] = [keyOf(skillId), gd.player.mSkillHandDic[index]];
    if (before?.index === index) return;
    set(index, { index, type: SKILL_KEY, param: skillId });
    if (before) set(before.index, there);
}

export const clearKey = (index: number): void => set(index);
