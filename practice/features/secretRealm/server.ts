/*
 * Runs the treasure realm: players enter, fly to random places, may find something on each flight,
 * and buy swallows to pay for more. Two kinds of state are kept apart: the day's flights and
 * purchases belong to the role, while the treasures left belong to the run and are held only in
 * memory. After a flight, or a purchase made inside the realm, the client is sent both anew.
 */
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { Run } from '../../game/instances/Run';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { FLIGHTS, goals, purchases, REALM, STOCK, SWALLOW, treasures } from './content';

/** How often a flight finds something. */
const LUCK = 0.4;

/**
 * `flown` decides what is free and when the day's limit is reached; `bought` + 1 is the key of the
 * next price.
 */
const flightsOf = kept('secretRealm', () => ({ flown: 0, bought: 0 }));

/** What still lies in a run's realm: treasure -> count. */
const stocks = new WeakMap<Run, Record<number, number>>();
/**
 * The first call for a run copies STOCK, so finds there never drain the shared constant and each
 * new run starts full. Being weakly held, a stock can vanish with its run.
 */
function stockOf(run: Run): Record<number, number> {
    const stock = stocks.get(run) ?? { ...STOCK };
    stocks.set(run, stock);
    return stock;
}

function tell(run: Run, { role, session }: Player): void {
    const { flown, bought } = flightsOf(role);
    const stock = stockOf(run);
    session.send(220004, { count: flown, buyCount: bought });
    // Treasures that are used up stay in the list with a count of 0, beside the number the realm
    // began with.
    session.send(220005, {
        count: Object.values(stock).reduce((sum, left) => sum + left, 0),
        beanList: Object.entries(treasures).map(([id, { reward }]) => ({
            cfgId: Number(id),
            itemId: shares(reward)[0]?.itemId ?? 0,
            count: stock[Number(id)] ?? 0,
            cfgCount: STOCK[Number(id)] ?? 0,
        })),
    });
}

/** One of all that lie there, each as likely as any other. */
function find(server: GameServer, stock: Record<number, number>): number {
    // One element for each piece left, so a treasure with 20 of 36 pieces is drawn in 20 of 36
    // finds.
    const all = Object.entries(stock).flatMap(([id, left]) => Array.from({ length: left }, () => Number(id)));
    // 0 means that nothing was found, and no treasure has that id. An empty realm gives 0 as well,
    // because the index then hits nothing.
    return server.random() < LUCK ? (all[Math.floor(server.random() * all.length)] ?? 0) : 0;
}

function fly(server: GameServer, player: Player, run: Run, times: number): void {
    const flights = flightsOf(player.role);
    // A batch is refused whole: after 55 flights ten more are too many, though single ones still
    // go through.
    if (flights.flown + times > FLIGHTS.most) return player.session.refuse('今日随机飞次数已用完');
    // Swallows due once the free flights are taken off: with 3 flown, a batch of 10 has 2 free and
    // costs 8. Without the lower bound of 0, having flown more than the free ones would raise the
    // price.
    const price = times - Math.min(times, Math.max(0, FLIGHTS.free - flights.flown));
    // Comes before any change, so a player who can't pay loses neither flights nor treasures.
    if (price && !server.charge(player, SWALLOW, price)) return;
    const stock = stockOf(run);
    for (let flight = 0; flight < times; flight++) {
        // Counted singly, so that a goal in the middle of a batch is met too: ten flights after 15
        // pass the 20th and pay its reward.
        flights.flown++;
        const goal = Object.values(goals).find(({ num }) => num === flights.flown);
        const id = find(server, stock);
        // Taken off at once, so the next flight of the same batch can't find this piece again.
        if (id) stock[id] = (stock[id] ?? 1) - 1;
        server.instances.pay(player, [...shares(treasures[id]?.reward), ...shares(goal?.reward)]);
    }
    const { grid } = run.field;
    const [x, y] = [Math.floor(server.random() * grid.columns), Math.floor(server.random() * grid.rows)];
    // The random tile may be blocked, so the player is set down at the nearest one that fits.
    const goal = grid.nearest(x, y, run.field.isBlocked);
    server.world.moveTo(player, run.field.id, goal.x, goal.y);
    tell(run, player);
}

export default feature({
    runs: {
        [REALM]: {
            waits: true,
            revival: { at: 'start' },
            tell,
            // nobody fights here, so nobody fails
            ended: (run, player, hasWon) => run.tellOutcome(player, hasWon, undefined, '时间已到'),
        },
    },
    newDay(_server, { role }) {
        Object.assign(flightsOf(role), { flown: 0, bought: 0 });
    },
    requests: {
        220002({ server, player }) {
            if (player) server.instances.enter(player, REALM);
        },
        220006({ server, player }, times) {
            const run = player && server.instances.of(player);
            if (!player?.session.understands(FLIGHTS.steps.some(step => step === times))) return;
            // A flight asked for outside the realm, or in some other run, does nothing.
            if (run?.id === REALM) fly(server, player, run, times);
        },
        220007({ server, player }, packs) {
            if (!player?.session.understands(packs > 0)) return;
            const flights = flightsOf(player.role);
            // Each pack is priced and paid by itself, as the price climbs. If the money runs out
            // at the third, the first two stay bought.
            for (let pack = 0; pack < packs; pack++) {
                // The table's length is the daily limit: after five purchases there is no sixth
                // row, and so no cost.
                const [cost] = shares(purchases[flights.bought + 1]?.cost);
                if (!cost) return player.session.refuse('今日购买次数已用完');
                if (!server.charge(player, cost.itemId, cost.count)) return;
                flights.bought++;
                server.instances.pay(player, [{ itemId: SWALLOW, count: FLIGHTS.pack }]);
            }
            // Swallows may be bought anywhere, but only a run of the realm has a stock to report.
            const run = server.instances.of(player);
            if (run?.id === REALM) tell(run, player);
        },
    },
});
