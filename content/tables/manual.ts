/*
 * Builds the pages of the manual and a list of hints on growing stronger. The type of a page
 * decides which columns it fills: text pages join their lines with '<br>', the items page
 * separates recipes with '|' and the parts of one recipe with '&', and the models page pairs each
 * text with the effect at the same place in `show`. `entry` and `made` write the repeated pieces
 * of these strings. Links in the manual separate their parts with '#', those of the hints with
 * '|'.
 */
import { EFFECT } from './effects';
import { equipmentId } from './items/equipment';
import { ITEM, METALS } from './items/ids';
import { table } from './table';

/** Types of pages. */
const PAGE = { text: 1, items: 2, models: 3 };
/**
 * Taken by place, skipping the first metal, so the order of METALS matters here. The three pieces
 * of gear on page 3 each need one TWICE; the last recipe there turns three TWICE and 200 bound
 * gold into one THRICE.
 */
const [, TWICE, THRICE] = METALS;
/**
 * Part numbers for `equipmentId`. `made(WEAPON, 1, 3, TWICE)` names the weapon of tier 3 first,
 * then two of tier 2, one metal and 600 bound gold. As it asks for `tier - 1`, it suits only tiers
 * that have another below them.
 */
const [WEAPON, BRACELET, NECKLACE] = [1, 5, 8];

/** A piece and what it is made of. */
const made = (part: number, career: number, tier: number, metal: number): string =>
    [
        `${equipmentId(part, career, tier)}#1`,
        `${equipmentId(part, career, tier - 1)}#2`,
        `${metal}#1`,
        `${ITEM.boundGold}#600`,
    ].join('&');

/** What there is to do, and the link that leads there. */
const entry = (name: string, about: string, link: string): string =>
    `<font color="#ffe440">${name}</font>　<u><a href="event:${link}"><font color="#4ce05a">前往</font></a></u><br>${about}<br>`;

/** The entries of the manual. */
export const manual = table('zn', {
    1: {
        id: 1,
        type: PAGE.text,
        typeName: '行走江湖',
        prompt: 1,
        range: 4,
        text: [
            '按住地面行走，点击怪物战斗；跟随左侧的任务，便不会迷路。',
            `受伤时可服用 itemId:${ITEM.smallPotion} ，远行时带上 itemId:${ITEM.returnScroll} 便于回城。`,
            `嫌路远？一张 itemId:${ITEM.flyingSwallow} 可直达地图上的任意一处。`,
            '城外的军医每六十秒免费疗伤一次。',
        ].join('<br>'),
    },
    2: {
        id: 2,
        type: PAGE.text,
        typeName: '每日必做',
        text: [
            entry('师门任务', '水镜先生每日安排十次历练，奖励可多倍领取。', '1#453#0'),
            entry('降妖除魔', '道人于吉每日托付五次。', '1#678#0'),
            entry('首领悬赏', '四级开启，星级越高，赏赐越丰。', '1#532#0'),
            entry('每周功绩', '连成一线，另有宝箱。', '1#390#2#0#4'),
        ].join('<br>'),
    },
    3: {
        id: 3,
        type: PAGE.items,
        typeName: '装备打造',
        compounditemid: [
            made(WEAPON, 1, 3, TWICE),
            made(BRACELET, 0, 3, TWICE),
            made(NECKLACE, 0, 3, TWICE),
            `${THRICE}#1&${TWICE}#3&${ITEM.boundGold}#200`,
        ].join('|'),
    },
    4: {
        id: 4,
        type: PAGE.models,
        typeName: '掉落光柱',
        text: [
            `itemId:${equipmentId(WEAPON, 1, 1)}<br><font color="#fff8e8">白光</font><br>寻常兵甲`,
            `itemId:${equipmentId(WEAPON, 1, 2)}<br><font color="#6cb8ff">蓝光</font><br>精良兵甲`,
            `itemId:${equipmentId(WEAPON, 1, 3)}<br><font color="#d08cff">紫光</font><br>名家所铸`,
            `itemId:${ITEM.militaryOrder}<br><font color="#ff9a3c">橙光</font><br>稀世之物`,
        ].join('|'),
        show: [EFFECT.whiteBeam, EFFECT.blueBeam, EFFECT.violetBeam, EFFECT.orangeBeam].join('&'),
    },
});

