/*
 * Builds the gear that grows in steps, along with the souls, materials and boxes that go with it.
 * Each line describes one position on the body and has a name for every step; `pieces` turns it
 * into a row per name, taking quality and strength from the tier at the same index. Treasures have
 * four steps, divine weapons three, and the imperial gear and crystals one. `treasureId` numbers
 * the pieces and `grown` scales their attributes; other tables use both, so changing them moves
 * more than the rows made here.
 */
import { MODEL } from '../../art/data/catalog';
import { relicOf } from '../../art/data/relics';
import { ITEM } from './ids';
import { type ItemFields, type ItemRow, item, KIND } from './item';

/** Pieces that nobody finds in a shop: they grow step by step, each into the next of its line. */
export const TREASURE = {
    talisman: 319,
    guardian: 320,
    medal: 321,
    seal: 322,
    drum: 323,
    shield: 402,
    veil: 406,
    imperialWeapon: 701,
    imperialArmour: 702,
    crystal: 501,
} as const;

/**
 * Step 1 reads the first entry. `strength` multiplies the attributes of the first step, so 1#16
 * becomes 1#56 at step 3.
 */
const TIERS = [
    { quality: 'green', strength: 1 },
    { quality: 'blue', strength: 2 },
    { quality: 'purple', strength: 3.5 },
    { quality: 'orange', strength: 6 },
] as const;

/** Number of a piece by its position on the body and its step, from 1 on. */
export const treasureId = (slot: number, step: number): number => 110_000 + slot * 10 + step;

/** Attributes of the first step: "attribute#value|…"; later steps have more. */
const [LIFE, ATTACK, DEFENCE] = ['1#16', '4#1|5#2|92#1|93#2|94#1|95#2', '6#1|7#2|20#1|21#2'];

/**
 * One kind of gear that grows at one position. It has as many steps as `names` has entries, and
 * `attributes` are those at strength 1. A line without a `level` can be worn from level 2 on.
 */
interface Line {
    slot: number;
    type: string;
    names: readonly string[];
    attributes: string;
    /** From which level on it can be worn. */
    level?: number;
}

/**
 * Four names to a line, one for each tier from green to orange.
 */
const TREASURES: readonly Line[] = [
    {
        slot: TREASURE.talisman,
        type: '法宝',
        names: ['青木小塔', '白玉浮屠', '玲珑宝塔', '九霄玲珑塔'],
        attributes: ATTACK,
    },
    {
        slot: TREASURE.guardian,
        type: '守护',
        names: ['狼牙护符', '虎魄护符', '鹰扬护符', '龙魂护符'],
        attributes: `${LIFE}|${DEFENCE}`,
    },
    { slot: TREASURE.medal, type: '勋章', names: ['乡勇勋章', '都尉勋章', '校尉勋章', '将军勋章'], attributes: LIFE },
    {
        slot: TREASURE.seal,
        type: '玉玺',
        names: ['青石印', '赤铜印', '白玉印', '蟠龙玉玺'],
        attributes: `${LIFE}|${ATTACK}`,
    },
    { slot: TREASURE.drum, type: '战鼓', names: ['羊皮鼓', '牛皮鼓', '夔皮鼓', '震天战鼓'], attributes: ATTACK },
    { slot: TREASURE.shield, type: '盾牌', names: ['藤牌', '铁叶盾', '虎头盾', '龙鳞盾'], attributes: DEFENCE },
    { slot: TREASURE.veil, type: '面纱', names: ['素纱', '轻罗面纱', '流云面纱', '天霞面纱'], attributes: LIFE },
];

/** Pieces that keep their name and grow by levels. */
const SPIRITED: readonly Line[] = [
    { slot: TREASURE.imperialWeapon, type: '帝兵', names: ['赤霄剑'], attributes: ATTACK, level: 4 },
    { slot: TREASURE.imperialArmour, type: '帝甲', names: ['玄龙甲'], attributes: DEFENCE, level: 4 },
    ...['赤焰', '碧海', '青木', '玄冰'].map((name, i) => ({
        slot: TREASURE.crystal + i,
        type: '荣耀水晶',
        names: [`${name}水晶`],
        attributes: i % 2 ? DEFENCE : LIFE,
        level: 4,
    })),
];

/** Famous weapons of the age, by position. */
export const WEAPONS: Readonly<Record<number, string>> = {
    330: '青龙偃月刀',
    331: '丈八蛇矛',
    332: '方天画戟',
    333: '双股剑',
    334: '青釭剑',
    335: '倚天剑',
    336: '古锭刀',
    337: '七星宝刀',
    338: '涯角枪',
    339: '虎头湛金枪',
    340: '养由基弓',
    341: '诸葛连弩',
    354: '白羽扇',
    355: '孟德新书',
    356: '太平要术',
    357: '遁甲天书',
    358: '铁蒺藜骨朵',
    359: '三尖两刃刀',
    360: '大斧',
    361: '吴钩',
    362: '手戟',
    363: '金背刀',
    364: '双铁戟',
    365: '烂银枪',
};
const { weapon, clothes } = MODEL;
/** Figures show these in place of their weapon and clothes. */
const SEEN: Readonly<Record<number, string>> = {
    [TREASURE.imperialWeapon]: weapon.sword,
    [TREASURE.imperialArmour]: clothes.warrior2,
};
/** How they look when they are shown large, as far as there is such a weapon. */
const LARGE: readonly (readonly [model: string, slots: readonly number[]])[] = [
    [weapon.glaive, [330, 331, 332, 338, 339, 359, 365]],
    [weapon.sword, [333, 334, 361]],
    [weapon.jadeSword, [335]],
    [weapon.sabre, [336, 362, 363]],
    [weapon.flameSabre, [337]],
    [weapon.fan, [354]],
];
/**
 * What figures wear comes first, then the large model whose list contains the slot: 354 finds the
 * fan. A slot in neither, such as 340, asks `relicOf` for 0.
 */
