import { MapClass } from '#core/registries/MapClass';
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, MONSTER } from '../../../content/tables/monsters';
import { HERALD } from '../../../content/tables/npcIds';
import { FIELD, LAIR, TOWN } from '../../../content/tables/places';
import { goodsOf } from '../../../content/tables/selling';

/** Where several servers meet; clients know it by this number. */
export const RIFT = 121293;
const RIFT_MAPS = MapClass.rift;
const [SAGE, TALK_OF_RUINS] = [144, 23];
const [WINDOW, NOTICE, BUTTON] = [314, 344, 312_314];
export const FROM_LEVEL = 7;
const FROM = String(FROM_LEVEL);
const STORE = 76;
/** The money of shared scenes. */
export const COIN = 95;

/** What a day's stamina consists of. */
export const STAMINA = price([ITEM.militaryOrder, 2]);

/** Servers that share scenes with this one. */
export const SERVERS = ['桃园', '虎牢', '赤壁', '街亭'].map((serverName, at) => ({
    sid: at + 1,
    mapId: 0,
    serverName,
}));

const { guanHai, peiYuanshao, boCai, zhangMancheng } = CHIEF;
const { boss: leader, rebelGiant, wolfKing, bearKing } = MONSTER;
/** Whom the rift's armies consist of: generals, bearers of flags, and keepers of strongholds. */
export const ARMIES = [[guanHai, boCai], [rebelGiant], [bearKing]];

const spoils = (...items: number[]): string => price(...items.map(item => [item, 1] as const));
const [BOOKS, STONES, BOXES] = [
    spoils(COIN, ITEM.skillBook),
    spoils(COIN, ITEM.runeStone),
    spoils(COIN, ITEM.officerBox),
];
const [TO_CAMP, TO_RUINS] = [156, 159];
const maps = (...all: readonly number[]): string => all.join('#');

const FIELDS = [
    {
        index: 0,
        namebtn: '次元裂缝',
        deliverid: RIFT,
        mapid: String(RIFT),
        itemid: STAMINA,
        tips: '各服将士齐聚裂缝，讨伐良将，夺取军旗',
    },
    {
        index: 1,
        namebtn: '王者论剑',
        deliverid: TO_RUINS,
        mapid: maps(LAIR.ruins, LAIR.ruins, LAIR.ruins, LAIR.camp),
        tips: '故垒群雄，败而复起',
        monsterid: [guanHai, boCai, zhangMancheng, peiYuanshao].join('#'),
        itemid: [BOOKS, STONES, BOXES, BOOKS].join('|'),
    },
    {
        index: 3,
        namebtn: '黄巾来袭',
        deliverid: TO_CAMP,
        mapid: maps(LAIR.camp, LAIR.camp, FIELD, FIELD),
        monsterid: `${peiYuanshao}#${guanHai}#${leader}#${rebelGiant}|${guanHai}#${peiYuanshao}#${rebelGiant}#${leader}`,
        itemid: [BOOKS, STONES, BOXES, BOOKS].join('|'),
        time: '0|12',
        tips: '每日零时与正午，黄巾渠帅轮番来犯',
    },
    {
        index: 4,
        namebtn: '天魔来袭',
        deliverid: TO_RUINS,
        mapid: maps(LAIR.ruins, LAIR.ruins, FIELD, FIELD),
        monsterid: `${boCai}#${zhangMancheng}#${wolfKing}#${bearKing}|${zhangMancheng}#${boCai}#${bearKing}#${wolfKing}`,
        itemid: [STONES, BOXES, BOOKS, STONES].join('|'),
        tips: '昼夜交替，天魔易形',
    },
    { index: 6, namebtn: '勇者峡谷', conditions: FROM },
    { index: 7, namebtn: '深渊', conditions: FROM },
];

const realm = (index: number, namebtn: string, deliverid: number, tips: string, ...things: number[]) => ({
    index,
    namebtn,
    deliverid,
    tips,
    itemid: things.join('#'),
    mapid: '',
});

/** Scenes that this server shares with others: battlefields, realms, and their store. */
export default content(() => ({
    tables: {
        kuafuzhanchang: Object.fromEntries(FIELDS.map(field => [field.index, field])),
        yijie: {
            0: realm(
                0,
                '飞升大陆',
                159,
                '登临绝顶，俯瞰九州。<br>此地强者如云，所藏亦丰。',
                ITEM.skillBook,
                ITEM.dragonSoul,
            ),
            1: realm(
                1,
                '混沌之地',
                157,
                '天地未分，灵气充盈。<br>可得混沌灵源与符石。',
                ITEM.chaosSource,
                ITEM.runeStone,
            ),
            2: realm(2, '地灵大陆', 154, '密林深处，地灵出没。<br>击败兽王，可得其魂。', ITEM.tigerSoul, ITEM.wolfSoul),
        },
        deliver: { [RIFT]: { id: RIFT, toMapId: RIFT, duplicate: 1, showName: '次元裂缝' } },
        store: goodsOf(
            STORE,
            { name: '兵书', things: price([ITEM.skillBook, 1]), cost: 8, money: COIN, limit: '1#10' },
            { name: '符石', things: price([ITEM.runeStone, 1]), cost: 12, money: COIN, limit: '1#10' },
            { name: '混沌灵源', things: price([ITEM.chaosSource, 1]), cost: 15, money: COIN, limit: '1#5' },
            { name: '兵魂', things: price([ITEM.weaponSoul, 1]), cost: 25, money: COIN, limit: '1#3' },
            { name: '官匣', things: price([ITEM.officerBox, 1]), cost: 40, money: COIN, limit: '1#2' },
            { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 120, money: COIN, limit: '4#1' },
        ),
        stronger: {
            62: {
                type: 2,
                name: '跨服战场',
                desc: '各服首领身藏江湖令',
                star: 4,
                link: `1|${WINDOW}`,
                condition: FROM,
            },
        },
        activebuttons: {
            [BUTTON]: {
                id: BUTTON,
                group: 0,
                index: 313,
                icon: 21,
                showCondition: FROM,
                name: '跨服',
                text: '跨服',
                data: `${WINDOW}#0`,
            },
        },
    },
    global: {
        42772: `0|${FROM}`,
        42995: ARMIES.map(group => group.join('#')).join('&'),
        43014: FROM,
        43469: [ITEM.skillBook, ITEM.runeStone, ITEM.officerBox].join('#'),
        43470: String(TO_RUINS),
    },
    drops: Object.fromEntries(
        [guanHai, peiYuanshao, boCai, zhangMancheng].map(chief => [chief, [loot(COIN, 1), loot(COIN, 0.5)]]),
    ),
    opens: Object.fromEntries([WINDOW, NOTICE].map(window => [window, [0, 1, 2, 3].map(() => FROM_LEVEL)])),
    services: { [HERALD.gatekeeper]: { 跨服战场: `1#${WINDOW}` } },
    townsfolk: [
        {
            id: SAGE,
            title: '异人·南华老仙',
            name: '南华老仙',
            model: MODEL.npc.elder,
            at: [TOWN, 27, 47],
            says: '天地有隙，各方豪杰皆可由此相会。去留随心，只看你的胆量。',
            more: { dialog: TALK_OF_RUINS, button: '进入次元裂缝', little: '裂缝' },
        },
    ],
    maps: { [RIFT]: { on: 'ruins', name: '次元裂缝', more: { cls: RIFT_MAPS, canBuyRelive: 0 } } },
}));
