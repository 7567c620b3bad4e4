import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';

const BARGAINS = 83;

/** Each thing gets cheaper with each other one that is sold out. */
const SALES = [
    {
        id: 1221,
        name: '每日特惠',
        showType: 145,
        store: 141,
        limit: '1#2',
        packs: [
            { name: '行军口粮', now: 10, things: price([ITEM.rations, 10], [ITEM.returnScroll, 3]) },
            { name: '习武心得', now: 30, things: price([ITEM.skillBook, 8], [ITEM.runeStone, 4]) },
            { name: '寻宝行囊', now: 45, things: price([ITEM.treasureMap, 3], [ITEM.ringBox, 1]) },
            { name: '铸兵材料', now: 60, things: price([ITEM.meteorIron, 6], [ITEM.ironOre, 30]) },
        ],
    },
    {
        id: 1222,
        name: '开服礼包',
        showType: 148,
        store: 143,
        limit: '9#1',
        packs: [
            { name: '新秀礼包', now: 50, things: price([ITEM.soldierBox, 1], [ITEM.largePotion, 20]) },
            { name: '校尉礼包', now: 120, things: price([ITEM.officerBox, 1], [ITEM.weaponSoul, 4]) },
            {
                name: '将军礼包',
                now: 260,
                things: price([ITEM.treasureBox, 1], [ITEM.dragonSoul, 2], [ITEM.skillBook, 20]),
            },
        ],
    },
].map(sale => ({
    ...sale,
    rows: sale.packs.map(({ name, now, things }, at) => ({
        id: 10 * sale.store + at,
        sellId: sale.store,
        index: at + 1,
        remarks: name,
        itemId: things,
        moneyType: ITEM.lingfu,
        price: String(now),
        originalPrice: 2 * now,
        singleLimit: sale.limit,
        discount: Math.floor(now / 10),
    })),
}));

/** Packs for talismans in the first days of a server. */
export default content(() => ({
    tables: {
        store: Object.fromEntries(SALES.flatMap(({ rows }) => rows.map(row => [row.id, row]))),
        activitys: Object.fromEntries(
            SALES.map(({ id, name, showType, rows }, at) => [
                id,
                {
                    id,
                    name,
                    group: BARGAINS,
                    showType,
                    index: 20 + at,
                    remind: 1,
                    ...FIRST_DAYS,
                    param: rows.map(row => row.id).join('#'),
                },
            ]),
        ),
    },
}));
