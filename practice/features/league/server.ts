import type { Answer } from '#net/messages/catalogue';
import { Long } from '#net/messages/Long';
import { award } from '../../game/activities/award';
import { feature } from '../../game/feature';
import { distance } from '../../game/field/Grid';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { type LeagueEntry, POST } from '../../game/guilds/records';
import { EAST, WEST } from '../../game/instances/camps';
import type { Run } from '../../game/instances/Run';
import type { Role } from '../../game/Role';
import { kept } from '../../game/role/kept';
import { AUDITION } from '../occupation/content';
import { auditionKind, joinMates, whyNoAudition } from './audition';
import { type Battle, battlesOf, dayOf, type Entrant, entryOf, FATE, seasonOf } from './bracket';
import { BET, BET_COIN, BOUT, DAYS, DONATION, donors, ROSTER, STAGES, STARTS, TICKET, TICKET_PRICE } from './content';
import { endOf, payPrizes } from './prizes';

const long = Long.createLongFromNumber;
const BETS_END = 19;
const PRIZE = 2;
/** What the pool holds before anybody has given. */
const POOL = 50_000;
const NEAR = 5;
const GIVERS = [
    ['玄甲·高览', 9000],
    ['白马·严纲', 6000],
    ['青锋·李堪', 3000],
] as const;
const GUESSERS = [
    ['赤羽·邢道荣', 6],
    ['白马·单经', 4],
    ['青锋·成宜', 2],
] as const;

const lifeOf = kept('league', () => ({
    season: 0,
    given: 0,
    wins: 0,
    bets: [] as { battle: number; guild: number; name: string; result: number; time: number }[],
    /** The best donors are rewarded once a season. */
    isRewarded: false,
}));
const thisSeason = (server: GameServer, player: Player) => {
    const life = lifeOf(player.role);
    const season = seasonOf(server);
    if (life.season === season) return life;
    return Object.assign(life, { season, given: 0, wins: 0, bets: [], isRewarded: false });
};

/** Everybody who has given or guessed in a season, among those who are never met; the best first. */
function ranked(
    { saves }: GameServer,
    season: number,
    countOf: (life: ReturnType<typeof lifeOf>) => number,
    others: typeof GIVERS | typeof GUESSERS,
) {
    const players = saves.roles().flatMap(role => {
        const life = lifeOf(role);
        const count = life.season === season ? countOf(life) : 0;
        return count ? { uid: role.uid, roleName: role.name, count, bets: life.bets.length } : [];
    });
    return [...players, ...others.map(([roleName, count], at) => ({ uid: at + 1, roleName, count, bets: count }))]
        .sort((a, b) => b.count - a.count)
        .map((one, at) => ({ ...one, rank: at + 1 }));
}

const donorsOf = (server: GameServer, season: number) => ranked(server, season, ({ given }) => given, GIVERS);

/** Run -> the bout that is fought in it. */
const bouts = new WeakMap<Run, { stage: number; own: Entrant; other: Entrant }>();

const isDay = (server: GameServer, [from, to]: readonly [number, number]): boolean =>
    dayOf(server) >= from && dayOf(server) <= to;

const fateIn = ({ winner, sides, stage }: Battle, entrant: Entrant): number => {
    const { kind, record } = STAGES[stage] ?? {};
    if (!winner || sides.length < 2) return kind === 'revival' ? FATE.beaten : FATE.fights;
    if (winner === entrant) {
        if (kind === 'final') return FATE.champion;
        if (kind === 'knockout') return record === 3 ? FATE.first : FATE.fights;
        return kind === 'revival' ? FATE.beaten : FATE.fights;
    }
    return { knockout: FATE.beaten, revival: FATE.out, zone: FATE.out, final: FATE.runnerUp }[kind ?? 'final'];
};

const bean = ({ id, name, host, index, zone, power }: Entrant, taoTaiType: number) => ({
    unionId: long(id),
    unionName: name,
    hostId: host,
    index,
    saiQu: zone,
    taoTaiType,
    unionPower: long(power),
});

function tellEntry(server: GameServer, player: Player): void {
    const guild = server.guilds.of(player.role);
    const entry = entryOf(server, guild);
    const fate = battlesOf(server).guilds.find(({ entrant }) => entrant.id === guild?.id)?.fate;
    const hasMissed = dayOf(server) > DAYS.signUp[1] && fate === undefined;
    player.session.send(281005, {
        qualifications: entry?.isQualified ?? false,
        acquireQualificationCertificate: entry?.isQualified ?? false,
        participants: (entry?.members ?? []).map(long),
        preParticipants: (entry?.edited ?? []).map(long),
        changeParticipantsTime: entry?.changes ?? 0,
        lastBuyTime: 0,
        rank: 0,
        haiXuanJinJi: Number(fate !== undefined),
        taoTaiType: hasMissed ? FATE.out : (fate ?? 0),
        season: (seasonOf(server) % 12) + 1, // clients know it by its month
    });
}

