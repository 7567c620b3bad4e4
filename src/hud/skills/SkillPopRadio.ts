/** The tabs of the skill window. */
export const SkillPopRadio = { begin: -1, skill: 0, juexin: 1, minwen: 2 } as const;
