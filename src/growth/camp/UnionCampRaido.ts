/** Tabs of the camp's window. */
export const UnionCampRaido = { camp: 0, weiWang: 1, lingEquip: 2, zhuhun: 3, lingzhuangStrength: 4 } as const;
