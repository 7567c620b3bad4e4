/*
 * Declares the incoming messages of group 47, built around one equipment record that the full list
 * and the change message share; `out` is empty, so the group defines no requests.
 */
import { byte, list, long, opt, rec, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { fromBean } from '../records/FromBean';
import { lingGenLineBean } from '../records/LingGenLineBean';

/**
 * Used by both 47008 and 47009, so a field added, moved or retyped here changes the two layouts
 * together.
 */
const shenXiaoEquipBean = rec({
    index: vint,
    lid: long,
    itemId: vint,
    time: vint,
    bind: byte,
    extraType: list(vint),
    extraValue: list(vint),
    fromBean: opt(fromBean),
    oldLingGenXiLianBean: list(opt(lingGenLineBean)),
    newLingGenXiLianBean: list(opt(lingGenLineBean)),
});
export type ShenXiaoEquipBean = Value<typeof shenXiaoEquipBean>;

const shenzhuGroup = group({
    group: 47,
    in: {
        // zodiac equipment
        47008: list(opt(rec({ equips: list(opt(shenXiaoEquipBean)) }))),
        // zodiac equipment changed
        47009: list(opt(rec({ equipIndex: vint, changeEquip: opt(shenXiaoEquipBean) }))),
    },
    out: {},
});
export class ShenzhuModel extends messageModel(shenzhuGroup) {}
