/*
 * Describes eight artifacts, one for each level, and everything that hangs on them: the tokens
 * that unlock them, the wares each level may buy, the daily reward and the steward who hands it
 * out. It is all derived from the position in ARTIFACTS, which gives the level and the ids of
 * token and ware. The first four tokens also drop from the boss, with chances falling from 0.2 to
 * 0.05, while each of the eight is for sale.
 */
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { attack, gains, life, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MASTER } from '../../../content/tables/masters';
import { MONSTER } from '../../../content/tables/monsters';
import { TOWN } from '../../../content/tables/places';
import { table } from '../../../content/tables/table';

/** The first of the tokens that unlock a level each; wares and ways to get them have the same numbers. */
const FIRST = 1861;
/** Sells what the levels allow to buy, and the tokens. */
const [WARES, TALISMANS] = [160, 31];
/**
 * The use type of the tokens; their useParameter says which level they unlock.
 */
const GOAL_CARD = 424;
/** He looks after those who own artifacts; his first offer is their reward, the second shows what they own. */
const [STEWARD, TALK_OF_MEMBERS] = [143, 16];
/**
 * The keys serve twice: as rows of wayGeter and, joined by &, as the steward's list of offers.
 * Whole-number keys come in rising order, so the reward stays first.
 */
const OFFERS = { 14301: { name: '领取今日俸禄' }, 14302: { name: '查看神器' } };
/** The window with what the levels allow to buy. */
const REWARDS = 422;
/** From this level on the furnace may work by itself. */
const SMELTS = 3;
/** From this level on companions are stronger, by this part of their own. */
export const TENDS = { from: 7, part: 0.1 };
/** So many levels are known at once, the others from this player's level on. */
const [FIRST_KNOWN, LATER] = [4, '6'];

const { reaper, lamp, bell, trident, orb, hammer, spear, blade } = MODEL.effect;
/**
 * The order is the order of levels. Moving an entry gives its name and effect another level,
 * another token and another price.
 */
const ARTIFACTS = [
    { name: '灵魂收割', effect: reaper, lore: '出自幽冥的镰刃，专收败者之魂。' },
    { name: '长明神灯', effect: lamp, lore: '灯火千年不灭，照见前路与人心。' },
    { name: '东皇钟', effect: bell, lore: '一声钟鸣，山河俱寂。' },
    { name: '定海神叉', effect: trident, lore: '龙宫镇海之宝，可平万顷波涛。' },
    { name: '乾坤宝珠', effect: orb, lore: '珠中自有天地，星斗随心流转。' },
    { name: '雷神锤', effect: hammer, lore: '雷公手中之锤，落处必有惊雷。' },
    { name: '烈日神枪', effect: spear, lore: '取金乌之羽铸就，枪出如日东升。' },
    { name: '轩辕剑', effect: blade, lore: '黄帝佩剑，人道至尊，诸邪辟易。' },
];

/**
 * Level 3 gives 180 life and 9 attack. The text in explain works out the same numbers for itself,
 * so both have to change together.
 */
export const gainsOf = (level: number): string => gains(...life(60 * level), ...attack(3 * level));

/**
 * Lines appear only from the level at which they hold: level 2 shows neither extra, level 3 adds
 * the furnace, and level 7 adds the companions with 100 * 0.1 = 10%.
 */
const explain = (level: number, lore: string): string =>
    [
        lore,
        `<font color="#8c2018">生命+${60 * level}　攻击+${3 * level}</font>`,
        ...(level >= SMELTS ? ['熔炉可自动熔炼'] : []),
        ...(level >= TENDS.from ? [`侠侣基础属性提升${100 * TENDS.part}%`] : []),
        '每日可领取一份神器俸禄',
    ].join('<br>');

/**
 * Level 5 costs one token 1865 and pays 50 bound lingfu, 5000 bound gold and 10 potions a day. It
 * is also the first level with a showCondition; for levels 1 to 4 the spread of false adds no
 * field at all.
 */
