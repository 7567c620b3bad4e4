/*
 * Runs the melee between the camps. Whoever fells somebody adds points to his camp's deeds of the
 * day and, if he is a real player, to his own scores and counters; tasks add more on request.
 * Guild standings are not stored but summed from the scores of members. In the last minute before
 * midnight everybody is led out, and at midnight settle pays each day by letter from the scores
 * and deeds and then drops the old deeds.
 */
import { Long } from '#net/messages/Long';
import { dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import { isMonster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { GuildRecord } from '../../game/guilds/records';
import { EAST, WEST } from '../../game/instances/camps';
import { EventScores } from '../../game/instances/eventScores';
import type { Role } from '../../game/Role';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { COURT, LAKES } from '../camps/content';
import { campOf } from '../camps/server';
import { BOSS, ENDS, FROM_LEVEL, guildPlaces, HELP, LINES, MELEE, PLAYERS, places, results, tasks } from './content';

/**
 * The day's counters of one role, and the ids of tasks already paid; newDay empties all three.
 */
const meleeOf = kept('campMelee', () => ({ monsters: 0, players: 0, taken: [] as number[] }));
const scores = new EventScores('campMeleeDays');
/** What it is worth to fell somebody. */
const POINTS = { guard: 1, player: 5, boss: 10 };
const SEATS = 5;
const OVER = '阵营乱斗已结束';

/**
 * The same entries make up the crowd and are later handed to healthOf, so tell has to go through
 * this list and not through copies.
 */
const dwellers = LINES.map(({ side, breed, at, away }) => ({ side, breed, at, away }));
const bosses = new Set(LINES.flatMap(({ kind, breed }) => (kind === BOSS ? breed : [])));
const opponent = (camp: number): number => (camp === COURT ? LAKES : COURT);
/** Who has no camp yet fights for the court. */
const sideOf = (server: GameServer, role: Role): number => campOf(server, role) || COURT;

interface Deeds {
    score: number;
    /** Players whom it has felled. */
    kills: number;
}

/** Day -> camp -> what it has reached, until that is paid. */
const daysOf = ({ saves }: GameServer) => saves.shared<Record<number, Record<number, Deeds>>>('campMelee', () => ({}));

/**
 * Makes the day and the camp on first use, so callers can add to the result at once. Asking for a
 * camp without deeds thus yields zeros, which is what lets resultFor compare two camps when one
 * has done nothing.
 */
function deedsOf(server: GameServer, camp: number, day = dayNumber(server.date)): Deeds {
    const days = daysOf(server);
    days[day] ??= {};
    days[day][camp] ??= { score: 0, kills: 0 };
    return days[day][camp];
}

/**
 * Adds up what members have scored, best guild first. Members with 12 and 8 give their guild 20,
 * which puts it before one with 15. Membership is looked up at the time of the call, and players
 * without a role or guild are passed over. Equal guilds still get different ranks.
 */
function guildsOf(server: GameServer, day?: number) {
    const all = new Map<GuildRecord, number>();
    for (const { uid, score } of scores.ranked(server, 'score', day)) {
        const role = server.roleOf(uid);
        const guild = role && server.guilds.of(role);
        if (guild) all.set(guild, (all.get(guild) ?? 0) + score);
    }
    return [...all]
        .sort(([, a], [, b]) => b - a)
        .map(([{ id, name }, score], at) => ({ rank: at + 1, unionId: Long.createLongFromNumber(id), name, score }));
}

/**
 * The standings carry ids as Long for the message, so they are turned back into numbers to
 * compare. Without a guild nothing matches and the result is undefined, which callers take as 0.
 */
const placeOf = (server: GameServer, role: Role, day?: number) => {
    const guild = server.guilds.of(role)?.id;
    return guildsOf(server, day).find(({ unionId }) => unionId.toNumber() === guild);
};

function tellCounts(server: GameServer, { role, session }: Player): void {
    const { monsters, players } = meleeOf(role);
    const camp = sideOf(server, role);
    session.send(274004, {
        taskDestoryFlag: 0,
        taskKillMonster: monsters,
        taskKillPlayer: players,
        myKillPlayer: players,
        UnionScore: placeOf(server, role)?.score ?? 0,
        myZhenYingKillPlayer: deedsOf(server, camp).kills,
        theyZhenYingKillPlayer: deedsOf(server, opponent(camp)).kills,
    });
}

/** Whether the player has done so much, and not been paid for it. */
function isReady({ role }: Player, { id = 0, type, rate = 0 }: (typeof tasks)[number]): boolean {
    // The counters are not lowered by a payment; the list of taken ids is what stops a second one.
    const { monsters, players, taken } = meleeOf(role);
    return !taken.includes(id) && (type === PLAYERS ? players : monsters) >= rate;
}

const tellTaken = ({ role, session }: Player): void => session.send(274002, meleeOf(role).taken);

/** How a day has ended for the camp of a player, and what that brings. */
function resultFor(server: GameServer, role: Role, day?: number): [outcome: string, items: string] {
    // Without a day this is the state of today, as needed at closing time; settle passes the day
    // being paid. With 120 points against 95 the lead is 25 and the camp has won, while equal
    // scores, also 0 against 0, are a draw.
    const camp = sideOf(server, role);
    const lead = deedsOf(server, camp, day).score - deedsOf(server, opponent(camp), day).score;
    return lead > 0 ? ['胜利', results.won] : lead < 0 ? ['失败', results.lost] : ['平局', results.drawn];
}

/** What a day brings to all who took part: for the result of the camp, the guild's place and the own one. */
function settle(server: GameServer): void {
    // Here kills is a place in the ranking, not a number of kills: it picks the entry in places
    // and is written into the letter.
    for (const { role, day, kills } of scores.settle(server)) {
        const [outcome, result] = resultFor(server, role, day);
        // Place 0 stands for no guild. It has no entry in guildPlaces, so no letter is written for
        // it.
        const guild = placeOf(server, role, day)?.rank ?? 0;
        const prizes = [
            [`阵营${outcome}奖励。`, result],
            [`行会排名第${guild}奖励。`, guildPlaces[guild]?.reward],
            [`击杀排名第${kills}奖励。`, places[kills]?.reward],
        ];
        // Up to three letters go out; a prize without items, such as that for place 11, is left
        // out.
        for (const [content = '', items] of prizes)
            if (items) server.mails.post(role.uid, { title: '阵营乱斗', sender: '系统', content, items });
    }
    // Old days may go only after the loop, because resultFor reads their deeds. Today's are kept.
    // Keys of an object are strings, hence the Number before comparing.
    const days = daysOf(server);
    for (const day of Object.keys(days).map(Number)) if (day < dayNumber(server.date)) delete days[day];
}

/**
 * ENDS is 1439 and 60 * 23 + 59 = 1439, so it is closed for the last minute of the day and open
 * again at 0:00, by the server's local time.
 */
function isClosed({ date }: GameServer): boolean {
    const now = new Date(date);
    return 60 * now.getHours() + now.getMinutes() >= ENDS;
}

/** The player has called for help: everybody of the same camp hears where he is. */
function callCamp(server: GameServer, { lid, name, x, y, role }: Player): void {
    // Takes campOf and not sideOf: a caller without a camp must not reach the court, so his 0
    // fails the test below and nobody hears him.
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
                { seats: SEATS, start: WEST, bots: true },
                { seats: SEATS, start: EAST, bots: true },
            ],
            // The number of the camp is the side: the court starts in the west, the other camp in
            // the east.
            sideOf: ({ server }, player) => sideOf(server, player.role),
            crowd: dwellers,
            revival: { after: 5, at: 'start' },
            // Gives the reason for turning somebody away, or undefined when he may enter.
            whyNot({ role, session }) {
                if (role.level < FROM_LEVEL) return `需要达到${FROM_LEVEL}级`;
                return isClosed(session.server) ? OVER : undefined;
            },
            // Has to tell the outcome before midnight, since resultFor without a day looks at
            // today, which would then be a new and empty one. The prizes themselves wait for
            // settle.
            everySecond({ server, people }) {
                if (!isClosed(server)) return;
                for (const player of people) {
                    server.instances.leave(player);
                    const [outcome] = resultFor(server, player.role);
                    player.session.send(7004, `${OVER}，本阵营${outcome}。<br>奖励将在零点后随信送达。`);
                }
            },
            tell({ crowd, server }, player) {
                const { session } = player;
                tellCounts(server, player);
                session.send(251004, {
                    mapCfgId: MELEE,
                    monsterList: [],
                    monsterTimeList: [],
                    hpList: dwellers.map(one => ({ key: one.breed, value: crowd.healthOf(one) })),
                });
                session.send(274005, {
                    killPlayerRank: scores.ranked(server, 'kills').map(one => ({
                        rank: one.ranking,
                        rid: Long.createLongFromNumber(one.uid),
                        name: one.name,
                        killPlayerCount: one.score,
                    })),
                    unionScoreRank: guildsOf(server),
                });
            },
            // The camp is credited first, whoever did it; bots and monsters stop after that,
            // having no scores of their own. A bot that fells a player thus brings its camp 5
            // points and one kill, while a player who fells a boss brings 10 to the camp and 10 to
            // himself, and one to his count of monsters.
            fell({ server }, fallen, by) {
                if (!by) return;
                const camp = deedsOf(server, by.side);
                const worth = POINTS[!isMonster(fallen) ? 'player' : bosses.has(fallen.breed.id) ? 'boss' : 'guard'];
                camp.score += worth;
                if (!isMonster(fallen)) camp.kills++;
                if (!by.player || by.isBot) return;
                const today = scores.today(server, by.player.role);
                today.score += worth;
                if (isMonster(fallen)) meleeOf(by.player.role).monsters++;
                else {
                    meleeOf(by.player.role).players++;
                    today.kills++;
                }
            },
        },
    },
    uses: {
        // The use only decides whether the place is right; the call goes out with request 8067.
        [HELP](_, { role, session }) {
            if (role.map === MELEE) return 1;
            session.refuse('只能在阵营乱斗中使用');
            return 0;
        },
    },
    welcome: (_, player) => tellTaken(player),
    // Lists what is done but not yet paid, under names such as 'melee 3'.
    due(_, player) {
        const ready = Object.values(tasks).filter(task => isReady(player, task));
        return ready.map(({ id, award }) => ({ name: `melee ${id}`, rewards: shares(award) }));
    },
    midnight: settle,
    newDay(_, player) {
        // Changes the kept object in place, so it stays the one that meleeOf returns, and gives it
        // a new array. The client is told at once that nothing is taken any more.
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
        // An id without a task ends here; the second test also assures the type checker that task
        // is defined.
        274003({ server, player }, id) {
            const task = tasks[id];
            if (!player?.session.understands(task !== undefined) || !task) return;
            if (!isReady(player, task)) return player.session.refuse('当前不能领取');
            // Marked as taken before anything is paid, so that a repeated request fails at
            // isReady.
            meleeOf(player.role).taken.push(id);
            const points = task.jifen ?? 0;
            // The points count for the player and for his camp alike, and through the player for
            // his guild: task 4 adds 15 to each.
            scores.today(server, player.role).score += points;
            deedsOf(server, sideOf(server, player.role)).score += points;
            server.instances.pay(player, shares(task.award));
            tellTaken(player);
        },
    },
});
