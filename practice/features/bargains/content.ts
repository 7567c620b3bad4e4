import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';

const GROUP = 51;
const [OFFER, MIXED, MANY, PAID] = [51021, 51022, 51023, 51024];
const [DAILY, EVER] = [1, 9];

const PACKS = [
    { name: '行军礼包', now: 20, things: price([ITEM.rations, 10], [ITEM.potion, 20]) },
    { name: '符文礼包', now: 50, things: price([ITEM.runeStone, 8], [ITEM.skillBook, 4]) },
    { name: '藏宝礼包', now: 80, things: price([ITEM.treasureMap, 5], [ITEM.ringBox, 1], [ITEM.ironOre, 20]) },
    { name: '锻造礼包', now: 100, things: price([ITEM.meteorIron, 8], [ITEM.ironOre, 40], [ITEM.crystalDust, 5]) },
    { name: '魂器礼包', now: 120, things: price([ITEM.weaponSoul, 5], [ITEM.dragonSoul, 3]) },
];
const rowsOf = (store: number, limit: string, discount = 0) =>
    PACKS.map(({ name, now, things }, at) => ({
        id: 10 * store + at,
        sellId: store,
        index: at + 1,
        remarks: name,
        itemId: things,
        discount,
        moneyType: ITEM.lingfu,
        price: String(now),
        originalPrice: 2 * now,
        singleLimit: limit,
    }));
const stores = {
    offer: rowsOf(161, `${EVER}#1`, 5),
    mixed: rowsOf(162, `${DAILY}#2`),
    many: rowsOf(163, `${DAILY}#20`).slice(2, 3),
};
const named = (rows: readonly { id: number }[]): string => rows.map(({ id }) => id).join('#');

const GOODS = [
    { name: '灵符小箱', yuan: 6, reward: price([ITEM.lingfu, 80], [ITEM.potion, 10]) },
    { name: '灵符大箱', yuan: 30, reward: price([ITEM.lingfu, 420], [ITEM.officerBox, 1]) },
].map((one, at) => ({ ...one, id: 10 * PAID + at }));

/** Packs for talismans, with some for money among them. */
export default content(() => ({
    tables: {
        store: Object.fromEntries(Object.values(stores).flatMap(rows => rows.map(row => [row.id, row]))),
        purchase: {
            [PAID]: Object.fromEntries(
                GOODS.map(({ id, name, yuan, reward }) => [
                    id,
                    { id, rmb: yuan, reward, time: 3, recharge: id, desc: name },
                ]),
            ),
        },
        recharge: Object.fromEntries(
            GOODS.map(({ id, name, yuan: rmb }) => [id, { id, rmb, name, desc: name, chongzhileixing: 2 }]),
        ),
        activitys: {
            [OFFER]: {
                id: OFFER,
                name: '限时优惠',
                showType: 100014,
                group: GROUP,
                index: 21,
                param: named(stores.offer),
                ...FIRST_DAYS,
            },
            [MIXED]: {
                id: MIXED,
                name: '特惠礼包',
                showType: 100226,
                group: GROUP,
                index: 22,
                param: named(stores.mixed),
                showGroup: String(PAID),
                ...FIRST_DAYS,
            },
            [MANY]: {
                id: MANY,
                name: '王者连购',
                showType: 9002,
                group: GROUP,
                index: 23,
                param: named(stores.many),
                description: '一次多买，省时省力。',
                ...FIRST_DAYS,
            },
            [PAID]: { id: PAID, name: '特惠礼包', group: GROUP, isNotShow: 1, param: named(GOODS), ...FIRST_DAYS },
        },
    },
}));
