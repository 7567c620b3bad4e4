import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { registry } from './registry';

/** What everybody can. */
export const BASIC = 10101;
export const [WARRIOR, MAGE, TAOIST] = [1, 2, 3];

/** The player's choice of the usual attack, by career. */
const USUAL: Readonly<Record<number, number>> = { [MAGE]: 1214, [TAOIST]: 1221 };
/** What a Taoist summons, the better one first, with the setting of each. */
const SUMMONS = [
    [13161, 1250],
    [13131, 1220],
] as const;

export const isOn = (setting: number): boolean => Boolean(gd.player.settingDic[setting]?.state);

/** The skill that the player has put into a setting. */
export const chosenIn = (setting: number): number => gd.player.settingDic[setting]?.value ?? 0;

export const levelOf = (skillId: number): number => gd.skill.roleSkillObject?.skillDic[skillId]?.level ?? 0;

/** Learnt, switched on and not cooling down. */
export const isUsable = (skillId: number): boolean =>
    levelOf(skillId) > 0 && Boolean(gd.skill.roleSkillObject?.skillDic[skillId]?.skillState) && !gd.skill.isCd(skillId);

/** Learnt, not cooling down, and the mana is there. */
export const isReady = (skillId: number): boolean =>
    levelOf(skillId) > 0 && !gd.skill.isCd(skillId) && !gd.skill.checkMP(skillId);

export const usualAttack = (): number => chosenIn(USUAL[gd.player.career] ?? 0) || BASIC;

/** Whether it is a blow of the usual kind, which needs somebody to strike. */
export const isAttack = (skillId: number): boolean => skillId === BASIC || skillId === usualAttack();

/** Whether it is cast for oneself, whoever is near: summons and lasting buffs. */
export const isForOneself = (skillId: number): boolean =>
    [...SUMMONS, ...Object.values(gd.skill.globalBuffSkillids)].some(([id]) => id === skillId);

/** A summon or buff that is due and switched on, or 0. */
export function findAutoSkill(isAllowed: (skillId: number) => boolean): number {
    const { player, skill } = gd;
    if (!skill.roleSkillObject) return 0;
    const isDue = (skillId: number, setting: number): boolean =>
        isOn(setting) && isReady(skillId) && isAllowed(skillId);
    if (player.career === TAOIST) {
        const summon = SUMMONS.find(([id, setting]) => isDue(id, setting) && skill.summonDic && !skill.summonDic[id]);
        if (summon) return summon[0];
    }
    const buffs = Object.values(registry.own?.fighterObject.arpgBuffList ?? {});
    const isCarried = (icon: string): boolean => buffs.some(({ buffId }) => cm.buff[buffId]?.icon === icon);
    const buff = Object.entries(skill.globalBuffSkillids).find(
        ([icon, [skillId, setting]]) => isDue(skillId, setting) && !isCarried(icon),
    );
    return buff?.[1][0] ?? 0;
}
