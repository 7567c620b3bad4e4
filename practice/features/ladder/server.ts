import type { In } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { monthOf, periodNumber, unusedOf } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { EAST, WEST } from '../../game/instances/camps';
import type { Run } from '../../game/instances/Run';
import type { Seat } from '../../game/instances/Seat';
import type { Role } from '../../game/Role';
import { ascend, levelsOf } from '../../game/role/ascents';
import { climb } from '../../game/role/climb';
import { kept } from '../../game/role/kept';
import { attributesIn, shares } from '../../sample/items';
import { claimLevel } from '../matching/claimLevel';
import { Matching, matches } from '../matching/Matching';
import { renewTasks } from '../matching/renewTasks';
import {
    achievements,
    CHALLENGE,
    CHESTS,
    dans,
    fightReward,
    HIGHEST,
    LADDER,
    medals,
    places,
    STARS,
    TASK_TYPES,
} from './content';

type Battle = NonNullable<In<126042>[number]>;
/** `uid`: 0 for those who are never met. */
type Standing = NonNullable<In<126025>['rankBean'][number]> & { uid: number };

const [LADDER_MATCH, OPEN, WON] = [1, 1, 1];
const BATTLES_A_DAY = 3;
const MOST_BOUGHT = 3;
/** Who has fallen so often waits in his camp for the end. */
const LIVES = 3;
const KEPT_BATTLES = 20;
const MEDAL = 'ladderMedal';
/** Points for the achievement. */
const POINTS = { won: 10, lost: 4 };
const long = Long.createLongFromNumber;

const ladderOf = kept('ladder', () => ({
    dan: 1,
    stars: 0,
    wins: 0,
    battles: 0,
    /** Today: battles left, how many were added (those of other days that were not fought, too), victories, and chests that were taken. */
    left: BATTLES_A_DAY,
    bought: 0,
    todayWins: 0,
    chests: [] as number[],
    achievement: { level: 0, count: 0, taken: [] as number[] },
    history: [] as Battle[],
    /** In a battle that isn't over. */
    isFighting: false,
}));

/** Those whom nobody has passed yet. */
const RIVALS: readonly Standing[] = [
    ['玄甲·高览', 6, 3],
    ['赤羽·邢道荣', 6, 1],
    ['白马·严纲', 5, 4],
    ['青锋·李堪', 5, 2],
    ['赤羽·陈应', 4, 4],
    ['玄甲·韩猛', 4, 1],
    ['白马·单经', 3, 3],
    ['青锋·成宜', 3, 1],
    ['赤羽·刘贤', 2, 2],
].map(([roleName, dan, star]) => ({
    uid: 0,
    rank: 0,
    roleName: String(roleName),
    dan: Number(dan),
    star: Number(star),
}));

const matchings = new WeakMap<GameServer, Matching>();
/** Run -> all who were seated when it began. */
const rosters = new WeakMap<Run, readonly Seat[]>();

/** All who have fought this season among those, the best first. */
function ranking({ saves }: GameServer): Standing[] {
    const players = saves.roles().flatMap(role => {
        const { dan, stars: star, battles } = ladderOf(role);
        return battles ? { uid: role.uid, rank: 0, roleName: role.name, dan, star } : [];
    });
    return [...players, ...RIVALS]
        .sort((a, b) => b.dan - a.dan || b.star - a.star)
        .map((place, at) => ({ ...place, rank: at + 1 }));
}

/** 0: the role has not fought yet. */
const rankOf = (ranked: readonly Standing[], { uid }: Role): number => ranked.find(one => one.uid === uid)?.rank ?? 0;

function tellRecord(server: GameServer, player: Player): void {
    const { role, session } = player;
    const { dan, stars, wins, battles, left, bought, todayWins, chests } = ladderOf(role);
    const { name: roleName, career: job, sex } = role;
    const rank = rankOf(ranking(server), role);
    session.send(126018, {
        leftCount: left,
        leftBuyCount: MOST_BOUGHT - bought,
        matchState: Number(matchings.get(server)?.isSearching(player) ?? false),
        recoverTime: server.seconds,
        recHis: chests,
        todayWinCount: todayWins,
        playerBean: { dan, stars, rank, winCount: wins, totalCount: battles, roleName, job, sex },
    });
}

function tellAchievement({ role, session }: Player): void {
    const { level, count, taken } = ladderOf(role).achievement;
    session.send(257002, { level, count, receiveRec: taken });
}

/** Seats of a battle, the player's own side first. */
function fighters(run: Run, side: number): readonly Seat[] {
    const seats = rosters.get(run) ?? [...run.seats.values()];
    return [...seats].sort((a, b) => Number(b.side === side) - Number(a.side === side));
}

function opponents(run: Run, player: Player): In<126022> {
    const { server } = run;
    return fighters(run, run.seats.get(player.lid)?.side ?? 1).map(({ uid, side, isBot }) => {
        const role = server.find(uid)?.role;
        const dan = role && !isBot ? ladderOf(role).dan : ladderOf(player.role).dan;
        return { playerId: long(uid), camp: side, dan, job: role?.career ?? 1, sex: role?.sex ?? 1 };
    });
}

