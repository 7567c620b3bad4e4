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

/** What the server has told of a boss; nothing: not yet anything. */
export function stateOf({ mapId, monsterId }: FieldBoss): BossState | undefined {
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
