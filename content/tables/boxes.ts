import { equipmentId } from './items/equipment';
import { ITEM } from './items/ids';
import { cardOf, LOOK } from './looks';

type Prize = readonly [itemId: number, count: number];

/** Prizes that are equally likely; `chance`: of the whole group, 0 to 1. */
interface PrizeGroup {
    chance: number;
    prizes: readonly Prize[];
}

/** Boxes that give one of their prizes. */
export const draws: Readonly<Record<number, readonly PrizeGroup[]>> = {
    [ITEM.stripBox]: [
        {
            chance: 0.75,
            prizes: [
                [ITEM.boundGold, 300],
                [ITEM.smallPotion, 10],
                [ITEM.potion, 5],
                [ITEM.rations, 5],
                [ITEM.randomScroll, 3],
                [ITEM.returnScroll, 3],
                [ITEM.ironOre, 5],
            ],
        },
        {
            chance: 0.2,
            prizes: [
                [ITEM.boundGold, 800],
                [ITEM.largePotion, 5],
                [ITEM.flyingSwallow, 3],
                [equipmentId(5, 0, 2), 1],
                [equipmentId(6, 0, 2), 1],
            ],
        },
        {
            chance: 0.05,
            prizes: [
                [ITEM.boundLingfu, 50],
                [ITEM.officerBox, 1],
                [cardOf(LOOK.pheasantCrown), 1],
                [equipmentId(8, 0, 3), 1],
            ],
        },
    ],
    [ITEM.wheelBox]: [
        {
            chance: 0.7,
            prizes: [
                [ITEM.boundGold, 300],
                [ITEM.potion, 5],
                [ITEM.largePotion, 3],
                [ITEM.flyingSwallow, 2],
            ],
        },
        {
            chance: 0.25,
            prizes: [
                [ITEM.boundGold, 1000],
                [ITEM.boundLingfu, 20],
                [ITEM.soldierBox, 1],
            ],
        },
        { chance: 0.05, prizes: [[cardOf(LOOK.jadeGown), 1]] },
    ],
    [ITEM.ringBox]: [
        {
            chance: 0.8,
            prizes: [
                [ITEM.boundGold, 500],
                [ITEM.potion, 8],
                [ITEM.tigerBone, 2],
                [ITEM.yellowTurban, 3],
                [ITEM.rations, 8],
                [ITEM.flyingSwallow, 2],
            ],
        },
        {
            chance: 0.2,
            prizes: [
                [ITEM.largePotion, 10],
                [ITEM.boundLingfu, 30],
                [equipmentId(4, 0, 3), 1],
                [equipmentId(7, 0, 3), 1],
            ],
        },
    ],
};

/** The number of a group among the boxes. */
export const groupId = (boxId: number, at: number): number => boxId * 10 + at + 1;

/** A box names its groups, and each group has a row of its own. */
export const prizeBoxes = Object.fromEntries(
    Object.entries(draws).flatMap(([key, groups]) => {
        const boxId = Number(key);
        const rows = groups.map(({ prizes }, at) => {
            return [groupId(boxId, at), { isShow: 1, items: prizes.map(prize => prize.join('-')).join('#') }] as const;
        });
        return [[boxId, { isShow: 1, items: rows.map(([id]) => `${id}-1`).join('#') }] as const, ...rows];
    }),
);

const choice = (...prizes: Prize[]): string => prizes.map(prize => prize.join('#')).join(';');

/** Bags that hold whatever the player chooses. */
export const gifts: Readonly<Record<number, string>> = {
    [ITEM.villagersGift]: choice(
        [ITEM.smallPotion, 15],
        [ITEM.rations, 5],
        [ITEM.returnScroll, 5],
        [ITEM.boundGold, 300],
    ),
    [ITEM.merchantCasket]: choice(
        [ITEM.largePotion, 20],
        [ITEM.flyingSwallow, 10],
        [ITEM.officerBox, 1],
        [equipmentId(6, 0, 3), 1],
        [equipmentId(8, 0, 3), 1],
        [cardOf(LOOK.jadeGown), 1],
    ),
};
