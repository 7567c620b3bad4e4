import { HEAVEN_CHARM, IRON_3, IRON_6, ITEM, SIGNATURES } from './items/ids';
import { MATERIAL, sold } from './materials';
import { table } from './table';

/** Opens the store for materials. */
const MATERIALS = '1#1419';
/** Opens the list of tasks. */
const TASKS = '1#301';
/** Teleports to the scout outside the town. */
const FIELD = '2#1';

/** Opens the list of the strong leaders at Cheng Yuanzhi. */
const BOSSES = '1#549#0#2#725';

/** Opens the store's page of recharges. */
const RECHARGE = '1#520#2';

const LINK = { tasks: 1, beasts: 2, rebels: 3, boss: 4, recharge: 5, materials: 900 };

/** Ways that lead somewhere else. */
export const links = table('iconLinker', {
    [LINK.tasks]: { id: LINK.tasks, txt: '完成主线任务', link: TASKS, recommend: 1 },
    [LINK.beasts]: { id: LINK.beasts, txt: '猎杀涿水原野的野兽', link: FIELD },
    [LINK.rebels]: { id: LINK.rebels, txt: '扫荡黄巾贼营', link: FIELD, conditions: '8' },
    [LINK.recharge]: { id: LINK.recharge, txt: '充值获得', link: RECHARGE, recommend: 1 },
    [LINK.materials]: { id: LINK.materials, txt: '材料商店兑换', link: MATERIALS },
    [LINK.boss]: { id: LINK.boss, txt: '讨伐渠帅程远志', link: BOSSES, conditions: '2' },
});

/** Anybody may buy there. */
const ALWAYS = '1';

/** `offer`: the row of a store that sells it. */
const way = (name: string, offer: number, ...places: number[]) => ({
    name,
    ...(offer && { storeId: String(offer), condition: ALWAYS }),
    iconLink: places.join('#'),
});

/** Where things are had, by their own numbers. */
export const ways = table('wayGeter', {
    [ITEM.gold]: way('金币', 0, LINK.tasks, LINK.beasts, LINK.rebels),
    [ITEM.boundGold]: way('绑定金币', 0, LINK.tasks, LINK.beasts, LINK.rebels),
    [ITEM.lingfu]: way('灵符', 0, LINK.recharge),
    [ITEM.boundLingfu]: way('绑定灵符', 0, LINK.recharge),
    [ITEM.ingots]: way('元宝', 0, LINK.recharge),
    [ITEM.boundIngots]: way('绑定元宝', 0, LINK.recharge),
    [ITEM.smallPotion]: way('小还丹', 1, LINK.tasks, LINK.beasts),
    [ITEM.potion]: way('中还丹', 2, LINK.beasts),
    [ITEM.largePotion]: way('大还丹', 3, LINK.rebels, LINK.boss),
    [ITEM.returnScroll]: way('回城卷', 4, LINK.tasks),
    [ITEM.randomScroll]: way('随机传送卷', 311),
    [ITEM.flyingSwallow]: way('马踏飞燕', 5, LINK.tasks),
    [ITEM.rations]: way('军粮', 6, LINK.tasks),
    [ITEM.wolfPelt]: way('狼皮', 0, LINK.beasts),
    [ITEM.boarTusk]: way('野猪獠牙', 0, LINK.beasts),
    [ITEM.snakeGall]: way('蛇胆', 0, LINK.beasts),
    [ITEM.tigerBone]: way('虎骨', 0, LINK.beasts),
    [ITEM.ironOre]: way('铁矿石', 7, LINK.beasts, LINK.rebels),
    [HEAVEN_CHARM]: way('天工符', 8),
    [IRON_3]: way('玄铁', 0, LINK.materials, LINK.rebels),
    [IRON_6]: way('玄铁', 0, LINK.materials, LINK.boss),
    [ITEM.skillBook]: way('武学心得', 41, LINK.materials, LINK.beasts),
    [ITEM.runeStone]: way('铭文石', 42, LINK.materials, LINK.beasts, LINK.rebels),
    [ITEM.yellowTurban]: way('黄巾', 0, LINK.rebels, LINK.boss),
    [ITEM.token]: way('神秘信物', 138, LINK.rebels, LINK.boss),
    [ITEM.militaryOrder]: way('渠帅令牌', 0, LINK.boss),
    ...Object.fromEntries(sold.map(([offer, { id, name }]) => [id, way(name, offer, LINK.beasts, LINK.rebels)])),
    ...Object.fromEntries(SIGNATURES.map((id, at) => [id, way('冠军签名', 21 + at)])),
    // the window of elixirs asks for it by this number
    896: way('淬体丹', MATERIAL.elixir - 1000, LINK.beasts, LINK.rebels),
    1640001: way('天命真言', 0, LINK.rebels, LINK.boss),
    1640002: way('狂暴真言', 0, LINK.rebels, LINK.boss),
    1640003: way('守护真言', 0, LINK.rebels, LINK.boss),
});
