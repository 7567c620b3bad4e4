/*
 * Describes the treasure hunts: what each costs, what can be won with which weight, and when a
 * precious prize is certain. One list of hunts feeds the rewards for totals, the exchange offers
 * and the tables of prizes, costs and chances for the client. The server draws from the same list,
 * so what the client shows and what is drawn come from one place. The order of a pool counts, as
 * the tables number prizes by their position in it.
 */
import { content } from '../../../content/feature';
import { loot } from '../../../content/tables/fighters';
import { price } from '../../../content/tables/growing';
import { IRON_3, IRON_6, IRON_9, ITEM } from '../../../content/tables/items/ids';
import { cardOf, LOOK } from '../../../content/tables/looks';
import { MONSTER } from '../../../content/tables/monsters';
import { firstOf, goodsOf, sales } from '../../../content/tables/selling';

/**
 * Pays for every hunt but 54007. The shop sells it for 20, and two kinds of monsters drop it.
 */
export const TICKET = 28;
const [GROUP, SHOP] = [54, 5401];

/**
 * Higher is more precious: prizes of tier 3 are those that the sure draw is made from.
 */
type Tier = 1 | 2 | 3;
const TIERS: Record<Tier, string> = { 3: '绝世珍宝', 2: '稀有珍品', 1: '寻常之物' };
/**
 * A weight counts against the sum of its pool, not against 100: a weight of 90 in a pool that sums
 * to 1000 is 9%.
 */
const prize = (name: string, itemId: number, count: number, weight: number, tier: Tier = 1) => ({
    name,
    itemId,
    count,
    weight,
    tier,
});
export type Prize = ReturnType<typeof prize>;

/** Gear that most players recycle. */
const [SILVER_RING, BRACERS, NECKLACE] = [104020, 105020, 108020];
/**
 * The weights sum to 1000, so a weight of 1 is 0.1%; changing one shifts the chances of all
 * others. The gold armour must stay first, since FESTIVE leaves out the first entry.
 */
const RING: readonly Prize[] = [
    prize('吞天金甲', cardOf(LOOK.goldArmour), 1, 1, 3),
    prize('绑定金币', ITEM.boundGold, 500, 90),
    prize('武学心得', ITEM.skillBook, 2, 80),
    prize('铭文石', ITEM.runeStone, 2, 80),
    prize('藏宝图', ITEM.treasureMap, 1, 40, 2),
    prize('精铁护腕', BRACERS, 1, 90),
    prize('灵符', ITEM.lingfu, 50, 30, 2),
    prize('大还丹', ITEM.largePotion, 10, 90),
    prize('狼魂', ITEM.wolfSoul, 1, 50),
    prize('玄铁+3', IRON_3, 1, 20, 2),
    prize('灵源匣', ITEM.spiritBox, 1, 2, 3),
    prize('白玉项链', NECKLACE, 1, 60),
    prize('荣耀晶尘', ITEM.crystalDust, 3, 70),
    prize('天外陨铁', ITEM.meteorIron, 2, 60),
    prize('神秘信物', ITEM.token, 2, 30, 2),
    prize('虎魂', ITEM.tigerSoul, 1, 20, 2),
    prize('灵符', ITEM.lingfu, 20, 60),
    prize('银丝指环', SILVER_RING, 1, 90),
    prize('玄铁+6', IRON_6, 1, 5, 3),
    prize('武魂', ITEM.weaponSoul, 1, 32),
];
/**
 * A card is won one at a time, and its tier has no default, unlike other prizes.
 */
const card = (name: string, look: number, weight: number, tier: Tier) => prize(name, cardOf(look), 1, weight, tier);
/** Famous generals lend their looks. */
const GENERALS: readonly Prize[] = [
    card('万夫莫敌', LOOK.invincible, 2, 3),
    card('吞天金甲', LOOK.goldArmour, 2, 3),
    card('紫微星袍', LOOK.starRobe, 8, 2),
    card('赤炎刀', LOOK.flameSabre, 8, 2),
    card('玄冰杖', LOOK.iceStaff, 8, 2),
    card('碧玉剑', LOOK.jadeSword, 8, 2),
    card('雉翎冠', LOOK.pheasantCrown, 20, 1),
    card('义薄云天', LOOK.loyal, 20, 1),
    card('太极玄袍', LOOK.jadeGown, 40, 1),
    card('初出茅庐', LOOK.newcomer, 40, 1),
];
/**
 * The ring's prizes with IRON_9 in place of the first one. Both have weight 1 and tier 3, so the
 * sum of 1000 and the chances of the tiers stay the same.
 */
