import { content } from '../../../content/feature';
import { untilDay } from '../../../content/tables/conditions';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { FIRST_DAYS } from '../../../content/tables/selling';

/** What players are ranked by. */
export type Measure = 'power' | 'level' | 'spent' | 'recharged' | 'bosses';

/** A ranking that runs for some days of the server and pays when it ends. */
export interface Contest {
    id: number;
    name: string;
    group: number;
    showType: number;
    activityType: number;
    measure: Measure;
    /** How much of the measure makes one point. */
    per?: number;
    /** What the last and the first of the others have in the end. */
    others: readonly [least: number, most: number];
    /** The last place that is paid. */
    places: number;
    from: number;
    to: number;
    about: string;
    link?: string;
    /** Only halls of fame have periods. */
    period?: number;
}

const [OPENING, MARCHES, HALL] = [1, 57, 399];
export const CENTS = 100;
export const [PODIUM, SPENDERS, PAYERS] = [405, 191, 192];
export const [POWER, LEVEL, SPENDING, RECHARGE, BOSSES] = [1151, 1152, 1153, 1155, 57031];
/** Minutes before a period's end from which on the hall of fame counts no more. */
export const PAUSE = 30;
/** Recharges of one day, which the hall of fame rewards, too. */
export const DAILY = 1165;
const WEEK = { from: 1, to: 7 };

const fame = (id: number, showType: number, period: number): Contest => ({
    id,
    showType,
    period,
    activityType: 0,
    group: HALL,
    name: '名人堂',
    places: 20,
    ...(showType === SPENDERS
        ? { measure: 'spent' as const, others: [50, 6000] as const }
        : { measure: 'recharged' as const, per: CENTS, others: [6, 980] as const }),
    from: 7 * period - 6,
    to: 7 * period,
    about: '名人堂每七日一期。<br>期末前三十分钟停止计榜，奖励按最终排名以邮件发放。',
});

export const CONTESTS: readonly Contest[] = [
    {
        id: POWER,
        name: '战力竞技',
        group: OPENING,
        showType: 3,
        activityType: 44,
        ...WEEK,
        measure: 'power',
        others: [180, 3600],
        places: 200,
        link: '520#0',
        about: '开服七日内比拼战力，活动结束后奖励按排名以邮件发放。',
    },
    {
        id: LEVEL,
        name: '等级竞技',
        group: OPENING,
        showType: 3,
        activityType: 430,
        ...WEEK,
        measure: 'level',
        others: [1, 10],
        places: 50,
        link: '549#0',
        about: '开服七日内比拼等级，活动结束后奖励按排名以邮件发放。',
    },
    {
        id: SPENDING,
        name: '消费竞技',
        group: OPENING,
        showType: 3,
        activityType: 20009,
        ...WEEK,
        measure: 'spent',
        others: [20, 8000],
        places: 50,
        link: '1422#1',
        about: '活动期间消耗灵符即可上榜，活动结束后奖励按排名以邮件发放。',
    },
    {
        id: RECHARGE,
        name: '充值排行',
        group: OPENING,
        showType: PODIUM,
        activityType: 405,
        ...WEEK,
        measure: 'recharged',
        others: [600, 128_000],
        places: 50,
        about: '活动期间累计充值，前十名可得厚赏。',
    },
    {
        id: BOSSES,
        name: '首领积分',
        group: MARCHES,
        showType: 19825,
        activityType: 19825,
        from: 1,
        to: 14,
        measure: 'bosses',
        others: [10, 5000],
        places: 50,
        about: '击败各地首领可得积分，活动结束后奖励按排名以邮件发放。',
    },
    ...[1, 2].flatMap(period => [fame(1159 + 2 * period, SPENDERS, period), fame(1160 + 2 * period, PAYERS, period)]),
];

/** Boss -> the points that it brings. */
export const POINTS: Readonly<Record<number, number>> = {
    [MONSTER.wolfKing]: 10,
    [MONSTER.boarKing]: 15,
    [MONSTER.bearKing]: 20,
    [MONSTER.rebelGiant]: 25,
    [MONSTER.boss]: 30,
    [CHIEF.peiYuanshao]: 30,
    [CHIEF.guanHai]: 40,
    [CHIEF.boCai]: 50,
    [CHIEF.zhangMancheng]: 60,
};