function tellBrackets(server: GameServer, { session }: Player): void {
    const { battles } = battlesOf(server);
    const last = Math.max(-1, ...battles.map(({ stage }) => STAGES[stage]?.record ?? 0));
    const listOf = (record: number, zone: number) =>
        battles
            .filter(one => STAGES[one.stage]?.record === record && (one.zone === zone || !one.zone))
            .sort((a, b) => Number(isRevival(a)) - Number(isRevival(b)) || 0)
            .map(one => ({
                dflsGroup: 1,
                saiQu: zone,
                index: one.id % 100,
                battleId: long(one.id),
                unions: one.sides.map(side => bean(side, fateIn(one, side))),
            }));
    session.send(
        281013,
        Array.from({ length: last + 1 }, (_, record) => ({
            saiQu1: listOf(record, 1),
            saiQu2: listOf(record, 2),
            saiQu3: listOf(record, 3),
            saiQu4: listOf(record, 4),
        })),
    );
}
const isRevival = ({ stage }: Battle): boolean => STAGES[stage]?.kind === 'revival';

function tellPromoted(server: GameServer, { session }: Player): void {
    const isKnown = dayOf(server) > DAYS.audition;
    session.send(281011, isKnown ? battlesOf(server).guilds.map(({ entrant, fate }) => bean(entrant, fate)) : []);
}

/** Pays for bets on battles that are over. */
function payBets(server: GameServer, role: Role): void {
    const life = lifeOf(role);
    const bets = life.bets.filter(({ result }) => !result);
    if (!bets.length) return;
    const { battles } = battlesOf({ guilds: server.guilds, date: Math.min(server.date, endOf(life.season)) });
    for (const bet of bets) {
        const winner = battles.find(({ id }) => id === bet.battle)?.winner;
        if (!winner) continue;
        bet.result = winner.id === bet.guild ? 1 : 2;
        if (bet.result !== 1) continue;
        life.wins++;
        award(server, role, '联赛竞猜', [{ itemId: BET_COIN, count: PRIZE }]);
    }
}

/** Pays the best donors of a season that is over. */
function payDonors(server: GameServer): void {
    const due = server.saves.roles().filter(role => {
        const { season, given, isRewarded } = lifeOf(role);
        return given && !isRewarded && server.date >= endOf(season);
    });
    for (const role of due) {
        const life = lifeOf(role);
        life.isRewarded = true;
        const place = donorsOf(server, life.season).find(({ uid }) => uid === role.uid)?.rank ?? 0;
        const content = `您在本赛季的联赛捐献中名列第${place}。`;
        const items = donors[place]?.reward ?? '';
        server.mails.post(role.uid, { title: '联赛捐献', sender: '联赛使者', content, items });
    }
}

/** Bets on battles that are over are paid first. */
function tellBets(server: GameServer, player: Player): void {
    const life = thisSeason(server, player);
    payBets(server, player.role);
    player.session.send(281015, {
        infos: life.bets.map(({ battle, guild, name: unionName, result, time }) => ({
            battleId: long(battle),
            unionId: long(guild),
            unionName,
            result,
            time,
        })),
        totalCount: life.bets.length,
        successCount: life.wins,
    });
}

function bet(server: GameServer, player: Player, battleId: number, guildId: number): void {
    const life = thisSeason(server, player);
    const battle = battlesOf(server).battles.find(({ id }) => id === battleId);
    const side = battle?.sides.find(({ id }) => id === guildId);
    const day = STAGES[battle?.stage ?? -1]?.day ?? 0;
    const isLate = day < dayOf(server) || (day === dayOf(server) && new Date(server.date).getHours() >= BETS_END);
    if (!battle || !side || battle.winner || isLate) return player.session.refuse('竞猜已经截止');
    if (life.bets.some(one => one.battle === battleId)) return player.session.refuse('这场比赛已经竞猜过了');
    if (!server.charge(player, BET, 1)) return;
    life.bets.push({ battle: battleId, guild: guildId, name: side.name, result: 0, time: server.seconds });
    tellBets(server, player);
}

/** A tenth of what players give goes into the pool. */
function tellPool(server: GameServer, { session }: Player): void {
    const lives = server.saves.roles().map(lifeOf);
    const given = lives.reduce((sum, life) => sum + (life.season === seasonOf(server) ? life.given : 0), 0);
    session.send(281024, POOL + Math.floor(given / 10));
}

