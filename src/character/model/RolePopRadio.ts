/** Tabs of the character window: equipment, attributes, state, special equipment, skills. */
export const RolePopRadio = { zb: 0, role: 1, zt: 2, tj: 3, jn: 4 } as const;
