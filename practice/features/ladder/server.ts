import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import { kept } from '../../game/role/kept';

const OPEN = 1;
const ATTEMPTS = 3;

const ladderOf = kept('ladder', () => ({ dan: 1, stars: 0, wins: 0, battles: 0, left: ATTEMPTS, medal: 1 }));

function tellRecord({ role, session }: Player): void {
    const { dan, stars, wins, battles, left } = ladderOf(role);
    const { name: roleName, career: job, sex } = role;
    const playerBean = { dan, stars, rank: 0, winCount: wins, totalCount: battles, roleName, job, sex };
    const counts = { leftCount: left, leftBuyCount: 0, matchState: 0, recoverTime: 0, recHis: [], todayWinCount: 0 };
    session.send(126018, { ...counts, playerBean });
}

/** Battles of three against three, for which opponents are looked for. */
export default feature({
    welcome(_server, { session }) {
        session.send(126010, OPEN);
    },
    requests: {
        126017({ player }) {
            if (player) tellRecord(player);
        },
        126044({ player }) {
            player?.session.send(126045, { level: 0, count: 0, receiveRec: [] });
        },
        256001({ player }) {
            if (player) player.session.send(256002, ladderOf(player.role).medal);
        },
        257001({ player }) {
            player?.session.send(257002, { level: 0, count: 0, receiveRec: [] });
        },
    },
});
