import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, byCareer, levels, life, mana, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

const MOST = 5;
const CHAOS = 1;
/** From this level on, players must have come far enough themselves. */
const [ADVANCED, FROM_LEVEL_8] = [3, '8'];

/** The chaos itself, and the seven powers in it. */
const POWERS = [
    { name: '混沌', gain: (n: number) => byCareer(4 * n, ...life(60 * n), ...armour(2 * n)) },
    { name: '太初之力', gain: (n: number) => byCareer(0, ...life(50 * n)) },
    { name: '太始之力', gain: (n: number) => byCareer(3 * n) },
    { name: '太素之力', gain: (n: number) => byCareer(0, ...armour(4 * n)) },
    { name: '太易之力', gain: (n: number) => byCareer(0, ...spellArmour(4 * n)) },
    { name: '太极之力', gain: (n: number) => byCareer(0, ...mana(60 * n)) },
    { name: '阴仪之力', gain: (n: number) => byCareer(2 * n, ...spellArmour(3 * n)) },
    { name: '阳仪之力', gain: (n: number) => byCareer(2 * n, ...armour(3 * n)) },
];
export const TYPES = POWERS.map((_, at) => at + 1);

export const powers = table(
    'shenweiCfg',
    Object.fromEntries(
        POWERS.map(({ name, gain }, at) => [
            at + 1,
            levels(MOST).map(level => ({
                level,
                name: at + 1 === CHAOS ? `${name}${level}重` : name,
                ...(level && { attribute: gain(level) }),
                ...(level >= ADVANCED && { conditions: FROM_LEVEL_8 }),
                ...(level < MOST && {
                    cost:
                        at + 1 === CHAOS
                            ? price([ITEM.chaosSource, 3 + 3 * level], [ITEM.boundGold, 500 * (level + 1)])
                            : price([ITEM.chaosSource, 1 + 2 * level]),
                }),
            })),
        ]),
    ),
);

/** Chaos, out of which seven powers grow. */
export default content(() => ({
    tables: {
        stronger: {
            54: { type: 2, name: '混沌之力', desc: '混沌一重，七力齐长', star: 3, link: '1|388', condition: '4' },
        },
        shenweiCfg: powers,
    },
    opens: { 388: { 0: 4 }, 381: { 0: 4 }, 382: { 0: 4 } },
    drops: { [MONSTER.boss]: [loot(ITEM.chaosSource, 1, 4)] },
}));
