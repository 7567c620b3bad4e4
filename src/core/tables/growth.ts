import { lists, mixed, rows } from './declare';

/** Everything that is raised level by level. */
export const growth = {
    /** refining levels. */
    bailianCfgs: lists(['slot 319 to 323'], {
        type: 0, // 1 refining
        subType: 0, // slot
        level: 0, // level
        upgradeItems: 0, // material
        money: '', // price
        attr: '', // attributes
        attrText: '', // text in tips
        probability: 0, // chance per piece, 1/100000
        maximum: 0, // most pieces
        xs: 0, // step of buttons
    }),
    /** companion; 99999 starts the chain, 2000 3000 4000 the kinds. */
    chongWu: rows(['row id'], {
        id: 0, // row id
        type: 0, // kind
        level: 0, // level
        name: '', // name
        model: 0, // model id
        attr: '', // attributes
        nextId: 0, // next level (chongWu)
        costitem: '', // price of next (cost)
        conditions: '', // condition (condition)
        cost: '', // price of choosing
        group: 0, // look group
        tarrating: 0, // stars 0-10
        imgstr: '', // name picture
        imgstr2: '', // star picture
    }),
    /** talent costs. */
    cuiticfgs: rows(['talent level'], {
        cost1: '', // price, talent 1
        cost2: '', // price, talent 2
        cost3: '', // price, talent 3
    }),
    /** elixir tiers. */
    cuitiDanYaocfgs: rows(['tier id'], {
        id: 0, // tier id
        type: 0, // group
        count: 0, // points asked
        attribute: '', // attributes
        spAttribute: 0, // raise of rank attributes, 1/100 %
    }),
    /** elixir types. */
    cuitiPoint: rows(['row id'], {
        type: 0, // elixir type
        type2: 0, // group 1 or 2
        name: '', // name
        max: 0, // most points
        attribute: '', // attributes per point
        proportion: 0, // multiplier
    }),
    /** emperor heart. */
    diwangHeartDic: rows(['type', 'part', 'level'], {
        id: 0, // row id
        name: '', // name
        lv: 0, // level
        attribute: '', // attributes
        cost: '', // price of next (cost)
        nextId: 0, // set below top
    }),
    /** emperor heart suits. */
    diwangHeartSum: rows(['1', 'row key'], {
        id: 0, // row id
        lv: 0, // level sum asked
        attribute: '', // attributes
        nextId: 0, // id of next tier
    }),
    /** fate kinds. */
    fate: rows(['row id'], {
        type: 0, // kind 1-6
        lv: 0, // level
        cost: '', // price of next (cost)
        attribute: '', // attributes
        nextId: 0, // next (fate)
    }),
    /** fate totals. */
    fatenum: rows(['row id'], {
        lv: 0, // level sum asked
        attribute: '', // attributes
        nextId: 0, // next (fatenum)
    }),
    /** ring and footprint suits. */
    fazhenSuit: rows(['suit level'], {
        id: 0, // row id
        level: 0, // suit level
        name: '', // name
        posName: '', // footprints, ring, "#"
        fazhenSuit: '', // levels asked, "#"
        attr: '', // attributes
    }),
    /** strange fire. */
    fire: rows(['row id'], {
        lv: 0, // level
    }),
    /** pet and mount resonance. */
    gongmingsuit: lists([], {
        level: 0, // level
        gongmingSuit: '', // mount#pet: levels asked
        posName: '', // mount#pet: labels
        desc: '', // text
    }),
    /** transformation. */
    huasheng: rows(['row id'], {
        level: 0, // level
        costitem: '', // price alternatives (costs, "|")
    }),
    /** magic-treasure suits. */
    jingjiesuit: rows(['suit level'], {
        rank: 0, // level asked
        equipid: '', // slots by item, "#"
        name: '', // name
        attribute: '', // attributes
    }),
    /** king equipment. */
    kingEquip: rows(['type', 'slot', 'level'], {
        itemid: 0, // icon
        rank: 0, // level shown
        name: '', // name
        model: 0, // look (title)
        attr: '', // attributes
        attrText: '', // text
        cost: '', // price of next (cost)
    }),
    /** king equipment suits. */
    kingEquipSuit: lists(['type', 'group'], {
        name: '', // name
        param: 0, // pieces needed
        rank: 0, // level asked
        subType: '', // slots, "#"
        desc: '', // text
    }),
    /** fate-stone hunts. */
    lieming: rows(['tier 1 to 5'], {
        cost: '', // price
    }),
    /** fate-stone slots. */
    liemingcankong: rows(['slot 1 to 8'], {
        id: 0, // slot
        condition: '', // opens (condition)
    }),
    /** fate-stone synthesis, row 1 only. */
    lieminghecheng: rows(['row id'], {
        id: 0, // recipe id
        itemCareer: '', // item#x|...: materials
        product: '', // possible products
    }),
    /** fate-stone levels. */
    liemingshengji: rows(['row id'], {
        itemid: 0, // stone
        level: 0, // level
        name: '', // name
        needItem: '', // price of next (cost)
        nextId: 0, // next (liemingshengji)
        showAttr: '', // attributes shown
        attr: '', // attributes
        showbuff: '', // effect text
        recovery: '', // recycling return
    }),
    /** fate-stone chances. */
    liemingyulan: rows(['row id'], {
        weight: 0, // chance, 1/100 %
        item: '', // stones, "#"
    }),
    /** inheritances. */
    lineage: lists(['type'], {
        level: 0, // level
        word: '', // name picture
        icon: '', // picture
        condition: '', // all needed, "&"
        costItems: '', // price
        pingtai: '', // platforms, "#"
        pingtaicostItems: '', // price there
        tips: '', // text
        tips2: '', // text there
    }),
    /** inheritance bonuses. */
    lineageUnionDic: rows(['row id'], {
        condition: '', // applies (condition)
        sort: 0, // priority
        goals_id: 0, // way to material (goals)
    }),
    /** spirit-root positions. */
    linggenshenghua: lists(['position'], {
        level: 0, // level
        exp: 0, // experience to leave
        attribute: '', // attributes
        nextId: 0, // set below top
    }),
    /** spirit-root suits. */
    linggensuitDic: rows(['row id from 100001'], {
        level: 0, // suit level
        allLevel: 0, // level sum asked
        attribute: '', // attributes
        nextId: 0, // next (linggensuitDic)
    }),
    /** spirit-root destinies. */
    linggentianming: lists(['continent'], {
        id: 0, // destiny item
        itemid: 0, // second item
        area: 0, // continent
    }),
    /** destiny title texts. */
    linggentianmingGoal: rows(['continent'], {
        tips: '', // text with links
    }),
    /** sect skills. */
    menpaiskill: rows(['group', 'level'], {
        id: 0, // row id
        group: 0, // group
        level: 0, // level
        name: '', // name
        icon1: '', // icon, warrior
        icon2: '', // icon, mage
        icon3: '', // icon, Taoist
        index: 0, // order
        need: '', // price of this level
        att: '', // attributes
        text1: '', // text, warrior
        text2: '', // text, mage
        text3: '', // text, Taoist
    }),
    /** famous general suits. */
    mingjiangSuit: rows(['level'], {
        level: 0, // level
        mingjianglevel: 0, // level sum asked
        suitname: '', // name
        desc: '', // text
        attr: '', // attributes
    }),
    /** magic-treasure levels. */
    qianghualingbao: rows(['slot 221 to 232', 'level'], {
        attr: '', // attributes
        needItem: '', // price of next (cost)
    }),
    /** divine weapon remoulding. */
    shenbinggaizao: rows(['slot', 'level'], {
        pos: 0, // slot
        level: 0, // level
        type: 0, // category 1-4
        name: '', // name
        txt: '', // name picture
        effectid: 0, // effect model
        adjust: '', // x#y#percent: effect place and size
        needItem: '', // price of next (cost)
        probability: 0, // success rate, 1/10000
        nextId: 0, // set below top
        attribute: '', // attributes in tips
        showAttriaute: '', // attributes in totals
    }),
    /** remoulding suits. */
    shenbingtaozhuang: rows(['row id'], {
        suittype: 0, // category
        level: 0, // level asked
        equipid: '', // slots, "#"
        describe: '', // effect text
        nextId: 0, // next (shenbingtaozhuang)
    }),
    /** fashion and shield ranks. */
    shengjie: rows(['row id'], {
        type: 0, // 1 fashion, 2 shield
        level: 0, // rank
        star: 0, // star
        name: '', // name
        desc: '', // text
        nextId: 0, // next (shengjie)
        model: 0, // look
        attribute: '', // attributes
        cost: '', // price of next (cost)
        conditions: '', // opens, first rows (condition)
    }),
    /** holy artifact. */
    shengqi: rows(['row id'], {
        lv: 0, // level
    }),
    /** divine-demon forging; row 1000 x type is level 0. */
    shenmo: rows(['type 1 to 6', 'row id'], {
        type: 0, // type
        level: 0, // level 0-20
        name: '', // name
        upgrade: 0, // success rate, 1/100 %
        help: '', // text
        text: '', // picture of state
        nText: '', // picture of next state
        attribute: '', // attribute#value: bonus, 1/100 %
        nextId: 0, // next row of type
        effect: 0, // effect (effect)
        cost: '', // price
        extCost: '', // price of protection
    }),
    /** divine-demon suits. */
    shenmosuit: rows(['suit id 101 to 110'], {
        name: '', // name
        attribute: '', // attributes
        posName: '', // six type names, "#"
        fazhenSuit: '', // first: level asked, "#"
    }),
    /** divine might. */
    shenweiCfg: lists(['type 1 to 8'], {
        level: 0, // level
        name: '', // caption
        attribute: '', // attributes
        cost: '', // price of next; types 2-8 one entry (cost)
        conditions: '', // type 1 ids tested alone, "&"
    }),
    /** refining suits. */
    shenzhuduanzaoSuitCfgs: rows(['row id'], {
        param: 0, // lowest level asked
        name: '', // name
        describe: '', // text
        equipid: '', // slots, "#"
    }),
    /** ring tempering. */
    tejiecuilian: rows(['ring slot', 'level from 0'], {
        needItem: '', // price of next (cost)
        condition: '', // may raise (condition)
        attr: '', // attributes
        showbuff: '', // effect text
        probability: 0, // success rate, 1/100 %
    }),
    /** heavenly books and swords. */
    tianshushenjian: rows(['kind', 'part', 'level'], {}),
    /** emperor cards. */
    tulu: rows(['land', 'card', 'level'], {
        id: 0, // row id
        land: 0, // land
        order: 0, // card
        level: 0, // level
        nextLevel: 0, // next level, none at top
        pic: '', // card picture
        attr: '', // attributes
        cost: '', // price of this level (cost)
    }),
    /** monster cards. */
    tuluNew: rows(['group', 'card', 'level'], {
        id: 0, // row id
        group: 0, // group
        order: 0, // card
        level: 0, // stars
        nextLevel: 0, // next level, none at top
        groupname: '', // group caption
        name: '', // card name
        land: 0, // picks background
        landName: '', // background caption
        pic: '', // name picture
        model: 0, // card animation (effect)
        attr: '', // attributes
        attrShow: '', // further text
        cost: '', // price of this level (cost)
    }),
    /** emperor card stages. */
    tuluReward: lists(['land'], {
        land: 0, // land
        needLevel: 0, // level sum asked
        reward: '', // attributes
    }),
    /** monster card suits. */
    tuluSuit: rows(['group', 'row key'], {
        level: 0, // stars asked
        num: 0, // cards
        name: '', // name
        attr: '', // attributes
        desc: '', // text
    }),
    /** inlay series by hole. */
    xinfa: lists(['kind', 'hole'], {
        itemid: 0, // stone
        itemName: '', // series name
    }),
    /** gems, soul stones, rune jades. */
    xinfa2: rows(['item id'], {
        itemid: 0, // item
        itemName: '', // group caption
        type: 0, // 0 gem
        subType: 0, // kind
        suittype: 0, // rune suit
        xinfaLevel: 0, // level
        product: 0, // next tier
        material: '', // price of next (cost)
        equipid: '', // slots it fits, "#"
    }),
    /** star souls. */
    xinghun: rows(['row id'], {}),
    /** mystic weapon. */
    xuanbing: rows(['row id'], {
        lv: 0, // level
        part: 0, // rank
        title: mixed, // title
        cost: '', // price (cost)
    }),
    /** mystic gate materials. */
    xuanjiezhimenCailiao: rows(['row id'], {
        itemId: 0, // material
    }),
    /** mystic gate. */
    xuanjiezhimenLevel: rows(['row id'], {
        nextid: 0, // next (xuanjiezhimenLevel)
    }),
    /** jade pendant. */
    yupeiDic: rows(['row id'], {
        level: 0, // level
        attr: '', // attributes
        cost: '', // price of next (cost)
        nextId: 0, // next, -1 at top (yupeiDic)
        pic1: '', // name picture
        effect: 0, // pendant animation (effect)
    }),
    /** formations and footprints. */
    zhenfa: rows(['1 rings or 3 footprints', 'level'], {
        instruction: 0, // progress of the level
        attribute: '', // attributes
        costitem: '', // price of a step (cost)
        condition: '', // may raise (condition)
        texiao: 0, // look (title)
        desc: '', // skill text
    }),
    /** rune jade suits. */
    zhouwensuit: lists(['suit type'], {
        id: 0, // row id
        Level: 0, // level sum asked
        attribute: '', // attributes
    }),
    /** soul infusion. */
    zhulingCfgs: lists(['position'], {
        level: 0, // level
        itemsId: '', // price of next
        probability: 0, // success bonus, 1/100 %
        mapCondition: '', // unlocks position (condition)
        conditionTips: '', // text while locked
        count: 0, // active lines
        show: '', // attributes
        tips: '', // heading text
    }),
    /** mounts. */
    zuoqi: rows(['mount id'], {
        buff: 0, // buff while riding (buff)
    }),
};
