/*
 * Runs an auction in which goods and bids leave their owners at once and are held in shared books
 * until a sale ends. Putting on, bidding and buying check first, then move goods or money, then
 * send fresh lists. A bid that is passed becomes a refund to be collected, while `close` sends
 * goods and proceeds by letter. A sale ends by purchase, by being taken down or when `look` finds
 * its time over, so `look` has to be called regularly.
 */
import { Long } from '#net/messages/Long';
import { bagItem } from '../../game/beans';
import type { AuctionTerms, Share } from '../../game/data';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';

/** Lists that clients ask for. */
export const LIST = { world: 0, guild: 1, bids: 2, own: 3, ingots: 4, records: 5 } as const;
/**
 * Kinds of a sale, not lists: 1 is a world sale here but the guild's list in `LIST`.
 */
export const KIND = { world: 1, guild: 2 } as const;
export const INGOTS = 20;
/**
 * Added to `server.seconds`, so a sale runs ten minutes.
 */
const LASTS = 600;
/**
 * Also the number of past deals kept for a role.
 */
const PAGE = 20;
const MOST_OWN = 8;
/**
 * The first bounds the starting and at-once prices, the second a bid, unless the least bid allowed
 * is already higher.
 */
const [DEAREST, HIGHEST_BID] = [99_999_999, 999_999];
const long = Long.createLongFromNumber;

interface Sale {
    id: number;
    /** 0: nobody who wants the money. */
    seller: number;
    guild: number;
    kind: number;
    thing: Share;
    currency: number;
    start: number;
    /**
     * The least amount by which a bid must pass the one before.
     */
    raise: number;
    /** 0: it can't be had at once. */
    atOnce: number;
    /**
     * The starting price until somebody bids, then the leader's whole bid, which the house already
     * holds.
     */
    price: number;
    /** The last one leads. */
    bidders: number[];
    putOnAt: number;
    /** When it was put on, or somebody bid on it last. */
    changedAt: number;
    /**
     * Fixed when the sale opens; late bids don't put it off.
     */
    endsAt: number;
}

interface Deal {
    id: number;
    at: number;
    price: number;
    thing: Share;
    /** 1 bought, 2 sold. */
    type: number;
}

interface Books {
    sales: Sale[];
    /** Role -> money of bids that others have passed, until it is collected. */
    refunds: Record<number, { sale: number; currency: number; count: number }[]>;
    deals: Record<number, Deal[]>;
}

/** A page of a list that a client has asked for. */
interface Page {
    kind: number;
    category: number;
    rank: number;
    /**
     * The last page asked for; those before it are sent again along with it.
     */
    page: number;
}

/** What lies in the auction house: each thing and all money is with its owner, in the house or in a letter, never in two places. */
export class House {
    /** What each player has seen last. */
    private readonly shown = new WeakMap<Player, Page>();

    constructor(private readonly server: GameServer) {}

    private get books(): Books {
        return this.server.saves.shared('auction', () => ({ sales: [], refunds: {}, deals: {} }));
    }

    /** Something is put on by somebody who isn't in the game. */
    stock(thing: Share, { kind, start, raise, atOnce, currency }: AuctionTerms): void {
        this.open({ seller: 0, guild: 0, kind, thing, currency, start, raise, atOnce });
    }

    /** Whether such a thing is on sale by somebody who isn't in the game. */
    stocks(itemId: number): boolean {
        return this.books.sales.some(({ seller, thing }) => !seller && thing.itemId === itemId);
    }

    /**
     * Records and the player's own sales go out whole. Product lists go by page and are
     * remembered, so that a later change can send them again; asking for records or own sales
     * leaves the remembered list as it was.
     */
    show(player: Player, kind: number, category: number, rank: number, page: number): void {
        const { session, lid } = player;
        if (kind === LIST.records) {
            session.send(
                103004,
                (this.books.deals[lid] ?? []).map(({ id, at, type, price, thing }) => ({
                    id: long(id),
                    dealSecStamp: at,
                    type,
                    price,
                    itemBean: beanOf(id, thing),
                })),
            );
            return;
        }
        if (kind === LIST.own) return this.showOwn(player);
        const asked = { kind, category, rank, page };
        this.shown.set(player, asked);
        this.showPage(player, asked);
    }

