import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_3, IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { sales } from '../../../content/tables/selling';
import type { Lot } from '../../game/draws/draw';

const GROUP = 55;
/** Where rebels leave the tokens that a wheel takes. */
const CAMP = '2#155';
export const [LUCKY, HOLIDAY, SECOND, MONEY, RANK, PATTERN, SEEKING, SQUARE] = [
    ...[55001, 55002, 55003, 55004, 55005, 55006, 55007, 55008],
] as const as [number, number, number, number, number, number, number, number];
export const EGGS = 100_031;
const [REWARDS, LUCKY_HUNT] = [54_030, 54_003];

const lot = (itemId: number, count: number, weight: number): Lot => ({ itemId, count, weight });

const PRIZES: readonly Lot[] = [
    lot(IRON_9, 1, 2),
    lot(ITEM.boundGold, 2000, 30),
    lot(ITEM.skillBook, 5, 25),
    lot(ITEM.lingfu, 188, 12),
    lot(ITEM.treasureMap, 2, 15),
    lot(ITEM.runeStone, 5, 25),
    lot(ITEM.dragonSoul, 1, 5),
    lot(ITEM.largePotion, 20, 30),
];
const FESTIVE: readonly Lot[] = [lot(cardOf(LOOK.goldArmour), 1, 1), ...PRIZES.slice(1)];
const PRECIOUS: readonly Lot[] = [
    lot(cardOf(LOOK.invincible), 1, 1),
    lot(ITEM.meteorIron, 5, 25),
    lot(IRON_6, 1, 10),
    lot(ITEM.tigerSoul, 2, 15),
    lot(ITEM.spiritBox, 1, 4),
    lot(ITEM.crystalDust, 8, 25),
    lot(ITEM.weaponSoul, 3, 20),
    lot(ITEM.lingfu, 288, 8),
];
const ROUND: readonly Lot[] = [
    lot(cardOf(LOOK.starRobe), 1, 1),
    lot(ITEM.boundGold, 1000, 40),
    lot(IRON_3, 1, 20),
    lot(ITEM.skillBook, 3, 30),
    lot(ITEM.spiritBox, 1, 3),
    lot(ITEM.largePotion, 10, 40),
    lot(ITEM.runeStone, 3, 30),
    lot(ITEM.dragonSoul, 1, 5),
    lot(ITEM.treasureMap, 1, 20),
    lot(ITEM.lingfu, 66, 15),
    lot(ITEM.wolfSoul, 2, 25),
    lot(ITEM.token, 2, 20),
];
const PETS: readonly Lot[] = [
    lot(ITEM.wolfSoul, 5, 30),
    lot(ITEM.lingfu, 128, 20),
    lot(ITEM.tigerSoul, 2, 15),
    lot(ITEM.skillBook, 8, 30),
    lot(ITEM.dragonSoul, 2, 3),
    lot(ITEM.potion, 50, 40),
    lot(ITEM.spiritBox, 1, 5),
    lot(ITEM.treasureMap, 3, 20),
];

/** How many times its cost a draw of the money wheel brings, in hundredths, and how likely that is. */
const TIMES = [
    [120, 30],
    [300, 3],
    [150, 20],
    [200, 8],
    [110, 30],
    [500, 1],
    [130, 25],
    [180, 12],
    [120, 30],
    [250, 5],
] as const;
/** Talismans that one draw after the other costs. */
const MONEY_COSTS = [20, 50, 100, 200, 300, 500, 800, 1000, 1500, 2000];
const MONEY_ROW = 55_004;

export interface Wheel {
    lots: readonly Lot[];
    /** The first draw is a gift; each of these sums of yuan, paid since the activity began, earns another one. */
    earns?: readonly number[];
    /** What is missing for the next draw is told in these: how many of them make a yuan. */
    unit?: number;
    /** What each draw of a pass costs. */
    costs?: readonly (readonly [item: number, count: number])[];
    /** How often all prizes come back once they have been won. */
    passes?: number;
    /** What then takes the place of the first one. */
    renewed?: Lot;
    /** Points of a draw. */
    points?: number;
    /** Others hear who has won one of these. */
    top?: readonly number[];
}

const SUMS = [6, 30, 68, 128, 198, 328, 648];
const [TALISMANS, CENTS] = [10, 100];
const rising = (item: number, ...counts: number[]) => counts.map(count => [item, count] as const);

