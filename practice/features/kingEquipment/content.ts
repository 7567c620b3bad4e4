import { content } from '../../../content/feature';
import { armour, attack, gains, levels, life, price, spellArmour } from '../../../content/tables/growing';
import { equipmentId } from '../../../content/tables/items/equipment';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';
import { COIN } from '../sharedServers/content';

export const KINGS = 1;
export const FIRST = 801;
const MOST = 10;

const PIECES = [
    { name: '炎帝剑', thing: equipmentId(1, 1, 3), gain: attack(4) },
    { name: '炎帝甲', thing: equipmentId(2, 1, 3, 1), gain: armour(4) },
    { name: '炎帝链', thing: equipmentId(4, 0, 3), gain: attack(2) },
    { name: '炎帝腕', thing: equipmentId(5, 0, 3), gain: spellArmour(3) },
    { name: '炎帝带', thing: equipmentId(6, 0, 3), gain: life(40) },
    { name: '炎帝靴', thing: equipmentId(8, 0, 3), gain: armour(3) },
    { name: '炎帝符', thing: ITEM.militaryOrder, gain: life(60) },
    { name: '炎帝书', thing: ITEM.skillBook, gain: attack(2) },
    { name: '炎帝石', thing: ITEM.runeStone, gain: spellArmour(4) },
    { name: '炎帝魂', thing: ITEM.dragonSoul, gain: life(50) },
];
export const POSITIONS = PIECES.map((_, at) => FIRST + at);

export const pieces = table('kingEquip', {
    [KINGS]: Object.fromEntries(
        PIECES.map(({ name, thing, gain }, at) => [
            FIRST + at,
            Object.fromEntries(
                levels(MOST).map(rank => [
                    rank,
                    {
                        itemid: thing,
                        rank,
                        name,
                        attr: gains(...gain.map(([id, value]) => [id, value * rank] as const)),
                        ...(rank < MOST && { cost: price([COIN, 5 * (1 + rank)], [ITEM.boundGold, 400 * (1 + rank)]) }),
                    },
                ]),
            ),
        ]),
    ),
});

const ALL = POSITIONS.join('#');
const SUITS = [
    { param: 5, rank: 1, bonus: [...life(100), ...attack(5)] },
    { param: 10, rank: 3, bonus: [...life(300), ...attack(15)] },
    { param: 10, rank: 6, bonus: [...life(800), ...attack(40)] },
];
/** The highest suit whose pieces are there. */
export const suitOf = (levelOf: (position: number) => number): string => {
    const reached = SUITS.filter(({ param, rank }) => POSITIONS.filter(at => levelOf(at) >= rank).length >= param);
    return gains(...(reached.at(-1)?.bonus ?? []));
};

/** Equipment that makes kings. */
export default content(() => ({
    tables: {
        kingEquip: pieces,
        kingEquipSuit: {
            [KINGS]: {
                1: SUITS.map(({ param, rank, bonus }) => {
                    const [[, hp = 0] = []] = bonus;
                    return { name: '炎帝装备', param, rank, subType: ALL, desc: `生命 +${hp}，攻击同增` };
                }),
            },
        },
    },
}));
