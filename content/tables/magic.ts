import { ITEM, METALS } from './items/ids';
import { magicWeaponId, SETTINGS, TIERS } from './items/magic';
import { table } from './table';

const [METAL] = METALS;
const PRICES = [
    `${ITEM.ironOre}#5&${ITEM.wolfPelt}#3&${ITEM.boundGold}#200`,
    `${METAL}#3&${ITEM.yellowTurban}#5&${ITEM.boundGold}#800`,
];

/** Each recipe brings one of the three categories of its tier. */
export const magicRecipes = table(
    'fabaohecheng',
    Object.fromEntries(
        SETTINGS.map(({ name, group }, at) => [
            at + 1,
            TIERS.map((tier, step) => ({
                id: (at + 1) * 100 + step + 1,
                name: group,
                page2: `${tier.name}${name}`,
                cost: PRICES[step] ?? '',
                random: [1, 2, 3].map(category => `${magicWeaponId(at, category, step)}#1`).join('|'),
                text: `随机打造一件${tier.name}${name}，主攻、主守或主生命。`,
            })),
        ]),
    ),
);
