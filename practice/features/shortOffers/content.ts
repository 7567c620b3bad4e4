import { content } from '../../../content/feature';
import { untilDay } from '../../../content/tables/conditions';
import { price } from '../../../content/tables/growing';
import { IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { NPC } from '../../../content/tables/npcIds';
import { FIRST_DAYS } from '../../../content/tables/selling';

const [OFFERS, LANDS, SURPRISE] = [641, 650, 561];
const [GENERALS, LAND_PACKS] = [554, 650];
const [OFFER_GROUP, LAND_GROUP] = [61, 25];
/** The group of an activity that only a window of its own shows. */
export const SURPRISE_GROUP = 62;
const SURPRISE_TYPE = 550;
const GUIDE = 99001;

const PACKS = [
    ...[
        { name: '关羽', yuan: 30, reward: price([ITEM.weaponBox, 1], [ITEM.weaponSoul, 5], [ITEM.lingfu, 200]) },
        { name: '张飞', yuan: 68, reward: price([IRON_6, 2], [ITEM.dragonSoul, 2], [ITEM.lingfu, 500]) },
        { name: '赵云', yuan: 98, reward: price([IRON_9, 1], [ITEM.treasureBox, 1], [ITEM.lingfu, 800]) },
    ].map((pack, at) => ({ ...pack, id: 51031 + at, showType: GENERALS, group: OFFER_GROUP })),
    ...[
        { name: '涿郡', yuan: 6, reward: price([ITEM.soldierBox, 1], [ITEM.potion, 30], [ITEM.lingfu, 60]) },
        { name: '颍川', yuan: 30, reward: price([ITEM.officerBox, 1], [ITEM.skillBook, 15], [ITEM.lingfu, 300]) },
        { name: '洛阳', yuan: 98, reward: price([ITEM.spiritBox, 1], [ITEM.treasureMap, 10], [ITEM.lingfu, 900]) },
    ].map((pack, at) => ({ ...pack, id: 51041 + at, showType: LAND_PACKS, group: LAND_GROUP })),
].map(pack => ({ ...pack, product: 10 * pack.id }));

const SURPRISE_ID = 51051;
/** Where buttons stand on the main screen: below the player's head. */
const LEFT = 1;

/** Offers in windows of their own. */
export default content(() => ({
    opens: {
        ...Object.fromEntries([OFFERS, LANDS, SURPRISE].map(window => [window, { 0: untilDay(14, 5) }])),
        [OFFERS]: { 0: untilDay(14, 5), [GENERALS]: untilDay(14, 5) }, // links name the kind in the place of a tab
    },
    services: { [NPC.magistrate]: { 拜会名将: `1#${OFFERS}#${GENERALS}#${OFFER_GROUP}`, 游历诸郡: `1#${LANDS}` } },
    activities: {
        [SURPRISE_ID]: {
            name: '限时惊喜',
            group: SURPRISE_GROUP,
            showType: SURPRISE_TYPE,
            days: 14,
            about: '',
            counts: { does: 'recharge' },
            goals: [
                { goal: 3000, text: '', reward: price([ITEM.officerBox, 2], [ITEM.dragonSoul, 1], [ITEM.lingfu, 300]) },
            ],
        },
    },
    tables: {
        lang: {
            [GUIDE]:
                '每至一地，皆有良机。<br><br>各地礼包限购一次，所需之物尽在其中：<br>涿郡助新手起步，颍川助武学精进，洛阳得稀世灵宝。',
        },
        activitys: Object.fromEntries(
            PACKS.map(({ id, name, showType, group }) => [
                id,
                {
                    id,
                    name,
                    showType,
                    group,
                    param: `1#${name}`,
                    ...FIRST_DAYS,
                    description: showType === GENERALS ? '名将相助，限时特惠，售完即止。' : String(GUIDE),
                },
            ]),
        ),
        purchase: Object.fromEntries(
            PACKS.map(({ id, name, yuan, reward, product }) => [
                id,
                { [product]: { id: product, rmb: yuan, time: 1, reward, recharge: product, desc: name } },
            ]),
        ),
        recharge: Object.fromEntries(
            PACKS.map(({ name, yuan, product }) => [
                product,
                { id: product, rmb: yuan, name: `${name}礼包`, desc: `${name}礼包`, chongzhileixing: 2 },
            ]),
        ),
        activebuttons: {
            310: {
                id: 310,
                group: LEFT,
                index: 310,
                icon: 25,
                showCondition: '5',
                name: '限时惊喜',
                text: '限时惊喜',
                data: `${SURPRISE}#${SURPRISE_ID}`,
            },
        },
    },
}));
