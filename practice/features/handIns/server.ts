/*
 * Takes equipment from a player's bag and gives the reward of the matching row, up to the row's
 * limit. Counts and a log are kept with each role; the log shown to clients is gathered from all
 * roles whenever it is sent, on welcome and after a successful exchange.
 */
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { everybody } from '../../game/people/boards';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { claimFirst } from '../sponsors/server';
import { ROWS } from './content';

const MOST_TOLD = 30;
const givenOf = kept('handIns', () => ({
    times: {} as Record<number, number>,
    log: [] as { id: number; at: number }[],
}));

/**
 * A row never handed in has no entry, which reads as 0.
 */
const timesOf = ({ role }: Player, id: number) => ({ recycleCfgId: id, times: givenOf(role).times[id] ?? 0 });

function tellLog(server: GameServer, player: Player): void {
    // Each entry is copied along with the name, so sorting and cutting leave the kept logs as they
    // are.
    const all = everybody(server).flatMap(role => givenOf(role).log.map(one => ({ ...one, name: role.name })));
    const newest = all.sort((a, b) => b.at - a.at).slice(0, MOST_TOLD);
    player.session.send(
        4072,
        newest.map(({ id, name }) => ({ cfgId: id, name })),
    );
}

export default feature({
    welcome(server, player) {
        player.session.send(
            4064,
            ROWS.map(({ id }) => timesOf(player, id)),
        );
        tellLog(server, player);
    },
    requests: {
        4077({ server, player }, id) {
            // Sponsors share this message, so their claim is tried first and ends the request if
            // it succeeds.
            if (player && claimFirst(server, player, id)) return;
            const row = ROWS.find(one => one.id === id);
            if (!player?.session.understands(row !== undefined) || !row) return;
            const { times, log } = givenOf(player.role);
            if ((times[id] ?? 0) >= row.count) return player.session.refuse('无剩余次数');
            const pieces = row.equipId.split('#').map(Number);
            // All checks come before the first piece is taken, so a refusal costs nothing. The
            // pieces still lie in the bag while room is checked.
            if (pieces.some(piece => !player.bag.total(piece))) return player.session.refuse('尚未集齐装备');
            if (!player.bag.takes(shares(row.reward), true)) return player.session.refuse('背包空间不足');
            for (const piece of pieces) player.bag.pay(piece, 1);
            times[id] = (times[id] ?? 0) + 1;
            log.push({ id, at: server.seconds });
            server.activities.give(player, shares(row.reward));
            player.session.send(4066, timesOf(player, id));
            for (const other of server.players()) if (other.session.isPerson) tellLog(server, other);
        },
    },
});
