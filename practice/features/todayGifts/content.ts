/*
 * Describes two gifts and a set of choices that are earned by the sum recharged within one day.
 * Sums are kept in cents throughout, and the exported thresholds and choices are also what the
 * server code checks claims against, so tables and checks cannot drift apart.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';

const [OPENING, GIFTS, CENTS] = [1, 53, 100];
export const DAYS = FIRST_DAYS.overTime;
/** Activity -> cents that bring its one gift on each day. */
export const oneGift = { 1131: 30 * CENTS, 1132: 98 * CENTS } as const;
/** One thing of the player's choice for each of these sums. */
export const CHOICE = 53081;
/**
 * 600, 3000 and 9800 cents. They have to ascend, because the number of choices already made is
 * used as the index of the next sum.
 */
export const steps = [6, 30, 98].map(yuan => CENTS * yuan);
/**
 * The order counts: the client names a choice by its position plus 1, and the first entry goes to
 * those who do not choose.
 */
export const choices = [
    [ITEM.weaponBox, 1],
    [ITEM.weaponSoul, 3],
    [ITEM.dragonSoul, 2],
    [ITEM.runeStone, 8],
    [ITEM.meteorIron, 8],
    [ITEM.skillBook, 10],
] as const;

/**
 * `cents` is the goal itself and is divided only for the text: 3000 becomes 30.
 */
const gift = (name: string, showType: number, cents: number, reward: string) => ({
    name,
    group: OPENING,
    showType,
    days: DAYS,
    about: '今日累计充值达标，即可领取。每日零点重新累计。',
    counts: { does: 'own' as const },
    goals: [{ goal: cents, text: `今日累充${cents / CENTS}元，即可领取`, reward }],
});

/** Gifts for what is recharged on one day. */
export default content(() => ({
    activities: {
        1131: gift(
            '领主豪礼',
            19854,
            oneGift[1131],
            price([ITEM.officerBox, 1], [ITEM.lingfu, 150], [ITEM.skillBook, 3], [ITEM.largePotion, 10]),
        ),
        1132: gift(
            '领主厚赐',
            19856,
            oneGift[1132],
            price([ITEM.spiritBox, 1], [ITEM.lingfu, 500], [ITEM.runeStone, 6], [ITEM.weaponSoul, 2]),
        ),
    },
    tables: {
        activitys: {
            [CHOICE]: {
                id: CHOICE,
                name: '神兵狂欢',
                showType: 100007,
                group: GIFTS,
                index: 4,
                remind: 1,
                ...FIRST_DAYS,
                param: steps.join('#'),
            },
        },
        sbKuangHuan: { [CHOICE]: choices.map((choice, at) => ({ id: at + 1, itemId: choice.join('#') })) },
    },
}));
