/*
 * Declares group 187, which only receives: 187002 brings the equipment as a list, and 187001
 * reports a change at one index, both built on the same equipment record.
 */
import { byte, list, long, opt, rec, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { fromBean } from '../records/FromBean';

const shiShenEquipBean = rec({
    index: vint,
    lid: long,
    itemId: vint,
    time: vint,
    bind: byte,
    extraType: list(byte),
    extraValue: list(vint),
    fromBean: opt(fromBean),
});
/**
 * Derived from the codec above, so a field added or retyped there changes this type as well.
 */
export type ShiShenEquipBean = Value<typeof shiShenEquipBean>;

/**
 * 187001 is optional as a whole and again in changeEquip, so a handler has two cases of absence:
 * no record, and an equipIndex without equipment.
 */
const killgodGroup = group({
    group: 187,
    in: {
        // god slayer changed
        187001: opt(rec({ equipIndex: vint, changeEquip: opt(shiShenEquipBean) })),
        // god slayer equipment
        187002: list(opt(shiShenEquipBean)),
    },
    out: {},
});
export class KillgodModel extends messageModel(killgodGroup) {}
