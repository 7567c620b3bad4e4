import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { goodsOf, sales } from '../../../content/tables/selling';

/** The client knows the hunting ground by this number. */
export const TOMB = 160017;
const [GROUP, TICKET, PLAY] = [54, 28, 24];
/** The hunt for limited prizes, the one with luck, and the one of the festival. */
export const [SHARED, LUCKY, FESTIVAL] = [54008, 54009, 54010];
/** Hunts whose number fills pearls, and that of the weekend. */
export const PEARLS: readonly number[] = [54011, 54012];
export const WEEKEND = 54013;
export const GROUNDS: readonly number[] = [SHARED, LUCKY, FESTIVAL, ...PEARLS, WEEKEND];
/** Hunts of everybody after which the best prize is certain. */
export const LUCK = 100;

/** Own hunts of the weekend after which the best prize is certain, too. */
export const OWN_LUCK = 600;

/** Coins of wishes, one for each hunt of the first kind, and the store that takes them. */
export const WISH = 20010300;
const WISHES = 61;
const wishes = goodsOf(
    WISHES,
    { name: '藏宝图', things: price([ITEM.treasureMap, 1]), cost: 5, money: WISH, limit: '1#5' },
    { name: '武学心得', things: price([ITEM.skillBook, 5]), cost: 5, money: WISH, limit: '1#5' },
    { name: '校尉行囊', things: price([ITEM.officerBox, 1]), cost: 10, money: WISH, limit: '1#2' },
    { name: '龙魂', things: price([ITEM.dragonSoul, 1]), cost: 20, money: WISH, limit: '4#3' },
    { name: '玄铁', things: price([IRON_9, 1]), cost: 60, money: WISH, limit: '9#1' },
);

/** What so many hunts bring. */
export const pearls = PEARLS.flatMap(id =>
    [
        [1, ITEM.officerBox],
        [5, ITEM.treasureBox],
        [10, ITEM.weaponBox],
        [20, ITEM.treasureBox],
        [30, ITEM.spiritBox],
        [50, ITEM.curioBox],
        [80, ITEM.spiritBox],
    ].map(([num = 0, box = 0], at) => ({ id, index: at + 1, num, itemid: price([box, 1]) })),
);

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

/** The heaviest of what counts as rare. */
const RARE = 20;
const groupOf = (weight: number): number => (weight <= RARE ? 1 : 2);
const weigh = (prizes: typeof PRIZES): number => prizes.reduce((sum, [, , weight]) => sum + weight, 0);
/** The prizes in two groups, each with its chance in percent. */
const SHOWN = Object.fromEntries(
    PRIZES.map(([itemId, , weight], at) => {
        const showGroup = groupOf(weight);
        const alike = PRIZES.filter(([, , other]) => groupOf(other) === showGroup);
        const chance = Math.round((100 * weigh(alike)) / weigh(PRIZES));
        return [at + 1, { itemId: price([itemId, 1]), showGroup, showId: at + 1, chance }];
    }),
);

/** `left`: how many there are for all players. */
export const treasures = GROUNDS.flatMap(activityId =>
    PRIZES.map(([itemId, left, weight], at) => ({ id: 100 * activityId + at, activityId, itemId, left, weight })),
);

/** Where the prizes of the weekend lie, the best one first. */
const SPOTS = [
    '24#16',
    '16#12',
    '28#12',
    '13#18',
    '31#18',
    '15#23',
    '29#23',
    '22#22',
    '20#32',
    '26#32',
    '19#36',
    '27#36',
];
const BEAMS = 4;

/** Hunts that take place in an old tomb: whoever digs there wins one of the prizes that are left. */
export default content(() => ({
    tables: {
        activitys: sales(
            GROUP,
            {
                id: SHARED,
                name: '皇陵寻宝',
                showType: 11,
                link: `${SHARED}#${TOMB}`,
                description: '全服共寻珍宝，先到先得。',
            },
            { id: LUCKY, name: '始皇宝库', showType: 14, link: `${LUCKY}#${TOMB}` },
            { id: FESTIVAL, name: '节庆寻宝', showType: 16, link: `${FESTIVAL}#${TOMB}` },
            ...PEARLS.map((id, at) => ({
                id,
                name: at ? '七珍寻宝' : '龙珠寻宝',
                showType: at ? 17 : 13,
                link: `${id}#${TOMB}`,
                description: `在始皇宝库寻宝可充满龙珠，每颗充满的龙珠可领取一份奖励。${at ? '' : '每次寻宝另得一枚祈愿币。'}`,
            })),
            {
                id: WEEKEND,
                name: '周末寻宝',
                showType: 12,
                link: `${WEEKEND}#${TOMB}`,
                param: `${cardOf(LOOK.goldArmour)}#${OWN_LUCK}`,
                description: '任意进度满时，寻宝者可得吞天金甲。',
            },
            {
                id: 54014,
                name: '寻宝珍品',
                showType: 15,
                link: `${WEEKEND}#${TOMB}`,
                param: PRIZES.slice(0, 10)
                    .map(([item]) => item)
                    .join('#'),
            },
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
        activityxunbaomap: Object.fromEntries(
            treasures
                .filter(({ activityId }) => activityId === WEEKEND)
                .map(({ id: fortreasureId, itemId }, at) => [
                    `${TOMB}_${at}`,
                    [{ fortreasureId, itemId, pos: SPOTS[at] ?? '', isShow: Number(at < BEAMS) }],
                ]),
        ),
        store: wishes,
        activityLongZhu: Object.fromEntries(PEARLS.map(id => [id, pearls.filter(pearl => pearl.id === id)])),
        fortreasures: {
            [100 * WEEKEND + 99]: {
                activityId: WEEKEND,
                num: OWN_LUCK,
                request: 1,
                boxid: cardOf(LOOK.goldArmour),
            },
            ...Object.fromEntries(
                treasures.map(({ id, activityId, itemId, weight }) => {
                    const num = id === 100 * activityId ? LUCK : 0;
                    return [id, { activityId, num, boxid: itemId, request: 2, subPriority: -weight }];
                }),
            ),
        },
        fortreasureCost: Object.fromEntries(
            GROUNDS.map(id => [
                id,
                [1, 10].map(times => ({ cost: price([TICKET, times]), price: price([ITEM.lingfu, 20]) })),
            ]),
        ),
        treasuryReward: Object.fromEntries(GROUNDS.map(id => [id, SHOWN])),
        deliver: { [TOMB]: { id: TOMB, toMapId: TOMB, duplicate: 1, showName: '始皇宝库' } },
        mapPlay: { [TOMB]: { id: TOMB, mapType: PLAY, sort: 20 } },
    },
    global: { 42862: GROUNDS.map(id => `${id}#${LUCK}`).join('&') },
    // in the middle, where the buttons for digging cover nobody
    maps: { [TOMB]: { on: 'ruins', name: '始皇宝库', start: [22, 20], more: { safe: 1, canBuyRelive: 0 } } },
}));