const FESTIVE: readonly Prize[] = [...RING.slice(1), prize('玄铁+9', IRON_9, 1, 1, 3)];

interface Hunt {
    id: number;
    name: string;
    /**
     * More than looks hang on this: it decides whether a hunt counts for generals, has an exchange
     * or answers the request for honours.
     */
    showType: number;
    /**
     * Not unique: 54002 and 54006 share one, as do 54001 and 54007. Only the id tells hunts apart.
     */
    activityType: number;
    /** What one hunt takes; ten take ten times as much. */
    cost: readonly [item: number, count: number];
    /**
     * How many hunts one request may make; the server finds no cost for any other number.
     */
    times: readonly number[];
    pool: readonly Prize[];
    /** Each so many hunts, one of the most precious prizes is certain. */
    sure: number;
    /** Free hunts of a day. */
    free?: number;
    /**
     * Added to the activity's row as it stands; without it the row has just the common fields.
     */
    more?: { param?: string; link?: string; description?: string };
}

const [HOLIDAY, SPECIAL] = [19992, 19994];
/** The client knows its red dot by this number. */
const FESTIVAL = 19843;
/**
 * The const keeps cost a pair: as a plain array of numbers it wouldn't fit Hunt.
 */
const ticket = { cost: [TICKET, 1], times: [1, 10] } as const;

/** Hunts that are made on their pages. */
export const HUNTS: readonly Hunt[] = [
    {
        id: 54001,
        name: '名将招募',
        showType: 102,
        activityType: HOLIDAY,
        ...ticket,
        pool: GENERALS,
        sure: 10,
        free: 1,
        more: { param: '1' },
    },
    {
        id: 54002,
        name: '特戒寻宝',
        showType: 103701,
        activityType: SPECIAL,
        ...ticket,
        pool: RING,
        sure: 1000,
        more: {
            param: String(cardOf(LOOK.goldArmour)),
            description: '每次寻宝必得一件奖品，奖品存入寻宝仓库。<br>千次之内，必得一件绝世珍宝。',
        },
    },
    { id: 54003, name: '幸运寻宝', showType: 103704, activityType: 54003, ...ticket, pool: RING, sure: 500 },
    { id: 54004, name: '荣耀宝藏', showType: 603, activityType: 54004, ...ticket, pool: RING, sure: 500 },
    {
        id: FESTIVAL,
        name: '中元寻宝',
        showType: 103702,
        activityType: FESTIVAL,
        ...ticket,
        pool: RING,
        sure: 100,
        more: { description: '每次寻宝必得一件奖品，奖品存入寻宝仓库。<br>累计寻宝可领取次数奖励。' },
    },
    {
        id: 54006,
        name: '秘宝寻踪',
        showType: 103706,
        activityType: SPECIAL,
        ...ticket,
        pool: RING,
        sure: 100,
        more: { description: '每次寻宝必得一件奖品，百次之内必出豪礼。', link: `3#${TICKET}` },
    },
    {
        id: 54007,
        name: '佳节寻宝',
        showType: 103703,
        activityType: HOLIDAY,
        pool: FESTIVE,
        sure: 500,
        cost: [ITEM.lingfu, 20],
        times: [1, 10, 50],
    },
];

/** Rewards for so many hunts of an activity. */
const COUNTS = [1, 5, 10, 20, 30, 50, 80, 100, 150];
/**
 * Ids leave room for a hundred steps per activity: 54001 has 5400100 for 1 hunt up to 5400108 for
 * 150. Odd positions give lingfu and even ones skill books, so 5 hunts bring 20 lingfu, 10 bring 4
 * books and 150 bring 10.
 */
export const steps = HUNTS.flatMap(({ id: activityId }) =>
    COUNTS.map((count, at) => ({
        id: 100 * activityId + at,
        activityId,
        count,
        reward: at % 2 ? price([ITEM.lingfu, 20 * at]) : price([ITEM.skillBook, at + 2]),
    })),
);

