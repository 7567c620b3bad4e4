/*
 * Runs the hunts in the tomb: a player pays for digs, each dig draws one prize from a stock shared
 * by all players, and the clients are told what is left. `digFor` is the way in; it repeats `dig`
 * until the number asked for is reached or a dig brings nothing, then sends the results. Own hunts
 * come from the book of each role, finds from a record kept here, and figures for everybody are
 * summed over all saved roles. Pearls are steps on the player's own number of hunts and are
 * claimed by request or handed over through `due`.
 */
import { Long } from '#net/messages/Long';
import { stepsDue } from '../../game/activities/due';
import { bookOf, claimStep, type DrawRule, draw, winsOf } from '../../game/draws/draw';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { GROUNDS, LUCK, OWN_LUCK, PEARLS, pearls, TOMB, treasures, WEEKEND, WISH } from './content';

const [TICKET, DIAMONDS] = [28, 2];
/** What a ticket costs that a player lacks. */
const PRICE = 20;
const TIMES: readonly number[] = [1, 10];

type Treasure = (typeof treasures)[number];

/** Treasure -> how many a role has found. */
const foundBy = kept('mapHunts', (): Record<number, number> => ({}));
/**
 * The id of a treasure contains its activity (100 * activity + place), so the same item in two
 * hunts has two separate stocks.
 */
const found = ({ saves }: GameServer, id: number): number =>
    saves.roles().reduce((sum, role) => sum + (foundBy(role)[id] ?? 0), 0);
/** Hunts of everybody. */
const hunts = (server: GameServer, id: number): number =>
    server.saves.roles().reduce((sum, role) => sum + bookOf(server, role, id).total, 0);

/**
 * Mixes two views: `todayCount` is the player's own, while `summaryCount` and `specialList` cover
 * everybody.
 */
function counts(server: GameServer, { role }: Player, activityId: number) {
    const own = treasures.filter(one => one.activityId === activityId);
    return {
        activityId,
        todayCount: bookOf(server, role, activityId).today,
        summaryCount: hunts(server, activityId),
        specialList: own.map(({ id }) => ({ treasureId: id, count: found(server, id) })),
    };
}

/** One dig, for a ticket or for what one costs. */
function dig(server: GameServer, player: Player, activityId: number): Treasure | null {
    // Worked out anew for each dig, so the ninth of ten digs already misses a prize whose last
    // piece went with the eighth. The order of the table is kept, which the certain prize below
    // relies on.
    const lots = treasures
        .filter(one => one.activityId === activityId && found(server, one.id) < one.left)
        .map(one => ({ ...one, count: 1 }));
    // The dig about to happen is not in the book yet, hence the 1: with 599 own hunts, 600 % 600
    // is 0 and this one is certain. The same goes for the 100th hunt of everybody.
    const isOwn = activityId === WEEKEND && (bookOf(server, player.role, activityId).total + 1) % OWN_LUCK === 0;
    const isCertain = isOwn || (hunts(server, activityId) + 1) % LUCK === 0;
    const rule: DrawRule<(typeof lots)[number]> = {
        id: activityId,
        lots: isCertain ? lots.slice(0, 1) : lots,
        isStored: true,
        // Tickets go first. Someone with three tickets who digs ten times pays 20 diamonds for
        // each dig from the fourth on.
        cost: () => [player.bag.total(TICKET) > 0 ? { itemId: TICKET, count: 1 } : { itemId: DIAMONDS, count: PRICE }],
    };
    const [won] = draw(server, player, rule, 1) ?? [];
    // Without a win nothing is added to the finds, so the stock stays as it was.
    if (!won) return null;
    const own = foundBy(player.role);
    own[won.id] = (own[won.id] ?? 0) + 1;
    return won;
}

function tellLog(server: GameServer, { lid, session }: Player, activityId: number): void {
    // Copied before it is reversed, because `reverse` would turn the server's own list around.
    // `records` keeps the order of `log`, which lets the filter below look up the finder by place.
    const log = [...winsOf(server, activityId)].reverse();
    const records = log.map(({ uid, itemId, name }) => ({ id: Long.createLongFromNumber(uid), itemId, name }));
    session.send(11027, { activityId, records, recordByPrivate: records.filter((_, at) => log[at]?.uid === lid) });
}

/** How often the player has dug, as the page of the activity reads it; `undefined`: it is no hunt on a map. */
export function ownCount(server: GameServer, { role }: Player, activityId: number) {
    if (!GROUNDS.includes(activityId)) return undefined;
    const treasure = PEARLS.includes(activityId) ? 'HUNT_TOTAL_RATE_NUM' : '0';
    return { treasure, count: bookOf(server, role, activityId).total };
}