    private showPage(player: Player, { kind, category, rank, page }: Page): void {
        const all = this.books.sales.filter(
            sale => this.isListed(player, sale, kind) && this.fits(sale, category, rank),
        );
        // Page 1 holds entries 20 to 39; a page past the end is sent empty.
        const products = all.slice(page * PAGE, (page + 1) * PAGE).map(productOf);
        player.session.send(103002, { kind, page, products });
    }

    showOwn({ lid, session }: Player): void {
        const own = this.books.sales.filter(({ seller }) => seller === lid);
        session.send(
            103003,
            own.map(sale => ({ type: Number(sale.bidders.length > 0), info: productOf(sale) })),
        );
    }

    showRefunds({ lid, session }: Player): void {
        const refunds = this.books.refunds[lid] ?? [];
        session.send(
            103005,
            refunds.map(({ sale, currency, count }) => ({ productId: long(sale), itemId: currency, count })),
        );
    }

    putOn(
        player: Player,
        lid: number,
        kind: number,
        currency: number,
        count: number,
        start: number,
        atOnce: number,
    ): void {
        const { bag, role, session } = player;
        const thing = bag.find(lid);
        // An item can be put on in a kind of auction only if its data has terms for that kind,
        // which also set the raise.
        const terms = thing && this.server.data.item(thing.itemId)?.auctions.find(one => one.kind === kind);
        if (!thing || !terms || !bag.isForSale(thing) || bag.isKept(thing)) return session.refuse('非可拍卖物品');
        const guild = kind === KIND.guild ? (this.server.guilds.of(role)?.id ?? 0) : 0;
        if (kind === KIND.guild && !guild) return session.refuse('你还没有加入行会');
        const isSound = count >= 1 && count <= thing.count && start >= 1 && start <= DEAREST && atOnce <= DEAREST;
        // An at-once price of 0 means none; otherwise it can't lie under the start: with a start
        // of 20, 0 and 20 pass, 10 doesn't.
        if (!isSound || (atOnce !== 0 && atOnce < start)) return session.refuse('请输入正确的数量和价格');
        if (this.books.sales.filter(({ seller }) => seller === player.lid).length >= MOST_OWN)
            return session.refuse('拍卖位已满');
        const { itemId } = thing;
        // Comes after the last check, since nothing below would put the thing back into the bag.
        bag.remove(thing, count);
        this.open({
            seller: player.lid,
            guild,
            kind,
            thing: { itemId, count },
            currency,
            start,
            raise: terms.raise,
            atOnce,
        });
        this.server.bagChanged(player, REASON.plain);
        this.showOwn(player);
        // A world sale has guild 0 and loops over nothing; a guild sale is announced to the
        // members other than the seller.
        for (const other of guild ? this.server.players() : [])
            if (other !== player && this.server.guilds.of(other.role)?.id === guild) other.session.send(103006, true);
    }

    bid(player: Player, id: number, price: number): void {
        const sale = this.saleFor(player, id);
        if (!sale) return;
        // With a start of 20 and a raise of 5, the first bid must reach 20 and the next one 25.
        const least = sale.bidders.length ? sale.price + sale.raise : sale.start;
        // Comes before the check of the least bid: at a price of 88, a raise of 5 and 90 at once,
        // an offer of 90 is under 93 but still buys. The buyer pays 90 even when offering more.
        if (sale.atOnce && price >= sale.atOnce) return this.buy(player, id);
        // Without the `max`, a sale whose least bid has risen over 999_999 could take no more
        // bids; with it, such a sale takes exactly the least one.
        if (price < least || price > Math.max(HIGHEST_BID, least)) return this.refuse(player, '出价已变动，请重新出价');
        if (!this.take(player, sale, price)) return;
        // Must run before price and bidders change, because it reads from them who led and how
        // much to pay back.
        this.passOver(sale, player.lid);
        sale.price = price;
        sale.bidders.push(player.lid);
        sale.changedAt = this.server.seconds;
        this.changed(player, sale);
    }

    buy(player: Player, id: number): void {
        const sale = this.saleFor(player, id);
        if (!sale) return;
        if (!sale.atOnce) return player.session.refuse('该物品不能一口价购买');
        if (!this.take(player, sale, sale.atOnce)) return;
        this.passOver(sale, player.lid);
        // `close` pays the seller `sale.price` and sends the thing to the last bidder, so both are
        // set before it runs.
        sale.price = sale.atOnce;
        sale.bidders.push(player.lid);
        this.close(sale);
        this.changed(player, sale);
        player.session.confirm('购买成功，物品已发至邮箱');
    }

