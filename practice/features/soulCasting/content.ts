import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { armour, attack, gains, levels, life, mana, price, spellArmour } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { SETS, setPiece } from '../../../content/tables/items/sets';
import { MASTER } from '../../../content/tables/masters';
import { MONSTER } from '../../../content/tables/monsters';

const KIND = 1;
export const TIERS = 5;
const [STONE, PURE_STONE] = [13_921, 13_922];
export const POSITIONS = SETS.rite.positions;
/** Item#count: what a roll costs, and the better one; then what one and two locked lines cost. */
export const PRICES = [price([STONE, 1]), price([PURE_STONE, 1])] as const;
export const LOCK_PRICES = [price([ITEM.boundGold, 500]), price([ITEM.boundGold, 1500])] as const;

const LINES: readonly {
    name: string;
    worth: number;
    gain: (value: number) => readonly (readonly [attribute: number, value: number])[];
}[] = [
    { name: '生命', worth: 30, gain: life },
    { name: '法力', worth: 30, gain: mana },
    { name: '攻击', worth: 2, gain: attack },
    { name: '防御', worth: 2, gain: armour },
    { name: '魔防', worth: 2, gain: spellArmour },
];
export const TYPES = LINES.map((_, at) => at + 1);
export const lineId = (type: number, tier: number): number => type * 10 + tier;

const lines = LINES.flatMap(({ name, worth, gain }, at) =>
    levels(TIERS).map(tier => {
        const value = worth * tier;
        return { id: lineId(at + 1, tier), tier, text: `${name} +${value}`, attributes: gains(...gain(value)) };
    }),
);
export const attributesOf = new Map(lines.map(({ id, attributes }) => [id, attributes]));
export const scoreOf = (line: number): number => 10 * (line % 10);

/** What the scores of all pieces together bring. */
export const SCORES = [100, 250, 450, 700].map((pingfen, at) => ({
    id: at + 1,
    name: `${['初', '凝', '聚', '归'][at]}魂`,
    pingfen,
    param: gains(...life(80 * (at + 1)), ...armour(4 * (at + 1))),
}));

/** Souls that are cast into soul rings. */
export default content(() => ({
    tables: {
        lingGenXiLian2: {
            [KIND]: Object.fromEntries(
                lines.map(({ id, tier, text }) => [
                    id,
                    {
                        pingfen: scoreOf(id),
                        tips: text,
                        ...(tier === TIERS && { type2: 2, tips2: '魂光圆满' }),
                    },
                ]),
            ),
        },
        lingGenScore: { [KIND]: Object.fromEntries(SCORES.map(tier => [tier.id, tier])) },
        wayGeter: { [STONE]: { name: '铸魂石', iconLink: '2#4' }, [PURE_STONE]: { name: '天工魂石', iconLink: '2#4' } },
    },
    things: {
        [STONE]: {
            name: '铸魂石',
            icon: 9078,
            quality: 'blue',
            typeText: '材料',
            stack: 999,
            ways: STONE,
            description: '可为魂环铸入新的属性。',
        },
        [PURE_STONE]: {
            name: '天工魂石',
            icon: 9080,
            quality: 'purple',
            typeText: '材料',
            stack: 999,
            ways: PURE_STONE,
            description: '可为魂环铸入更好的属性。',
        },
    },
    global: {
        42870: [...PRICES, ...PRICES].join('&'),
        42871: LOCK_PRICES.join('&'),
        43462: POSITIONS.map(position => `${position}#${KIND}`).join('&'),
    },
    services: { [MASTER.inventor]: { 铸入魂力: '1#321#2' } },
    drops: {
        [MONSTER.rebel]: [loot(STONE, 0.15), ...POSITIONS.map(at => loot(setPiece(at), 0.01))],
        [MONSTER.boss]: [loot(STONE, 1, 5), loot(PURE_STONE, 0.8, 2)],
    },
}));
