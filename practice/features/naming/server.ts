/*
 * Runs a contest in which the role with the highest recharge may name the server. Each role keeps
 * its own payments and proposed name; the ranking and the server's title are not stored but worked
 * out from all roles whenever they are needed. Recharges arrive through `did`, the name through a
 * signed page request, and `begin` clears the records at midnight when another contest has
 * started. A name passes from waiting to given by the clock alone.
 */
import { createHash } from 'node:crypto';
import { calendar, periodNumber } from '../../game/activities/calendar';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { everybody } from '../../game/people/boards';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { CONTESTS, FIRST_DAYS, GROUP, LEVEL, REWARD } from './content';

/**
 * Payments are kept in cents and ranked in whole yuan.
 */
const CENTS = 100;
/** How long a name waits for approval, in seconds. */
const APPROVAL = 60;
/**
 * Sent as numbers by the title page, so the values are part of its answer.
 */
const STATE = { free: 0, waiting: 1, given: 2 } as const;
/** What the neighbours have paid, in yuan. */
const OTHERS = [128, 68, 30, 6];

/** Cents that were paid in the contest of a month, 0: the first one; the name that the role has given, and when (s). */
const contestOf = kept('naming', () => ({ month: 0, paid: 0, isTaken: false, name: '', at: 0 }));

/**
 * Neighbours get the fixed amounts by position, 0 from the fifth on. Roles below a full yuan drop
 * out. The sort is stable and neighbours stand first, so on a tie they stay ahead: 12,899 cents
 * become 128 yuan and rank behind the neighbour with 128.
 */
const ranking = (server: GameServer) =>
    [
        ...(server.neighbours?.all ?? []).map(({ player: { role } }, at) => ({
            uid: role.uid,
            name: role.name,
            yuan: OTHERS[at] ?? 0,
        })),
        ...everybody(server).map(role => ({
            uid: role.uid,
            name: role.name,
            yuan: Math.floor(contestOf(role).paid / CENTS),
        })),
    ]
        .filter(({ yuan }) => yuan > 0)
        .sort((a, b) => b.yuan - a.yuan);

/** The server's name, and whether it was approved. */
function titleOf(server: GameServer) {
    // Of several names the latest counts, and roles with an empty name are passed over.
    const named = everybody(server).map(contestOf);
    const [last] = named.filter(({ name }) => name).sort((a, b) => b.at - a.at);
    if (!last) return { name: '', state: STATE.free };
    // A name given at second 1000 waits through 1059 and holds from 1060.
    const isWaiting = server.seconds < last.at + APPROVAL;
    return isWaiting ? { name: '', state: STATE.waiting } : { name: last.name, state: STATE.given };
}

/**
 * With an empty ranking this is false for everybody, so a name takes at least one yuan of payment.
 */
const leads = (server: GameServer, uid: number): boolean => ranking(server)[0]?.uid === uid;

/**
 * Sends the player's own standing first, then the ranking. Both contests get the same list, since
 * payments are counted for one contest at a time.
 */
function tell(server: GameServer, { role, session }: Player): void {
    const { paid, isTaken } = contestOf(role);
    session.send(4287, {
        rechargeProgress: Math.floor(paid / CENTS),
        opened: true,
        required: isTaken,
        hasGuanMingPower: leads(server, role.uid),
        guanMingName: titleOf(server).name,
    });
    const rankInfoList = ranking(server).map(({ uid, name, yuan }, at) => ({
        rank: at + 1,
        rid: uid,
        roleName: name,
        param: yuan,
        rein: 0,
    }));
    const nobody = { firstRoleBean: null, secondRoleBean: null, thirdRoleBean: null };
    session.send(4005, {
        groupId: GROUP,
        selfData: paid,
        rankInfoBeanList: CONTESTS.map(activityId => ({ activityId, rankInfoList, ...nobody })),
    });
}

/** With each contest all begin anew, and the server may get another name. */
function begin({ saves, date }: GameServer): void {
    // The number is 0 through day 30 and that of the calendar month afterwards. A record is reset
    // only if its number differs, so further runs in the same contest leave the payments alone.
    // `at` may stay, because an empty name is ignored in `titleOf`.
    for (const role of saves.roles()) {
        const month = calendar(role, date).day > FIRST_DAYS ? periodNumber(date, 'month') : 0;
        const contest = contestOf(role);
        if (contest.month !== month) Object.assign(contest, { month, paid: 0, isTaken: false, name: '' });
    }
}

export default feature({
    midnight: begin,
    // For a recharge `times` is the amount in cents. The player is told at once, other players
    // only when they ask or recharge themselves.
    did(server, player, deed, _what, times) {
        if (deed !== 'recharge') return;
        contestOf(player.role).paid += times;
        tell(server, player);
    },
    requests: {
        4286({ server, player }) {
            if (player) tell(server, player);
        },
        // The reward depends on level alone, not on having paid. It is marked as taken only after
        // `give` succeeded, so a failed attempt can be repeated.
        4285({ server, player }) {
            if (!player) return;
            const contest = contestOf(player.role);
            if (contest.isTaken || player.role.level < LEVEL) return player.session.refuse('当前不能领取');
            if (!server.activities.give(player, shares(REWARD))) return;
            contest.isTaken = true;
            tell(server, player);
        },
        // Stores nothing: it only confirms a name that the page request has already put into the
        // role's record.
        4290({ server, player }, activity, name) {
            if (!player?.session.understands(CONTESTS.includes(activity))) return;
            const contest = contestOf(player.role);
            if (contest.name !== name) return player.session.refuse('该名称未被采纳');
            tell(server, player);
        },
    },
    pages: {
        '/api/get_title.php': server => JSON.stringify([titleOf(server)]),
        '/api/title_name.php'(server, query) {
            // The order of these keys is part of the signature. An absent field counts as empty
            // text, and the digest is taken before the name is trimmed.
            const fields = ['operid', 'serverid', 'userid', 'nickname', 'titlename'].map(key => query.get(key) ?? '');
            const sign = createHash('md5').update(fields.join(''), 'utf8').digest('hex');
            const role = server.roleOf(Number(query.get('userid')));
            const name = (query.get('titlename') ?? '').trim();
            // After trimming, 1 to 8 UTF-16 units are allowed. While a name waits or holds, the
            // state is not free, so each further proposal gets code 400 until a new contest clears
            // the names.
            const isFine = name.length > 0 && name.length <= 8 && titleOf(server).state === STATE.free;
            if (sign !== query.get('sign') || !role || !isFine || !leads(server, role.uid))
                return JSON.stringify({ code: 400 });
            Object.assign(contestOf(role), { name, at: server.seconds });
            return JSON.stringify({ code: 200 });
        },
    },
});
