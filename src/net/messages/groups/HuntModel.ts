import { list, long, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { jiPinBean } from '../records/JiPinBean';

const huntItemBean = rec({ uniqueId: long, itemId: vint, count: vint, jiPinBean: opt(jiPinBean) });
export type HuntItemBean = Value<typeof huntItemBean>;

const huntRecordBean = rec({ id: long, itemId: vint, name: string });
export type HuntRecordBean = Value<typeof huntRecordBean>;

const specialCountBean = rec({ treasureId: vint, count: vint });
export type SpecialCountBean = Value<typeof specialCountBean>;

export const godEquipHuntExtInfo = rec({
    freeHuntCount: vint,
    blessingValue: vint,
    weekHuntCount: vint,
    drawRecord: list(vint),
});
export type GodEquipHuntExtInfo = Value<typeof godEquipHuntExtInfo>;

const huntGroup = group({
    group: 11,
    in: {
        // equipment hunt result
        11003: rec({
            type: vint,
            item: list(opt(huntItemBean)),
            count: vint,
            huntCount: vint,
            godEquipHuntExtInfo: opt(godEquipHuntExtInfo),
        }),
        // warehouse
        11005: rec({ warehouseType: vint, item: list(opt(huntItemBean)) }),
        // hunt records
        11007: rec({
            type: vint,
            record: list(opt(huntRecordBean)),
            records: list(opt(huntRecordBean)),
            huntCount: vint,
            equipHuntExtInfo: opt(rec({ weekHuntCount: vint, drawRecord: list(vint) })),
            godEquipHuntExtInfo: opt(godEquipHuntExtInfo),
        }),
        // box list
        11010: list(vint),
        // activity hunt result
        11012: rec({ activityId: vint, item: list(opt(huntItemBean)), count: vint, huntCount: vint }),
        // activity hunt count
        11014: rec({ activityId: vint, huntCount: vint }),
        // equipment draws
        11016: list(vint),
        // map hunt draw
        11025: rec({
            activityId: vint,
            item: list(opt(huntItemBean)),
            count: vint,
            todayCount: vint,
            summaryCount: vint,
            specialList: list(opt(specialCountBean)),
        }),
        // map hunt counts
        11026: rec({
            activityId: vint,
            todayCount: vint,
            summaryCount: vint,
            specialList: list(opt(specialCountBean)),
        }),
        // map hunt records
        11027: rec({
            activityId: vint,
            records: list(opt(huntRecordBean)),
            recordByPrivate: list(opt(huntRecordBean)),
        }),
        // digging state
        11031: rec({ specialList: list(opt(specialCountBean)), summaryCount: vint, roleId: long }),
        // personal counts
        11032: rec({ activityId: vint, specialPersonList: list(opt(rec({ treasure: string, count: vint }))) }),
        // item pools
        11034: rec({
            activityId: vint,
            activityItemPoolBean: list(opt(rec({ treasureId: vint, itemId: vint, count: vint }))),
        }),
    },
    out: {
        // ask warehouse: warehouseType (assumed)
        11004: [vint],
        // take from warehouse: warehouseType, itemId, always 0, always 0, always 1 (assumed)
        11006: [vint, long, vint, vint, vint],
        // use warehouse: warehouseType (assumed)
        11008: [vint],
        // reward window left: value (assumed)
        11009: [vint],
        // hunt: activityId, count (assumed)
        11011: [vint, vint],
        // ask map hunt: activityId (assumed)
        11013: [vint],
        // open map hunt: activityId (assumed)
        11018: [vint],
        // recycle warehouse: warehouseType, itemIds (assumed)
        11029: [vint, list(long)],
        // ask map treasures: activityId, mapId
        11030: [vint, vint],
        // ask hunt: activityId
        11033: [vint],
        // ask digging: activityId
        11035: [vint],
    },
});
export class HuntModel extends messageModel(huntGroup) {}