    /** By the sale's number, or by that of the thing on it. */
    takeDown(player: Player, id: number): void {
        // One search serves both numbers, as `beanOf` gives the thing the sale's own number for
        // its lid.
        const sale = this.books.sales.find(one => one.id === id);
        if (!sale || sale.seller !== player.lid) return player.session.refuse('该拍卖已结束');
        if (sale.bidders.length) return player.session.refuse('已有人出价，不能下架');
        // There is no bidder at this point, so this sends the thing back to the seller by letter.
        this.close(sale);
        this.showOwn(player);
    }

    /**
     * Pays out what waits for the player from one sale, which can be several refunds if it was
     * outbid more than once. Paid entries leave the books in the same call, so asking again gives
     * nothing.
     */
    collect(player: Player, id: number): void {
        const refunds = this.books.refunds[player.lid] ?? [];
        for (const { currency, count } of refunds.filter(({ sale }) => sale === id))
            player.bag.give(currency, count, false);
        this.books.refunds[player.lid] = refunds.filter(({ sale }) => sale !== id);
        this.server.bagChanged(player, REASON.plain);
        this.showRefunds(player);
    }

    /** Ends what is over. */
    look(): void {
        // `filter` makes a new list, so `close` can take sales out of the books during the loop.
        for (const sale of this.books.sales.filter(({ endsAt }) => endsAt <= this.server.seconds)) {
            this.close(sale);
            // A role stands among the bidders once per bid; the set keeps it from being told
            // twice.
            for (const uid of new Set([sale.seller, ...sale.bidders])) {
                const player = this.server.find(uid);
                if (player) this.showOwn(player);
            }
        }
    }

    currencyOf(id: number): number {
        return this.books.sales.find(sale => sale.id === id)?.currency ?? 0;
    }

    /** Sales on which a neighbour may bid: what a person sells, and what the first bid of a person would get. */
    *waiting(since: number): Generator<{ id: number; least: number }> {
        for (const { id, bidders, price, raise, changedAt, seller } of this.books.sales) {
            // `changedAt` moves with each bid, so a fresh bid starts the wait of `since` seconds
            // again.
            if (this.server.seconds - changedAt < since) continue;
            // Goods without a seller are not offered for a first bid. A second bid is suggested
            // only while the single bidder is in the game and a person; with two bids the sale is
            // left alone.
            if (seller && !bidders.length) yield { id, least: price };
            else if (bidders.length === 1 && this.server.find(bidders[0] ?? 0)?.session.isPerson)
                yield { id, least: price + raise };
        }
    }

    private open(sale: Omit<Sale, 'id' | 'price' | 'bidders' | 'putOnAt' | 'changedAt' | 'endsAt'>): void {
        const { saves, seconds } = this.server;
        const id = saves.newId();
        this.books.sales.push({
            ...sale,
            id,
            price: sale.start,
            bidders: [],
            putOnAt: seconds,
            changedAt: seconds,
            endsAt: seconds + LASTS,
        });
    }

    /** A sale on which the player may bid; else the player has been told why not. */
    private saleFor(player: Player, id: number): Sale | undefined {
        const sale = this.books.sales.find(one => one.id === id);
        // Same bound as in `look`, so a sale whose time is up takes no bid even before it is
        // closed. The player's list is out of date in this case, so it is sent again too.
        if (!sale || sale.endsAt <= this.server.seconds) this.refuse(player, '该拍卖已结束');
        else if (sale.seller === player.lid) player.session.refuse('不能竞拍自己的物品');
        else if (sale.guild && sale.guild !== this.server.guilds.of(player.role)?.id)
            player.session.refuse('非本行会拍卖');
        else return sale;
        return undefined;
    }

    private refuse(player: Player, why: string): void {
        player.session.refuse(why);
        this.showAgain(player);
    }

    /** The list that the player looks at, down to where it has scrolled. */
    private showAgain(player: Player): void {
        const shown = this.shown.get(player);
        // Someone who has scrolled to page 2 gets pages 0, 1 and 2; who has asked for no product
        // list gets nothing.
        for (let page = 0; shown && page <= shown.page; page++) this.showPage(player, { ...shown, page });
    }

