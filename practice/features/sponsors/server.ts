/*
 * Trades treasures for points and points for lingfu or ingots, and rewards roles for the equipment
 * they collect. Kills may put treasures into the bag, handing them in gives points, and an
 * exchange spends the points against recharged yuan or the daily ingot limit. Collecting a listed
 * piece makes a row of the role's own claimable and may also enter the role in a list of first
 * finders that the whole server shares. Claims and totals live in the role's kept state, and a
 * claim is recorded only once the reward was given.
 */
import { ITEM } from '../../../content/tables/items/ids';
import { dayNumber } from '../../game/activities/calendar';
import { stepsDue } from '../../game/activities/due';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { REASON } from '../../game/role/Bag';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { ACTIVITY, caps, dropRows, FINDERS, FIRST, FIRST_DAYS, POINTS, SECOND, TREASURES, taken } from './content';

/**
 * Sent to the client as they are; the list of finders adds a status of 0 for a role that is not
 * among them.
 */
const STATE = { ready: 1, claimed: 2 } as const;
/** One enemy in so many leaves a treasure, and each further treasure is so much rarer. */
const RARE = 10;
/**
 * Its logarithm is a divisor in `did`, so it has to stay above 1.
 */
const RARER = 2;
/** From this level on more ingots a day are exchanged. */
const SENIOR = 8;

/**
 * `ingots` belongs to the day in `day` alone. `drops` maps the id of a row to its STATE, and a
 * missing entry means that the piece was not collected yet.
 */
const keptOf = kept('sponsors', () => ({
    spentYuan: 0,
    day: 0,
    ingots: 0,
    drops: {} as Record<number, number>,
    /** Rewards for what the role found first on this server. */
    firsts: [] as number[],
}));

const yuanLeft = ({ role }: Player): number => (role.paid?.ever ?? 0) - keptOf(role).spentYuan;

/**
 * The first look on a new day sets the count back to 0. Read `ingots` through here, and add to it
 * only after this has run, or yesterday's sum would be carried on.
 */
function ingotsToday(server: GameServer, player: Player): number {
    const own = keptOf(player.role);
    const day = dayNumber(server.date);
    if (own.day !== day) Object.assign(own, { day, ingots: 0 });
    return own.ingots;
}

const tellExchange = (server: GameServer, player: Player): void =>
    player.session.send(10053, { recharge: yuanLeft(player), yuanBao: ingotsToday(server, player) });

const tellDrops = ({ role, session }: Player): void =>
    session.send(4192, {
        activityID: ACTIVITY.own,
        rewards: Object.entries(keptOf(role).drops).map(([id, state]) => ({ cfgId: Number(id), state })),
    });

/** The row that pays for finding the same oneself. */
const ownOf = (first: number): number => first - 41901 + 45501;

/** Who has found first what a row pays for, by their ids. */
function findersOf({ saves }: GameServer, id: number): number[] {
    // One list of role ids for each row, built on first use and changed only by `did` afterwards.
    const all = saves.shared<Record<number, number[]>>('firstFinders', () => ({}));
    // The start of a list comes from roles whose own row already has a state, ready or claimed.
    // For 41901 that is row 45501, as 41901 - 41901 + 45501 = 45501.
    all[id] ??= saves
        .roles()
        .flatMap(role => (keptOf(role).drops[ownOf(id)] ? role.uid : []))
        .slice(0, FINDERS);
    return all[id];
}

const tellFinders = (server: GameServer, { role, session }: Player): void =>
    session.send(
        4065,
        Object.values(dropRows).flatMap(({ id = 0, activityId }) => {
            if (activityId !== ACTIVITY.all) return [];
            const finders = findersOf(server, id);
            const playNames = finders.map(uid => server.roleOf(uid)?.name ?? '');
            const isClaimed = keptOf(role).firsts.includes(id);
            // Claimed is tested first, because a role stays in the list of finders after it has
            // claimed.
            const status = isClaimed ? STATE.claimed : finders.includes(role.uid) ? STATE.ready : 0;
            return { recycleCfgId: id, times: playNames.length, status, playNames };
        }),
    );

/**
 * Turns in the whole stock of each treasure. An id that is unknown, or listed twice, finds nothing
 * to pay with and is passed over without stopping the others.
 */
function handIn(server: GameServer, player: Player, ids: readonly number[]): void {
    for (const id of ids) {
        const row = taken[id];
        const count = row?.itemid ? player.bag.total(row.itemid) : 0;
        // Only the first share of the reward counts; it is paid once for each piece handed in.
        const [reward] = shares(row?.reward);
        if (!row?.itemid || !reward || !count || !player.bag.pay(row.itemid, count)) continue;
        player.bag.give(reward.itemId, reward.count * count, true);
    }
    server.bagChanged(player, REASON.plain);
}

