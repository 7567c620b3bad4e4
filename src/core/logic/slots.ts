/** Which growth system an equipment slot belongs to. A missing slot and 0 belong to none. */
const within =
    (...ranges: readonly (readonly [first: number, last: number])[]) =>
    (slot: number): boolean =>
        ranges.some(([first, last]) => slot >= first && slot <= last);

const among = (...slots: readonly number[]) => within(...slots.map((slot): [number, number] => [slot, slot]));

const ordinary = within([1, 10]);
const spiritRoots = within([71, 80]);
const divineWeapons = within([330, 341], [354, 365]);
const shenZhou = within([221, 232]);

export const slotGroups = {
    isZhanZhuang: ordinary,
    isZhanZhuang2: ordinary,
    isSpecialZhanZhuang: among(1, 4, 5, 319, 401, 402, 406),
    isLongzhuangEquip: within([11, 20]),
    isLingBao: within([41, 44]),
    isTejieEquip: within([41, 44], [324, 325]),
    isLingGen: spiritRoots,
    isLingEquip: spiritRoots,
    isShenBing: spiritRoots,
    isWuXingEquip: within([90, 94]),
    isZhuanShuShenqi: within([155, 158]),
    isJuexue: within([159, 170]),
    isRuneEquip: within([171, 179]),
    isXiaEquip: within([180, 189], [202, 203]),
    isPetEquip: within([190, 195]),
    isZhuJiEquip: within([196, 201]),
    isLingNengEquip: within([211, 220]),
    isShenZhouEquip: shenZhou,
    isAutoEquip: shenZhou,
    isZuoQiEquip: within([311, 314]),
    isFaBao: within([319, 323]),
    isShenbing: divineWeapons,
    isShenbingEquip: divineWeapons,
    isKing: within([501, 504]),
    isZhenFaEquip: within([601, 606]),
    isDD: within([701, 702]),
    isZhenyanEquip: within([920, 928]),
    isXunYunBao: (_slot: number): boolean => false,
};

/** Slots that show another slot's picture while they are empty. */
const PICTURES: Readonly<Record<number, number>> = {
    218: 3,
    5: 4,
    213: 4,
    219: 4,
    214: 5,
    7: 6,
    212: 6,
    220: 6,
    217: 8,
    216: 9,
    41: 43,
    43: 43,
    324: 43,
    42: 44,
    44: 44,
    325: 44,
};

/** The number of the picture that an empty slot shows ("grid_" and the number). */
export const changeSubType = (slot: number): number => PICTURES[slot] ?? slot;

/** Rings and bracelets come in pairs: slot -> the other one. */
const TWINS: Readonly<Record<number, number>> = { 2: 9, 9: 2, 3: 10, 10: 3 };

export const twinSlot = (slot: number): number | undefined => TWINS[slot];

/** Where else pieces for a slot can be worn: an item names the first slot of its pair. */
export const secondSlot = (slot: number): number | undefined => (slot === 2 || slot === 3 ? TWINS[slot] : undefined);

/** The second slot of a pair, unless `first` asks for the first one. */
export const checkSubType2 = (slot: number, first: boolean): number =>
    !first && (slot === 2 || slot === 3) ? (TWINS[slot] ?? slot) : slot;

/** Whether a piece for one slot can be worn in the other. */
export const judge2 = (slot: number, other: number): boolean => slot === other || TWINS[slot] === other;
