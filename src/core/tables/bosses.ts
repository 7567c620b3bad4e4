import { lists, rows } from './declare';

/** Bosses and challenges. */
export const bosses = {
    /** boss lists; key equals type. */
    bossTiaoZhan: rows(['boss row id'], {
        type: 0, // row id
        type1: 0, // page that lists it
        type2: 0, // grade tab
        condition: '', // listed (condition)
        toLast: '', // moves to the end (condition)
        top: '', // moves to the front (condition)
        typeName: '', // name; type1 12 image#name
        showid: '', // boss, some pages several, "#" (monster)
        showReward: '', // rewards; type1 20 "item#count#flag&...", "#"
        mark: 0, // corner mark number
        deliver: '', // teleports, "#" (deliver)
        mapid: '', // parallel to deliver, "#" (map)
        link: 0, // artifact level asked (killVip)
        txt: '', // text under boss
        txt2: '', // second text
        condition2: '', // privilege of go button (condition)
        condition3: '', // second privilege (condition)
        deliver2: '', // way to condition2
        deliver3: '', // way to condition3
        duplicateid: 0, // instance of the boss (duplicate)
        openCondition: '', // condition shown as text (condition)
    }),
    /** imperial orders. */
    huangbanglingCfg: rows(['order id'], {
        cost: '', // price of doubling
        reward: '', // own order
        aidReward: '', // helped order
        times: 0, // duration, s
    }),
    /** magic-treasure map tabs. */
    jingjietab: rows(['row id'], {
        index: 0, // tab kind
        namebtn: '', // label
        conditions: '', // shown (condition)
    }),
    /** extreme challenge ranks. */
    jixianRankCfg: rows(['ranking type', 'division', 'row id'], {
        id: 0, // row id
        rank: '', // first#last: places
        stage: 0, // division
        show: 0, // listed
        reward: '', // reward
    }),
    /** extreme challenge damage. */
    jixianShanghaiCfg: rows(['row id'], {
        hurt: '', // low#high: damage band
        reward: '', // reward
        isShow: 0, // in preview
    }),
    /** tomb-raider ranks. */
    mojin: rows(['level'], {
        level: 0, // level
        type: 0, // faction 1-4
        rank: 0, // level in faction
        nextlevel: 0, // next (mojin)
        condition: '', // may raise (condition)
        cost: '', // price of next (cost)
        showattribute: '', // attributes
        text: '', // further text
        des: '', // skill text
        itemid: 0, // equipment
        effectid: 0, // effect (effect)
    }),
    /** the rows of mojin by faction. */
    mojinType: lists(['faction'], {
        level: 0, // level
        condition: '', // entry condition, first row (condition)
        itemid: 0, // equipment
        effectid: 0, // effect (effect)
    }),
    /** guard waves. */
    mongenGame: lists(['wave'], {
        number: 0, // monsters
    }),
    /** abyss cards. */
    shenyuanfanpai: rows(['card id'], {
        id: 0, // card id
        duplicateid: 0, // instance (duplicate)
        itemid: '', // prize
        rare: 0, // 1 rare
    }),
    /** abyss achievements; may have holes. */
    shenyuantask: lists(['group'], {
        id: 0, // row id
        group: 0, // group
        star: 0, // step 1-10
        taskId: 0, // task (task)
        titleIcon: '', // title picture
        namePicture: '', // name picture
        txt: '', // text
    }),
    /** world boss rewards; row 11 unranked. */
    sjboss: rows(['rank'], {
        reward: '', // reward
    }),
    /** heaven road floors. */
    tongtian: rows(['floor row id from 100001'], {
        id: 0, // row id
        num: 0, // floor
        type: 0, // daily reward group
        nextId: 0, // next (tongtian)
        atk: 0, // attack shown
        land: 0, // continent
        mapConditions: '', // may start (condition)
        deliverid: 0, // way to continent (deliver)
        rewards: '', // first-pass rewards (cost)
        dayRewards: '', // daily reward (cost)
        show: '', // rewards after failure (cost)
    }),
    /** bounties. */
    xuanShang: rows(['bounty type'], {
        type: 0, // bounty type
        typeName: '', // tab text
        condition: '', // offered on level-up (condition)
        condition2: '', // listed (condition)
        monsterId: '', // monster#count&...: monsters to kill
        tips: '', // where each lives
        reward: '', // reward
        showtype: 0, // 2 second tab look
    }),
};
