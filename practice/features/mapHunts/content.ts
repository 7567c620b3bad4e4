import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { sales } from '../../../content/tables/selling';

/** The client knows the hunting ground by this number. */
export const TOMB = 160017;
const [GROUP, TICKET, PLAY] = [54, 28, 24];
/** The hunt for limited prizes, the one with luck, and the one of the festival. */
export const [SHARED, LUCKY, FESTIVAL] = [54008, 54009, 54010];
export const GROUNDS: readonly number[] = [SHARED, LUCKY, FESTIVAL];
/** Hunts of everybody after which the best prize is certain. */
export const LUCK = 100;

const PRIZES: readonly (readonly [item: number, left: number, weight: number])[] = [
    [cardOf(LOOK.goldArmour), 1, 1],
    [ITEM.spiritBox, 3, 3],
    [IRON_9, 3, 3],
    [cardOf(LOOK.starRobe), 2, 3],
    [ITEM.dragonSoul, 10, 8],
    [ITEM.tigerSoul, 30, 20],
    [ITEM.officerBox, 30, 20],
    [IRON_6, 30, 15],
    [ITEM.treasureMap, 100, 60],
    [ITEM.runeStone, 500, 120],
    [ITEM.skillBook, 500, 120],
    [ITEM.largePotion, 999, 200],
];

/** `left`: how many there are for all players. */
export const treasures = GROUNDS.flatMap(activityId =>
    PRIZES.map(([itemId, left, weight], at) => ({ id: 100 * activityId + at, activityId, itemId, left, weight })),
);

/** Hunts that take place in an old tomb: whoever digs there wins one of the prizes that are left. */
export default content(() => ({
    tables: {
        activitys: sales(
            GROUP,
            {
                ...{ id: SHARED, name: '皇陵寻宝', showType: 11, link: `${SHARED}#${TOMB}` },
                description: '全服共寻珍宝，先到先得。',
            },
            { id: LUCKY, name: '始皇宝库', showType: 14, link: `${LUCKY}#${TOMB}` },
            { id: FESTIVAL, name: '节庆寻宝', showType: 16, link: `${FESTIVAL}#${TOMB}` },
        ),
        xunbaoAct: Object.fromEntries(
            GROUNDS.map(id => [
                id,
                Object.fromEntries(
                    treasures
                        .filter(({ activityId }) => activityId === id)
                        .map(({ id: fortreasureId, itemId, left: count }, index) => [
                            index + 1,
                            { index, itemid: String(itemId), count, fortreasureId },
                        ]),
                ),
            ]),
        ),
        fortreasures: Object.fromEntries(
            treasures.map(({ id, activityId, itemId }) => {
                const num = id === 100 * activityId ? LUCK : 0;
                return [id, { activityId, num, boxid: itemId, request: 2 }];
            }),
        ),
        fortreasureCost: Object.fromEntries(
            GROUNDS.map(id => [
                id,
                [1, 10].map(times => ({ cost: price([TICKET, times]), price: price([ITEM.lingfu, 20]) })),
            ]),
        ),
        treasuryReward: {
            [FESTIVAL]: Object.fromEntries(
                PRIZES.map(([itemId], at) => [at + 1, { itemId: price([itemId, 1]), showGroup: 1, showId: at + 1 }]),
            ),
        },
        deliver: { [TOMB]: { id: TOMB, toMapId: TOMB, duplicate: 1, showName: '始皇宝库' } },
        mapPlay: { [TOMB]: { id: TOMB, mapType: PLAY, sort: 20 } },
    },
    global: { 42862: GROUNDS.map(id => `${id}#${LUCK}`).join('&') },
    maps: { [TOMB]: { on: 'ruins', name: '始皇宝库', more: { safe: 1, canBuyRelive: 0 } } },
}));