/** Who has heard with his dig what lies on the map. */
const informed = new WeakSet<Player>();

/** How near everybody is to the weekend's great prize, and what was found; a client that hears of 0 asks again at once. */
function tellWeekend(server: GameServer, player: Player, finder: number): void {
    // After 250 hunts this is 50; after 300 the remainder is 0 and 1 is sent instead.
    const summaryCount = Math.max(1, hunts(server, WEEKEND) % LUCK);
    const { specialList } = counts(server, player, WEEKEND);
    player.session.send(11031, { specialList, summaryCount, roleId: Long.createLongFromNumber(finder) });
}

/**
 * The book holds the index of a step, but the message names its number of hunts: index 3 of 54011
 * becomes `54011#10`.
 */
function tellPearls(server: GameServer, { role, session }: Player): void {
    const taken = (id: number): string[] =>
        bookOf(server, role, id).taken.map(
            index => `${id}#${pearls.find(one => one.id === id && one.index === index)?.num}`,
        );
    session.send(4166, PEARLS.flatMap(taken));
}

/** Digs as often as it can be paid; answers false for hunts that take place elsewhere. */
export function digFor(server: GameServer, player: Player, activityId: number, times: number): boolean {
    if (!GROUNDS.includes(activityId)) return false;
    // Other numbers than 1 and 10 end here, yet the answer is true, since the activity does belong
    // to these hunts.
    if (!player.session.understands(TIMES.includes(times))) return true;
    if (player.role.map !== TOMB) {
        player.session.refuse('请前往始皇宝库寻宝');
        return true;
    }
    const won: Treasure[] = [];
    // Stops at the first dig that brings nothing. What was won before stays won, and all messages
    // below go by the digs made, not by those asked for.
    while (won.length < times) {
        const one = dig(server, player, activityId);
        if (!one) break;
        won.push(one);
    }
    if (!won.length) return true;
    // Only the first of the two pearl hunts pays coins, one for each dig that was made.
    if (activityId === PEARLS[0]) {
        player.bag.give(WISH, won.length, true);
        server.bagChanged(player, REASON.plain);
    }
    const item = won.map(({ itemId }) => ({ uniqueId: Long.Zero, itemId, count: 1, jiPinBean: null }));
    // Taken after the last dig, so the figures include all of them.
    const told = counts(server, player, activityId);
    player.session.send(11025, { ...told, item, count: won.length });
    player.session.send(11012, { activityId, item, count: won.length, huntCount: told.todayCount });
    const count = ownCount(server, player, activityId);
    player.session.send(11032, { activityId, specialPersonList: count ? [count] : [] });
    if (activityId === WEEKEND) {
        player.freeFlights = 1;
        informed.add(player);
        for (const other of server.players()) if (other.role.map === TOMB) tellWeekend(server, other, player.lid); // what was found is gone for all
    }
    tellLog(server, player, activityId);
    return true;
}

export default feature({
    events: { [TOMB]: {} },
    welcome: tellPearls,
    // Hands over every step within the player's own hunts, together with those already taken. With
    // 12 hunts these are the steps for 1, 5 and 10. The index serves as `id` because `taken` is
    // kept by index.
    due: (server, player) =>
        PEARLS.flatMap(activity => {
            const { total, taken } = bookOf(server, player.role, activity);
            const reached = pearls.filter(({ id, num }) => id === activity && num <= total);
            return stepsDue(
                `pearl ${activity}`,
                taken,
                reached.map(({ index: id, itemid: reward }) => ({ id, reward })),
            );
        }),
    requests: {
        // The client names a step by its number of hunts, which must match one in the list. The
        // list of taken pearls is sent again only if `claimStep` agrees.
        4165({ server, player }, activityId, count) {
            const pearl = pearls.find(one => one.id === activityId && one.num === count);
            if (!player?.session.understands(pearl !== undefined) || !pearl) return;
            const step = { id: pearl.index, count, rewards: shares(pearl.itemid) };
            if (claimStep(server, player, activityId, step)) tellPearls(server, player);
        },
        // `delete` answers true if the player was marked by his own dig. That one request is
        // passed over, as he has just been told, and the mark is gone, so the next one is
        // answered. The 0 stands for no finder.
        11030({ server, player }, activityId) {
            if (player && activityId === WEEKEND && !informed.delete(player)) tellWeekend(server, player, 0);
        },
        11035({ server, player }) {
            if (player) tellWeekend(server, player, 0);
        },
        11013({ server, player }, activityId) {
            if (player && GROUNDS.includes(activityId)) player.session.send(11026, counts(server, player, activityId));
        },
        11018({ server, player }, activityId) {
            if (player && GROUNDS.includes(activityId)) tellLog(server, player, activityId);
        },
    },
});
