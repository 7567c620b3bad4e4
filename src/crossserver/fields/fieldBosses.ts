import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';

/** A boss on a page, and what it leaves. */
export interface FieldBoss {
    monsterId: number;
    mapId: number;
    reward: string;
    /** Shows when it is back; else only that it has fallen. */
    counts?: boolean;
}

/** When a boss has fallen, in ms of the server's time; 0: it stands there; nothing: the server has not told. */
export function fellAt({ mapId, monsterId }: FieldBoss): number | undefined {
    const info = gd.arpgInst.monsterPanelInfo2[mapId];
    if (!info) return undefined;
    const find = (entries: readonly string[]): readonly number[] | undefined =>
        entries.map(readNumbers).find(([id]) => id === monsterId);
    if ((find(info.monsterList)?.[1] ?? 0) > 0) return 0;
    const fallen = find(info.monsterTimeList);
    return fallen ? Math.max(0, fallen[1] ?? 0) : undefined;
}
