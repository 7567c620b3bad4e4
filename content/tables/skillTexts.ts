/*
 * Gives each skill a level 0 row in skillawareness that holds its description. The awakenings
 * table spreads that row into its own level 0, so the player can read the text before any
 * awakening.
 */
import { skillNumbers } from './practice';
import { SKILL } from './skills';
import { table } from './table';

const TEXTS: Record<number, string> = {
    [SKILL.attack]: '以手中兵器攻击目标。',
    [SKILL.pierce]: '向前突刺，可隔一步伤敌。',
    [SKILL.sweep]: '横扫身边的所有敌人。',
    [SKILL.flameBlade]: '烈火附刃，重创眼前的敌人。',
    [SKILL.sunBlade]: '凝聚全身之力的一斩。',
    [SKILL.fireball]: '掷出火球，灼烧远处的敌人。',
    [SKILL.lightning]: '召来落雷，击中远处的敌人。',
    [SKILL.frost]: '降下冰雪，伤及目标周围的敌人。',
    [SKILL.meteor]: '引来流火，焚烧目标周围的敌人。',
    [SKILL.talisman]: '祭出灵符，击伤远处的敌人。',
    [SKILL.poison]: '令目标中毒，在一段时间内持续失去生命。',
    [SKILL.beast]: '召来灵狼并肩作战；它倒下后，片刻便会归来。',
    [SKILL.trinity]: '天地人三才合一，重创远处的敌人。',
    [SKILL.dragon]: '剑气化龙，伤及目标周围的敌人。',
};

/** What each skill does, and when it is learned. */
export const skillTexts = table(
    'skillawareness',
    Object.fromEntries(
        Object.entries(TEXTS).map(([id, text]) => {
            // A skill without numbers counts as learned at level 1, and then the line about the
            // learning level is left out.
            const { level = 1 } = skillNumbers[Number(id)] ?? {};
            return [id, { 0: { special_information: level > 1 ? `${text}<br>达到${level}级时习得。` : text } }];
        }),
    ),
);
