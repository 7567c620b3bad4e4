/*
 * Leads a session from its parameters to a role in the world. The parameters must arrive before
 * the login, which compares the name with them and with the token; then the account is kept on the
 * session and its roles are shown. Creating a role adds it to the account, choosing one puts it in
 * `session.chosen`, and only a further request enters the world with it. Leaving returns to the
 * list of roles.
 */
import { tokenOf } from '../../web/settings';
import { handlers } from '../handlers';
import { randomName, whyNot } from '../names';
import type { Role } from '../Role';
import type { Session } from '../Session';

const MOST_ROLES = 2;
const CAREERS = [1, 2, 3];

/** From the first word of a client to its role standing on the map. */
export const loginRequests = handlers({
    1009: session => session.send(1010, session.server.date),
    1106(session, params) {
        // A second set replaces the first entirely, so no old value survives. Empty entries are
        // skipped.
        session.params.clear();
        for (const entry of params) if (entry) session.params.set(entry.key, entry.value);
    },
    1001(session, name, _serverId, _platform, _client, _empty, _ip, _version, _channel, _subChannel, adult, token) {
        // A client that hasn't sent its `uid` parameter yet fails here, whatever its token.
        const isKnown = name !== '' && session.params.get('uid') === name && token === tokenOf(name);
        if (!isKnown) return session.send(7003, '登录信息无效，请重新登录');
        session.isAdult = adult === 1;
        session.account = session.server.saves.account(name);
        showRoles(session);
    },
    1004(session, sex) {
        session.send(1005, freeName(session, sex));
    },
    1003(session, name, sex, career) {
        createRole(session, name, sex, career);
    },
    1034(session, name, sex, career) {
        createRole(session, name, sex, career);
    },
    1028(session, uid) {
        // Searched among the roles of this session's account only, so a uid of somebody else's
        // role is answered like an unknown one.
        const role = session.account?.roles.find(one => one.uid === uid.toNumber());
        if (!role || !session.account) return session.send(7003, '没有这个角色');
        session.account.lastUid = role.uid;
        session.chosen = role;
        session.stage = 'accepted';
        session.send(1029);
    },
    1008(session) {
        if (session.chosen) session.server.enter(session, session.chosen);
    },
    1007(session) {
        session.server.leave(session);
        showRoles(session);
    },
});

function showRoles(session: Session): void {
    // The message has room for two roles, the same number `MOST_ROLES` allows. An empty place is
    // sent with uid 0.
    const [first, second] = session.account?.roles ?? [];
    session.stage = 'roles';
    session.send(1002, {
        randomRoleName: freeName(session, 1),
        uid1: first?.uid ?? 0,
        roleName1: first?.name ?? '',
        level1: first?.level ?? 0,
        sex1: first?.sex ?? 0,
        career1: first?.career ?? 0,
        uid2: second?.uid ?? 0,
        roleName2: second?.name ?? '',
        level2: second?.level ?? 0,
        sex2: second?.sex ?? 0,
        career2: second?.career ?? 0,
        lastLoginUid: session.account?.lastUid ?? 0,
    });
}

const freeName = ({ server }: Session, sex: number): string =>
    randomName(sex, server.random, name => server.isNameTaken(name));

function createRole(session: Session, name: string, sex: number, career: number): void {
    const { account, server } = session;
    if (!account) return;
    if (account.roles.length >= MOST_ROLES) return session.send(7003, '角色已满，无法继续创建');
    // All refusals come before `newRole`, so a rejected name, sex or career leaves the account
    // untouched.
    const refusal = whyNot(name, taken => server.isNameTaken(taken));
    if (refusal) return session.send(7003, refusal);
    if (!CAREERS.includes(career) || (sex !== 1 && sex !== 2)) return session.send(7003, '请选择职业');
    const role: Role = server.newRole({ name, sex, career });
    account.roles.push(role);
    // The new role becomes the preselected one in the next list.
    account.lastUid = role.uid;
    session.send(1018, { uid: role.uid, roleName: name, sex, level: role.level, career });
}
