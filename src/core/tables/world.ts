import { lists, mixed, numbers, rows } from './declare';

/** An effect of a skill or buff, and where it plays. */
const effectColumns = {
    effect: 0, // effect (effect)
    type: 0, // 0 caster, 1 target, 2 bullet
    pos: 0, // 1 above entities
    sound: 0, // sound number
    delaytime: 0, // delay, ms
    scale: 0, // scale, %
    x: 0, // offset x, px
    y: 0, // offset y, px
    rotation: 0, // rotation
    param: 0, // 1 not at target
};

/** Maps, monsters, townsfolk, effects and fights. */
export const world = {
    /** buffs on entities and their icons. */
    buff: rows(['buff id'], {
        name: '', // buff name
        buffName: '', // tip heading
        txt: '', // tip text
        txt1: '', // further tip text
        icon: '', // icon picture
        isshow: 0, // shown as icon, announced
        cdShow: 0, // only a cool-down icon
        disappear: 0, // no visible effects
        buffeffect: 0, // effect kind (bufferEffects)
        bufferType: 0, // buff type tested by auto-fight
        bufferEffectType: 0, // 40 changes speed
        extraParam: 0, // speed change, 1/10000
        parameter: '', // transformation model
        piaozi: 0, // floating text kind (damage)
    }),
    /** effects of buffs. */
    bufferEffects: lists(['buff effect kind'], effectColumns),
    /** floating number kinds. */
    damage: rows(['number kind'], {
        side: 0, // kind used on the own side
    }),
    /** teleports. */
    deliver: rows(['teleport id'], {
        id: 0, // teleport id
        toMapId: 0, // target map (map)
        toNpcId: 0, // NPC walked to (npc)
        x: 0, // target column, cell
        y: 0, // target row, cell
        duplicate: 0, // target is an instance
        cost: '', // price alternatives (costs, "|")
        condition: '', // may go (condition)
        showCondition: '', // listed (condition)
        showName: '', // button label
        showText: '', // line of text; welfare bosses text&text
        tuijian: 0, // recommended floor
    }),
    /** honour titles and auras. */
    douqi: rows(['row id'], {
        name: '', // name
        color: mixed, // name colour
        attr: '', // attributes
        nextId: 0, // next (douqi)
        landid: 0, // continent reached
        condition: '', // to reach row (condition)
        costitem: '', // price of next (cost)
        specialres: '', // front#back: effect names or ids
        deliverid: 0, // way to continent (deliver)
    }),
    /** instances. */
    duplicate: rows(['instance id'], {
        id: 0, // instance id
        mapId: 0, // map (map)
        duplicateType: 0, // tracker kind
        groupId: 0, // count group
        showName: '', // entry label
        tips: '', // name or rich text
        condition: '', // entry condition (condition)
        showRewards: '', // reward box
        totalTime: 0, // duration, s
        mWaveid: '', // waves, "&" (monsterWave)
        buyTimes: numbers, // max#price: bought entries
        limitTimes: numbers, // x#count: challenges, row 51001
    }),
    /** ground events. */
    event: rows(['event id'], {
        id: 0, // event id
        effectid: 0, // effect (effect)
        image: '', // picture
        position: '', // dx#dy: picture offset, px
    }),
    /** occupation strongholds. */
    kuafuduoqiNpc: rows(['row id'], {
        id: 0, // NPC (npc)
        pointx: 0, // column, cell
        pointy: 0, // row, cell
        big: 0, // radius, cell
        add: 0, // points yielded
    }),
    /** maps. */
    map: rows(['map id'], {
        id: 0, // map id
        name: '', // map name
        cls: 0, // map class, picks controller
        fmap: '', // cell file name
        width: 0, // map width, px
        height: 0, // map height, px
        img: '', // whole-map picture
        automatic: 0, // automatic mode, unset is 3
        minimize: 0, // folds button group on leaving
        safe: 0, // whole map safe
        safeShow: 0, // 1 hides the safe-zone effects
        deathDrop: '', // a#b: drop on death, 0#0 none
        homeXY: '', // x#y: item 407 allowed, target
        random: 0, // item 404 allowed
        convene: 0, // items 8277 and 8276 allowed
        dalu: 0, // item 412 allowed
        banFlyingShoes: 0, // no flying shoes
        team: 0, // teamed up on entry, open days 1 and 2
        duplicate: 0, // 1 marks instance map
        killname: '', // shown in place of the killer
        canBuyRelive: 0, // 2 no revival dialog
        hereReliveCost: numbers, // base#step#cap: revival price in item 2
        disableSkill: '', // skills barred, "#" (skill)
        shiquxianzhi: 0, // no wider pick-up
        serverType: 0, // 2 cross-server
        cancross: 0, // 2 or 3: monsters passable
        noHongMing: 0, // no red names
        information: 0, // attribute panel closed
        alert: 0, // low-health alert allowed
        condition: '', // entry condition (condition)
        showText: '', // entry condition as text
        deliver: 0, // teleport to this map (deliver)
        landid: 0, // continent number
        mapquit: 0, // exit button shown
    }),
    /** NPCs on maps. */
    mapnpc: rows(['map NPC id'], {
        npcid: 0, // NPC (npc)
        mapid: 0, // map (map)
        x: 0, // column, cell
        y: 0, // row, cell
    }),
    /** statues on maps. */
    mapnpc2: rows(['NPC id'], {
        npcid: 0, // NPC (npc)
        mapid: 0, // map (map)
        x: 0, // column, cell
        y: 0, // row, cell
    }),
    /** multi-player maps. */
    mapPlay: rows(['map id'], {
        id: 0, // map id
        mapType: 0, // kind of entry
        condition: '', // entry condition (condition)
        sort: 0, // order
        monsterId: 0, // field boss (monster) (assumed)
        showRewards: '', // field boss rewards (assumed)
    }),
    /** models that exist in the reduced set (existence only). */
    mini_modelInfo: rows(['model id'], {}),
    /** points on the map panel. */
    minimap: lists(['map id'], {
        type: 0, // 1 boss, 2 teleport, 3 NPC, 4 chest
        x: 0, // column, cell
        y: 0, // row, cell
        name: '', // label
        miniicon: 0, // icon; asked for in 5v5
        condition: '', // shown (condition)
        mapid: 0, // map (map)
    }),
    /** drawing flags of clothes models. */
    modelInfo: lists(['model id'], {
        showhair: 0, // 1 hides hair
        displaybaremold: 0, // 1 hides bare body
    }),
    /** monsters, bosses, carts, pets. */
    monster: rows(['monster id'], {
        id: 0, // monster id
        name: '', // name
        name2: '', // second name line
        type: 0, // behaviour class
        model: 0, // model id
        level: 0, // sort level
        showLevel: 0, // level shown
        color: 0, // name colour, decimal, rgb
        head: '', // head picture
        show: 0, // display scale, %
        minshow: 0, // scale with small models, %
        fixHurt: 0, // 2 no blood bar
        truedir: 0, // always all directions
        shadow: '', // set: ground shadow
        effect: 0, // death effect (effect)
        jiaoshangtexiao: 0, // effect at feet (effect)
        overheadeffects: 0, // effect over head (effect)
        hpshow: 0, // minion shows bar
        bloodY: 0, // minion bar height, px
        circle: 0, // minion circle shown
        circleScale: 0, // circle scale
        gather: 0, // corpse to search
        group: '', // group#max: drop group, drops owned
        reliveDelay: '', // ms or ms#day|ms#day: respawn delay by open day, ms
        fightRec: '', // n#seconds: hit points recover after
        bossDrop: mixed, // set: drop preview button
        buff: '', // own buffs, "#" (buff)
    }),
    /** speech of minions. */
    monstersay: rows(['monster id'], {
        content: '', // lines, "#"
        rate: 0, // how often
    }),
    /** as skillEffects, for monsters. */
    monsterSkillEffects: lists(['monster model'], effectColumns),
    /** waves of instances. */
    monsterWave: rows(['instance or wave id'], {
        count: 0, // monsters
        mid: 0, // monster (monster)
    }),
    /** non-player characters. */
    npc: rows(['NPC id'], {
        id: 0, // NPC id
        name: '', // name over head
        title: '', // dialog title
        model: 0, // model id
        canselect: 0, // set: not selectable
        dialog: 0, // kind of dialog or ui type of its window, 4 when not set (assumed)
        depiction: '', // dialog texts
        deliver: mixed, // teleports or entries, form by dialog kind
        wayGet: '', // way#item&way#item: item ways
        button: mixed, // button labels, form by dialog kind
        param: mixed, // single button's action
        duplicateId: '', // instances offered, "#" (duplicate)
        function: '', // word or word#n: role, e.g. qizhi, gouhuo
        little: '', // short tip, n breaks line
    }),
    /** patrol places; 100001 product, 300001 timing. */
    patrolMap: rows(['patrol id'], {
        name: '', // name
        page: 0, // continent
        conditions: '', // allowed (condition)
        param: mixed, // teleport id; product id; or "a#b#start s#empty s"
    }),
    /** pick-up settings. */
    pickup: rows(['kind', 'setting id'], {
        id: 0, // setting id
        type: 0, // kind
        typeName: '', // kind name
        name: '', // name
        condtion: '', // kind listed (condition)
        noCondtion: '', // switched off after (condition)
    }),
    /** effects of a cast. */
    skillEffects: lists(['effect list key'], effectColumns),
    /** skill levels. */
    skills_condition: rows(['skill id', 'level'], {
        effLevelID: 0, // effect list (skillEffects)
        mpCost: 0, // mana cost
        buffers: 0, // buff listed (buff)
    }),
    /** standing effects on maps. */
    stageeffect: rows(['row id'], {
        stageid: 0, // map (map)
        eid: 0, // effect (effect)
        x: 0, // column, cell
        y: 0, // row, cell
        scale: 0, // scale, %
        offsetX: 0, // offset x, px
        offsetY: 0, // offset y, px
        rotation: 0, // rotation
    }),
    /** server event to shown event. */
    sysevents: rows(['event id'], {
        eventids: 0, // shown event (event)
    }),
    /** prestige. */
    weiWangRank: rows(['level'], {
        name: '', // title, court
        name2: '', // title, jianghu
        hud: '', // pictures, court and jianghu, "|"
        attribute: '', // attributes
        cost: '', // price of this level (cost)
        reward: '', // daily reward (cost)
    }),
};
