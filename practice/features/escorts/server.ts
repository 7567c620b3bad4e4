import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import type { Monster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { Convoy, HIGHWAY } from '../../game/instances/Convoy';
import { freeChampion } from '../../game/instances/champions';
import type { Run } from '../../game/instances/Run';
import type { RunKind } from '../../game/instances/RunKind';
import type { Seat } from '../../game/instances/Seat';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { carts, DRAWN, ELSEWHERE, FAR_ROAD, LOCAL, ROAD } from './content';
import { Merchant } from './Merchant';

/** Escorts and robberies a day, on each road. */
const [A_DAY, ROBBERIES] = [3, 4];
const [LASTS, REVIVAL] = [600, 15];
const ROBBERS = 2;
const BEAT = 100;
/** Seconds from a player's arrival, and from the last merchant's end, to the next merchant. */
const NEXT_MERCHANT = 40;

interface Escort {
    readonly uid: number;
    /** Row of `biaoche`. */
    readonly id: number;
    readonly convoy: Convoy;
    readonly merchant: Merchant | null;
}

/** `cart`: the one that is on its way; `claim`: an escort that has ended and isn't paid yet. */
const notesOf = kept('escorts', () => ({ cart: 0, claim: null as { id: number; success: boolean } | null }));
/** By the kind of road. */
const todayOf = kept('roads', () => ({ done: { [LOCAL]: 0, [ELSEWHERE]: 0 }, robbed: { [LOCAL]: 0, [ELSEWHERE]: 0 } }));

const kindOf = (id: number): number => carts[id]?.type ?? LOCAL;
const roadOf = (id: number): number => (kindOf(id) === ELSEWHERE ? FAR_ROAD : ROAD);

const underway = new WeakMap<GameServer, Map<number, Escort>>();
function escorts(server: GameServer): Map<number, Escort> {
    const all = underway.get(server) ?? new Map<number, Escort>();
    underway.set(server, all);
    for (const [uid, { convoy }] of all) if (convoy.isLost) all.delete(uid);
    return all;
}

const escortOf = (server: GameServer, cart: unknown): Escort | undefined =>
    [...escorts(server).values()].find(({ convoy }) => convoy.cart === cart);

function tell(server: GameServer, { role, lid, session }: Player): void {
    const escort = escorts(server).get(lid);
    const { done } = todayOf(role);
    const type = escort ? kindOf(escort.id) : 0;
    session.send(105002, {
        count: done[LOCAL] ?? 0,
        countLimit: A_DAY,
        localCfgId: type === LOCAL ? (escort?.id ?? 0) : 0,
        crossCount: done[ELSEWHERE] ?? 0,
        crossCountLimit: A_DAY,
        crossCfgId: type === ELSEWHERE ? (escort?.id ?? 0) : 0,
        lid: escort ? Long.createLongFromNumber(escort.convoy.cart.lid) : Long.Zero,
        endTime: escort?.convoy.until ?? 0,
        auto: 0,
        insure: 0,
        type,
    });
}

function tellRobberies({ role, session }: Player): void {
    const { robbed } = todayOf(role);
    session.send(105010, { localRobCount: robbed[LOCAL] ?? 0, crossRobCount: robbed[ELSEWHERE] ?? 0 });
}

function tellResult({ role, session }: Player): void {
    const { claim } = notesOf(role);
    if (claim) session.send(105003, { success: claim.success, type: kindOf(claim.id), cfgId: claim.id });
}

/** Sends a cart on its road. */
function depart(run: Run, uid: number, id: number, merchant: Merchant | null = null): Convoy | undefined {
    const drawn = DRAWN[id];
    if (!drawn) return undefined;
    const robbers = { breed: drawn.robbers, count: ROBBERS };
    const convoy = Convoy.start(run, HIGHWAY, { breed: drawn.breed, lasts: LASTS, robbers });
    if (!convoy) return undefined;
    convoy.cart.master = uid;
    escorts(run.server).set(uid, { uid, id, convoy, merchant });
    return convoy;
}

function start(server: GameServer, player: Player, id: number): void {
    const row = carts[id];
    const run = server.world.fields.get(roadOf(id))?.run;
    const notes = notesOf(player.role);
    const { done } = todayOf(player.role);
    const kind = kindOf(id);
    if (!row || !run || player.hp <= 0) return player.session.refuse('无法开始护送');
    if (escorts(server).has(player.lid)) return goToCart(server, player);
    if (notes.claim) return tellResult(player);
    if (player.role.level < (row.level ?? 0)) return player.session.refuse(`${row.level}级开启`);
    if ((done[kind] ?? 0) >= A_DAY) return player.session.refuse('今日护送次数已用完');
    if (server.world.holds(player, roadOf(id))) return;
    const [cost] = shares(row.cost);
    if (cost && !server.charge(player, cost.itemId, cost.count)) return;
    if (!depart(run, player.lid, id)) return;
    done[kind] = (done[kind] ?? 0) + 1;
    notes.cart = id;
    tell(server, player);
    goToCart(server, player);
}

function goToCart(server: GameServer, player: Player): void {
    const escort = escorts(server).get(player.lid);
    if (!escort || player.hp <= 0) return;
    const { x, y } = escort.convoy.cart;
    server.world.moveTo(player, roadOf(escort.id), x - 1, y + 1);
}

function end(server: GameServer, escort: Escort, success: boolean): void {
    escorts(server).delete(escort.uid);
    escort.convoy.end();
    if (escort.merchant) return escort.merchant.leave();
    const role = server.roleOf(escort.uid);
    if (role) Object.assign(notesOf(role), { cart: 0, claim: { id: escort.id, success } });
    const player = server.find(escort.uid);
    if (!player) return;
    tellResult(player);
    tell(server, player);
}

/** The robber has half of what the cart would have brought. */
function rob(server: GameServer, escort: Escort, { player }: Seat): void {
    if (!player || player.lid === escort.uid) return;
    const { robbed } = todayOf(player.role);
    const kind = kindOf(escort.id);
    robbed[kind] = (robbed[kind] ?? 0) + 1;
    const loot = shares(carts[escort.id]?.reward);
    server.instances.pay(
        player,
        loot.map(({ itemId, count }) => ({ itemId, count: Math.ceil(count / 2) })),
    );
    tellRobberies(player);
}

/** Besides the players' carts those of merchants are on the road, one at a time, as long as somebody is there. */
function callMerchant(run: Run, id: number, waits: WeakMap<Run, number>): void {
    const { server, people, field } = run;
    const isOn = [...escorts(server).values()].some(one => one.merchant && roadOf(one.id) === field.id);
    const person = people.find(({ session }) => session.isPerson);
    if (isOn || !person) {
        waits.delete(run);
        return;
    }
    const at = waits.get(run) ?? server.seconds + NEXT_MERCHANT;
    waits.set(run, at);
    if (server.seconds < at) return;
    const { level } = person.role;
    const merchant = new Merchant(server, freeChampion(server, { level, map: field.id, ...HIGHWAY.start }));
    merchant.convoy = depart(run, merchant.player.lid, id, merchant) ?? null;
    if (!merchant.convoy) merchant.leave();
}

const road = (merchandise: number): RunKind => {
    const waits = new WeakMap<Run, number>();
    return {
        sides: [{ seats: 100, start: HIGHWAY.start }],
        revival: { after: REVIVAL, at: 'start' },
        isLawless: true,
        robs({ role, lid, session }: Player, cart: Monster) {
            const escort = cart.isCart ? escortOf(session.server, cart) : undefined;
            return (
                escort !== undefined && escort.uid !== lid && (todayOf(role).robbed[kindOf(escort.id)] ?? 0) < ROBBERIES
            );
        },
        everySecond(run) {
            const { server, field, people } = run;
            for (const escort of [...escorts(server).values()]) {
                if (roadOf(escort.id) !== field.id) continue;
                const outcome = escort.convoy.drive(people.filter(({ lid }) => lid === escort.uid));
                if (outcome !== undefined) end(server, escort, outcome);
            }
            callMerchant(run, merchandise, waits);
        },
        struck({ server }, target, { player }) {
            for (const { merchant, convoy } of escorts(server).values())
                if (player && (convoy.cart === target || merchant?.player === target)) merchant?.robbedBy(player);
        },
        fell({ server }, fallen, by) {
            const escort = escortOf(server, fallen);
            if (!escort) return;
            if (by) rob(server, escort, by);
            end(server, escort, false);
        },
    };
};

export default feature({
    events: { [ROAD]: road(2), [FAR_ROAD]: road(11) },
    start(server) {
        server.clock.every(BEAT, () => {
            if (server.isWatched) for (const { merchant } of escorts(server).values()) merchant?.tick();
        });
    },
    welcome(server, player) {
        const notes = notesOf(player.role);
        // the world has begun anew since then
        if (notes.cart && !escorts(server).has(player.lid))
            Object.assign(notes, { cart: 0, claim: { id: notes.cart, success: false } });
        tell(server, player);
        tellRobberies(player);
    },
    entered: (_server, player) => tellResult(player),
    newDay(server, player) {
        Object.assign(todayOf(player.role), { done: {}, robbed: {} });
        tell(server, player);
        tellRobberies(player);
    },
    requests: {
        105001({ server, player }, id) {
            if (player) start(server, player, id);
        },
        105006({ server, player }, type) {
            const escort = player && escorts(server).get(player.lid);
            if (escort && player.session.understands(type === kindOf(escort.id))) end(server, escort, false);
        },
        105007({ server, player }, type) {
            if (player?.session.understands(type === LOCAL || type === ELSEWHERE)) goToCart(server, player);
        },
        105011({ server, player }, kind) {
            const notes = player && notesOf(player.role);
            const row = carts[notes?.claim?.id ?? 0];
            if (!player || !notes?.claim || !row || !player.session.understands(kind === 0 || kind === 1)) return;
            const [cost] = shares(row.rewardrate);
            if (kind === 1 && cost && !server.charge(player, cost.itemId, cost.count)) return;
            const won = [...shares(notes.claim.success ? row.reward : row.failreward), ...shares(row.reward2)];
            notes.claim = null;
            server.instances.pay(
                player,
                won.map(({ itemId, count }) => ({ itemId, count: count * (1 + kind) })),
            );
            if (player.role.map === ROAD) server.instances.leave(player);
        },
    },
});
