import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { NPC } from '../../../content/tables/npcIds';

/** The client knows the day's kills by this number. */
export const KILLS = 200188;
const [GROUP, NO_PAGE, WINDOW, DRAUGHT] = [61, 0, 708, 3];
/** Doubles what is counted for the rest of the day. */
export const CARD = 3421;
/** Yuan of a day that let rewards be claimed, and the card be used, by themselves. */
export const unlocks = { claim: 6, card: 30 } as const;

/** Each count is the number of its own goal, too. */
const goals = [
    [20, price([ITEM.potion, 10])],
    [60, price([ITEM.boundGold, 2000])],
    [100, price([ITEM.skillBook, 3])],
    [140, price([ITEM.runeStone, 3])],
    [190, price([ITEM.officerBox, 1])],
] as const;

/** Rewards for the monsters of a day. */
export default content(() => ({
    things: {
        [CARD]: {
            name: '福利卡',
            quality: 'purple',
            icon: 404,
            typeText: '福利',
            stack: 99,
            kind: DRAUGHT,
            description: '使用后，当日击杀以双倍计。',
        },
    },
    opens: { [WINDOW]: { 0: 3, 2: 5 } },
    services: { [NPC.colonel]: { 勤能补拙: `1#${WINDOW}#0` } },
    activities: {
        [KILLS]: {
            name: '勤能补拙',
            group: GROUP,
            showType: NO_PAGE,
            days: 9999,
            about: `${ITEM.militaryOrder}#${CARD}`,
            link: '549#0',
            more: { param: `${unlocks.claim}#1&${unlocks.card}#1` },
            counts: { does: 'own' },
            goals: goals.map(([goal, reward]) => ({ goal, text: `每日击杀`, reward })),
        },
    },
    tables: {
        activebuttons: {
            323: {
                id: 323,
                group: 0,
                index: 323,
                icon: 4,
                showCondition: '6',
                name: '勤能补拙',
                text: '勤能补拙',
                data: String(WINDOW),
            },
        },
        goals: Object.fromEntries(goals.map(([id]) => [id, { id, type: 335, count: id }])),
        store: {
            19191: {
                id: 19191,
                sellId: 880,
                index: 12,
                itemId: `${CARD}#1`,
                showText: '双倍击杀',
                moneyType: ITEM.token,
                price: '2',
                singleLimit: '1#1',
            },
        },
    },
}));
