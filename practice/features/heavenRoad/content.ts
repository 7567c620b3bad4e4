import { content } from '../../../content/feature';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/** The tower's instance and its map have the same number. */
export const TOWER = 160012;
const TOWER_MAPS = 85;
const NO_REVIVAL = 2;

export const FIRST_FLOOR = 100001;
const FLOORS = 30;
/** So many floors have the same daily reward. */
const GROUP = 5;

/** Who waits on a floor: the higher, the stronger, and on every fifth one a leader. */
const GUARDS = ['wolf', 'boar', 'bandit', 'bear', 'tiger', 'rebel'] as const;
const LEADERS = ['wolfKing', 'boarKing', 'bearKing', 'rebelGiant', 'rebelGiant', 'boss'] as const;
export const guardsOf = (floor: number): { breed: number; count: number } => {
    const stage = Math.min(GUARDS.length - 1, Math.floor((floor - 1) / GROUP));
    return floor % GROUP === 0
        ? { breed: MONSTER[LEADERS[stage] ?? 'boss'], count: 1 }
        : { breed: MONSTER[GUARDS[stage] ?? 'rebel'], count: 2 + (floor % GROUP) };
};

export const floors = table(
    'tongtian',
    Object.fromEntries(
        levels(FLOORS, 1).map(num => {
            const id = FIRST_FLOOR + num - 1;
            const type = Math.ceil(num / GROUP);
            const next = num < FLOORS && { nextId: id + 1 };
            const isLast = num % GROUP === 0;
            return [
                id,
                {
                    ...{ id, num, type, land: 1, atk: 12 + 3 * num, ...next },
                    rewards: price(
                        [ITEM.boundGold, 60 * num],
                        isLast ? [ITEM.militaryOrder, type] : [ITEM.skillBook, 1],
                    ),
                    dayRewards: price([ITEM.boundGold, 200 * type], [ITEM.runeStone, type]),
                    show: price([ITEM.boundGold, 10 * num]),
                },
            ];
        }),
    ),
);

/** A tower of which each floor is passed once; how high one stands pays each day. */
export default content(() => ({
    tables: {
        tongtian: floors,
        duplicate: {
            [TOWER]: {
                ...{ id: TOWER, mapId: TOWER, duplicateType: 106, groupId: TOWER, showName: '通天之路' },
                ...{ condition: '5', totalTime: 120 },
            },
        },
    },
    maps: { [TOWER]: { on: 'ruins', name: '通天之路', more: { cls: TOWER_MAPS, canBuyRelive: NO_REVIVAL } } },
    trials: { [TOWER]: true },
    opens: { 703: { 0: 5 } },
}));