/**
 * The groups into which the hints fall. The keys below are integers, which JavaScript lists in
 * ascending order, so row 18 comes after 17 although it is written before 15. Some windows are
 * also linked from the manual: '1|390|2|0|4' here is '1#390#2#0#4' there, and a new window number
 * has to go into both.
 */
const [LEVEL, GEAR, WEALTH] = [1, 2, 3];

/** What makes a player stronger: "1|window|tab" opens a window, "6|teleport" leads away. */
export const stronger = table('stronger', {
    1: { type: LEVEL, name: '主线与章节', desc: '跟随任务，升级最快', star: 5, link: '1|301' },
    2: { type: LEVEL, name: '师门任务', desc: '每日十次，经验与灵符兼得', star: 4, link: '1|453', condition: '2' },
    3: { type: LEVEL, name: '降妖除魔', desc: '每日五次', star: 3, link: '1|678', condition: '2' },
    4: { type: LEVEL, name: '练功房', desc: '停留即有经验，适合歇息之时', star: 2, link: '6|141' },
    11: { type: GEAR, name: '合成装备', desc: '两件旧装备，打造一件新的', star: 5, link: '1|518' },
    12: { type: GEAR, name: '首领悬赏', desc: '头目身上常有好装备', star: 4, link: '1|532', condition: '4' },
    13: { type: GEAR, name: '黄巾营寨', desc: '三阶装备的出处', star: 3, link: '6|136', condition: '9' },
    14: {
        type: GEAR,
        name: '首领挑战',
        desc: '何处有首领，何时复活，一看便知',
        star: 5,
        link: '1|549',
        condition: '2',
    },
    18: { type: GEAR, name: '野外首领', desc: '各守一方，每日十次', star: 4, link: '1|509', condition: '4' },
    15: { type: GEAR, name: 'BOSS告示栏', desc: '各地头目的行踪', star: 3, link: '1|1430', condition: '2' },
    16: { type: GEAR, name: '帝陵大陆', desc: '深入故垒的强敌', star: 3, link: '1|1431', condition: '7' },
    17: { type: GEAR, name: '混沌BOSS', desc: '五行首领，各守一方', star: 3, link: '1|1432', condition: '4' },
    19: { type: GEAR, name: '首领等阶', desc: '由弱到强，逐一挑战', star: 2, link: '1|1433', condition: '4' },
    20: { type: GEAR, name: '至尊首领', desc: '各路首领与出没之地', star: 2, link: '1|1434', condition: '6' },
    31: { type: GEAR, name: '个人首领', desc: '独自挑战，每日三次', star: 4, link: '1|1436', condition: '4' },
    32: { type: GEAR, name: '首领图鉴', desc: '天棺守卫，逐图讨伐', star: 2, link: '1|1441', condition: '4' },
    33: { type: GEAR, name: '极限挑战', desc: '一分钟内全力一击，比拼伤害', star: 4, link: '1|1443', condition: '7' },
    34: { type: GEAR, name: '灵宝地图', desc: '境界越高，去处越多', star: 2, link: '1|1442', condition: '4' },
    21: { type: WEALTH, name: '每周功绩', desc: '连成一线，另有宝箱', star: 5, link: '1|390|2|0|4' },
    22: { type: WEALTH, name: '回收装备', desc: '不用的装备换成金币', star: 4, link: '1|670' },
    23: { type: WEALTH, name: '护送军需', desc: '每日三次，途中当心贼寇', star: 4, link: '6|20002' },
});
