import { lists, mixed, rows } from './declare';

/** Items, boxes, equipment and what is made of them. */
export const items = {
    /** contents of boxes. */
    box: rows(['box item id'], {
        isShow: 0, // windows show contents
        items: '', // item-count-?-career-sex-from-to-cond-notcond#...;...: groups by ";", alternatives by "#", fields by "-"
    }),
    /** strengthening suits. */
    buweiSuit: rows(['row id'], {
        taozhuanglevel: 0, // level asked
        txt1: '', // title
        txt2: '', // text
        attribute: '', // attributes
    }),
    /** exchange shop. */
    change: rows(['offer id'], {
        activityid: 0, // activity (activitys)
        condition: '', // listed (condition)
        reward: '', // reward
        costid: '', // price
        limit: 0, // times
        redpoint: 0, // 1 no red dot
    }),
    /** recipes; same rows as compound_id. */
    compound: lists(['recipe type', 'group'], {
        id: 0, // recipe id
        type: 0, // first key, page kind
        type2: 0, // equipment slot made
        type4: 0, // 2 takes apart
        page1: 0, // sub-page
        page2: 0, // second key, group
        page3: 0, // place in group
        name: '', // group label
        name2: '', // type tab label
        condition: '', // listed (condition)
        condition3: '', // makeable (condition)
        itemid1: '', // materials (cost)
        product: '', // product
        prompt: 0, // never offered as makeable
        prompt1: 0, // asks first
        prompt2: 0, // made in batches
        baiFenbai: '', // certainty item
        probability: 0, // success rate, 1/10000
        probabilityUp: 0, // rise after failure, 1/10000
        itemSave: 0, // saving notice
    }),
    /** random recipes by type. */
    compound2: rows(['recipe id'], {
        id: 0, // recipe id
        type: 0, // 2002, 6001, 7001, 8001
        condition: '', // listed (condition)
        name: '', // recipe name
        name2: '', // tab label
        itemid1: '', // materials, currency last (cost)
        itemid2: '', // item#count[#x]&...: one alternative needed
        product1: '', // possible results (cost)
        boxreward: '', // pity box
        keytext: '', // pity text
        bless: 0, // progress asked
        timesreward: 0, // progress each
    }),
    /** the rows of compound by id. */
    compound_id: rows(['recipe id'], {
        id: 0, // recipe id
        type4: 0, // 2 takes apart
        itemid1: '', // materials (cost)
        product: '', // product
        baiFenbai: '', // certainty item
    }),
    /** forging chains. */
    equipDuanzao: lists(['slot'], {
        id: 0, // title id (slot 0) or item id
        type2: 0, // 1 look, 2 equipment, 3 divine weapon
        type3: 0, // 1 forged elsewhere
        subType: 0, // equipment slot
        level: 0, // level on chain
        group: 0, // stage
        tarrating: 0, // star in stage
        nextLv: 0, // id of next step
        name: '', // name
        imgstr: '', // name picture
        dec: '', // text
        showCondition: '', // red dot (condition)
        needCost: '', // price shown (cost)
        selectableCost: '', // two alternative prices (costs, "|")
        selectableCost2: '', // single price (cost)
        landId: 0, // continent asked
        deliverid: 0, // way there (deliver)
    }),
    /** two-piece suits. */
    equipsuit: rows(['suit id'], {
        name: '', // name
        equipid: '', // two pieces, "#"
        cover: '', // suits that also count, "#" (equipsuit)
        desc: '', // text
    }),
    /** suits by grade. */
    equipsuit2: lists(['item grade'], {
        name: '', // name
        subType: '', // slots, "#"
        desc2: '', // pieces, "#"
        param: 0, // pieces needed
        desc: '', // text
        attribute: '', // attributes
    }),
    /** magic-weapon recipes. */
    fabaohecheng: lists(['group'], {
        id: 0, // recipe id
        name: '', // group label
        page2: '', // recipe label
        cost: '', // materials, last entry the fee (cost)
        random: '', // item#count|...: possible results
        text: '', // description
    }),
    /** magic-weapon holes. */
    fabaokong: rows(['slot', 'hole 1 to 3'], {
        id: 0, // hole id
        index: 0, // hole
        pos1: 0, // equipment slot
        condition: '', // unlocks (condition)
        cost: '', // unlock price
        incost: '', // inlay price
        outcost: '', // removal price (cost)
    }),
    /** recycling. */
    huishou: rows(['item id'], {
        id: 0, // item
        type: 0, // 1 recycle, 2 trade in
        type1: 0, // group
        typename: '', // group label
        TabType: 0, // window tab 0-3
        condition: '', // listed (condition)
    }),
    /** everything held, spent, worn or shown. */
    item: rows(['item id'], {
        0: 0, // item id
        1: 0, // item kind
        2: '', // display name
        3: '', // plain name
        4: 0, // rank, higher better
        5: '', // type text
        8: 0, // category mark
        9: 0, // glow effect (effect)
        10: 0, // hunt listing rarity
        12: '', // recycle yield (cost)
        14: 0, // bound twin
        15: 0, // ways to get (wayGeter)
        16: 0, // stack size
        17: '', // model or male#female: worn model by sex
        18: '', // effect or male#female: worn or use effect
        19: '', // icon
        21: 0, // use type
        22: mixed, // use parameter, form by use type
        23: 0, // equipment slot
        24: 0, // level asked
        25: 0, // rebirth level asked
        26: '', // link run after use
        27: 0, // has cool-down on keys
        29: 0, // daily use limit
        32: 0, // used one at a time
        33: 0, // auto-use; box shown opened
        35: 0, // list order, lowest first
        39: 0, // power score
        40: '', // attributes
        41: 0, // magic-weapon buff (fabaoattr)
        42: mixed, // description; careers by "|" (gems, pet equipment) or "&"
        43: '', // attribute text shown instead
        44: '', // extra tip text
        47: 0, // drop beam and pick-up class; 454 picked first (effect)
        51: '', // chaos reroll allowed (condition)
        53: '', // kind#...&kind#...: auction kinds
        54: 0, // career, 0 any
        57: 0, // shared cool-down group
        58: 0, // sex, 0 any
        60: '', // smelting cost
        61: '', // careers allowed, "&"
        63: 0, // animated icon (effect)
        65: '', // use or wear condition (condition)
        67: '', // promotion place text
        68: 0, // soul list order, highest first
        69: 0, // equipment class
        70: mixed, // quick-use prompt, "1" or link&text
        72: 0, // tier shown in tips
        73: 0, // name colour style (textstyle)
        74: 0, // tip border effect (effect)
        75: 0, // still icon on slow devices
        76: '', // gift-bag opening cost
        78: '', // small corner mark
        80: '', // font#level#background: level corner
        81: 0, // secondary type
        83: '', // element attribute text
        84: '', // corner text
        85: 0, // tip side effect (effect)
        90: '', // corner picture
    }),
    /** reroll score tiers. */
    lingGenScore: rows(['reroll kind', 'tier id'], {
        id: 0, // tier id
        name: '', // name
        pingfen: 0, // score asked
        param: '', // attributes
    }),
    /** dragon gems. */
    longhunronghe: rows(['row id'], {
        itemId: 0, // gem
        fuhuenType: 0, // 1 war soul, 2 zodiac
        type: 0, // socket 1-6
        level: 0, // level
        costR: '', // fusion price
        costC: '', // split price
    }),
    /** signature slots. */
    qianmingbuwei: lists(['group'], {
        page: 0, // group key
        pagename: '', // group title
        condition: '', // group shown (condition)
        id: 0, // row id
        equiptype: 0, // equipment slot
        name: '', // slot name
    }),
    /** quick synthesis chains. */
    quicksynthesis: rows(['recipe id'], {
        quickGrouping: 0, // chain, 0 none
        page2: 0, // group
        page3: 0, // tier, lower cheaper
        product: '', // product
        quickSynthesis: '', // cost of one (cost)
    }),
    /** divine weapon infusion. */
    shenbingzhuhun: lists(['slot'], {
        id: 0, // row id
        level: 0, // level
        nextId: 0, // id of next row
        name: '', // a|b: second: stage name
        attribute: '', // attributes
        items: '', // price of this level (cost)
    }),
    /** infusion suits. */
    shenbingzhuhunsuit: rows(['row id'], {
        position: '', // slots, "#"
        level: 0, // level asked
        number: 0, // slots asked
        desc: '', // text
        attribute: '', // attributes
    }),
    /** ways that lead elsewhere than to a store (assumed). */
    iconLinker: rows(['link id'], {
        id: 0, // link id
        txt: '', // label
        link: '', // kind#fields: where it leads
        conditions: '', // usable (condition)
        recommend: 0, // marked as the one to take
    }),
    /** ways to get items. */
    wayGeter: rows(['way id'], {
        name: '', // label
        storeId: '', // shop rows, "#" (store)
        condition: '', // parallel to storeId, "#"
        iconLink: '', // further ways, "#" (iconLinker)
    }),
};
