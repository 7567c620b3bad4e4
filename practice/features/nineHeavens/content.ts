/*
 * Defines three floors, their score thresholds and rewards, the two guardians and the guide. The
 * reward table is both sent to the client and read by the server, so a threshold changed here
 * changes the rule as well. Floors are tied together by position: the names, map ids, thresholds
 * and the server's crowds all follow the order of `PASSES`.
 */
import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { breed } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MONSTER, monsters } from '../../../content/tables/monsters';
import { TOWN } from '../../../content/tables/places';
import { table } from '../../../content/tables/table';

/** The first floor's map follows this number. */
const BELOW = 171000;
/**
 * The order is that of the ascent; another pass also needs a threshold below and a crowd on the
 * server.
 */
const PASSES = ['东岭关', '洛阳关', '荥阳关'];
/**
 * Gives 171001, 171002 and 171003.
 */
export const FLOORS = PASSES.map((_, at) => BELOW + at + 1);
const [GUIDE, TALK, EVENT, MIDNIGHT] = [165, 26, 17, 1439];
/** The client knows both by these numbers. */
export const GUARDIAN = { first: 260009, second: 260010 } as const;
/**
 * Keys of the groups in `heavens`. What `param` means depends on the group: score for floors,
 * kills for goals, place for the ranking.
 */
export const [BY_FLOOR, BY_KILLS, GODDESS, BY_PLACE] = [1, 2, 3, 4];
/**
 * Row ids of the ranking run from here, 18 to 27, clear of the ids in the other groups.
 */
const FIRST_PLACE = 18;

/**
 * Returns an object with the id as its key, so that rows can be spread or merged into one group.
 */
const row = (id: number, param: number, reward: string, more = {}) => ({ [id]: { id, param, reward, ...more } });

/**
 * The first floor needs 0 points and is open at once, the others need 20 and 60; their gold is
 * 500, 1000 and 1500. Thresholds must rise, because the server counts the rows that are met. In
 * the ranking, place 1 brings 60 talismans and 3000 gold, place 10 still 15 and 1200.
 */
export const heavens = table('jiutian', {
    [BY_FLOOR]: Object.assign(
        {},
        ...PASSES.map((pos, at) =>
            row(at + 1, [0, 20, 60][at] ?? 0, price([ITEM.boundGold, 500 * (at + 1)], [ITEM.skillBook, at + 1]), {
                num: at + 1,
                pos,
                npcid: GUIDE,
            }),
        ),
    ),
    [BY_KILLS]: {
        ...row(11, 10, price([ITEM.boundGold, 600], [ITEM.potion, 5])),
        ...row(12, 30, price([ITEM.boundGold, 1500], [ITEM.runeStone, 1])),
        ...row(13, 60, price([ITEM.boundGold, 3000], [ITEM.soldierBox, 1])),
    },
    [GODDESS]: row(15, 0, price([ITEM.boundLingfu, 10], [ITEM.boundGold, 800])),
    [BY_PLACE]: Object.assign(
        {},
        ...Array.from({ length: 10 }, (_, at) =>
            row(FIRST_PLACE + at, at + 1, price([ITEM.boundLingfu, 60 - 5 * at], [ITEM.boundGold, 3000 - 200 * at])),
        ),
    ),
});

/**
 * Copies all values of the rebel giant; id and name come after the spread so that they replace the
 * copied ones.
 */
const guardian = (id: number, name: string) => ({ ...monsters[MONSTER.rebelGiant], id, name });

/** Three passes, one above the other: scores open the next one, and guardians hold the last. */
export default content(() => ({
    global: { 43053: FLOORS.join('#'), 43055: `0#${FLOORS[0]}` },
    tables: {
        jiutian: heavens,
        monster: {
            [GUARDIAN.first]: guardian(GUARDIAN.first, '秦琪'),
            [GUARDIAN.second]: guardian(GUARDIAN.second, '王植'),
        },
        dailyActivityTime: { [EVENT]: { id: EVENT, name: '千里走单骑', overTime: MIDNIGHT } },
        lang: {
            2753: '千里走单骑全天开放，共三关。击败守军或其他玩家可得积分，积分足够即可前往下一关。<br>最后一关有两员守将，每十分钟女神降临一次，在场者皆有所得。<br>每日零点按击杀排名发放奖励。',
        },
    },
    breeds: { [GUARDIAN.first]: breed(8, true), [GUARDIAN.second]: breed(8, true) },
    maps: Object.fromEntries(
        FLOORS.map((map, at) => [map, { on: 'ruins' as const, name: PASSES[at] ?? '', more: { canBuyRelive: 0 } }]),
    ),
    townsfolk: [
        {
            id: GUIDE,
            title: '马夫·胡班',
            name: '胡班',
            model: MODEL.npc.farmer,
            at: [TOWN, 38, 47],
            says: '五关六将，千里单骑。壮士若有此胆，我为你牵马。',
            more: { dialog: TALK, little: '过关' },
        },
    ],
}));
