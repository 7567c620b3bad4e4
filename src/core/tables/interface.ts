import { lists, rows } from './declare';

/** Texts, sounds, buttons and other parts of the screen. */
export const screen = {
    /** encounter gift days. */
    activityQiYuCfg: lists(['activity id'], {
        id: 0, // row id
        group: 0, // -1 ends the chain
        day: 0, // login day
        reward: '', // reward
    }),
    /** server announcements. */
    announce: rows(['announcement id'], {
        announce: '', // text with {a} to {z}; what {u}, {m}, {i} and {p} stand for: (assumed)
        showconditions: '', // shown (condition)
        channel: '', // channels on desktop, "#"
        sychannel: '', // channels on touch, "#"
    }),
    /** ice palace treasures. */
    binggongbaozang: rows(['row id'], {
        id: 0, // row id
        isShow: 0, // shown
        reward: '', // treasure
    }),
    /** ice palace goals. */
    binggongbaozangGoal: rows(['row id'], {
        condition: '', // listed (condition)
        num: 0, // times asked
        reward: '', // reward
    }),
    /** border battle rewards. */
    biqiReward: rows(['row id'], {
        type: 0, // 1 score goals
        needPoints: 0, // score asked
        reward: '', // reward (cost)
    }),
    /** equipment strengthening. */
    buweiQianghua: rows(['position 1 to 10', 'level'], {
        attribute: '', // attributes
        nextLevel: 0, // level after success
        consumeItem: '', // price (cost)
        successProbability: 0, // success rate, 1/100 %
        lockItem: '', // makes success certain
        conversion: '', // x#item#units&...: substitutes, parallel to price
    }),
    /** insurable equipment. */
    cover: rows(['item id'], {
        cost: '', // price (cost)
        cost2: '', // refund (cost)
    }),
    /** secret-realm ticket prices. */
    cxh: rows(['purchase of the day'], {
        cost: '', // price
    }),
    /** hell road rewards; 1 score, 2 kill rank, 3 kills. */
    diyuReward: lists(['kind'], {
        id: 0, // row id
        param: 0, // kills or rank
        reward: '', // reward (cost)
    }),
    /** effects drawn in scenes and windows. */
    effect: rows(['effect id'], {
        model: 0, // model id
        action: 0, // action
        dir: 0, // direction
        show: 0, // scale, %
        blendmode: '', // blend mode
        x: 0, // offset x, px
        y: 0, // offset y, px
    }),
    /** magic-weapon buffs. */
    fabaoattr: rows(['buff id'], {
        attrShow: '', // tip text
    }),
    /** formation equipment suits. */
    faZhenZhuangBeiSuit: rows(['item column 22'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // lowest grade counted
        equipid: '', // pieces, "#"
        desc: '', // text
    }),
    /** guide of each task and state (assumed). */
    guideCfg: rows(['task id', 'task state'], {
        id: 0, // guide id
        num: 0, // times it may start, negative without end
    }),
    /** steps of a guide (assumed). */
    guideStepCfg: lists(['guide id'], {
        id: 0, // step id; 39 and 40 open a link
        uiType: 0, // window pointed into
        target: '', // name of the control
        text: '', // text beside it
        delay: 0, // wait before the step, ms
        doubleTap: 0, // 1 it takes a double tap
    }),
    /** inspiration. */
    guwu: rows(['map id'], {
        gold: '', // price in gold
        diamond: '', // price in premium
        gtime: 0, // gold purchases
        dtime: 0, // premium purchases
        attribute: '', // attribute#value: bonus each
        type: 0, // 2 shared bonus
    }),
    /** ingot heaven maps. */
    heaven: rows(['row id'], {
        id: 0, // row id
        useItem: 0, // ticket
        conditions: '', // picks the row (condition)
        model: 0, // boss (monster)
        boss: '', // boss name
        zonesRate: '', // item#count#mark&...: drops
        mapExist: 0, // life of the map, s
    }),
    /** idle hosting tiers. */
    hosting: rows(['tier id'], {
        id: 0, // tier id
        condition: '', // reached (condition)
        condition2: '', // still to meet, "&"
        monstername: '', // text
    }),
    /** chaotic power levels. */
    hundunDic: rows(['slot', 'row id'], {
        id: 0, // row id
        level: 0, // level
        nextid: 0, // id of next row
        ranklimit: 0, // lowest item grade
        cost: '', // price of next
        attribute: '', // attributes in tips
    }),
    /** nine heavens: floors, kills, ranks; floors by map id - 171000. */
    jiutian: rows(['kind', 'row id'], {
        id: 0, // row id
        num: 0, // floor
        param: 0, // score, kills or rank
        pos: '', // link text
        npcid: 0, // NPC of link (npc)
        reward: '', // reward (cost)
    }),
    /** guild occupation rewards; kind 2 by score. */
    kuafuduoqiJiangli: rows(['kind', 'row id'], {
        id: 0, // score or place
        rank: 0, // place
        giftid: '', // reward (cost)
    }),
    /** magic-treasure suits; same index in every grade. */
    lingbaosuit: lists(['item grade'], {
        name: '', // name
        type: 0, // grade step
        equipid: '', // slots, "#"
        itemid: '', // pieces, "#"
        describe: '', // text
    }),
    /** reroll lines. */
    lingGenXiLian2: rows(['reroll kind', 'line id'], {
        pingfen: 0, // score, as text
        tips: '', // line
        type2: 0, // 2 has a note
        tips2: '', // note
    }),
    /** spirit-power suits. */
    lingnengSuit: rows(['item column 22'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // lowest grade counted
        desc2: '', // pieces, "#"
        desc: '', // text
    }),
    /** camp equipment levels. */
    lingzhuangStrength: rows(['level'], {
        attribute: '', // attributes
        needItem: '', // price of this level (cost)
    }),
    /** camp strengthening suits. */
    lingzhuangStrengthSuit: rows(['suit id'], {
        id: 0, // suit id
        rank: 0, // level asked
        equipid: '', // slots by item, "#"
        name: '', // name
        desc: '', // text, first part
        attribute: '', // attributes
    }),
    /** camp equipment suits. */
    lingzhuangsuitDic: rows(['item column 22'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // grade asked
        equipid: '', // pieces, "#"
        desc: '', // text
    }),
    /** dragon gem suits. */
    longhunsuit: rows(['row id'], {
        id: 0, // row id
        type: 0, // kind 1 or 2
        level: 0, // level
        allLevel: 0, // level sum asked
        text: '', // effect text
    }),
    /** dragon outfit suits. */
    longzhuangSuit: rows(['item column 22'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // lowest grade counted
        equipid: '', // pieces, "#"
        desc: '', // text
    }),
    /** entry buttons. */
    menulayerCfg: rows(['row id'], {
        menuid: 0, // ui type
        condition: '', // shown (condition)
        control: 0, // 1 any tab, 2 all tabs
        table: '', // tabs, "#"
    }),
    /** wine tables. */
    paodianCfg: rows(['row id'], {
        id: 0, // row id
        mapid: 0, // map (map)
        pointX: 0, // column, cell
        pointY: 0, // row, cell
        effectid: 0, // effect (effect)
        number: 0, // multiplier
        color: 0, // label style (textstyle)
    }),
    /** patrol rows by page. */
    patrolMaps: lists(['4 slots or 5 places', 'page'], {
        id: 0, // patrol id (patrolMap)
        name: '', // name
        conditions: '', // allowed (condition)
        param: 0, // teleport (deliver)
    }),
    /** pet equipment. */
    petEquip: rows(['item id'], {
        name: '', // name
        app: 0, // identified
        attribute: '', // attributes of full roll
        itemid: 0, // name and colour
        cost: '', // identify price
        xiLianCost: '', // reroll price
    }),
    /** pet skills; rows 1001 to 1028 listed. */
    petSkill: rows(['skill id'], {
        id: 0, // skill id
        name: '', // name
        quality: 0, // 40, 50 own colours
        pic: '', // icon
        desc: '', // text
        desc2: '', // text in tips
        desc3: '', // further text
    }),
    /** beast-art levels. */
    qianghuashoujue: rows(['item id', 'row id'], {
        level: 0, // level
        name: '', // name
        showAttr: '', // attributes shown
        attr: '', // attributes
        attr2: '', // attributes in tips
        showbuff: '', // effect text
        nextId: 0, // next row of item
        needItem: '', // price of next (cost)
    }),
    /** signatures. */
    qianming: rows(['signature id'], {
        id: 0, // signature id
        itemid: 0, // item
        attribute: '', // attributes
        effect: 0, // cell effect (effect)
    }),
    /** rune suits. */
    runeSuit: rows(['item column 22'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // lowest grade counted
        equipid: '', // pieces, "#"
        desc: '', // text, first part
    }),
    /** cross-server siege rewards; 1 score, 2 rank, 3 holder. */
    sbkkfRewardPoint: lists(['kind'], {
        id: 0, // row id
        type: 0, // kind
        point: 0, // score asked
        param: '', // place or label
        reward: '', // reward (cost)
    }),
    /** siege score rewards. */
    sbkRewardpoint: rows(['row id'], {
        id: 0, // row id
        point: 0, // score asked
        reward: '', // reward (cost)
    }),
    /** divine weapon suits by grade sum. */
    shenbingSuit: rows(['row id'], {
        shenBingLevel: '', // first number: sum asked, "#"
        MaxLevel: 0, // highest
        text: '', // effect text
    }),
    /** skill awakening. */
    skillawareness: rows(['skill id', 'level'], {
        cost: '', // price of next (cost)
        attribute: '', // attributes
        skillName: '', // title picture part
        special_information: '', // effect text
        priority: 0, // list order, level 0
    }),
    /** awakening suits. */
    skillawarenesssuit: rows(['row id'], {
        id: 0, // row id
        lv: '', // first number: level sum asked, "#"
        attribute: '', // attributes
    }),
    /** skill inscription. */
    skilljinjie: rows(['type', 'level'], {
        cost: '', // price of next (cost)
        attribute: '', // attributes
        special_information: '', // effect text
    }),
    /** inscription suits. */
    skilljinjieSuit: rows(['row id'], {
        id: 0, // row id
        lv: '', // from#to: levels of the row
        attribute: '', // attributes
    }),
    /** sounds by kind; kind 3 map music. */
    soundnormal: rows(['kind', 'index'], {
        file: '', // sound key
        mode: 0, // 2 loops, 3 stops others
        level: 0, // from player level
        type: 0, // 3 map music
        index: 0, // map of music (map)
    }),
    /** characters allowed in chat. */
    symbol: rows(['row id'], {
        symbol: '', // characters
    }),
    /** daily guide rows in the tracker. */
    taskguide: rows(['row id'], {
        index: 0, // order
        type: 0, // which count
        condition: '', // listed (condition)
        disappear: 0, // hidden when used up
        title: '', // title
        h5Title: '', // title on touch
        name: '', // name
    }),
    /** recommended steps. */
    taskRecommend: rows(['row id'], {
        event: '', // link opened by guide
    }),
    /** special ring suits. */
    tejieSuit: rows(['item column 22'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // lowest grade counted
        equipid: '', // pieces, "#"
        attribute: '', // attributes
    }),
    /** text colours and sizes. */
    textstyle: rows(['style number'], {
        textColor: '', // colour, six lowercase hex digits
        size: 0, // font size, px
    }),
    /** demon tasks. */
    tianmoTask: rows(['task id'], {
        id: 0, // task id
        type: 0, // line
        next: 0, // next, own id ends (tianmoTask)
        rate: 0, // target count
        award: '', // reward
        desc: '', // text
    }),
    /** the alert table: confirmations opened by id (assumed). */
    tipsBox: rows(['alert id'], {
        text: '', // message with {0} {1}
        title: '', // title, may be empty
        buttons: '', // cancel, agree; or one, "#"
        showClose: 0, // close button
        showselect: 0, // "do not ask again" box
        time: 0, // countdown, s
    }),
    /** divine stones, first entry read. */
    titanCfg: lists(['stone item id'], {
        cost1: '', // inlay price
        splitCost: '', // split price
        tips: '', // effect text
    }),
    /** levels of an appearance, in level order. */
    titlelevel: lists(['title id'], {
        level: 0, // level
        attribute: '', // attributes
        cost: '', // price of this level (cost)
        condition: '', // may raise (condition)
        condition2: '', // level exists (condition)
    }),
    /** growth suggestions. */
    woyaobianqiang: rows(['row id 10100 to 10159'], {
        conditions: '', // counts (condition)
        name: '', // button label
    }),
    /** paired suits. */
    xialvShenYuanSuit: rows(['item column 22'], {
        name: '', // name
        param: 0, // pieces needed
        equipid: '', // pieces, "#"
        subType: '', // slots, "#"
        desc: '', // text
    }),
    /** zodiac suits. */
    xiazhuangSuit: rows(['item column 22'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // lowest grade counted
        equipid: '', // pieces, "#"
        desc: '', // text
    }),
    /** melee kill ranking rewards. */
    zhenYingLuanDouPerson: rows(['rank'], {
        id: 0, // rank
        reward: '', // reward
    }),
    /** melee guild ranking rewards. */
    zhenYingLuanDouUnion: rows(['rank'], {
        id: 0, // rank
        reward: '', // reward
    }),
    /** rebirth. */
    zhuansheng: rows(['row id'], {
        level: 0, // rebirth level
        attr: '', // attributes
        text: '', // text
        nextId: 0, // next (zhuansheng)
        landid: 0, // continent asked
        condition: '', // red dot (condition)
        costitem: '', // price alternatives (costs, "|")
        deliverid: 0, // way to continent (deliver)
    }),
    /** exclusive artifact suits by grade sum. */
    zhuanshushenqiSuit: rows(['row id'], {
        name: '', // name
        desc: '', // heading
        level: '', // first number: sum asked, "#"
        position: '', // slots, "#"
        attribute: '', // attributes
    }),
    /** footprint equipment suits. */
    zuJiZhuangBeiSuit: rows(['row id'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // item column 22
        equipid: '', // pieces, "#"
        desc: '', // text
    }),
    /** mount equipment suits. */
    zuoqiSuit: rows(['suit level or item grade'], {
        name: '', // name
        equipid: '', // pieces, "#"
        desc: '', // text
    }),
};
