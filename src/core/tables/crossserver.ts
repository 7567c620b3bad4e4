import { lists, mixed, rows } from './declare';

/** Battles between servers and camps. */
export const crossserver = {
    /** battlefield skill choices. */
    buffchoose: rows(['row id'], {
        skillId: '', // skill#level: skill granted
    }),
    /** 5v5 achievement tasks. */
    chengjiu5v5: rows(['row id'], {
        id: 0, // daily task (task)
        picture: '', // picture
        name: '', // name
        reward: '', // reward
    }),
    /** 5v5 achievement levels. */
    chengjiulevel5v5: rows(['level from 0'], {
        level: 0, // level
        point: 0, // points of the level
        trueReward: '', // reward
    }),
    /** warrior order levels. */
    dflevel: rows(['season', 'level'], {
        id: 0, // row id
        level: 0, // level
        num: 0, // season
        exp: 0, // experience asked
        reward: '', // reward
    }),
    /** league rewards. */
    dfreward: rows(['row id'], {
        desc: '', // text
        show: '', // rewards (cost)
    }),
    /** league days, rising day. */
    dftime: rows(['row id'], {
        day: 0, // day of month
        taotai: '', // x#seconds: knockout start
        juesai: '', // x#seconds: final start
        fuhuo: '', // set: revival match
        jingcai: '', // round#start#end: betting window, s
    }),
    /** warrior order tasks. */
    dfzhanling: lists(['season', '1 daily or 2 weekly'], {
        id: 0, // task id (task)
        exp: 0, // experience
        glos: 0, // goal (goals)
        desc: '', // text
        openConditions: '', // listed (condition)
    }),
    /** league donation ranks. */
    juanzeng: rows(['rank 1 to 10'], {
        rank: 0, // rank
        num: 0, // amount asked while vacant
        reward: '', // reward
        desc: '', // text while vacant
    }),
    /** 5v5 strongholds. */
    kuafuduodian: rows(['row id'], {
        id: 0, // row id
        npcId: 0, // NPC (npc)
        position: '', // x#y: place on map panel, px
    }),
    /** 5v5 ranking rewards. */
    kuafuduodianRankReward: rows(['row id'], {
        rank: '', // place
        reward: '', // reward
    }),
    /** cross-server battlefields. */
    kuafuzhanchang: rows(['index'], {
        index: 0, // page
        namebtn: '', // tab label
        conditions: '', // open (condition)
        deliverid: 0, // way (deliver)
        mapid: '', // maps, "#" (map)
        monsterid: mixed, // boss ids by "#" or "|"
        itemid: mixed, // rewards, form by page
        tips: '', // text
        time: '', // start hours, "|", h
    }),
    /** ladder fight rewards, row 1 only. */
    pvpladderFightReward: rows(['row id'], {
        winReward: '', // victory
        loseReward: '', // defeat
    }),
    /** ladder dans. */
    pvpladderRank: rows(['dan id'], {
        id: 0, // dan id
        name: '', // name
        seasonReward: '', // season reward
        seasonReward2: '', // further reward
        conditions: '', // gates seasonReward2 (condition)
    }),
    /** ladder ranking rewards. */
    pvpladderRankReward: rows(['place'], {
        item: '', // reward
        items: '', // further reward
        conditions: '', // gates items (condition)
    }),
    /** castle donation; type 1 ranks, 2 totals. */
    shaChengJuanXian: rows(['row id'], {
        type: 0, // 1 rank, 2 lifetime goal
        activityId: 0, // activity (activitys)
        rank: 0, // place
        show4: '', // rewards of place, "#"
        goal: 0, // donation asked
        buffid: 0, // benefit (buff)
    }),
    /** ladder achievement tasks. */
    xiuluochengjiu: rows(['row id'], {
        id: 0, // daily task (task)
        picture: '', // picture
        name: '', // name
        paixu: 0, // order
        reward: '', // reward
    }),
    /** ladder achievement levels. */
    xiuluochengjiulevel: rows(['level from 0'], {
        level: 0, // level
        point: 0, // points of the level
        trueReward: '', // reward
    }),
    /** ladder medal. */
    xiuluoxunzhang: rows(['row id'], {
        model: 0, // model id
        xunzhanglv: 0, // medal grade
        level: 0, // level
        star: 0, // stars
        attribute: '', // attributes
        nextId: 0, // next (xiuluoxunzhang)
        cost: '', // price (cost)
    }),
    /** other-world pages. */
    yijie: rows(['index'], {
        index: 0, // page
        namebtn: '', // tab label
        conditions: '', // listed (condition)
        deliverid: 0, // way (deliver)
        mapid: '', // maps, "#" (map)
        monsterid: mixed, // boss ids by "#" or "|"
        itemid: mixed, // rewards, form by page
        tips: '', // text
        time: '', // start hours, "|", h
    }),
    /** camp runs; entry 0 court, 1 jianghu. */
    zhenyingbanzhuan: lists(['2 bricks or 4 spying'], {
        id: 0, // row id
        menuid: 0, // above 2 spying
        cd: 0, // run time, s
        lqcd: 0, // cool-down, s
        limit: 0, // runs a day
        taskType: 0, // delivery task type
        best: '', // x|item#count: price of the best item
        probability: '', // item#...|...: possible items
        itemtaskid: '', // item#task|...: delivery task per item
    }),
    /** melee monsters. */
    zhenYingLuanDouPoint: rows(['row id'], {
        monsterid: 0, // monster (monster)
        type: 0, // side
        type2: 0, // 2 boss
        pointx: 0, // column, cell
        pointy: 0, // row, cell
    }),
    /** melee tasks. */
    zhenYingLuanDouTask: rows(['task id'], {
        id: 0, // task id
        type: 0, // 2 monsters, 3 players
        rate: 0, // target count
        desc: '', // text
        award: '', // reward
        jifen: 0, // points
    }),
};
