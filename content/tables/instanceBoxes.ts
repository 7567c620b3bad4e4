import { price } from './growing';
import { ITEM } from './items/ids';

/** Boxes with what instances pay; their rows show them to players. */
export const PAY = { small: 3201, medium: 3202, large: 3203 } as const;

const goods = {
    [PAY.small]: price([ITEM.boundGold, 400], [ITEM.potion, 3], [ITEM.skillBook, 1]),
    [PAY.medium]: price([ITEM.boundGold, 900], [ITEM.largePotion, 3], [ITEM.skillBook, 2], [ITEM.runeStone, 1]),
    [PAY.large]: price([ITEM.boundGold, 1800], [ITEM.militaryOrder, 2], [ITEM.runeStone, 3], [ITEM.officerBox, 1]),
};

/** The same as things that are handed over. */
export const payOf = (box: number): string => goods[box as keyof typeof goods] ?? '';

export const payBoxes = Object.fromEntries(
    Object.entries(goods).map(([box, text]) => [
        box,
        { items: text.replaceAll('&', ';').replaceAll('#', '-').replaceAll(';', '#') },
    ]),
);

const BOX = 2;

/** The boxes as things, by which windows know what is in them. */
export const payThings = Object.fromEntries(
    Object.entries({ [PAY.small]: '小战利箱', [PAY.medium]: '战利箱', [PAY.large]: '大战利箱' }).map(([id, name]) => [
        id,
        {
            name,
            typeText: '宝箱',
            stack: 99,
            useType: BOX,
            icon: ITEM.beginnerBox,
            description: '装着副本中的战利品。',
        },
    ]),
);
