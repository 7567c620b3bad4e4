import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

export const POINTS = 45;
const FIRST_TREASURE = 3531;
/** What monsters leave, from the usual to the rare. */
const FOUND = [
    ['青铜酒樽', 9055, 'green', 2],
    ['蜀锦', 9013, 'green', 3],
    ['玉簪', 9030, 'green', 5],
    ['错金铜镜', 9024, 'blue', 8],
    ['和田玉璧', 9029, 'blue', 12],
    ['明月珠', 9078, 'purple', 20],
    ['诸侯金冠', 9072, 'purple', 50],
    ['前朝宝鼎', 9071, 'orange', 100],
] as const;
export const TREASURES = FOUND.map((_, at) => FIRST_TREASURE + at);
const STORE = 71;
export const ACTIVITY = { all: 419, own: 455 } as const;

/** So many points and yuan bring talismans; so many points alone bring ingots, up to a limit a day. */
export const FIRST = { points: 10, yuan: 1, gain: 100 };
export const SECOND = { points: 10, gain: 20 };

export const taken = table(
    'rmbHuiShou',
    Object.fromEntries(
        FOUND.map(([, , , points], at) => {
            const id = at + 1;
            return [id, { id, itemid: FIRST_TREASURE + at, condition: '1', sort: id, reward: `${POINTS}#${points}` }];
        }),
    ),
);

export const caps = table('yuanBaoDuiHuan', {
    1: { condition: '1', yuanbaomax: 200 },
    2: { condition: '8', yuanbaomax: 500 },
});

/** So many of a server are rewarded for each piece. */
export const FINDERS = 3;
/** Gear whose first drop is rewarded, from the usual to the rare. */
const GEAR = [101110, 102111, 104030, 105030, 106030, 107030, 101130, 108030];
const drops = (activityId: number, first: number, worth: number, count: number) =>
    Object.fromEntries(
        GEAR.map((piece, at) => {
            const id = first + at;
            const reward = `${ITEM.boundLingfu}#${worth * (at + 1)}`;
            return [id, { id, activityId, equipId: String(piece), condition: '1', reward, count }];
        }),
    );
export const dropRows = table('huishouQuanFu', {
    ...drops(ACTIVITY.all, 41901, 50, FINDERS),
    ...drops(ACTIVITY.own, 45501, 10, 1),
});

/** How long the first finders of a server are rewarded. */
export const FIRST_DAYS = 30;
const ALWAYS = { timeType: 1, startTime: 1, overTime: 9999, showStartTime: 1, showOverTime: 9999 };
const treasure = ([name, icon, quality]: (typeof FOUND)[number]) => ({
    name,
    icon,
    quality,
    typeText: '珍宝',
    kind: 3,
    stack: 99,
    description: '可在赞助回收处换取赞助点。',
});
const ware = (id: number, index: number, item: number, count: number, price: number) => ({
    id,
    sellId: STORE,
    index,
    count: 1,
    itemId: `${item}#${count}`,
    moneyType: ITEM.ingots,
    price: String(price),
    singleLimit: '1#5',
});

/** Treasures that are taken back for points, what those buy, and rewards for first drops. */
export default content(() => ({
    tables: {
        rmbHuiShou: taken,
        yuanBaoDuiHuan: caps,
        huishouQuanFu: dropRows,
        activitys: {
            [ACTIVITY.all]: {
                id: ACTIVITY.all,
                name: '限时首爆',
                group: 57,
                showType: 419,
                index: 64,
                remind: 1,
                ...ALWAYS,
                overTime: FIRST_DAYS,
                showOverTime: FIRST_DAYS,
                description: '最先获得下列装备的三位豪杰，可领取奖励。',
            },
            [ACTIVITY.own]: { id: ACTIVITY.own, name: '个人首爆', ...ALWAYS },
        },
        store: {
            3531: ware(3531, 1, ITEM.largePotion, 20, 20),
            3532: ware(3532, 2, ITEM.meteorIron, 1, 60),
            3533: ware(3533, 3, ITEM.officerBox, 1, 80),
            3534: ware(3534, 4, ITEM.treasureMap, 1, 50),
        },
        activebuttons: {
            341: {
                id: 341,
                group: 0,
                index: 341,
                icon: 15,
                showCondition: '8',
                name: '赞助',
                text: '赞助',
                data: '299',
            },
        },
    },
    global: {
        42963: `${POINTS}#${FIRST.points}&${FIRST.yuan}&${ITEM.lingfu}#${FIRST.gain}`,
        42964: `${POINTS}#${SECOND.points}&${ITEM.ingots}#${SECOND.gain}`,
        42965: '9', // until then only one of the exchanges is open
    },
    things: Object.fromEntries(FOUND.map((one, at) => [FIRST_TREASURE + at, treasure(one)])),
    opens: { 297: { 0: 1 }, 298: { 0: 1 }, 299: { 0: 1, 1: 1, 2: 1 }, 1428: { 0: 1 } },
}));
