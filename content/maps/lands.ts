/** Numbers of land that more than one map uses. */
export const LAIRS = { camp: 160001, ruins: 160002 } as const;
export const ARENA = 160013;
