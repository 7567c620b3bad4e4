import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

const GROUP = 52;
const TALISMANS = 200;
const DAYS = [1, 2, 3, 4, 5, 6, 7];

interface Fund {
    id: number;
    name: string;
    showType: number;
    about: string;
    /** How much dearer it is than the smallest one, and how much more it pays. */
    worth: number;
    /** What is paid for it, unless talismans are. */
    product?: number;
    yuan?: number;
    showGroup?: string;
    /** It is sold in the second two weeks. */
    isLate?: boolean;
}

const FUNDS: readonly Fund[] = [
    { id: 52001, name: '七日基金', showType: 100201, about: '七日基金', worth: 1, product: 300, yuan: 30 },
    { id: 52002, name: '灵符基金', showType: 501, about: '消耗灵符投资，连续七日收获。', worth: 1 },
    { id: 52003, name: '进阶基金', showType: 1002, about: '一次投入，七日丰收。', worth: 2, product: 301, yuan: 68 },
    {
        id: 52004,
        name: '双倍基金',
        showType: 100214,
        about: '30元投资',
        worth: 1,
        product: 302,
        yuan: 30,
        showGroup: '52005',
    },
    { id: 52005, name: '双倍豪华基金', showType: 0, about: '98元投资', worth: 4, product: 303, yuan: 98 },
    { id: 52006, name: '丰收基金', showType: 20046, about: '投资之后，每来一日便有收获。', worth: 2 },
    {
        id: 52007,
        name: '聚惠基金',
        showType: 100202,
        about: '聚惠基金',
        worth: 2,
        product: 304,
        yuan: 68,
        showGroup: '52008',
        isLate: true,
    },
];
/** A free gift beside the last one. */
const [GIFT, FREE] = [52008, 1005];
const [FIRST, LATER] = [
    { from: 1, days: 14 },
    { from: 15, days: 28 },
];
/** So long after its sale a fund still pays: days that its buyer missed come later. */
const PAYS_ON = 30;
/** Clients list these by what they pay, and those who have bought one until all is paid. */
const [FUND, BOUGHT] = [1002, 2];

const rewardOf = (day: number, worth: number): string =>
    price([ITEM.lingfu, worth * (30 + 20 * day)], [ITEM.skillBook, worth * day]);

/** Funds: bought once, paid out day by day. */
export default content(() => ({
    activities: {
        ...Object.fromEntries(
            FUNDS.map(({ id, name, showType, about, worth, product, showGroup = '', isLate }) => [
                id,
                {
                    name,
                    showType,
                    about,
                    showGroup,
                    group: GROUP,
                    ...(isLate ? LATER : FIRST),
                    listed: (isLate ? LATER : FIRST).days + PAYS_ON,
                    counts: { does: 'fund' as const, ...(!product && { price: worth * TALISMANS }) },
                    more: { param: product ?? `0#${worth * TALISMANS}`, activityType: FUND },
                    goals: DAYS.map(day => ({ goal: day, text: `第${day}天`, reward: rewardOf(day, worth) })),
                },
            ]),
        ),
        [GIFT]: {
            name: '聚惠赠礼',
            showType: 0,
            about: '免费赠礼',
            group: GROUP,
            ...LATER,
            more: { activityType: FREE },
            counts: { does: 'login' as const },
            goals: [{ goal: 1, text: '', reward: price([ITEM.lingfu, 50], [ITEM.soldierBox, 1]) }],
        },
    },
    tables: {
        activitytouzi: Object.fromEntries(
            FUNDS.map(({ id, worth, product }) => [
                id,
                DAYS.map(day => ({
                    id,
                    day,
                    reward: rewardOf(day, worth),
                    activityType: BOUGHT,
                    days: 14,
                    ...(day === 1 && product && { recharge: product }),
                })),
            ]),
        ),
        recharge: Object.fromEntries(
            FUNDS.flatMap(({ name, product: id, yuan: rmb }) =>
                id ? [[id, { id, rmb, name, desc: name, chongzhileixing: 2 }]] : [],
            ),
        ),
    },
}));
