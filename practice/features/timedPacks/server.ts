/*
 * Hands out the free packs of each chain one at a time and adds the contents of a bundle once it
 * is paid. A role keeps, per activity, the packs it has taken and the time from which the next may
 * be claimed; a successful claim moves both on and tells the client.
 */
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { free, packedIn } from './content';

/**
 * In seconds, as `server.seconds` is compared with it.
 */
const PAUSE = 5 * 60;

interface Chain {
    taken: number[];
    /** When the next pack comes, in seconds. */
    due: number;
}

const chainsOf = kept<Record<number, Chain>>('timedPacks', () => ({}));

function chainOf(server: GameServer, { role }: Player, id: number): Chain {
    const chains = chainsOf(role);
    // A new chain is due at once, so the first pack needs no waiting.
    chains[id] ??= { taken: [], due: server.seconds };
    return chains[id];
}

function tell(server: GameServer, player: Player, activityId: number): void {
    const { taken, due } = chainOf(server, player, activityId);
    const rest = Object.keys(free[activityId] ?? {})
        .map(Number)
        .filter(id => !taken.includes(id));
    // The times hold if each pack is claimed as soon as it comes. After a claim at second 1000,
    // pack 2 is announced for 1300 and pack 3 for 1600.
    const timingData = rest.map((key, at) => ({ key, value: due + at * PAUSE }));
    player.session.send(4284, { activityId, datas: taken, timingData });
}

export default feature({
    welcome(server, player) {
        for (const id of Object.keys(free)) tell(server, player, Number(id));
    },
    paid(server, player, product) {
        server.instances.pay(player, shares(packedIn(product)));
    },
    claims(server, player, activity, goal) {
        const pack = free[activity]?.[goal];
        if (!pack) return false;
        const chain = chainOf(server, player, activity);
        const next = Object.keys(free[activity] ?? {})
            .map(Number)
            .find(id => !chain.taken.includes(id));
        // Packs go strictly in order of their ids; one out of turn is refused even when the time
        // has come.
        if (next !== goal || chain.due > server.seconds) player.session.refuse('尚未达成领取条件');
        else if (server.activities.give(player, shares(pack.reward))) {
            chain.taken.push(goal);
            // Counted from the claim and not from the old due time, so claiming late delays the
            // rest of the chain.
            chain.due = server.seconds + PAUSE;
            tell(server, player, activity);
        }
        return true;
    },
});
