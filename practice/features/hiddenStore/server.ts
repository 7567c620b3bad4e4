/*
 * Keeps a separate draw of goods for each player in each of two stores, sells every drawn row once
 * and fills the store anew for free or for talismans. Opening a store makes the first draw;
 * purchases and refills then change the kept draw, and the client is told after each.
 */
import { feature, type OwnStore } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { record } from '../../game/requests/store';
import { kept } from '../../game/role/kept';
import { goods, OLDER, olderGoods, STORE } from './content';

/**
 * Of ten goods, so a refill may bring back some of the same rows.
 */
const DRAWN = 6;
/** Seconds between two times at which it is filled free of charge, and talismans for any other time. */
const [SPAN, TALISMANS, PRICE] = [7200, 2, 20];
const [FREE, PAID] = [0, 1];

/** `next`: when it can be filled anew, in seconds. */
const nothing = () => ({ rows: [] as number[], bought: [] as number[], next: 0 });
const hiddenStores = [
    { id: STORE, goods, drawOf: kept('hiddenStore', nothing) },
    { id: OLDER, goods: olderGoods, drawOf: kept('olderHiddenStore', nothing) },
] as const;
type HiddenStore = (typeof hiddenStores)[number];

/**
 * The two lists have no ids in common, so a row alone is enough to find its store.
 */
const selling = (row: number): HiddenStore | undefined => hiddenStores.find(({ goods }) => goods[row]);

function fill(server: GameServer, { role }: Player, { goods, drawOf }: HiddenStore): void {
    const left = Object.keys(goods).map(Number);
    // Each pick is cut out of `left`, so no row is drawn twice. With fewer goods than picks, the
    // later ones come out empty and `flat` drops them.
    const rows = Array.from({ length: DRAWN }, () => left.splice(Math.floor(server.random() * left.length), 1)).flat();
    // `next` is left alone: setting it is up to the caller, since a paid refill must not move the
    // free one.
    Object.assign(drawOf(role), { rows, bought: [] });
}

function tell(server: GameServer, { role, session }: Player, { id: storeClassId, drawOf }: HiddenStore): void {
    const { rows, bought, next } = drawOf(role);
    const isFree = next <= server.seconds;
    session.send(16003, {
        state: Number(isFree),
        nextFreshTime: isFree ? 0 : next,
        storeClassId,
        storeInfo: rows.map(id => ({ ...record(id, role, server.date), buyState: Number(bought.includes(id)) })),
    });
}

const asStore = (store: HiddenStore): OwnStore => ({
    open(server, player) {
        const draw = store.drawOf(player.role);
        // Holds for a store never opened before. Opened at second 1000, it can be filled for free
        // from 8200 on; later visits show the same rows, even after that time.
        if (!draw.rows.length) {
            fill(server, player, store);
            draw.next = server.seconds + SPAN;
        }
        tell(server, player, store);
    },
    // Refuses rows that weren't drawn or are already bought, and more than one piece at a time.
    offers({ role }, row, count) {
        const { rows, bought } = store.drawOf(role);
        return rows.includes(row) && !bought.includes(row) && count === 1;
    },
});

export default feature({
    bought(server, player, row) {
        const store = selling(row);
        // Purchases from other stores are reported here too and are passed over.
        if (!store) return;
        const draw = store.drawOf(player.role);
        draw.bought.push(row);
        if (draw.bought.length === draw.rows.length) draw.next = 0; // who buys all of it needn't wait
        tell(server, player, store);
    },
    stores: Object.fromEntries(hiddenStores.map(store => [store.id, asStore(store)])),
    requests: {
        16007({ server, player }, kind, id) {
            const store = hiddenStores.find(one => one.id === id);
            const isMeant = store !== undefined && (kind === FREE || kind === PAID);
            if (!player?.session.understands(isMeant) || !store) return;
            const draw = store.drawOf(player.role);
            if (kind === FREE) {
                if (draw.next > server.seconds) return player.session.refuse('免费刷新时间未到');
                draw.next = server.seconds + SPAN;
            } else if (!server.charge(player, TALISMANS, PRICE)) return;
            fill(server, player, store);
            tell(server, player, store);
        },
    },
});
