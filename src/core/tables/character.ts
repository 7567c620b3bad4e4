import { rows } from './declare';

/** Attributes, skills, titles and looks. */
export const character = {
    /** attribute names and display. */
    attribute_score: rows(['attribute id'], {
        description: '', // name
        type: 0, // 1 short number, 2 in 1/100 %, 3 plain
        show: 0, // rise is floated
        display: 0, // in list 1
        display2: 0, // in list 2
        display3: 0, // in list 3
        group: 0, // 1 second tip block
        sorting: 0, // tip order
        tips: '', // hover text
    }),
    /** fashion suits and their bonus steps. */
    fashionSuitAttrCfg: rows(['row id'], {
        titleid: '', // looks of suit, "#" (title)
        titleid2: '', // fashion#weapon: preview
        conditions: '', // listed (condition)
        index: 0, // order
        suitName: '', // name
        link: '', // where to get
        fashiondistinction: 0, // 1 bonus button, 2 larger
        suitId: 0, // suit
        suitCount: 0, // looks asked
        attribute: '', // bonus
    }),
    /** official ranks. */
    guanzhi: rows(['level'], {
        level: 0, // rank
        name: '', // name
        title: '', // emblem picture part
        attr: '', // attributes
        attr2: '', // further attributes
        text: '', // description
        nextId: 0, // set below top
        condition: '', // to reach rank (condition)
        cost: '', // price of this rank (cost)
    }),
    /** realms. */
    jingjie: rows(['row id'], {
        maxLevel: 0, // great realm
        level: 0, // level in it
        miniLevel: 0, // star
        levelinfo: '', // name
        icon: '', // picture over head
        attr: '', // attributes
        effect: 0, // page effect (effect)
        costtiem: '', // price of this row (cost)
        condition: '', // to reach row (condition)
        nextId: 0, // next (jingjie)
    }),
    /** artifact privileges. */
    killVip: rows(['level'], {
        level: 0, // level, 0 not listed
        name: '', // name
        showCondition: '', // listed (condition)
        store: '', // activation item
        storeid: 0, // shop row (store)
        dayReward: '', // daily reward
        bosstimes: 0, // extra boss attempts
        Melting: 0, // automatic smelting
        zhuling: 0, // infusion bonus, 1/100 %
        verticalDrawing: 0, // artifact effect (effect)
        pointx: 0, // effect offset x, px
        pointy: 0, // effect offset y, px
        size: 0, // effect size, 20 when unset
        nameIcon: '', // name picture
        explain: '', // description
    }),
    /** pet slot levels; first rows 10001 to 60001. */
    petEquipStreng: rows(['slot 190 to 195', 'row id'], {
        name: '', // name
        pos: 0, // slot
        attribute: '', // attributes
        cost: '', // price of next (cost)
        nextId: 0, // next row of slot
    }),
    /** glory crystal suits. */
    rongyaosuitCfg: rows(['row id'], {
        type: 0, // 2 glory crystals
        allLevel: 0, // level sum asked
        attribute: '', // attributes
        nextId: 0, // next (rongyaosuitCfg)
    }),
    /** skills. */
    skill: rows(['skill id'], {
        id: 0, // skill id
        index: 0, // order
        name: '', // name
        icon: '', // icon; 10101 one per career by "#"
        passive: 0, // passive skill
        action: 0, // 0 attack, 1 second attack pose
        hurtDelay: 0, // first hurt after release, ms
        notargeteff: 0, // target effects stay on point
        commonCd: 0, // starts common cool-down
    }),
    /** every appearance: titles, clothes, weapons, mounts, pets, auras. */
    title: rows(['title id'], {
        id: 0, // title id
        name: '', // name
        type: 0, // appearance category
        fashiondistinction: 0, // sub-category
        index: 0, // order
        model: '', // model, male#female or image key: model by sex, or image
        effectmodel: '', // effect or male#female: weapon effect by sex
        specially: 0, // title effect (effect)
        effLevelID: 0, // skill effect list (skillEffects)
        roles: 0, // head shown
        showWeapon: 0, // weapon shown
        showDun: 0, // shield shown
        pingbimode: 0, // mount model hidden
        zoom: 0, // preview scale
        position: '', // x#y: preview offset, px
        quality: 0, // card quality 1-5
        backitem: '', // item given back
        needItem: '', // item#count: item that grants or raises
        upgrade: 0, // highest level
        isShow: 0, // in wardrobe
        nbvalue: 0, // best one counts
        shield: 0, // attributes hidden
        describe: '', // attributes, preferred
        attribute: '', // attributes
        displaydiagram: '', // still picture in list
        showText: '', // where it comes from
    }),
};
