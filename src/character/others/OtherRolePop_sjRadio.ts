/** The tabs of the window with another player's pet. */
export const OtherRolePop_sjRadio = { shoujue: 0, equip: 1 } as const;
