import { lists, rows } from './declare';

/** Tasks and their goals. */
export const tasks = {
    /** escort carts. */
    biaoche: rows(['cart id'], {
        id: 0, // cart id
        name: '', // name
        group: 0, // carts offered together
        type: 0, // 1 local, 2 cross-server, else both
        biaolv: 0, // grade, 1 base
        level: 0, // level asked
        reinlv: 0, // rebirth level asked
        cost: '', // price of the cart
        reward: '', // reward
        reward2: '', // second reward
        rewardrate: '', // price of multiplied claim
        failreward: '', // reward after failure
        tips: 0, // picture item
    }),
    /** activity point boxes. */
    dailyReward: rows(['box id'], {
        id: 0, // box id
        needPoints: 0, // points asked
        type: 0, // 1 counts for red dots
        conditions: '', // counts for red dots (condition)
        reward: '', // reward
    }),
    /** daily activity tasks. */
    dailytask: rows(['task id'], {
        id: 0, // task id
        openConditions: '', // listed (condition)
        showAim: '', // task text
        point: 0, // points each
        count: 0, // times
        cost: '', // price to finish at once
        link: '', // go actions, "|"
        linkCondition: '', // parallel to link, "|"
    }),
    /** task and activity goals. */
    goals: rows(['goal id'], {
        id: 0, // goal id
        type: 0, // 335 kill param, 546 guide
        count: 0, // target count
        param: '', // monster#monster: monsters meant
        mapNpcId: 0, // goal's NPC (mapnpc)
        mapId: '', // maps of goal points, "#" (map)
        x: '', // parallel to mapId, "#", cell
        y: '', // parallel to mapId, "#", cell
        link: '', // go actions, "|"
        linkCondition: '', // parallel to link, "|"
        goInfo: '', // goal text; also text|link
        speicalinfo: '', // caption|text: caption, text with placeholders
        speicalpiaozi: '', // kill notice with placeholders
    }),
    /** training rooms. */
    liangongfang: rows(['room id'], {
        pointXp: '', // level#x#exp|...: experience by level
    }),
    /** seven-day goals. */
    sevendayGoalCfg: lists(['day; 8: rewards for days'], {
        id: 0, // row id
        group: 0, // group
        taskId: 0, // task (task)
        type: 0, // day in group 8
        condition: '', // listed (condition)
        hyperlink: '', // go actions, "|"
        linkCondition: '', // parallel to hyperlink, "|"
    }),
    /** become-stronger list. */
    stronger: rows(['row id'], {
        type: 0, // recommendation type
        condition: '', // listed (condition)
        name: '', // title
        desc: '', // text
        star: 0, // stars
        link: '', // kind|n|n: go action
    }),
    /** all tasks. */
    task: rows(['task id'], {
        id: 0, // task id
        type: 0, // task type
        name: '', // name
        groupname: '', // chapter name
        taskgroupid: 0, // chapter order
        tab: 0, // shows that task's text (task)
        describe: '', // description
        tip3: '', // sect task text
        tips4: '', // finished announcement
        fnpc: 0, // giver (mapnpc)
        tnpc: 0, // hand-in NPC (mapnpc)
        goals: '', // goals, "&" (goals)
        rewards: '', // rewards
        mutireward: '', // item#count#times: multiple claim
        item: '', // item handed in (cost)
        quality: 0, // stars
        condition: '', // condition (condition)
        transfer: 0, // NPC trips by server
        nofly: 0, // travel step not forced
        showFinished: 0, // kept when done
        showboss: 0, // own boss window
        qudao: '', // channel only
        qudaotaskid: '', // task template
        replacetask: 0, // row it replaces (task)
    }),
    /** daily task rules. */
    taskparameter: rows(['task type 3 or 6'], {
        parameter: '', // x&item#count: second part: paid refresh
        num: 0, // tasks a day
        complete: '', // price to finish at once (cost)
    }),
    /** weekly tasks. */
    zhouchang: rows(['task id'], {
        id: 0, // task id
        position: 0, // board place
        type: 0, // 1
        goals: 0, // goal (goals)
        rewards: '', // reward (cost)
        link: '', // go actions, "|"
        linkCondition: '', // parallel to link, "|"
    }),
    /** weekly line rewards. */
    zhouchangreward: rows(['row id'], {
        id: 0, // row id
        position: 0, // mark key, 29 large box
        type: 0, // not 1
        goals: '', // board places of line, "#"
        condition: '', // listed (condition)
        description: '', // text
        rewards: '', // reward (cost)
        link: '', // go actions, "|"
        linkCondition: '', // parallel to link, "|"
    }),
    /** guide manual entries. */
    zn: rows(['entry id'], {
        id: 0, // entry id
        type: 0, // 1 text, 2 items, 3 models, 4 both
        typeName: '', // tab label
        conditions: '', // listed (condition)
        prompt: 0, // red dot until opened
        button: 0, // tab images
        text: '', // text, itemId:N places a cell
        range: 0, // line gap, px
        show: '', // effects, "&" (effect)
        compounditemid: '', // item rows (costs, "|")
    }),
};
