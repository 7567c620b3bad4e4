/*
 * Defines two chains of free packs, the packs sold for yuan and the bundles made of such packs.
 * Wares are repeated for three activities under computed ids, and the same list of sold packs
 * fills both the purchase and the recharge table, so that prices and ids agree. The free table and
 * `packedIn` are exported as well: the one lists what can be claimed in a chain, the other tells
 * what a paid bundle contains.
 */
import { content } from '../../../content/feature';
import { price } from '../../../content/tables/growing';
import { ITEM } from '../../../content/tables/items/ids';
import { FIRST_DAYS } from '../../../content/tables/selling';
import { table } from '../../../content/tables/table';

const GROUP = 53;
/**
 * SIMPLE and BUNDLED carry the free packs and name, in `showGroup`, the hidden activities whose
 * packs they show. LIMITED has no free packs.
 */
const [SIMPLE, LIMITED, BUNDLED] = [53031, 53032, 53033];
/** They hold the packs that the pages of others sell. */
const [MORE, BUNDLES] = [53034, 53035];

/** Free packs; each comes so long after the one before it was claimed. */
export const free = table(
    'fulilibao',
    Object.fromEntries(
        [SIMPLE, BUNDLED].map(activityid => [
            activityid,
            {
                1: { id: 1, activityid, reward: price([ITEM.boundGold, 800], [ITEM.potion, 10]) },
                2: { id: 2, activityid, reward: price([ITEM.lingfu, 30], [ITEM.ironOre, 5]) },
                3: { id: 3, activityid, reward: price([ITEM.lingfu, 50], [ITEM.skillBook, 3], [ITEM.soldierBox, 1]) },
            },
        ]),
    ),
);

/**
 * The position matters: it becomes the last digit of the product id, and the bundles refer to it.
 */
const WARES = [
    { name: '修行礼包', yuan: 6, reward: price([ITEM.skillBook, 5], [ITEM.lingfu, 60]) },
    { name: '锻造礼包', yuan: 18, reward: price([ITEM.ironOre, 60], [ITEM.meteorIron, 6], [ITEM.lingfu, 120]) },
    { name: '魂器礼包', yuan: 68, reward: price([ITEM.weaponSoul, 8], [ITEM.dragonSoul, 4], [ITEM.lingfu, 500]) },
    { name: '寻宝礼包', yuan: 30, reward: price([ITEM.treasureMap, 8], [ITEM.ringBox, 2], [ITEM.lingfu, 200]) },
];
const ware = (activity: number, at: number) => {
    const { name, yuan, reward } = WARES[at] ?? { name: '', yuan: 0, reward: '' };
    // Activity 53032 and position 1 give 530321. Ids stay distinct between activities as long as
    // there are no more than ten wares.
    const id = 10 * activity + at;
    // `recharge` repeats the id because the recharge row of a pack is stored under the same
    // number.
    return { id, rmb: yuan, reward, time: 2, recharge: id, desc: name, index: at };
};
/**
 * Every ware once for each of the three activities, with `activity` kept beside it for sorting
 * into the tables.
 */
const all = [LIMITED, MORE, BUNDLES].flatMap(activity => WARES.map((_, at) => ({ activity, ...ware(activity, at) })));
/**
 * `more` holds positions in WARES. The second bundle joins the wares at 1 and 3, which cost 18 +
 * 30 = 48 yuan singly, for 40.
 */
const bundles = [
    { rmb: 45, desc: '豪华打包', more: [0, 1, 3], reward: price([ITEM.officerBox, 1], [ITEM.lingfu, 100]) },
    { rmb: 40, desc: '精选打包', more: [1, 3], reward: price([ITEM.soldierBox, 1]) },
].map(({ more, ...bundle }, at) => {
    // Bundles start at 5, behind the four wares of the same activity: 530355 and 530356. A sixth
    // ware would collide with the first bundle.
    const id = 10 * BUNDLES + 5 + at;
    // Becomes a list of product ids such as 530351#530353, which `packedIn` splits again to find
    // the rewards.
    const special = more.map(pack => 10 * BUNDLES + pack).join('#');
    return { ...bundle, activity: BUNDLES, id, time: 1, recharge: id, special };
});
/** The things of the packs that a bundle holds, besides its own. */
export const packedIn = (product: number): string =>
    (bundles.find(({ id }) => id === product)?.special ?? '')
        .split('#')
        .flatMap(pack => all.find(({ id }) => id === Number(pack))?.reward ?? [])
        .join('&');
/**
 * The recharge table is keyed by id alone, so an id may occur only once in this whole list.
 */
const sold = [...all, ...bundles];

/** Packs for money, and free ones that come again and again. */
export default content(() => ({
    tables: {
        fulilibao: free,
        purchase: Object.fromEntries(
            [LIMITED, MORE, BUNDLES].map(id => [
                id,
                Object.fromEntries(
                    sold.filter(({ activity }) => activity === id).map(({ activity: _, ...pack }) => [pack.id, pack]),
                ),
            ]),
        ),
        recharge: Object.fromEntries(
            sold.map(({ id, rmb, desc }) => [id, { id, rmb, name: desc, desc, chongzhileixing: 2 }]),
        ),
        activitys: {
            [SIMPLE]: {
                id: SIMPLE,
                name: '限时礼包',
                showType: 100212,
                group: GROUP,
                index: 4,
                remind: 1,
                showGroup: String(MORE),
                description: '免费礼包按时送达，领取之后等待下一份。',
                ...FIRST_DAYS,
            },
            [LIMITED]: { id: LIMITED, name: '内容礼包', showType: 100219, group: GROUP, index: 5, ...FIRST_DAYS },
            [BUNDLED]: {
                id: BUNDLED,
                name: '打包礼包',
                showType: 100225,
                group: GROUP,
                index: 6,
                remind: 1,
                showGroup: String(BUNDLES),
                ...FIRST_DAYS,
            },
            [MORE]: { id: MORE, name: '限时礼包', group: GROUP, isNotShow: 1, ...FIRST_DAYS },
            [BUNDLES]: { id: BUNDLES, name: '打包礼包', group: GROUP, isNotShow: 1, ...FIRST_DAYS },
        },
    },
}));
