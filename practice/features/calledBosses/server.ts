import { dayNumber } from '../../game/activities/calendar';
import { type Due, LAST_DAY } from '../../game/activities/due';
import { postRewards } from '../../game/activities/unfetched';
import type { Share } from '../../game/data';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import type { RunKind } from '../../game/instances/RunKind';
import type { Role } from '../../game/Role';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { CALL, CALLED, CALLS, CHALLENGES, challengeRun, LUCK, LUCKY, LUCKY_ONES, PAID } from './content';

const TALISMANS = 2;
const PLACE = { x: 22, y: 22 };
const HALF_AN_HOUR = 1800;
const LUCKY_A_DAY = 5;

/** `waits`: the call whose boss is not beaten yet, 0: none; `period`: the half hour of the lucky boss that was felled. */
const bossesOf = kept('calledBosses', () => ({
    calls: 0,
    waits: 0,
    period: 0,
    isPaid: false,
    lucky: 0,
}));
/** Bosses that today's recharges have opened, and those of them that wait for their fight. */
const openedBy = kept('paidChallenges', () => ({ today: [] as number[], waiting: [] as number[] }));

function today(server: GameServer, { role: { paid } }: Player): number {
    return paid?.day === dayNumber(server.date) ? paid.today + paid.coinsToday : 0;
}

/** Clients know by the sum whom it opens, and by the list who of them doesn't wait any more. */
function tellChallenges(server: GameServer, player: Player): void {
    const { waiting } = openedBy(player.role);
    const reCharge = today(server, player);
    const fought = CHALLENGES.filter(({ id, yuan }) => yuan <= reCharge && !waiting.includes(id));
    player.session.send(4200, { reCharge, rewardDrawList: fought.map(({ id }) => id) });
}

const tellCalls = ({ role, session }: Player): void =>
    session.send(4293, { activityId: CALLED, alreadyCount: bossesOf(role).calls });

const periodOf = (server: GameServer): number => Math.floor(server.seconds / HALF_AN_HOUR);
const luckyOne = (server: GameServer): number => LUCKY_ONES[periodOf(server) % LUCKY_ONES.length] ?? 0;
const luckOf = (period: number) => shares(LUCK[period % LUCK.length] ?? '');

/** The reward for the last one waits until it is fetched. */
function isLuckDue(role: Role): boolean {
    const { period, isPaid } = bossesOf(role);
    return period > 0 && !isPaid;
}

function tellLuck(server: GameServer, { role, session }: Player): void {
    const { period, isPaid, lucky } = bossesOf(role);
    const now = periodOf(server);
    const isFelled = period === now || isLuckDue(role);
    session.send(4259, {
        activityId: LUCKY,
        monsterId: luckyOne(server),
        nextTime: (now + 1) * HALF_AN_HOUR,
        reward: isFelled ? luckOf(period).map(({ itemId: key, count: value }) => ({ key, value })) : [],
        myKill: Number(isFelled),
        received: Number(isFelled && isPaid),
        haveCount: LUCKY_A_DAY - lucky,
    });
}

/** What a boss leaves that recharges have opened. */
const dropsOf = ({ random }: GameServer, { sure, maybe, maybeToo }: (typeof CHALLENGES)[number]): Share[] =>
    [sure, ...[maybe, maybeToo].filter(() => random() < 0.6)].map(([itemId, count]) => ({ itemId, count }));

const tellBoss: RunKind['tell'] = (run, { session }) => session.send(71060, Number(run.foes.size === 0));

const challenge = (one: (typeof CHALLENGES)[number]): RunKind => ({
    wavesFrom: PLACE,
    tell: tellBoss,
    whyNot: ({ role }) => (openedBy(role).waiting.includes(one.id) ? undefined : '今日已经挑战'),
    ended(run, player, hasWon) {
        const { waiting } = openedBy(player.role);
        const at = waiting.indexOf(one.id);
        if (!hasWon || at < 0) return run.tellOutcome(player, hasWon);
        const { server } = run;
        waiting.splice(at, 1);
        const won = dropsOf(server, one);
        server.instances.pay(player, won);
        run.tellOutcome(player, hasWon, won);
        tellChallenges(server, player);
    },
});

