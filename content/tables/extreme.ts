/*
 * Defines a challenge from entry to payout. The activity names the instance, the instance names
 * its wave, and the wave names the monster that is struck. Damage bands and rankings then pay out
 * COINS, which most offers of the store take as their price. The shared constants CHALLENGE,
 * ENTRIES and COINS keep these tables in step, so change a number there and not in a single row.
 */
import { HEAVEN_CHARM, IRON_3, IRON_6, ITEM } from './items/ids';
import { cardOf, LOOK } from './looks';
import { CHIEF, MONSTER } from './monsters';
import { LAIR } from './places';
import { table } from './table';

/** What the extreme challenge pays, and what else is bought with. */
const [COINS, INGOTS] = [98, ITEM.boundLingfu];

/** The instance of a fight, and the activity that opens it. */
export const CHALLENGE = { instance: 28301, activity: 200_401 };
/** Entries a day, how many more can be bought, and the price of one. */
export const ENTRIES = { free: 3, most: 3, price: 20 };

/**
 * The instance number in param, written as text, is the link from this activity to the fight.
 */
export const challengeActivity = table('activitys', {
    [CHALLENGE.activity]: {
        id: CHALLENGE.activity,
        name: '极限挑战',
        showType: 1021,
        param: String(CHALLENGE.instance),
        picture: String(CHIEF.zhangMancheng),
        remarks: `${ITEM.lingfu}#10`,
        timeType: 1,
        startTime: 1,
        overTime: 9999,
        showStartTime: 1,
        showOverTime: 9999,
    },
});

/**
 * One number serves as key, group and wave id, so mWaveid finds its row in challengeWave only
 * while both use CHALLENGE.instance. The text of buyTimes comes out as "3#20": how many entries
 * can be bought, then the price; the free ones are not part of it.
 */
export const challengeInstance = table('duplicate', {
    [CHALLENGE.instance]: {
        id: CHALLENGE.instance,
        mapId: LAIR.ruins,
        groupId: CHALLENGE.instance,
        duplicateType: 123,
        totalTime: 60,
        mWaveid: String(CHALLENGE.instance),
        showName: '极限挑战',
        condition: '7',
        buyTimes: `${ENTRIES.most}#${ENTRIES.price}`,
    },
});

/** Only names who is struck: nobody comes by himself. */
export const challengeWave = table('monsterWave', {
    [CHALLENGE.instance]: { mid: MONSTER.rebelGiant, count: 0 },
});

/** Damage -> what a fight brings. */
export const damageBands = table('jixianShanghaiCfg', {
    1: { hurt: '0#1000', reward: `${COINS}#5&${ITEM.boundGold}#200`, isShow: 0 },
    2: { hurt: '1000#3000', reward: `${COINS}#10&${ITEM.boundGold}#400&${ITEM.potion}#2`, isShow: 0 },
    3: { hurt: '3000#6000', reward: `${COINS}#20&${ITEM.boundGold}#800&${ITEM.skillBook}#1`, isShow: 0 },
    4: {
        hurt: '6000',
        reward: `${COINS}#30&${ITEM.boundGold}#1200&${ITEM.skillBook}#2&${ITEM.runeStone}#1`,
        isShow: 1,
    },
});

const DIVISION = 1;
/**
 * Only the coins grow with times; boxes, stones and books keep their counts. The row with the
 * empty rank stands last and is the one row with show 0.
 */
const places = (from: number, times: number) =>
    Object.fromEntries(
        [
            ['1', `${COINS}#${100 * times}&${ITEM.officerBox}#1`],
            ['2', `${COINS}#${80 * times}&${ITEM.runeStone}#5`],
            ['3', `${COINS}#${60 * times}&${ITEM.runeStone}#3`],
            ['4#10', `${COINS}#${40 * times}&${ITEM.skillBook}#3`],
            ['', `${COINS}#${10 * times}`],
        ].map(([rank, reward], at) => {
            // Ids run on from the first: 101 to 105, then 201 to 205. A list of more than 100 rows
            // would run into the next one.
            const id = from + at;
            return [id, { id, rank, reward, stage: DIVISION, show: Number(rank !== '') }];
        }),
    );

/**
 * Keyed by list, then by division. The second list pays three times the coins, so its first place
 * brings 300 instead of 100.
 */
export const rankRewards = table('jixianRankCfg', {
    1: { [DIVISION]: places(101, 1) },
    2: { [DIVISION]: places(201, 3) },
});

const STORE = 142;
const [HOT, DRESS, EXTREME, MATERIAL] = [0, 1, 2, 3];

/**
 * The id doubles as index, and each purchase gives one item. Prices are in COINS unless another
 * currency is passed last.
 */
const offer = (id: number, tag: number, item: number, price: number, singleLimit = '', moneyType = COINS) => ({
    id,
    sellId: STORE,
    itemId: `${item}#1`,
    count: 1,
    moneyType,
    price: String(price),
    index: id,
    storeTag: String(tag),
    singleLimit,
});

/**
 * The tens digit of an id repeats its tag, as in 14231 for MATERIAL, which is 3. Each key must
 * equal the id passed to offer, since nothing checks that they agree.
 */
export const challengeOffers = table('store', {
    14201: offer(14201, HOT, ITEM.treasureMap, 20, '1#2'),
    14202: offer(14202, HOT, ITEM.flyingSwallow, 5, '4#10'),
    14203: offer(14203, HOT, ITEM.curioBox, 60, '1#1', INGOTS),
    14211: offer(14211, DRESS, cardOf(LOOK.pheasantCrown), 200, '7#1'),
    14212: offer(14212, DRESS, cardOf(LOOK.jadeGown), 260, '7#1'),
    14221: offer(14221, EXTREME, ITEM.officerBox, 150, '4#1'),
    14222: offer(14222, EXTREME, IRON_6, 120, '4#2'),
    14231: offer(14231, MATERIAL, ITEM.skillBook, 10, '1#10'),
    14232: offer(14232, MATERIAL, ITEM.runeStone, 15, '1#10'),
    14233: offer(14233, MATERIAL, IRON_3, 40, '1#3'),
    14234: offer(14234, MATERIAL, HEAVEN_CHARM, 25, '1#3'),
});

/** Settings: "?#last second of the day|seconds between two rankings". */
export const challengeSettings: Record<number, string> = { 43439: '0#86400|600' };
