import type { Answer } from '#net/messages/catalogue';
import { type Period, periodNumber } from '../activities/calendar';
import type { Offer } from '../data';
import type { Feature } from '../feature';
import { features, ofFeatures } from '../features';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { handlers } from '../handlers';
import type { Role } from '../Role';
import { REASON } from '../role/Bag';
import type { Session } from '../Session';

let known: NonNullable<Feature['stores']> | undefined;
const ownStores = (): NonNullable<Feature['stores']> => {
    known ??= ofFeatures('stores');
    return known;
};

/** What the stores sell. */
export const storeRequests = handlers({
    16001(session, row, count, voucher) {
        if (session.player) buy(session, session.player, row, count, voucher);
    },
    16002(session, store) {
        const { server, player } = session;
        if (!player) return;
        const own = ownStores()[store];
        if (own) return own.open(server, player);
        const offers = server.data.offers.filter(offer => offer.store === store);
        session.send(16003, {
            state: 0,
            nextFreshTime: 0,
            storeClassId: store,
            storeInfo: offers.map(offer => told(player, offer)),
        });
    },
    16005(session, row) {
        if (!session.player) return;
        const { dayBuyNum } = record(row, session.player.role, session.server.date);
        session.send(16006, { storeId: row, maxCount: dayBuyNum, dayCount: dayBuyNum });
    },
});

/** What a role has bought of a row in the current span of each kind. */
export function record(storeId: number, { bought }: Role, date: number): NonNullable<Answer<16004>> {
    const { ever = 0, spans = {} } = bought[storeId] ?? {};
    const countIn = (period: Period): number => {
        const [number, count = 0] = spans[period] ?? [];
        return number === periodNumber(date, period) ? count : 0;
    };
    return {
        storeId,
        dayBuyNum: countIn('day'),
        weekBuyNum: countIn('week'),
        lifeBuyNum: ever,
        serverDayBuyNum: 0,
        serverLifeBuyNum: 0,
        buyState: 0,
        isDiscount: 0,
        serverMonthNum: countIn('month'),
    };
}

/** With what everybody has bought, where that is limited. */
function told({ role, session: { server } }: Player, { id, allMost }: Offer): NonNullable<Answer<16004>> {
    const own = record(id, role, server.date);
    return allMost ? { ...own, serverDayBuyNum: soldToday(server, id) } : own;
}

const soldToday = (server: GameServer, id: number): number =>
    server.saves.roles().reduce((sum, role) => sum + record(id, role, server.date).dayBuyNum, 0);

const COUNT = { day: 'dayBuyNum', week: 'weekBuyNum', month: 'serverMonthNum', ever: 'lifeBuyNum' } as const;

/** Talismans, their bound form, and wish coins. */
const VOUCHER_MONEY = [2, 6, 20010300];

function buy(session: Session, player: Player, row: number, count: number, voucher: number): void {
    const { server } = session;
    const offer = server.data.offers.find(({ id }) => id === row);
    if (!offer || count < 1) return session.refuse('该商品已下架');
    if (ownStores()[offer.store]?.offers(player, row, count) === false) return session.refuse('该商品已售出');
    if ((server.guilds.of(player.role)?.level ?? 0) < offer.guildLevel) return session.refuse('行会等级不足');
    if (player.role.level < offer.level) return session.refuse(`需要达到${offer.level}级`);
    const now = record(row, player.role, server.date);
    if (offer.most && now[COUNT[offer.period]] + count > offer.most) return session.refuse('已达到购买上限');
    if (offer.allMost && soldToday(server, row) + count > offer.allMost) return session.refuse('全服已售完');
    const isBound = server.data.item(offer.money)?.isBound ?? false;
    const goods = [offer, ...offer.others].map(thing => ({ itemId: thing.itemId, count: thing.count * count }));
    if (!player.bag.takes(goods, isBound)) return session.refuse('背包空间不足');
    const price = Math.max(0, priceOf(offer, now.dayBuyNum) - discountOf(session, player, offer));
    const off = voucher ? server.data.item(voucher)?.voucher : { least: 0, worth: 0 };
    const fits = off && off.least <= count * price && (!voucher || VOUCHER_MONEY.includes(offer.money));
    if (!session.understands(Boolean(fits) && (!voucher || player.bag.total(voucher) > 0)) || !off) return;
    if (!server.charge(player, offer.money, Math.max(0, count * price - off.worth))) return;
    if (voucher) player.bag.pay(voucher, 1);
    for (const thing of goods) player.bag.give(thing.itemId, thing.count, isBound);
    const spans = (['day', 'week', 'month'] as const).map(period => [
        period,
        [periodNumber(server.date, period), now[COUNT[period]] + count],
    ]);
    player.role.bought[row] = { ever: now.lifeBuyNum + count, spans: Object.fromEntries(spans) };
    server.bagChanged(player, REASON.plain);
    session.send(16004, told(player, offer));
    for (const one of features()) one.bought?.(server, player, row, count);
}

/** Some things get dearer with each one bought on a day. */
const priceOf = ({ prices }: Offer, bought: number): number => prices[Math.min(bought, prices.length - 1)] ?? 0;

/** Packs get cheaper with each one of their store that the player has bought out. */
function discountOf(session: Session, { role }: Player, { store, discount }: Offer): number {
    if (!discount) return 0;
    const isOut = ({ id, most, period }: Offer): boolean =>
        most > 0 && record(id, role, session.server.date)[COUNT[period]] >= most;
    return discount * session.server.data.offers.filter(offer => offer.store === store && isOut(offer)).length;
}
