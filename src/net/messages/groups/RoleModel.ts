import { bool, byte, list, long, nothing, opt, rec, string, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { itemCountBean } from '../records/ItemCountBean';

// Assumed: the order and types of the fields.
const roleBaseData = rec({
    name: string,
    career: vint,
    sex: vint,
    level: vint,
    reinLevel: vint,
    levelParam: vint,
    totalPower: long,
    roleCreateTime: vint,
    punishmentNum: vint,
    unionId: long,
    unionName: string,
    yuekaInfo: opt(rec({ cardId: vint })),
    ZZyuekaInfo: opt(rec({ cardId: vint })),
    attributeType: list(vint),
    attributeValue: list(long),
});
export type RoleBaseData = Value<typeof roleBaseData>;

// Assumed: the order and types of the fields.
const roleSetting = rec({ id: vint, state: bool, state1: bool, value: vint, value2: vint });
export type RoleSetting = Value<typeof roleSetting>;

// Assumed: the order and types of the fields.
const shortcutKey = rec({ index: vint, type: vint, param: vint });
export type ShortcutKey = Value<typeof shortcutKey>;

const roleGroup = group({
    group: 8,
    in: {
        // attributes (assumed)
        8001: rec({
            attr: opt(rec({ attributeType: list(vint), attributeValue: list(long) })),
            closePiaoZi: vint,
            power: long,
        }),
        // base data (assumed)
        8002: roleBaseData,
        // experience (assumed)
        8003: rec({
            exp: long,
            extraExp: long,
            shenBingExtraAddExp: long,
            shenBingtotalExp: long,
            curExp: long,
            upgrade: long,
            logAction: vint,
            nextAddExpTime: vint,
        }),
        // level (assumed)
        8004: rec({ uid: long, curLevel: vint, levelPower: vint }),
        // rebirth (assumed)
        8007: vint,
        // total power (assumed)
        8011: long,
        // pets (assumed)
        8012: list(opt(rec({ id: vint, type: vint, mater: vint }))),
        // pet added (assumed)
        8013: rec({ petId: vint, type: vint, master: vint }),
        // setting changed (assumed)
        8024: roleSetting,
        // settings (assumed)
        8025: list(opt(roleSetting)),
        // shortcut keys (assumed)
        8033: list(opt(shortcutKey)),
        // experience buff (assumed)
        8034: bool,
        // rebirth pearls (assumed)
        8036: vint,
        // offline reward (assumed)
        8037: rec({
            rewardState: vint,
            offSummaryTime: vint,
            rewardList: list(opt(itemCountBean)),
            recycleCount: vint,
        }),
        // offline reward taken (assumed)
        8039: nothing,
        // sex (assumed)
        8041: vint,
        // kill panel position (fields assumed)
        8045: rec({ x: vint, y: vint }),
        // dragon buff (assumed)
        8047: rec({ shenlong: bool, endTime: vint }),
        // experience popup (fields assumed)
        8050: vint,
        // career change (assumed)
        8054: rec({ leftConvertCount: vint, cdEndTime: vint }),
        // pet pick up end (assumed)
        8055: vint,
        // experience pool (assumed)
        8061: long,
        // leave to role list
        8062: nothing,
        // hit ingots (assumed)
        8063: rec({ daoDaoYuanBao: long, daoDaoAttr: long }),
        // realm (assumed)
        8066: vint,
        // cooldowns (assumed)
        8068: list(opt(rec({ type: vint, key: long, endTime: long }))),
        // trial times (assumed)
        8070: rec({ rangePickEndTime: vint, autoRecyclingEndTime: vint }),
        // recharge counts (assumed)
        8072: list(string),
        // privilege cards (assumed)
        8074: list(string),
        // alert (assumed)
        8075: vint,
        // world level (assumed)
        8077: vint,
    },
    out: {
        // rebirth: costChoice (assumed)
        8009: [vint],
        // change setting: id, state, state1, value, value2 (assumed)
        8023: [vint, byte, byte, vint, vint],
        // set shortcut key: index, type, param; 0 and 0 clear it (value 0 assumed)
        8031: [vint, vint, vint],
        // dragon function
        8046: [],
        // change career: career (assumed)
        8052: [vint],
        // ask career change
        8053: [],
        // ask realm
        8064: [],
        // raise realm
        8065: [],
        // call camp for help
        8067: [],
        // unused
        8069: [],
        // ask recharge counts
        8071: [],
        // ask privilege cards
        8073: [],
        // ask world level
        8076: [],
    },
});
export class RoleModel extends messageModel(roleGroup) {}