export const artifacts = table(
    'killVip',
    Object.fromEntries(
        ARTIFACTS.map(({ name, effect, lore }, at) => {
            const level = at + 1;
            return [
                level,
                {
                    level,
                    name,
                    storeid: FIRST + at,
                    store: price([FIRST + at, 1]),
                    Melting: Number(level >= SMELTS),
                    verticalDrawing: effect,
                    size: 32,
                    pointx: 46,
                    pointy: -96,
                    nameIcon: `word_artifact_${level}`,
                    explain: explain(level, lore),
                    dayReward: price([ITEM.boundLingfu, 10 * level], [ITEM.boundGold, 1000 * level], [ITEM.potion, 10]),
                    ...(level > FIRST_KNOWN && { showCondition: LATER }),
                },
            ];
        }),
    ),
);

/**
 * The token as a thing, which also keys its row in wayGeter. The store uses the same numbers for
 * the wares, which is no clash, as those are rows of another table.
 */
const tokenOf = (at: number): number => FIRST + at;

/** An artifact that grows into the next one; each level pays once a day. */
export default content(() => ({
    tables: {
        killVip: artifacts,
        store: Object.fromEntries(
            ARTIFACTS.flatMap(({ name }, at) => {
                // Wares and token offers share the store table, so the offers stand 50 higher: for
                // the third artifact, ware 1863 and offer 1913. wayGeter reckons the same 50 to
                // lead from a token to its offer.
                const [ware, token] = [FIRST + at, FIRST + 50 + at];
                const goods = price([ITEM.officerBox, 1 + at], [ITEM.meteorIron, 1 + at]);
                // The price of a ware rises evenly, from 50 to 400, while that of a token doubles
                // with each level, from 100 to 12800. Here at counts from 0, so at >= FIRST_KNOWN
                // picks the same levels as level > FIRST_KNOWN above.
                return [
                    [
                        ware,
                        {
                            id: ware,
                            sellId: WARES,
                            index: at + 1,
                            count: 1,
                            itemId: goods,
                            singleLimit: '4#1',
                            moneyType: ITEM.lingfu,
                            price: String(50 * (at + 1)),
                            remarks: `${name}特供`,
                        },
                    ],
                    [
                        token,
                        {
                            id: token,
                            sellId: TALISMANS,
                            index: 100 + at,
                            count: 1,
                            itemId: `${tokenOf(at)}#1`,
                            moneyType: ITEM.lingfu,
                            price: String(100 * 2 ** at),
                            singleLimit: '7#1',
                            ...(at >= FIRST_KNOWN && { showCondition: LATER }), // before, nothing lists its level
                        },
                    ],
                ];
            }),
        ),
        activebuttons: {
            333: {
                id: 333,
                group: 0,
                index: 333,
                icon: 19,
                showCondition: '6',
                name: '神器特供',
                text: '神器特供',
                data: String(REWARDS),
            },
        },
        wayGeter: {
            ...OFFERS,
            ...Object.fromEntries(
                ARTIFACTS.map(({ name }, at) => [
                    tokenOf(at),
                    { name: `${name}令`, storeId: String(FIRST + 50 + at), condition: '1' },
                ]),
            ),
        },
    },
    things: Object.fromEntries(
        ARTIFACTS.map(({ name }, at) => [
            tokenOf(at),
            {
                name: `${name}令`,
                icon: tokenOf(at),
                quality: at < 4 ? 'purple' : 'orange',
                typeText: '神器令',
                stack: 99,
                useType: GOAL_CARD,
                useParameter: at + 1,
                ways: tokenOf(at),
                description: `使用后激活神器【${name}】。`,
            },
        ]),
    ),
    opens: { 546: { 0: 4 }, [REWARDS]: { 0: 4 } },
    services: { [MASTER.inventor]: { 唤醒神器: '1#546' } },
    townsfolk: [
        {
            id: STEWARD,
            title: '典器官·韩暨',
            name: '韩暨',
            model: MODEL.npc.keeper,
            at: [TOWN, 22, 35],
            says: '神器择主，岂可怠慢？凡得神器者，每日可来此领一份俸禄。',
            deliver: '132#133#134',
            more: { dialog: TALK_OF_MEMBERS, wayGet: Object.keys(OFFERS).join('&'), little: '神器' },
        },
    ],
    drops: { [MONSTER.boss]: ARTIFACTS.slice(0, 4).map((_, at) => loot(tokenOf(at), 0.2 / (at + 1))) },
}));
