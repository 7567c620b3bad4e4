import { calendar, dayNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { shares } from '../../sample/items';
import {
    BOSSES,
    bandsOf,
    CONTESTS,
    type Contest,
    DAILY,
    type Measure,
    PAUSE,
    PAYERS,
    PODIUM,
    POINTS,
    SPENDERS,
    STEPS,
} from './content';
import { figure, rankedOf, type Standing, scoreOf, standings } from './standings';

const TALISMANS = 2;
const CENTS = 100;
/** Minutes. */
const A_DAY = 1440;
const HALLS = [SPENDERS, PAYERS];

const dayOf = (server: GameServer, { role }: Player): number => calendar(role, server.date).day;
const isOn = (day: number, { from, to }: Contest): boolean => from <= day && day <= to;
const find = (id: number): Contest | undefined => CONTESTS.find(one => one.id === id);

/** The last half hour of a period of the hall of fame counts for nobody. */
function isCounting(server: GameServer, day: number, contest: Contest): boolean {
    const minute = new Date(server.date).getHours() * 60 + new Date(server.date).getMinutes();
    return isOn(day, contest) && !(contest.period && day === contest.to && minute >= A_DAY - PAUSE);
}

/** Adds to all contests by this measure that run. */
function count(server: GameServer, player: Player, measure: Measure, amount: number): void {
    const { counts } = rankedOf(player.role);
    const day = dayOf(server, player);
    for (const contest of CONTESTS)
        if (contest.measure === measure && isCounting(server, day, contest))
            counts[contest.id] = (counts[contest.id] ?? 0) + amount;
}

/** All rankings of a group: the client forgets those that are not among them. */
function tellGroup(server: GameServer, player: Player, group: number): void {
    const { role, session } = player;
    const day = dayOf(server, player);
    const running = CONTESTS.filter(one => one.group === group && isOn(day, one));
    const podium = running.find(({ showType }) => showType === PODIUM);
    session.send(4005, {
        groupId: group,
        selfData: podium ? scoreOf(server, role, podium) : 0,
        rankInfoBeanList: running.map(contest => {
            const all = standings(server, role, contest);
            const look = (at: number) => (all[at] ? figure(server, all[at]) : null);
            return {
                activityId: contest.id,
                rankInfoList: all.map(({ rank, uid, name, score }) => ({
                    rank,
                    rid: uid,
                    roleName: name,
                    param: score,
                    rein: 0,
                })),
                firstRoleBean: look(0),
                secondRoleBean: look(1),
                thirdRoleBean: look(2),
            };
        }),
    });
}

/** Steps that the player's points have reached, and that are not paid. */
function stepsDue(server: GameServer, { role }: Player, contest: Contest) {
    const { steps } = rankedOf(role);
    const points = scoreOf(server, role, contest);
    return STEPS.filter(({ id, integrate }) => integrate <= points && !steps.includes(id));
}

function tellPoints(server: GameServer, { role, session }: Player): void {
    const contest = find(BOSSES);
    if (!contest) return;
    const alreadyRewardList = rankedOf(role).steps;
    session.send(4084, { activityId: BOSSES, jiFen: scoreOf(server, role, contest), alreadyRewardList });
}

/** The guild and the server that the hall of fame tells of somebody. */
const famous = (server: GameServer, one: Standing) => ({
    rank: one.rank,
    name: one.name,
    score: one.score,
    serverName: '涿郡一服',
    unionName: (one.role && server.guilds.of(one.role)?.name) ?? '',
    simpleInfo: figure(server, one),
});

/** Sends everybody what his place in each contest that is over has earned. */
function pay(server: GameServer): void {
    const ended = server.saves.roles().flatMap(role => {
        const { day } = calendar(role, server.date);
        const { paid } = rankedOf(role);
        return CONTESTS.filter(({ id, to }) => day > to && !paid.includes(id)).map(contest => ({ role, contest }));
    });
    for (const { role, contest } of ended) {
        rankedOf(role).paid.push(contest.id);
        const own = standings(server, role, contest).find(({ uid }) => uid === role.uid);
        const band = own && bandsOf(contest).find(({ start, end }) => start <= own.rank && own.rank <= end);
        if (!band) continue;
        server.mails.post(role.uid, {
            title: `${contest.name}排名奖励`,
            sender: '系统',
            content: `恭喜你在${contest.name}中获得第${own.rank}名，请查收奖励。`,
            items: band.showReward,
        });
    }
}

export default feature({
    welcome: tellPoints,
    due(server, player) {
        const contest = find(BOSSES);
        if (!contest || !isOn(dayOf(server, player), contest)) return [];
        return stepsDue(server, player, contest).map(({ id, reward }) => ({
            name: `boss points ${id}`,
            rewards: shares(reward),
            fetched: () => void rankedOf(player.role).steps.push(id),
        }));
    },
    midnight: pay,
    newDay(_, { role }) {
        delete role.activities.taken[DAILY];
    },
    did(server, player, deed, what, times) {
        if (deed === 'spendToday' && what === TALISMANS) count(server, player, 'spent', times);
        if (deed === 'recharge') {
            count(server, player, 'recharged', times);
            server.activities.changed(player, DAILY);
        }
        const points = deed === 'kill' ? POINTS[what] : undefined;
        if (!points) return;
        count(server, player, 'bosses', points * times);
        tellPoints(server, player);
    },
    progress(server, { role: { paid } }, activity) {
        if (activity !== DAILY) return undefined;
        return paid?.day === dayNumber(server.date) ? CENTS * (paid.today + paid.coinsToday) : 0;
    },
    requests: {
        4027({ server, player }, id) {
            const contest = find(id);
            if (!player || !contest) return;
            tellGroup(server, player, contest.group);
            player.session.send(4028, { activityId: id, rankParam: scoreOf(server, player.role, contest) });
        },
        4251({ server, player }, activityId) {
            const contest = find(activityId);
            if (!player || !contest) return;
            player.session.send(4250, { activityId, count: scoreOf(server, player.role, contest) });
        },
        4100({ server, player }, period, type) {
            const contest = CONTESTS.find(one => one.period === period && one.showType === HALLS[type]);
            if (!player || !contest) return;
            const all = standings(server, player.role, contest);
            player.session.send(4101, {
                period,
                type,
                rankList: all.map(one => famous(server, one)),
                myRank: all.find(({ uid }) => uid === player.role.uid)?.rank ?? 0,
                myScore: scoreOf(server, player.role, contest),
            });
        },
        4216({ server, player }, id) {
            if (player && id === BOSSES) tellPoints(server, player);
        },
        4212({ server, player }, id) {
            const contest = find(id);
            if (!player || !contest || id !== BOSSES) return;
            const due = stepsDue(server, player, contest);
            if (!due.length) return player.session.refuse('当前没有可领取的奖励');
            if (
                !server.activities.give(
                    player,
                    due.flatMap(({ reward }) => shares(reward)),
                )
            )
                return;
            rankedOf(player.role).steps.push(...due.map(step => step.id));
            tellPoints(server, player);
        },
    },
});