const called: RunKind = {
    wavesFrom: PLACE,
    tell: tellBoss,
    whyNot: ({ role }) => (bossesOf(role).waits ? undefined : '请先召唤首领'),
    ended(run, player, hasWon) {
        const state = bossesOf(player.role);
        if (!hasWon || !state.waits) return run.tellOutcome(player, hasWon);
        const won = shares(CALLS[state.waits - 1]?.reward ?? '');
        state.waits = 0;
        run.server.instances.pay(player, won);
        run.tellOutcome(player, hasWon, won);
    },
};

export default feature({
    runs: {
        [CALL]: called,
        ...Object.fromEntries(CHALLENGES.map(one => [challengeRun(one.id), challenge(one)])),
    },
    welcome(server, player) {
        tellChallenges(server, player);
        tellCalls(player);
        tellLuck(server, player);
    },
    /** Those of a recharge can be fought on its day, the others until the activity is over. */
    due(server, { role }) {
        const state = bossesOf(role);
        const until = LAST_DAY;
        const opened = CHALLENGES.filter(({ id }) => openedBy(role).waiting.includes(id));
        const due: Due[] = opened.map(one => ({ name: `opened boss ${one.id}`, rewards: dropsOf(server, one), until }));
        if (state.waits) {
            const rewards = shares(CALLS[state.waits - 1]?.reward);
            due.push({ name: 'called boss', rewards, until, fetched: () => void Object.assign(state, { waits: 0 }) });
        }
        if (isLuckDue(role)) {
            const rewards = luckOf(state.period);
            due.push({
                name: 'lucky boss',
                rewards,
                until,
                fetched: () => void Object.assign(state, { isPaid: true }),
            });
        }
        return due;
    },
    newDay(server, player) {
        Object.assign(bossesOf(player.role), { calls: 0, lucky: 0 });
        Object.assign(openedBy(player.role), { today: [], waiting: [] });
        tellChallenges(server, player);
        tellCalls(player);
        tellLuck(server, player);
    },
    paid(server, player) {
        const opened = openedBy(player.role);
        const sum = today(server, player);
        const more = CHALLENGES.filter(({ id, yuan }) => yuan <= sum && !opened.today.includes(id)).map(({ id }) => id);
        opened.today.push(...more);
        opened.waiting.push(...more);
        tellChallenges(server, player);
    },
    did(server, player, deed, what) {
        const state = bossesOf(player.role);
        const period = periodOf(server);
        if (deed !== 'kill' || what !== luckyOne(server) || state.period === period) return;
        if (isLuckDue(player.role)) postRewards(server, player, luckOf(state.period));
        Object.assign(state, { period, isPaid: state.lucky >= LUCKY_A_DAY });
        tellLuck(server, player);
    },
    requests: {
        4201({ server, player }, activity, id) {
            const wanted = CHALLENGES.find(one => one.id === id);
            if (!player?.session.understands(activity === PAID && wanted !== undefined)) return;
            if (!openedBy(player.role).today.includes(id)) return player.session.refuse('今日充值不足');
            server.instances.enter(player, challengeRun(id));
        },
        4294({ player }, activity) {
            if (player && activity === CALLED) tellCalls(player);
        },
        4292({ server, player }, activity) {
            if (!player || activity !== CALLED) return;
            const state = bossesOf(player.role);
            const next = CALLS[state.calls];
            if (state.waits) return player.session.refuse('首领已在等候，请前往挑战');
            if (!next) return player.session.refuse('今日召唤次数已用完');
            if (!server.charge(player, TALISMANS, next.talismans)) return;
            state.waits = ++state.calls;
            tellCalls(player);
        },
        4261({ server, player }, activity) {
            if (player && activity === LUCKY) tellLuck(server, player);
        },
        4260({ server, player }, activity) {
            if (!player || activity !== LUCKY) return;
            const state = bossesOf(player.role);
            if (!isLuckDue(player.role)) return player.session.refuse('当前不能领取');
            if (!server.activities.give(player, luckOf(state.period))) return;
            Object.assign(state, { isPaid: true, lucky: state.lucky + 1 });
            tellLuck(server, player);
        },
    },
});
