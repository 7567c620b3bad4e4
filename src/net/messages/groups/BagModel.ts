import { bool, list, long, opt, rec, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { bagItem } from '../records/BagItem';
import { beastSkill } from '../records/BeastSkill';
import { chongWuEquipItem } from '../records/ChongWuEquipItem';
import { itemCountBean } from '../records/ItemCountBean';

// Assumed: the order and types of the fields.
const coinEntry = rec({ itemId: vint, count: long });
export type CoinEntry = Value<typeof coinEntry>;

// Assumed: the order and types of the fields.
export const specialItem = rec({ uniqueId: long, configId: vint, count: vint });
export type SpecialItem = Value<typeof specialItem>;

const bagGroup = group({
    group: 10,
    in: {
        // bag (assumed)
        10002: rec({
            emptyFastGridCount: vint,
            maxGridCount: vint,
            addGridCount: vint,
            coinList: list(opt(coinEntry)),
            rockList: list(opt(specialItem)),
            baoShiList: list(opt(specialItem)),
            neiDanList: list(opt(specialItem)),
            shouJueList: list(opt(beastSkill)),
            tuLuBean: list(opt(specialItem)),
            otherbagList: list(opt(rec({ typeID: vint, itemsList: list(opt(chongWuEquipItem)) }))),
            itemList: list(opt(bagItem)),
        }),
        // bag change (assumed)
        10003: rec({
            action: vint,
            coinList: list(opt(coinEntry)),
            rockList: list(opt(specialItem)),
            baoShiList: list(opt(specialItem)),
            shouJueList: list(opt(beastSkill)),
            tuLuBean: list(opt(specialItem)),
            otherbagList: list(opt(rec({ typeID: vint, itemsList: list(opt(chongWuEquipItem)) }))),
            itemList: list(opt(bagItem)),
            removedIdList: list(long),
            emptyFastGridCount: vint,
        }),
        // item used (assumed)
        10005: vint,
        // grid counts (assumed)
        10008: rec({ addGridCount: vint, emptyGridCount: vint, maxGridCount: vint }),
        // item use marks (assumed)
        10012: list(opt(rec({ globalId: vint, useNum: vint }))),
        // box reward (fields assumed)
        10015: rec({ itemId: vint, rewardList: list(opt(itemCountBean)) }),
        // choose use count (assumed)
        10018: vint,
        // warehouse (fields assumed)
        10022: rec({ maxGridCount: vint, itemList: list(opt(bagItem)) }),
        // warehouse change (fields assumed)
        10023: rec({ itemList: list(opt(bagItem)), removedIdList: list(long) }),
        // warehouse grid count (fields assumed)
        10027: vint,
        // trade offer (fields assumed)
        10030: rec({ uid: long, itemList: list(opt(bagItem)) }),
        // item lacking (assumed)
        10031: vint,
        // recycle choices (assumed)
        10037: rec({ equipLevelIds: list(vint) }),
        // exchange count (assumed)
        10040: vint,
        // random box (assumed)
        10041: rec({ beans: list(opt(itemCountBean)), index: vint, cfgId: vint, announceId: vint }),
        // monster kills (fields assumed)
        10042: rec({ monsterId: vint, count: vint }),
        // item destroyed (fields assumed)
        10045: long,
        // gold card (assumed)
        10047: rec({ itemId: vint, expiredTime: vint }),
        // sponsor exchange (assumed)
        10053: rec({ recharge: vint, yuanBao: vint }),
        // sponsor exchanged (assumed)
        10055: rec({ decVal: vint }),
        // pet equipment (assumed)
        10060: rec({ pos: vint, equipItem: opt(chongWuEquipItem) }),
        // use counts (assumed)
        10061: rec({
            totalCount: list(opt(rec({ key: vint, value: vint }))),
            usedCount: list(opt(rec({ key: vint, value: vint }))),
        }),
        // use count (assumed)
        10062: rec({ itemId: vint, totalCount: vint, usedCount: vint }),
        // pet equipments (assumed)
        10063: list(opt(rec({ pos: vint, equipItem: opt(chongWuEquipItem) }))),
        // privilege (assumed)
        10064: rec({ type: vint, isOpen: vint, endTime: vint, params: list(opt(rec({ value: vint }))) }),
    },
    out: {
        // use item: count, itemId, lid, param, 1 opens bag cells, 2 those of the warehouse (value 2 assumed)
        10004: [vint, vint, long, vint],
        // recycle: lids (assumed)
        10007: [list(long)],
        // ask warehouse
        10021: [],
        // into the warehouse, out of the warehouse: lid, count (id assumed)
        10024: [long, vint],
        10025: [long, vint],
        // sort warehouse
        10028: [],
        // offer in trade: lid, itemId, count (assumed)
        10029: [long, vint, vint],
        // set quick use: lid, slot; a bag cell, from 0, takes it back (value assumed)
        10033: [long, vint],
        // one key
        10034: [],
        // choose recycling: itemId, kind, on (assumed)
        10036: [vint, vint, bool],
        // box shown
        10046: [],
        // hand in sponsor items: configId
        10048: [vint],
        // ask sponsor exchange
        10052: [],
        // exchange the first sponsor item: amount
        10054: [vint],
        // hand in all sponsor items: configIds (assumed)
        10056: [list(vint)],
        // exchange the second sponsor item: amount
        10058: [vint],
    },
});
export class BagModel extends messageModel(bagGroup) {}
