/*
 * Lays out one item as a record of plain numbers and nested parts, some shared with other records
 * and some written inline. Parts under opt can be absent, and so can entries of the lists that use
 * it. extraType and extraValue are two lists of their own, so nothing in the layout makes their
 * lengths equal.
 */
import { list, long, opt, rec, type Value, vint } from '../codecs';
import { fromBean } from './FromBean';
import { jiPinBean } from './JiPinBean';
import { keyValueBean } from './KeyValueBean';

// Assumed: the order and types of the fields.
export const bagItem = rec({
    lid: long,
    itemId: vint,
    count: vint,
    bind: vint,
    time: vint,
    business: vint,
    extraType: list(vint),
    extraValue: list(vint),
    itemStarBean: opt(rec({ lid: long, level: vint, lockStar: vint })),
    healStoneBean: opt(rec({ current: vint, max: vint })),
    jingLianLevel: vint,
    refineSoulLevel: vint,
    jiPinBean: opt(jiPinBean),
    ziZhiBean: opt(rec({ ziZhiCfgId: vint, aptitudeValue: vint })),
    longHunMix: list(opt(keyValueBean)),
    chaoticPowerLevel: vint,
    birthChartLevel: vint,
    gridIndex: vint,
    fengyin: vint,
    fromBean: opt(fromBean),
    identifyBean: list(opt(rec({ index: vint, attributeType: vint, attributeValue: long }))),
    gemId: vint,
    tiTanGemId: vint,
    hunDunGemId: vint,
    magicWeaponAttributeRate: vint,
    magicWeaponBuffId: vint,
});
/**
 * Derived from the codec, so a field added above appears here too.
 */
export type BagItem = Value<typeof bagItem>;