/** The banner goes to whoever has felled most. */
const bearer = (run: Run): number =>
    [...run.seats.values()].filter(({ kills }) => kills).sort((a, b) => b.kills - a.kills)[0]?.uid ?? 0;

const killsOf = (run: Run, side: number): number =>
    fighters(run, side).reduce((sum, seat) => sum + (seat.side === side ? seat.kills : 0), 0);

const isOut = (run: Run, { lid }: Player): boolean => (run.seats.get(lid)?.deaths ?? 0) >= LIVES;

function nearestEnemy({ field }: Run, champion: Player): Player | undefined {
    const enemies = [...field.players.values()].filter(
        ({ side, hp, x, y }) => side !== champion.side && hp > 0 && !field.grid.isSafe(x, y),
    );
    return enemies.sort((a, b) => distance(a, champion) - distance(b, champion))[0];
}

/** Who is out doesn't leave his camp any more. */
function sendBack(run: Run): void {
    const { field, server } = run;
    for (const player of [...field.players.values()]) {
        if (player.hp <= 0 || !isOut(run, player) || field.grid.isSafe(player.x, player.y)) continue;
        const { x, y } = run.startOf(player.side);
        server.world.moveTo(player, field.id, x, y);
    }
}

/** What a battle means for the rank, the day and the achievement. */
function settle(server: GameServer, player: Player, hasWon: boolean): void {
    const ladder = ladderOf(player.role);
    if (!ladder.isFighting) return;
    ladder.isFighting = false;
    ladder.battles++;
    if (hasWon) {
        ladder.wins++;
        ladder.todayWins++;
        ladder.stars++;
        if (ladder.stars >= STARS && ladder.dan < HIGHEST) Object.assign(ladder, { dan: ladder.dan + 1, stars: 0 });
        server.tasks.count(player, 'win', LADDER);
    } else if (ladder.stars > 0) ladder.stars--;
    climb(ladder.achievement, hasWon ? POINTS.won : POINTS.lost, achievements);
    tellRecord(server, player);
    tellAchievement(player);
}

function whyNot(server: GameServer, { role, field, hp }: Player): string | undefined {
    if (role.level < (server.data.instances.get(LADDER)?.level ?? 0)) return '等级不足';
    if (field || hp <= 0) return '当前无法匹配';
    return ladderOf(role).left > 0 ? undefined : '今日次数已用完';
}

/** A new month is a new season: the old one pays by letter, and all who have fought in it begin one rank lower. */
function beginSeason(server: GameServer): void {
    const month = periodNumber(server.date, 'month');
    const ranked = ranking(server);
    for (const role of server.saves.roles()) {
        const ladder = ladderOf(role);
        const own = rankOf(ranked, role);
        if (!own || monthOf(role.activities.day) === month) continue;
        const { name, seasonReward } = dans[ladder.dan] ?? {};
        const content = `上赛季段位：${name}，排名第${own}，奖励请查收。`;
        const items = [seasonReward, places[own]?.item].filter(Boolean).join('&');
        server.mails.post(role.uid, { title: '天梯赛季奖励', sender: '系统', content, items });
        Object.assign(ladder, { dan: Math.max(1, ladder.dan - 1), stars: 0, wins: 0, battles: 0 });
    }
}

