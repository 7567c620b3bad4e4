import type { SkillSign } from './icons';
export const skillIcons: Record<string, SkillSign> = {};
