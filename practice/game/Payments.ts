import { calendar, dayNumber } from './activities/calendar';
import { postLapsed } from './activities/unfetched';
import type { Product, Share } from './data';
import { features } from './features';
import type { Player } from './field/Player';
import type { GameServer } from './GameServer';
import type { Letter } from './people/Mails';
import type { Paid } from './Role';
import { REASON } from './role/Bag';
import type { SaveFile } from './SaveFile';

/** Coins that pay in place of money, one for a yuan. */
const COIN = 62;
/** Activities count in these. */
const CENTS = 100;
/** So many of them are worth a yuan. */
const [TALISMANS, WORTH] = [2, 10];
/** Yuan, and what comes back for each of them, part by part. */
const TEST_PAYMENT = 6;
const REBATE = [120, 150, 180];

/** What is sold for money: the game server takes orders, and hands over the goods once the web service says that one is paid. */
export class Payments {
    private count = 0;

    constructor(private readonly server: GameServer) {}

    /** Opens an order, which the client takes to the operator's page. */
    order(player: Player, id: number): void {
        const product = this.saleable(player, id);
        if (!product) return;
        const orderId = `${player.role.uid}-${this.server.date}-${++this.count}`;
        this.orders[orderId] = { uid: player.role.uid, product: product.id, isPaid: false };
        player.session.send(44010, { goodsId: id, order_id: orderId });
    }

    /** What an order costs, in yuan; undefined: it is not open. */
    priceOf(orderId: string): number | undefined {
        const order = this.orders[orderId];
        return order && !order.isPaid ? this.server.data.product(order.product)?.price : undefined;
    }

    /** The web service has the money. False: there is no such order. Who is away gets the goods on return. */
    paid(orderId: string): boolean {
        const order = this.orders[orderId];
        if (!order || order.isPaid) return false;
        order.isPaid = true;
        const player = this.playerOf(order.uid);
        if (player) this.handOver(player);
        return true;
    }

    /** Everything that the player has paid for and not received yet, each order once. */
    handOver(player: Player): void {
        for (const [orderId, { uid, product: id, isPaid }] of Object.entries(this.orders)) {
            if (uid !== player.role.uid || !isPaid) continue;
            delete this.orders[orderId];
            const product = this.server.data.product(id);
            if (!product) continue;
            const isLate = this.isOver(player, product);
            const isVain = this.isOwned(player, id) || (isLate && this.isPass(product)); // two orders were open, or one too long
            this.deliver(player, isVain ? { ...product, goods: talismansFor(product) } : product, product.price);
            if (isLate && !isVain) this.postEarned(player);
            player.session.send(39007, undefined);
        }
    }

    /** Takes coins in place of money. */
    payWithCoins(player: Player, id: number): void {
        const product = this.saleable(player, id);
        if (product?.isForCoins && this.server.charge(player, COIN, product.price)) this.deliver(player, product, 0);
    }

    /** A card from the bag takes the place of money. */
    payWithCard(player: Player, id: number): void {
        const product = this.server.data.product(id);
        if (product) this.deliver(player, product, 0);
    }

    /** Everybody has paid a little during the test, and gets it back in parts, one a day. */
    of(uid: number): { paid: number; draws: number } | undefined {
        const role = this.server.saves.roles().find(one => one.uid === uid);
        return role && { paid: TEST_PAYMENT, draws: role.rebate?.draws ?? 0 };
    }

    roleOf(account: string): number {
        return this.server.saves.account(account).lastUid;
    }

    draw(uid: number): string | undefined {
        const player = this.playerOf(uid);
        if (!player) return '请先进入游戏';
        const { draws, day } = player.role.rebate ?? { draws: 0, day: 0 };
        const today = dayNumber(this.server.date);
        const part = REBATE[draws];
        if (!part) return '返还已全部领取';
        if (day === today) return '今日已领取，请明日再来';
        player.role.rebate = { draws: draws + 1, day: today };
        player.bag.give(TALISMANS, part * TEST_PAYMENT, false);
        this.server.bagChanged(player, REASON.plain);
        return undefined;
    }

    /** What the player has paid so far; nothing is sent of who has paid nothing. */
    tell(player: Player): void {
        const { role, session } = player;
        if (!role.paid) return;
        const { products } = role.paid;
        session.send(39002, products);
        session.send(39011, this.counts(player));
        this.tellToday(player);
    }

    /** What was paid today and ever, and the gifts for it. */
    tellToday(player: Player): void {
        const { paid } = player.role;
        const today = paid?.day === dayNumber(this.server.date) ? paid : { today: 0, coinsToday: 0 };
        const { ever = 0, coins = 0 } = paid ?? {};
        player.session.send(39108, {
            infos: features().flatMap(one => one.dayGifts?.(this.server, player) ?? []),
            dayTotalRecharge: CENTS * (today.today + today.coinsToday),
            lifeTotalRecharge: ever + coins,
            dayRealTotalRecharge: CENTS * today.today,
            lifeRealTotalRecharge: ever,
        });
        this.server.dailyGifts.tell(player); // clients take the gifts above for these, too
    }

