/*
 * Lays out a tower of thirty floors with its guards, rewards and instance, and a fund that pays
 * again for floors passed. Floors are keyed by id and linked by `nextId`; the fund is split into
 * rounds, each with its own product in the recharge table. The server reads the same tables and
 * helpers, so ids computed here are the ones it compares with.
 */
import { MapClass } from '#core/registries/MapClass';
import { content } from '../../../content/feature';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/** The tower's instance and its map have the same number. */
export const TOWER = 160012;
const TOWER_MAPS = MapClass.heavenRoad;
const NO_REVIVAL = 2;

/**
 * Ids run on from here without gaps, up to 100030. The server finds the next floor by adding one
 * to the last.
 */
export const FIRST_FLOOR = 100001;
const FLOORS = 30;
/** So many floors have the same daily reward. */
const GROUP = 5;

/** Who waits on a floor: the higher, the stronger, and on every fifth one a leader. */
const GUARDS = ['wolf', 'boar', 'bandit', 'bear', 'tiger', 'rebel'] as const;
const LEADERS = ['wolfKing', 'boarKing', 'bearKing', 'rebelGiant', 'rebelGiant', 'boss'] as const;
/**
 * Five floors share a stage, counted from 0. Floor 7 is in stage 1 and has 2 + 2 = 4 boars; floor
 * 10 is in the same stage, but as a multiple of five it has one boar king. Ordinary floors so have
 * three to six guards.
 */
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
            // The stage counted from 1: floors 1 to 5 give 1, floor 6 gives 2. It also scales the
            // daily reward.
            const type = Math.ceil(num / GROUP);
            // The top floor gets no `nextId`, since spreading `false` adds nothing.
            const next = num < FLOORS && { nextId: id + 1 };
            const isLast = num % GROUP === 0;
            return [
                id,
                {
                    id,
                    num,
                    type,
                    land: 1,
                    atk: 12 + 3 * num,
                    ...next,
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

/** The activity that pays for floors; each round of it is bought anew. */
export const FUND = 200194;
/**
 * Rounds times step has to divide the number of floors: 30 / 3 / 2 makes five rows a round.
 */
const ROUNDS = 3;
const FUND_STEP = 2;
/**
 * Round 1 gives 2001941. The recharge table, the fund's rows and the server all get the product's
 * id from here.
 */
export const productOf = (round: number): number => 10 * FUND + round;

export const fund = table(
    'tongtianjijin',
    Object.fromEntries(
        levels(ROUNDS, 1).map(round => [
            round,
            levels(FLOORS / ROUNDS / FUND_STEP, 1).map((step, at, { length }) => {
                // Goals go on from one round to the next: the first step of round 2 is 2 * (1 * 5
                // + 1) = 12, and the last of round 3 is 30. The row's id starts anew with the
                // round, as 201 does for round 2, and the first row alone names the product.
                const goals = FUND_STEP * ((round - 1) * length + step);
                return {
                    id: 100 * round + step,
                    name: `通关第${goals}层`,
                    goals,
                    activity: FUND,
                    ...(!at && { recharge: productOf(round) }),
                    reward: price([ITEM.lingfu, 30 * goals], [ITEM.runeStone, round * step]),
                };
            }),
        ]),
    ),
);

/** A tower of which each floor is passed once; how high one stands pays each day. */
export default content(() => ({
    tables: {
        tongtian: floors,
        tongtianjijin: fund,
        recharge: Object.fromEntries(
            levels(ROUNDS, 1).map(round => {
                const [id, name] = [productOf(round), `通天基金·第${round}轮`];
                return [id, { id, rmb: 30 * round, name, desc: name, chongzhileixing: 2 }];
            }),
        ),
        duplicate: {
            [TOWER]: {
                id: TOWER,
                mapId: TOWER,
                duplicateType: 106,
                groupId: TOWER,
                showName: '通天之路',
                condition: '5',
                totalTime: 120,
            },
        },
    },
    maps: { [TOWER]: { on: 'ruins', name: '通天之路', more: { cls: TOWER_MAPS, canBuyRelive: NO_REVIVAL } } },
    trials: { [TOWER]: true },
    opens: { 703: { 0: 5 }, 740: { 0: 5 } },
}));
