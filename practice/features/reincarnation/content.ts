import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { HERALD } from '../../../content/tables/npcIds';

/** The tower's instance and its map have the same number. */
export const TOWER = 160051;
export const ACTIVATION = 150;
const KIND = 129;
/** Wakes the blessings of the beasts of heaven. */
const BEAST_JADE = 1601;

/** Whom the player meets on each floor, and what it brings. */
export const FLOORS = [MONSTER.boar, MONSTER.bandit, MONSTER.bear, MONSTER.tiger, MONSTER.rebel].map((mid, at) => ({
    mid,
    count: 3 + at,
    reward: price(
        [ITEM.boundGold, 300 * (at + 1)],
        [ITEM.skillBook, at + 1],
        [ITEM.runeStone, 1 + Math.floor(at / 2)],
        [BEAST_JADE, 1 + at],
    ),
}));

/** The tower of reincarnation: all of its floors once a day, twice for those who have activated it. */
export default content(() => ({
    tables: {
        duplicate: {
            [TOWER]: {
                id: TOWER,
                mapId: TOWER,
                duplicateType: KIND,
                groupId: TOWER,
                showName: '轮回塔',
                tips: '轮回塔',
                condition: '6',
                totalTime: 240,
            },
        },
        recharge: { [ACTIVATION]: { id: ACTIVATION, rmb: 30, desc: '轮回令', type: 1 } },
    },
    opens: { 528: { 0: 6 } },
    services: { [HERALD.gatekeeper]: { 轮回塔: '1#528' } },
    maps: { [TOWER]: { on: 'ruins', name: '轮回塔' } },
}));
