/*
 * Spreads one list of packs over three tables: the activities that show them, the packs within
 * each activity, and the products that are paid for. The number of a pack, made from its activity
 * and its place, ties the last two together. Shops that sell for game money join only the first
 * table, in the same window and with the same dates.
 */
import { HEAVEN_CHARM, IRON_3, IRON_6, IRON_9, ITEM } from './items/ids';
import { CELL_KEY } from './practice';
import { table } from './table';

/** The window in which everything is sold that the main screen calls a bargain. */
export const BARGAINS = 83;
const OPEN_DAYS = 1;
/**
 * Ends both the sale and its showing, so neither outlasts the other.
 */
const DAYS = 14;

type Things = readonly (readonly [item: number, count: number])[];
/**
 * Joins twice: [[a, 1], [b, 20]] becomes "a#1&b#20".
 */
const text = (things: Things): string => things.map(thing => thing.join('#')).join('&');

interface Pack {
    name: string;
    rmb: number;
    /** How often it is sold on a day. */
    time: number;
    things: Things;
}

interface Sale {
    id: number;
    name: string;
    showType: number;
    about?: string;
    packs: readonly Pack[];
}

const pack = (name: string, rmb: number, time: number, ...things: Things): Pack => ({ name, rmb, time, things });

/**
 * Order matters twice: a sale's place is its `index`, and a pack's place is part of its number.
 * The packs of 1201 are 12010 to 12014, so a pack put in front renumbers those behind it. Ten
 * packs are the limit, as an eleventh would be 12020, the first of 1202.
 */
const SALES: readonly Sale[] = [
    {
        id: 1201,
        name: '超值直购',
        showType: 46,
        about: '超值礼包，每日限购。',
        packs: [
            pack('壮士礼包', 1, 1, [ITEM.soldierBox, 1], [ITEM.lingfu, 20], [ITEM.potion, 10]),
            pack(
                '将校礼包',
                6,
                1,
                [ITEM.officerBox, 1],
                [ITEM.lingfu, 80],
                [ITEM.skillBook, 5],
                [ITEM.largePotion, 10],
            ),
            pack('玄铁礼包', 12, 2, [IRON_3, 1], [HEAVEN_CHARM, 3], [ITEM.ironOre, 30]),
            pack('奇珍礼包', 30, 2, [ITEM.ringBox, 10], [ITEM.lingfu, 300], [ITEM.treasureMap, 5]),
            pack('至尊礼包', 98, 1, [IRON_9, 1], [ITEM.lingfu, 1000], [ITEM.dragonSoul, 2], [ITEM.token, 20]),
        ],
    },
    {
        id: 1202,
        name: '每日直购',
        showType: 19855,
        packs: [
            pack('', 1, 1, [ITEM.lingfu, 30], [ITEM.rations, 5]),
            pack('', 6, 1, [ITEM.skillBook, 6], [ITEM.runeStone, 6]),
            pack('', 12, 1, [ITEM.treasureMap, 5], [CELL_KEY, 2]),
            pack('', 30, 1, [ITEM.wheelBox, 8], [HEAVEN_CHARM, 5]),
        ],
    },
    {
        id: 1203,
        name: '多倍充值',
        showType: 19837,
        about: '每日限购一次，灵符多倍返还。',
        packs: [
            pack('', 6, 1, [ITEM.lingfu, 180]),
            pack('', 30, 1, [ITEM.lingfu, 900]),
            pack('', 98, 1, [ITEM.lingfu, 2940]),
        ],
    },
    {
        id: 1204,
        name: '超值礼包',
        showType: 100210,
        about: '精选好礼，每日限购，错过不再有。',
        packs: [
            pack('', 18, 1, [ITEM.officerBox, 1], [ITEM.lingfu, 300], [ITEM.ringBox, 5], [ITEM.largePotion, 30]),
            pack('', 68, 1, [ITEM.weaponSoul, 6], [ITEM.lingfu, 1200], [IRON_6, 1], [HEAVEN_CHARM, 6]),
        ],
    },
];

/** Activities that sell for money of the game: what their `param` names, and where the goods stand. */
const SHOPS = [
    { id: 1211, name: '特惠礼包', showType: 146, param: '171#172#173#174#175' },
    { id: 1212, name: '信物商城', showType: 880002, param: `880#${ITEM.token}` },
    { id: 1213, name: '购物车', showType: 19996, param: '63' },
];

const when = { timeType: OPEN_DAYS, startTime: 1, overTime: DAYS, showStartTime: 1, showOverTime: DAYS };

/**
 * Sales get `index` 0 to 3 and shops 10 to 12, which leaves room for six more sales before the two
 * ranges meet. `when` is spread last, so its dates win over fields of the same name in a shop.
 */
export const sales = table(
    'activitys',
    Object.fromEntries([
        ...SHOPS.map((shop, index) => [shop.id, { ...shop, group: BARGAINS, index: 10 + index, ...when }] as const),
        ...SALES.map(
            ({ id, name, showType, about = '' }, index) =>
                [id, { id, name, group: BARGAINS, showType, index, description: about, ...when }] as const,
        ),
    ]),
);

/** Packs have the number of what is paid for them: that of their activity, and their place. */
const all = SALES.flatMap(({ id, packs }) => packs.map((one, at) => ({ ...one, activity: id, id: 10 * id + at })));

/**
 * Two levels deep: the activity, then the pack. `recharge` names the row of `packProducts`, which
 * has the pack's own number; both take `rmb` from the same pack, so the prices agree.
 */
export const purchases = table(
    'purchase',
    Object.fromEntries(
        SALES.map(({ id: activity }) => [
            activity,
            Object.fromEntries(
                all
                    .filter(one => one.activity === activity)
                    .map(({ id, name, rmb, time, things }) => [
                        id,
                        { id, rmb, time, reward: text(things), recharge: id, index: id, desc: name },
                    ]),
            ),
        ]),
    ),
);

/**
 * The fallback uses `||` because `??` would let an empty name through. In `purchases` the name
 * goes into `desc` as it is.
 */
export const packProducts = table(
    'recharge',
    Object.fromEntries(
        all.map(({ id, name, rmb }) => [
            id,
            { id, rmb, name: name || '特惠礼包', desc: '特惠礼包', chongzhileixing: 2 },
        ]),
    ),
);
