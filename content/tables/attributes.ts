import { table } from './table';

/** How an attribute's value is written. */
const SHORT = 1;
const PERCENT = 2;

const attribute = (description: string, sorting: number, type = SHORT, tips = '') => ({
    description,
    type,
    sorting,
    tips,
    show: 1,
    display: 1,
    display2: 1,
    display3: 1,
});

/** A least value belongs to its greatest one, which the client shows with it. */
export const attributes = table('attribute_score', {
    1: attribute('生　　命', 1, SHORT, '生命降到零即会重伤'),
    2: attribute('法　　力', 2, SHORT, '施展技能需要消耗法力'),
    4: attribute('攻击下限', 10, SHORT, '战士造成的伤害'),
    5: attribute('攻击上限', 11),
    6: attribute('防御下限', 20, SHORT, '减少受到的物理伤害'),
    7: attribute('防御上限', 21),
    10: attribute('暴伤增加', 31, PERCENT, '暴击时额外造成的伤害'),
    11: attribute('攻击速度', 30, SHORT, '提升出手的频率'),
    20: attribute('魔防下限', 22, SHORT, '减少受到的法术伤害'),
    21: attribute('魔防上限', 23),
    92: attribute('魔法下限', 12, SHORT, '法师造成的伤害'),
    93: attribute('魔法上限', 13),
    94: attribute('道术下限', 14, SHORT, '道士造成的伤害'),
    95: attribute('道术上限', 15),
});
