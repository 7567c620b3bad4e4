import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';

export const REBATE = 1121;
const WEEKEND = 53041;
const CENTS = 100;

/** Rewards for what is recharged while an activity runs, and for what is recharged on each day. */
export default content(() => ({
    activities: {
        [REBATE]: {
            name: '元宝天堂',
            group: 1,
            showType: 19858,
            days: 14,
            about: '',
            counts: { does: 'own' as const },
            goals: [6, 30, 98].map(yuan => ({
                goal: CENTS * yuan,
                text: `当日充值${yuan}元`,
                reward: price([ITEM.lingfu, 3 * yuan], [ITEM.ingots, 10 * yuan], [ITEM.potion, yuan]),
            })),
        },
        [WEEKEND]: {
            name: '周末累充',
            group: 53,
            showType: 170001,
            days: 14,
            about: '',
            counts: { does: 'recharge' as const },
            goals: [6, 30, 68, 128, 328, 648].map((yuan, at) => ({
                goal: CENTS * yuan,
                text: `累充${yuan}元`,
                reward: price(
                    [ITEM.lingfu, 4 * yuan],
                    [ITEM.skillBook, 2 + at],
                    [ITEM.runeStone, 2 + at],
                    ...(at > 2 ? [[ITEM.weaponSoul, at] as const, [ITEM.officerBox, at - 2] as const] : []),
                ),
            })),
        },
    },
}));