/** Pages that lead to the exchange. */
const ON_RINGS: readonly number[] = [603, 103701, 103704];
/** What things from hunts are exchanged for. */
export const offers = HUNTS.flatMap(({ activityType: actType, showType }) =>
    ON_RINGS.includes(showType)
        ? [
              { id: 1, actType, costId: price([ITEM.token, 10]), rewardId: price([ITEM.spiritBox, 1]) },
              { id: 2, actType, costId: price([ITEM.token, 4]), rewardId: price([ITEM.officerBox, 1]) },
              { id: 3, actType, costId: price([ITEM.wolfSoul, 5]), rewardId: price([ITEM.tigerSoul, 1]) },
              { id: 4, actType, costId: price([ITEM.tigerSoul, 5]), rewardId: price([ITEM.dragonSoul, 1]) },
              { id: 5, actType, costId: price([ITEM.weaponSoul, 4]), rewardId: price([IRON_3, 1]) },
          ]
        : [],
);

/** The chances of each tier, as they are. */
function chances(pool: readonly Prize[]) {
    const sum = (list: readonly Prize[]): number => list.reduce((all, { weight }) => all + weight, 0);
    // Group 1 is the most precious tier, since the list runs from 3 down and keys start at 1.
    return Object.fromEntries(
        ([3, 2, 1] as const).map((tier, group) => {
            const own = pool.filter(one => one.tier === tier);
            // In RING the tiers weigh 8, 140 and 852 of 1000, shown as 0.8%, 14.0% and 85.2%. The
            // sure prize after so many hunts isn't part of it.
            const showID = `${((100 * sum(own)) / sum(pool)).toFixed(1)}%`;
            // Each prize of a tier repeats the tier's chance, not its own.
            const rows = own.map(({ name, count }) => ({
                showGroup: TIERS[tier],
                showID,
                showName: `${name}×${count}`,
            }));
            return [group + 1, Object.fromEntries(rows.map((row, at) => [at + 1, row]))];
        }),
    );
}

/**
 * Hunt ids are unique, so no hunt overwrites another's entry here.
 */
const byHunt = <T>(make: (hunt: Hunt) => T) => Object.fromEntries(HUNTS.map(hunt => [hunt.id, make(hunt)]));
/**
 * Ten festive hunts at 20 lingfu each cost 200, fifty cost 1000.
 */
const costRow = ({ cost: [item, count] }: Hunt, times: number) => ({ cost: price([item, count * times]) });

/** Treasure hunts, what they cost and what they bring. */
export default content(() => ({
    tables: {
        activitys: sales(
            GROUP,
            ...HUNTS.map(({ id, name, showType, activityType, more }) => ({
                id,
                name,
                showType,
                activityType,
                ...more,
            })),
        ),
        treasuryReward: byHunt(({ pool, showType }) =>
            Object.fromEntries(
                pool.map(({ itemId, count, tier }, at) => [
                    at + 1,
                    {
                        itemId: price([itemId, count]),
                        showId: at + 1,
                        showGroup: showType === 102 || tier === 1 ? 2 : 1,
                    },
                ]),
            ),
        ),
        fortreasureCost: byHunt(hunt => hunt.times.map(times => costRow(hunt, times))),
        treasuryCost: Object.fromEntries(
            HUNTS.map(hunt => [
                hunt.activityType,
                Object.fromEntries([1, 10].map(times => [times, costRow(hunt, times)])),
            ]),
        ),
        treasureProbability: byHunt(({ pool }) => chances(pool)),
        treasuryBonus: Object.fromEntries(
            [...new Set(offers.map(({ actType }) => actType))].map(type => [
                type,
                Object.fromEntries(offers.filter(({ actType }) => actType === type).map(offer => [offer.id, offer])),
            ]),
        ),
        countTreasure: Object.fromEntries(steps.map(step => [step.id, step])),
        store: goodsOf(SHOP, { name: '名将招募令', things: price([TICKET, 1]), cost: 20, limit: '' }),
        wayGeter: { [TICKET]: { name: '名将招募令', storeId: String(firstOf(SHOP)), condition: '1', iconLink: '3#4' } },
    },
    opens: { 554: { 0: 1 }, 584: { 0: 1 }, 594: { 0: 1 }, 632: { 0: 1 }, 789: { 0: 1, 1: 1, 2: 1 } },
    drops: { [MONSTER.rebelGiant]: [loot(TICKET, 0.05)], [MONSTER.boss]: [loot(TICKET, 1)] },
}));
