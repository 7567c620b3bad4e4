import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { table } from '../../../content/tables/table';

const GROUP = 52;
const ALWAYS = { timeType: 1, startTime: 1, overTime: 9999, showStartTime: 1, showOverTime: 9999 };

export const CARDS = [
    { id: 200018, name: '周卡', type: 1, days: 7, product: 330, yuan: 18, daily: 60 },
    { id: 200019, name: '月卡', type: 2, days: 30, product: 331, yuan: 30, daily: 100 },
];

export const cardDays = table(
    'valuecardCfg',
    Object.fromEntries(
        CARDS.map(({ type, days, product, daily }) => [
            type,
            {
                [product]: Array.from({ length: days }, (_, at) => ({
                    id: 1000 * type + at + 1,
                    day: at + 1,
                    rate: price(
                        [ITEM.lingfu, daily],
                        [ITEM.potion, 10],
                        ...(at % 7 === 6 ? [[ITEM.officerBox, 1] as const] : []),
                    ),
                })),
            },
        ]),
    ),
);

/** Cards for a week and a month. */
export default content(() => ({
    tables: {
        valuecardCfg: cardDays,
        valuecardrewardCfg: Object.fromEntries(
            CARDS.map(({ product: id, type, yuan }) => [
                id,
                { 1: { id, type, money: yuan, reback: price([ITEM.lingfu, 10 * yuan]) } },
            ]),
        ),
        activitys: Object.fromEntries(
            CARDS.map(({ id, name, product }, at) => [
                id,
                {
                    id,
                    name,
                    showType: 1004,
                    param: product,
                    group: GROUP,
                    index: 90 + at,
                    remind: 1,
                    picture: 'art_ticket',
                    ...ALWAYS,
                },
            ]),
        ),
        recharge: Object.fromEntries(
            CARDS.map(({ product: id, name, yuan }) => [
                id,
                { id, rmb: yuan, name, desc: name, chongzhileixing: 2, yuanbao: 10 * yuan },
            ]),
        ),
    },
}));
