/** Whose buffs a list shows. */
export const BUFFINO_FROM = { SELF: 1, OTHER: 2, MONSTER: 3 } as const;
