/** Attributes that come as a minimum and a maximum and are shown as one: "100-200". */
interface Pair {
    readonly low: number;
    readonly high: number;
    readonly name: string;
    readonly newName?: string;
}

const PAIRS: readonly Pair[] = [
    { low: 4, high: 5, name: '攻　　击' },
    { low: 6, high: 7, name: '防　　御' },
    { low: 20, high: 21, name: '魔　　防' },
    { low: 92, high: 93, name: '魔　　法' },
    { low: 94, high: 95, name: '道　　术' },
    { low: 121, high: 120, name: '攻 魔 道', newName: '攻魔道' },
    { low: 1006, high: 1007, name: '防御加成' },
    { low: 1020, high: 1021, name: '魔防加成' },
];

/** Bonuses of titles: partners, but shown apart. */
const TITLE_PAIRS: readonly (readonly [number, number])[] = [
    [1004, 1005],
    [1092, 1093],
    [1094, 1095],
];

const NAMES: Readonly<Record<number, string>> = {
    1004: '攻击加成',
    1092: '魔法加成',
    1094: '道术加成',
    10: '暴伤增加',
    67: '暴伤减免',
};

const byLow = new Map(PAIRS.map(pair => [pair.low, pair]));
const partners = new Map<number, number>();
for (const [low, high] of [...PAIRS.map(({ low, high }) => [low, high] as const), ...TITLE_PAIRS]) {
    partners.set(low, high);
    partners.set(high, low);
}

export const isSpecialAttr = (id: number): boolean => byLow.has(id);
export const isSpecialAttrMax = (id: number): boolean => PAIRS.some(pair => pair.high === id);
/** The maximum that belongs to a minimum; any other id as it is. */
export const getMaxAttrId = (id: number): number => byLow.get(id)?.high ?? id;
/** The other half of a pair; any other id as it is. */
export const getSpecialAttrId = (id: number): number => partners.get(id) ?? id;
export const getSpecialAttrName = (id: number): string | undefined => byLow.get(id)?.name ?? NAMES[id];
export const getSpecialAttrNewName = (id: number): string | undefined =>
    byLow.get(id)?.newName ?? getSpecialAttrName(id);
export const isTitleAttr = (id: number): boolean => TITLE_PAIRS.some(pair => pair.includes(id));
/** The attack minimums of the three careers. */
export const isGMD = (id: number): boolean => [4, 92, 94].includes(id);
export const isAttackAttr = (id: number): boolean => [4, 5, 92, 93, 94, 95].includes(id);
