import { Long } from '#net/messages/Long';
import { tables } from '../../../content/tables/tables';
import { type Due, stepsDue } from '../../game/activities/due';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { GuildRecord } from '../../game/guilds/records';
import { EAST, WEST } from '../../game/instances/camps';
import type { Run } from '../../game/instances/Run';
import type { RunKind } from '../../game/instances/RunKind';
import type { Seat } from '../../game/instances/Seat';
import { everybody } from '../../game/people/boards';
import type { Role } from '../../game/Role';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { nextSiege } from './week';

const [ATTACKERS, DEFENDERS] = [1, 2];
const SEATS = 5;
/** Whoever stands so near to the middle holds the palace, and earns a point each second. */
const NEAR = 4;
const KILL = 10;
const NOBODY = '守城义军';
const long = Long.createLongFromNumber;

interface Beginning {
    /** In ms. */
    siege: number;
    /** Who held the castle then. */
    holder: GuildRecord | undefined;
}
/** A fight belongs to the siege in which it began, also when it goes on beyond its hour. */
const begun = new WeakMap<Run, Beginning>();

/** The siege for which it stands, the most points in one fight, and the rewards that were taken for them. */
const scoreOf = kept('siege', () => ({ siege: 0, score: 0, taken: [] as number[] }));

function scoresAt(siege: number, { role }: Player): ReturnType<typeof scoreOf> {
    const scores = scoreOf(role);
    if (scores.siege !== siege) Object.assign(scores, { siege, score: 0, taken: [] });
    return scores;
}

/** Members of a guild who have scored, the best first; their posts stand for `unionLevel`. */
export const rankedIn = (server: GameServer, guild: GuildRecord, scored: (role: Role) => number) =>
    everybody(server)
        .map(role => ({ role, score: scored(role) }))
        .filter(({ role, score }) => score && server.guilds.of(role) === guild)
        .sort((a, b) => b.score - a.score)
        .map(({ role, score }, at) => ({
            rid: long(role.uid),
            rank: at + 1,
            roleName: role.name,
            score,
            level: role.level,
            unionLevel: server.guilds.postOf(role),
            career: role.career,
        }));

export const fightersOf = (server: GameServer, guild: GuildRecord, siege: number) =>
    rankedIn(server, guild, role => (scoreOf(role).siege === siege ? scoreOf(role).score : 0));

function tellScore(player: Player, siege: number): void {
    const { score, taken } = scoresAt(siege, player);
    player.session.send(40007, { hasReward: taken, personScore: score });
}

const tellHolder = ({ session }: Player, holder: GuildRecord | undefined): void =>
    session.send(40009, { unionId: long(holder?.id ?? 0), unionName: holder?.name ?? '', openPalace: 1 });

/** Pays for the points of the player. */
export function claimScore(server: GameServer, player: Player, id: number): void {
    const row = tables.sbkRewardpoint?.[id];
    const run = server.instances.of(player);
    const siege = (run && begun.get(run)?.siege) ?? nextSiege(server.date);
    const scores = scoresAt(siege, player);
    if (!player.session.understands(row !== undefined) || !row || scores.taken.includes(id)) return;
    if (scores.score < (row.point ?? 0)) return player.session.refuse('积分不足');
    scores.taken.push(id);
    server.instances.pay(player, shares(row.reward));
    tellScore(player, siege);
}

/** Rewards for the points of a siege, which nobody can claim once it is over. */
export function scoreDue({ date }: GameServer, { role }: Player): Due[] {
    const { siege, score, taken } = scoreOf(role);
    const rows = siege === nextSiege(date) ? Object.entries(tables.sbkRewardpoint ?? {}) : [];
    const reached = rows.flatMap(([id, { point = 0, reward }]) => (point <= score ? { id: Number(id), reward } : []));
    return stepsDue('siege', taken, reached, Number.POSITIVE_INFINITY);
}

/** The fight for the castle: its holders against all who want it. */
export function siegeKind(holderOf: (server: GameServer) => GuildRecord | undefined): RunKind {
    function beginningOf(run: Run): Beginning {
        const { server } = run;
        const known = begun.get(run) ?? { siege: nextSiege(server.date), holder: holderOf(server) };
        begun.set(run, known);
        return known;
    }

    const ranked = ({ seats }: Run): Seat[] => [...seats.values()].sort((a, b) => b.points - a.points);

    /** Whose guild a side fights for. */
    function guildOf(run: Run, side: number): GuildRecord | undefined {
        const { holder } = beginningOf(run);
        const { guilds } = run.server;
        if (side === DEFENDERS) return holder;
        const [best] = ranked(run).filter(seat => seat.side === side && !seat.isBot);
        return best?.holder ? guilds.of(best.holder.role) : guilds.all.find(guild => guild !== holder);
    }

    return {
        sides: [
            { seats: SEATS, start: WEST, bots: true },
            { seats: SEATS, start: EAST, bots: true },
        ],
        points: { kill: KILL },
        whyNot(player) {
            const { server } = player.session;
            if (server.date < nextSiege(server.date)) return '攻城尚未开始';
            return server.guilds.of(player.role) ? undefined : '请先加入行会';
        },
        sideOf: (run, { role }) => (run.server.guilds.of(role) === beginningOf(run).holder ? DEFENDERS : ATTACKERS),
        everySecond(run) {
            for (const seat of run.seats.values()) {
                const { player, side } = seat;
                if (!player || player.hp <= 0 || distance(player, run.middle) > NEAR) continue;
                seat.points++;
                run.points[side] = (run.points[side] ?? 0) + 1;
            }
        },
        tell(run, player) {
            const { siege, holder } = beginningOf(run);
            const scores = scoresAt(siege, player);
            scores.score = Math.max(scores.score, run.seats.get(player.lid)?.points ?? 0);
            const unionInfos = [ATTACKERS, DEFENDERS]
                .map(side => ({ unionName: guildOf(run, side)?.name ?? NOBODY, score: run.points[side] ?? 0 }))
                .sort((a, b) => b.score - a.score)
                .map((one, at) => ({ ...one, rank: at + 1 }));
            const systemScoreInfos = ranked(run).map(({ uid, name, points }, at) => ({
                rid: long(uid),
                rank: points ? at + 1 : 0,
                roleName: name,
                score: points,
            }));
            const guild = run.server.guilds.of(player.role);
            const personInfos = guild ? fightersOf(run.server, guild, siege) : [];
            player.session.send(40006, { unionInfos, personInfos, systemScoreInfos });
            tellHolder(player, holder);
            tellScore(player, siege);
        },
        ended(run, player, hasWon) {
            const guild = guildOf(run, hasWon ? player.side : 3 - player.side);
            const { siege } = beginningOf(run);
            for (const one of run.server.guilds.all) if (one.castle === siege) delete one.castle;
            if (guild) guild.castle = siege;
            tellHolder(player, guild);
            run.tellResult(player, 7004, `攻城结束，${guild?.name ?? NOBODY}占领了王城。`);
        },
    };
}