/** `asked`: points; 0: as many as possible. */
function exchange(server: GameServer, player: Player, asked: number, isFirst: boolean): void {
    // `isFirst` trades points for lingfu, limited by recharged yuan not yet used up; otherwise
    // they become ingots, limited by what is left of the day's cap.
    const own = keptOf(player.role);
    const cap = caps[player.role.level >= SENIOR ? 2 : 1]?.yuanbaomax ?? 0;
    const { points, gain } = isFirst ? FIRST : SECOND;
    const open = isFirst
        ? Math.floor(yuanLeft(player) / FIRST.yuan)
        : Math.floor((cap - ingotsToday(server, player)) / gain);
    // A remainder is not charged: with a price of 50, asking for 120 points makes 2 trades and
    // costs 100.
    const wanted = Math.floor((asked || player.bag.total(POINTS)) / points);
    // Only an open request is cut down to the limit. A stated sum beyond it is refused below
    // rather than partly filled.
    const times = asked ? wanted : Math.min(wanted, open);
    if (wanted < 1 || asked < 0) return player.session.refuse('赞助点不足，无法兑换');
    if (times < 1 || times > open)
        return player.session.refuse(isFirst ? '真实充值金额不足，无法兑换' : '今日剩余可兑换元宝不足，无法兑换');
    // Nothing has changed up to here, so a failed charge leaves the bag and the counters as they
    // were.
    if (!server.chargeAll(player, [{ itemId: POINTS, count: times * points }])) return;
    player.bag.give(isFirst ? ITEM.lingfu : ITEM.ingots, times * gain, false);
    // Yuan used here are gone for later exchanges, while the ingots count only until the day
    // changes.
    if (isFirst) own.spentYuan += times * FIRST.yuan;
    else own.ingots += times * gain;
    server.bagChanged(player, isFirst ? REASON.plain : REASON.exchanged); // clients show ingots in a window then
    tellExchange(server, player);
}

function claim(server: GameServer, player: Player, ids: readonly number[]): void {
    const { drops } = keptOf(player.role);
    for (const id of ids) {
        // The state guards against a second payout, also when an id is repeated in one request. If
        // giving fails, the row stays ready and can be claimed again.
        if (drops[id] !== STATE.ready || !server.activities.give(player, shares(dropRows[id]?.reward))) continue;
        drops[id] = STATE.claimed;
    }
    tellDrops(player);
}

/** Pays for what the role found first on this server; false: the row is none of those. */
export function claimFirst(server: GameServer, player: Player, id: number): boolean {
    const row = dropRows[id];
    if (row?.activityId !== ACTIVITY.all) return false;
    const { firsts } = keptOf(player.role);
    // The list is filled with `role.uid` from the saves and with `player.lid` in `did`, so the two
    // must be the same id.
    if (!findersOf(server, id).includes(player.lid) || firsts.includes(id)) player.session.refuse('当前不能领取');
    else if (server.activities.give(player, shares(row.reward))) {
        firsts.push(id);
        tellFinders(server, player);
    }
    // A refused claim also returns true, since the row was dealt with here.
    return true;
}

export default feature({
    welcome(server, player) {
        tellDrops(player);
        tellFinders(server, player);
    },
    due(server, { role }) {
        const found = Object.values(dropRows).flatMap(({ id = 0, activityId, reward }) =>
            activityId === ACTIVITY.all && findersOf(server, id).includes(role.uid) ? { id, reward } : [],
        );
        return stepsDue('first', keptOf(role).firsts, found, FIRST_DAYS);
    },
    did(server, player, deed, what) {
        // With numbers from 0 up to 1 this holds for one kill in ten.
        if (deed === 'kill' && server.random() * RARE < 1) {
            // Half of the treasures are the first one, a quarter the second, and so on; the last
            // one takes the whole tail. A draw of 0.8 gives -ln(0.2) / ln(2) = 2.32, so index 2.
            // Taking 1 minus the draw keeps a 0 out of the logarithm.
            const at = Math.min(TREASURES.length - 1, Math.floor(-Math.log(1 - server.random()) / Math.log(RARER)));
            const treasure = { itemId: TREASURES[at] ?? 0, count: 1 };
            // A treasure that does not fit into the bag is lost.
            if (!player.bag.takes([treasure], true)) return;
            player.bag.give(treasure.itemId, 1, true);
            server.bagChanged(player, REASON.plain);
        }
        const { drops } = keptOf(player.role);
        const row = Object.values(dropRows).find(
            ({ activityId, equipId }) => activityId === ACTIVITY.own && Number(equipId) === what,
        );
        // A state of either kind ends it here, so a piece collected again neither reopens a
        // claimed row nor tells the client anew.
        if (deed !== 'collect' || !row?.id || drops[row.id]) return;
        drops[row.id] = STATE.ready;
        tellDrops(player);
        // Goes back from the own row to its shared partner by searching for the id that `ownOf`
        // maps onto it.
        const first = Object.values(dropRows).find(({ id = 0 }) => ownOf(id) === row.id)?.id ?? 0;
        const finders = findersOf(server, first);
        // If the call above has just built the list, this role may already be in it, because its
        // drop was marked before. The check on the id prevents a second entry.
        if (!player.session.isPerson || finders.length >= FINDERS || finders.includes(player.lid)) return;
        finders.push(player.lid);
        for (const other of server.players()) tellFinders(server, other);
    },
    requests: {
        10048({ server, player }, id) {
            if (player) handIn(server, player, [id]);
        },
        10056({ server, player }, ids) {
            if (player) handIn(server, player, ids);
        },
        10052({ server, player }) {
            if (player) tellExchange(server, player);
        },
        10054({ server, player }, points) {
            if (player) exchange(server, player, points, true);
        },
        10058({ server, player }, points) {
            if (player) exchange(server, player, points, false);
        },
        4193({ server, player }, activity, id) {
            if (player?.session.understands(activity === ACTIVITY.own)) claim(server, player, [id]);
        },
        4194({ server, player }, activity) {
            if (!player?.session.understands(activity === ACTIVITY.own)) return;
            // Passes claimed rows too; `claim` skips them.
            claim(server, player, Object.keys(keptOf(player.role).drops).map(Number));
        },
    },
});
