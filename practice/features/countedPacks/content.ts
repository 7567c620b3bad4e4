import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';

const GROUP = 53;
export const [COUNTED, CHAOS, DOUBLE] = [53021, 53022, 53023];

const PACKS = [
    { name: '兵卒礼包', yuan: 6, things: price([ITEM.lingfu, 60], [ITEM.potion, 20], [ITEM.skillBook, 2]) },
    { name: '校尉礼包', yuan: 30, things: price([ITEM.lingfu, 320], [ITEM.officerBox, 1], [ITEM.runeStone, 5]) },
    { name: '将军礼包', yuan: 68, things: price([ITEM.lingfu, 750], [ITEM.runeStone, 12], [ITEM.weaponSoul, 6]) },
    { name: '王侯礼包', yuan: 98, things: price([ITEM.lingfu, 1100], [ITEM.meteorIron, 20], [ITEM.dragonSoul, 6]) },
];
const product = (activity: number, at: number): number => 10 * activity + at;
const purchase = (activity: number, at: number, time: number) => {
    const { name, yuan, things } = PACKS[at] ?? { name: '', yuan: 0, things: '' };
    const id = product(activity, at);
    return { id, rmb: yuan, reward: things, time, recharge: id, desc: name };
};
const places = PACKS.map((_, at) => at);

/** What each milestone asks for, and what it brings. */
export const STEPS = [
    [1, ITEM.soldierBox],
    [3, ITEM.officerBox],
    [6, ITEM.treasureBox],
] as const;
/** What is paid for the packs that count towards them. */
export const products = places.map(at => product(COUNTED, at));

/** Packs for money: some count towards more, others hold twice as much as usual. */
export default content(() => ({
    global: { 42868: STEPS.map(step => step.join('#')).join('&') },
    tables: {
        m_spbox: {
            [COUNTED]: Object.fromEntries(
                PACKS.map(({ name, yuan, things }, at) => [
                    at + 1,
                    { name, buy: yuan, reward: things, recharge: product(COUNTED, at), limit: 3 },
                ]),
            ),
        },
        purchase: {
            [CHAOS]: Object.fromEntries(
                places.slice(1).map(at => [at, { ...purchase(CHAOS, at, 2), index: 1 + (at % 2) }]),
            ),
            [DOUBLE]: Object.fromEntries(
                places.map(at => {
                    const pack = purchase(DOUBLE, at, 1);
                    const count = 10 * pack.rmb;
                    return [
                        at,
                        { ...pack, desc: `${count}灵符`, iconName: '双倍', reward: price([ITEM.lingfu, 2 * count]) },
                    ];
                }),
            ),
        },
        activitys: {
            [COUNTED]: {
                id: COUNTED,
                name: '直购礼包',
                showType: 100,
                group: GROUP,
                index: 1,
                remind: 1,
                ...FIRST_DAYS,
            },
            [CHAOS]: { id: CHAOS, name: '混沌直购', showType: 100227, group: GROUP, index: 2, ...FIRST_DAYS },
            [DOUBLE]: { id: DOUBLE, name: '双倍充值', showType: 100230, group: GROUP, index: 3, ...FIRST_DAYS },
        },
        recharge: Object.fromEntries(
            [COUNTED, CHAOS, DOUBLE].flatMap(activity =>
                PACKS.map(({ name, yuan: rmb }, at) => {
                    const id = product(activity, at);
                    return [id, { id, rmb, name, desc: name, chongzhileixing: 2 }];
                }),
            ),
        ),
    },
}));
