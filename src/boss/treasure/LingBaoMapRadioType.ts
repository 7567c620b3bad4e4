/** Kinds of magic-treasure maps. */
export const LingBaoMapRadioType = { jingjiemap: 0, shilianmap: 1, shaiwangmap: 2, shanggujindimap: 3 } as const;
