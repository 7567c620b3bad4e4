import type { Row } from '#core/tables/Row';
import { ofFeatures } from '../features';
import { ITEM } from './items/ids';
import { MONSTER } from './monsters';
import { paidToday } from './paidToday';
import { table } from './table';

/** What a game server counts for an activity's goals. */
export type Counted =
    | { does: 'login' | 'level' | 'recharge' | 'online' }
    /** Each day on which so much is reached pays the next goal. */
    | { does: 'rechargeToday' | 'spendToday'; daily: number }
    | { does: 'kill'; monsters: readonly number[] }
    /** Days since the fund was bought on which the player came; `price`: talismans, unless money pays for it. */
    | { does: 'fund'; price?: number }
    /** A feature of its own says how far the player is. */
    | { does: 'own' };

interface Goal {
    /** Days, levels, kills, cents or seconds. */
    goal: number;
    text: string;
    reward: string;
    /** What a pass adds to it. */
    extra?: string;
    /** Sets goals of one activity apart; 1 where none is given. Their numbers differ anyway. */
    type?: number;
    /** Further columns of its row. */
    more?: Partial<Row<'activitygoals'>>;
    /** A reward for time in the game that asks for so many yuan on the same day, too. */
    yuan?: number;
}

/** An activity with goals. */
export interface Sample {
    name: string;
    /** The window, or button, that shows it. */
    group: number;
    /** Its page. */
    showType: number;
    /** The first day on which it runs; the server's opening, where none is given. */
    from?: number;
    /** The last one. */
    days: number;
    /** Until when it is listed and pays what was reached; the last day, where none is given. */
    listed?: number;
    about: string;
    counts: Counted;
    goals: readonly Goal[];
    link?: string;
    /** Activities that its page shows, too. */
    showGroup?: string;
    /** Further columns of its row. */
    more?: Partial<Row<'activitys'>>;
}

const GROUP = { opening: 1, welfare: 2, logins: 3 } as const;
/** Shown by the page of another activity. */
const NO_PAGE = 0;
/** Days of the gifts that come one a day. */
const WEEK = [1, 2, 3, 4, 5, 6, 7];
const gift = (...things: readonly (readonly [item: number, count: number])[]): string =>
    things.map(([item, count]) => `${item}#${count}`).join('&');

const LOGIN = 3001;
const ONLINE = 2001;
const LEVELS = 1101;
const REBELS = 1102;
const RECHARGES = 1103;
const [DAILY, DAILY_RECHARGE, DAILY_SPENDING, TODAY] = [1104, 1105, 1106, 1107];
const [PRIZES, CHALLENGE] = [1108, 1109];

