import type { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import type { AuctionProduct } from '#net/messages/groups/BourseModel';
import type { In } from './messages';
import type { myPutonProduct } from './types';

/** What other code asks of `gd.paimai`. */
export interface PaimaiContract extends DataBase {
    selectTab: number;
    /** The entry picked in the rank drop-down. */
    curRank: unknown;
    myPutonListData: Dict<myPutonProduct>;
    dealRecordList: In<103004>;
    costBackData: In<103005>;
    paimaiUnionHit: boolean;

    /** What the list asked for last holds, page after page. */
    products: AuctionProduct[];
    /** Whether more of it may come. */
    hasMore: boolean;

    takeProducts(record: In<103002>): void;
    getRecordListByTab(): In<103004>;
    checkCanToPai(itemId: number): boolean;
    getItemPaimaiparam(itemId: number, kind?: number): number[] | undefined;
}

/** Fixed numbers of `gd.paimai` that windows elsewhere use. */
export const PaimaiConst = {
    BUY_TYPE_1: 1,
    BUY_TYPE_2: 2,
} as const;
