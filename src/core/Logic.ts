/*
 * Gathers condition, cost, opening, equipment, naming and text helpers from separate modules into
 * one object, so callers reach them through a single import. The spreads copy each module's
 * exports once, while this module loads; an export reassigned later would not show up here. Where
 * two sources share a key, the entry further down replaces the earlier one without an error, so
 * the order of the spreads matters. Apart from two small lookups written in place, the object
 * holds one plain flag, isshowAlert, which lives in memory and starts as true after each load.
 */
import { isRemotePath } from '#platform/content';
import { checkACondition, checkCondition } from './conditions/checkCondition';
import { checkOpenCondition } from './conditions/checkOpenCondition';
import { getOperLv } from './conditions/getOperLv';
import { zhanZhenSuitRankIsTure } from './conditions/kinds';
import { splitCondition } from './conditions/split';
import { getConditionListShow, getConditionRow, getConditionShow, getDiscontentCondition } from './conditions/texts';
import * as costs from './costs/costs';
import { toPay } from './costs/toPay';
import { deliverToFindNpc } from './gating/deliver';
import { checkLinkOpen, checkLinkOpen2 } from './gating/links';
import * as openLevel from './gating/openLevel';
import { getBiqiRewardByRank, getCurSevenDailyAId } from './logic/activities';
import { getCareerName } from './logic/careers';
import { conditionShenEquip, disEquipCopy, getEquipCopy } from './logic/equipCopies';
import * as looks from './logic/looks';
import * as names from './logic/names';
import {
    check_item_can_be_use,
    checkNbvalue,
    checkSubType,
    getAllPower,
    isItemShowArrow,
    itemConditon,
} from './logic/power';
import { changeSubType, checkSubType2, slotGroups } from './logic/slots';
import { a, b, getLongZhuangDic, init, lookups } from './logic/table';
import * as views from './logic/views';
import { getWayVos, sortWayVo, sortWayVo2 } from './logic/ways';
import * as world from './logic/world';
import { isMiniGame } from './settings';
import { getCol } from './text/getCol';
import { getNumberToRomon, SectionToChinese } from './text/numbers';
import { wxReplaceDangerStr } from './text/wxReplaceDangerStr';

/** The colour of every ten levels of stars. */
const STAR_COLOURS = [0xffffff, 0x28ef01, 0x02afe8, 0xdb0bf3, 0xe27d07, 0xe70909];

/** The rules that everything else asks: conditions, costs, what is open, what is worn, and small helpers. */
export const Logic = {
    checkCondition,
    checkACondition,
    checkOpenCondition,
    splitCondition,
    getConditionRow,
    getConditionShow,
    getConditionListShow,
    getDiscontentCondition,
    zhanZhenSuitRankIsTure,

    ...openLevel,
    checkLinkOpen,
    checkLinkOpen2,
    deliverToFindNpc,

    ...costs,
    toPay,

    ...slotGroups,
    changeSubType,
    checkSubType,
    checkSubType2,
    conditionShenEquip,
    getEquipCopy,
    disEquipCopy,
    itemConditon,
    isItemShowArrow,
    check_item_can_be_use,
    getAllPower,
    checkNbvalue,
    ...looks,

    ...world,
    ...views,
    getWayVos,
    sortWayVo,
    sortWayVo2,
    getBiqiRewardByRank,
    getCurSevenDailyAId,

    ...names,
    getCareerName,
    getOperLv,
    getCol,
    getNumberToRomon,
    SectionToChinese,
    wxReplaceDangerStr,
    isMiniGame,
    isRemotePath,
    isInteger: Number.isInteger as (value: number) => boolean,

    lookups,
    init,
    getLongZhuangDic,
    a,
    b,
    /** Ask before a chaotic reroll; the player may switch that off until the next start. */
    isshowAlert: true,

    /** The value that stands beside a type in two parallel lists; 0 without one. */
    getExtraValue(type: number, types: readonly number[] | null, values: readonly number[] | null): number {
        // A missing list or an unlisted type leads to index -1, which reads as undefined and
        // becomes 0. With types [3, 5] and values [10, 20], type 5 gives 20. A repeated type takes
        // its first position, and a stored 0 looks the same as no entry.
        return values?.[types?.indexOf(type) ?? -1] ?? 0;
    },

    // Subtracting 1 keeps each tenth level in the lower band: level 10 gives index 0, level 11
    // gives index 1. Levels below 1 use the first colour, and those from 51 up stay on the last.
    getQStarLevelColor(level: number): number {
        return STAR_COLOURS[Math.min(STAR_COLOURS.length - 1, Math.floor(Math.max(0, level - 1) / 10))] ?? 0xffffff;
    },
};