/** Points, and what they are worth to everybody. */
export const STEPS = [
    { id: 1, integrate: 20, reward: price([ITEM.potion, 10], [ITEM.boundGold, 800]) },
    { id: 2, integrate: 60, reward: price([ITEM.soldierBox, 1], [ITEM.boundGold, 1500]) },
    { id: 3, integrate: 150, reward: price([ITEM.skillBook, 3], [ITEM.lingfu, 50]) },
    { id: 4, integrate: 400, reward: price([ITEM.officerBox, 1], [ITEM.lingfu, 100]) },
    { id: 5, integrate: 1000, reward: price([ITEM.dragonSoul, 2], [ITEM.lingfu, 300]) },
];

/** The places that are paid alike, and how much they get. */
const BANDS = [
    [1, 1, 20],
    [2, 2, 14],
    [3, 3, 10],
    [4, 10, 6],
    [11, 50, 3],
    [51, 200, 1],
] as const;
const UNITS: Readonly<Record<Measure, readonly [name: string, unit: string]>> = {
    power: ['战力', ''],
    level: ['等级', '级'],
    spent: ['消耗', '灵符'],
    recharged: ['充值', '元'],
    bosses: ['积分', ''],
};

export const bandsOf = ({ id, measure, per = 1, places, others: [least, most] }: Contest) =>
    BANDS.filter(([start]) => start <= places).map(([start, end, share], at) => {
        const rankNeed = Math.round(least + (most - least) / 2 ** (at + 2));
        const [name, unit] = UNITS[measure];
        const shown = measure === 'recharged' && per === 1 ? rankNeed / CENTS : rankNeed;
        return {
            id,
            start,
            end: Math.min(end, places),
            index: at + 1,
            rankNeed,
            rankNeedDesc: `${name}需达到${Math.ceil(shown)}${unit}`,
            showReward: price(
                [ITEM.lingfu, 50 * share],
                share > 5 ? [ITEM.dragonSoul, Math.ceil(share / 4)] : [ITEM.officerBox, 1],
                [ITEM.runeStone, share],
            ),
        };
    });

const isFame = ({ period }: Contest): boolean => period !== undefined;
const bandRows = (contests: readonly Contest[]) =>
    Object.fromEntries(contests.map(contest => [contest.id, bandsOf(contest)]));

/** Rankings, which are paid by mail at their end. */
export default content(() => ({
    opens: { [HALL]: { 0: untilDay(14, 6) }, 595: { 0: 4 }, 753: { 0: 1 } },
    activities: {
        [DAILY]: {
            name: '今日累充',
            group: HALL,
            showType: 0,
            days: 14,
            about: '',
            counts: { does: 'own' as const },
            goals: [
                { goal: 600, reward: price([ITEM.soldierBox, 1], [ITEM.lingfu, 30]) },
                { goal: 3000, reward: price([ITEM.officerBox, 1], [ITEM.lingfu, 120]) },
                { goal: 9800, reward: price([ITEM.dragonSoul, 2], [ITEM.lingfu, 350]) },
                { goal: 19_800, reward: price([ITEM.dragonSoul, 5], [ITEM.lingfu, 700]) },
            ].map(one => ({ ...one, text: `今日累计充值${one.goal / CENTS}元` })),
        },
    },
    tables: {
        activityranks: bandRows(CONTESTS.filter(one => !isFame(one))),
        actmingrenRank: Object.fromEntries(
            CONTESTS.filter(isFame).map(contest => [
                contest.id,
                bandsOf(contest).map(({ id: _id, index: _index, ...band }) => band),
            ]),
        ),
        bossjifen: Object.fromEntries(STEPS.map(step => [step.id, { ...step, activityID: BOSSES }])),
        activitys: {
            ...Object.fromEntries(
                CONTESTS.map(
                    (
                        { id, name, group, showType, activityType, from, to, about: description, link = '', period },
                        at,
                    ) => [
                        id,
                        {
                            id,
                            name,
                            group,
                            showType,
                            activityType,
                            description,
                            link,
                            index: 60 + at,
                            remind: 1,
                            timeType: 1,
                            startTime: from,
                            overTime: to,
                            showStartTime: from,
                            showOverTime: to,
                            ...(period && { param: `0#${PAUSE}#${period}`, showGroup: String(DAILY) }),
                        },
                    ],
                ),
            ),
            1170: {
                id: 1170,
                name: '名人堂',
                group: OPENING,
                showType: 20014,
                index: 80,
                link: `1#${HALL}#1`,
                ...FIRST_DAYS,
                description: '消费与充值的翘楚，皆可名列名人堂，期末以邮件领取厚赏。',
            },
        },
        activebuttons: {
            311: {
                id: 311,
                group: 0,
                index: 311,
                icon: 26,
                showCondition: '7',
                name: '名人堂',
                text: '名人堂',
                data: `${HALL}#1`,
            },
        },
    },
}));