/** The activities of the sample world, each with a row of goals. */
export const samples: Readonly<Record<number, Sample>> = {
    ...Object.fromEntries(ofFeatures('activities')),
    [LOGIN]: {
        name: '每日登录',
        group: GROUP.logins,
        showType: 19824,
        days: 7,
        about: '开服七日内，每天登录均可领取一份奖励。',
        counts: { does: 'login' },
        goals: [
            gift([ITEM.smallPotion, 20], [ITEM.boundGold, 500]),
            gift([ITEM.returnScroll, 5], [ITEM.boundGold, 800]),
            gift([ITEM.lingfu, 50], [ITEM.ironOre, 5]),
            gift([ITEM.potion, 20], [ITEM.boundGold, 1500]),
            gift([ITEM.skillBook, 3], [ITEM.boundGold, 2000]),
            gift([ITEM.largePotion, 20], [ITEM.lingfu, 100]),
            gift([ITEM.officerBox, 1], [ITEM.lingfu, 200], [ITEM.boundGold, 5000]),
        ].map((reward, at) => ({ goal: at + 1, text: `累计登录${at + 1}天`, reward })),
    },
    [ONLINE]: {
        name: '在线奖励',
        group: GROUP.welfare,
        showType: 10003,
        days: 9999,
        about: '每日累计在线达到指定时长，即可领取奖励。',
        counts: { does: 'online' },
        goals: [
            { goal: 300, text: '', reward: gift([ITEM.smallPotion, 10], [ITEM.boundGold, 200]) },
            { goal: 900, text: '', reward: gift([ITEM.rations, 5], [ITEM.boundGold, 500]) },
            { goal: 1800, text: '', reward: gift([ITEM.ironOre, 5], [ITEM.lingfu, 20]) },
            { goal: 3600, text: '', reward: gift([ITEM.skillBook, 1], [ITEM.lingfu, 50]) },
        ],
    },
    [LEVELS]: {
        name: '冲级竞赛',
        group: GROUP.opening,
        showType: 2,
        days: 7,
        about: '开服七日内达到指定等级，即可领取奖励。<br>等级越高，赏赐越厚。',
        counts: { does: 'level' },
        goals: [
            { goal: 3, text: '等级达到3级', reward: gift([ITEM.smallPotion, 20], [ITEM.boundGold, 500]) },
            { goal: 5, text: '等级达到5级', reward: gift([ITEM.potion, 10], [ITEM.boundGold, 1000]) },
            { goal: 7, text: '等级达到7级', reward: gift([ITEM.soldierBox, 1], [ITEM.lingfu, 50]) },
            { goal: 9, text: '等级达到9级', reward: gift([ITEM.largePotion, 10], [ITEM.boundGold, 3000]) },
            { goal: 10, text: '等级达到10级', reward: gift([ITEM.officerBox, 1], [ITEM.lingfu, 200]) },
        ],
    },
    [REBELS]: {
        name: '讨伐黄巾',
        group: GROUP.opening,
        showType: 9003,
        days: 7,
        about: '黄巾余党流窜涿郡，为祸乡里。活动期间击败山贼与黄巾贼兵，按战绩领取赏赐。',
        counts: { does: 'kill', monsters: [MONSTER.bandit, MONSTER.rebel, MONSTER.rebelGiant, MONSTER.boss] },
        goals: [
            { goal: 20, text: '击败20名贼寇', reward: gift([ITEM.potion, 10], [ITEM.boundGold, 800]) },
            { goal: 60, text: '击败60名贼寇', reward: gift([ITEM.skillBook, 2], [ITEM.boundGold, 1500]) },
            { goal: 150, text: '击败150名贼寇', reward: gift([ITEM.runeStone, 2], [ITEM.lingfu, 80]) },
            { goal: 300, text: '击败300名贼寇', reward: gift([ITEM.militaryOrder, 5], [ITEM.lingfu, 200]) },
        ],
        link: '2#133',
    },
    [PRIZES]: {
        name: '讨贼封赏',
        group: GROUP.opening,
        showType: 9001,
        days: 7,
        about: '讨伐黄巾，论功行赏：击败三百名贼寇者得特等奖赏，凡参与讨伐者皆有所得。',
        counts: { does: 'own' },
        goals: [],
        more: {
            param: [
                [ITEM.militaryOrder, ITEM.lingfu, ITEM.runeStone],
                [ITEM.potion, ITEM.skillBook, ITEM.boundGold],
            ]
                .map(ids => ids.join('#'))
                .join('|'),
        },
    },
    [CHALLENGE]: {
        name: '崭露头角',
        group: GROUP.opening,
        showType: 100211,
        days: 7,
        about: '开服七日内达到八级，即可领取奖励。',
        counts: { does: 'level' },
        goals: [
            {
                goal: 8,
                text: '等级达到8级',
                reward: gift([ITEM.treasureBox, 1], [ITEM.skillBook, 3], [ITEM.lingfu, 80]),
            },
        ],
    },
    [RECHARGES]: {
        name: '累充豪礼',
        group: GROUP.opening,
        showType: 21007,
        days: 7,
        about: '活动期间累计充值达到指定金额，即可领取对应奖励。',
        counts: { does: 'recharge' },
        goals: [
            { goal: 600, text: '累计充值6元', reward: gift([ITEM.soldierBox, 1], [ITEM.lingfu, 60]) },
            { goal: 3000, text: '累计充值30元', reward: gift([ITEM.skillBook, 5], [ITEM.lingfu, 200]) },
            { goal: 9800, text: '累计充值98元', reward: gift([ITEM.treasureBox, 1], [ITEM.lingfu, 500]) },
            { goal: 19800, text: '累计充值198元', reward: gift([ITEM.spiritBox, 1], [ITEM.lingfu, 1000]) },
        ],
    },
    [DAILY]: {
        name: '每日登录礼',
        group: GROUP.opening,
        showType: 21001,
        days: 7,
        about: '每日登录、充值、消费，各有好礼相送。',
        counts: { does: 'login' },
        goals: WEEK.map(goal => ({
            goal,
            text: `登录第${goal}天`,
            reward: gift([ITEM.potion, 5], [ITEM.boundGold, 200 * goal]),
        })),
        showGroup: `${DAILY_RECHARGE}#${DAILY_SPENDING}`,
    },
    [TODAY]: {
        name: '今日累充',
        group: GROUP.opening,
        showType: 22,
        days: 9999,
        about: '当日累计充值达到指定金额，即可领取好礼。<br>每日零点重新累计。',
        counts: { does: 'recharge' },
        goals: [],
    },
    [DAILY_RECHARGE]: {
        name: '每日充值礼',
        group: GROUP.opening,
        showType: NO_PAGE,
        days: 7,
        about: '',
        counts: { does: 'rechargeToday', daily: 600 },
        goals: WEEK.map(goal => ({
            goal,
            text: `充值第${goal}天`,
            reward: gift([ITEM.skillBook, 1], [ITEM.lingfu, 20 * goal]),
        })),
    },
    [DAILY_SPENDING]: {
        name: '每日消费礼',
        group: GROUP.opening,
        showType: NO_PAGE,
        days: 7,
        about: '',
        counts: { does: 'spendToday', daily: 50 },
        goals: WEEK.map(goal => ({
            goal,
            text: `消费第${goal}天`,
            reward: gift([ITEM.ironOre, 3], [ITEM.boundGold, 500 * goal]),
        })),
    },
};

