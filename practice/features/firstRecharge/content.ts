import { MODEL, mannequinIn } from '../../../content/art/data/catalog';
import { relicOf } from '../../../content/art/data/relics';
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

/** The numbers that the client knows them by: the goals of recharges, and gifts for days of logins. */
export const [RECHARGES, RECHARGE_GROUP, THREE_DAYS] = [17020, 737, 173001];
const [WINDOW, GIFT_WINDOW] = [550, 429];
const FIGURES = 32102;
const EFFECTS = 92843;
const PREVIEW = 99;
const NO_DIRECTION = -1;

const { clothes, weapon, wings } = MODEL;
/** Effects are numbers, so that the first of a pair stands for both. */
const first = (pair: string): number => Number(pair.split('#')[0]);
const frostWings = first(wings.frostWings);
/** By themselves: those that are worn lack what the hand covers. */
const [sabre = 0, staff = 0, sword = 0] = [weapon.flameSabre, weapon.iceStaff, weapon.jadeSword].map(relicOf);
const careers = [
    { arm: sabre, outfit: mannequinIn(clothes.warrior3) },
    { arm: staff, outfit: mannequinIn(clothes.mage3) },
    { arm: sword, outfit: mannequinIn(clothes.taoist3) },
];
/** `x`, `y`: what was made to be worn stands beside its middle. */
const effect = (model: number, show: number, x = 0, y = 0) => ({
    model,
    show,
    x,
    y,
    action: PREVIEW,
    dir: NO_DIRECTION,
});
/** One after the other, from this number on. */
const CAREERS = EFFECTS + 100;

/** Gifts of a round, each from its day on; the round after it never begins. */
export const gifts = [
    { day: 1, reward: price([ITEM.weaponSoul, 3], [ITEM.skillBook, 10], [ITEM.potion, 30]) },
    { day: 2, reward: price([ITEM.officerBox, 1], [ITEM.runeStone, 10], [ITEM.treasureMap, 3]) },
    { day: 3, reward: price([ITEM.treasureBox, 1], [ITEM.dragonSoul, 2], [ITEM.lingfu, 200]) },
].map((gift, at) => ({ ...gift, id: at + 1, group: 1 }));

/** Where buttons stand on the main screen: beside the small map, and below the player's head. */
const [RIGHT, LEFT] = [0, 1];
const button = (id: number, group: number, icon: number, name: string, data: string) => ({
    id,
    group,
    icon,
    name,
    data,
    text: name,
    index: id,
    showCondition: '2',
});

/** What the first recharges bring, at once and on the days after them. */
export default content(() => ({
    opens: { [WINDOW]: { 0: 2 }, [GIFT_WINDOW]: { 0: 2 } },
    global: { [FIGURES]: careers.map((_, at) => [0, 1, 2].map(day => CAREERS + 3 * at + day).join('#')).join('&') },
    activities: {
        [RECHARGES]: {
            name: '首充豪礼',
            group: RECHARGE_GROUP,
            showType: 0,
            days: 9999,
            about: '',
            counts: { does: 'recharge' },
            goals: [
                { goal: 600, reward: price([ITEM.weaponBox, 1], [ITEM.lingfu, 60], [ITEM.skillBook, 5]) },
                { goal: 3000, reward: price([ITEM.officerBox, 2], [ITEM.lingfu, 200], [ITEM.runeStone, 10]) },
                { goal: 9800, reward: price([ITEM.spiritBox, 1], [ITEM.lingfu, 600], [ITEM.dragonSoul, 2]) },
            ].map(goal => ({ ...goal, text: `累计充值${goal.goal / 100}元` })),
        },
    },
    tables: {
        effect: {
            [EFFECTS]: effect(sabre, 105, 0, 75),
            [EFFECTS + 1]: effect(mannequinIn(clothes.warrior3), 90, 0, 75),
            [EFFECTS + 2]: effect(frostWings, 65, 0, 77),
            ...Object.fromEntries(
                careers.flatMap(({ arm, outfit }, at) =>
                    [effect(arm, 130, 36, 24), effect(outfit, 120), effect(frostWings, 75, 40, 45)].map((row, day) => [
                        CAREERS + 3 * at + day,
                        row,
                    ]),
                ),
            ),
        },
        activitys: {
            [THREE_DAYS]: {
                id: THREE_DAYS,
                name: '三日好礼',
                timeType: 1,
                startTime: 1,
                overTime: 9999,
                showStartTime: 1,
                showOverTime: 9999,
            },
        },
        activityQiYuCfg: { [THREE_DAYS]: gifts },
        activebuttons: {
            17: button(17, RIGHT, 23, '首充豪礼', `${WINDOW}`),
            309: button(309, LEFT, 24, '三日好礼', `${GIFT_WINDOW}#${THREE_DAYS}`),
        },
    },
}));
