import { rows } from './declare';

/** Guilds. */
export const social = {
    /** guild wheel prizes. */
    baoDiZhuanPan: rows(['row id'], {
        item: '', // prize
    }),
    /** guild activities. */
    guildConfigs: rows(['activity id 1 to 7'], {
        id: 0, // activity id
        typeName: '', // tab label
        condition: '', // listed (condition)
        condition1: '', // may open (condition)
    }),
    /** guild totems. */
    tutengCfg: rows(['type', 'level from 0'], {
        type: 0, // type
        level: 0, // level
        cost: 0, // progress to leave
        quantity: 0, // most units a hand-in
        des: '', // effect text
        condition: '', // may raise (condition)
        nextlevel: 0, // set below top
    }),
    /** guild levels. */
    union: rows(['guild level'], {
        needGodl: 0, // experience for next level, none at top
        buff: '', // members' attributes
        member: 0, // member capacity
        numberTwo: 0, // limit of rank 15
        numberThree: 0, // limit of rank 10
        numberFour: 0, // limit of rank 5
    }),
    /** guild donations. */
    unionJuanXianCfgs: rows(['kind id'], {
        id: 0, // kind id
        itemid: '', // item#unit: material of one donation
        unionexp: 0, // guild experience
        reward: '', // donor's reward
        times: 0, // a day, 0 no limit
        condition2: '', // listed (condition)
    }),
    /** guild escort treasures. */
    unionYaBiao: rows(['row id'], {
        name: '', // name
        condition1: '', // current row (condition)
        condition: '', // may go (condition)
        level: 0, // grade
        des: '', // text
        monsterid: '', // model, first, "#" (monster)
        showreward: '', // rewards
    }),
};
