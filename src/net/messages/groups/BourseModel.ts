import { bool, list, long, opt, rec, type Value, vint } from '../codecs';
import { group } from '../group';
import { messageModel } from '../messageModel';
import { bagItem } from '../records/BagItem';

// Assumed: the order and types of the fields.
export const auctionProduct = rec({
    productId: long,
    itemBean: opt(bagItem),
    joinType: vint,
    buyCostItemId: vint,
    banPrice: vint,
    curBiddingPrice: vint,
    bidderList: list(long),
    maxBidder: long,
    /** In seconds; bids are taken from `readyTime` on. 0: there is none. */
    putonTime: vint,
    readyTime: vint,
    protectTime: vint,
    endTime: vint,
});
export type AuctionProduct = Value<typeof auctionProduct>;

const bourseGroup = group({
    group: 103, // assumed for the requests
    in: {
        // products (fields assumed)
        103002: rec({ kind: vint, page: vint, products: list(opt(auctionProduct)) }),
        // own listings (assumed)
        103003: list(opt(rec({ type: vint, info: opt(auctionProduct) }))),
        // deal records (assumed)
        103004: list(opt(rec({ id: long, dealSecStamp: vint, type: vint, price: vint, itemBean: opt(bagItem) }))),
        // money back (fields assumed)
        103005: list(opt(rec({ productId: long, itemId: vint, count: vint }))),
        // guild auction news (assumed)
        103006: bool,
    },
    out: {
        // ask list: kind, category, rank, page (assumed)
        103001: [vint, vint, vint, vint],
        // bid: productId, price (assumed)
        103012: [long, long],
        // buy out: productId, always 1 (assumed)
        103013: [long, vint],
        // put on: itemId, auction kind, currency, count, start price, buy-out price; 0: none (id assumed)
        103014: [long, vint, vint, vint, vint, vint],
        // take off sale: id (assumed)
        103016: [long],
        // collect what came back: productId (id assumed)
        103018: [long],
        // smelt: itemIds (assumed)
        103021: [list(long)],
    },
});
export class BourseModel extends messageModel(bourseGroup) {}
