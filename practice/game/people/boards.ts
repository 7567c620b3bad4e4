import type { Answer } from '#net/messages/catalogue';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';
import { bodyOf } from '../role/body';

const LEVELS = 1;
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
    const all = everybody(server);
    const power = (role: Role): number => bodyOf(server.data, role).power;
    const career = CAREERS[type];
    const ranked = career
        ? all
              .filter(role => role.career === career)
              .map(role => ({ role, value: power(role) }))
              .sort((a, b) => b.value - a.value)
              .map(({ role }) => role)
        : type === LEVELS
          ? all.sort((a, b) => b.level - a.level || b.exp - a.exp)
          : [];
    return {
        rankDataBean: ranked.slice(0, SHOWN).map(role => ({
            ...{ uid: role.uid, name: role.name, career: role.career, level: role.level, rein: 0 },
            ...{
                unionName: server.guilds.of(role)?.name ?? '',
                tongTianRoadId: 0,
                huoSha: 0,
                bean: null,
                extraBean: null,
            },
        })),
    };
}
