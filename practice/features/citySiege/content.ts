import { MapClass } from '#core/registries/MapClass';
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { chief } from '../../../content/tables/fighters';
import { levels, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { CHIEF, monsters } from '../../../content/tables/monsters';
import { table } from '../../../content/tables/table';

/** The client knows the city and the way there by these numbers. */
export const CITY = 121379;
export const WAY = 20036;
export const FROM_LEVEL = 6;
const SHARED_MAPS = MapClass.shared;

/** After so many ms of the siege the flag and the boss appear; he returns as long after he has fallen. */
export const AFTER = { flag: 120_000, boss: 180_000 };
export const FLAG = { breed: 1244, at: { x: 28, y: 20 } };
export const BOSS = { breed: CHIEF.zhangMancheng, at: { x: 28, y: 30 } };
/** Off the safe ground, so that it can be fought for. */
export const PALACE = { x: 41, y: 20 };
const PALACE_KEEPER = 9914;
/** A point of the map's panel that has a name. */
const ON_MAP = 3;

export const [BY_SCORE, BY_PLACE, FOR_HOLDERS] = [1, 2, 3];
const row = (type: number, at: number, point: number, ...reward: (readonly [number, number])[]) => ({
    id: 10 * type + at,
    type,
    point,
    reward: price(...reward),
});
/** What a siege brings: by the own score, by the place, and for those who hold the city. */
export const rewards = table('sbkkfRewardPoint', {
    [BY_SCORE]: [100, 300, 600, 1200].map((point, at) =>
        row(BY_SCORE, at, point, [ITEM.boundGold, 1000 * (at + 1)], [ITEM.runeStone, at + 1]),
    ),
    [BY_PLACE]: levels(5, 1).map(place =>
        row(BY_PLACE, place, place, [ITEM.lingfu, 20 * (6 - place)], [ITEM.dragonSoul, 1]),
    ),
    [FOR_HOLDERS]: [
        row(FOR_HOLDERS, 1, 1, [ITEM.treasureBox, 2], [ITEM.militaryOrder, 5]),
        row(FOR_HOLDERS, 2, 2, [ITEM.treasureBox, 1], [ITEM.militaryOrder, 2]),
    ],
});

const RULES =
    '每周日20:00开战，历时半小时。<br>两分钟后城中升起旗帜，毁去旗帜，皇宫之门方开。<br>率先独占皇宫十秒的行会占领武帝城，他人可再夺之；终战时的占领者得其城。<br>毁旗、击败首领、据守皇宫皆得积分，战后按积分与名次发放奖励。';

/** A city for which the guilds of several servers fight each Sunday. */
export default content(() => ({
    global: { 42889: [FLAG.at.x, FLAG.at.y, AFTER.flag, AFTER.boss, '<u>前往夺取旗帜</u>'].join('#') },
    tables: {
        sbkkfRewardPoint: rewards,
        monster: {
            [FLAG.breed]: {
                ...monsters[CHIEF.boCai],
                id: FLAG.breed,
                model: MODEL.monster.banner,
                head: String(MODEL.monster.banner),
                name: '武帝城旗帜',
                name2: '',
                group: '',
                reliveDelay: '',
            },
        },
        lang: { 2694: RULES, 2698: RULES },
        minimap: {
            [CITY]: [
                { type: ON_MAP, ...FLAG.at, name: '旗帜', mapid: CITY },
                { type: ON_MAP, ...PALACE, name: '皇宫', mapid: CITY },
            ],
        },
        deliver: { [WAY]: { id: WAY, toMapId: CITY, showName: '武帝城', condition: String(FROM_LEVEL) } },
    },
    breeds: { [FLAG.breed]: chief(6, 3000) },
    maps: { [CITY]: { on: 'arena', name: '武帝城', more: { cls: SHARED_MAPS } } },
    townsfolk: [
        {
            id: PALACE_KEEPER,
            title: '皇宫·吉平',
            name: '皇宫',
            model: MODEL.npc.official,
            at: [CITY, PALACE.x - 2, PALACE.y - 1],
            says: '旗帜倒后，独占此处十秒者，便是武帝城之主。',
        },
    ],
}));
