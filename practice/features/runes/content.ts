import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, attack, gains, levels, life, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

const FIRST_POSITION = 221;
const FIRST_THING = 139_000;
const INSCRIPTION = 13;
const RUNE = 2;
const MOST = 3;
const ELEMENTS = ['神火', '神木', '神冰', '神雷'];
const KINDS = [
    { name: '攻纹玉', icon: 9031, gain: attack(1.5) },
    { name: '御纹玉', icon: 9029, gain: armour(2) },
    { name: '命纹玉', icon: 9030, gain: life(25) },
];
const QUALITIES = ['green', 'blue', 'purple'] as const;
const GRADES = ['一阶', '二阶', '三阶'];

const idOf = (element: number, kind: number, level: number): number => FIRST_THING + 100 * element + 10 * kind + level;

/** Rune -> where it fits, what it gives, and what it can become. */
export const runes = new Map(
    ELEMENTS.flatMap((elementName, at) =>
        KINDS.flatMap(({ name, icon, gain }, kind) =>
            levels(MOST, 1).map(level => {
                const id = idOf(at + 1, kind, level);
                const rune = {
                    id,
                    element: at + 1,
                    kind,
                    level,
                    icon,
                    series: `${elementName}${name}`,
                    kindName: name,
                    positions: [0, 1, 2].map(place => FIRST_POSITION + 3 * at + place),
                    attributes: gains(...gain.map(([attribute, value]) => [attribute, value * level ** 1.4] as const)),
                    next: level < MOST ? idOf(at + 1, kind, level + 1) : 0,
                    cost: price([id, 3], [ITEM.boundGold, 400 * level]),
                };
                return [id, rune] as const;
            }),
        ),
    ),
);

export const suits = table(
    'zhouwensuit',
    Object.fromEntries(
        ELEMENTS.map((_, at) => [
            at + 1,
            [3, 9, 18].map((Level, step) => ({
                id: 10 * (at + 1) + step,
                Level,
                attribute: gains(...life(12 * Level), ...attack(Level / 2)),
            })),
        ]),
    ),
);

/** Runes for the holes of the spells that are worn. */
export default content(() => ({
    tables: {
        xinfa2: Object.fromEntries(
            [...runes].map(([id, { kindName, kind, element, level, next, cost, positions }]) => [
                id,
                {
                    itemid: id,
                    itemName: kindName,
                    type: RUNE,
                    subType: kind,
                    suittype: element,
                    xinfaLevel: level,
                    equipid: positions.join('#'),
                    ...(next && { product: next, material: cost }),
                },
            ]),
        ),
        zhouwensuit: suits,
    },
    things: Object.fromEntries(
        [...runes].map(([id, { series, level, icon, attributes }]) => [
            id,
            {
                name: `${GRADES[level - 1]}${series}`,
                icon,
                kind: INSCRIPTION,
                typeText: '咒纹玉',
                attributes,
                quality: QUALITIES[level - 1] ?? 'green',
                description: '可镶嵌于同系神咒，三枚同阶纹玉可升为更高一阶。',
            },
        ]),
    ),
    drops: {
        [MONSTER.bear]: [loot(idOf(1, 0, 1), 0.05), loot(idOf(2, 2, 1), 0.05)],
        [MONSTER.tiger]: [loot(idOf(3, 1, 1), 0.05), loot(idOf(4, 0, 1), 0.05)],
        [MONSTER.boss]: [1, 2, 3, 4].map(element => loot(idOf(element, element % 3, 2), 0.3)),
    },
}));
