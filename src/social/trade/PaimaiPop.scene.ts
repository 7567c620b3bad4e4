/*
 * Sets up the auction windows with made-up goods, one state for each entry of the scene. An entry
 * opens its window and, where it needs data from the server, feeds in the message that would have
 * brought it. visit prepares the player's belongings and opens the chosen tab; wares supplies the
 * products that the entries share.
 */
import { DateUtil } from '#core/DateUtil';
import { GridFactory } from '#core/GridFactory';
import { gd } from '#core/gd';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import { UIData } from '#core/UIData';
import { receive, windowScene } from '#main/gallery';
import { blank } from '#net/messages/codecs';
import { type AuctionProduct, auctionProduct } from '#net/messages/groups/BourseModel';
import { Long } from '#net/messages/Long';
import { type BagItem, bagItem } from '#net/messages/records/BagItem';
import { becomeSmith } from '../../../tests/harness/smith';

const WARES = [101110, 102121, 105020, 106030, 107030, 104020, 108030];
const TALISMANS = 2;
const [BID, BUY] = [1, 2];

/**
 * Prices grow steeply with the index to show short and long figures: index 0 has 60 and 300, index
 * 1 has 75 and 340, index 6 has 19500 and 52140. Products at odd indexes already have a bidder.
 */
const product = (itemId: number, at: number): AuctionProduct => ({
    ...(blank(auctionProduct) as AuctionProduct),
    productId: Long.from(at + 1),
    itemBean: { ...(blank(bagItem) as BagItem), itemId, count: 1, lid: Long.from(at + 1) },
    joinType: 1,
    buyCostItemId: TALISMANS,
    banPrice: 300 + 40 * at ** 4,
    curBiddingPrice: 60 + 15 * at ** 4,
    bidderList: at % 2 ? [Long.from(5)] : [],
    endTime: Math.floor(DateUtil.serverNow() / 1000) + 400,
});

/**
 * A function and not a constant, so that each call counts the 400 seconds to the end from the
 * current time.
 */
const wares = () => WARES.map(product);
const visit = (tab: number): void => {
    becomeSmith({ [TALISMANS]: 500, 101120: 1, 2001: 20, 104020: 1 });
    // The tab comes after the 0 because Paimai reads it from args[1].
    uim.show(UIType.PaimaiPop, new UIData(null, 0, tab));
};

export default windowScene('PaimaiPop', {
    world() {
        visit(0);
        receive(103002, { kind: 0, page: 0, products: wares() });
    },
    empty() {
        visit(1);
        receive(103002, { kind: 1, page: 0, products: [] });
    },
    bids() {
        visit(2);
        receive(103002, { kind: 2, page: 0, products: wares().slice(0, 2) });
        // Gives the refund button of this tab something to hint at.
        receive(103005, [{ productId: Long.from(1), itemId: TALISMANS, count: 120 }]);
    },
    // The types run 0, 1, 0, so the middle product counts as having bids and can't be taken down.
    own() {
        visit(3);
        receive(
            103003,
            wares()
                .slice(0, 3)
                .map((info, type) => ({ type: type % 2, info })),
        );
    },
    'bid by steps': () => {
        visit(0);
        // The product at index 1 has a bidder and a current price of 75.
        // PaimaiJingPaiAlert.test.ts relies on this entry as well.
        uim.show(UIType.PaimaiJingPaiAlert, new UIData(wares()[1], BID));
    },
    'buy at once': () => {
        visit(0);
        uim.show(UIType.PaimaiJingPaiAlert, new UIData(wares()[1], BUY));
    },
    'put on': () => {
        visit(3);
        // visit has just put this item into the bag, so the search finds it there.
        const item = Object.values(gd.bag.bagDic).find(({ itemId }) => itemId === 101120);
        const cell = GridFactory.getEquipGrid(item, 0);
        uim.show(UIType.PaimaiPutOnAlert2, new UIData(cell));
    },
    'take down': () => {
        uim.show(UIType.PaimaiXiajiaAlert, new UIData({ type: 0, info: wares()[0] }));
    },
    refunds() {
        uim.show(UIType.PaimaiBackPop);
        receive(103005, [{ productId: Long.from(1), itemId: TALISMANS, count: 120 }]);
    },
    records() {
        uim.show(UIType.PaimaiRecordPop);
        // Types alternate between 1 and 2, so that both kinds of record appear.
        receive(
            103004,
            wares().map(({ itemBean, curBiddingPrice: price }, at) => ({
                id: Long.from(at),
                dealSecStamp: 1_700_000_000 + 4000 * at,
                type: 1 + (at % 2),
                price,
                itemBean,
            })),
        );
    },
    'black market': () => {
        uim.show(UIType.BlackMarketPanel);
        receive(103002, { kind: 4, page: 0, products: wares() });
    },
});