function tellDonations(server: GameServer, player: Player): void {
    const { given, season } = thisSeason(server, player);
    const all = donorsOf(server, season);
    player.session.send(281022, {
        infos: all.map(({ uid, count: totalCount, ...one }) => ({ ...one, roleId: long(uid), host: 1001, totalCount })),
        serverTotalCount: all.reduce((sum, { count }) => sum + count, 0),
        totalCount: given,
    });
    tellPool(server, player);
}

/** What a guild's leader does for its entry; the others only look. */
function lead(
    server: GameServer,
    player: Player | null,
    act: (entry: LeagueEntry | undefined) => string | undefined,
): void {
    if (!player) return;
    const guild = server.guilds.of(player.role);
    if (!guild || server.guilds.postOf(player.role) !== POST.leader) return player.session.refuse('只有会长可以操作');
    const why = isDay(server, DAYS.signUp) ? act(entryOf(server, guild)) : '当前不在报名阶段';
    if (why) return player.session.refuse(why);
    for (const member of server.guilds.members(guild)) tellEntry(server, member);
}

/** The player's own bout of today. */
function boutOf(server: GameServer, player: Player) {
    const guild = server.guilds.of(player.role);
    const battle = battlesOf(server).battles.find(
        ({ sides, stage }) => STAGES[stage]?.day === dayOf(server) && sides.some(({ id }) => id === guild?.id),
    );
    const own = battle?.sides.find(({ id }) => id === guild?.id);
    const other = battle?.sides.find(side => side !== own);
    return battle && own && other ? { stage: battle.stage, own, other } : undefined;
}

function enter(server: GameServer, player: Player): void {
    const isEarly = new Date(server.date).getHours() < STARTS && `比赛于${STARTS}:00开始`;
    if (dayOf(server) === DAYS.audition) {
        const why = whyNoAudition(server, player) || isEarly;
        if (why) player.session.refuse(why);
        else if (!joinMates(server, player, AUDITION)) server.instances.enter(player, AUDITION);
        return;
    }
    const bout = boutOf(server, player);
    const guild = server.guilds.of(player.role);
    const entry = entryOf(server, guild);
    if (!bout || !guild || !entry) return player.session.refuse('行会今日没有比赛');
    if (!entry.members.includes(player.lid)) return player.session.refuse('您不在参赛名单中');
    if (entry.bouts[bout.stage] !== undefined) return player.session.refuse('今日的比赛已经结束');
    if (isEarly) return player.session.refuse(isEarly);
    if (!joinMates(server, player, BOUT)) server.instances.enter(player, BOUT);
    const run = server.instances.of(player);
    if (!run || bouts.has(run)) return;
    bouts.set(run, bout);
    for (const member of server.guilds.members(guild)) if (member !== player) member.session.send(281030);
}

/** Which side holds the palace: the one with more people near it; 0: none. */
function holderOf(run: Run): number {
    const near = (side: number): number =>
        [...run.field.players.values()].filter(
            one => one.side === side && one.hp > 0 && distance(one, run.middle) <= NEAR,
        ).length;
    return Math.sign(near(1) - near(2)) === 0 ? 0 : near(1) > near(2) ? 1 : 2;
}