/** Wheels whose prizes can be won once each. */
export const WHEELS: Readonly<Record<number, Wheel>> = {
    [LUCKY]: { lots: PRIZES, earns: SUMS, unit: TALISMANS },
    [HOLIDAY]: { lots: FESTIVE, earns: SUMS, unit: CENTS },
    [SECOND]: { lots: PRECIOUS, earns: SUMS, unit: TALISMANS },
    [MONEY]: {
        lots: TIMES.map(([times, weight], at) => lot(ITEM.boundLingfu, times, weight + at / 1000)),
        earns: [6, 30, 68, 98, 128, 198, 328, 448, 648],
        unit: CENTS,
        costs: rising(ITEM.lingfu, ...MONEY_COSTS),
    },
    [PATTERN]: {
        lots: PRECIOUS,
        costs: rising(ITEM.token, 1, 1, 2, 2, 3, 3, 4, 5),
        passes: 3,
        renewed: lot(IRON_9, 2, 1),
    },
    [SEEKING]: { lots: PRIZES, points: 2, passes: 10 },
    [SQUARE]: {
        lots: ROUND,
        costs: rising(ITEM.treasureMap, 1, 1, 1, 2, 2, 2, 3, 3, 3, 4, 4, 5),
        top: [0, 4, 7],
    },
    [EGGS]: { lots: PETS, costs: rising(ITEM.lingfu, 10, 20, 30, 50, 80, 100, 150, 200) },
};

const TIERS = [
    { yuan: 6, points: 10, most: 5 },
    { yuan: 30, points: 20, most: 5 },
    { yuan: 98, points: 40, most: 5 },
];
/** The wheel of points: tiers of what is paid on one day earn them. */
export const RANKED = { lots: PRIZES, tiers: TIERS, costs: [10, 20, 30, 40, 50, 60, 70, 70] } as const;

const cells = ({ lots, costs = [] }: Wheel) =>
    Object.fromEntries(
        lots.map(({ itemId, count }, index) => {
            const cost = costs[index];
            return [index, { index, item: price([itemId, count]), cost: cost ? price(cost) : '' }];
        }),
    );

/** Wheels of fortune, a ring of prizes, and eggs. */
export default content(() => ({
    global: { [MONEY_ROW]: price(...(WHEELS[MONEY]?.costs ?? [])) },
    tables: {
        activitys: {
            ...sales(
                GROUP,
                { id: LUCKY, name: '幸运转盘', showType: 100_004 },
                { id: HOLIDAY, name: '佳节转盘', showType: 21_009 },
                { id: SECOND, name: '福星转盘', showType: 100_005 },
                { id: MONEY, name: '聚宝转盘', showType: 100_050, remarks: String(MONEY_ROW) },
                {
                    id: RANK,
                    name: '积分转盘',
                    showType: 100_009,
                    param: RANKED.costs.join('#'),
                    remarks: TIERS.map(({ yuan, points, most }) => `${CENTS * yuan}#${points}#${most}`).join('&'),
                    description: '每日充值达标可得积分，每档每日一次。<br>积分用于抽奖，每件奖励仅得一次。',
                },
                {
                    id: PATTERN,
                    name: '龙纹转盘',
                    showType: 100_011,
                    link: CAMP,
                    description: '消耗神秘信物抽奖，每件奖励每轮仅可获得一次。<br>全部抽完后奖励重置。',
                },
                { id: SEEKING, name: '寻龙转盘', showType: 100_051, param: '10&2' },
                { id: SQUARE, name: '幸运抽奖', showType: 100_015 },
            ),
            ...sales(100, {
                id: EGGS,
                name: '宠物乐园',
                showType: 100_013,
                param: price(...(WHEELS[EGGS]?.costs ?? [])),
            }),
            ...sales(54, {
                id: REWARDS,
                name: '幸运好礼',
                showType: 253,
                param: String(LUCKY_HUNT),
                link: `1#536#54#${LUCKY_HUNT}`,
            }),
        },
        fuliwheel: {
            ...Object.fromEntries(Object.entries(WHEELS).map(([id, wheel]) => [id, cells(wheel)])),
            [MONEY]: Object.fromEntries(TIMES.map(([returncost], index) => [index, { index, returncost }])),
        },
        fuliwheelNew: {
            [RANK]: {
                1: Object.fromEntries(RANKED.lots.map((lot, at) => [at, { item: price([lot.itemId, lot.count]) }])),
            },
        },
    },
}));
