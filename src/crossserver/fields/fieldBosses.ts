import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';

/** A boss on a page, and what it leaves. */
export interface FieldBoss {
    monsterId: number;
    mapId: number;
    reward: string;
    /** What its card tells: only whether it stands there, when it is back, or where it stands. */
    tells?: 'return' | 'place';
}

export interface BossState {
    /** In ms of the server's time; below 0: it lives. */
    diedAt: number;
    x: number;
    y: number;
    /** When it has come, in ms; 0: not told. */
    since: number;
}

const ALIVE = -1;

/**
 * Each boss with the reward at its place, and the map: the one at its place, which is the last one for all that come after
 * it, unless only another map of the battlefield tells of the boss.
 */
export const inOrder = (
    monsters: readonly number[],
    rewards: readonly string[],
    maps: readonly number[],
    tells?: FieldBoss['tells'],
): FieldBoss[] =>
    monsters.map((monsterId, at) => {
        const own = maps[at] ?? maps.at(-1) ?? 0;
        const mapId = [own, ...maps].find(map => stateOf({ mapId: map, monsterId })) ?? own;
        return { monsterId, tells, reward: rewards[at] ?? '', mapId };
    });

/** What the server has told of a boss; nothing: not yet anything. */
export function stateOf({ mapId, monsterId }: Pick<FieldBoss, 'mapId' | 'monsterId'>): BossState | undefined {
    const info = gd.arpgInst.monsterPanelInfo2[mapId];
    if (!info) return undefined;
    const find = (entries: readonly string[]): readonly number[] | undefined =>
        entries.map(readNumbers).find(([id]) => id === monsterId);
    const isHere = (find(info.monsterList)?.[1] ?? 0) > 0;
    const times = find(info.monsterTimeList);
    if (!isHere && !times) return undefined;
    const [, diedAt = ALIVE, x = 0, y = 0, since = 0] = times ?? [];
    return { diedAt: isHere ? ALIVE : diedAt, x, y, since };
}
