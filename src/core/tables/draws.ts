import { lists, numbers, rows } from './declare';

/** Draws, wheels and treasure hunts. */
export const draws = {
    /** penalty kicks. */
    dianqiu: lists(['activity id'], {
        id: 0, // kick id
        index: 0, // number
        goal: 0, // recharge asked, yuan
    }),
    /** hunt costs: 0 one, 1 ten, 2 fifty. */
    fortreasureCost: lists(['activity id'], {
        cost: '', // cost (cost)
        price: numbers, // currency#price: price of one missing item
    }),
    /** hunt treasures. */
    fortreasures: rows(['treasure id'], {
        activityId: 0, // activity (activitys)
        num: 0, // hunts of the milestone
        boxid: 0, // prize box (box)
        request: 0, // 1 personal, 2 server-wide
        subPriority: 0, // higher chosen first
    }),
    /** wheel prizes and draw costs. */
    fuliwheel: rows(['activity id', 'position from 0'], {
        index: 0, // position
        item: '', // prize
        cost: '', // price of draw number key (cost)
        remake: 0, // never marked drawn
        returncost: 0, // return value, 1/100
    }),
    /** prizes by set. */
    fuliwheelNew: rows(['activity id', 'round', 'cell'], {
        item: '', // prize
    }),
    /** lucky rewards. */
    luckyReward: rows(['activity id', 'day'], {
        luckyReward: '', // reward
    }),
    /** hunt probabilities. */
    treasureProbability: rows(['activity id', 'group', 'row key'], {
        showGroup: '', // group label
        showID: '', // rate label
        showName: '', // prize name
    }),
    /** hunt exchange. */
    treasuryBonus: rows(['activity type', 'row key'], {
        id: 0, // offer id
        actType: 0, // activity type
        costId: '', // cost
        rewardId: '', // reward
    }),
    /** hunt prizes shown. */
    treasuryReward: rows(['activity id', 'row key'], {
        itemId: '', // item#count: prize
        conditions: '', // used (condition)
        showGroup: 0, // prize list
        showId: 0, // slot or order
        showCondition: '', // two conditions, "#"
        chance: 0, // group's chance, %
    }),
    /** map-hunt prizes. */
    xunbaoAct: rows(['activity id', 'row key'], {
        index: 0, // order
        itemid: '', // prize
        count: 0, // how many exist
        fortreasureId: 0, // treasure id (fortreasures)
        quality: '', // frame effect name
    }),
    /** golden eggs. */
    zajindan: lists(['activity id'], {
        id: 0, // egg id
        rewardShow: '', // prize pool, first row (cost)
    }),
};