    /** Packs that count towards a limit today. */
    private counts(player: Player) {
        const ids = new Set([this.packsOf(player), player.role.paid?.packsEver ?? {}].flatMap(Object.keys).map(Number));
        return [...ids].flatMap(cfgId => {
            const product = this.server.data.product(cfgId);
            const count = product?.most ? this.countOf(player, product) : 0;
            return count ? [{ cfgId, state: 0, count }] : [];
        });
    }

    /** Packs that the player has bought today. */
    private packsOf({ role }: Player): Record<number, number> {
        return (role.paid?.day === dayNumber(this.server.date) && role.paid.packs) || {};
    }

    private get orders(): SaveFile['orders'] {
        return this.server.saves.orders;
    }

    private playerOf(uid: number): Player | undefined {
        return [...this.server.players()].find(({ role }) => role.uid === uid);
    }

    /** How many of a pack count towards its limit. */
    private countOf(player: Player, { id, isDaily }: Product): number {
        return (isDaily ? this.packsOf(player) : (player.role.paid?.packsEver ?? {}))[id] ?? 0;
    }

    private isOwned(player: Player, id: number): boolean {
        return this.server.funds.owns(player, id) || features().some(one => one.owns?.(player, id));
    }

    private isOver({ role }: Player, { until }: Product): boolean {
        return calendar(role, this.server.date).day > until;
    }

    /** What a product has earned in its activity, if that is over by now. */
    private postEarned(player: Player): void {
        const due = features().flatMap(one => one.due?.(this.server, player) ?? []);
        postLapsed(this.server, player, due);
    }

    /** Whether all that it brings is what its activity pays while it runs; funds pay longer. */
    private isPass({ id, goods }: Product): boolean {
        return !goods.some(({ count }) => count) && !this.server.data.fundOf(id);
    }

    private saleable(player: Player, id: number): Product | undefined {
        const product = this.server.data.product(id);
        if (!product || !this.server.mystery.allows(player, id)) player.session.refuse('该商品已下架');
        else if (this.isOver(player, product)) player.session.refuse('活动已结束');
        else if (product.most && this.countOf(player, product) >= product.most) player.session.refuse('已达到购买上限');
        else if (this.isOwned(player, id)) player.session.refuse('您已购买，无需重复购买');
        else return product;
        return undefined;
    }

    /** `money`: yuan; 0: coins have paid for it. */
    private deliver(player: Player, product: Product, money: number): void {
        const { role, bag } = player;
        const left = goodsOf(product, role.paid).filter(share => {
            if (!bag.takes([share], false)) return true;
            bag.give(share.itemId, share.count, false);
            return false;
        });
        if (left.length) this.server.mails.send(player, letterWith(left));
        const day = dayNumber(this.server.date);
        const packs = this.packsOf(player);
        const old: Paid = role.paid ?? { products: [], sizes: [], ever: 0, coins: 0, day, today: 0, coinsToday: 0 };
        const [today, coinsToday] = old.day === day ? [old.today, old.coinsToday] : [0, 0];
        const coins = money ? 0 : product.price;
        role.paid = {
            products: [...new Set([...old.products, product.id])],
            sizes: [...new Set([...old.sizes, product.size])],
            ever: old.ever + money,
            coins: old.coins + coins,
            day,
            today: today + money,
            coinsToday: coinsToday + coins,
            packs: { ...packs, ...(product.most && { [product.id]: (packs[product.id] ?? 0) + 1 }) },
            packsEver: { ...old.packsEver, [product.id]: (old.packsEver?.[product.id] ?? 0) + 1 },
        };
        this.server.bagChanged(player, REASON.plain);
        this.server.mystery.paid(player, product.id);
        this.server.funds.paid(player, product.id);
        for (const one of features()) one.paid?.(this.server, player, product.id, product.price);
        this.tell(player);
        for (const does of ['recharge', 'rechargeToday'] as const)
            this.server.activities.count(player, does, 0, CENTS * product.price);
    }
}

/** What somebody gets for his money whom the product itself brings nothing. */
const talismansFor = ({ price }: Product): Share[] => [{ itemId: TALISMANS, count: WORTH * price }];

/** The first one of a size brings more. */
const goodsOf = ({ goods, size, first, later }: Product, paid?: Paid): Share[] => [
    ...goods,
    ...(paid?.sizes.includes(size) ? later : first),
];

const letterWith = (goods: readonly Share[]): Letter => ({
    title: '充值商品',
    sender: '系统',
    content: '背包空间不足，您购买的商品已通过邮件发放，请及时领取。',
    items: goods.map(({ itemId, count }) => `${itemId}#${count}`).join('&'),
});
