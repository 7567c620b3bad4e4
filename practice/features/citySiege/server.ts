import { Long } from '#net/messages/Long';
import { feature } from '../../game/feature';
import { distance } from '../../game/field/Grid';
import { isMonster, type Monster } from '../../game/field/Monster';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { GuildRecord } from '../../game/guilds/records';
import { WEST } from '../../game/instances/camps';
import type { Run } from '../../game/instances/Run';
import type { Stand } from '../../game/instances/RunKind';
import { leadersOf } from '../castle/server';
import { AFTER, BOSS, BY_PLACE, BY_SCORE, CITY, FLAG, FOR_HOLDERS, FROM_LEVEL, PALACE, rewards, WAY } from './content';
import { cityHolder, scores, tellCitySpoils } from './spoils';

const SUNDAY = 0;
const [STARTS, LASTS] = [20, 30 * 60_000];
const SERVER = 1;
/** A guild takes the palace when its people alone have stood there for so many seconds. */
const [NEAR, TAKES] = [3, 10];
const POINTS = { flag: 300, boss: 200, second: 1 };
/** Warriors of other servers, and what they reach. */
const STRANGERS = [
    { roleName: '马超', count: 700, sid: 2 },
    { roleName: '甘宁', count: 400, sid: 3 },
    { roleName: '魏延', count: 150, sid: 4 },
];
const REGENT = 1;
const long = Long.createLongFromNumber;

interface Siege {
    /** When it began, in ms. */
    readonly since: number;
    flag: Monster | null;
    boss: Monster | null;
    /** When the boss comes, in ms. */
    bossAt: number;
    isOpen: boolean;
    /** Who holds the palace, and who is about to take it. */
    holder: GuildRecord | null;
    taker: GuildRecord | null;
    seconds: number;
}

const sieges = new WeakMap<GameServer, Siege>();

/** When the siege began that runs now; 0: none does. */
function siegeNow({ date }: GameServer): number {
    const start = new Date(date).setHours(STARTS, 0, 0, 0);
    return new Date(date).getDay() === SUNDAY && date >= start && date < start + LASTS ? start : 0;
}

const holderOf = (server: GameServer): GuildRecord | undefined => sieges.get(server)?.holder ?? cityHolder(server);

function tellState(server: GameServer, { session }: Player): void {
    const holder = holderOf(server) ?? server.guilds.all.find(({ members }) => members.length > 1);
    session.send(146004, { state: Number(siegeNow(server) > 0), leaderBean: leadersOf(server, holder) });
}

const ranking = (server: GameServer) =>
    [
        ...scores
            .ranked(server, 'score')
            .map(({ uid, name, score }) => ({ rid: uid, roleName: name, count: score, sid: SERVER })),
        ...STRANGERS.map((one, at) => ({ ...one, rid: at + 1 })),
    ]
        .sort((a, b) => b.count - a.count)
        .map((one, at) => ({ ...one, rid: long(one.rid), rank: at + 1 }));

function earn(run: Run, player: Player, points: number): void {
    scores.today(run.server, player.role).score += points;
}

const place = (run: Run, stand: Stand): Monster | null => run.place(stand) ?? null;

/** The guild whose people stand alone in the palace. */
function inPalace({ server, people }: Run): GuildRecord | null {
    const near = people.filter(one => one.hp > 0 && distance(one, PALACE) <= NEAR);
    const guilds = new Set(near.map(({ role }) => server.guilds.of(role)));
    return guilds.size === 1 ? ([...guilds][0] ?? null) : null;
}

function goOn(run: Run, siege: Siege): void {
    const { server, people } = run;
    if (!siege.flag && !siege.isOpen && server.date >= siege.since + AFTER.flag)
        siege.flag = place(run, { ...FLAG, role: 'ward' });
    if (!siege.boss && server.date >= siege.bossAt) siege.boss = place(run, BOSS);
    if (!siege.isOpen) return;
    for (const one of people) if (one.hp > 0 && distance(one, PALACE) <= NEAR) earn(run, one, POINTS.second);
    const guild = inPalace(run);
    siege.seconds = guild && guild === siege.taker ? siege.seconds + 1 : 0;
    siege.taker = guild;
    if (!guild || siege.seconds < TAKES || siege.holder === guild) return;
    siege.holder = guild;
    run.changed();
}