/** The number of an activity's reward for time in the game. */
export const onlineGift = (activity: number, at: number): number => 10 * activity + at + 1;

const OPEN_DAYS = 1;
const GOAL = 1;

export const activities = table(
    'activitys',
    Object.fromEntries(
        Object.entries(samples).map(
            (
                [
                    key,
                    {
                        name,
                        group,
                        showType,
                        from = 1,
                        days,
                        listed = days,
                        about,
                        counts,
                        link = '',
                        showGroup = '',
                        more,
                    },
                ],
                index,
            ) => {
                const id = Number(key);
                const time = {
                    timeType: OPEN_DAYS,
                    startTime: from,
                    overTime: days,
                    showStartTime: from,
                    showOverTime: listed,
                };
                const param = 'daily' in counts ? counts.daily : '';
                return [
                    id,
                    {
                        id,
                        name,
                        group,
                        showType,
                        index,
                        remind: 1,
                        description: about,
                        link,
                        showGroup,
                        param,
                        ...time,
                        ...more,
                    },
                ];
            },
        ),
    ),
);

export const activityGoals = table(
    'activitygoals',
    Object.fromEntries(
        Object.entries(samples).map(([id, { goals }]) => [
            id,
            goals.map(({ goal, text, reward, extra = '', type = GOAL, more }, index) => ({
                id: Number(id),
                type,
                goal,
                index,
                goalShow: text,
                showReward: reward,
                extraReward: extra,
                ...more,
            })),
        ]),
    ),
);

/** Rewards for time in the game have a table of their own. */
export const onlineGifts = table(
    'onlineTime',
    Object.fromEntries(
        Object.entries(samples)
            .filter(([, { counts }]) => counts.does === 'online')
            .flatMap(([activity, { goals }]) =>
                goals.map(({ goal, reward, yuan }, at) => {
                    const id = onlineGift(Number(activity), at);
                    const extraCondition = yuan ? paidToday(yuan) : '';
                    return [id, { id, actType: Number(activity), times: goal, reward, extraCondition }];
                }),
            ),
    ),
);

/** Gifts for what is recharged on one day. */
export const dailyPay = table(
    'dailypay',
    Object.fromEntries(
        [
            { money: 0, reward: gift([ITEM.smallPotion, 10], [ITEM.boundGold, 300]) },
            { money: 600, showmoney: 6, reward: gift([ITEM.rations, 5], [ITEM.lingfu, 30]) },
            { money: 3000, showmoney: 30, reward: gift([ITEM.skillBook, 2], [ITEM.lingfu, 100]) },
            { money: 9800, showmoney: 98, reward: gift([ITEM.runeStone, 3], [ITEM.lingfu, 300]) },
        ].map((row, at) => [at + 1, { ...row, id: at + 1, sequence: at + 1, startTime: 1, overTime: 9999 }]),
    ),
);

/** Where buttons stand on the main screen: beside the small map. */
const RIGHT_UP = 0;

const button = (id: number, name: string, icon: number, data: string, from: number) => ({
    id,
    group: RIGHT_UP,
    index: id,
    icon,
    name,
    text: name,
    data,
    showCondition: String(from),
});

/** Buttons of the main screen: which window they open, and from which level on. */
export const activityButtons = table('activebuttons', {
    100: button(100, '福利大厅', 3, `390#${GROUP.welfare}`, 3),
    101: button(101, '每日登录', 6, `536#${GROUP.logins}`, 2),
    102: button(102, '开服活动', 5, `536#${GROUP.opening}`, 4),
    103: button(103, 'BOSS挑战', 8, '549#0', 3),
    104: { ...button(104, '三端互通', 13, '566', 6), index: 400 },
    105: button(105, '神秘商店', 9, '1422#1', 5),
    106: button(106, '超值特惠', 14, '536#83', 4),
    107: button(107, '逐鹿天下', 27, '301', 2),
    108: button(108, '悬赏', 10, '595', 4),
    // what sells, draws and fights; each shows once it has something to offer
    301: button(301, '珍宝商行', 15, '536#51', 8),
    302: button(302, '基金战令', 16, '536#52', 7),
    303: button(303, '充值豪礼', 17, '536#53', 5),
    304: button(304, '寻宝', 18, '536#54', 6),
    305: button(305, '幸运转盘', 19, '536#55', 7),
    306: button(306, '炼狱大陆', 20, '536#100', 8),
    307: button(307, '首领来袭', 21, '536#56', 7),
    308: button(308, '征战', 22, '536#57', 9),
    100061: button(100061, '封测返还', 7, '1424', 9),
});