    /** Takes the price; who leads pays only what is more than its own bid. */
    private take({ bag, role, session, lid }: Player, sale: Sale, price: number): boolean {
        // Leading with 30 and offering 50 costs 20 more, as the first 30 is already with the
        // house.
        const own = sale.bidders.at(-1) === lid ? sale.price : 0;
        if ((role.coins[sale.currency] ?? 0) < price - own) {
            session.refuse(`${this.server.data.item(sale.currency)?.name ?? '货币'}不足`);
            return false;
        }
        bag.give(sale.currency, own - price, false);
        return true;
    }

    /** Somebody else offers more: the money waits for who led until now. */
    private passOver(sale: Sale, by: number): void {
        const last = sale.bidders.at(-1);
        // Whoever raises its own bid gets no refund, since `take` has charged just the difference.
        if (last === undefined || last === by) return;
        const refunds = this.books.refunds[last] ?? [];
        this.books.refunds[last] = [...refunds, { sale: sale.id, currency: sale.currency, count: sale.price }];
        const player = this.server.find(last);
        if (player) this.showRefunds(player);
    }

    /**
     * Sends out what the books now say, so it has to come after the last change to them.
     */
    private changed(player: Player, sale: Sale): void {
        this.server.bagChanged(player, REASON.plain);
        this.showAgain(player);
        const seller = this.server.find(sale.seller);
        if (seller) this.showOwn(seller);
    }

    /** The thing goes to who leads, or back; the money to the seller. */
    private close(sale: Sale): void {
        const { sales, deals } = this.books;
        const { thing, seller, price, currency, id } = sale;
        // The sale must still be in the books: for a missing one `indexOf` gives -1, and the last
        // sale would be taken out instead.
        sales.splice(sales.indexOf(sale), 1);
        const buyer = sale.bidders.at(-1);
        const name = this.server.data.item(thing.itemId)?.name ?? '';
        const write = (to: number, content: string, { itemId, count }: Share): void =>
            this.server.mails.post(to, {
                title: '拍卖行',
                sender: '拍卖行',
                content,
                items: `${itemId}#${count}`,
                isUnbound: true,
            });
        // Unsold goods without a seller have nobody to write to and simply leave the books.
        if (buyer === undefined) {
            if (seller) write(seller, `您上架的${name}已下架，请领取。`, thing);
        } else {
            write(buyer, `您拍得了${name}，请领取。`, thing);
            if (seller) write(seller, `您的${name}已售出，请领取货款。`, { itemId: currency, count: price });
            // The newest deal goes in front, so cutting at 20 drops the oldest.
            for (const [role, type] of [
                [buyer, 1],
                [seller, 2],
            ] as const)
                deals[role] = [{ id, at: this.server.seconds, price, thing, type }, ...(deals[role] ?? [])].slice(
                    0,
                    PAGE,
                );
        }
    }

    private isListed(player: Player, sale: Sale, kind: number): boolean {
        // Includes sales on which the player has been outbid, as earlier bidders stay in the list.
        if (kind === LIST.bids) return sale.bidders.includes(player.lid);
        if (kind === LIST.guild)
            return sale.kind === KIND.guild && sale.guild === this.server.guilds.of(player.role)?.id;
        // The ingots list is the part of the world list priced in `INGOTS`; guild sales appear in
        // neither.
        return sale.kind === KIND.world && (kind === LIST.world || sale.currency === INGOTS);
    }

    private fits({ thing }: Sale, category: number, rank: number): boolean {
        const item = this.server.data.item(thing.itemId);
        // A category or rank of 0 lets everything pass.
        return (!category || item?.section === category) && (!rank || item?.rank === rank);
    }
}

const beanOf = (id: number, { itemId, count }: Share) => bagItem({ lid: id, itemId, count, bound: false, cell: 0 });

const productOf = (sale: Sale) => ({
    productId: long(sale.id),
    itemBean: beanOf(sale.id, sale.thing),
    joinType: sale.kind,
    buyCostItemId: sale.currency,
    banPrice: sale.atOnce,
    curBiddingPrice: sale.price,
    bidderList: sale.bidders.map(long),
    maxBidder: long(sale.bidders.at(-1) ?? 0),
    putonTime: sale.putOnAt,
    readyTime: sale.putOnAt,
    protectTime: 0,
    endTime: sale.endsAt,
});
