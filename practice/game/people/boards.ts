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

/** Everybody who has ever played, the best ones first. */
export function board(server: GameServer, type: number): Answer<26002> {
    const rows = everybody(server).map(role => ({ role, row: rowOf(server, role) }));
    const power = ({ role }: { role: Role }): number => bodyOf(server.data, role).power;
    const career = CAREERS[type];
    const ranked = career
        ? rows
              .filter(({ role }) => role.career === career)
              .map(one => ({ ...one, power: power(one) }))
              .sort((a, b) => b.power - a.power)
        : type === LEVELS
          ? rows.sort((a, b) => b.role.level - a.role.level || b.role.exp - a.role.exp)
          : type === TOWER
            ? rows
                  .filter(({ row }) => row.tongTianRoadId > 0)
                  .sort((a, b) => b.row.tongTianRoadId - a.row.tongTianRoadId)
            : [];
    return { rankDataBean: ranked.slice(0, SHOWN).map(({ row }) => row) };
}

const rowOf = (server: GameServer, role: Role): Ranked => ({
    ...{ uid: role.uid, name: role.name, career: role.career, level: role.level, rein: 0 },
    ...{ unionName: server.guilds.of(role)?.name ?? '', tongTianRoadId: 0, huoSha: 0, bean: null, extraBean: null },
    ...Object.assign({}, ...features().map(({ ranked }) => ranked?.(role))),
});