/** Battles of three against three, for which opponents are looked for. */
export default feature({
    start(server) {
        const tell = ({ session }: Player, isSearching: boolean): void =>
            session.send(126002, { matchType: LADDER_MATCH, matchState: Number(isSearching) });
        matchings.set(
            server,
            new Matching(server, {
                instance: LADDER,
                tell,
                found: (run, player) => player.session.send(126022, opponents(run, player)),
                begins(player) {
                    const ladder = ladderOf(player.role);
                    ladder.left--;
                    ladder.isFighting = true;
                },
            }),
        );
    },
    ladders: {
        [MEDAL]: {
            step(_part, level) {
                const row = medals[level + 1];
                return row && { cost: shares(row.cost), attributes: attributesIn(row.attribute) };
            },
        },
    },
    welcome(_server, { session }) {
        session.send(126010, OPEN);
    },
    due(_, { role }) {
        const { todayWins, chests } = ladderOf(role);
        return CHESTS.slice(0, todayWins).flatMap(({ item, count }, at) =>
            chests.includes(at + 1) ? [] : { name: `ladder chest ${at}`, rewards: [{ itemId: item, count }] },
        );
    },
    midnight: beginSeason,
    newDay(server, player) {
        const ladder = ladderOf(player.role);
        const bought = unusedOf(ladder.bought, ladder.left);
        Object.assign(ladder, { left: BATTLES_A_DAY + bought, bought, todayWins: 0, chests: [] });
        renewTasks(server, player, TASK_TYPES);
        tellRecord(server, player);
    },
    uses: {
        [CHALLENGE](server, player, times) {
            const ladder = ladderOf(player.role);
            const used = Math.min(times, MOST_BOUGHT - ladder.bought);
            if (used <= 0) {
                player.session.refuse('今日购买次数已用完');
                return 0;
            }
            ladder.bought += used;
            ladder.left += used;
            tellRecord(server, player);
            return used;
        },
    },
    runs: {
        [LADDER]: {
            sides: [
                { seats: 3, start: WEST, bots: true },
                { seats: 3, start: EAST, bots: true },
            ],
            whyNot: () => '请在修罗战场中匹配',
            welcomes: () => false,
            points: { kill: 1 },
            won: shares(fightReward.winReward),
            lost: shares(fightReward.loseReward),
            keeps: 190,
            begun(run) {
                rosters.set(run, [...run.seats.values()]);
            },
            tell(run, { lid, side, session }) {
                session.send(126037, side);
                session.send(126021, {
                    duplicateInfoBean: fighters(run, side).map(seat => ({
                        rid: long(seat.uid),
                        roleName: seat.name,
                        camp: seat.side,
                        team: seat.side,
                        KillCount: seat.kills,
                        reliveCount: Math.max(0, LIVES - seat.deaths),
                        exist: Number(seat.uid !== lid && !seat.player),
                    })),
                    qiZhiRid: long(bearer(run)),
                });
            },
            leads: (run, champion) =>
                isOut(run, champion) ? run.startOf(champion.side) : (nearestEnemy(run, champion) ?? run.middle),
            everySecond(run) {
                sendBack(run);
                // when the time is up, equal sides are told apart by what they have dealt
                if (run.server.seconds < run.endsAt) return;
                const dealt = (side: number): number =>
                    fighters(run, side).reduce((sum, seat) => sum + (seat.side === side ? seat.damage : 0), 0);
                const [first, second] = [killsOf(run, 1), killsOf(run, 2)];
                run.end((first === second ? dealt(1) >= dealt(2) : first > second) ? 1 : 2);
            },
            fell(run, fallen, by) {
                if (by?.player && !by.isBot) run.server.tasks.count(by.player, 'defeat', LADDER);
                const { side } = fallen;
                const own = [...run.seats.values()].filter(seat => seat.side === side);
                if (own.every(({ deaths }) => deaths >= LIVES)) run.end(3 - side);
            },
            left(player) {
                const { server } = player.session;
                settle(server, player, false);
            },
            ended(run, player, hasWon) {
                const { server } = run;
                const winCamp = hasWon ? player.side : 3 - player.side;
                const seats = fighters(run, player.side);
                const names = (isOwn: boolean): string[] =>
                    seats.flatMap(({ side, name }) => ((side === player.side) === isOwn ? name : []));
                const ladder = ladderOf(player.role);
                ladder.history.unshift({
                    time: server.seconds,
                    teamA: names(true),
                    teamB: names(false),
                    result: hasWon ? WON : 0,
                    score: killsOf(run, player.side),
                });
                ladder.history.length = Math.min(ladder.history.length, KEPT_BATTLES);
                settle(server, player, hasWon);
                run.tellResult(player, 126016, {
                    winCamp,
                    winKillCount: killsOf(run, winCamp),
                    loseKillCount: killsOf(run, 3 - winCamp),
                    rankList: seats.map(({ uid, name, side, kills }) => {
                        const role = server.find(uid)?.role;
                        return {
                            roleId: long(uid),
                            roleName: name,
                            camp: side,
                            killCount: kills,
                            job: role?.career ?? 1,
                            sex: role?.sex ?? 1,
                        };
                    }),
                });
            },
        },
    },
    requests: {
        126017({ server, player }) {
            if (player) tellRecord(server, player);
        },
        126024({ server, player }) {
            if (!player) return;
            const rankBean = ranking(server);
            const { dan, stars } = ladderOf(player.role);
            const selfRank = rankOf(rankBean, player.role);
            player.session.send(126025, { selfRank, selfDan: dan, selfStar: stars, rankBean });
        },
        126041({ player }) {
            if (player) player.session.send(126042, ladderOf(player.role).history);
        },
        126043({ server, player }, number) {
            const chest = CHESTS[number - 1];
            if (!player?.session.understands(chest !== undefined) || !chest) return;
            const ladder = ladderOf(player.role);
            if (ladder.todayWins < number || ladder.chests.includes(number))
                return player.session.refuse('当前不能领取');
            ladder.chests.push(number);
            server.instances.pay(player, [{ itemId: chest.item, count: chest.count }]);
            tellRecord(server, player);
        },
        256001({ player }) {
            if (player) player.session.send(256002, 1 + (levelsOf(player.role, MEDAL)[0] ?? 0));
        },
        256003({ server, player }) {
            if (player && ascend(server, player, MEDAL))
                player.session.send(256002, 1 + (levelsOf(player.role, MEDAL)[0] ?? 0));
        },
        257001({ player }) {
            if (player) tellAchievement(player);
        },
        257003({ player }, level) {
            const pay = shares(achievements[level]?.trueReward);
            if (player && claimLevel(player, ladderOf(player.role).achievement, level, pay)) tellAchievement(player);
        },
    },
});

matches[LADDER_MATCH] = {
    search(server, player) {
        const why = whyNot(server, player);
        if (why) player.session.refuse(why);
        else matchings.get(server)?.search([player]);
    },
    cancel: (server, player) => matchings.get(server)?.cancel(player),
};
