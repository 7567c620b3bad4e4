import { calendar } from '../../game/activities/calendar';
import type { GameServer } from '../../game/GameServer';
import { everybody } from '../../game/people/boards';
import type { Role } from '../../game/Role';
import { bodyOf } from '../../game/role/body';
import { kept } from '../../game/role/kept';
import { CENTS, type Contest } from './content';

const A_DAY = 86_400;
/** Their ids begin here: no role comes so far. */
const FIRST_ID = 900_000_000;
const FAMILIES = ['夏侯', '慕容', '司马', '诸葛', '上官', '欧阳', '皇甫', '公孙', '尉迟', '令狐', '东方', '独孤'];
const GIVEN = ['云', '雪', '青', '明', '月', '烈', '川', '岚', '风', '霜', '锋', '远', '婉', '尘', '峰', '琴', '寒'];

/** What a role has done for each contest, those that were paid, and the steps of boss points that it has claimed. */
export const rankedOf = kept('rankings', () => ({
    counts: {} as Record<number, number>,
    paid: [] as number[],
    steps: [] as number[],
}));

export interface Standing {
    rank: number;
    uid: number;
    name: string;
    score: number;
    /** `null`: one of the others, who are never met. */
    role: Role | null;
}

export function scoreOf(server: GameServer, role: Role, { id, measure, per = 1 }: Contest): number {
    if (measure === 'power') return bodyOf(server.data, role).power;
    if (measure === 'level') return role.level;
    return Math.floor((rankedOf(role).counts[id] ?? 0) / per);
}

/** How much of its time has passed for the role, from 0 to 1. */
function passed(server: GameServer, role: Role, { from, to }: Contest): number {
    const { time, todayZeroTime, day } = calendar(role, server.date);
    const today = (server.date - Number(todayZeroTime)) / 1000 / A_DAY;
    return time ? Math.min(1, Math.max(0, (day - from + today) / (to - from + 1))) : 0;
}

/** Everybody in a contest as the role finds them, the best ones first. */
export function standings(server: GameServer, role: Role, contest: Contest): Standing[] {
    const { places, others, measure, per = 1 } = contest;
    const [least, most] = others;
    const unit = measure === 'recharged' ? CENTS / per : 1; // nobody pays parts of a yuan
    const pace = 0.25 + 0.75 * passed(server, role, contest);
    const rivals = Array.from({ length: places }, (_, at) => ({
        uid: FIRST_ID + at,
        role: null,
        name: `${FAMILIES[at % FAMILIES.length]}${GIVEN[at % GIVEN.length]}`,
        score: unit * Math.round((least + (most - least) * pace * (1 - at / places) ** 3) / unit),
    }));
    const players = everybody(server).map(one => ({
        uid: one.uid,
        name: one.name,
        role: one,
        score: scoreOf(server, one, contest),
    }));
    return [...rivals, ...players]
        .filter(({ score }) => score > 0)
        .sort((a, b) => b.score - a.score)
        .slice(0, places)
        .map((one, at) => ({ ...one, rank: at + 1 }));
}

/** How they look who stand on the podium. */
export function figure(server: GameServer, { rank, role }: Standing) {
    const { neighbours, item } = server.data;
    const like = neighbours[rank % neighbours.length] ?? neighbours[0];
    const worn = role ? Object.values(role.worn).map(({ itemId }) => itemId) : like.worn;
    const at = (slot: number): number => worn.find(id => item(id)?.slot === slot) ?? 0;
    const looks = role?.wornLooks ?? {};
    return {
        sex: role?.sex ?? like.sex,
        weapon: at(1),
        cloth: at(5),
        wing: 0,
        fashionWeapon: looks[0] ?? 0,
        fashionCloth: looks[1] ?? 0,
        douLiFashionId: looks[7] ?? 0,
    };
}
