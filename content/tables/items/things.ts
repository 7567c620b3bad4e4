/*
 * Gathers the everyday things of the game into item rows: potions, scrolls, boxes, materials,
 * mantra truths, cards for looks and things that client rules name. Small base objects carry what
 * a sort of thing has in common; they are spread first, so that what follows can replace single
 * fields. Four records keyed by id are merged and turned into rows together, while the named
 * things are kept apart because they take their fields from pairs of name and description. What
 * gifts offer, the looks and the materials come from other tables and are only reshaped here.
 */
import { gifts } from '../boxes';
import { cardOf, lookLevels, looks } from '../looks';
import { materials } from '../materials';
import type { Quality } from '../textstyle';
import { ways } from '../ways';
import { ITEM } from './ids';
import { type ItemFields, item, KIND } from './item';

/** `many`: asks how many. */
const USE = { look: 4, none: 300, box: 2, many: 329, strip: 320, wheel: 321, ring: 206, gift: 222, paidGift: 327 };

/** A potion on its way down: three seconds for all of them together. */
const POTION = { typeText: '药品', stack: 99, usedSingly: 1, hasCoolDown: 1, coolDownGroup: 1 };
/**
 * Scrolls cool down in group 2, apart from the potions in group 1, so that reading a scroll
 * doesn't hold up a potion.
 */
const SCROLL = { typeText: '卷轴', stack: 99, usedSingly: 1, hasCoolDown: 1, coolDownGroup: 2 };
/**
 * Also the base for what raises a player's own powers; there the fields from the materials table
 * replace these, and the stack is set to 999 last, so it holds whatever the table says.
 */
const MATERIAL = { typeText: '材料', stack: 99, useType: USE.none };

/**
 * Fields that boxes start from. An entry that spreads the result can replace any of them
 * afterwards, as the boxes for soldiers and officers do with `useType` to ask how many. The spread
 * has to come first, or these defaults would win over the entry's own fields.
 */
const box = (name: string, quality: Quality, description: string): ItemFields => ({
    name,
    quality,
    description,
    typeText: '宝箱',
    stack: 99,
    useType: USE.box,
    quickUse: '1',
    icon: ITEM.beginnerBox,
});

/** What lies in the sample world's bags and on its ground. */
const THINGS: Record<number, ItemFields> = {
    [ITEM.smallPotion]: { ...POTION, name: '小还丹', description: '立即恢复60点生命与40点法力。' },
    [ITEM.potion]: { ...POTION, name: '中还丹', quality: 'green', description: '立即恢复150点生命与90点法力。' },
    [ITEM.largePotion]: { ...POTION, name: '大还丹', quality: 'blue', description: '立即恢复360点生命与200点法力。' },
    [ITEM.randomScroll]: { ...SCROLL, name: '随机传送卷', description: '传送到当前地图的任意一处。' },
    [ITEM.returnScroll]: { ...SCROLL, name: '回城卷', description: '返回城中。' },
    [ITEM.flyingSwallow]: {
        name: '马踏飞燕',
        quality: 'purple',
        typeText: '道具',
        stack: 999,
        useType: USE.none,
        description: '施展绝世轻功，瞬间抵达地图上的任意一处。',
    },
    [ITEM.coin]: {
        name: '三国币',
        quality: 'orange',
        typeText: '道具',
        stack: 9999,
        useType: USE.none,
        icon: ITEM.gold,
        description: '可代替现金充值，一枚抵一元。',
    },
    [ITEM.token]: {
        name: '神秘信物',
        quality: 'purple',
        typeText: '道具',
        stack: 999,
        useType: USE.none,
        icon: 9076,
        description: '神秘商人只认此物。贼营之中偶有发现。',
    },
    [ITEM.rations]: {
        name: '军粮',
        typeText: '食物',
        stack: 99,
        usedSingly: 1,
        description: '乡里筹集的干粮，食用后恢复全部生命。',
    },
    [ITEM.beginnerBox]: box('义军行囊', 'green', '里面装着乡勇的兵器、衣甲和伤药。'),
    [ITEM.soldierBox]: { ...box('壮士行囊', 'blue', '里面装着壮士的兵器、衣甲和伤药。'), useType: USE.many },
    [ITEM.officerBox]: { ...box('将校行囊', 'purple', '里面装着将校的兵器、衣甲和伤药。'), useType: USE.many },
    [ITEM.curioBox]: {
        ...box('奇珍匣', 'purple', '里面装着文韬、侠装、神咒与魂环各一件。'),
        icon: 9045,
    },
    // they open windows: nobody is surprised by them in the middle of a fight
    [ITEM.villagersGift]: {
        ...box('乡亲谢礼', 'green', '乡亲们的一点心意，可从中任选一样。'),
        useType: USE.gift,
        useParameter: gifts[ITEM.villagersGift] ?? '',
        quickUse: '',
        icon: ITEM.villagersGift,
    },
    [ITEM.merchantCasket]: {
        ...box('商旅宝匣', 'purple', '行商寄存的宝匣，付清寄存的灵符后可任选一样。'),
        useType: USE.paidGift,
        useParameter: gifts[ITEM.merchantCasket] ?? '',
        openingCost: `${ITEM.lingfu}#30`,
        quickUse: '',
        icon: ITEM.merchantCasket,
    },
    [ITEM.stripBox]: {
        ...box('百宝箱', 'blue', '箱中珍品流转不息，看准时机喊停。'),
        useType: USE.strip,
        quickUse: '',
        icon: ITEM.stripBox,
    },
    [ITEM.wheelBox]: {
        ...box('八卦宝盘', 'purple', '八方皆有珍品，转动宝盘，听凭天意。'),
        useType: USE.wheel,
        quickUse: '',
        icon: ITEM.wheelBox,
    },
    [ITEM.ringBox]: {
        ...box('神秘锦囊', 'blue', '锦囊里藏着十样珍品中的一样。'),
        useType: USE.ring,
        quickUse: '',
        icon: ITEM.ringBox,
    },
    [ITEM.treasureMap]: {
        name: '藏宝图',
        quality: 'blue',
        typeText: '道具',
        stack: 99,
        usedSingly: 1,
        icon: ITEM.treasureMap,
        description: '图上标着一处宝藏，使用后可前往挖掘。',
    },
    [ITEM.ironOre]: { ...MATERIAL, name: '铁矿石', description: '铁匠打造兵器所需。' },
    [ITEM.wolfPelt]: { ...MATERIAL, name: '狼皮', description: '完整的狼皮，可以御寒。' },
    [ITEM.boarTusk]: { ...MATERIAL, name: '野猪獠牙', description: '坚硬的獠牙。' },
    [ITEM.snakeGall]: { ...MATERIAL, name: '蛇胆', description: '清热解毒的药材。' },
    [ITEM.yellowTurban]: { ...MATERIAL, name: '黄巾', quality: 'green', description: '贼兵裹头的黄巾，可作军功凭证。' },
    [ITEM.tigerBone]: { ...MATERIAL, name: '虎骨', quality: 'blue', description: '上好的虎骨，医者求之不得。' },
    [ITEM.skillBook]: {
        ...MATERIAL,
        name: '武学心得',
        quality: 'green',
        icon: 9038,
        description: '前人习武的心得，觉醒技能所需。',
    },
    [ITEM.runeStone]: {
        ...MATERIAL,
        name: '铭文石',
        quality: 'blue',
        icon: 9032,
        description: '可镌刻文字的灵石，镌刻技能铭文所需。',
    },
    [ITEM.militaryOrder]: { ...MATERIAL, name: '渠帅令牌', quality: 'orange', description: '黄巾渠帅调兵所用的令牌。' },
};

