import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { PaimaiContract } from '#core/contracts/PaimaiContract';
import type { myPutonProduct } from '#core/contracts/types';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import type { AuctionProduct } from '#net/messages/groups/BourseModel';
import { present } from '../shared/present';

/** Tabs of the auction house, and the lists that are asked for. */
export const PaimaiRadio = { WORLD: 0, UNION: 1, MyJingpai: 2, MyPuton: 3, CQB: 4, Record: 5 } as const;

const ALL = 999;
/** The world's auction and the guild's. */
const KINDS: readonly number[] = [1, 2];
/** Products that come at a time; fewer are the last ones. */
const PAGE = 20;

/** What the auction house last said, and what the player has chosen in its windows. */
export class PaimaiData extends DataBase implements PaimaiContract {
    selectTab = -1;
    selectTab1 = 0;
    selectTab2 = -1;
    worldEquipType = ALL;
    worldTransLevel = ALL;
    unionEquipType = ALL;
    unionTransLevel = ALL;
    curRank: unknown = null;
    notTip = true;
    notTip1 = true;
    btn1 = 45;
    btn2 = 45;
    myDealRecordIdList: number[] = [];
    dealRecordList: In<103004> = [];
    myPutonListData: Dict<myPutonProduct> = {};
    costBackData: In<103005> = [];
    paimaiUnionHit = false;
    products: AuctionProduct[] = [];
    hasMore = false;

    takeProducts({ page, products }: In<103002>): void {
        const more = present(products);
        this.products = page > 0 ? [...this.products, ...more] : more;
        this.hasMore = more.length === PAGE;
        this.sendNotif(Notif.auctionListsChanged);
    }

    getRecordListByTab(): In<103004> {
        return [...this.dealRecordList];
    }

    checkCanToPai(itemId: number): boolean {
        return auctionsOf(itemId).some(([kind = 0]) => KINDS.includes(kind));
    }

    /** Without a kind, the first entry that is for an auction. */
    getItemPaimaiparam(itemId: number, kind?: number): number[] | undefined {
        return auctionsOf(itemId).find(([own = 0]) => (kind === undefined ? KINDS.includes(own) : own === kind));
    }
}

const auctionsOf = (itemId: number): number[][] =>
    String(cm.item[itemId]?.[ITEM.auctions] ?? '')
        .split('&')
        .filter(Boolean)
        .map(entry => entry.split('#').map(Number));
