import { mixed, numbers, rows } from './declare';

/** Stores, prices and recharges. */
export const store = {
    /** treasure chests. */
    baotucost: rows(['book item id', 'chest from 1'], {
        cost: '', // opening price
    }),
    /** free VIP levels. */
    freevip: rows(['row id'], {
        id: 0, // row id
        lv: 0, // level
        title: '', // tab text
        des: '', // description
        des2: '', // text over bar
        freeGift: '', // free gift (cost)
        payGift: '', // paid gift (cost)
        costGift: '', // item#count&...: price alternatives
        costGift2: '', // item#count&...: price before discount
        conditions: '', // may buy (condition)
        showNum: 0, // experience asked
        costShow: '', // item#...: item fed
        cangku: 0, // remote warehouse
        autoUseItem: '', // used automatically, "#"
    }),
    /** gathering rules. */
    jindutime: rows(['monster id'], {
        restrict1: 0, // needs free bag cell
    }),
    /** bought privileges. */
    mengzhuling: rows(['privilege id'], {
        id: 0, // privilege id
        item: 0, // unlock item
        firstReward: '', // reward shown
        desc: '', // text
        pickIngregion: 0, // pick-up range
        bag: 0, // extra bag page
        zidonghuishou: 0, // automatic recycling
    }),
    /** real-money packs. */
    purchase: rows(['activity id', 'pack id'], {
        id: 0, // pack id
        rmb: 0, // price, yuan
        reward: '', // contents
        time: 0, // purchases allowed
        show: '', // listed (condition)
        condition: '', // may buy (condition)
        recharge: 0, // product paid (recharge)
        index: 0, // order or style
        desc: '', // name
        iconName: mixed, // corner picture or bonus text
        special: '', // packs of a bundle, "#" (recharge)
    }),
    /** real-money products. */
    recharge: rows(['product id'], {
        id: 0, // product id
        rmb: 0, // price, yuan
        yuanbao: 0, // ingots credited
        name: '', // name
        desc: '', // description
        type: 0, // 1 listed in recharge windows
        chongzhileixing: 0, // 1 ingots, 3 coins, else packs
        condition: '', // listed (condition)
        preId: 0, // listed after that product (recharge)
        rechargetype: 0, // option group
        rechargelv: 0, // tier
        give: '', // box#...|box#...: first gift by open day
        conditionGive: '', // box#...|box#...: first gift by condition
        members: 0, // 1 or 2: tip mark
        double: 0, // multiplier shown
        sanguobi: '', // coins credited
        items: '', // gift after tier bought (cost)
        rechargePoint: 0, // ingots shown
    }),
    /** sponsorship hand-in. */
    rmbHuiShou: rows(['row id'], {
        id: 0, // row id
        itemid: 0, // item taken
        condition: '', // listed (condition)
        sort: 0, // order
        reward: '', // currency given
    }),
    /** mystery store. */
    shenMiStore: rows(['row id'], {
        id: 0, // row id
        sellId: 0, // store type, 4 not drawn
        itemId: '', // goods
        moneyType: 0, // currency
        price: 0, // price
        originalPrice: 0, // price struck through
        rechargeid: 0, // set: real money (recharge)
        jiaobiao: '', // corner badge
    }),
    /** goods of all stores. */
    store: rows(['row id'], {
        id: 0, // row id
        sellId: 0, // store type
        itemId: '', // goods, item or box
        count: 0, // default quantity
        moneyType: 0, // currency
        price: numbers, // price, or by purchase of day, "#"
        originalPrice: 0, // price struck through
        discount: 0, // reduction per sold-out sibling
        singleLimit: numbers, // kind#max#percent...: player limit; kind 5 has percentages
        allLimit: numbers, // kind#max: server-wide limit
        remind: 0, // ask before buying
        showCondition: '', // listed (condition)
        buyCondition: '', // may buy (condition)
        storeGroup: 0, // offered after that row sold out (store)
        index: 0, // order
        jiaobiao: '', // corner badge
        showText: '', // extra text or name
        remarks: '', // gift-pack name
        autoUse: 0, // used at once
        storeTag: '', // tag#...: 0 hot row, 1-4 tab
        integral: 0, // points granted
    }),
    /** service settings per channel. */
    supervip: rows(['row id'], {
        channel: 0, // channel
        icon1: '', // gift groups, open type 0
        icon2: '', // gift groups, open type 1
        icon3: '', // gift groups, other types
        picture: '', // page picture
        money: 0, // recharge asked, 100 for a yuan, premium currency
        number: mixed, // use not told
        window: mixed, // use not told
        weChatCode: '', // contact QR picture
        QQ: '', // contact
        weChat: '', // contact
        pageTxt: '', // page text
        h5Txt: '', // page text, later wins
        wecha: '', // page text, last wins
        buttonLink: '', // web address
        terminal: 0, // 1 no download prompt
        add: '', // Android QR picture
        ios: '', // iOS QR picture
    }),
    /** sponsorship exchange caps. */
    yuanBaoDuiHuan: rows(['row id'], {
        condition: '', // applies (condition)
        yuanbaomax: 0, // daily cap
    }),
    /** monthly sign-in. */
    yueduqiandao: rows(['day row id'], {
        id: 0, // row id
        day: 0, // day 1-28
        getItem: '', // reward
        pay: '', // make-up price
    }),
    /** exclusive privileges. */
    zhigouCfg: rows(['product id'], {
        id: 0, // product (recharge)
        name: '', // title
        type: 0, // 1 listed
        condition2: '', // listed (condition)
        count: 0, // times
        showitem: '', // items shown
        index: 0, // order or faction
    }),
};
