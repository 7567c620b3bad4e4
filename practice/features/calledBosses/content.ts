import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { FIRST_DAYS } from '../../../content/tables/selling';

const GROUP = 56;
export const [PAID, CALLED, LUCKY] = [56041, 56042, 56043];
/** The map where bosses are met alone, and the instance of those that were called. */
const ARENA = 160211;
export const CALL = ARENA;
/** Clients show beside the map whether the boss has fallen, and what he leaves. */
const WITH_BOSS = 120;

/** Recharges of one day, in yuan, and the bosses that they lead to. `sure`: what these leave always; `maybe`: now and then. */
export const CHALLENGES = [
    {
        id: 1,
        yuan: 6,
        monster: CHIEF.peiYuanshao,
        sure: [ITEM.lingfu, 80],
        maybe: [ITEM.skillBook, 3],
        maybeToo: [ITEM.runeStone, 2],
    },
    {
        id: 2,
        yuan: 30,
        monster: CHIEF.guanHai,
        sure: [ITEM.lingfu, 260],
        maybe: [ITEM.runeStone, 8],
        maybeToo: [ITEM.weaponSoul, 2],
    },
    {
        id: 3,
        yuan: 98,
        monster: CHIEF.boCai,
        sure: [ITEM.dragonSoul, 4],
        maybe: [ITEM.meteorIron, 10],
        maybeToo: [ITEM.weaponSoul, 5],
    },
] as const;
export const challengeRun = (id: number): number => ARENA + id;

/** What each further call costs in talismans; its reward is paid as many times over. */
const PRIZES = [ITEM.runeStone, ITEM.skillBook, ITEM.dragonSoul];
export const CALLS = [20, 40, 60, 80, 100].map((talismans, at) => ({
    talismans,
    reward: price(...PRIZES.map(item => [item, at + 1] as const)),
}));

/** Which of them is the lucky one changes every half hour. */
export const LUCKY_ONES = [MONSTER.wolfKing, MONSTER.boarKing, MONSTER.bearKing, CHIEF.peiYuanshao, MONSTER.boss];

/** What they leave in turn. */
export const LUCK = [
    price([ITEM.lingfu, 30], [ITEM.runeStone, 2]),
    price([ITEM.lingfu, 50], [ITEM.skillBook, 2]),
    price([ITEM.dragonSoul, 1], [ITEM.runeStone, 3]),
];

const run = (
    id: number,
    name: string,
    monster: number,
    leaves: readonly (readonly [item: number, count: number])[],
) => ({
    duplicate: {
        id,
        mapId: ARENA,
        duplicateType: WITH_BOSS,
        groupId: ARENA,
        condition: '4',
        mWaveid: String(id),
        showName: name,
        tips: name,
        showRewards: String(id),
        totalTime: 300,
    },
    wave: { mid: monster, count: 1 },
    box: { items: leaves.map(([item, count]) => `${item}-${count}`).join('#') },
});
const runs = [
    run(
        CALL,
        '召唤首领',
        CHIEF.boCai,
        PRIZES.map(item => [item, 1]),
    ),
    ...CHALLENGES.map(({ id, monster, sure, maybe, maybeToo }) =>
        run(challengeRun(id), '充值挑战', monster, [sure, maybe, maybeToo]),
    ),
];

/** Bosses that come to single players: for recharges, for talismans, or by luck. */
export default content(() => ({
    maps: { [ARENA]: { on: 'ruins', name: '召唤之地' } },
    opens: { 1451: { 0: 4 } },
    tables: {
        lang: { 2686: '以灵符召唤首领，每日五次。召唤之后进入副本独自迎战，次数越多，奖励倍数越高。' },
        monsterWave: Object.fromEntries(runs.map(({ duplicate, wave }) => [duplicate.id, wave])),
        box: Object.fromEntries(runs.map(({ duplicate, box }) => [duplicate.id, box])),
        duplicate: Object.fromEntries(runs.map(({ duplicate }) => [duplicate.id, duplicate])),
        payChallenge: {
            [PAID]: CHALLENGES.map(({ id, yuan, monster, sure, maybe, maybeToo }) => ({
                id,
                activityId: PAID,
                rechargeGoal: yuan,
                monster,
                dropShow: [
                    [...sure, 1],
                    [...maybe, 0],
                    [...maybeToo, 0],
                ]
                    .map(drop => drop.join('#'))
                    .join('&'),
            })),
        },
        xingyunboss: {
            [CALLED]: CALLS.map(({ talismans, reward }) => ({ show: reward, cost: price([ITEM.lingfu, talismans]) })),
        },
        activitys: {
            [PAID]: { id: PAID, name: '充值挑战', group: GROUP, showType: 1552, index: 50, remind: 1, ...FIRST_DAYS },
            [CALLED]: {
                id: CALLED,
                name: '召唤首领',
                group: GROUP,
                showType: 1551,
                index: 51,
                remind: 1,
                ...FIRST_DAYS,
                param: CALLS[0]?.reward,
                link: `${CALL}|4#${CALL}`,
                remarks: CHIEF.boCai,
                description: '以灵符召唤渠帅波才，独自迎战。<br>召唤次数越多，奖励倍数越高。',
            },
            [LUCKY]: {
                id: LUCKY,
                name: '幸运首领',
                group: GROUP,
                showType: 110000,
                index: 52,
                remind: 1,
                ...FIRST_DAYS,
                link: '1#549#0',
                picture: 'fig_bear',
                description: '每半个时辰，天下首领中有一位身带好运。<br>将其击败，即可领取幸运奖励，每日五次。',
            },
        },
    },
}));
