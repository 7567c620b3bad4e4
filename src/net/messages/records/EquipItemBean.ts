/*
 * Lays out one piece of equipment, with optional nested parts and lists whose entries may be
 * absent. The fields stand apart from the codec, so another record can be built from them.
 */
import { byte, list, long, opt, rec, type Value, vint } from '../codecs';
import { fromBean } from './FromBean';
import { jiPinBean } from './JiPinBean';

/**
 * wornEquip spreads these fields and puts bestAttBean after them, so a change here alters both
 * layouts. The keys, extraVlaue among them, are part of the layout text, so a new spelling gives
 * another layoutKey.
 */
export const equipItemFields = {
    index: vint,
    lid: long,
    itemId: vint,
    time: vint,
    bind: byte,
    improveLevel: vint,
    extraType: list(vint),
    extraVlaue: list(vint),
    soulUp: vint,
    jiPinBean: opt(jiPinBean),
    fromBean: opt(fromBean),
    itemStarBean: opt(rec({ lid: long, level: vint, lockStar: vint })),
    healStoneBean: opt(rec({ current: vint, max: vint })),
    jingLianLevel: vint,
    refineSoulLevel: vint,
    qiLinBiExp: vint,
    ziZhiBean: opt(rec({ ziZhiCfgId: vint, aptitudeValue: vint })),
    gemId: vint,
    tiTanGemId: vint,
    magicWeaponAttributeRate: vint,
    magicWeaponBuffId: vint,
    identifyBean: list(opt(rec({ index: vint, attributeType: vint, attributeValue: long }))),
    fengyin: vint,
    longHunMix: list(opt(rec({ key: vint, value: vint }))),
    refinementLevel: vint,
    refinementRate: vint,
    hunDunGemId: vint,
    chaoticPowerLevel: vint,
    birthChartLevel: vint,
    data: list(opt(rec({ key: vint, value: vint }))),
};
export const equipItemBean = rec(equipItemFields);
export type EquipItemBean = Value<typeof equipItemBean>;
