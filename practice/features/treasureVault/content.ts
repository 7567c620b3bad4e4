import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';

export const BOOK = 4620;
/** The vault's instance and its map have the same number. */
export const VAULT = 160071;
export const CHEST = 1321;
const KIND = 121;
/** Those who stand there to be opened. */
const GATHERED = 7;
/** The store's row that sells what opens chests. */
const KEYS = 3_100_002;

/** What each chest costs, the first to be opened first, and what they hold. */
export const COSTS = [0, 2, 4, 6, 9, 12].map(count => ({ itemId: ITEM.ingots, count }));
export const TREASURES = [
    { itemId: ITEM.boundGold, count: 1500 },
    { itemId: ITEM.skillBook, count: 6 },
    { itemId: ITEM.runeStone, count: 4 },
    { itemId: ITEM.officerBox, count: 1 },
    { itemId: ITEM.militaryOrder, count: 3 },
    { itemId: ITEM.boundLingfu, count: 60 },
];

/** A treasure book opens the palace's vault: six chests, each dearer than the last one. */
export default content(() => ({
    things: {
        [BOOK]: {
            name: '皇宫秘藏图',
            quality: 'purple',
            icon: 9041,
            typeText: '道具',
            stack: 99,
            kind: 3,
            usedSingly: 1,
            description: '使用后进入皇宫宝库，依次开启六只宝箱。',
        },
    },
    tables: {
        baotucost: {
            [BOOK]: Object.fromEntries(
                COSTS.map(({ itemId, count }, at) => [at + 1, { cost: count ? `${itemId}#${count}` : '' }]),
            ),
        },
        monster: {
            [CHEST]: {
                id: CHEST,
                name: '皇宫宝箱',
                level: 1,
                showLevel: 1,
                model: MODEL.thing.chest,
                type: GATHERED,
                show: 100,
                minshow: 100,
                shadow: '1',
            },
        },
        duplicate: {
            [VAULT]: {
                id: VAULT,
                mapId: VAULT,
                duplicateType: KIND,
                groupId: VAULT,
                showName: '皇宫宝库',
                tips: '皇宫宝库',
                condition: '5',
                totalTime: 300,
            },
        },
        store: {
            [KEYS]: {
                id: KEYS,
                sellId: 880,
                index: 9,
                itemId: `${ITEM.ingots}#10`,
                moneyType: ITEM.lingfu,
                price: '10',
            },
        },
    },
    breeds: {
        [CHEST]: { hp: 1, attack: 0, defence: 0, level: 1, experience: 0, isFierce: false, isBoss: false },
    },
    drops: {
        [MONSTER.rebelGiant]: [loot(BOOK, 0.3)],
        [MONSTER.boss]: [loot(BOOK, 0.5)],
        [CHIEF.boCai]: [loot(BOOK, 0.5)],
    },
    maps: { [VAULT]: { on: 'camp', name: '皇宫宝库' } },
}));
