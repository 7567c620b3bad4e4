import { dayNumber } from '../activities/calendar';
import type { Offer } from '../data';
import type { Player } from '../field/Player';
import { handlers } from '../handlers';
import { REASON } from '../role/Bag';
import type { Session } from '../Session';

const STORE = 63;
const PLACES = 4;
const A_DAY = 3;
/** Things in the cart -> tenths of the price. */
const DISCOUNTS = [10, 10, 9, 8, 7];

/** Things that are paid for together. */
export const cartRequests = handlers({
    16014(session, never) {
        if (session.player && session.understands(never === 0)) show(session, session.player);
    },
    16016(session, never, row) {
        if (!session.understands(never === 0)) return;
        change(session, rows => (isSold(session, row) && rows.length < PLACES ? [...new Set([...rows, row])] : rows));
    },
    16017(session, never, row) {
        if (!session.understands(never === 0)) return;
        change(session, rows => rows.filter(one => one !== row));
    },
    16018(session, never) {
        if (session.player && session.understands(never === 0)) buy(session, session.player);
    },
});

const isSold = ({ server }: Session, row: number): boolean =>
    server.data.offers.some(({ id, store }) => id === row && store === STORE);

function cartOf({ server }: Session, { role }: Player): { rows: number[]; day: number; bought: number } {
    const day = dayNumber(server.date);
    if (role.cart?.day !== day) role.cart = { rows: role.cart?.rows ?? [], day, bought: 0 };
    return role.cart;
}

function show(session: Session, player: Player): void {
    const { rows, bought } = cartOf(session, player);
    session.send(16015, { actId: 0, storeIds: rows, buyCount: bought });
}

function change(session: Session, to: (rows: number[]) => number[]): void {
    const { player } = session;
    if (!player) return;
    const cart = cartOf(session, player);
    cart.rows = to(cart.rows);
    show(session, player);
}

function buy(session: Session, player: Player): void {
    const { server } = session;
    const cart = cartOf(session, player);
    const goods = cart.rows.flatMap((row): Offer[] => server.data.offers.filter(({ id }) => id === row));
    if (!goods.length) return;
    if (cart.bought >= A_DAY) return session.refuse('今日购买次数已用完');
    if (!player.bag.takes(goods, false)) return session.refuse('背包空间不足');
    const tenths = DISCOUNTS[goods.length] ?? 10;
    const price = goods.reduce((sum, { prices: [one = 0] }) => sum + Math.floor((one * tenths) / 10), 0);
    if (!server.charge(player, goods[0]?.money ?? 0, price)) return;
    for (const { itemId, count } of goods) player.bag.give(itemId, count, false);
    Object.assign(cart, { rows: [], bought: cart.bought + 1 });
    server.bagChanged(player, REASON.plain);
    show(session, player);
}
