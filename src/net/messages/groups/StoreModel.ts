import { list, opt, rec, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';

const storeBuyRecord = rec({
    storeId: vint,
    dayBuyNum: vint,
    weekBuyNum: vint,
    lifeBuyNum: vint,
    serverDayBuyNum: vint,
    serverLifeBuyNum: vint,
    buyState: vint,
    isDiscount: vint,
    serverMonthNum: vint,
});
export type StoreBuyRecord = Value<typeof storeBuyRecord>;

const storeGroup = group({
    group: 16,
    in: {
        // store rows
        16003: rec({ state: vint, nextFreshTime: vint, storeClassId: vint, storeInfo: list(opt(storeBuyRecord)) }),
        // store row changed
        16004: opt(storeBuyRecord),
        // store row count
        16006: rec({ storeId: vint, maxCount: vint, dayCount: vint }),
        // bargain
        16010: opt(rec({ storeId: vint, price: vint })),
        // bargains
        16012: list(opt(rec({ storeId: vint, price: vint }))),
        // cart
        16015: rec({ actId: vint, storeIds: list(vint), buyCount: vint }),
    },
    out: {
        // buy: storeId, count, item of the chosen voucher or 0 (assumed)
        16001: [vint, vint, vint],
        // ask store: storeClassId (assumed)
        16002: [vint],
        // ask store row: storeId (assumed)
        16005: [vint],
        // refresh store: paid, storeClassId (assumed)
        16007: [vint, vint],
        // ask cart: always 0
        16014: [vint],
        // add to cart: always 0, storeId
        16016: [vint, vint],
        // remove from cart: always 0, storeId
        16017: [vint, vint],
        // buy cart: always 0
        16018: [vint],
    },
});
export class StoreModel extends messageModel(storeGroup) {}
