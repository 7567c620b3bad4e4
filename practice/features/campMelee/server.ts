import { Long } from '#net/messages/Long';
import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import { isMonster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { GuildRecord } from '../../game/guilds/records';
import { EAST, WEST } from '../../game/instances/camps';
import { EventScores } from '../../game/instances/eventScores';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { COURT } from '../camps/content';
import { campOf } from '../camps/server';
import { FROM_LEVEL, HELP, LINES, MELEE, PLAYERS, places, results, tasks } from './content';

const meleeOf = kept('campMelee', () => ({ monsters: 0, players: 0, taken: [] as number[] }));
const scores = new EventScores('campMeleeDays');
const dwellers = LINES.map(({ breed, at, away }) => ({ breed, at, away }));

function tellCounts({ role, session }: Player): void {
    const { monsters, players } = meleeOf(role);
    session.send(274004, {
        ...{ taskDestoryFlag: 0, taskKillMonster: monsters, taskKillPlayer: players, UnionScore: monsters },
        ...{ myKillPlayer: players, myZhenYingKillPlayer: players, theyZhenYingKillPlayer: 0 },
    });
}

const tellTaken = ({ role, session }: Player): void => session.send(274002, meleeOf(role).taken);

/** What a felled player is worth; a monster is worth 1. */
const FOR_PLAYER = 5;

function guildsOf(server: GameServer) {
    const all = new Map<GuildRecord, number>();
    for (const { uid, score } of scores.ranked(server, 'score')) {
        const role = server.roleOf(uid);
        const guild = role && server.guilds.of(role);
        if (guild) all.set(guild, (all.get(guild) ?? 0) + score);
    }
    return [...all]
        .sort(([, a], [, b]) => b - a)
        .map(([{ id, name }, score], at) => ({ rank: at + 1, unionId: Long.createLongFromNumber(id), name, score }));
}

/** Yesterday's result for the player's camp, and the own place. */
function settle(server: GameServer, player: Player): void {
    const own = scores.settle(server, player);
    if (!own) return;
    const camp = campOf(server, player.role);
    let lead = 0;
    for (const { uid, score } of scores.ranked(server, 'score', dayNumber(server.date) - 1)) {
        const role = server.roleOf(uid);
        if (role) lead += campOf(server, role) === camp ? score : -score;
    }
    const items = [lead > 0 ? results.won : lead < 0 ? results.lost : results.drawn, places[own.kills]?.reward];
    server.mails.send(player, {
        ...{ title: '阵营乱斗', sender: '系统', content: '昨日阵营乱斗的胜负与击杀奖励。' },
        items: items.filter(Boolean).join('&'),
    });
}

/** The player has called for help: everybody of the same camp hears where he is. */
function callCamp(server: GameServer, { lid, name, x, y, role }: Player): void {
    const zhenYing = campOf(server, role);
    const call = { rid: Long.createLongFromNumber(lid), roleName: name, x, y, mapId: role.map, zhenYing };
    for (const other of server.players())
        if (other.role !== role && zhenYing && campOf(server, other.role) === zhenYing)
            other.session.send(262014, call);
}

export default feature({
    events: {
        [MELEE]: {
            sides: [
                { seats: 200, start: WEST },
                { seats: 200, start: EAST },
            ],
            sideOf: ({ server }, { role }) => campOf(server, role) || COURT, // who has no camp yet fights for the court
            crowd: dwellers,
            revival: { after: 5, at: 'start' },
            whyNot: ({ role }) => (role.level < FROM_LEVEL ? `需要达到${FROM_LEVEL}级` : undefined),
            tell({ crowd }, player) {
                const { session } = player;
                tellCounts(player);
                session.send(251004, {
                    ...{ mapCfgId: MELEE, monsterList: [], monsterTimeList: [] },
                    hpList: dwellers.map(one => ({ key: one.breed, value: crowd.healthOf(one) })),
                });
                const { server } = session;
                session.send(274005, {
                    killPlayerRank: scores.ranked(server, 'kills').map(one => ({
                        ...{ rank: one.ranking, rid: Long.createLongFromNumber(one.uid), name: one.name },
                        killPlayerCount: one.score,
                    })),
                    unionScoreRank: guildsOf(server),
                });
            },
            fell({ server }, fallen, by) {
                const player = by?.player;
                if (!player) return;
                const today = scores.today(server, player.role);
                if (isMonster(fallen)) {
                    meleeOf(player.role).monsters++;
                    today.score++;
                } else if (campOf(server, fallen.role) !== campOf(server, player.role)) {
                    meleeOf(player.role).players++;
                    today.kills++;
                    today.score += FOR_PLAYER;
                }
                server.saves.changed();
            },
        },
    },
    uses: {
        [HELP](_, { role, session }) {
            if (role.map === MELEE) return 1;
            session.refuse('只能在阵营乱斗中使用');
            return 0;
        },
    },
    welcome: (_, player) => tellTaken(player),
    newDay(server, player) {
        settle(server, player);
        Object.assign(meleeOf(player.role), { monsters: 0, players: 0, taken: [] });
        tellTaken(player);
    },
    requests: {
        8067({ server, player }) {
            if (player) callCamp(server, player);
        },
        274001({ server, player }) {
            if (player) server.instances.visit(player, MELEE);
        },
        274003({ server, player }, id) {
            const task = tasks[id];
            if (!player?.session.understands(task !== undefined) || !task) return;
            const { monsters, players, taken } = meleeOf(player.role);
            const done = task.type === PLAYERS ? players : monsters;
            if (taken.includes(id) || done < (task.rate ?? 0)) return player.session.refuse('当前不能领取');
            taken.push(id);
            server.instances.pay(player, shares(task.award));
            server.saves.changed();
            tellTaken(player);
        },
    },
});
