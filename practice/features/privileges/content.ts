/*
 * Defines three permanent perks, each unlocked by its own token, and six free levels filled with a
 * fourth item. The four item ids tie everything together: they stand in the perk and level rows,
 * name the items, and serve as the ids of the shop offers. The hints on where to get an item look
 * up its offer by the item's id, so the two numbers must stay equal. `FOOD`, `TOKENS`, `perks` and
 * `levels` are exported for use elsewhere.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

/** Where talismans buy what helps a career along. */
const STORE = 32;
/** What unlocks each perk, and what fills the free levels. */
const [PICKER, RECYCLER, PACKER, HONOUR] = [3511, 3512, 3513, 3514] as const;
export const FOOD = HONOUR;
/**
 * In the order of the perks: the token at index 0 belongs to perk 1, and so on.
 */
export const TOKENS = [PICKER, RECYCLER, PACKER];

/**
 * Keyed by perk id. Apart from reward and text, each row sets one field of its own that says what
 * the perk does. The descriptions repeat such numbers in words, as with the 2 of `pickIngregion`,
 * and have to follow when they change.
 */
export const perks = table('mengzhuling', {
    1: {
        id: 1,
        item: PICKER,
        pickIngregion: 2,
        firstReward: price([ITEM.officerBox, 1], [ITEM.potion, 50]),
        desc: '拾取范围增加2格<br>单人行走时，战利品<br>不再从指缝溜走',
    },
    2: {
        id: 2,
        item: RECYCLER,
        zidonghuishou: 1,
        firstReward: price([ITEM.meteorIron, 1], [ITEM.ironOre, 50]),
        desc: '背包将满时自动回收<br>按所选条件换取收益<br>从此安心征战',
    },
    3: {
        id: 3,
        item: PACKER,
        bag: 1,
        firstReward: price([ITEM.meteorIron, 2], [ITEM.lingfu, 100]),
        desc: '背包永久增加一页<br>多出四十八格<br>行囊再大也不嫌沉',
    },
});

/**
 * Counts level 0 too, so the highest level is 5.
 */
const MOST = 6;
export const levels = table(
    'freevip',
    Object.fromEntries(
        Array.from({ length: MOST }, (_, at) => {
            // Ids begin at 1 but levels at 0. Id 3 is level 2: the first with `cangku`, a
            // `showNum` of 40, and a free gift of 60 potions, 15 ore and 30 bound lingfu. Its two
            // gift prices are 90 and 270 lingfu.
            const id = at + 1;
            return [
                id,
                {
                    id,
                    lv: at,
                    title: `贵族${at}级`,
                    conditions: '2',
                    cangku: Number(at >= 2),
                    showNum: 20 * at,
                    costShow: `${HONOUR}#1`,
                    des2: `积累贵族声望，激活贵族${at}级`,
                    des:
                        at >= 2
                            ? '随时随地打开仓库<br>可领取本级免费礼包<br>可低价购买尊享礼包'
                            : '可领取本级免费礼包<br>可低价购买尊享礼包',
                    freeGift: price([ITEM.potion, 20 * id], [ITEM.ironOre, 5 * id], [ITEM.boundLingfu, 10 * id]),
                    payGift: price([ITEM.officerBox, at], [ITEM.meteorIron, 1], [ITEM.rations, 10 * id]),
                    costGift: price([ITEM.lingfu, 30 * id]),
                    costGift2: price([ITEM.lingfu, 90 * id]),
                },
            ];
        }),
    ),
);

/**
 * Common fields of the three tokens. Quality and `ways` are only defaults; the entries below
 * replace both after spreading this.
 */
const token = (name: string, icon: number, description: string) => ({
    name,
    icon,
    quality: 'orange',
    typeText: '特权令',
    kind: 3,
    stack: 1,
    ways: PICKER,
    description,
});

/**
 * Sells one piece of an item for lingfu. `more` is spread last, so it can add fields or replace
 * the ones above; the tokens use it for a `singleLimit`, which HONOUR goes without.
 */
const offer = (id: number, index: number, item: number, cost: number, more: object = {}) => ({
    id,
    sellId: STORE,
    index,
    count: 1,
    itemId: `${item}#1`,
    moneyType: ITEM.lingfu,
    price: String(cost),
    ...more,
});

/** Perks that a token unlocks for ever, and levels that players reach without money. */
export default content(() => ({
    tables: {
        mengzhuling: perks,
        freevip: levels,
        store: {
            3511: offer(3511, 81, PICKER, 600, { singleLimit: '7#1' }),
            3512: offer(3512, 82, RECYCLER, 1800, { singleLimit: '7#1' }),
            3513: offer(3513, 83, PACKER, 3000, { singleLimit: '7#1' }),
            3514: offer(3514, 84, HONOUR, 5),
        },
        activebuttons: {
            321: {
                id: 321,
                group: 0,
                index: 321,
                icon: 14,
                showCondition: '4',
                name: '特权',
                text: '特权',
                data: '237#0',
            },
        },
        wayGeter: Object.fromEntries(
            [PICKER, RECYCLER, PACKER, HONOUR].map(id => [id, { name: '特权令', storeId: String(id), condition: '1' }]),
        ),
    },
    things: {
        [PICKER]: { ...token('拾取特权令', 9074, '使用后永久增加拾取范围。'), quality: 'blue', ways: PICKER },
        [RECYCLER]: { ...token('回收特权令', 9071, '使用后永久开启自动回收。'), quality: 'purple', ways: RECYCLER },
        [PACKER]: { ...token('行囊特权令', 9072, '使用后永久增加一页背包。'), quality: 'orange', ways: PACKER },
        [HONOUR]: {
            name: '贵族声望',
            icon: 9073,
            quality: 'purple',
            typeText: '材料',
            stack: 999,
            ways: HONOUR,
            description: '用于提升贵族等级。击败敌人有机会获得，商城亦有出售。',
        },
    },
    opens: { 237: { 0: 2, 1: 2 }, 693: { 0: 2 } },
}));