/** What the nine words of the mantra awaken. */
const TRUTHS: Record<number, ItemFields> = Object.fromEntries(
    [
        { name: '天命真言', icon: 9077, words: '临、兵、斗' },
        { name: '狂暴真言', icon: 9031, words: '者、皆、阵' },
        { name: '守护真言', icon: 9078, words: '列、前、行' },
    ].map(({ words, ...truth }, at) => [
        1640001 + at,
        {
            ...truth,
            quality: 'orange',
            typeText: '真言',
            useType: USE.none,
            description: `集齐“${words}”三字即可激活。`,
        },
    ]),
);

/**
 * Item quality by the number that a look carries: 0 and 1 are both white, 4 is purple, and a
 * number beyond 5 falls back to white. The cards below take their model from the look, or its
 * `specially` if it has no model, and read their icon from the leading digits of the model. Where
 * there are none, they show the icon of lingfu.
 */
const TIERS: readonly Quality[] = ['white', 'white', 'green', 'blue', 'purple', 'orange'];
/** Things that give a look of the wardrobe; each shows what it gives. */
const CARDS: Record<number, ItemFields> = Object.fromEntries(
    Object.entries(looks).map(([id, { name = '', model = '', specially = 0, quality = 0, showText = '' }]) => [
        cardOf(Number(id)),
        {
            name: `外观卡·${name}`,
            quality: TIERS[quality] ?? 'white',
            typeText: '外观',
            useType: USE.look,
            useParameter: id,
            attributes: lookLevels[Number(id)]?.[0]?.attribute,
            model: model || specially,
            icon: Number.parseInt(model, 10) || ITEM.lingfu,
            description: `使用后获得外观“${name}”。${showText}。`,
        },
    ]),
);

/** What raises a player's own powers. */
const MATERIALS: Record<number, ItemFields> = Object.fromEntries(
    materials.map(({ id, gold: _, ...fields }) => [id, { ...MATERIAL, ...fields, stack: 999 }]),
);

/**
 * What the named things have in common. They can be stacked up to 99 and use the same `useType` as
 * materials.
 */
const TOKEN = { typeText: '道具', stack: 99, useType: USE.none };

