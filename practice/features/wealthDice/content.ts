import { MODEL } from '../../../content/art/data/catalog';
import { content } from '../../../content/feature';
import { ITEM } from '../../../content/tables/items/ids';
import { TOWN } from '../../../content/tables/places';

const GOD_OF_WEALTH = 171;
export const COSTS = [
    [ITEM.boundGold, 200],
    [ITEM.boundGold, 500],
] as const;
export const REWARD = { item: ITEM.skillBook, base: 1, more: 2 };

/** Somebody in town who throws a die each day. */
export default content(() => ({
    global: {
        42738: COSTS.map(cost => cost.join('#')).join('#'),
        42739: [REWARD.item, REWARD.base, REWARD.more].join('#'),
    },
    tables: { lang: { 2650: '一至三点为小，四至六点为大。<br>猜错越多，猜中时所得越厚。' } },
    townsfolk: [
        {
            id: GOD_OF_WEALTH,
            title: '财神·赵公明',
            name: '赵公明',
            model: MODEL.npc.merchant,
            at: [TOWN, 40, 26],
            says: '富贵险中求。每日一局，猜大猜小，猜中为止，壮士可愿一试？',
            services: { 掷骰子: '1#412' },
        },
    ],
    opens: { 412: { 0: 1 }, 413: { 0: 1 } },
}));
