import type { Answer } from '#net/messages/catalogue';
import type { Ranked } from '../feature';
import { features } from '../features';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { bodyOf } from '../role/body';

const [LEVELS, TOWER] = [1, 16];
/** Boards of the careers, by power. */
const CAREERS: Readonly<Record<number, number>> = { 11: 1, 12: 2, 13: 3 };
const SHOWN = 50;

/** Whoever has ever played. */
export function everybody(server: GameServer): Role[] {
    const here = [...server.players()].map(({ role }) => role);
    const present = new Set(here.map(({ uid }) => uid));
    return [...here, ...server.saves.roles().filter(({ uid }) => !present.has(uid))];
}

/** What a role has reached on a board, and what decides between equals; 0: it is not on it. */
function reached(server: GameServer, type: number, role: Role, row: Ranked): readonly [number, number] {
    if (type === LEVELS) return [role.level, role.exp];
    if (type === TOWER) return [row.tongTianRoadId, 0];
    return [CAREERS[type] === role.career ? bodyOf(server.data, role).power : 0, 0];
}

/** Everybody who has ever played, the best ones first. */
export function board(server: GameServer, type: number): Answer<26002> {
    const ranked = everybody(server)
        .map(role => ({ role, row: rowOf(server, role) }))
        .map(({ role, row }) => ({ row, worth: reached(server, type, role, row) }))
        .filter(({ worth: [first] }) => first > 0)
        .sort(({ worth: [a, more] }, { worth: [b, other] }) => b - a || other - more);
    return { rankDataBean: ranked.slice(0, SHOWN).map(({ row }) => row) };
}

const rowOf = (server: GameServer, role: Role): Ranked => ({
    uid: role.uid,
    name: role.name,
    career: role.career,
    level: role.level,
    rein: 0,
    unionName: server.guilds.of(role)?.name ?? '',
    tongTianRoadId: 0,
    huoSha: 0,
    bean: null,
    extraBean: null,
    ...Object.assign({}, ...features().map(({ ranked }) => ranked?.(role))),
});
