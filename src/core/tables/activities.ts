import { lists, mixed, numbers, rows } from './declare';

/** Activities and their rewards. */
export const activities = {
    /** refunded equipment packs. */
    actFreeEquip: lists(['activity id'], {
        id: 0, // row id
        activityId: 0, // activity (activitys)
        group: 0, // 0 headline reward
        reward: '', // reward; headline by career, "|"
        name: '', // name
        tips: '', // text
        recharge: 0, // price, yuan
        rechargeId: 0, // product paid (recharge)
    }),
    /** HUD activity buttons. */
    activebuttons: rows(['button id'], {
        id: 0, // button id
        group: 0, // container
        index: 0, // order
        icon: 0, // icon number
        name: '', // name
        oper: '', // operator, remote icon
        wechatoper: '', // mini-game operator
        h5Oper: '', // touch operator
        channel: 0, // channel
        text: '', // caption
        timer: '', // set: countdown caption
        data: '', // ui#param...: window opened
        showCondition: '', // shown, "&"
        tips: '', // hover tip
        minimize: 0, // removed while folded
        clickLink: '', // web address instead
    }),
    /** blessing gears. */
    activityBenediction: rows(['row id'], {
        id: 0, // row id
        activityId: 0, // activity (activitys)
        gear: 0, // blessing asked
        condition: '', // picks alternative (condition)
        show: '', // reward
    }),
    /** recharge fund days. */
    activityCZJiJin: lists(['activity id'], {
        id: 0, // consecutive id
        group: 0, // cycle, -1 closes
        day: 0, // day
        reward: '', // reward (cost)
    }),
    /** goals of an activity. */
    activitygoals: lists(['activity id'], {
        id: 0, // activity id (activitys)
        type: 0, // goal type
        goal: 0, // goal value, day or goal id, cents for recharge
        index: 0, // order or day
        count: 0, // places, 0 unlimited
        conditions: '', // listed (condition)
        showReward: '', // reward
        extraReward: '', // paid track reward
        goalShow: '', // goal text
        buQian: numbers, // a#price: make-up price
    }),
    /** contest stages. */
    activitylandopen: rows(['stage id'], {
        id: 0, // stage id
        activityId: 0, // activity (activitys)
        show: '', // item#count&...|...: rewards per stage
        targetShow: '', // item#count&...|...: target rewards
        targetCondition: '', // target counts (condition)
        TTnumble: 0, // use not told
        last: mixed, // use not told
    }),
    /** dragon pearls. */
    activityLongZhu: lists(['activity id'], {
        id: 0, // activity id (activitys)
        index: 0, // pearl 1-7
        num: 0, // hunts asked
        itemid: '', // rewards (cost)
    }),
    /** million ingot tasks. */
    activityMillion: rows(['activity id', 'stage', 'task'], {
        id: 0, // task id
        day: 0, // day shown
        day2: 0, // day counted
        money: 0, // recharge asked, yuan
        rate: '', // reward (cost)
        show: '', // showcase, first task (cost)
    }),
    /** rank bands of competitions. */
    activityranks: lists(['activity id'], {
        id: 0, // activity id (activitys)
        start: 0, // first rank
        end: 0, // last rank
        index: 0, // place, picks medal
        rankNeed: 0, // measure asked while vacant
        rankNeedDesc: '', // text while vacant
        showReward: '', // reward
    }),
    /** activities: window, page, time. */
    activitys: rows(['activity id'], {
        id: 0, // activity id
        name: '', // tab name
        group: 0, // window that lists it
        showType: 0, // page class
        activityType: 0, // kind
        index: 0, // tab order
        param: mixed, // form by page
        remarks: mixed, // form by page
        showGroup: '', // linked activities, "#" (activitys)
        link: mixed, // go action; form by page
        conditions: '', // player condition (condition)
        openConditions: '', // extra opening condition (condition)
        isNotShow: 0, // never a tab
        remind: 0, // counts for red dot
        picture: '', // key&key: picture keys
        iconName: '', // tab icon
        btnSkin: '', // tab skin
        timeText: '', // time text
        description: '', // help text
        interfaceEffects: mixed, // scene effects of the page (effect)
        hftime: 0, // merge count asked
        unopen: '', // platforms barred, "#"
        Platform: '', // only these platforms, "#"
        timeType: 0, // clock of the window
        startTime: 0, // first day of run, day
        overTime: 0, // last day of run, day
        showStartTime: 0, // first day shown, day
        showOverTime: 0, // last day shown, day
        fixStartTime: 0, // fixed start; weekday in type 13, epoch s
        fixOverTime: 0, // fixed end, epoch s
        showFixStart: 0, // fixed show start, epoch s
        showFixOver: 0, // fixed show end, epoch s
    }),
    /** investment fund days. */
    activitytouzi: lists(['activity id'], {
        id: 0, // activity id (activitys)
        day: 0, // day
        reward: '', // reward
        rewardDesc: '', // text
        recharge: 0, // product, first row (recharge)
        activityType: 0, // fund kind
        days: 0, // days on sale
    }),
    /** treasure spots of a map. */
    activityxunbaomap: lists(['map id'], {
        fortreasureId: 0, // treasure id (fortreasures)
        pos: '', // x#y: place, cell
        itemId: 0, // fixed prize
        isShow: 0, // light beam
        empty: 0, // landing place
    }),
    /** sword fund days. */
    ActJijinDic: rows(['row id'], {
        id: 0, // row id
        activityId: 0, // activity (activitys)
        day: 0, // login day
        reward: '', // reward (cost)
    }),
    /** treasure house. */
    actLuckyhouseCfgs: lists(['1 board or 2 laps', 'activity id'], {
        index: 0, // cell or reward number
        item: '', // prize
        activityid: 0, // activity, part 2 (activitys)
        counts: 0, // laps asked, part 2
    }),
    /** hall of fame bands. */
    actmingrenRank: lists(['activity id'], {
        start: 0, // first rank
        end: 0, // last rank
        rankNeed: 0, // score asked while vacant
        rankNeedDesc: '', // text
        showReward: '', // reward per reward type, "|"
        condition: '', // type#condition;...: picks reward type
    }),
    /** ruyi draws. */
    actRuyiConfigs: lists(['activity id', 'group'], {
        id: 0, // row id
        group: 0, // group
        order: 0, // order
        conditions: '', // group shown (condition)
        show: 0, // group icon
        reward: '', // prize
        weight: 0, // chance, %
        money: 0, // price of a draw, cents
    }),
    /** pay wheel totals. */
    baojilianchongCfg: lists(['activity id'], {
        id: 0, // row id
        actid: 0, // activity (activitys)
        day: 0, // purchases asked
        reward: '', // reward
    }),
    /** boss point rewards. */
    bossjifen: rows(['row id'], {
        id: 0, // row id
        activityID: 0, // activity (activitys)
        integrate: 0, // points asked
        reward: '', // reward
    }),
    /** fortune sticks. */
    chouqian: rows(['stick id'], {
        img: '', // picture
        award: '', // reward
        type: 0, // grade
        cost: '', // price shown (cost)
    }),
    /** hunt count rewards. */
    countTreasure: rows(['row id'], {
        id: 0, // row id
        activityId: 0, // activity (activitys)
        index: 0, // order
        count: 0, // hunts asked
        reward: '', // reward
    }),
    /** advancement road tasks. */
    crossMission: rows(['row id'], {
        id: 0, // row id
        showAim: '', // task text
        point: 0, // points
        icon: '', // picture
        link: '', // go actions, "&"
        openConditions: '', // listed (condition)
    }),
    /** advancement road cells. */
    crossReward: rows(['row id'], {
        needPoints: 0, // step
        maxPoints: 0, // last step
        reward: '', // reward
    }),
    /** daily events: display. */
    dailyActivityShow: rows(['activity time id'], {
        activityId: 0, // time row (dailyActivityTime)
        sequence: 0, // order
        icon: '', // icon
        showConditions: '', // listed (condition)
        descShow: '', // text
        showReward: '', // rewards, "&"
        links: '', // go action
    }),
    /** daily events: days and hours. */
    dailyActivityTime: rows(['activity time id'], {
        id: 0, // row id
        name: '', // name
        icon: '', // icon
        activityType: 0, // kind
        startTime: 0, // start, after midnight, min
        overTime: 0, // end, after midnight, min
        serviceStart: 0, // first open day, day
        serviceFinish: 0, // last open day, day
        serviceTime: '', // open days in first week, "#", day
        mergeTime: '', // days after merge, 0 none, "#", day
        weekday: '', // weekdays, 7 Sunday, "#"
        param: '', // map entered, "#" (map)
        link: '', // where to go
    }),
    /** daily recharge gifts. */
    dailypay: rows(['reward id'], {
        id: 0, // reward id
        sequence: 0, // batch
        money: 0, // recharge asked, cents
        showmoney: 0, // recharge shown, 0 free, yuan
        reward: '', // reward
        startTime: 0, // first open day, day
        overTime: 0, // last open day, day
        condition: '', // listed (condition)
    }),
    /** every-day recharge gifts. */
    everydaypay: rows(['reward id'], {
        id: 0, // reward id
        money: 0, // recharge asked, 0 free, cents
        sequence: 0, // batch
        reward: '', // reward
    }),
    /** timed free packs. */
    fulilibao: rows(['activity id', 'pack id'], {
        id: 0, // pack id
        activityid: 0, // activity (activitys)
        reward: '', // contents (cost)
    }),
    /** server naming contest. */
    guanming: rows(['activity id'], {
        txt: '', // text
        title: 0, // title item
        items: '', // reward (cost)
        receive: '', // may claim (condition)
    }),
    /** luxury car exchange. */
    haocheduihuan: rows(['row id'], {
        id: 0, // row id
        itemid: 0, // car item
        reward: '', // reward
        condition: '', // listed (condition)
        effects: 0, // car animation (effect)
    }),
    /** merge bounty tasks. */
    hefuxuanshang: rows(['row id'], {
        id: 0, // task id
        type: 0, // task type
        day: 0, // day, 99 every day
        condition: '', // offered (condition)
        txt: '', // text
        reward: '', // reward
        link: '', // go action
    }),
    /** equipment hand-in and first drops. */
    huishouQuanFu: rows(['row id'], {
        id: 0, // row id
        activityId: 0, // activity (activitys)
        showId: '', // piece shown, first, "#"
        equipId: '', // pieces asked, "#"
        reward: '', // reward
        count: 0, // times
        condition: '', // listed (condition)
    }),
    /** hand-in orders. */
    landopen4: rows(['phase', 'row key'], {
        phase: 0, // phase
        order: 0, // order number
        count: 0, // hand-ins asked
        degree: 0, // weight in progress
        needItems: '', // item of one hand-in
        reward: '', // reward
    }),
    /** packs with a chosen extra. */
    libaozixuan: lists(['activity id'], {
        id: 0, // pack id
        conditions: '', // listed (condition)
        count: 0, // times
        money: 0, // price shown
        reward: '', // fixed reward
        extraReward: '', // item#count|...: choices
        recharge: 0, // product paid (recharge)
    }),
    /** direct-purchase packs. */
    m_spbox: rows(['activity id', 'pack id'], {
        name: '', // name
        buy: 0, // price shown, yuan
        reward: '', // contents
        recharge: 0, // product paid (recharge)
        limit: 0, // purchases allowed
        condition: '', // may buy (condition)
        showcondition: '', // listed (condition)
    }),
    /** seven-day luxury goals. */
    master: rows(['activity id', 'day', 'row key'], {
        activityid: 0, // activity (activitys)
        day: 0, // day
        group: 0, // group
        text: '', // goal text (assumed)
        reward: '', // reward (cost) (assumed)
    }),
    /** seven-day luxury totals. */
    mastershow: rows(['activity id', 'row key'], {
        value: 0, // count asked
        reward: '', // reward (cost) (assumed)
    }),
    /** pass tiers. */
    milin: lists(['activity id'], {
        id: 0, // tier id
        index: 0, // order
        count: 0, // tokens asked
        reward: '', // free track
        reward2: '', // second track
        reward3: '', // third track
    }),
    /** one-off packs. */
    onefold: rows(['activity id'], {
        activityid: 0, // activity (activitys)
        name: '', // label
        reward: '', // contents
        moneyType: 0, // currency
        offprice: 0, // price
        recharge: 0, // recharge asked, cents
    }),
    /** online-time gifts. */
    onlineTime: rows(['row id'], {
        id: 0, // row id
        actType: 0, // activity (activitys)
        times: 0, // time online, s
        reward: '', // reward
        extraCondition: '', // recharge bonus row (condition)
    }),
    /** recharge challenges. */
    payChallenge: lists(['activity id'], {
        id: 0, // challenge id
        activityId: 0, // activity (activitys)
        rechargeGoal: 0, // recharge asked, yuan
        monster: 0, // boss (monster)
        dropShow: '', // item#count#mark&...: drops, 1 sure, 0 chance
    }),
    /** cross-server castle spoils. */
    sbkkfFenpei: rows(['row id'], {
        id: 0, // row id
        itemid: '', // item
    }),
    /** castle revelry choices. */
    sbKuangHuan: lists(['activity id'], {
        id: 0, // choice id
        itemId: '', // item
    }),
    /** seven-day total rewards. */
    sevenreward: rows(['activity id', '1 to 3'], {
        index: 0, // goals asked
    }),
    /** store titles. */
    storeClass: rows(['store type'], {
        name: '', // title
    }),
    /** lucky number prizes. */
    tianXuanZhiZi: rows(['row id'], {
        index: 0, // 1 first, 2 second, 3 third
        reward: '', // prize; entry 2 the model item (cost)
        openConditions: '', // shown (condition)
    }),
    /** tower fund. */
    tongtianjijin: lists(['round'], {
        id: 0, // row id
        name: '', // text
        goals: 0, // floor goal
        conditions: '', // condition (condition)
        reward: '', // reward
        recharge: 0, // product paid (recharge)
        activity: 0, // activity (activitys)
    }),
    /** hunt costs shown. */
    treasuryCost: rows(['activity type', '1 or 10'], {
        cost: '', // cost (cost)
    }),
    /** hunt milestones. */
    treasuryCountCfg: rows(['row id'], {
        id: 0, // row id
        actType: 0, // activity (activitys)
        number: 0, // group
        times: 0, // hunts asked
        items: '', // reward
    }),
    /** value card days. */
    valuecardCfg: lists(['card type', 'card configuration id'], {
        id: 0, // row id
        day: 0, // day
        rate: '', // reward (cost)
    }),
    /** value cards. */
    valuecardrewardCfg: rows(['recharge id', 'row key'], {
        id: 0, // card configuration id
        type: 0, // 1 week, 2 month
        conditions: '', // offered (condition)
        money: 0, // price shown
        reback: '', // activation reward
    }),
    /** continent bonuses. */
    wuxianboss: lists(['activity id'], {
        conditions: '', // reached (condition)
        rate: 0, // ingot bonus, 1/100 %
    }),
    /** hero gathering levels. */
    xiakeConfig: rows(['row id'], {
        id: 0, // row id
        activityId: 0, // activity (activitys)
        layer: 0, // level
        need: 0, // points asked
        levelinfo: '', // text
        reward: '', // reward (cost)
    }),
    /** hero gathering tasks. */
    xiaketaskConfig: lists(['group'], {
        group: 0, // group
        groupName: '', // group name
        taskId: 0, // task (task)
        pic: '', // picture
        hyperlink: '', // go action
    }),
    /** summoned bosses, row per challenge. */
    xingyunboss: lists(['activity id'], {
        show: '', // item#count&...: rewards, count is the multiplier
        cost: '', // price (cost)
    }),
    /** pass rewards. */
    zhanling: lists(['activity id'], {
        id: 0, // row id
        activityId: 0, // activity (activitys)
        day: 0, // login day
        type: 0, // 1 free, 2 and 3 paid tiers
        reward: '', // reward
    }),
    /** guaranteed wheel rewards. */
    zhuanpanbaodi: lists(['activity id'], {
        id: 0, // row id
        times: 0, // draws asked
        item: '', // reward
    }),
};