export default feature({
    runs: {
        [AUDITION]: auditionKind(tellEntry),
        [BOUT]: {
            welcomes: () => false,
            sides: [
                { seats: 5, start: WEST, bots: true },
                { seats: 5, start: EAST, bots: true },
            ],
            everySecond(run) {
                const holder = holderOf(run);
                if (holder) run.points[holder] = (run.points[holder] ?? 0) + 1;
            },
            tell(run, player) {
                const bout = bouts.get(run) ?? boutOf(run.server, player);
                if (!bout) return;
                const sides = player.side === 2 ? [bout.other, bout.own] : [bout.own, bout.other];
                const unions = sides.map(({ id, name: unionName }, at) => ({
                    unionId: long(id),
                    unionName,
                    score: 1000 * (run.points[at + 1] ?? 0),
                }));
                player.session.send(281029, { styleType: 1, endTime: 1000 * run.endsAt });
                player.session.send(281014, { unions, unionId: unions[holderOf(run) - 1]?.unionId ?? Long.Zero });
            },
            ended(run, player, hasWon) {
                const bout = bouts.get(run);
                const entry = entryOf(run.server, run.server.guilds.of(player.role));
                if (!bout || !entry) return;
                entry.bouts[bout.stage] = hasWon;
                tellEntry(run.server, player);
                run.tellResult(player, 281027, long(hasWon ? bout.own.id : bout.other.id));
            },
        },
    },
    welcome: (server, player) => tellEntry(server, player),
    midnight(server) {
        payPrizes(server);
        for (const role of server.saves.roles()) payBets(server, role);
        payDonors(server);
    },
    guildChanged: (server, player) => tellEntry(server, player),
    requests: {
        281001({ server, player }) {
            lead(server, player, entry => {
                if (entry?.isQualified) return '行会已经取得资格';
                if (!player || !server.charge(player, TICKET_PRICE.itemId, TICKET_PRICE.count)) return undefined;
                server.instances.pay(player, [{ itemId: TICKET, count: 1 }]);
                return undefined;
            });
        },
        281002({ server, player }) {
            lead(server, player, entry => {
                const guild = player && server.guilds.of(player.role);
                if (entry?.isQualified) return '行会已经取得资格';
                if (!guild || !server.charge(player, TICKET, 1)) return undefined;
                const blank = { members: [], edited: [], changes: 0, bouts: {} };
                guild.league = { season: seasonOf(server), isQualified: true, ...blank };
                return undefined;
            });
        },
        281003({ server, player }, added, removed) {
            lead(server, player, entry => {
                const guild = player && server.guilds.of(player.role);
                if (!guild || !entry) return '行会尚未取得资格';
                const [more, less] = [added, removed].map(ids => ids.map(id => id.toNumber()));
                const members = guild.members.map(({ uid }) => uid);
                const edited = [...new Set([...entry.edited, ...(more ?? [])])].filter(
                    uid => members.includes(uid) && !less?.includes(uid),
                );
                if (edited.length > ROSTER.most) return '名单已满';
                entry.edited = edited;
                return undefined;
            });
        },
        281004({ server, player }) {
            if (player) tellEntry(server, player);
        },
        281006({ server, player }) {
            lead(server, player, entry => {
                if (!entry) return '行会尚未取得资格';
                if (entry.edited.length < ROSTER.least) return `至少需要${ROSTER.least}名成员`;
                if (entry.members.length && entry.changes >= ROSTER.changes) return '没有次数了';
                if (entry.members.length) entry.changes++;
                entry.members = [...entry.edited];
                return undefined;
            });
        },
        281007({ server, player }) {
            if (!player) return;
            const guild = server.guilds.of(player.role);
            const { guilds } = battlesOf(server);
            const own = guilds.find(({ entrant }) => entrant.id === guild?.id);
            const isNear = isDay(server, [DAYS.signUp[1], DAYS.audition]);
            const zone = own && isNear ? guilds.filter(({ entrant }) => entrant.zone === own.entrant.zone) : [];
            const unions = zone.map(({ entrant, fate }) => bean(entrant, fate));
            if (guild && isNear && entryOf(server, guild)?.audition === false)
                unions.push(bean({ ...guild, host: 1001, index: 0, zone: 1, power: 0 }, FATE.out));
            player.session.send(281008, { index: 1, battleId: long(1), unions });
            tellPromoted(server, player);
        },
        281009({ server, player }) {
            if (player) enter(server, player);
        },
        281010({ server, player }) {
            if (!player) return;
            tellBrackets(server, player);
            tellPromoted(server, player);
        },
        281012({ server, player }) {
            if (!player) return;
            tellBrackets(server, player);
            tellBets(server, player);
        },
        281016({ server, player }) {
            if (player) tellBets(server, player);
        },
        281017({ server, player }) {
            if (!player) return;
            const places: Answer<281018> = ranked(server, seasonOf(server), ({ wins }) => wins, GUESSERS).map(
                ({ uid, count: successCount, bets: totalCount, ...one }) => ({
                    ...one,
                    roleId: long(uid),
                    host: 1001,
                    successCount,
                    totalCount,
                }),
            );
            player.session.send(281018, places);
        },
        281019({ server, player }, battle, guild) {
            if (player) bet(server, player, battle.toNumber(), guild.toNumber());
        },
        281020({ server, player }, amount) {
            if (!player?.session.understands(amount > 0 && amount % DONATION.count === 0)) return;
            if (!isDay(server, DAYS.donations)) return player.session.refuse('当前不能捐赠');
            if (!server.charge(player, DONATION.itemId, amount)) return;
            thisSeason(server, player).given += amount;
            tellDonations(server, player);
        },
        281021({ server, player }) {
            if (player) tellDonations(server, player);
        },
        281023({ server, player }) {
            if (player) tellPool(server, player);
        },
    },
});