/** Pays by score, by place, and whoever's guild holds the city. */
function settle(run: Run, { since, holder, flag, boss }: Siege): void {
    const { server, field } = run;
    for (const monster of [flag, boss]) if (monster) field.remove(monster);
    if (holder) holder.city = { since, given: [] };
    const outcome = holder ? `${holder.name}占领了武帝城` : '武帝城无人占领';
    for (const { session } of run.people) session.send(7004, `攻城结束，${outcome}。`);
    const places = ranking(server);
    for (const { uid, score } of scores.ranked(server, 'score')) {
        const role = server.roleOf(uid);
        const rank = places.find(({ rid }) => rid.toNumber() === uid)?.rank ?? 0;
        const isHolder = role !== undefined && holder !== null && server.guilds.of(role) === holder;
        const won = [
            rewards[BY_SCORE]?.filter(({ point = 0 }) => point <= score).pop(),
            rewards[BY_PLACE]?.find(({ point }) => point === rank),
            isHolder ? rewards[FOR_HOLDERS]?.[server.guilds.postOf(role) >= REGENT ? 0 : 1] : undefined,
        ];
        const items = won.flatMap(row => row?.reward ?? []).join('&');
        if (items) server.mails.post(uid, { title: '武帝城', sender: '系统', content: '攻城有功，特此嘉奖。', items });
    }
    for (const player of server.players()) {
        tellState(server, player);
        tellCitySpoils(server, player);
    }
}

export default feature({
    events: {
        [CITY]: {
            sides: [{ seats: 200, start: WEST }],
            isLawless: true,
            revival: { after: 10, at: 'start' },
            everySecond(run) {
                const { server } = run;
                const since = siegeNow(server);
                const siege = sieges.get(server);
                if (siege && siege.since !== since) {
                    sieges.delete(server);
                    settle(run, siege);
                } else if (siege) goOn(run, siege);
                else if (since) {
                    const fresh = { flag: null, boss: null, isOpen: false, holder: null, taker: null, seconds: 0 };
                    sieges.set(server, { since, bossAt: since + AFTER.boss, ...fresh });
                    for (const player of server.players()) {
                        tellState(server, player);
                        if (player.role.level >= FROM_LEVEL) player.session.send(146006, WAY); // everybody is called
                    }
                }
            },
            fell(run, fallen, by) {
                const siege = sieges.get(run.server);
                if (!siege || !isMonster(fallen)) return;
                if (fallen === siege.flag) {
                    siege.flag = null;
                    siege.isOpen = true;
                } else if (fallen === siege.boss) {
                    siege.boss = null;
                    siege.bossAt = run.server.date + AFTER.boss;
                }
                if (by?.player) earn(run, by.player, fallen.breed.id === FLAG.breed ? POINTS.flag : POINTS.boss);
            },
            tell({ server }, player) {
                const siege = sieges.get(server);
                if (!siege) return;
                const holder = holderOf(server);
                const { score, kills } = scores.today(server, player.role);
                player.session.send(146003, {
                    sid: SERVER,
                    unionId: long(holder?.id ?? 0),
                    unionName: holder?.name ?? '',
                    openPalace: Number(siege.isOpen),
                });
                player.session.send(146002, {
                    sid: SERVER,
                    unionName: holder?.name ?? '',
                    personScoreRank: ranking(server),
                    selfScore: score,
                    killCount: kills,
                    hasReward: [],
                    flagTime: long(siege.since),
                    boss: Number(siege.boss !== null),
                    bossTime: long(siege.boss ? 0 : siege.bossAt),
                });
            },
        },
    },
    requests: {
        146005({ server, player }) {
            if (player) tellState(server, player);
        },
    },
});
