import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { armour, byCareer, levels, life, price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { MASTER } from '../../../content/tables/masters';
import { table } from '../../../content/tables/table';
import type { Deed } from '../../game/feature';

const JADE = 1393;
const MOST = 7;

export interface Goal {
    does: Deed | 'login';
    showAim: string;
    /** How often, and what each time is worth. */
    target: number;
    points: number;
    link: string;
    /** In bound talismans, for those who are in a hurry. */
    price?: number;
}

export const GOALS: readonly Goal[] = [
    { does: 'login', showAim: '登录游戏', target: 1, points: 10, link: '1#390#2' },
    { does: 'kill', showAim: '击败怪物', target: 40, points: 1, link: '2#133', price: 30 },
    { does: 'recycle', showAim: '回收装备', target: 5, points: 4, link: '1#670#0', price: 20 },
    { does: 'use', showAim: '使用道具', target: 10, points: 2, link: '1#506', price: 10 },
    { does: 'enterMap', showAim: '前往其他地图', target: 3, points: 5, link: '2#131', price: 10 },
    { does: 'collect', showAim: '拾取战利品', target: 15, points: 1, link: '2#136', price: 20 },
];

export const tasks = table(
    'dailytask',
    Object.fromEntries(
        GOALS.map(({ showAim, target, points, link, price: hurry }, at) => {
            const id = at + 1;
            const cost = hurry ? price([ITEM.boundLingfu, hurry]) : '';
            return [id, { id, showAim, point: points, count: target, link, cost }];
        }),
    ),
);

export const boxes = table(
    'dailyReward',
    Object.fromEntries(
        [10, 30, 60, 90, 120].map((needPoints, at) => {
            const reward = price([JADE, 2 + at], [ITEM.boundGold, 500 * (at + 1)], [ITEM.boundLingfu, 5 * (at + 1)]);
            return [at + 1, { id: at + 1, needPoints, type: 1, reward }];
        }),
    ),
);

const { jadeRing, iceRing, fireRing } = MODEL.effect;

export const pendants = table(
    'yupeiDic',
    Object.fromEntries(
        levels(MOST).map(level => [
            level + 1,
            {
                level,
                pic1: String(Math.max(1, level)),
                effect: [jadeRing, iceRing, fireRing][Math.floor(level / 3)] ?? fireRing,
                ...(level && { attr: byCareer(3 * level, ...life(50 * level), ...armour(2 * level)) }),
                ...(level < MOST
                    ? { nextId: level + 2, cost: price([JADE, 3 + 3 * level], [ITEM.boundGold, 400 * (level + 1)]) }
                    : { nextId: -1 }),
            },
        ]),
    ),
);

/** The way to where jade comes from. */
const TO_GOALS = 910;

/** A pendant of jade that grows with what its wearer does each day. */
export default content(() => ({
    tables: {
        stronger: {
            53: { type: 2, name: '温养玉佩', desc: '完成每日目标，灵玉自来', star: 5, link: '1|586', condition: '2' },
        },
        dailytask: tasks,
        dailyReward: boxes,
        yupeiDic: pendants,
        lang: {
            2747: '完成每日目标可获得积分，积分达到要求即可领取宝箱。\n宝箱中的灵玉可用来提升玉佩，玉佩等级越高，属性越强。\n积分、目标与宝箱每日零点重置。',
        },
        iconLinker: { [TO_GOALS]: { id: TO_GOALS, txt: '完成每日目标', link: '1#390#2#0#1' } },
        wayGeter: { [JADE]: { name: '灵玉', iconLink: String(TO_GOALS) } },
    },
    things: {
        [JADE]: {
            name: '灵玉',
            quality: 'purple',
            icon: 9078,
            typeText: '材料',
            stack: 999,
            ways: JADE,
            description: '温润通灵的美玉，可提升玉佩。完成每日目标获得。',
        },
    },
    opens: { 390: { 1: 2 }, 586: { 0: 2 } },
    services: { [MASTER.diviner]: { 温养玉佩: '1#586' } },
}));