/** Things that rules of the client name; the sample world hands few of them out, so most share one icon. */
const NAMED: Record<number, readonly [name: string, description: string]> = {
    28: ['名将招募令', '招募名将所需，可在名将招募中使用。'],
    87: ['通行令', '解锁通行证中的珍贵奖励。'],
    109: ['寻龙图·残卷', '记载宝藏所在的残破地图。'],
    110: ['寻龙图·古卷', '记载宝藏所在的古老地图。'],
    111: ['寻龙图·秘卷', '记载绝世宝藏所在的隐秘地图。'],
    405: ['密函', '封着火漆的密函，送交指定之人。'],
    412: ['大陆传送卷', '传送到其他大陆。'],
    413: ['乾坤袋', '随身的行囊，可在其中收纳物品。'],
    970: ['行会改名卡', '供会长更改行会的名称。'],
    971: ['自动回收特权', '自动回收背包中多余的装备。'],
    972: ['自动拾取特权', '自动拾取掉落在地上的物品。'],
    1076: ['行会急召令', '召集行会成员速来相助。'],
    1315: ['竞猜令', '联赛竞猜时下注所用。'],
    4611: ['神秘锦盒', '内藏奇珍的锦盒，打开后可任选其一。'],
    8244: ['活动令牌', '参加限时活动所需的凭证。'],
    8277: ['召集卷', '召集同伴来到身边。'],
    8574: ['求援令', '向阵营盟友发出求援。'],
    950053: ['限时丹药', '时效短暂的丹药，每日可服用数次。'],
    1101001: ['灵器·一', '蕴含灵气的器物，可提升自身实力。'],
    1102001: ['灵器·二', '蕴含灵气的器物，可提升自身实力。'],
    1201001: ['灵器·三', '蕴含灵气的器物，可提升自身实力。'],
    1202001: ['灵器·四', '蕴含灵气的器物，可提升自身实力。'],
    1240113: ['荣耀信物', '寻宝时用来挖掘宝藏。'],
    1301001: ['灵器·五', '蕴含灵气的器物，可提升自身实力。'],
    1302001: ['灵器·六', '蕴含灵气的器物，可提升自身实力。'],
    1401001: ['灵器·七', '蕴含灵气的器物，可提升自身实力。'],
    1402001: ['灵器·八', '蕴含灵气的器物，可提升自身实力。'],
    1501001: ['灵器·九', '蕴含灵气的器物，可提升自身实力。'],
    1502001: ['灵器·十', '蕴含灵气的器物，可提升自身实力。'],
    2001010: ['行会物资·粮', '建设行会所需的粮草。'],
    2001011: ['行会物资·木', '建设行会所需的木材。'],
    2001012: ['行会物资·铁', '建设行会所需的铁料。'],
    2001147: ['改名卡', '更改自己的名字。'],
    20008067: ['乾坤钥匙', '开启背包与仓库中尚未开启的格子。'],
    20009067: ['绑定乾坤钥匙', '开启背包与仓库中尚未开启的格子。'],
    20020213: ['荣耀寻宝令', '荣耀寻宝所需的凭证。'],
    20445514: ['行会信物', '使用后返回行会驻地。'],
    20690001: ['速装符', '获得后立即穿戴。'],
    30000924: ['猎手信物', '狩猎高手的信物，可前往狩猎之地。'],
    40044001: ['寻宝令', '寻宝所需的凭证。'],
    40049941: ['幸运寻宝令', '幸运寻宝所需的凭证。'],
    40051164: ['福利卡', '可领取福利的卡片。'],
    40051213: ['福利特权卡', '持有者可进入首领秘藏之地。'],
    93000001: ['行会祭品', '供奉行会图腾的祭品。'],
};

/**
 * This is also the number of one of the named things, so that one shows its own icon.
 */
const SHARED_ICON = 413;
/** Those that the main screen shows by a picture of their own. */
const SHOWN: readonly number[] = [971, 972];

/**
 * Spreading the records into one object means that an id found in two of them keeps the fields of
 * the later: cards win over truths, truths over materials, and materials over the hand-written
 * things. The named things aren't part of that merge. They follow as rows of their own, and since
 * the table of all items is built from rows in order, a named thing would replace an earlier row
 * with the same id.
 */
export const things = [
    ...Object.entries({ ...THINGS, ...MATERIALS, ...TRUTHS, ...CARDS }).map(([key, fields]) => {
        // Object keys are text, even those written as numbers, while `item` expects a number and
        // uses it as the icon if none is given.
        const id = Number(key);
        // A thing without an entry in `ways` gets 0, which `item` skips, so the column stays
        // `null`. The fields come last and may therefore set `kind` or `ways` themselves.
        return item(id, { kind: KIND.thing, ways: id in ways ? id : 0, ...fields });
    }),
    ...Object.entries(NAMED).map(([id, [name, description]]) =>
        item(Number(id), {
            kind: KIND.thing,
            ...TOKEN,
            name,
            description,
            icon: SHOWN.includes(Number(id)) ? Number(id) : SHARED_ICON,
        }),
    ),
];