const modelAt = (slot: number): string | number =>
    SEEN[slot] ?? relicOf(LARGE.find(([, slots]) => slots.includes(slot))?.[0] ?? 0);

/**
 * One age for each step, so divine weapons end at the third tier, purple, and never reach orange.
 */
const AGES = ['残', '真', '神'];
/**
 * Even positions attack and odd ones give life: 330 gets `ATTACK`, 331 gets `LIFE`. The keys of
 * `WEAPONS` arrive as text and have to become numbers before they serve as slots.
 */
const divineWeapons = Object.entries(WEAPONS).map(
    ([slot, name]): Line => ({
        slot: Number(slot),
        type: '武略',
        names: AGES.map(age => `${age}·${name}`),
        attributes: Number(slot) % 2 ? LIFE : ATTACK,
        level: 6,
    }),
);

/** "attribute#value|…", each value times the strength. */
export const grown = (attributes: string, strength: number): string =>
    attributes
        .split('|')
        .map(entry => entry.split('#').map(Number))
        .map(([id, value = 0]) => `${id}#${Math.round(value * strength)}`)
        .join('|');

/**
 * Steps count from 1 and take the last digit of the number, so a line has room for nine names
 * before it runs into the next slot's numbers.
 */
const pieces = (lines: readonly Line[]): ItemRow[] =>
    lines.flatMap(({ slot, type, names, attributes, level = 2 }) =>
        names.map((name, at) => {
            // A name beyond the fourth would start again with green and strength 1.
            const { quality, strength } = TIERS[at] ?? TIERS[0];
            // The slot adds less than 1 to the power, so the step decides first and the slot only
            // tells pieces of the same step apart: slot 319 at step 3 has 8 × 3.5 + 0.319 =
            // 28.319. Rank starts at 2 for the first step.
            return item(treasureId(slot, at + 1), {
                kind: KIND.equipment,
                name,
                quality,
                slot,
                level,
                condition: level,
                typeText: type,
                ...(modelAt(slot) && { model: modelAt(slot) }),
                rank: at + 2,
                power: 8 * strength + slot / 1000,
                attributes: grown(attributes, strength),
            });
        }),
    );

/** A soul fits into gear that can take one; `equipClass` tells which. */
const soul = (name: string, quality: ItemFields['quality'], icon: number, attributes: string): ItemFields => ({
    name,
    quality,
    icon,
    attributes,
    equipClass: 2,
    typeText: '魂石',
    stack: 99,
    description: '可附在身上的装备之中，使其更添威力。',
});

const material = (name: string, quality: ItemFields['quality'], icon: number, description: string): ItemFields => ({
    name,
    quality,
    icon,
    description,
    typeText: '材料',
    stack: 999,
});

/**
 * The level is both shown and required, as `level` and `condition`.
 */
const box = (name: string, quality: ItemFields['quality'], level: number, description: string): ItemFields => ({
    name,
    quality,
    level,
    condition: level,
    description,
    typeText: '宝箱',
    stack: 99,
    useType: 2,
    quickUse: '2',
    icon: 9044,
});

/**
 * The boxes ask for levels 2, 4 and 6, the same as the treasures, the imperial gear with the
 * crystals, and the divine weapons. Change them together.
 */
const THINGS: Record<number, ItemFields> = {
    [ITEM.wolfSoul]: soul('狼魂', 'green', 9061, '1#20|4#1|5#1|92#1|93#1|94#1|95#1'),
    [ITEM.tigerSoul]: soul('虎魂', 'blue', 9062, '1#45|4#2|5#4|92#2|93#4|94#2|95#4'),
    [ITEM.dragonSoul]: soul('龙魂', 'orange', 9063, '1#120|4#4|5#8|92#4|93#8|94#4|95#8'),
    [ITEM.chaosSource]: material('混沌灵源', 'purple', 9080, '天地初开时的一缕灵气，可为帝兵帝甲赋灵。'),
    [ITEM.crystalDust]: material('荣耀晶尘', 'blue', 9029, '水晶打磨时落下的晶尘，可强化荣耀水晶。'),
    [ITEM.meteorIron]: material('天外陨铁', 'purple', 9036, '自天外坠落的奇铁，名刃非此不可重铸。'),
    [ITEM.weaponSoul]: material('武魂', 'orange', 9077, '名将遗留于兵刃中的一缕武魂，可为神兵注魂。'),
    [ITEM.treasureBox]: box('百宝匣', 'green', 2, '装着法宝、守护、玉玺、战鼓、勋章各一件，另有盾牌与面纱。'),
    [ITEM.spiritBox]: box('灵源匣', 'blue', 4, '装着帝兵、帝甲和四枚荣耀水晶，以及养护它们的灵材。'),
    [ITEM.weaponBox]: box('神兵匣', 'purple', 6, '装着几件名将遗落的残兵，以及重铸它们的陨铁。'),
};

/**
 * The pieces come to 28 treasures, 6 of imperial gear and crystals, and 72 divine weapons.
 */
export const treasures = [
    ...pieces([...TREASURES, ...SPIRITED, ...divineWeapons]),
    ...Object.entries(THINGS).map(([id, fields]) => item(Number(id), { kind: KIND.thing, ...fields })),
];
