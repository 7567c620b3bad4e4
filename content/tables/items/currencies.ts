/*
 * Makes an item row for each currency from a short record keyed by item number. An entry states
 * only what sets it apart; the mapping at the end supplies the kind, type text, stack, icon,
 * description and ways that the others share. Bound and free currencies name each other as twins,
 * and the icon is found through that link.
 */
import { ways } from '../ways';
import { ITEM } from './ids';
import { type ItemFields, item, KIND } from './item';

/** Kept as numbers, never as things in the bag. Currencies of features without content share the icon of gold. */
const CURRENCIES: Record<number, Omit<ItemFields, 'kind'>> = {
    [ITEM.gold]: { name: '金币', boundTwin: ITEM.boundGold, description: '通行天下的钱币，可在各处商铺使用。' },
    [ITEM.boundGold]: { name: '绑定金币', boundTwin: ITEM.gold, description: '只能自己使用的金币。' },
    [ITEM.lingfu]: {
        name: '灵符',
        quality: 'purple',
        boundTwin: ITEM.boundLingfu,
        description: '珍贵的符箓，可购买各类珍品。',
    },
    [ITEM.boundLingfu]: {
        name: '绑定灵符',
        quality: 'purple',
        boundTwin: ITEM.lingfu,
        description: '只能自己使用的灵符。',
    },
    [ITEM.ingots]: {
        name: '元宝',
        quality: 'orange',
        boundTwin: ITEM.boundIngots,
        description: '足色的元宝，可与其他玩家交易。',
    },
    [ITEM.boundIngots]: {
        name: '绑定元宝',
        quality: 'orange',
        boundTwin: ITEM.ingots,
        description: '只能自己使用的元宝。',
    },
    3: { name: '首领积分' },
    7: { name: '行会贡献' },
    8: { name: '活跃积分' },
    11: { name: '冥星精华' },
    12: { name: '羽翼精华' },
    13: { name: '荣誉' },
    15: { name: '体力' },
    19: { name: '声望' },
    27: { name: '威望' },
    42: { name: '风云币' },
    43: { name: '风云币额度' },
    45: { name: '赞助点', quality: 'orange', icon: 9033, description: '可在赞助兑换处换取灵符与元宝。' },
    61: { name: '寻宝积分' },
    68: { name: '竞猜币' },
    86: { name: '神兵币' },
    90: { name: '天梯币', icon: 9071 },
    91: { name: '神兵残币' },
    95: { name: '江湖令', icon: 9073 },
    98: { name: '极限币' },
    107: { name: '心法碎片' },
    112: { name: '灵玉' },
    114: { name: '阵营币', icon: 9074 },
    171: { name: '图鉴经验' },
    601: { name: '青龙精华' },
    602: { name: '白虎精华' },
    603: { name: '朱雀精华' },
    604: { name: '玄武精华' },
    610: { name: '内功精华' },
    981: { name: '深渊币' },
    985: { name: '行会币' },
    2189: { name: '内丹精华' },
    20009368: { name: '命石精华', quality: 'blue', description: '回收命石所得，可兑换指定的命石。' },
    20010300: { name: '祈愿币', description: '龙珠寻宝所得，可在许愿商店使用。' },
    20040012: { name: '修为' },
    40051184: { name: '残页' },
    60000041: { name: '图录币' },
    60000042: { name: '图录残币' },
};

/**
 * Only these three are drawn with an icon of their own number; the bound twins borrow theirs.
 */
const OWN_ICON: readonly number[] = [ITEM.gold, ITEM.lingfu, ITEM.ingots];

export const currencies = Object.entries(CURRENCIES).map(([key, fields]) => {
    const id = Number(key);
    // The currency itself is tried first, then its twin: bound lingfu is not in the list, but its
    // twin is, so it shows the lingfu icon. Without a twin the second number is NaN, which matches
    // nothing, and gold is the fallback.
    const icon = [id, Number(fields.boundTwin)].find(known => OWN_ICON.includes(known)) ?? ITEM.gold;
    // The fields are spread last so that an entry can replace a default: 90 brings icon 9071
    // instead of gold's, yet keeps the common description. The kind cannot be replaced, as the
    // type of the entries leaves it out.
    return item(id, {
        kind: KIND.currency,
        typeText: '货币',
        stack: 999999999,
        icon,
        description: '在对应的商店和养成中使用。',
        ways: id in ways ? id : 0,
        ...fields,
    });
});
