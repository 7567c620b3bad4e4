import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { firstOf, goodsOf, SELLS, sales } from '../../../content/tables/selling';

const [SINGLE, ONE_YUAN] = [51007, 51008];
const STORE = 157;
const YUAN = 6;

const single = {
    name: '充值好礼',
    things: price([ITEM.treasureMap, 5], [ITEM.skillBook, 20], [ITEM.officerBox, 1]),
    cost: 30,
};
const FOLDS = [
    { name: '壮士礼包', recharge: 600, cost: 1, things: price([ITEM.soldierBox, 1], [ITEM.potion, 30]) },
    { name: '将校礼包', recharge: 3000, cost: 10, things: price([ITEM.officerBox, 1], [ITEM.weaponSoul, 4]) },
    { name: '至尊礼包', recharge: 9800, cost: 30, things: price([ITEM.treasureBox, 1], [ITEM.dragonSoul, 3]) },
].map((fold, at) => ({ ...fold, activity: ONE_YUAN + at }));

/** Packs that can be bought once so much was recharged, in cents. */
export const packs: readonly { activity: number; recharge: number; cost: number; things: string }[] = [
    { ...single, activity: SINGLE, recharge: 100 * YUAN },
    ...FOLDS,
];

export default content(() => ({
    tables: {
        store: goodsOf(STORE, { ...single, limit: '9#1' }),
        onefold: Object.fromEntries(
            FOLDS.map(({ activity, name, recharge, cost, things }) => [
                activity,
                { activityid: activity, name, recharge, reward: things, moneyType: ITEM.lingfu, offprice: cost },
            ]),
        ),
        activitys: sales(
            SELLS.curios,
            {
                id: SINGLE,
                name: '充值好礼',
                showType: 998,
                param: `${YUAN}#${firstOf(STORE)}`,
                description: `累计充值${YUAN}元，即可购买超值礼包。`,
            },
            // one page shows all of them
            ...FOLDS.map(({ activity }, at) => ({
                id: activity,
                name: '一元礼包',
                showType: 5566,
                isNotShow: Number(at > 0),
            })),
        ),
    },
}));
