import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { Convoy, HIGHWAY } from '../../game/instances/Convoy';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { carts, DRAWN, ROAD } from './content';

const [A_DAY, LASTS, REVIVAL] = [3, 600, 15];
const LOCAL = 1;
const ROBBERS = 2;

interface Escort {
    readonly uid: number;
    /** Row of `biaoche`. */
    readonly id: number;
    readonly convoy: Convoy;
}

/** `cart`: the one that is on its way; `claim`: an escort that has ended and isn't paid yet. */
const notesOf = kept('escorts', () => ({ done: 0, cart: 0, claim: null as { id: number; success: boolean } | null }));

const underway = new WeakMap<GameServer, Map<number, Escort>>();
function escorts(server: GameServer): Map<number, Escort> {
    const all = underway.get(server) ?? new Map<number, Escort>();
    underway.set(server, all);
    return all;
}

function tell(server: GameServer, { role, lid, session }: Player): void {
    const escort = escorts(server).get(lid);
    session.send(105002, {
        ...{ count: notesOf(role).done, countLimit: A_DAY, insure: 0, localCfgId: escort?.id ?? 0 },
        ...{
            lid: escort ? Long.createLongFromNumber(escort.convoy.cart.lid) : Long.Zero,
            endTime: escort?.convoy.until ?? 0,
            auto: 0,
        },
        ...{ type: escort ? LOCAL : 0, crossCount: 0, crossCountLimit: 0, crossCfgId: 0 },
    });
}

function tellResult({ role, session }: Player): void {
    const { claim } = notesOf(role);
    if (claim) session.send(105003, { success: claim.success, type: LOCAL, cfgId: claim.id });
}

function start(server: GameServer, player: Player, id: number): void {
    const row = carts[id];
    const drawn = DRAWN[id];
    const run = server.world.fields.get(ROAD)?.run;
    const notes = notesOf(player.role);
    if (!row || !drawn || !run || player.hp <= 0) return player.session.refuse('无法开始护送');
    if (escorts(server).has(player.lid)) return goToCart(server, player);
    if (notes.claim) return tellResult(player);
    if (player.role.level < (row.level ?? 0)) return player.session.refuse(`${row.level}级开启`);
    if (notes.done >= A_DAY) return player.session.refuse('今日护送次数已用完');
    const [cost] = shares(row.cost);
    if (cost && !server.charge(player, cost.itemId, cost.count)) return;
    const robbers = { breed: drawn.robbers, count: ROBBERS };
    const convoy = Convoy.start(run, HIGHWAY, { breed: drawn.breed, lasts: LASTS, robbers });
    if (!convoy) return;
    escorts(server).set(player.lid, { uid: player.lid, id, convoy });
    notes.done++;
    notes.cart = id;
    server.saves.changed();
    tell(server, player);
    goToCart(server, player);
}

function goToCart(server: GameServer, player: Player): void {
    const escort = escorts(server).get(player.lid);
    if (!escort || player.hp <= 0) return;
    const { x, y } = escort.convoy.cart;
    server.world.moveTo(player, ROAD, x - 1, y + 1);
}

function end(server: GameServer, escort: Escort, success: boolean): void {
    escorts(server).delete(escort.uid);
    escort.convoy.end();
    const role = server.roleOf(escort.uid);
    if (role) Object.assign(notesOf(role), { cart: 0, claim: { id: escort.id, success } });
    server.saves.changed();
    const player = server.find(escort.uid);
    if (!player) return;
    tellResult(player);
    tell(server, player);
}

export default feature({
    events: {
        [ROAD]: {
            sides: [{ seats: 100, start: HIGHWAY.start }],
            revival: { after: REVIVAL, at: 'start' },
            everySecond(run) {
                for (const escort of [...escorts(run.server).values()]) {
                    const outcome = escort.convoy.drive(run.people.filter(({ lid }) => lid === escort.uid));
                    if (outcome !== undefined) end(run.server, escort, outcome);
                }
            },
            fell(run, fallen) {
                const escort = [...escorts(run.server).values()].find(({ convoy }) => convoy.cart === fallen);
                if (escort) end(run.server, escort, false);
            },
        },
    },
    welcome(server, player) {
        const notes = notesOf(player.role);
        // the world has begun anew since then
        if (notes.cart && !escorts(server).has(player.lid))
            Object.assign(notes, { cart: 0, claim: { id: notes.cart, success: false } });
        tell(server, player);
        player.session.send(105010, { localRobCount: 0, crossRobCount: 0 });
        tellResult(player);
    },
    newDay(server, player) {
        notesOf(player.role).done = 0;
        tell(server, player);
    },
    requests: {
        105001({ server, player }, id) {
            if (player) start(server, player, id);
        },
        105006({ server, player }, type) {
            const escort = player && escorts(server).get(player.lid);
            if (escort && player.session.understands(type === LOCAL)) end(server, escort, false);
        },
        105007({ server, player }, type) {
            if (player?.session.understands(type === LOCAL)) goToCart(server, player);
        },
        105011({ server, player }, kind) {
            const notes = player && notesOf(player.role);
            const row = carts[notes?.claim?.id ?? 0];
            if (!player || !notes?.claim || !row || !player.session.understands(kind === 0 || kind === 1)) return;
            const [cost] = shares(row.rewardrate);
            if (kind === 1 && cost && !server.charge(player, cost.itemId, cost.count)) return;
            const won = [...shares(notes.claim.success ? row.reward : row.failreward), ...shares(row.reward2)];
            notes.claim = null;
            server.saves.changed();
            server.instances.pay(
                player,
                won.map(({ itemId, count }) => ({ itemId, count: count * (1 + kind) })),
            );
            if (player.role.map === ROAD) server.instances.leave(player);
        },
    },
});
